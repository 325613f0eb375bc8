using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Arenas.Ladders;

/// <summary>Shows the next wave, and lets the player choose who meets it.</summary>
public interface ILadderController
{
    /// <param name="OnEventLaunched">Called when the player is on his way into battle.</param>
    void Activate(IArenaModeEvent modeEvent, Action? OnEventLaunched);
}

public sealed class LadderController(
    ILadderModel model,
    IPrepareForBattleViewLoader<IWaveLadderView> viewLoader,
    IMessageDialog messageDialog,
    IHeroInfoDisplay heroInfoDisplay,
    IInGamePaymentTransaction paymentTransaction,
    IAudioPlayer audioPlayer,
    IHeroesUnlocker heroesUnlocker
)
    : PrepareForBattleController<ILadderModel, IWaveLadderView>(
        model,
        viewLoader,
        messageDialog,
        heroInfoDisplay,
        paymentTransaction,
        new HelplessDamagedHeroesHealer(),
        audioPlayer,
        heroesUnlocker
    ),
        ILadderController
{
    private Action? launched;

    // A run that has begun goes on with the heroes who are left, so its team counts as full.
    public override bool fullTeamPicked => model.isAttackTeamAlreadyPicked || model.GetAttackTeam().Count == model.teamSize;
    public override bool startBattleOnlyWithFullTeam
    {
        get => true;
        set { }
    }

    protected override bool canHealHeroes => false;
    protected override bool allowInventoryUse => model.allowInventoryUse;
    protected override bool canChangeTeam => !model.isAttackTeamAlreadyPicked;

    public void Activate(IArenaModeEvent modeEvent, Action? OnEventLaunched)
    {
        launched = OnEventLaunched;
        model.SetEvent(modeEvent);
        Activate(cancelledCallback: null);
    }

    protected override void SetupCustomViewParameters(IWaveLadderView view)
    {
        if (model.isAttackTeamAlreadyPicked)
            view.DisableAttackTeam();
        view.SetLevelNo(model.currentWaveIndex + 1);
        view.SetRewardsInfo(model.GetRewardsInfo());
    }

    protected override void HandleStartWithNotFullTeam()
    {
        if (model.teamSize > 1)
            messageDialog.ShowMessageId("arena/ID_START_WITH_NOT_FULL_TEAM_INFO", closedCallback: null);
    }

    /// <summary>The event may have closed while the player chose his team.</summary>
    protected override void StartBattle()
    {
        if (model.isOpen)
            model.StartBattle();
        else
            messageDialog.ShowMessageId("arena/ID_EVENT_CLOSED", () => view?.Close());
    }

    protected override void AfterBattleConfirmed()
    {
        Action? left = launched;
        launched = null;
        left?.Invoke();
        model.LoadBattle();
    }
}

/// <param name="ladder">Finds the controller that belongs to this visit to the town.</param>
public sealed class LadderEventStarter(IArenaModeStorage storage, IClock clock, Func<ILadderController> ladder)
    : ArenaModeEventStarter(storage, clock)
{
    protected override void Enter(IArenaModeEvent modeEvent, Action? OnEventLaunched) => ladder().Activate(modeEvent, OnEventLaunched);
}
