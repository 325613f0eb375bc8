/*
 * Turns the chest content into a checked, read-only source of settings for the rest of the game.
 * The records take the values as they are written, and the interfaces after them are the views
 * through which other code reads them. LootboxesConfigLoader lists the text keys that the content
 * uses and wraps the loaded record in a LootboxesConfig. That constructor checks ids, looks,
 * weights and amounts, and throws a ContentException at the first mistake. Lookups by type rely on
 * those checks and make none of their own.
 */
using Viruzurive.Common.Content;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Chests;

public sealed record LootboxesParametersConfig
{
    /// <summary>
    /// Defaults to empty, as mysticLootboxes does, so content may leave out either kind; the two
    /// required arrays have to be there.
    /// </summary>
    public SimpleLootboxSettings[] simpleLootboxes { get; init; } = [];
    public MysticLootboxSettings[] mysticLootboxes { get; init; } = [];

    /// <summary>How chests look: a record for each type.</summary>
    public required LootboxTypeSettings[] lootboxesTypes { get; init; }

    /// <summary>The numbers of unopened chests at which the player is reminded of them.</summary>
    public required int[] lootboxesNotificationAmounts { get; init; }
}

public abstract record LootboxSettings
{
    /// <summary>
    /// Must be unique among simple and mystic chests together, which the LootboxesConfig
    /// constructor enforces.
    /// </summary>
    [OwnId<Kind.Lootbox>]
    public required string id { get; init; }
    public required string nameId { get; init; }
    public required string descriptionId { get; init; }
    public required LootboxType type { get; init; }
}

public sealed record SimpleLootboxSettings : LootboxSettings, ISimpleLootboxConfig
{
    /// <summary>How many different things are in the chest.</summary>
    public required int itemsSlotsTotal { get; init; }
    public required LootboxItemSettings[] itemsSettings { get; init; }
    IReadOnlyList<ILootboxItemConfig> ISimpleLootboxConfig.possibleItems => itemsSettings;
}

/// <param name="selectionProbability">How likely the thing is to be drawn, compared with the others.</param>
public sealed record LootboxItemSettings(
    [IdOf<Kind.Inventory>] string id,
    LootboxItemType type,
    int selectionProbability,
    int minCopiesNumber,
    int maxCopiesNumber
) : ILootboxItemConfig;

/// <summary>A chest that turns into another one, with some money beside it.</summary>
public sealed record MysticLootboxSettings : LootboxSettings, IMysticLootboxConfig
{
    public required MysticLootboxItemSettings[] itemsSettings { get; init; }

    [IdOf<Kind.CurrencyId>]
    public required string bonusCurrencyId { get; init; }
    public required int currencyMinAmount { get; init; }
    public required int currencyMaxAmount { get; init; }
    IReadOnlyList<IMysticLootboxItemConfig> IMysticLootboxConfig.possibleItems => itemsSettings;
}

/// <param name="additionalWeight">Added to the weight each time that another chest was drawn.</param>
public sealed record MysticLootboxItemSettings([IdOf<Kind.Lootbox>] string lootboxId, float basicWeight, float additionalWeight)
    : IMysticLootboxItemConfig
{
    /// <summary>
    /// The settings call the target chest lootboxId, while readers of the config see it as the
    /// plain id of the item.
    /// </summary>
    string IMysticLootboxItemConfig.id => lootboxId;
}

public sealed record LootboxTypeSettings(
    LootboxType type,
    string nameId,
    string textSpritesAtlas,
    int textSpriteIndex,
    LootboxIcon[] icons,
    string resourceName
);

public sealed record LootboxIcon(IconPurpose purpose, string iconSpriteName);

public interface ILootboxConfig
{
    string id { get; }
    LootboxType type { get; }
    string nameId { get; }
    string descriptionId { get; }
}

public interface ISimpleLootboxConfig : ILootboxConfig
{
    int itemsSlotsTotal { get; }
    IReadOnlyList<ILootboxItemConfig> possibleItems { get; }
}

public interface ILootboxItemConfig
{
    string id { get; }
    LootboxItemType type { get; }
    int selectionProbability { get; }
    int minCopiesNumber { get; }
    int maxCopiesNumber { get; }
}

public interface IMysticLootboxConfig : ILootboxConfig
{
    IReadOnlyList<IMysticLootboxItemConfig> possibleItems { get; }
    string bonusCurrencyId { get; }
    int currencyMinAmount { get; }
    int currencyMaxAmount { get; }
}

public interface IMysticLootboxItemConfig
{
    string id { get; }
    float basicWeight { get; }
    float additionalWeight { get; }
}

/// <summary>
/// Chests are read by position: each total is the exclusive upper limit of the index for the method
/// after it.
/// </summary>
public interface ILootboxesConfig
{
    IReadOnlyList<int> lootboxesNotificationAmounts { get; }
    int simpleLootboxesTotal { get; }
    ISimpleLootboxConfig GetSimpleLootboxConfigAt(int index);
    int mysticLootboxesTotal { get; }
    IMysticLootboxConfig GetMysticLootboxConfigAt(int index);
    string GetLootboxTextSpriteAtlasName(LootboxType type);
    int GetLootboxSpriteTextIndex(LootboxType type);

    /// <returns>The chest's picture for this purpose; null when there is none.</returns>
    string? GetLootboxSprite(LootboxType type, IconPurpose purpose);
    string GetLootboxResourceName(LootboxType type);
    string GetLootboxTypeNameId(LootboxType type);
}

public sealed class LootboxesConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<LootboxesParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(LootboxesParametersConfig parameters) => new LootboxesConfig(parameters);

    /// <summary>
    /// Each chest gives three keys: its name, the form of the name after a number, and its
    /// description; each type gives one. Two simple chests, one mystic chest and 11 types make 3 ×
    /// 3 + 11 = 20 keys. Concat needs the base type spelled out because the two arrays hold
    /// different records.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(LootboxesParametersConfig parameters) =>
        [
            .. parameters
                .simpleLootboxes.Concat<LootboxSettings>(parameters.mysticLootboxes)
                .SelectMany(box => new[] { box.nameId, ChestWords.AfterNumber(box.nameId), box.descriptionId }),
            .. parameters.lootboxesTypes.Select(type => type.nameId),
        ];

    public sealed class LootboxesConfig : BaseConfig, ILootboxesConfig
    {
        private readonly LootboxesParametersConfig source;
        private readonly Dictionary<LootboxType, LootboxTypeSettings> lootboxesTypes;

        public LootboxesConfig(LootboxesParametersConfig source)
            : base(remoteConfigLoader: null)
        {
            this.source = source;
            // The ids of both kinds are joined first, so an id used once in each list is refused
            // as well.
            RefuseDoubles(source.simpleLootboxes.Select(box => box.id).Concat(source.mysticLootboxes.Select(box => box.id)), "chests");
            // Has to come before ToDictionary, which would otherwise meet the double first and
            // fail with a plain ArgumentException that doesn't name the place in the content.
            RefuseDoubles(source.lootboxesTypes.Select(type => type.type), "lootboxesTypes");
            // GetLootboxSprite takes the first icon that fits, so a second one for the same
            // purpose would never be found.
            foreach (LootboxTypeSettings type in source.lootboxesTypes)
                RefuseDoubles(type.icons.Select(icon => icon.purpose), $"icons of {type.type}");
            lootboxesTypes = source.lootboxesTypes.ToDictionary(type => type.type);
            // Each LootboxType needs a record even if no chest uses it, because the lookups below
            // index the dictionary directly and the loading operation goes through all values of
            // the enum.
            foreach (LootboxType type in Enum.GetValues<LootboxType>())
                if (!lootboxesTypes.ContainsKey(type))
                    throw new ContentException($"lootboxesTypes: nobody says how {type} looks.");
            foreach (SimpleLootboxSettings box in source.simpleLootboxes)
                CheckPlaces(box);
            foreach (MysticLootboxSettings box in source.mysticLootboxes)
                CheckChests(box);
        }

        public IReadOnlyList<int> lootboxesNotificationAmounts => source.lootboxesNotificationAmounts;
        public int simpleLootboxesTotal => source.simpleLootboxes.Length;
        public int mysticLootboxesTotal => source.mysticLootboxes.Length;

        public ISimpleLootboxConfig GetSimpleLootboxConfigAt(int index) => source.simpleLootboxes[index];

        public IMysticLootboxConfig GetMysticLootboxConfigAt(int index) => source.mysticLootboxes[index];

        public string GetLootboxTextSpriteAtlasName(LootboxType type) => lootboxesTypes[type].textSpritesAtlas;

        public int GetLootboxSpriteTextIndex(LootboxType type) => lootboxesTypes[type].textSpriteIndex;

        public string? GetLootboxSprite(LootboxType type, IconPurpose purpose) =>
            Array.Find(lootboxesTypes[type].icons, icon => icon.purpose == purpose)?.iconSpriteName;

        public string GetLootboxResourceName(LootboxType type) => lootboxesTypes[type].resourceName;

        public string GetLootboxTypeNameId(LootboxType type) => lootboxesTypes[type].nameId;

        /// <summary>
        /// Counts equal values and throws for the first that occurs more than once: a, b, a gives a
        /// = 2, so a is named and the loop ends there.
        /// </summary>
        private static void RefuseDoubles<T>(IEnumerable<T> ids, string place)
            where T : notnull
        {
            foreach (T id in ids.CountBy(id => id).Where(same => same.Value > 1).Select(same => same.Key))
                throw new ContentException($"{place}: {id} comes twice.");
        }

        /// <summary>
        /// A chest needs at least as many different drawable things as places. Things with weight 0
        /// don't count, and the same type and id counts once: with 3 places and A at 5, A at 2, B
        /// at 1 and C at 0, just A and B remain, 2 &lt; 3, and the chest is refused. Equal numbers
        /// pass.
        /// </summary>
        private static void CheckPlaces(SimpleLootboxSettings box)
        {
            if (
                box.itemsSettings.Where(item => item.selectionProbability > 0).DistinctBy(item => (item.type, item.id)).Count()
                < box.itemsSlotsTotal
            )
                throw new ContentException($"{box.id} has fewer things than places: {box.itemsSlotsTotal}.");
            // A weight of 0 is allowed and only keeps the thing out of the count above. Copies
            // start at 1, and equal limits such as 2 to 2 give a fixed number.
            foreach (LootboxItemSettings item in box.itemsSettings)
                if (item.selectionProbability < 0 || item.minCopiesNumber < 1 || item.maxCopiesNumber < item.minCopiesNumber)
                    throw new ContentException(
                        $"{box.id}: {item.id} can't come {item.minCopiesNumber} to {item.maxCopiesNumber} times with a weight of {item.selectionProbability}."
                    );
        }

        /// <summary>
        /// One chest must have a basicWeight above 0, or there would be nothing to draw while no
        /// additional weight has built up. Others may start at 0. An empty list is refused too,
        /// since Any finds nothing in it.
        /// </summary>
        private static void CheckChests(MysticLootboxSettings box)
        {
            if (
                !box.itemsSettings.Any(chest => chest.basicWeight > 0)
                || box.itemsSettings.Any(chest => chest.basicWeight < 0 || chest.additionalWeight < 0)
            )
                throw new ContentException($"{box.id}: its chests need weights, at least one above 0 and none below.");
            // The limits may be equal, and 0 to 0 passes; negative or reversed ones are refused.
            if (box.currencyMinAmount < 0 || box.currencyMaxAmount < box.currencyMinAmount)
                throw new ContentException(
                    $"{box.id} can't hold {box.currencyMinAmount} to {box.currencyMaxAmount} of {box.bonusCurrencyId}."
                );
        }
    }
}
