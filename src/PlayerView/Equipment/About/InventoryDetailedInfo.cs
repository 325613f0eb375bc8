/*
 * Gathers the texts, numbers and permissions that describe one thing in full. The info object
 * wraps a short info and reads name, level, price and progress through it, while story, rarity,
 * type, limits and bonuses are set once by the builder. That builder passes the same inventory,
 * repositories and interpreter on to a short info builder of its own, so both halves speak of the
 * same thing. All of these must be given before Build, which may then be called again and reads
 * the inventory anew each time.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Equipment.About;

/// <summary>All that there is to say about a thing, in the player's language.</summary>
public interface IInventoryDetailedInfo
{
    string name { get; }

    /// <summary>The thing's story; empty when it has none.</summary>
    string story { get; }
    string rarity { get; }
    string type { get; }
    IInventoryResource inventoryResource { get; }
    int level { get; }
    string gradeProgressText { get; }
    bool achievedMaxLevel { get; }
    float gradeProgressAmount { get; }
    int upgradePrice { get; }
    int upgradeResourceIcon { get; }
    string upgradeCurrency { get; }
    bool canUpgrade { get; }
    bool canEquipt { get; }
    string limits { get; }
    IInventoryBonusInfo[] bonuses { get; }
}

public sealed class InventoryDetailedInfo(IInventoryShortInfo inventoryShortInfo) : ObjectUnderProfiler, IInventoryDetailedInfo
{
    public string name => inventoryShortInfo.name;
    public required string story { get; init; }
    public required string rarity { get; init; }
    public required string type { get; init; }
    public required string limits { get; init; }
    public required bool canUpgrade { get; init; }
    public required bool canEquipt { get; init; }
    public required IInventoryBonusInfo[] bonuses { get; init; }

    public IInventoryResource inventoryResource => inventoryShortInfo.inventoryResource;
    public int level => inventoryShortInfo.inventoryLevel;
    public string gradeProgressText => inventoryShortInfo.gradeProgressText;
    /// <summary>
    /// The same comparison by which the short info finds the last level, so a level above the
    /// maximum counts as the last one too.
    /// </summary>
    public bool achievedMaxLevel => inventoryShortInfo.inventoryLevel >= inventoryShortInfo.inventoryMaxLevel;
    public float gradeProgressAmount => inventoryShortInfo.gradeProgressAmount;
    public int upgradePrice => inventoryShortInfo.upgradePrice;
    public int upgradeResourceIcon => inventoryShortInfo.upgradeResourceIcon;
    public string upgradeCurrency => inventoryShortInfo.upgradeCurrency;

    public sealed class Builder
    {
        /// <summary>
        /// Kept between builds, so the repositories need to be given only once while the inventory
        /// changes from one thing to the next.
        /// </summary>
        private readonly InventoryShortInfo.Builder shortInfo = new();
        private IInventory inventory = null!;
        private IInterpreter interpreter = null!;
        private bool allowUpgrade,
            allowEquipt,
            forUserCharacter;

        /// <summary>
        /// The tuple serves only to run the assignment and the forwarded call in one expression;
        /// Set drops its value.
        /// </summary>
        public Builder With(IInventory inventory) => Set((this.inventory = inventory, shortInfo.With(inventory)));

        public Builder With(IHeroesRepository repository) => Set(shortInfo.With(repository));

        public Builder With(ICurrencyRepository repository) => Set(shortInfo.With(repository));

        public Builder With(IInterpreter interpreter) => Set((this.interpreter = interpreter, shortInfo.With(interpreter)));

        /// <summary>
        /// The three flags are replaced together, so none is left over from the thing shown before.
        /// Until the first call they are false, which forbids both upgrading and equipping.
        /// </summary>
        public Builder With(bool allowUpgrade, bool allowEquipt, bool forUserCharacter) =>
            Set((this.allowUpgrade, this.allowEquipt, this.forUserCharacter) = (allowUpgrade, allowEquipt, forUserCharacter));

        public InventoryDetailedInfo Build()
        {
            // Built first because canUpgrade below only narrows its answer: with 5 copies where 4
            // are needed it is true here, and still becomes false when allowUpgrade is false.
            InventoryShortInfo summary = shortInfo.Build();
            return new(summary)
            {
                story = inventory.storyId.Length > 0 ? interpreter.Translate(inventory.storyId) : "",
                rarity = interpreter.Translate(KeyOf(inventory.rarity)),
                type = interpreter.Translate(KeyOf(inventory.type)),
                canUpgrade = summary.canUpgrade && allowUpgrade,
                canEquipt = allowEquipt,
                limits = inventory.GetLimitsString(),
                bonuses = inventory.GetBonusesInfo(forUserCharacter),
            };
        }

        /// <summary>
        /// Goes through the same KeyOf methods as Build, so the listed keys cannot drift from the
        /// ones asked for. Enum.GetValues sorts by value, so Skip(1) leaves out the slot with the
        /// lowest one.
        /// </summary>
        [ListsTextKeys]
        internal static IEnumerable<string> ListTextKeys() =>
            Enum.GetValues<InventoryRarity>().Select(KeyOf).Concat(Enum.GetValues<InventorySlotId>().Skip(1).Select(KeyOf));

        /// <summary>
        /// The key comes from the enum member's name: one named Rare would give
        /// default/ID_INVENTORY_RARITY_RARE. Renaming a member therefore needs a new key in the
        /// texts.
        /// </summary>
        private static string KeyOf(InventoryRarity rarity) => $"default/ID_INVENTORY_RARITY_{rarity.ToString().ToUpperInvariant()}";

        private static string KeyOf(InventorySlotId type) => $"default/ID_INVENTORY_{type.ToString().ToUpperInvariant()}";

        /// <summary>
        /// The argument is evaluated before the call, so the assignment is already done when the
        /// builder comes back for the next With.
        /// </summary>
        private Builder Set<T>(T _) => this;
    }
}
