/*
 * Collects requests from reminders, keeps them ordered by time and feeds them to the notification
 * centre. AddNotification connects a reminder's events to Schedule and Cancel, and both end in
 * Send, which numbers the list and passes on the soonest unsent request. The centre's callback
 * calls Send again until nothing is left. Every request in unsent is also in pendingRequests, and
 * each id is pending at most once.
 */
namespace Viruzurive.PlayerView.Messages.Reminders;

public interface INotificationScheduler
{
    void AddNotification(INotification notification);
}

public static class ReminderServices
{
    /// <summary>Registers reminders for a section and adds them to the scheduler. They are released with the section.</summary>
    public static void AddReminders(this IGameServicesProvider services, GameData section, params ReadOnlySpan<INotification> reminders)
    {
        foreach (INotification reminder in reminders)
        {
            // Registered with the section first, so the reminder is released along with it; the
            // scheduler must already be registered.
            services.Register(reminder, SubsystemIdentity.RELEASABLE, section);
            services.Require<INotificationScheduler>().AddNotification(reminder);
        }
    }
}

/// <summary>
/// Keeps all scheduled reminders, the soonest first, and passes them to the notification centre one at a time. They stay even when their
/// source is released.
/// </summary>
public sealed class NotificationScheduler : ListeningObject, INotificationScheduler
{
    private readonly INotificationCenter notificationCenter;
    private readonly INotificationAuthorizationStatus notificationAuthorizationStatus;
    private readonly List<INotificationRequest> pendingRequests = [];
    /// <summary>
    /// Requests the centre has yet to receive in their present form. They wait here while another
    /// is being sent or permission is missing.
    /// </summary>
    private readonly HashSet<INotificationRequest> unsent = [];
    private bool isSending;

    public NotificationScheduler(INotificationCenter center, INotificationAuthorizationStatus status, IClock clock)
    {
        (notificationCenter, notificationAuthorizationStatus) = (center, status);
        // A handled notification takes the same path as a cancelled one, so it leaves the list and
        // those behind it move up.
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
        // Must follow the subscriptions, or the request raised by this first check would be lost.
        notification.CheckNotificationEvent();
    }

    /// <summary>
    /// Only the event handlers are removed. Requests already pending stay in the list.
    /// </summary>
    private void Forget(INotification notification)
    {
        notification.OnNotificationEventRaised -= Schedule;
        notification.OnNotificationEventCancelled -= Cancel;
        notification.OnReleased -= Forget;
    }

    private void Schedule(INotificationRequest request)
    {
        // Removes an older request with this id first, so that a repeated one moves to its new
        // place.
        Drop(request.notificationId);
        // Finds the first later request, so equal times keep their order of arrival. A new 20 in
        // 10, 20, 50 goes to index 2; when nothing is later, FindIndex gives -1 and the request
        // goes to the end.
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
        // The centre's copies are withdrawn but the list is kept, so all of it can be sent once
        // permission returns.
        if (!authorized)
            foreach (INotificationRequest request in pendingRequests)
                notificationCenter.CancelNotification(request.notificationId);
        unsent.UnionWith(pendingRequests);
        Send();
    }

    /// <summary>Removes reminders whose time has passed, since the player is back in the game.</summary>
    private void ClearDelivered()
    {
        notificationCenter.ClearDeliveredNotifications();
        pendingRequests.RemoveAll(request => request.timeInterval < 1);
        // Rebuilt from the shortened list, which drops expired requests from the set and sends all
        // the others again.
        unsent.Clear();
        unsent.UnionWith(pendingRequests);
        Send();
    }

    /// <summary>Sends the reminders that are new, and those whose position has changed.</summary>
    private void Send()
    {
        for (int i = 0; i < pendingRequests.Count; i++)
        {
            // The badge is the place in the list, counted from 1. Putting C before A and B makes
            // them 1, 2 and 3, so A and B are sent again too.
            if (pendingRequests[i].badgeNumber == i + 1)
                continue;
            pendingRequests[i].badgeNumber = i + 1;
            unsent.Add(pendingRequests[i]);
        }
        if (isSending || !notificationAuthorizationStatus.authorized || pendingRequests.Find(unsent.Contains) is not { } next)
            return;
        // Too late to send. Cancel removes it and calls Send itself, so the next one follows; each
        // round shortens the list, which ends the recursion.
        if (next.timeInterval < 1)
        {
            Cancel(next.notificationId);
            return;
        }
        // Both changes come before the call, so a callback that runs at once finds the state ready
        // for the next request.
        isSending = true;
        unsent.Remove(next);
        notificationCenter.AddNotificationRequest(next, () =>
        {
            isSending = false;
            Send();
        });
    }
}
