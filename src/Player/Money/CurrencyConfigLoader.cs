using Viruzurive.Common.Content;

namespace Viruzurive.Player.Money;

public sealed record CurrenciesParametersConfig(CurrencyRecord[] records);

/// <param name="name">The name that prices use.</param>
/// <param name="id">The id under which the profile keeps the currency.</param>
/// <param name="infinite">Whether the currency never runs out: payments take nothing of it.</param>
/// <param name="value">The worth of one piece of the currency, by which mixed amounts are compared.</param>
/// <param name="textIconIndex">The currency's place among the icons that texts can show.</param>
/// <param name="storageBuildingName">The house that makes room for more of it; empty when there is no limit.</param>
public sealed record CurrencyRecord(
    [OwnId<Kind.CurrencyName>] string name,
    [OwnId<Kind.CurrencyId>] string id,
    CurrencyType type,
    string descriptionId,
    bool infinite,
    int value,
    int textIconIndex,
    [IdOf<Kind.Building>] string storageBuildingName,
    CurrencySprite[] sprites
);

public sealed record CurrencySprite(IconPurpose purpose, string spriteName);

public interface ICurrencyConfig
{
    int currenciesTotal { get; }
    string GetCurrencyIdAt(int currencyIndex);
    string GetCurrencyNameAt(int currencyIndex);
    string GetCurrencyDescriptionAt(int currencyIndex);
    bool IsCurrencyInfiniteAt(int currencyIndex);
    int GetCurrencyValue(int currencyIndex);
    int GetCurrencyTextIconIndex(int currencyIndex);

    /// <returns>The name of the currency's picture; none when it has no picture for this purpose.</returns>
    string? GetCurrencySpriteName(int currencyIndex, IconPurpose purpose);
    CurrencyType GetCurrencyTypeAt(int currencyIndex);
    string GetCurrencyStorageBuildingName(int currencyIndex);
}

public sealed class CurrencyConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<CurrenciesParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(CurrenciesParametersConfig parameters) => new CurrencyConfig(parameters.records);

    protected override IEnumerable<string> ListTextKeys(CurrenciesParametersConfig parameters) =>
        parameters.records.SelectMany(record => (string[])["default/ID_" + record.id.ToUpperInvariant(), record.descriptionId]);

    public sealed class CurrencyConfig : BaseConfig, ICurrencyConfig
    {
        private readonly CurrencyRecord[] records;

        public CurrencyConfig(CurrencyRecord[] records)
            : base(remoteConfigLoader: null)
        {
            this.records = [.. records];
            foreach (string id in records.CountBy(record => record.id).Where(same => same.Value > 1).Select(same => same.Key))
                throw new ContentException($"records: the id \"{id}\" comes twice.");
        }

        public int currenciesTotal => records.Length;

        public string GetCurrencyIdAt(int currencyIndex) => records[currencyIndex].id;

        public string GetCurrencyNameAt(int currencyIndex) => records[currencyIndex].name;

        public string GetCurrencyDescriptionAt(int currencyIndex) => records[currencyIndex].descriptionId;

        public bool IsCurrencyInfiniteAt(int currencyIndex) => records[currencyIndex].infinite;

        public int GetCurrencyValue(int currencyIndex) => records[currencyIndex].value;

        public int GetCurrencyTextIconIndex(int currencyIndex) => records[currencyIndex].textIconIndex;

        public CurrencyType GetCurrencyTypeAt(int currencyIndex) => records[currencyIndex].type;

        public string GetCurrencyStorageBuildingName(int currencyIndex) => records[currencyIndex].storageBuildingName;

        public string? GetCurrencySpriteName(int currencyIndex, IconPurpose purpose) =>
            Array.Find(records[currencyIndex].sprites, sprite => sprite.purpose == purpose)?.spriteName;
    }
}
