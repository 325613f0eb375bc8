/*
 * Holds an offer's name and up to two products, each of which joins a pack product with the price
 * and comparison from its settings.
 */
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Offers;

public sealed record Offer(string id, string nameId, IOfferProduct? firstProduct, IOfferProduct? secondProduct) : IOffer
{
    /// <summary>
    /// Each index but 0 gives the second product, even -1, so a stored index has to be checked
    /// before it comes here.
    /// </summary>
    public IOfferProduct? GetProduct(int productIndex) => productIndex == 0 ? firstProduct : secondProduct;

    public sealed class OfferProduct(IPackProduct product, IOfferProductSettings settings) : ObjectUnderProfiler, IOfferProduct
    {
        public IPackProduct product { get; } = product;
        public int productFakeAmount => settings.productFakeAmount;
        public PaymentType paymentType => settings.paymentType;
        public string paymentInfo => settings.paymentInfo;
        public double discount => settings.discount;
    }
}
