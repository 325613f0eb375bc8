/*
 * Lowers the prices of products on sale and leads the player once to the shop that sells them.
 * Constructing a sale already passes its discount and end time to the coins or packs controller
 * for each product, so prices need no further call. Show is the common path: it passes over a sale
 * that was seen or has nothing to offer, and otherwise records it and lets the subclass open its
 * shop. The callback runs at once in the first case and when the shop is left in the second, so
 * that callers can chain sales.
 */
using System.Globalization;
using Viruzurive.Common.Stores;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Packs;

namespace Viruzurive.PlayerView.Shop.Sales;

public delegate void SaleWatchedDelegate();

public interface ISale
{
    SaleProductType productType { get; }

    /// <summary>Whether the player has been shown the sale, or there is nothing to show.</summary>
    bool watchedByUser { get; }
    void Show(SaleWatchedDelegate? watchedCallback);

    /// <summary>The end of the sale in game time.</summary>
    int endTime { get; }
}

public interface ISalesStorage
{
    void SetSaleShown(string saleId);
    bool IsSaleShown(string saleId);
}

public sealed class SalesStorage(IPreferences preferences) : ObjectUnderProfiler, ISalesStorage
{
    public void SetSaleShown(string saleId) => preferences.SetBool(saleId, true);

    public bool IsSaleShown(string saleId) => preferences.GetBool(saleId);
}

/// <summary>The base of all sales. A sale lowers prices as soon as it is created, and leads the player to the shop once.</summary>
public abstract class Sale(ISalesStorage salesStorage, IActiveSaleSetting saleSetting, int endTime) : ListeningObject, ISale
{
    public SaleProductType productType => saleSetting.productType;
    /// <summary>
    /// Computed on each read: a pack sale without available packs counts as watched, and turns
    /// unwatched if one becomes available before the sale was shown.
    /// </summary>
    public bool watchedByUser => !saleProductsAvailable || salesStorage.IsSaleShown(SeenKey);
    public int endTime { get; } = endTime;

    protected abstract bool saleProductsAvailable { get; }

    /// <summary>The key contains the start time, so that the same sale counts as new when it is repeated.</summary>
    private string SeenKey => saleSetting.id + saleSetting.startTime.ToString(CultureInfo.InvariantCulture);

    public void Show(SaleWatchedDelegate? watchedCallback)
    {
        if (watchedByUser)
        {
            watchedCallback?.Invoke();
            return;
        }
        // Recorded before the shop opens, so the sale counts as seen even if the game ends while
        // the shop is still open.
        salesStorage.SetSaleShown(SeenKey);
        DoShow(watchedCallback);
    }

    protected abstract void DoShow(SaleWatchedDelegate? watchedCallback);
}

public sealed class CoinsSale : Sale
{
    private readonly IActiveSaleSetting saleSetting;
    private readonly ICoinsController coinsController;

    public CoinsSale(ISalesStorage salesStorage, IActiveSaleSetting saleSetting, int endTime, ICoinsController coinsController)
        : base(salesStorage, saleSetting, endTime)
    {
        (this.saleSetting, this.coinsController) = (saleSetting, coinsController);
        foreach (string productId in saleSetting.productIds)
            coinsController.AddSale(productId, saleSetting.discountMultiplier, endTime);
    }

    protected override bool saleProductsAvailable => true;

    protected override void DoShow(SaleWatchedDelegate? watchedCallback)
    {
        Listen(() => coinsController.OnDeactivated += Left, () => coinsController.OnDeactivated -= Left);
        // The first product decides where the shop opens, so the setting must name at least one.
        // Splitting the server's text yields at least one element.
        coinsController.Activate(saleSetting.productIds[0]);

        void Left()
        {
            // Stops listening before calling back, as the callback may open the next sale's shop,
            // and leaving that one must not run this callback again.
            StopListening();
            watchedCallback?.Invoke();
        }
    }
}

public sealed class PackSale : Sale
{
    private readonly IActiveSaleSetting saleSetting;
    private readonly IPacksShopController packsController;

    public PackSale(ISalesStorage salesStorage, IActiveSaleSetting saleSetting, int endTime, IPacksShopController packsController)
        : base(salesStorage, saleSetting, endTime)
    {
        (this.saleSetting, this.packsController) = (saleSetting, packsController);
        foreach (string productId in saleSetting.productIds)
            packsController.AddSale(productId, saleSetting.discountMultiplier, endTime);
    }

    /// <summary>
    /// One available pack is enough for the sale to be shown.
    /// </summary>
    protected override bool saleProductsAvailable => saleSetting.productIds.Any(packsController.IsPackAvailable);

    protected override void DoShow(SaleWatchedDelegate? watchedCallback)
    {
        Listen(() => packsController.OnDeactivated += Left, () => packsController.OnDeactivated -= Left);
        // Leaves out packs that are unavailable now. Show gets here only after finding at least
        // one available, so the list isn't empty.
        packsController.Activate([.. saleSetting.productIds.Where(packsController.IsPackAvailable)]);

        void Left()
        {
            StopListening();
            watchedCallback?.Invoke();
        }
    }
}
