/*
 * Loads the exchange rates and refuses a set with amounts below 1 or with a repeated pair. The
 * base loader gets the path and the sources, and CreateConfig checks the parsed parameters before
 * wrapping their array in a ResourcesExchangeConfig. The shop's model then reads the rates by
 * index, from 0 to exchangeRatesTotal - 1.
 */
using Viruzurive.Common.Content;

namespace Viruzurive.PlayerView.Shop.Exchange;

public sealed record ResourcesExchangeParametersConfig(ResourcesExchangeRateSettings[] exchangeRates);

/// <summary>The rate of an exchange: fixed amounts of two resources, which can be swapped once or several times.</summary>
public sealed record ResourcesExchangeRateSettings(
    [IdOf<Kind.CurrencyId>] string spendResourceId,
    int spendResourceAmount,
    [IdOf<Kind.CurrencyId>] string receiveResourceId,
    int receiveResourceAmount
) : IResourcesExchangeRate
{
    /// <summary>
    /// These map the config's field names to the interface's names. Being explicit, they are
    /// reached through IResourcesExchangeRate and not through the record itself.
    /// </summary>
    string IResourcesExchangeRate.spendCurrency => spendResourceId;
    int IResourcesExchangeRate.spendCurrencyAmount => spendResourceAmount;
    string IResourcesExchangeRate.receivedCurrency => receiveResourceId;
    int IResourcesExchangeRate.receiveCurrencyAmount => receiveResourceAmount;
}

public interface IResourcesExchangeRate
{
    string spendCurrency { get; }
    int spendCurrencyAmount { get; }
    string receivedCurrency { get; }
    int receiveCurrencyAmount { get; }
}

public interface IResourcesExchangeConfig
{
    int exchangeRatesTotal { get; }
    IResourcesExchangeRate GetExchangeRateAt(int index);
}

public sealed class ResourcesExchangeConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<ResourcesExchangeParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(ResourcesExchangeParametersConfig parameters)
    {
        // The order within a pair matters: A for B and B for A may both be listed, each with its
        // own amounts.
        HashSet<(string, string)> pairs = [];
        foreach (ResourcesExchangeRateSettings rate in parameters.exchangeRates)
        {
            string pair = $"exchangeRates: {rate.spendResourceId} for {rate.receiveResourceId}";
            // The model divides what the player holds by the spent amount, so a rate of 0 for 5
            // has to stop here.
            if (rate.spendResourceAmount < 1 || rate.receiveResourceAmount < 1)
                throw new ContentException($"{pair} is a swap of {rate.spendResourceAmount} for {rate.receiveResourceAmount}.");
            // Add returns false for a pair that is already in the set. The model's lookup takes
            // the first match, so a second rate would be ignored there.
            if (!pairs.Add((rate.spendResourceId, rate.receiveResourceId)))
                throw new ContentException($"{pair} comes twice.");
        }
        return new ResourcesExchangeConfig(parameters.exchangeRates);
    }

    public sealed class ResourcesExchangeConfig(ResourcesExchangeRateSettings[] rates)
        : BaseConfig(remoteConfigLoader: null),
            IResourcesExchangeConfig
    {
        public int exchangeRatesTotal => rates.Length;

        public IResourcesExchangeRate GetExchangeRateAt(int index) => rates[index];
    }
}
