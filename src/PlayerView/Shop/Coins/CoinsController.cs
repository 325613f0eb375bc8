/*
 * Ties the coins window to the model that sells the packs and to the game clock. Activate opens
 * the window on one currency, and Connect passes the window's requests to the model and the
 * model's events back. TimeChanged counts the sales down, ends those that are over and refreshes
 * the packs when their extra coins change. End times are kept here while the model holds the
 * reduced prices, so adding, ending and clearing a sale touch both.
 */
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Coins;

public sealed class CoinsController : ListeningObject, ICoinsController
{
    private readonly KeptView<ICoinsView> window;
    private readonly ICoinsModel model;
    private readonly IClock clock;
    private readonly OrderedDictionary<string, int> salesEnds = new(StringComparer.Ordinal);
    private SecondHand second;
    private int shownExtra;

    public event Action? OnDeactivated;

    public CoinsController(ICoinsModel model, ICoinsViewLoader viewLoader, IClock clock)
    {
        (this.model, window, this.clock) = (model, new(viewLoader.LoadView), clock);
        Listen(() => clock.OnGameTimeChanged += TimeChanged, () => clock.OnGameTimeChanged -= TimeChanged);
    }

    private IEnumerable<ICoinsPackInfo> Packs => Enumerable.Range(0, model.packsTotal).Select(model.GetPackInfoAt);

    public bool Sells(string currencyId) => model.Sells(currencyId);

    public void AddSale(string packId, int discountMultiplier, int saleEndTime)
    {
        model.AddSale(packId, discountMultiplier);
        salesEnds.TryAdd(packId, saleEndTime);
    }

    public void ClearSales()
    {
        model.ClearSales();
        salesEnds.Clear();
    }

    public void Activate(string currencyId) => window.Use(shown => ShowView(shown, currencyId), Connect);

    private void Connect(ICoinsView loaded)
    {
        loaded.OnBuyPack += model.Buy;
        loaded.OnViewClosed += () => OnDeactivated?.Invoke();
        model.OnResourcesRequired += loaded.FocusOnFirstPackFor;
        model.OnPackPaymentActivated += loaded.AnimatePackPurchase;
    }

    private void ShowView(ICoinsView shown, string currencyId)
    {
        second = default; // the times are written at once
        ShowPacks(shown);
        shown.FocusOnFirstPackFor(currencyId);
        shown.Open();
    }

    private void ShowPacks(ICoinsView shown)
    {
        foreach (ICoinsPackInfo pack in Packs)
            shown.AddPack(pack);
        shownExtra = CountExtra();
    }

    private int CountExtra() => Packs.Sum(static pack => pack.additionalCoins);

    private void TimeChanged(int gameTime)
    {
        // Sales are followed even without a window, or the model would go on selling at the
        // reduced price after their end.
        if (window.view is null && salesEnds.Count == 0 || !second.MovesTo(gameTime))
            return;
        if (window.view is { } shown && CountExtra() != shownExtra)
            ShowPacks(shown); // gold is multiplied from now on, or no longer
        // Walks a copy, because ended sales are removed from the dictionary inside the loop.
        foreach ((string packId, int end) in salesEnds.ToArray())
        {
            window.view?.SetSaleEndTime(packId, end - gameTime);
            if (end > gameTime)
                continue;
            // The model drops the sale before the pack goes to the window again, so that the
            // window reads the usual price. A sale with the end 500 gets here at 500, with 0
            // seconds left.
            salesEnds.Remove(packId);
            model.RemoveSale(packId);
            if (model.GetPackInfoBy(packId) is { } pack)
                window.view?.AddPack(pack);
        }
    }
}
