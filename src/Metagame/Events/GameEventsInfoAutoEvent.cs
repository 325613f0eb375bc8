using Viruzurive.Metagame.Events.Window;
using Viruzurive.Player.Events;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Events;

/// <summary>
/// Shows the player one running event whose description he hasn't seen. Further ones wait for his next visit; he can also find them in the
/// list of events.
/// </summary>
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
