using Viruzurive.Metagame.Events.Window;
using Viruzurive.Player.Events;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Events;

/// <summary>Hands the player a letter that he hasn't opened in its run. A second one keeps until he comes back: it lies in the side pocket.</summary>
public sealed class GameEventsInfoAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IGameEventsModeUnlockCondition unlockCondition,
    ITutorialStorage tutorialStorage,
    IGameEventsRepository eventsRepository,
    IGameEventDetails gameEventDetails
) : MetagameAutoEvent(widgetsStatusProvider)
{
    private const string Lesson = "GAME_EVENTS_TUTORIAL";

    public override AutoEventKind kind => AutoEventKind.CanWait;

    public static void AddInto(RegimeEventsAutoRunner runner, IGameServicesProvider services) =>
        runner.AddAutoEvent(
            new GameEventsInfoAutoEvent(
                services.Require<IWidgetsStatusProvider>(),
                services.Require<IGameEventsModeUnlockCondition>(),
                services.Require<ITutorialStorage>(),
                services.Require<IGameEventsRepository>(),
                services.Require<IGameEventDetails>()
            )
        );

    protected override void RunEvent()
    {
        IGameEvent? letter =
            unlockCondition.satisfied && tutorialStorage.ScenarioCompleted(Lesson)
                ? eventsRepository.allEvents.FirstOrDefault(static evt =>
                    evt is { currentState: GameEventState.Active, infoWatched: false }
                )
                : null;
        if (letter is null)
            OnEventShown();
        else
            gameEventDetails.Show(letter, OnEventShown, isNews: true);
    }
}
