/*
 * Passes the events of several announcement sources on through one set of events and sends
 * requests to open an announcement back to the source that knows its id. Each source joins through
 * AddAnnouncement, and the order of joining decides the order of the combined list and of the
 * search.
 */
namespace Viruzurive.PlayerView.MainScreen.Announcements;

public interface IAnnouncementsProvider
{
    event Action<IAnnouncementInfo> OnAnnouncementUnlocked;
    event Action<string, int> OnAnnouncementTimeChanged;
    event Action<string, bool> OnAnnouncementActionStatusChanged;
    event Action<string> OnAnnouncementRemoved;

    void ActivateAnnouncement(string announcementId);
    IEnumerable<IAnnouncementInfo> unlockedAnnouncements { get; }
}

/// <summary>Joins all sources of the town's announcements into one. Releasing it releases them too.</summary>
public sealed class AnnouncementsProvider : ObjectUnderProfiler, IAnnouncementsProvider, IReleasable
{
    private readonly List<IAnnouncement> announcements = [];

    public event Action<IAnnouncementInfo>? OnAnnouncementUnlocked;
    public event Action<string, int>? OnAnnouncementTimeChanged;
    public event Action<string, bool>? OnAnnouncementActionStatusChanged;
    public event Action<string>? OnAnnouncementRemoved;

    /// <summary>
    /// The result is a new list on each read, so a caller can go through it while announcements
    /// come and go, but must read again to see the changes.
    /// </summary>
    public IEnumerable<IAnnouncementInfo> unlockedAnnouncements => [.. announcements.SelectMany(announcement => announcement.GetInfo())];

    /// <summary>
    /// Announcements that the source already shows are not reported by an event here; they are
    /// found through unlockedAnnouncements. Listeners may subscribe before or after this call,
    /// since the events are read when they are raised.
    /// </summary>
    public void AddAnnouncement(IAnnouncement announcement)
    {
        announcement.OnActivated += info => OnAnnouncementUnlocked?.Invoke(info);
        announcement.OnDeactivated += id => OnAnnouncementRemoved?.Invoke(id);
        announcement.OnTimeChanged += (id, seconds) => OnAnnouncementTimeChanged?.Invoke(id, seconds);
        announcement.OnAdditionalActionActivated += (id, activated) => OnAnnouncementActionStatusChanged?.Invoke(id, activated);
        announcements.Add(announcement);
    }

    /// <summary>
    /// The first source that accepts the id ends the search. When none does, nothing happens.
    /// </summary>
    public void ActivateAnnouncement(string announcementId)
    {
        foreach (IAnnouncement announcement in announcements)
            if (announcement.Open(announcementId))
                return;
    }

    public void Release()
    {
        foreach (IAnnouncement announcement in announcements)
            announcement.Release();
    }
}
