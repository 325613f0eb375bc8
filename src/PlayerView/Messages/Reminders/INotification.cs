namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>Watches one timed thing in the game, and schedules or cancels the reminder for it.</summary>
public interface INotification
{
    event Action<INotificationRequest> OnNotificationEventRaised;

    /// <summary>The reminder with this id is no longer wanted.</summary>
    event Action<int> OnNotificationEventCancelled;
    event Action<INotification> OnReleased;

    void CheckNotificationEvent();
}

/// <summary>A scheduled reminder.</summary>
public interface INotificationRequest
{
    /// <summary>The reminder's id. A later reminder with the same id replaces it.</summary>
    int notificationId { get; }
    string message { get; }
    string customSound { get; }
    string smallIcon { get; }
    string largeIcon { get; }

    /// <summary>The reminder's position among all scheduled ones, counted from 1.</summary>
    int badgeNumber { get; set; }

    /// <summary>The seconds from now until the reminder. Below 1, its time has passed.</summary>
    int timeInterval { get; }

    /// <summary>Whether the reminder comes again after the same interval.</summary>
    bool repeatable { get; }

    /// <summary>Whether its words are no longer true. Asked when it is told late.</summary>
    bool isOutdated { get; }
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

/// <summary>Whether the player wants to get reminders.</summary>
public interface INotificationAuthorizationStatus
{
    event Action<bool> OnNotificationAuthorizationStatusChanged;

    bool authorized { get; }

    /// <summary>Asks the player for permission, unless he was asked before.</summary>
    void Authorize(string requestMessageId);

    /// <summary>Changes the player's answer, as the settings do.</summary>
    void SetAuthorized(bool allowed);
}
