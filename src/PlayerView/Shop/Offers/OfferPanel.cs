/*
 * Fills the widgets of one product's panel from the info that OfferInfoBuilder makes. Without info
 * the panel is only switched off and its old contents stay, hidden; with info, Fill switches it on
 * again and sets its parts anew.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <summary>The panel of one of the special offer's two products.</summary>
public sealed class OfferPanel : ComponentUnderProfiler
{
    private const float Largest = 124,
        MostGrown = 1.15f; // beyond that it would be blurred

    public required LocalizedText productTitle { get; init; }
    public required Image productIcon { get; init; }
    public required Label amount { get; init; }

    /// <summary>The amount beyond what the same price buys elsewhere.</summary>
    public required Label additionalAmount { get; init; }
    public required ProductTypePortrait productTypeIcon { get; init; }
    public required ReducedPrice fakePrice { get; init; }
    public required BuyButton buyButton { get; init; }

    /// <param name="info">The product to show; none hides the panel.</param>
    public void Fill(IOfferProductInfo? info)
    {
        sceneObject.active = info is not null;
        if (info is null)
            return;
        productTitle.key = info.productTitleId;
        productIcon.sprite = info.productIcon;
        // Scales the picture so that its longer side is 124, but enlarges it by 1.15 at most: 248
        // x 124 becomes 124 x 62, while 62 x 62 becomes only 71.3 x 71.3.
        if (info.productIcon is { } picture)
            productIcon.rectangle.sizeDelta = picture.size * Math.Min(Largest / Math.Max(picture.size.X, picture.size.Y), MostGrown);
        bool isCompared = info.fakeAmount > 0;
        // When compared, the two labels add up to what the player gets: 100 elsewhere and 150 here
        // show as 100 and +50.
        amount.text = (isCompared ? info.fakeAmount : info.realAmount).ToString(CultureInfo.InvariantCulture);
        additionalAmount.sceneObject.active = isCompared;
        additionalAmount.text = string.Create(CultureInfo.InvariantCulture, $"+{info.realAmount - info.fakeAmount}");
        info.productTypeIcon.ConnectTo(productTypeIcon);
        fakePrice.Show(info.fakePrice?.priceString ?? "", info.realPrice.refusalId.Length == 0);
        buyButton.waits = info.waitingForPaymentEnd;
        buyButton.FillWith(info.realPrice);
    }
}
