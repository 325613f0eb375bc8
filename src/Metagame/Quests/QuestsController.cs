/*
 * Ties the quest model to its view and opens the board when the town asks for it. The constructor
 * subscribes both ways, then draws all quests and the badge once; later the player's clicks go to
 * the model, and the model's events bring the new state back to the view. ShowView activates the
 * model, and closing the view deactivates it again.
 */
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.Quests;

/// <summary>Tells lessons that the player has taken a quest's reward.</summary>
public interface IQuestsRewardTakingHandler
{
    /// <summary>
    /// Carries the quest's index on the board, the same one that view and model use.
    /// </summary>
    event Action<int> OnQuestRewardTaken;
}

public sealed class QuestsController : ListeningObject, ICityBuilderActionController, IQuestsRewardTakingHandler
{
    private const string FirstScenario = "CITYBUILDER_INTRO_INFO";

    private readonly IQuestsView view;
    private readonly IQuestsModel model;
    private readonly IAudioPlayer audioPlayer;
    private readonly IClock clock;
    private readonly IMessageDialog messageDialog;
    private readonly ITutorialStorage tutorialStorage;
    private readonly ICityBuildingStructure houses;

    public event Action<int>? OnQuestRewardTaken;

    public QuestsController(
        IQuestsModel model,
        IQuestsView view,
        IAudioPlayer audioPlayer,
        IClock clock,
        IMessageDialog messageDialog,
        ITutorialStorage tutorialStorage,
        ICityBuildingStructure houses
    )
    {
        (this.model, this.view, this.audioPlayer) = (model, view, audioPlayer);
        (this.clock, this.messageDialog, this.tutorialStorage, this.houses) = (clock, messageDialog, tutorialStorage, houses);
        view.OnQuestRenewButtonClicked += Renew;
        view.OnQuestTakeRewardButtonClicked += TakeReward;
        view.OnViewClosed += model.Deactivate;
        view.OnViewDestroyed += model.Release;
        model.OnCompletedQuestsAmountChanged += ShowPendingEvents;
        model.OnQuestChanged += ShowQuest;
        for (int i = 0; i < model.questsTotal; i++)
            view.SetQuestInfo(i, model.GetQuestInfo(i));
        // Both lambdas name the same local function, so that the removal finds the handler that
        // was added. A finished house may be the quests' own, which lets the badge appear.
        Listen(() => houses.OnBuildingUpgradeFinished += HouseFinished, () => houses.OnBuildingUpgradeFinished -= HouseFinished);
        ShowPendingEvents();

        void HouseFinished(ICityBuilding house) => ShowPendingEvents();
    }

    public CityBuilderAction action => CityBuilderAction.Quest;

    public void ShowView(string sourceName)
    {
        // Without the network's time, a player could change his clock and do a week's quests in an evening. The first lesson is let
        // through, so that it can't get stuck.
        if (!clock.synchronizedWithExternalClock && tutorialStorage.ScenarioCompleted(FirstScenario))
        {
            messageDialog.ShowMessageId("default/ID_INTERNET_CONNECTION_FAILED_MESSAGE", null);
            return;
        }
        // Activated before the badge is counted and the view shown, so both follow the state after
        // activation.
        model.Activate();
        ShowPendingEvents();
        audioPlayer.PlaySound("open_quests_citybuilder");
        view.ShowQuests();
    }

    private void TakeReward(int questIndex)
    {
        // The model goes first, so that listeners of OnQuestRewardTaken run when the reward has
        // been taken.
        model.TakeQuestReward(questIndex);
        audioPlayer.PlaySound("get_quest");
        OnQuestRewardTaken?.Invoke(questIndex);
    }

    private void Renew(int questIndex)
    {
        // Nothing is redrawn here; the view changes when the model raises OnQuestChanged, through
        // ShowQuest.
        model.RejectQuest(questIndex);
        audioPlayer.PlaySound("change_quest");
    }

    private void ShowQuest(int questIndex)
    {
        view.SetQuestInfo(questIndex, model.GetQuestInfo(questIndex));
        ShowPendingEvents();
    }

    // The badge stays empty until the quests' house has been built.
    private void ShowPendingEvents() => view.SetPendingQuestsEventsCount(houses.Offers(action) ? model.pendingEventsTotal : 0);
}
