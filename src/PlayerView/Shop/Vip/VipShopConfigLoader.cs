/*
 * Reads the album's settings, checks them and offers them as IVipShopConfig. CreateConfig throws a
 * ContentException at the first broken rule, so VipShopModel can build its pages without checking
 * them again. Pages are counted from 1 in the settings, while the config's methods take indexes
 * from 0.
 */
using Viruzurive.Common.Content;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Vip;

/// <param name="sectionsUnlockPoints">The points that each page needs before its products are sold.</param>
public sealed record VipShopParametersConfig(int[] sectionsUnlockPoints, VipProductSettings[] products);

/// <param name="sectionNumber">The number of the album's page, counted from 1.</param>
/// <param name="productId">The id of the currency, the chest or the piece of equipment that is sold.</param>
/// <param name="vipPoints">The points that the purchase earns.</param>
public sealed record VipProductSettings(
    string id,
    int sectionNumber,
    string productTitleId,
    PackProductType productType,
    [IdOf<Kind.Product>] string productId,
    int productAmount,
    int productPrice,
    [IdOf<Kind.CurrencyName>] string productPriceCurrency,
    int vipPoints
) : IVipProductConfig
{
    /// <summary>
    /// Joins the plain number and the currency of the settings into the bill that the payment
    /// needs.
    /// </summary>
    IBill IVipProductConfig.productPrice => UniversalBill.Of(productPriceCurrency, productPrice);
}

public interface IVipProductConfig
{
    string id { get; }
    int sectionNumber { get; }
    string productTitleId { get; }
    PackProductType productType { get; }
    string productId { get; }
    int productAmount { get; }
    IBill productPrice { get; }
    int vipPoints { get; }
}

public interface IVipShopConfig
{
    int sectionsTotal { get; }

    /// <param name="sectionNumber">The number of the album's page, counted from 0.</param>
    int GetSectionUnlockPoints(int sectionNumber);
    /// <summary>
    /// Counts the products of all pages together. GetProductConfigAt takes 0 to productsTotal - 1
    /// in the order of the settings, whatever the page.
    /// </summary>
    int productsTotal { get; }
    IVipProductConfig GetProductConfigAt(int productIndex);
}

public sealed class VipShopConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<VipShopParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(VipShopParametersConfig parameters)
    {
        // Each threshold makes a page: [0, 50, 200] gives three.
        int pages = parameters.sectionsUnlockPoints.Length;
        // Without a repeated id, FirstOrDefault returns an empty pair whose Key is null, and the
        // pattern doesn't match. Ids must be unique because the model finds products by them and
        // takes the first match.
        if (parameters.products.CountBy(static product => product.id).FirstOrDefault(static same => same.Value > 1).Key is { } twice)
            throw new ContentException($"products: {twice} comes twice.");
        foreach (VipProductSettings product in parameters.products)
        {
            // The model collects products for pages 1 to the last, so one on page 0, or on page 4
            // of 3, would silently be missing from the album.
            if (product.sectionNumber < 1 || product.sectionNumber > pages)
                throw new ContentException($"products: {product.id} is on page {product.sectionNumber} of {pages}.");
            // Nothing is free and nothing is empty: 1 is the least for both price and amount.
            if (product.productPrice < 1 || product.productAmount < 1)
                throw new ContentException($"products: {product.id} gives {product.productAmount} for {product.productPrice}.");
        }
        for (int page = 1; page <= pages; page++)
        {
            VipProductSettings[] products = [.. parameters.products.Where(product => product.sectionNumber == page)];
            // An empty page would be a dead end, since the next page opens only after a purchase
            // on the one before.
            if (products.Length == 0)
                throw new ContentException($"sectionsUnlockPoints: there is nothing on page {page}.");
            // Each chest may be in the album only once, since its panel is found by the chest's id.
            if (
                products
                    .Where(static product => product.productType == PackProductType.Lootbox)
                    .CountBy(static product => product.productId)
                    .Any(static same => same.Value > 1)
            )
                throw new ContentException($"products: page {page} sells the same chest twice.");
        }
        return new VipShopConfig(parameters);
    }

    /// <summary>
    /// Gives the base class the texts that the products refer to. A new text id in the settings has
    /// to be added here too.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(VipShopParametersConfig parameters) =>
        parameters.products.Select(static product => product.productTitleId);

    public sealed class VipShopConfig(VipShopParametersConfig parameters) : BaseConfig(remoteConfigLoader: null), IVipShopConfig
    {
        public int sectionsTotal => parameters.sectionsUnlockPoints.Length;
        public int productsTotal => parameters.products.Length;

        /// <summary>
        /// Takes an index, so a caller with a product's page number subtracts 1: page 3 reads
        /// element 2. An index outside the array throws.
        /// </summary>
        public int GetSectionUnlockPoints(int sectionNumber) => parameters.sectionsUnlockPoints[sectionNumber];

        public IVipProductConfig GetProductConfigAt(int productIndex) => parameters.products[productIndex];
    }
}
