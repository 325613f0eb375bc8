using Viruzurive.Common.Content;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <param name="fistOfferTime">The seconds from the player's first start to the first offer.</param>
/// <param name="newOfferTimePeriod">The seconds from the start of one offer to the next.</param>
/// <param name="offers">The offers in their order. After the last one, they start again.</param>
/// <param name="items">The items from which products are drawn that an offer leaves open.</param>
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

/// <param name="productId">The product's id; empty to draw a piece of equipment that the player can still use.</param>
/// <param name="productFakeAmount">The amount that the same price buys elsewhere.</param>
/// <param name="discount">The price elsewhere, as a multiple of the offer's price.</param>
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
