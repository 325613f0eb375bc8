/*
 * Runs the window in which a team is made ready for the next tower level. The shared flow is in
 * PrepareForBattleController; this class adds the level's number and rewards to the view and
 * passes the two battle steps on to the model.
 */
using Viruzurive.Game.Metagame.BattleSetup.Preparation;
using Viruzurive.Game.Metagame.Economy.Payments;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.Cards;

namespace Viruzurive.Game.Metagame.City.Tower;

public interface ITowerLadderController
{
    void Activate(Action? cancelledCallback);
    void UpdateAttackTeamView();
}

public sealed class TowerLadderController(
    ITowerLadderModel model, ITowerLadderViewLoader viewLoader, IMessageDialog messageDialog, IHeroInfoDisplay heroInfoDisplay, IInGamePaymentTransaction paymentTransaction,
    IAudioPlayer audioPlayer, IHeroesUnlocker heroesUnlocker)
    : PrepareForBattleController<ITowerLadderModel, ITowerLadderView>(
        model, viewLoader, messageDialog, heroInfoDisplay, paymentTransaction, new HelplessDamagedHeroesHealer(), audioPlayer, heroesUnlocker), ITowerLadderController
{
    protected override bool canChangeTeam => true;

    /// <summary>
    /// Level and rewards are read from the model at each call, so the view shows the level that is
    /// current then.
    /// </summary>
    protected override void SetupCustomViewParameters(ITowerLadderView view)
    {
        view.SetLevelNo(model.currentLevelNo);
        view.SetRewardsInfo(model.currentLevelRewards);
    }

    /// <summary>
    /// Starting and loading are separate steps: the model loads the battle only from
    /// AfterBattleConfirmed.
    /// </summary>
    protected override void StartBattle() => model.StartBattle();
    protected override void AfterBattleConfirmed() => model.LoadBattle();
}
