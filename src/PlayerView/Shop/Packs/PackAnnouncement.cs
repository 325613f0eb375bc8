/*
 * Turns the packs provider's events into announcements: an unlocked pack activates one, and an
 * applied pack that is now locked removes it. The pack's id doubles as the announcement's id,
 * which is how Open finds its way back from a button to the pack. GetInfo describes the packs
 * already unlocked, in the same form as the event.
 */
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>Gives each parcel that has turned up a button in the town. Those that came last stand before the others.</summary>
public sealed class PackAnnouncement : ListeningObject, IAnnouncement
{
    private readonly IPacksProvider packsProvider;
    private readonly IPacksShopController shopController;
    private readonly IAnnouncementsIconsRepository icons;

    public event Action<IAnnouncementInfo>? OnActivated;
    public event Action<string>? OnDeactivated;
    /// <summary>
    /// The interface demands this event, but a pack's button shows no time, so handlers are
    /// accepted and dropped.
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

    public PackAnnouncement(IPacksProvider packsProvider, IPacksShopController shopController, IAnnouncementsIconsRepository icons)
    {
        (this.packsProvider, this.shopController, this.icons) = (packsProvider, shopController, icons);
        Listen(() => packsProvider.OnPackUnlocked += PackUnlocked, () => packsProvider.OnPackUnlocked -= PackUnlocked);
        Listen(() => packsProvider.OnPackApplied += PackApplied, () => packsProvider.OnPackApplied -= PackApplied);
    }

    public bool Open(string announcementId)
    {
        // An id that the provider does not know gives false, and the shop is left alone.
        if (packsProvider.GetPack(announcementId) is null)
            return false;
        shopController.Activate([announcementId]);
        return true;
    }

    /// <summary>
    /// The spread builds the whole list at once, so packs unlocked later do not appear in a result
    /// already handed out.
    /// </summary>
    public IEnumerable<IAnnouncementInfo> GetInfo() => [.. packsProvider.unlockedPacks.Select(Describe)];

    private AnnouncementInfo Describe(IPack pack) =>
        new()
        {
            id = pack.id,
            iconSprite = icons.GetSpriteFor(pack.id),
            rating = packsProvider.GetPackUnlockedOrder(pack.id),
        };

    private void PackUnlocked(IPack pack) => OnActivated?.Invoke(Describe(pack));

    private void PackApplied(string packId, bool locked)
    {
        // A pack that was applied but is not locked keeps its button.
        if (locked)
            OnDeactivated?.Invoke(packId);
    }
}
