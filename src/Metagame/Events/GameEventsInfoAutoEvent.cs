/*
 * Tells the player about running events that he hasn't looked at yet, one after the other.
 * RunEvent fills a queue with all events if the mode is unlocked and the lesson completed.
 * Announce takes the next new one from it, shows a message, opens the details from the message's
 * callback and calls itself again from theirs. When nothing is left, or nothing may be shown at
 * all, OnEventShown ends the run.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Events.Window;
using Viruzurive.Player.Events;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Events;

/// <summary>Announces each running event whose description the player hasn't seen, and opens it. One comes after the other.</summary>
public sealed class GameEventsInfoAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IGameEventsModeUnlockCondition unlockCondition,
    ITutorialStorage tutorialStorage,
    IGameEventsRepository eventsRepository,
    IGameEventDetails gameEventDetails,
    IMessageDialog messageDialog,
    IInterpreter interpreter
) : MetagameAutoEvent(widgetsStatusProvider)
{
    private const string Lesson = "GAME_EVENTS_TUTORIAL";

    public static void AddInto(RegimeEventsAutoRunner runner, IGameServicesProvider services) =>
        runner.AddAutoEvent(
            new GameEventsInfoAutoEvent(
                services.Require<IWidgetsStatusProvider>(),
                services.Require<IGameEventsModeUnlockCondition>(),
                services.Require<ITutorialStorage>(),
                services.Require<IGameEventsRepository>(),
                services.Require<IGameEventDetails>(),
                services.Require<IMessageDialog>(),
                services.Require<IInterpreter>()
            )
        );

    protected override void RunEvent()
    {
        // Both conditions are needed; without them OnEventShown is still called, so the run ends
        // on this path too.
        if (unlockCondition.satisfied && tutorialStorage.ScenarioCompleted(Lesson))
            Announce(new Queue<IGameEvent>(eventsRepository.allEvents));
        else
            OnEventShown();
    }

    private static bool IsNew(IGameEvent evt) => evt is { currentState: GameEventState.Active, infoWatched: false };

    /// <summary>
    /// The same queue is handed on through the callbacks and shrinks with every call, so the chain
    /// comes to an end.
    /// </summary>
    private void Announce(Queue<IGameEvent> events)
    {
        IGameEvent? letter = null;
        // Events that aren't new are dropped on the way. From a watched event followed by two new
        // ones, this call drops the first, announces the second and leaves the third for the next
        // call.
        while (letter is null && events.TryDequeue(out IGameEvent? next))
            letter = IsNew(next) ? next : null;
        if (letter is null)
        {
            OnEventShown();
            return;
        }
        messageDialog.ShowMessage(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("game_events/ID_GAME_EVENT_STARTED_NOTIFICATION"),
                interpreter.Translate(letter.nameId)
            ),
            () =>
            {
                if (IsNew(letter))
                    gameEventDetails.Show(letter, () => Announce(events));
                else
                    Announce(events); // it has ended while the player read
            }
        );
    }
}
