/*
 * Turns the configured list of store products into a lookup from product id to ad points. The
 * configuration names a product by its index in MarketProducts.productsList. The loader hands the
 * parsed settings to MarketProductsConfig, which checks the index, replaces it by the id at that
 * place and fills its dictionary. Callers then ask by id. A wrong index or a repeated product
 * stops the construction with a ContentException.
 */
namespace Viruzurive.Player.Shop;

public sealed record MarketProductsParametersConfig(MarketProductSettings[] marketProductSettings);

/// <param name="marketIndex">Its place in <see cref="MarketProducts"/>.</param>
/// <param name="adsPoints">The ad points that the purchase earns. Players with more points see fewer adverts.</param>
public sealed record MarketProductSettings(int marketIndex, int adsPoints);

public interface IMarketProductsConfig
{
    /// <returns>None for a product of which there is nothing to say.</returns>
    IMarketProductParameters? GetProductParameters(string productId);
}

public interface IMarketProductParameters
{
    string productId { get; }
    int adsPoints { get; }
}

public sealed class MarketProductsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<MarketProductsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(MarketProductsParametersConfig parameters) =>
        new MarketProductsConfig(parameters.marketProductSettings);

    public sealed class MarketProductsConfig : BaseConfig, IMarketProductsConfig
    {
        private readonly Dictionary<string, Product> products = new(StringComparer.Ordinal);

        public MarketProductsConfig(MarketProductSettings[] settings)
            : base(remoteConfigLoader: null)
        {
            foreach (MarketProductSettings product in settings)
            {
                // Places count from 0: with 10 products in the list, 9 passes and 10 is refused
                // here, with a message that names the setting, before the list is indexed.
                if (product.marketIndex < 0 || product.marketIndex >= MarketProducts.productsList.Count)
                    throw new ContentException($"marketProductSettings: there is no product {product.marketIndex}.");
                string id = MarketProducts.productsList[product.marketIndex];
                // The check is on the id, so it refuses a repeated index and also two indexes
                // whose ids are equal.
                if (!products.TryAdd(id, new(id, product.adsPoints)))
                    throw new ContentException($"marketProductSettings: the product {product.marketIndex} comes twice.");
            }
        }

        public IMarketProductParameters? GetProductParameters(string productId) => products.GetValueOrDefault(productId);

        public sealed record Product(string productId, int adsPoints) : IMarketProductParameters;
    }
}
