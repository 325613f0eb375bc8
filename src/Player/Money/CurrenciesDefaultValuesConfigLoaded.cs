/*
 * Turns the configured starting amounts into a list that other code reads through
 * ICurrenciesDefaultValuesConfig. The base class is given the path and the providers, and
 * CreateConfig maps the parsed parameters to the config object. Entries pair a currency id, not
 * its name, with an amount: "res2" rather than "gold".
 */
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Money;

/// <summary>What a new player has.</summary>
public sealed record CurrenciesDefaultValuesParametersConfig(CurrencyDefaultValueConfig[] currencyDefaultValues);

public sealed record CurrencyDefaultValueConfig([IdOf<Kind.CurrencyId>] string id, int value);

public interface ICurrenciesDefaultValuesConfig
{
    IEnumerable<ICurrencyDefaultValue> GetDefaultValues();
}

public interface ICurrencyDefaultValue
{
    string currencyID { get; }
    int value { get; }
}

public sealed class CurrenciesDefaultValuesConfigLoaded(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<CurrenciesDefaultValuesParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>
    /// The spread fills an array at once, so the mapping runs a single time here and not on each
    /// read of the values.
    /// </summary>
    protected override IConfig CreateConfig(CurrenciesDefaultValuesParametersConfig parameters) =>
        new CurrenciesDefaultValuesConfig([
            .. parameters.currencyDefaultValues.Select(entry => new CurrencyDefaultValue(entry.id, entry.value)),
        ]);

    public sealed class CurrenciesDefaultValuesConfig(ICurrencyDefaultValue[] values)
        : BaseConfig(remoteConfigLoader: null),
            ICurrenciesDefaultValuesConfig
    {
        /// <summary>
        /// Hands out the entries in the order of the configuration; an id that is listed twice
        /// comes twice.
        /// </summary>
        public IEnumerable<ICurrencyDefaultValue> GetDefaultValues() => values;
    }

    public sealed record CurrencyDefaultValue(string currencyID, int value) : ICurrencyDefaultValue;
}
