/*
 * Keeps which chest the information window is about and who sells or opens it. A caller shows a
 * chest through ILootboxInfoProvider together with its seller or opener; the model gets the
 * description from the repository, stores it in info and raises OnActivated. The window's clicks
 * come back through ILootboxInfoModel and are passed to that seller or opener. MoveForeground ends
 * this by forgetting the chest and both helpers.
 */
using Viruzurive.Player.Chests;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Chests.About;

/// <summary>Tells what may be in a chest, and lets the player open or buy it there.</summary>
public interface ILootboxInfoProvider
{
    void ShowInfoForPending(LootboxType lootboxType, ILootboxOpener opener);
    void ShowInfoForPending(string lootboxId, ILootboxOpener opener, ILootboxOpenStateProvider openStateProvider);
    void ShowInfoForPaid(IPremiumChestInfo chestInfo, ILootboxSeller seller);

    /// <summary>The chest's price has changed: an open window shows the new one.</summary>
    void UpdatePaidChestInfo(IPremiumChestInfo chestInfo);
    void ShowInfoForVip(IVipProductInfo productInfo, ILootboxSeller seller);
    void UpdateInfoForVip(IVipProductInfo productInfo);
    void ShowInfo(string lootboxId);
    void Hide();
}

public interface ILootboxSeller
{
    void BuyLootbox(string lootboxId);
}

public interface ILootboxOpener
{
    /// <param name="lootboxId">The chest to open; none for the next one of the given type.</param>
    void OpenLootbox(string? lootboxId, LootboxType lootboxType);
}

public interface ILootboxInfoModel
{
    event Action OnActivated;
    event Action OnDeactivated;

    ILootboxInfo? info { get; }
    void BuyLootbox();
    void OpenLootbox();

    /// <summary>Called when the player has closed the window.</summary>
    void MoveForeground();
}

public sealed class LootboxInfoModel(ILootboxesInfoRepository lootboxesInfoRepository)
    : ObjectUnderProfiler,
        ILootboxInfoModel,
        ILootboxInfoProvider
{
    /// <summary>
    /// The seller and the opener belong to the callers and may be null. A click that finds none
    /// does nothing.
    /// </summary>
    private ILootboxSeller? lootboxSeller;
    private ILootboxOpener? lootboxOpener;

    public event Action? OnActivated;
    public event Action? OnDeactivated;

    public ILootboxInfo? info { get; private set; }

    public void ShowInfoForPending(LootboxType lootboxType, ILootboxOpener opener)
    {
        lootboxOpener = opener;
        Show(lootboxesInfoRepository.GetPendingTypeInfo(lootboxType));
    }

    public void ShowInfoForPending(string lootboxId, ILootboxOpener opener, ILootboxOpenStateProvider openStateProvider)
    {
        lootboxOpener = opener;
        Show(lootboxesInfoRepository.GetPendingChestInfo(lootboxId, openStateProvider));
    }

    public void ShowInfoForPaid(IPremiumChestInfo chestInfo, ILootboxSeller seller)
    {
        lootboxSeller = seller;
        Show(lootboxesInfoRepository.GetPaidChestInfo(chestInfo));
    }

    public void UpdatePaidChestInfo(IPremiumChestInfo chestInfo)
    {
        // A new price matters only for the chest that info holds. For another chest, or after
        // MoveForeground has cleared info, the update is dropped and doesn't open the window. The
        // seller given earlier stays in place.
        if (info is not null && info.lootboxId == chestInfo.id)
            Show(lootboxesInfoRepository.GetPaidChestInfo(chestInfo));
    }

    public void ShowInfoForVip(IVipProductInfo productInfo, ILootboxSeller seller)
    {
        lootboxSeller = seller;
        Show(InfoOf(productInfo));
    }

    public void UpdateInfoForVip(IVipProductInfo productInfo)
    {
        // A VIP offer is recognised by its vipProductId, compared with entityId, and not by the
        // chest's id. InfoOf passes the same vipProductId to the repository.
        if (info is not null && info.entityId == productInfo.vipProductId)
            Show(InfoOf(productInfo));
    }

    public void ShowInfo(string lootboxId)
    {
        // Drops a seller left from an earlier chest, so that a purchase can't reach him from a
        // window meant only for reading.
        lootboxSeller = null;
        Show(lootboxesInfoRepository.GetChestInfoWithoutButtons(lootboxId));
    }

    /// <summary>
    /// Only raises the event: info, seller and opener stay until MoveForeground.
    /// </summary>
    public void Hide() => OnDeactivated?.Invoke();

    public void BuyLootbox()
    {
        // Needs a chest with an id; with no info or a null id the seller isn't called.
        if (info?.lootboxId is { } id)
            lootboxSeller?.BuyLootbox(id);
    }

    public void OpenLootbox()
    {
        // Unlike in BuyLootbox, a null id is passed on, because the opener can go by the type
        // alone.
        if (info is not null)
            lootboxOpener?.OpenLootbox(info.lootboxId, info.lootboxType);
    }

    public void MoveForeground() => (lootboxSeller, lootboxOpener, info) = (null, null, null);

    private ILootboxInfo InfoOf(IVipProductInfo product) =>
        lootboxesInfoRepository.GetVipLootboxInfo(
            product.productId,
            product.price,
            product.priceCurrency,
            product.priceCurrencyIcon,
            product.vipProductId
        );

    private void Show(ILootboxInfo shown)
    {
        // The info must be stored before the event, since the listening controller reads it from
        // the model and opens nothing if it is null. A second call for a chest already on show
        // raises the event again, which is how a new price reaches the window.
        info = shown;
        OnActivated?.Invoke();
    }
}
