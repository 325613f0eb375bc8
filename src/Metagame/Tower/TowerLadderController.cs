/*
 * Joins the tower's preparation screen to ITowerLadderModel. The shared base class runs the
 * screen, and the overrides supply the tower's part: they have a team offered, show the floor's
 * number and reward, and pass the start and loading of the battle on to the model.
 */
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Tower;

public interface ITowerLadderController
{
    void Activate(Action? cancelledCallback);
    void UpdateAttackTeamView();
}

public sealed class TowerLadderController(
    ITowerLadderModel model,
    ITowerLadderViewLoader viewLoader,
    IMessageDialog messageDialog,
    IHeroInfoDisplay heroInfoDisplay,
    IInGamePaymentTransaction paymentTransaction,
    IAudioPlayer audioPlayer,
    IHeroesUnlocker heroesUnlocker
)
    : PrepareForBattleController<ITowerLadderModel, ITowerLadderView>(
        model,
        viewLoader,
        messageDialog,
        heroInfoDisplay,
        paymentTransaction,
        new HelplessDamagedHeroesHealer(),
        audioPlayer,
        heroesUnlocker
    ),
        ITowerLadderController
{
    protected override bool canChangeTeam => true;

    /// <summary>
    /// The model ignores this offer once a hero has fallen, so reopening the screen in mid-climb
    /// doesn't bring back an old team.
    /// </summary>
    protected override void DoCustomViewSetup(ITowerLadderView view) => model.OfferTeam();

    protected override void SetupCustomViewParameters(ITowerLadderView view)
    {
        view.SetLevelNo(model.currentLevelNo);
        view.SetRewardsInfo(model.currentLevelRewards);
    }

    protected override void StartBattle() => model.StartBattle();

    protected override void AfterBattleConfirmed() => model.LoadBattle();
}
