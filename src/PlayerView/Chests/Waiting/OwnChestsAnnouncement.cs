/*
 * Offers an announcement for as long as chests are waiting, and opens their list when it is
 * chosen. Both events of the chest list lead to Update, which compares the present total with the
 * state last told and reports just the changes between none and some.
 */
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.PlayerView.Chests.Waiting;

/// <summary>Leads from the town straight to the chests that the player has won, whether there is a market yet or not.</summary>
public sealed class OwnChestsAnnouncement : ListeningObject, IAnnouncement
{
    public const string ANNOUNCEMENT_ID = "OWN_CHESTS";

    private readonly ILootboxesList chests;
    private readonly AnnouncementInfo info;
    private bool isShown;

    public event Action<IAnnouncementInfo>? OnActivated;
    public event Action<string>? OnDeactivated;
    /// <summary>
    /// Nothing here runs on time, so handlers are accepted and dropped.
    /// </summary>
    event Action<string, int> IAnnouncement.OnTimeChanged
    {
        add { }
        remove { }
    }
    event Action<string, bool> IAnnouncement.OnAdditionalActionActivated
    {
        add { }
        remove { }
    }

    public OwnChestsAnnouncement(ILootboxesList chests, IAnnouncementsIconsRepository icons)
    {
        this.chests = chests;
        info = new()
        {
            id = ANNOUNCEMENT_ID,
            iconSprite = icons.GetSpriteFor(ANNOUNCEMENT_ID),
            rating = int.MinValue + 1, // it takes no button from the others
            showMarker = true,
        };
        // Set without raising an event; the state at the start is read through GetInfo.
        isShown = chests.totalLootboxes > 0;
        Listen(() => chests.OnLootboxAdded += Update, () => chests.OnLootboxAdded -= Update);
        Listen(() => chests.OnLootboxOpened += Update, () => chests.OnLootboxOpened -= Update);
    }

    /// <summary>
    /// True means that the id was ours, even if no chest is left and the list answers with a
    /// warning.
    /// </summary>
    public bool Open(string announcementId)
    {
        if (announcementId != ANNOUNCEMENT_ID)
            return false;
        chests.ShowAvailableLootboxes(null);
        return true;
    }

    public IEnumerable<IAnnouncementInfo> GetInfo() => isShown ? [info] : [];

    private void Update()
    {
        // Going from 2 chests to 1 keeps both sides true and stays silent, while going from 1 to 0
        // raises OnDeactivated.
        if (isShown == chests.totalLootboxes > 0)
            return;
        // Turned before the events, so that a handler that calls GetInfo sees the new state.
        isShown = !isShown;
        if (isShown)
            OnActivated?.Invoke(info);
        else
            OnDeactivated?.Invoke(ANNOUNCEMENT_ID);
    }
}
