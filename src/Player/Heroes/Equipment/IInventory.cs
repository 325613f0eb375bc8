using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Heroes.Equipment;

public enum InventoryRarity
{
    Ordinary = 0,
    Rare = 1,
    Epic = 2,
    Mythical = 3,
}

/// <summary>A piece of equipment, and what the player has of it.</summary>
public interface IInventory
{
    string id { get; }
    IInventoryResource renderResource { get; }
    InventoryRarity rarity { get; }
    InventorySlotId type { get; }
    string nameId { get; }

    /// <summary>The key of the item's story; may be empty.</summary>
    string storyId { get; }

    /// <summary>Whether the player has ever had this item.</summary>
    bool received { get; }

    /// <summary>Spare copies.</summary>
    int quantity { get; }

    /// <summary>The number of copies that all remaining levels need together.</summary>
    int maxAllowedAmount { get; }
    int levelsTotal { get; }

    /// <summary>The item's level, counted from 1.</summary>
    int currentLevel { get; }

    /// <summary>The price of the next level; none at the last one.</summary>
    IBill? nextLevelPrice { get; }

    /// <summary>The number of copies that the next level needs; -1 at the last one.</summary>
    int nextLevelAmount { get; }
    IInventoryBonuses bonuses { get; }
    IInventoryBonuses GetBonuses(int level);
    bool CanAttachToHeroWith(int heroLevel, string raceId, string classId, string kindredId);

    /// <summary>Describes in a sentence who may wear the item.</summary>
    string GetLimitsString();
    IInventoryBonusInfo[] GetBonusesInfo(bool showNextLevelInfo);

    /// <summary>Describes the item's bonuses in one line of icons and numbers.</summary>
    /// <param name="worn">The item that would be taken off for this one. The bonuses are compared with it.</param>
    string GetSummary(IInventoryBonuses? worn);

    /// <summary>The id of the hero who wears the item; empty for none.</summary>
    string userId { get; set; }
    bool infoWatched { get; set; }

    /// <summary>Creates the same item with another player's level and copies.</summary>
    IInventory CloneWith(IInventoryStorage storage);
}

public static class InventoryExtensions
{
    public static bool CanAttachTo(this IInventory inventory, IHero hero) =>
        inventory.CanAttachToHeroWith(hero.currentLevel, hero.heroRace?.id ?? "", hero.heroClass?.id ?? "", hero.heroKindred?.id ?? "");

    /// <summary>Says what the item does now, a line for each bonus.</summary>
    public static string TellBonuses(this IInventory inventory) =>
        string.Join('\n', inventory.GetBonusesInfo(showNextLevelInfo: false).Select(static bonus => bonus.description));
}

public interface IInventoryBonuses
{
    int luckBonus { get; }
    int mightBonus { get; }
    int intelligenceBonus { get; }
    int regenerationBonus { get; }
    int vitalityBonus { get; }
    int dexterityBonus { get; }
    int inputDamageBonus { get; }
    int closeAttackDamageBonus { get; }
    int distantAttackDamageBonus { get; }
    int healingSpellPowerBonus { get; }
}

public interface IInventoryBonusInfo
{
    string description { get; }
    bool containsUpgradeInfo { get; }
}
