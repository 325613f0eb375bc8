using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.Metagame.Events;

/// <summary>An event begins.</summary>
public sealed class GameEventStartNotification : EventNotification
{
    private readonly IGameEvent gameEvent;

    public GameEventStartNotification(IGameEvent gameEvent, string message, IClock clock) : base(new(message, "", "", largeIcon: "osbert"), clock)
    {
        this.gameEvent = gameEvent;
        Listen(() => gameEvent.OnStateChanged += CheckNotificationEvent, () => gameEvent.OnStateChanged -= CheckNotificationEvent);
    }

    public override void CheckNotificationEvent() =>
        Remind(gameEvent.id + "_START", gameEvent.currentState is GameEventState.Locked or GameEventState.WaitingRepeat ? gameEvent.timeTillNextState : -1);
}

/// <summary>An event ends tomorrow.</summary>
public sealed class GameEventCloseNotification : EventNotification
{
    private const int Day = 24 * 60 * 60;

    private readonly IGameEvent gameEvent;

    public GameEventCloseNotification(IGameEvent gameEvent, string message, IClock clock) : base(new(message, "", "", largeIcon: "osbert"), clock)
    {
        this.gameEvent = gameEvent;
        Listen(() => gameEvent.OnStateChanged += CheckNotificationEvent, () => gameEvent.OnStateChanged -= CheckNotificationEvent);
    }

    public override void CheckNotificationEvent() => Remind(gameEvent.id + "_END", gameEvent.currentState == GameEventState.Active ? gameEvent.timeTillNextState - Day : -1);
}
