/*
 * Sets the reminders for the beginning and the coming end of a game event. The base class listens
 * to the event's state and to the unlocking of the events mode, and on either
 * CheckNotificationEvent requests the notification anew with the current timeLeft. The two
 * subclasses differ in the suffix of the id, in the states for which they give a time, and in
 * HoldsAfter.
 */
using Viruzurive.Player.Events;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.Metagame.Events;

/// <summary>A notification about an event. Players who can't know of events yet get none.</summary>
public abstract class GameEventNotification : EventNotification
{
    private readonly IGameEventsModeUnlockCondition unlockCondition;
    /// <summary>
    /// Made of the event's id and _START or _END, so the two reminders of one event don't share an
    /// id.
    /// </summary>
    private readonly string id;

    protected GameEventNotification(
        string id,
        IGameEvent gameEvent,
        IGameEventsModeUnlockCondition unlockCondition,
        string message,
        IClock clock
    )
        : base(new(message, "", "", largeIcon: "osbert"), clock)
    {
        (this.id, this.gameEvent, this.unlockCondition) = (id, gameEvent, unlockCondition);
        // Both changes can alter the request: the state decides timeLeft, and the unlocking ends
        // the -1 that stands in for it until then.
        Listen(() => gameEvent.OnStateChanged += CheckNotificationEvent, () => gameEvent.OnStateChanged -= CheckNotificationEvent);
        Listen(() => unlockCondition.OnSatisfied += CheckNotificationEvent, () => unlockCondition.OnSatisfied -= CheckNotificationEvent);
    }

    protected IGameEvent gameEvent { get; }

    /// <summary>The seconds until the notification; below 1 for never.</summary>
    protected abstract int timeLeft { get; }

    public override void CheckNotificationEvent() => DoProcessNotificationRequest(id, unlockCondition.satisfied ? timeLeft : -1);
}

/// <summary>Tells the player that an event begins.</summary>
public sealed class GameEventStartNotification(
    IGameEvent gameEvent,
    IGameEventsModeUnlockCondition unlockCondition,
    string message,
    IClock clock
) : GameEventNotification(gameEvent.id + "_START", gameEvent, unlockCondition, message, clock)
{
    /// <summary>
    /// Only in these two states is the next state the beginning; in others the time would lead to
    /// something else, so -1 asks for no reminder.
    /// </summary>
    protected override int timeLeft =>
        gameEvent.currentState is GameEventState.Locked or GameEventState.WaitingRepeat ? gameEvent.timeTillNextState : -1;

    protected override bool HoldsAfter(int seconds) => gameEvent.currentState == GameEventState.Active;
}

/// <summary>Tells the player that an event ends tomorrow.</summary>
public sealed class GameEventCloseNotification(
    IGameEvent gameEvent,
    IGameEventsModeUnlockCondition unlockCondition,
    string message,
    IClock clock
) : GameEventNotification(gameEvent.id + "_END", gameEvent, unlockCondition, message, clock)
{
    private const int Day = 24 * 60 * 60;

    /// <summary>
    /// With 3 days left this gives 172800 seconds, 2 days. With 12 hours left it gives -43200,
    /// which is below 1, so no reminder comes.
    /// </summary>
    protected override int timeLeft => gameEvent.currentState == GameEventState.Active ? gameEvent.timeTillNextState - Day : -1;

    protected override bool HoldsAfter(int seconds) => seconds < Day;
}
