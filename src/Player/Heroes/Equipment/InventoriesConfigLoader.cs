/*
 * Loads the list of equipment and checks it before the rest of the game sees it. The parameter
 * records mirror the content, and CreateConfig rejects items that could not work, then wraps the
 * others in read-only configurations reached by index. ListTextKeys separately reports the texts
 * that the same parameters refer to. Restrictions are parsed in both places but handed on as raw
 * text.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Heroes.Equipment;

public sealed record InventoriesParametersConfig(InventoryParameters[] inventories);

/// <param name="renderResourceName">The name of the item's picture in the sheet of equipment.</param>
/// <param name="storyId">The key of the item's story; may be empty.</param>
/// <param name="levels">The bonuses that the item gives at each level, from 1.</param>
/// <param name="restrictions">
/// The conditions for wearing the item, such as {"level": 4, "kindreds": ["FEAT"]}. Empty when anybody may wear it.
/// </param>
public sealed record InventoryParameters(
    [OwnId<Kind.Inventory>] string id,
    string renderResourceName,
    InventoryRarity rarity,
    InventorySlotId type,
    string nameId,
    string storyId,
    InventoryLevelParameters[] levels,
    string restrictions
);

/// <summary>
/// Each bonus defaults to 0, so a level needs to name only the bonuses that it gives.
/// </summary>
public sealed record InventoryLevelParameters(
    int luckBonus = 0,
    int mightBonus = 0,
    int intelligenceBonus = 0,
    int regenerationBonus = 0,
    int vitalityBonus = 0,
    int dexterityBonus = 0,
    int inputDamageBonus = 0,
    int closeAttackDamageBonus = 0,
    int distantAttackDamageBonus = 0,
    int healingSpellPowerBonus = 0
);

public interface IInventoriesConfig
{
    int inventoriesTotal { get; }
    IInventoryConfig GetInventoryConfig(int inventoryIndex);
}

public interface IInventoryConfig
{
    string id { get; }
    string renderResourceName { get; }
    InventoryRarity rarity { get; }
    InventorySlotId type { get; }
    string nameId { get; }
    string storyId { get; }
    string restrictions { get; }
    int levelsTotal { get; }
    /// <summary>
    /// Counts from 0, whereas item levels count from 1: index 0 holds the bonuses of level 1.
    /// </summary>
    IInventoryLevelConfig GetLevelConfig(int levelIndex);
}

/// <summary>
/// Adds no members. It lets a level's configuration be used directly wherever IInventoryBonuses is
/// expected, without copying ten numbers.
/// </summary>
public interface IInventoryLevelConfig : IInventoryBonuses;

public sealed class InventoriesConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<InventoriesParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>
    /// The first bad item stops the whole load with a ContentException that names the item and the
    /// field, so no partly valid list is returned.
    /// </summary>
    protected override IConfig CreateConfig(InventoriesParametersConfig parameters)
    {
        foreach (InventoryParameters item in parameters.inventories)
        {
            // Both tests are needed: None is a slot value of its own, and an enum variable can
            // also hold a number that has no name.
            if (item.type == InventorySlotId.None || !Enum.IsDefined(item.type))
                throw new ContentException($"{item.id}.type is {item.type}, which nobody can wear.");
            // Inventory.GetBonuses clamps a level between 1 and the number of levels, and
            // Math.Clamp throws when that upper bound is 0.
            if (item.levels.Length == 0)
                throw new ContentException($"{item.id}.levels is empty.");
            // The result is dropped on purpose: the call only makes the text go through the parser
            // at load time, with a field name such as "sword.restrictions" to report.
            InventoryRestrictions.Parse(item.restrictions, $"{item.id}.restrictions");
        }
        return new InventoriesConfig([.. parameters.inventories.Select(item => new InventoryConfig(item))]);
    }

    /// <summary>
    /// Gives the names used in the restrictions, then the item's name, then its story if it has
    /// one. An item with two restriction names and no story yields three keys; the empty story id
    /// is left out because it is no key.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(InventoriesParametersConfig parameters) =>
        parameters.inventories.SelectMany(item =>
            InventoryRestrictions
                .Parse(item.restrictions, $"{item.id}.restrictions")
                .nameKeys.Append(item.nameId)
                .Concat(item.storyId.Length > 0 ? [item.storyId] : [])
        );

    public sealed class InventoriesConfig(InventoryConfig[] inventories) : BaseConfig(remoteConfigLoader: null), IInventoriesConfig
    {
        public int inventoriesTotal => inventories.Length;

        public IInventoryConfig GetInventoryConfig(int inventoryIndex) => inventories[inventoryIndex];
    }

    public sealed class InventoryConfig(InventoryParameters item) : ObjectUnderProfiler, IInventoryConfig
    {
        /// <summary>
        /// Wrapped once, at construction, in the order of the content. That order is what gives a
        /// level its number.
        /// </summary>
        private readonly InventoryLevelConfig[] levels = [.. item.levels.Select(level => new InventoryLevelConfig(level))];

        public string id => item.id;
        public string renderResourceName => item.renderResourceName;
        public InventoryRarity rarity => item.rarity;
        public InventorySlotId type => item.type;
        public string nameId => item.nameId;
        public string storyId => item.storyId;
        public string restrictions => item.restrictions;
        public int levelsTotal => levels.Length;

        public IInventoryLevelConfig GetLevelConfig(int levelIndex) => levels[levelIndex];
    }

    public sealed class InventoryLevelConfig(InventoryLevelParameters level) : ObjectUnderProfiler, IInventoryLevelConfig
    {
        public int luckBonus => level.luckBonus;
        public int mightBonus => level.mightBonus;
        public int intelligenceBonus => level.intelligenceBonus;
        public int regenerationBonus => level.regenerationBonus;
        public int vitalityBonus => level.vitalityBonus;
        public int dexterityBonus => level.dexterityBonus;
        public int inputDamageBonus => level.inputDamageBonus;
        public int closeAttackDamageBonus => level.closeAttackDamageBonus;
        public int distantAttackDamageBonus => level.distantAttackDamageBonus;
        public int healingSpellPowerBonus => level.healingSpellPowerBonus;
    }
}
