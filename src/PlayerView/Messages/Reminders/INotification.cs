namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>Watches one timed thing of the game, and wants a reminder for it or wants it no more.</summary>
public interface INotification
{
    event Action<INotificationRequest> OnNotificationEventRaised;

    /// <summary>With the id.</summary>
    event Action<int> OnNotificationEventCancelled;
    event Action<INotification> OnReleased;

    void CheckNotificationEvent();
}

/// <summary>One reminder to come.</summary>
public interface INotificationRequest
{
    /// <summary>A later one with the same id takes its place.</summary>
    int notificationId { get; }
    string message { get; }
    string customSound { get; }
    string smallIcon { get; }
    string largeIcon { get; }

    /// <summary>Its place among all that are to come, from 1.</summary>
    int badgeNumber { get; set; }

    /// <summary>Seconds from now. Below 1 its moment has passed.</summary>
    int timeInterval { get; }

    /// <summary>Comes again after the same time.</summary>
    bool repeatable { get; }
}

/// <summary>Shows reminders outside the game.</summary>
public interface INotificationCenter
{
    event Action<int> OnPendingNotificationHandled;

    /// <param name="requestCompleted">Called once, whatever happens.</param>
    void AddNotificationRequest(INotificationRequest request, Action? requestCompleted);
    void CancelNotification(int id);
    void ClearDeliveredNotifications();
}

/// <summary>Whether the player wants any.</summary>
public interface INotificationAuthorizationStatus
{
    event Action<bool> OnNotificationAuthorizationStatusChanged;

    bool authorized { get; }

    /// <summary>Asks, unless he was asked before.</summary>
    void Authorize(string requestMessageId);
}
