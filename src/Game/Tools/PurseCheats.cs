/*
 * Watches a handful of keys each frame and runs the matching cheat on the player's repositories.
 * AddTo creates the component on an object of its own and registers it under GameData.Metagame,
 * provided the developer tools are offered. Created then fills the key table, and Frame goes
 * through it. The cheats look up their services at the moment of the key press, so nothing is held
 * between presses.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Duels.Diagnostics;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Game.Tools;

/// <summary>Keys that make the player rich while the city's or the map's screen is on top, for whoever tries out what comes later. Players have none of it.</summary>
public sealed class PurseCheats : ReleasableComponent
{
    private const int Plenty = 100, SilverToGold = 25, Experience = 50;

    private (Key Key, Action Action)[] keys = [];

    public required IGameServicesProvider services { get; init; }

    public static void AddTo(IGameServicesProvider services)
    {
        // A missing DeveloperTools service fails the pattern just as one that is not offered, and
        // then no object is made.
        if (services.Get<DeveloperTools>() is { areOffered: true }) services.Register(new SceneObject("PurseCheats").Add(new PurseCheats { services = services }), GameData.Metagame);
    }

    protected override void Created()
    {
        // The object outlives scene changes, which is why Frame has to check the top screen
        // itself.
        world.scenes.SurviveLoads(sceneObject);
        keys =
        [
            ((Key)'m', GiveMoney),
            ((Key)'n', SpendAll),
            ((Key)'x', GiveExperience),
            ((Key)'b', GiveChests),
            ((Key)'u', () => services.Get<IUserPvpProfileDisplay>()?.Show()),
        ];
    }

    protected override void Frame()
    {
        // Without a status provider the top widget is null, so the key does nothing.
        foreach ((Key key, Action action) in keys)
            if (world.input.keys.WentDown(key) && services.Get<IWidgetsStatusProvider>()?.topWidget is IMetagameView) action();
    }

    private void GiveMoney()
    {
        ICurrencyRepository wallet = services.Require<ICurrencyRepository>();
        UniversalIncome income = new();
        // Silver is recognised by its name, not its id, and comes to 100 * 25 = 2500; other
        // currencies get 100.
        foreach (string currency in wallet.GetSupportedCurrencies()) income.AddCurrency(currency, Plenty * (wallet.GetCurrencyName(currency) == "silver" ? SilverToGold : 1));
        services.Require<IRewardBuilder>().BuildFrom(income, null, null, null, null).Apply(new RewardApplyWithoutEffectsParametersConfig(), ignoreLimits: true, null, null);
    }

    private void SpendAll()
    {
        ICurrencyRepository wallet = services.Require<ICurrencyRepository>();
        UniversalBill bill = new();
        // The bill asks for exactly the amount the wallet reports for each currency, so the purse
        // is emptied in one payment.
        foreach (string currency in wallet.GetSupportedCurrencies()) bill.AddCurrency(wallet.GetCurrencyName(currency), wallet.GetCurrencyAmount(currency));
        wallet.PayBill(bill);
    }

    private void GiveExperience()
    {
        // Gives 50 to each unlocked hero; locked ones are not in this list.
        foreach (IHero hero in services.Require<IHeroesRepository>().unlockedUserHeroes) hero.experience += Experience;
    }

    private void GiveChests()
    {
        ILootboxesRepository chests = services.Require<ILootboxesRepository>();
        // Adds one pending chest for each available kind.
        foreach (string chest in chests.availableLootboxes) chests.AddPendingLootbox(chest);
    }
}
