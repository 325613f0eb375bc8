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

    /// <summary>May be empty.</summary>
    string storyId { get; }

    /// <summary>The player has had one at some time.</summary>
    bool received { get; }

    /// <summary>Spare copies.</summary>
    int quantity { get; }

    /// <summary>The copies that all levels still to come take.</summary>
    int maxAllowedAmount { get; }
    int levelsTotal { get; }

    /// <summary>Counted from 1.</summary>
    int currentLevel { get; }

    /// <summary>None at the last level.</summary>
    IBill? nextLevelPrice { get; }

    /// <summary>-1 at the last level.</summary>
    int nextLevelAmount { get; }
    IInventoryBonuses bonuses { get; }
    IInventoryBonuses GetBonuses(int level);
    bool CanAttachToHeroWith(int heroLevel, string raceId, string classId, string kindredId);

    /// <summary>Who may wear it, as a sentence.</summary>
    string GetLimitsString();
    IInventoryBonusInfo[] GetBonusesInfo(bool showNextLevelInfo);

    /// <summary>What it gives, in one line of signs and numbers.</summary>
    /// <param name="worn">The item that would be taken off for this one. The bonuses are compared with it.</param>
    string GetSummary(IInventoryBonuses? worn);

    /// <summary>Who wears it; empty when nobody does.</summary>
    string userId { get; set; }
    bool infoWatched { get; set; }

    /// <summary>The same thing as somebody else has it.</summary>
    IInventory CloneWith(IInventoryStorage storage);
}

public static class InventoryExtensions
{
    public static bool CanAttachTo(this IInventory inventory, IHero hero) =>
        inventory.CanAttachToHeroWith(hero.currentLevel, hero.heroRace?.id ?? "", hero.heroClass?.id ?? "", hero.heroKindred?.id ?? "");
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
