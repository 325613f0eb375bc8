/*
 * Joins an item's fixed definition with the player's state and turns its bonuses into text. Level,
 * copies and flags come from the storage on each read, and costs and bonuses follow from the
 * current level, so nothing has to be refreshed after an upgrade. One table of lines drives the
 * detailed list, the short summary and the list of text keys, which keeps their bonuses and order
 * the same. Objects are made through Builder, or through CloneWith for another storage.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Heroes.Equipment;

/// <summary>What a level of a thing costs and gives. Levels are counted from 1, and the first is never paid.</summary>
public interface IInventoryLevel
{
    IBill? unlockPrice { get; }
    int unlockInventoriesAmount { get; }
    IInventoryBonuses bonuses { get; }
}

/// <summary>
/// Joins two sources: the price and copies come from the item's rarity, the bonuses from the item
/// itself. Items of one rarity can thus share costs and still differ in what they give.
/// </summary>
public sealed class InventoryLevel(IInventoryRarityLevelConfig price, IInventoryBonuses bonuses) : ObjectUnderProfiler, IInventoryLevel
{
    public IBill? unlockPrice => price.unlockPrice;
    public int unlockInventoriesAmount => price.unlockInventoriesAmount;
    public IInventoryBonuses bonuses { get; } = bonuses;
}

/// <summary>
/// A piece of equipment. There is only one object for each item, and it reads the player's level and copies from the profile each time.
/// </summary>
public sealed class Inventory : ObjectUnderProfiler, IInventory
{
    private const string Better = "#2E7D32",
        Worse = "#B3261E";

    /// <summary>
    /// The order here is the order on screen. Key becomes part of a text key, Suffix follows the
    /// number, Icon names the sprite in the summary, and Read picks the bonus. A new entry needs a
    /// text with the matching key.
    /// </summary>
    private static readonly (string Key, string Suffix, string Icon, Func<IInventoryBonuses, int> Read)[] lines =
    [
        ("LUCK", "%", "luck", bonuses => bonuses.luckBonus),
        ("POWER", "", "might", bonuses => bonuses.mightBonus),
        ("INTELLIGENCE", "", "intelligence", bonuses => bonuses.intelligenceBonus),
        ("REGENERATION", "", "regeneration", bonuses => bonuses.regenerationBonus),
        ("VITALITY", "", "vitality", bonuses => bonuses.vitalityBonus),
        ("DEXTERITY", "", "dexterity", bonuses => bonuses.dexterityBonus),
        ("INPUT_DAMAGE", "", "armor", bonuses => bonuses.inputDamageBonus),
        ("CLOSE_ATTACK_DAMAGE", "%", "attack", bonuses => bonuses.closeAttackDamageBonus),
        ("DISTANT_ATTACK_DAMAGE", "%", "range", bonuses => bonuses.distantAttackDamageBonus),
        ("HEALING_SPELL_POWER", "%", "class healer", bonuses => bonuses.healingSpellPowerBonus),
    ];

    /// <summary>
    /// Level n stands at index n - 1, so the current level used as an index points at the next
    /// level.
    /// </summary>
    private readonly IInventoryLevel[] levels;
    private readonly IInventoryRestrictions restrictions;
    private readonly IInventoryStorage storage;
    private readonly IInterpreter interpreter;
    private readonly HeroPropertiesHelper heroPropertiesHelper;

    /// <summary>
    /// Shares the definition, including the array of levels, and swaps only the storage. The wearer
    /// isn't carried over: userId starts empty in the copy.
    /// </summary>
    private Inventory(Inventory source, IInventoryStorage storage)
        : this(
            source.id,
            source.renderResource,
            source.rarity,
            source.type,
            source.nameId,
            source.storyId,
            source.restrictions,
            source.levels,
            storage,
            source.interpreter,
            source.heroPropertiesHelper
        ) { }

    private Inventory(
        string id,
        IInventoryResource renderResource,
        InventoryRarity rarity,
        InventorySlotId type,
        string nameId,
        string storyId,
        IInventoryRestrictions restrictions,
        IInventoryLevel[] levels,
        IInventoryStorage storage,
        IInterpreter interpreter,
        HeroPropertiesHelper heroPropertiesHelper
    )
    {
        this.id = id;
        this.renderResource = renderResource;
        this.rarity = rarity;
        this.type = type;
        this.nameId = nameId;
        this.storyId = storyId;
        this.restrictions = restrictions;
        this.levels = levels;
        this.storage = storage;
        this.interpreter = interpreter;
        this.heroPropertiesHelper = heroPropertiesHelper;
    }

    public string id { get; }
    public IInventoryResource renderResource { get; }
    public InventoryRarity rarity { get; }
    public InventorySlotId type { get; }
    public string nameId { get; }
    public string storyId { get; }
    /// <summary>
    /// Held in this object only, unlike the level, copies and flags, which go through the storage.
    /// </summary>
    public string userId { get; set; } = "";

    public bool received => storage.GetInventoryReceived(id);
    public int quantity => storage.GetInventoryAmount(id);
    /// <summary>
    /// A negative stored level is raised to 0, since the number serves as an index in next.
    /// </summary>
    public int currentLevel => Math.Max(0, storage.GetInventoryLevel(id));

    public bool infoWatched
    {
        get => storage.GetInventoryInfoWatched(id);
        set => storage.SetInventoryInfoWatched(id, value);
    }

    public int levelsTotal => levels.Length;
    /// <summary>
    /// Skips the levels already reached. With levels that take 0, 2, 4 and 6 copies, an item at
    /// level 2 still needs 4 + 6 = 10; at the last level the sum is 0.
    /// </summary>
    public int maxAllowedAmount => levels.Skip(currentLevel).Sum(level => level.unlockInventoriesAmount);
    public IBill? nextLevelPrice => next?.unlockPrice;
    public int nextLevelAmount => next?.unlockInventoriesAmount ?? -1;
    public IInventoryBonuses bonuses => GetBonuses(currentLevel);

    /// <summary>
    /// At level 1 of 3 this is levels[1], the second level. At the last level, or at a stored level
    /// beyond it, there is none.
    /// </summary>
    private IInventoryLevel? next => currentLevel < levels.Length ? levels[currentLevel] : null;

    // A profile may hold a level that an update has taken away.
    public IInventoryBonuses GetBonuses(int level) => levels[Math.Clamp(level, 1, levels.Length) - 1].bonuses;

    public bool CanAttachToHeroWith(int heroLevel, string raceId, string classId, string kindredId) =>
        restrictions.FallsUnder(heroLevel, raceId, classId, kindredId);

    public string GetLimitsString() => restrictions.GetInfoString(interpreter);

    public IInventoryBonusInfo[] GetBonusesInfo(bool showNextLevelInfo)
    {
        // Null both when the caller didn't ask for the next level and when there is none; later is
        // then 0 on each line.
        IInventoryBonuses? then = showNextLevelInfo ? next?.bonuses : null;
        // Looks only at copies, not at the price. At the last level the needed amount is -1, so
        // this is true, but has no effect because there are no later bonuses.
        bool affordable = quantity >= nextLevelAmount;
        return
        [
            .. from line in lines
            let now = line.Read(bonuses)
            let later = then is null ? 0 : line.Read(then)
            where now != 0 || later != 0 && affordable
            select CreateBonusString(line.Key, Shown(line.Key, now), Shown(line.Key, later), line.Suffix, affordable),
        ];
    }

    /// <summary>
    /// Without a worn item, before equals now, so no differences appear. Otherwise a bonus that
    /// only the worn item gives is listed too: 0 now against 3 before is written as 0 with a red 3
    /// after a minus. Luck is converted before subtracting, so the difference fits the numbers
    /// shown.
    /// </summary>
    public string GetSummary(IInventoryBonuses? worn)
    {
        IInventoryBonuses own = bonuses;
        return string.Join(
            "  ",
            from line in lines
            let now = Shown(line.Key, line.Read(own))
            let before = worn is null ? now : Shown(line.Key, line.Read(worn))
            where now != 0 || before != 0
            select $"<sprite name=\"{line.Icon}\">{Write(now, line.Suffix)}{Change(now - before, line.Suffix)}"
        );

        // The sign is written by hand and the number negated for a loss, so that the typographic
        // minus is used and not the hyphen that ToString would give.
        static string Change(int change, string suffix) =>
            change switch
            {
                > 0 => $" <color={Better}>+{Write(change, suffix)}</color>",
                < 0 => $" <color={Worse}>\u2212{Write(-change, suffix)}</color>",
                _ => "",
            };
    }

    public IInventory CloneWith(IInventoryStorage storage) => new Inventory(this, storage);

    /// <summary>
    /// The keys are put together at run time, so they have to be listed from the same table for the
    /// texts to be accounted for.
    /// </summary>
    [ListsTextKeys]
    internal static IEnumerable<string> ListTextKeys() => lines.Select(line => BonusKey(line.Key));

    private static string BonusKey(string bonus) => $"default/ID_INVENTORY_{bonus}_BONUS";

    private static string Write(int value, string suffix) => value.ToString(CultureInfo.InvariantCulture) + suffix;

    /// <summary>
    /// Only luck is shown as something other than its raw value; both the item's own and the
    /// compared number must pass through here before they are subtracted.
    /// </summary>
    private int Shown(string key, int value) => key == "LUCK" ? heroPropertiesHelper.Luck(value) : value;

    private InventoryBonusInfo CreateBonusString(string key, int now, int later, string suffix, bool affordable)
    {
        // Both numbers come in already converted by Shown. From 5 now to 8 later the change is 3,
        // provided there are enough copies; a later value of 0 counts as nothing to compare with
        // and gives no change.
        int change = later != 0 && affordable ? later - now : 0;
        // {0} is the present value, empty for a bonus that only begins at the next level. {1}
        // opens the colour and writes the sign, {2} writes the amount and closes the colour, so a
        // translation must keep both, in that order.
        string text = interpreter
            .Translate(BonusKey(key))
            .Replace("{0}", now == 0 ? "" : Write(now, suffix))
            .Replace(
                "{1}",
                change switch
                {
                    < 0 => $"<color={Worse}>-",
                    > 0 => $"<color={Better}>+",
                    _ => "",
                }
            )
            .Replace("{2}", change == 0 ? "" : Write(Math.Abs(change), suffix) + "</color>");
        return new(text, change != 0);
    }

    public sealed record InventoryBonusInfo(string description, bool containsUpgradeInfo) : IInventoryBonusInfo;

    public sealed class Builder
    {
        private string id = "",
            nameId = "",
            storyId = "";
        private IInventoryResource renderResource = new SpriteInventoryResource(null, null);
        private InventoryRarity rarity;
        private InventorySlotId type;
        private IInventoryRestrictions restrictions = new InventoryRestrictions(null);
        /// <summary>
        /// Must be replaced by at least one level before bonuses are read, because GetBonuses can't
        /// clamp to an empty range.
        /// </summary>
        private IInventoryLevel[] levels = [];
        /// <summary>
        /// Storage, interpreter and helper have no usable default, and Build doesn't check them.
        /// Set all three before using the item: even reading its level needs the storage.
        /// </summary>
        private IInventoryStorage storage = null!;
        private IInterpreter interpreter = null!;
        private HeroPropertiesHelper heroPropertiesHelper = null!;

        public Builder WithId(string id) => Set(this.id = id);

        public Builder WithResource(IInventoryResource renderResource) => Set(this.renderResource = renderResource);

        public Builder WithRarity(InventoryRarity rarity) => Set(this.rarity = rarity);

        public Builder WithType(InventorySlotId type) => Set(this.type = type);

        public Builder WithNameId(string nameId) => Set(this.nameId = nameId);

        public Builder WithStoryId(string storyId) => Set(this.storyId = storyId);

        public Builder WithRestrictions(IInventoryRestrictions restrictions) => Set(this.restrictions = restrictions);

        public Builder WithLevels(IInventoryLevel[] levels) => Set(this.levels = levels);

        public Builder WithStorage(IInventoryStorage storage) => Set(this.storage = storage);

        public Builder WithInterpreter(IInterpreter interpreter) => Set(this.interpreter = interpreter);

        public Builder WithHeroPropertiesHelper(HeroPropertiesHelper helper) => Set(heroPropertiesHelper = helper);

        public Inventory Build() =>
            new(id, renderResource, rarity, type, nameId, storyId, restrictions, levels, storage, interpreter, heroPropertiesHelper);

        /// <summary>
        /// The assignment in the argument has already happened when this runs, so the value is
        /// ignored and only the builder is returned for chaining.
        /// </summary>
        private Builder Set<T>(T _) => this;
    }
}
