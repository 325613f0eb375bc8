/*
 * Turns an offer into the plain data that its window draws. GetInfoFor takes over the names and
 * sends both products through InfoOf, which looks up the icons and has up to two prices built, the
 * real one and, where the discount calls for it, the one to compare with. The amounts are read
 * once, while waitingForPaymentEnd reads the shop's storage at each call.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <summary>A special offer as its window shows it.</summary>
public interface IOfferInfo
{
    string offerId { get; }
    string headerId { get; }
    IOfferProductInfo? firstProduct { get; }
    IOfferProductInfo? secondProduct { get; }
}

public interface IOfferProductInfo
{
    string productTitleId { get; }
    Sprite? productIcon { get; }
    IProductTypeResource productTypeIcon { get; }

    /// <summary>The amount that the same price buys elsewhere; 0 when the offer shows no comparison.</summary>
    int fakeAmount { get; }
    int realAmount { get; }

    /// <summary>The price elsewhere; none when the offer shows no comparison.</summary>
    IProductPriceInfo? fakePrice { get; }
    IProductPriceInfo realPrice { get; }

    /// <summary>Whether one of the two products is paid, but not delivered yet. Both buttons wait for it.</summary>
    Func<bool> waitingForPaymentEnd { get; }
}

public interface IOfferInfoBuilder
{
    IOfferInfo GetInfoFor(IOffer offer);
}

public sealed class OfferInfoBuilder(
    IProductIconsProvider productIcons,
    IShopStorage shopStorage,
    IProductPriceInfoBuilder priceInfoBuilder
) : ObjectUnderProfiler, IOfferInfoBuilder
{
    /// <summary>
    /// A discount of 0, the default in OfferProductParameters, stays below this, so no other price
    /// is shown; at 2, the price elsewhere is twice the offer's.
    /// </summary>
    private const double LeastDiscount = .1;

    public IOfferInfo GetInfoFor(IOffer offer) =>
        new OfferInfo(offer.id, offer.nameId, InfoOf(offer.firstProduct), InfoOf(offer.secondProduct));

    /// <summary>
    /// An offer may lack either product; its info is then null, which hides the panel.
    /// </summary>
    private OfferProductInfo? InfoOf(IOfferProduct? offered)
    {
        if (offered is not { product: var product })
            return null;
        // The amount and the price to compare with come from separate settings, so an offer may
        // show either, both or neither. The real price is built with the factor 1.
        return new(
            product.titleId,
            productIcons.GetProductIcon(product.type, product.productId),
            productIcons.GetProductTypeResource(product.type, product.productId, product.amount > 1),
            offered.productFakeAmount,
            product.amount,
            Math.Abs(offered.discount) > LeastDiscount
                ? priceInfoBuilder.BuildFrom(offered.paymentType, offered.paymentInfo, offered.discount, IconPurpose.BuildingPrice)
                : null,
            priceInfoBuilder.BuildFrom(offered.paymentType, offered.paymentInfo, 1, IconPurpose.OfferPrice),
            () => shopStorage.offerPaymentRunning
        );
    }

    private sealed record OfferInfo(string offerId, string headerId, IOfferProductInfo? firstProduct, IOfferProductInfo? secondProduct)
        : IOfferInfo;

    private sealed record OfferProductInfo(
        string productTitleId,
        Sprite? productIcon,
        IProductTypeResource productTypeIcon,
        int fakeAmount,
        int realAmount,
        IProductPriceInfo? fakePrice,
        IProductPriceInfo realPrice,
        Func<bool> waitingForPaymentEnd
    ) : IOfferProductInfo;
}
