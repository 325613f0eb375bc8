using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>
/// The town's button for all packs, shown as long as there are any to a player who has been in the market. That one is new is told inside. One
/// that turns up when nothing more can be taken today brings no button before it can be had.
/// </summary>
public sealed class PackAnnouncement : ListeningObject, IAnnouncement
{
    private const string Id = "PACKS";

    private readonly IPacksProvider packsProvider;
    private readonly IPacksShopController shopController;
    private readonly IShopStorage storage;
    private readonly AnnouncementInfo info;
    private SecondHand second;
    private bool isShown;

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
        IAnnouncementsIconsRepository icons,
        IClock clock
    )
    {
        (this.packsProvider, this.shopController, this.storage) = (packsProvider, shopController, storage);
        info = new() { id = Id, iconSprite = icons.GetSpriteFor(Id) };
        isShown = IsDue;
        Listen(() => storage.OnMarketVisited += Look, () => storage.OnMarketVisited -= Look);
        Listen(() => packsProvider.OnPackUnlocked += PackUnlocked, () => packsProvider.OnPackUnlocked -= PackUnlocked);
        Listen(() => packsProvider.OnPackApplied += PackApplied, () => packsProvider.OnPackApplied -= PackApplied);
        Listen(() => clock.OnGameTimeChanged += TimePassed, () => clock.OnGameTimeChanged -= TimePassed);
    }

    private bool IsDue =>
        storage.marketVisited
        && packsProvider.hasUnlockedPacks
        && (packsProvider.newPacks.Any() || packsProvider.unlockedPacks.Any(pack => storage.IsPackWatched(pack.id)));

    public bool Open(string announcementId)
    {
        if (announcementId != Id)
            return false;
        shopController.Activate([]);
        return true;
    }

    public IEnumerable<IAnnouncementInfo> GetInfo() => isShown ? [info] : [];

    private void Look()
    {
        if (IsDue == isShown)
            return;
        isShown = !isShown;
        if (isShown)
            OnActivated?.Invoke(info);
        else
            OnDeactivated?.Invoke(Id);
    }

    private void PackUnlocked(IPack pack) => Look();

    private void PackApplied(string packId, bool locked) => Look();

    // A new day brings what had to wait.
    private void TimePassed(int gameTime)
    {
        if (!isShown && second.MovesTo(gameTime))
            Look();
    }
}
