namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>What a reminder says, and with whose face.</summary>
public sealed record NotificationContent(string message, string sound, string smallIcon, string largeIcon);

/// <summary>The base of all that reminds the player of something. What it asked for stays when it is released.</summary>
public abstract class EventNotification(NotificationContent content, IClock clock) : ListeningObject, INotification
{
    public event Action<INotificationRequest>? OnNotificationEventRaised;
    public event Action<int>? OnNotificationEventCancelled;
    public event Action<INotification>? OnReleased;

    protected IClock clock { get; } = clock;

    public abstract void CheckNotificationEvent();

    /// <summary>A reminder's id is made of a text: the same in every run.</summary>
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

    /// <param name="timeInterval">Seconds from now. Below 1 there is nothing to be reminded of.</param>
    protected void Remind(string id, int timeInterval, bool repeatable = false)
    {
        if (timeInterval < 1)
            OnNotificationEventCancelled?.Invoke(GetId(id));
        else
            OnNotificationEventRaised?.Invoke(new NotificationRequest(content, clock, GetId(id), timeInterval, repeatable));
    }

    protected override void Released() => OnReleased?.Invoke(this);

    private sealed class NotificationRequest(NotificationContent content, IClock clock, int id, int initialTimeInterval, bool comesAgain)
        : INotificationRequest
    {
        private readonly int requestCreationTime = clock.gameTime;

        public int notificationId => id;
        public string message => content.message;
        public string customSound => content.sound;
        public string smallIcon => content.smallIcon;
        public string largeIcon => content.largeIcon;
        public int badgeNumber { get; set; }
        public int timeInterval => initialTimeInterval + requestCreationTime - clock.gameTime;
        public bool repeatable => comesAgain;
    }
}
