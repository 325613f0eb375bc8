using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Offers;

public interface IOffersShopView
{
    /// <summary>Raised when the player buys a product of the offer. The argument is 0 for the first one and 1 for the second.</summary>
    event Action<int> OnBuyOffer;
    event Action OnViewClosed;

    void Open();

    /// <param name="offer">The offer; none between two offers.</param>
    void Fill(IOfferInfo? offer);

    /// <summary>The time until the offer ends, or until the next one starts.</summary>
    void SetTime(int timeInSeconds);
}

/// <summary>
/// The special offer: two products, of which the player can buy one. Between two offers, it shows that the next is on its way.
/// </summary>
public sealed class OffersShopView : Widget, IOffersShopView
{
    public event Action<int>? OnBuyOffer;
    public event Action? OnViewClosed;

    public required StoreNotice storeNotice { get; init; }
    public required OfferPanel firstOfferPanel { get; init; }
    public required OfferPanel secondOfferPanel { get; init; }
    public required SceneObject orLabel { get; init; }
    public required LocalizedText header { get; init; }

    /// <summary>The picture that is shown between two offers.</summary>
    public required SceneObject cart { get; init; }
    public required SceneObject counter { get; init; }

    /// <summary>The line with the time. It is hidden while a product is on its way, since the offer waits for that.</summary>
    public required CanvasGroup time { get; init; }
    public required LocalizedText timerLabel { get; init; }
    public required TextTimerView timer { get; init; }

    public void Fill(IOfferInfo? offer)
    {
        header.key = offer?.headerId ?? "shop/ID_STALL_EMPTY";
        (cart.active, counter.active) = (offer is null, offer is not null);
        firstOfferPanel.Fill(offer?.firstProduct);
        secondOfferPanel.Fill(offer?.secondProduct);
        storeNotice.Show(offer?.firstProduct?.realPrice.inRealMoney == true || offer?.secondProduct?.realPrice.inRealMoney == true);
        orLabel.active = offer is { firstProduct: not null, secondProduct: not null };
        time.alpha = (offer?.firstProduct ?? offer?.secondProduct)?.waitingForPaymentEnd() == true ? 0 : 1;
        timerLabel.key = offer is null ? "shop/ID_NEXT_OFFER" : "shop/ID_OFFER_ENDS";
    }

    public void SetTime(int timeInSeconds) => timer.time = Math.Max(0, timeInSeconds);

    public void Buy(int productIndex) => OnBuyOffer?.Invoke(productIndex);

    protected override void OnBecameInactive()
    {
        base.OnBecameInactive();
        OnViewClosed?.Invoke();
    }
}
