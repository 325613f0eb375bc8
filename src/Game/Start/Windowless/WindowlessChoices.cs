using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Player.Boosters;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>Chooses what a player would choose in windows. Each answer is given within the call.</summary>
public sealed class WindowlessChoices(WindowlessGame game)
    : IHeroesList,
        IHeroesLevelUpController,
        ILootboxOpenAnimation,
        IBoostersController,
        IBattleRegimeStarter,
        IColliseumRegimeStarter,
        IBattleRegimeExit
{
    event Action? IHeroesList.OnReleased
    {
        add { }
        remove { }
    }
    event Action? IHeroesLevelUpController.OnHeroesUpgraded
    {
        add { }
        remove { }
    }
    event Action ILootboxOpenAnimation.OnJumpAnimationStarted
    {
        add { }
        remove { }
    }
    event Action ILootboxOpenAnimation.OnCancelled
    {
        add { }
        remove { }
    }

    public event Action? OnFinished;
    public event Action? OnAnimationClosed;
    public event Action<IBoostersPack>? OnStartBattle;

    /// <summary>Decides which boosters the player pays for. He always takes free ones.</summary>
    public Func<IBooster, bool> paysFor { get; set; } = static _ => false;

    /// <summary>Fights the battle to which a window leads. Without it, bots fight for the player.</summary>
    public Func<IBattleConfig, WindowlessBattle>? fights { get; set; }

    /// <summary>The last battle to which a window has led.</summary>
    public WindowlessBattle? battle { get; set; }

    /// <summary>The last draft that the player has entered.</summary>
    public IColliseumBattleConfig? draft { get; private set; }

    /// <summary>How many of the next battles the player leaves at their start by closing the game.</summary>
    public int battlesToLeave { get; set; }

    /// <summary>Chooses the healthy hero with the lowest level.</summary>
    public void Activate(string headerId, IHeroesFilter filter, IHeroesHealthProvider? healthProvider, Action<string>? selectedCallback)
    {
        IHeroesRepository heroes = game.Get<IHeroesRepository>();
        if (
            filter.Select(heroes).Where(id => healthProvider?.CanHealHero(id) != true).MinBy(id => heroes.GetHeroBy(id)!.currentLevel) is
            { } chosen
        )
        {
            game.dialogs.Think();
            selectedCallback?.Invoke(chosen);
        }
    }

    /// <summary>Does nothing: new levels wait until they are taken.</summary>
    void IHeroesLevelUpController.ReturnToMetagame() { }

    public void ShowAnimation(IOpenedLootbox lootbox)
    {
        if (lootbox.income is { } bonus)
            game.Get<IRewardBuilder>().BuildFrom(bonus, null, null, null, null).Apply(null, ignoreLimits: true, null, null);
        OnFinished?.Invoke();
        OnAnimationClosed?.Invoke();
    }

    public bool CanBeActivatedForProvince(int provinceId) => game.Get<IBoostersModel>().CanBeActivatedForProvince(provinceId);

    void IBoostersController.Activate()
    {
        IBoostersModel model = game.Get<IBoostersModel>();
        IBoostersRepository boosters = game.Get<IBoostersRepository>();
        model.OnBoostersShown();
        for (int i = 0; i < boosters.boostersTotal; i++)
            if (game.Get<IBoostersStorage>().BoosterBought(i) || paysFor(boosters.GetBoosterByIndex(i)))
                model.BuyBooster(i);
        OnStartBattle?.Invoke(model.boostersPack);
    }

    void IBattleRegimeStarter.StartBattleRegime(IBattleConfig battleConfig)
    {
        if (battlesToLeave > 0)
            battlesToLeave--;
        else
            battle = fights is not null ? fights(battleConfig) : game.battles.Fight(battleConfig, game.chance.Get(0, int.MaxValue));
    }

    void IColliseumRegimeStarter.StartColiseumRegime(IColliseumBattleConfig battleConfig) => draft = battleConfig;

    void IBattleRegimeExit.EnterRegime(GameRegime regime) { }
}

/// <summary>Always pays with the player's own money, never by watching a film.</summary>
internal sealed class FromPurse(IInGamePaymentMethod purse) : IInGamePaymentMethodSelector
{
    public void SelectMethodFor(IInGamePayment payment, InGamePaymentMethodSelectedDelegate selectedCallback) => selectedCallback(purse);

    public void Hide() { }
}

/// <summary>Stands in for the screen of the town or the map. Only the town's name is needed of it.</summary>
internal sealed class WindowlessScreen : MetagameModel
{
    public sealed class Builder : Builder<WindowlessScreen>
    {
        protected override WindowlessScreen InstantiateModel() => new();
    }
}
