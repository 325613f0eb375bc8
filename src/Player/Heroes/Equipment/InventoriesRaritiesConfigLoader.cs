/*
 * Loads what copies of each rarity sell for and what each level costs in currency and copies.
 * CreateConfig checks that all rarities are present and that the paid levels are complete, then
 * builds the read-only configurations, which parse their price texts as they are constructed.
 * ReadPrice is the common parser for those texts and for PriceListAttribute, so both accept the
 * same form. A rarity is found by its name in capitals, not by its enum value.
 */
using Viruzurive.Common.Content;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Heroes.Equipment;

public sealed record InventoriesRaritiesParametersConfig(InventoryRarityParameters[] rarities);

/// <param name="id">The rarity's name in capitals.</param>
/// <param name="salePrice">The price at which a spare copy is sold when nobody can use it.</param>
public sealed record InventoryRarityParameters(
    string id,
    [IdOf<Kind.CurrencyId>] string saleCurrencyId,
    int salePrice,
    InventoryRarityLevelParameters[] levels
);

/// <summary>What it takes to raise a thing of this rarity to a certain level. The first level costs nothing.</summary>
/// <param name="unlockPrice">The price of the level, such as "wood:40" or "wood:40,gold:2".</param>
/// <param name="unlockInventoriesAmount">The number of copies that the level uses up.</param>
public sealed record InventoryRarityLevelParameters([PriceList] string unlockPrice, int unlockInventoriesAmount);

/// <summary>Marks a price that may name several currencies, with "," between them.</summary>
public sealed class PriceListAttribute : HoldsIdsAttribute
{
    /// <summary>
    /// Goes through the same parser as the loader, so "wood:40,gold:2" yields the ids of wood and
    /// gold and the amounts are dropped. "It" takes the place of the field name, which isn't known
    /// here.
    /// </summary>
    public override object Read(string text) =>
        InventoriesRaritiesConfigLoader.ReadPrice(text, "It").currenciesNames.Select(name => new Id<Kind.CurrencyName>(name)).ToArray();
}

public interface IInventoriesRaritiesConfig
{
    IInventoryRarityConfig? GetRarityConfigBy(string rarityName);
}

public interface IInventoryRarityConfig
{
    string saleCurrency { get; }
    int salePrice { get; }
    int levelsTotal { get; }
    IInventoryRarityLevelConfig GetLevelConfig(int levelIndex);
}

public interface IInventoryRarityLevelConfig
{
    /// <summary>The price of the level; none if it isn't bought.</summary>
    IBill? unlockPrice { get; }
    int unlockInventoriesAmount { get; }
}

public sealed class InventoriesRaritiesConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<InventoriesRaritiesParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <exception cref="ContentException"/>
    internal static IBill ReadPrice(string price, string field)
    {
        // Each part is parsed as a bill of its own and then merged into this one: "wood:40,
        // gold:2" gives two parts, and Trim removes the space before "gold".
        UniversalBill bill = new();
        foreach (string part in price.Split(','))
        {
            UniversalBill one = UniversalBill.Parse(part.Trim(), field);
            foreach (string name in one.currenciesNames)
                bill.AddCurrency(name, one.GetCurrencyAmount(name));
        }
        return bill;
    }

    protected override IConfig CreateConfig(InventoriesRaritiesParametersConfig parameters)
    {
        // Goes through the enum, not the records, so that a rarity missing from the content is
        // noticed. A new enum member therefore needs a record too.
        foreach (InventoryRarity rarity in Enum.GetValues<InventoryRarity>())
        {
            // The name in capitals is the key, so Epic needs a record with the id "EPIC". The
            // comparison is case-sensitive.
            string id = rarity.ToString().ToUpperInvariant();
            InventoryRarityParameters found = Array.Find(parameters.rarities, record => record.id == id)
                ?? throw new ContentException($"rarities lacks \"{id}\".");
            // Starts at 1 because index 0 is the first level, which isn't bought. Each later level
            // needs both a price and at least one copy.
            for (int i = 1; i < found.levels.Length; i++)
                if (found.levels[i] is { unlockPrice.Length: 0 } or { unlockInventoriesAmount: < 1 })
                    throw new ContentException($"{id}.levels[{i}] has no price or takes no copies.");
        }
        // Constructing the levels parses their prices, so price texts are read during loading and
        // not at the first upgrade.
        return new RaritiesConfig([.. parameters.rarities.Select(rarity => new RarityConfig(rarity))]);
    }

    public sealed class RaritiesConfig(RarityConfig[] rarities) : BaseConfig(remoteConfigLoader: null), IInventoriesRaritiesConfig
    {
        /// <summary>
        /// Null for an unknown name; of two records with the same id, the first wins.
        /// </summary>
        public IInventoryRarityConfig? GetRarityConfigBy(string rarityName) => Array.Find(rarities, rarity => rarity.id == rarityName);
    }

    public sealed class RarityConfig(InventoryRarityParameters rarity) : ObjectUnderProfiler, IInventoryRarityConfig
    {
        /// <summary>
        /// The index goes into the field name, so a price that can't be read is reported as, for
        /// example, "RARE.levels[2].unlockPrice".
        /// </summary>
        private readonly InventoryRarityLevelConfig[] levels =
        [
            .. rarity.levels.Select((level, i) => new InventoryRarityLevelConfig(level, $"{rarity.id}.levels[{i}].unlockPrice")),
        ];

        public string id => rarity.id;
        public string saleCurrency => rarity.saleCurrencyId;
        public int salePrice => rarity.salePrice;
        public int levelsTotal => levels.Length;

        public IInventoryRarityLevelConfig GetLevelConfig(int levelIndex) => levels[levelIndex];
    }

    public sealed class InventoryRarityLevelConfig(InventoryRarityLevelParameters level, string field)
        : ObjectUnderProfiler,
            IInventoryRarityLevelConfig
    {
        /// <summary>
        /// An empty text becomes null and never reaches ReadPrice. Parsed once, so repeated reads
        /// return the same bill object.
        /// </summary>
        public IBill? unlockPrice { get; } = level.unlockPrice.Length == 0 ? null : ReadPrice(level.unlockPrice, field);
        /// <summary>
        /// A level without a price takes no copies either, whatever number the content gives. This
        /// keeps the first level out of sums such as Inventory.maxAllowedAmount.
        /// </summary>
        public int unlockInventoriesAmount => unlockPrice is null ? 0 : level.unlockInventoriesAmount;
    }
}
