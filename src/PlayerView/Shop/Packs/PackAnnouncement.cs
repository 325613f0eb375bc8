using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>
/// The town's button for all packs, shown as long as there are any to a player who has been in the market. That one is new is told inside.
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
        Listen(() => packsProvider.OnPackApplied += PackApplied, () => packsProvider.OnPackApplied -= PackApplied);
    }

    public bool Open(string announcementId)
    {
        if (announcementId != Id)
            return false;
        shopController.Activate([]);
        return true;
    }

    public IEnumerable<IAnnouncementInfo> GetInfo() => storage.marketVisited && packsProvider.hasUnlockedPacks ? [info] : [];

    private void MarketVisited()
    {
        if (packsProvider.hasUnlockedPacks)
            OnActivated?.Invoke(info);
    }

    private void PackUnlocked(IPack pack)
    {
        if (storage.marketVisited && packsProvider.unlockedPacks.Take(2).Count() == 1)
            OnActivated?.Invoke(info);
    }

    private void PackApplied(string packId, bool locked)
    {
        if (!packsProvider.hasUnlockedPacks)
            OnDeactivated?.Invoke(Id);
    }
}
