/*
 * Shows the packs of coins for sale and reports what the player does with them. AddPack has to
 * come first for a pack: SetSaleEndTime and AnimatePackPurchase find its panel by the id and do
 * nothing for an unknown one. A click goes from the panel's button through the panel's OnBuyPack
 * to the view's, which carries the pack's id; the view itself sells nothing. CoinsPackPanel keeps
 * the last info it was filled with and answers from it which currency it sells and whether it is
 * on sale.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Coins;

public interface ICoinsView
{
    event Action OnViewClosed;
    event Action<string> OnBuyPack;

    void Open();
    void FocusOnFirstPackFor(string currencyId);
    void AnimatePackPurchase(string packId);
    void AddPack(ICoinsPackInfo info);
    void SetSaleEndTime(string packId, int timeTillSaleEnd);
}

public interface ICoinsViewLoader
{
    void LoadView(Action<ICoinsView?> loadedCallback);
}

/// <summary>The window in which the player buys gold and silver, from a handful to a cart.</summary>
public sealed class CoinsView : Widget, ICoinsView
{
    public event Action? OnViewClosed;
    public event Action<string>? OnBuyPack;

    public required ProductRow<CoinsPackPanel> packsPanels { get; init; }
    public required StoreNotice storeNotice { get; init; }
    public IResourceCollectAnimator? resourceCollectAnimator { private get; set; }

    /// <summary>Finds the screen with the counters; none while there is no such screen.</summary>
    public Func<IMetagameView?>? findCounters { private get; set; }

    /// <summary>Scrolls to the first pack of this currency. Packs on sale come before others.</summary>
    public void FocusOnFirstPackFor(string currencyId)
    {
        // Hidden panels are left out. The name of a panel's object is its pack's id, so a pack id
        // works here as well as a currency id.
        CoinsPackPanel[] wanted =
        [
            .. packsPanels.all.Where(panel =>
                panel.sceneObject.active && (panel.currencyId == currencyId || panel.sceneObject.name == currencyId)
            ),
        ];
        // With a silver pack followed by a silver pack on sale, the second is taken; without a
        // sale, the first. When nothing matches, Arrange gets null.
        packsPanels.Arrange(Array.Find(wanted, static panel => panel.saleActive) ?? wanted.FirstOrDefault());
    }

    public void AddPack(ICoinsPackInfo info)
    {
        CoinsPackPanel panel = packsPanels.GetFor(info.packId);
        // Set, not added, so a panel that is filled again still reports a click once.
        panel.OnBuyPack = BuyPack;
        panel.FillWith(info);
    }

    public void SetSaleEndTime(string packId, int timeTillSaleEnd) => packsPanels.Find(packId)?.SetTimeTillSaleEnd(timeTillSaleEnd);

    public void AnimatePackPurchase(string packId)
    {
        // The coins only fly while the window is open.
        if (state == State.Opened && resourceCollectAnimator is not null && findCounters?.Invoke() is { } counters)
            packsPanels.Find(packId)?.ShowPurchaseAnimation(resourceCollectAnimator, counters);
    }

    protected override void OnBecameInactive() => OnViewClosed?.Invoke();

    private void BuyPack(string packId) => OnBuyPack?.Invoke(packId);
}

/// <summary>The panel of one pack. Its object has the pack's id as its name.</summary>
public sealed class CoinsPackPanel : ComponentUnderProfiler
{
    private const float Edge = 6;

    private ICoinsPackInfo? shown;

    public Action<string>? OnBuyPack { get; set; }

    public required LocalizedText title { get; init; }
    public required Label amount { get; init; }
    public required Label additionalAmount { get; init; }
    public required Image coinsIcon { get; init; }
    public required Image packIcon { get; init; }
    public required BuyButton price { get; init; }
    public required SceneObject popularLabel { get; init; }
    public required SceneObject bestLabel { get; init; }
    public required ReducedPrice sale { get; init; }

    public string currencyId => shown?.currencyId ?? "";
    public bool saleActive => shown?.sale is not null;

    public void FillWith(ICoinsPackInfo info)
    {
        shown = info;
        title.key = info.nameId;
        amount.text = info.coinsAmount.ToString(CultureInfo.InvariantCulture);
        additionalAmount.text = string.Create(CultureInfo.InvariantCulture, $"+{info.additionalCoins}");
        additionalAmount.sceneObject.active = info.additionalCoins > 0;
        amount.sceneObject.active = coinsIcon.sceneObject.active = info.coinsAmount > 0;
        (coinsIcon.sprite, packIcon.sprite) = (info.coinsIcon, info.packIcon);
        // Wide pictures shrink to the card's width less Edge on either side, and small ones are
        // never enlarged. A card of 190 leaves 178: a picture of 356 x 300 gets the factor 0.5 and
        // becomes 178 x 150, while one of 100 x 80 stays as it is.
        if (info.packIcon is { } picture)
            packIcon.rectangle.sizeDelta = picture.size * Math.Min(1, (sceneObject.rectangle.sizeDelta.X - 2 * Edge) / picture.size.X);
        popularLabel.active = info.sale is null && info.label == ProductLabel.Popular;
        bestLabel.active = info.sale is null && info.label == ProductLabel.Best;
        sale.Show(info.sale?.oldPrice.priceString ?? "", info.price.refusalId.Length == 0);
        // A question, not an answer: isOnItsWay is read each time the button asks, so a change
        // needs no new FillWith.
        price.waits = () => info.isOnItsWay;
        price.FillWith(info.sale?.newPrice ?? info.price);
        // Without a price text the whole card is hidden, and FocusOnFirstPackFor passes over it.
        sceneObject.active = (info.sale?.newPrice ?? info.price).priceString.Length > 0;
    }

    public void SetTimeTillSaleEnd(int timeTillSaleEnd)
    {
        // Zero is still shown; a negative time, or one for a pack without a sale, leaves the card
        // as it is.
        if (saleActive && timeTillSaleEnd >= 0)
            sale.SetTime(timeTillSaleEnd);
    }

    public void BuyProductButtonClicked() => OnBuyPack?.Invoke(sceneObject.name);

    public void ShowPurchaseAnimation(IResourceCollectAnimator animator, IMetagameView counters)
    {
        // Only coinsAmount flies, without additionalCoins. A panel that was never filled and a
        // pack with no such coins show nothing.
        if (shown is not { coinsAmount: > 0 } info)
            return;
        Vector3 from = new(packIcon.rectangle.worldMiddle, 0);
        // The store's coins fly before they are delivered, so their counter must not wait for them: it would fall.
        if (info.isOnItsWay)
            animator.ShowWithCurrencyId(
                info.currencyId,
                coinsIcon.sprite,
                from,
                counters.GetCurrencyIconPosition(info.currencyId),
                particlesScale: 1,
                info.coinsAmount,
                blockInput: true,
                finishCallback: null
            );
        else
            animator.ShowWithCurrencyId(
                info.currencyId,
                coinsIcon.sprite,
                from,
                particlesScale: 1,
                info.coinsAmount,
                blockInput: true,
                finishCallback: null
            );
    }
}
