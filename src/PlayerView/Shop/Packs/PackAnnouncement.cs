using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>
/// The town's button for all packs, shown as long as there are any to a player who has been in the market. Its marker means that he hasn't seen
/// one of them yet.
/// </summary>
public sealed class PackAnnouncement : ListeningObject, IAnnouncement
{
    private const string Id = "PACKS";

    private readonly IPacksProvider packsProvider;
    private readonly IPacksShopController shopController;
    private readonly IShopStorage storage;
    private readonly AnnouncementInfo info;

    public event Action<IAnnouncementInfo>? OnActivated;
    public event Action<string>? OnDeactivated;
    public event Action<string, bool>? OnAdditionalActionActivated;
    event Action<string, int> IAnnouncement.OnTimeChanged
    {
        add { }
        remove { }
    }

    public PackAnnouncement(
        IPacksProvider packsProvider,
        IPacksShopController shopController,
        IShopStorage storage,
        IAnnouncementsIconsRepository icons
    )
    {
        (this.packsProvider, this.shopController, this.storage) = (packsProvider, shopController, storage);
        info = new() { id = Id, iconSprite = icons.GetSpriteFor(Id) };
        Listen(() => storage.OnMarketVisited += MarketVisited, () => storage.OnMarketVisited -= MarketVisited);
        Listen(() => packsProvider.OnPackUnlocked += PackUnlocked, () => packsProvider.OnPackUnlocked -= PackUnlocked);
        Listen(() => packsProvider.OnPackInfoWatched += PackWatched, () => packsProvider.OnPackInfoWatched -= PackWatched);
        Listen(() => packsProvider.OnPackApplied += PackApplied, () => packsProvider.OnPackApplied -= PackApplied);
    }

    public bool Open(string announcementId)
    {
        if (announcementId != Id)
            return false;
        shopController.Activate([]);
        return true;
    }

    public IEnumerable<IAnnouncementInfo> GetInfo() => storage.marketVisited && packsProvider.hasUnlockedPacks ? [Now()] : [];

    private AnnouncementInfo Now()
    {
        info.showMarker = packsProvider.newPacks.Any();
        return info;
    }

    private void MarketVisited()
    {
        if (packsProvider.hasUnlockedPacks)
            OnActivated?.Invoke(Now());
    }

    private void PackUnlocked(IPack pack)
    {
        if (!storage.marketVisited)
            return;
        if (packsProvider.unlockedPacks.Take(2).Count() == 1)
            OnActivated?.Invoke(Now());
        else
            OnAdditionalActionActivated?.Invoke(Id, Now().showMarker);
    }

    private void PackWatched(string packId) => OnAdditionalActionActivated?.Invoke(Id, Now().showMarker);

    private void PackApplied(string packId, bool locked)
    {
        if (!packsProvider.hasUnlockedPacks)
            OnDeactivated?.Invoke(Id);
    }
}
