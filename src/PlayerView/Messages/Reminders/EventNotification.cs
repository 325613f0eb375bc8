namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>The text of a reminder, its sound and its pictures.</summary>
public sealed record NotificationContent(string message, string sound, string smallIcon, string largeIcon);

/// <summary>The base of all reminders. A reminder that was scheduled stays scheduled when its source is released.</summary>
public abstract class EventNotification(NotificationContent content, IClock clock) : ListeningObject, INotification
{
    public event Action<INotificationRequest>? OnNotificationEventRaised;
    public event Action<int>? OnNotificationEventCancelled;
    public event Action<INotification>? OnReleased;

    protected IClock clock { get; } = clock;

    public abstract void CheckNotificationEvent();

    /// <summary>Calculates a reminder's id from its text id, so that it is the same in every run.</summary>
    public static int GetId(string text)
    {
        int even = 5381,
            odd = 5381;
        for (int i = 0; i < text.Length; i++)
        {
            ref int hash = ref i % 2 == 0 ? ref even : ref odd;
            hash = unchecked(hash * 33) ^ text[i];
        }
        return unchecked(even + odd * 1566083941);
    }

    /// <param name="timeInterval">The seconds from now until the reminder. Below 1, no reminder is scheduled.</param>
    protected void DoProcessNotificationRequest(string id, int timeInterval, bool repeatable = false)
    {
        if (timeInterval < 1)
            OnNotificationEventCancelled?.Invoke(GetId(id));
        else
            OnNotificationEventRaised?.Invoke(new NotificationRequest(this, content, GetId(id), timeInterval, repeatable));
    }

    /// <summary>
    /// Whether what it says is still true so many seconds after its time. It may have waited behind a window, or while the machine slept.
    /// </summary>
    protected virtual bool HoldsAfter(int seconds) => true;

    protected override void Released() => OnReleased?.Invoke(this);

    private sealed class NotificationRequest(
        EventNotification source,
        NotificationContent content,
        int id,
        int initialTimeInterval,
        bool comesAgain
    ) : INotificationRequest
    {
        private readonly int requestCreationTime = source.clock.gameTime;

        public int notificationId => id;
        public string message => content.message;
        public string customSound => content.sound;
        public string smallIcon => content.smallIcon;
        public string largeIcon => content.largeIcon;
        public int badgeNumber { get; set; }
        public int timeInterval => initialTimeInterval + requestCreationTime - source.clock.gameTime;
        public bool repeatable => comesAgain;
        public bool isOutdated => !source.HoldsAfter(-timeInterval);
    }
}
