namespace Viruzurive.PlayerView.Messages.Reminders;

public interface INotificationScheduler
{
    void AddNotification(INotification notification);
}

public static class ReminderServices
{
    /// <summary>From now on they are heard, as long as their section is there.</summary>
    public static void AddReminders(this IGameServicesProvider services, GameData section, params ReadOnlySpan<INotification> reminders)
    {
        foreach (INotification reminder in reminders)
        {
            services.Register(reminder, SubsystemIdentity.RELEASABLE, section);
            services.Require<INotificationScheduler>().AddNotification(reminder);
        }
    }
}

/// <summary>Keeps all reminders that are to come, the soonest first, and tells the centre one at a time. Those of a source that has gone stay.</summary>
public sealed class NotificationScheduler : ListeningObject, INotificationScheduler
{
    private readonly INotificationCenter notificationCenter;
    private readonly INotificationAuthorizationStatus notificationAuthorizationStatus;
    private readonly List<INotificationRequest> pendingRequests = [];
    private readonly HashSet<INotificationRequest> unsent = [];
    private bool isSending;

    public NotificationScheduler(INotificationCenter center, INotificationAuthorizationStatus status, IClock clock)
    {
        (notificationCenter, notificationAuthorizationStatus) = (center, status);
        Listen(() => center.OnPendingNotificationHandled += Cancel, () => center.OnPendingNotificationHandled -= Cancel);
        Listen(
            () => status.OnNotificationAuthorizationStatusChanged += AuthorizationChanged,
            () => status.OnNotificationAuthorizationStatusChanged -= AuthorizationChanged
        );
        Listen(() => clock.OnResumed += ClearDelivered, () => clock.OnResumed -= ClearDelivered);
    }

    public void AddNotification(INotification notification)
    {
        notification.OnNotificationEventRaised += Schedule;
        notification.OnNotificationEventCancelled += Cancel;
        notification.OnReleased += Forget;
        notification.CheckNotificationEvent();
    }

    private void Forget(INotification notification)
    {
        notification.OnNotificationEventRaised -= Schedule;
        notification.OnNotificationEventCancelled -= Cancel;
        notification.OnReleased -= Forget;
    }

    private void Schedule(INotificationRequest request)
    {
        Drop(request.notificationId);
        int time = request.timeInterval,
            place = pendingRequests.FindIndex(other => other.timeInterval > time);
        pendingRequests.Insert(place < 0 ? pendingRequests.Count : place, request);
        unsent.Add(request);
        Send();
    }

    private void Cancel(int id)
    {
        notificationCenter.CancelNotification(id);
        Drop(id);
        Send();
    }

    private void Drop(int id)
    {
        if (pendingRequests.Find(request => request.notificationId == id) is not { } dropped)
            return;
        pendingRequests.Remove(dropped);
        unsent.Remove(dropped);
    }

    private void AuthorizationChanged(bool authorized)
    {
        if (!authorized)
            foreach (INotificationRequest request in pendingRequests)
                notificationCenter.CancelNotification(request.notificationId);
        unsent.UnionWith(pendingRequests);
        Send();
    }

    /// <summary>Who is back needs no reminder of what has passed.</summary>
    private void ClearDelivered()
    {
        notificationCenter.ClearDeliveredNotifications();
        pendingRequests.RemoveAll(request => request.timeInterval < 1);
        unsent.Clear();
        unsent.UnionWith(pendingRequests);
        Send();
    }

    /// <summary>Whoever has got another place is told anew.</summary>
    private void Send()
    {
        for (int i = 0; i < pendingRequests.Count; i++)
        {
            if (pendingRequests[i].badgeNumber == i + 1)
                continue;
            pendingRequests[i].badgeNumber = i + 1;
            unsent.Add(pendingRequests[i]);
        }
        if (isSending || !notificationAuthorizationStatus.authorized || pendingRequests.Find(unsent.Contains) is not { } next)
            return;
        if (next.timeInterval < 1)
        {
            Cancel(next.notificationId);
            return;
        }
        isSending = true;
        unsent.Remove(next);
        notificationCenter.AddNotificationRequest(next, () =>
        {
            isSending = false;
            Send();
        });
    }
}
