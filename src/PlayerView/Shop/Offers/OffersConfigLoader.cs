using Viruzurive.Common.Content;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <param name="fistOfferTime">Seconds from the player's first start until somebody stands there.</param>
/// <param name="newOfferTimePeriod">Seconds from one to the next.</param>
/// <param name="offers">One after the other, and then again.</param>
/// <param name="items">Out of these comes what an offer leaves open.</param>
public sealed record OffersParametersConfig(
    int fistOfferTime,
    int newOfferTimePeriod,
    int offerDuration,
    OfferParameters[] offers,
    GeneratedOfferItem[] items
);

public sealed record OfferParameters(string id, string nameId, OfferProductParameters product1, OfferProductParameters product2)
    : IOfferSettings
{
    IOfferProductSettings IOfferSettings.firstProduct => product1;
    IOfferProductSettings IOfferSettings.secondProduct => product2;
}

/// <param name="productId">Empty for something to wear that still fits.</param>
/// <param name="productFakeAmount">What one would get elsewhere for the same.</param>
/// <param name="discount">So many times the price is what it costs elsewhere.</param>
public sealed record OfferProductParameters(
    string productTitleId,
    PackProductType productType,
    [IdOf<Kind.Product>] string productId,
    int productRealAmount,
    PaymentType paymentType,
    [Payment] string paymentInfo,
    int productFakeAmount = 0,
    double discount = 0
) : IOfferProductSettings;

public sealed record GeneratedOfferItem([IdOf<Kind.Inventory>] string itemId, PackProductType itemType) : IOfferItem
{
    string IOfferItem.productId => itemId;
    PackProductType IOfferItem.productType => itemType;
}

public interface IOffersConfig : IConfig
{
    int fistOfferTime { get; }
    int newOfferTimePeriod { get; }
    int offerDuration { get; }
    int offersTotal { get; }
    IOfferSettings GetOfferSettings(int offerIndex);
    int itemsTotal { get; }
    IOfferItem GetOfferItem(int offerIndex);
}

public interface IOfferSettings
{
    string id { get; }
    string nameId { get; }
    IOfferProductSettings firstProduct { get; }
    IOfferProductSettings secondProduct { get; }
}

public interface IOfferProductSettings
{
    PackProductType productType { get; }
    string productTitleId { get; }
    string productId { get; }
    int productRealAmount { get; }
    PaymentType paymentType { get; }
    string paymentInfo { get; }
    int productFakeAmount { get; }
    double discount { get; }
}

public interface IOfferItem
{
    string productId { get; }
    PackProductType productType { get; }
}

public sealed class OffersConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<OffersParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(OffersParametersConfig parameters) => new OffersConfig(parameters);

    protected override IEnumerable<string> ListTextKeys(OffersParametersConfig parameters) =>
        parameters
            .offers.SelectMany(static offer => (string[])[offer.nameId, offer.product1.productTitleId, offer.product2.productTitleId])
            .Where(static key => key.Length > 0);

    public sealed class OffersConfig(OffersParametersConfig parameters) : BaseConfig(remoteConfigLoader: null), IOffersConfig
    {
        public int fistOfferTime => parameters.fistOfferTime;
        public int newOfferTimePeriod => parameters.newOfferTimePeriod;
        public int offerDuration => parameters.offerDuration;
        public int offersTotal => parameters.offers.Length;
        public int itemsTotal => parameters.items.Length;

        public IOfferSettings GetOfferSettings(int offerIndex) => parameters.offers[offerIndex];

        public IOfferItem GetOfferItem(int offerIndex) => parameters.items[offerIndex];
    }
}
