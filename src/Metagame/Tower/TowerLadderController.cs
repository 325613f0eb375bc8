using Viruzurive.Common.Texts;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Tower;

public interface ITowerLadderController
{
    /// <summary>Raised when the player has ended the climb here, without another fight.</summary>
    event Action OnClimbEnded;

    void Activate(Action? cancelledCallback);
    void UpdateAttackTeamView();
}

public sealed class TowerLadderController(
    ITowerLadderModel model,
    ITowerLadderViewLoader viewLoader,
    IMessageDialog messageDialog,
    IQuestionDialog questions,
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
    public event Action? OnClimbEnded;

    protected override bool canChangeTeam => true;

    protected override void DoLoadedViewCustomSetup(ITowerLadderView view) => view.OnEndClimb += AskToEnd;

    protected override void DoCustomViewSetup(ITowerLadderView view) => model.OfferTeam();

    protected override void SetupCustomViewParameters(ITowerLadderView view)
    {
        view.SetLevelNo(model.currentLevelNo);
        view.SetRewardsInfo(model.currentLevelRewards);
        view.LetEndClimb(model.hasPrize);
    }

    protected override void StartBattle() => model.StartBattle();

    protected override void AfterBattleConfirmed() => model.LoadBattle();

    private void AskToEnd() =>
        questions.ShowQuestion(Localization.Loc("default/ID_TOWER_END_QUESTION").Replace("{0}", model.prize), agreed =>
        {
            if (!agreed)
                return;
            model.EndClimb();
            view?.Close();
            OnClimbEnded?.Invoke();
        });
}
