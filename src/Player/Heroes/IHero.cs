using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Heroes;

/// <summary>A hero as every feature sees him. His six gifts and the bonuses of what he wears are what battles read of him.</summary>
public interface IHero : IBattleParticipant
{
    string nameId { get; }
    string shortNameId { get; }
    string descriptionId { get; }
    string sloganId { get; }
    string musicTheme { get; }

    /// <summary>The level up to which the hero's stats have been chosen; 0 if he hasn't joined yet.</summary>
    new int currentLevel { get; set; }

    /// <summary>The number of levels whose stats have to be chosen again.</summary>
    int rerollLevelsTotal { get; set; }

    /// <summary>The level that his experience has reached.</summary>
    int achievedLevel { get; }

    /// <returns>The experience that the hero still needs for the next level; 0 at the highest level.</returns>
    int pointsTillNextLevel { get; }

    /// <summary>The level with which the hero joins. His stats grow from there.</summary>
    int levelMin { get; }
    int levelMax { get; }

    /// <summary>Whether the computer plays the hero.</summary>
    bool isBot { get; }
    bool isTitan { get; }
    IHeroRace? heroRace { get; }
    IHeroClass? heroClass { get; }
    IHeroKindred? heroKindred { get; }
    int priceForKill { get; }

    /// <summary>The figure that shows him. Several heroes may share one.</summary>
    string character { get; }

    /// <summary>The hero whose coat this is; empty for a hero.</summary>
    new string skinOfHero { get; }
    IHeroResource avatarResource { get; }
    IHeroResource miniAvatarResource { get; }

    /// <summary>The health that the current battle adds to the hero's own. This and the following values are 0 outside battles.</summary>
    int additionalHp { get; }
    int additionalMight { get; }
    int additionalLuck { get; }
    int additionalRegeneration { get; }
    int additionalAgility { get; }
    int additionalIntelligence { get; }
    int additionalArmor { get; }
    int additionalKindredBonus { get; }

    int experience { get; set; }

    /// <summary>The building whose grade says how high he may rise; may be empty.</summary>
    string statueName { get; }

    void SetLuck(int value);
    void SetMight(int value);
    void SetIntelligence(int value);
    void SetRegeneration(int value);
    void SetVitality(int value);
    void SetDexterity(int value);

    /// <summary>The might that he has in a battle.</summary>
    int GetFinalMight(bool applyInventories, HeroPropertiesHelper propertiesHelper);

    int speed { get; }
    int armor { get; }
    int waterPoints { get; }
    int firePoints { get; }
    int airPoints { get; }
    int earthPoints { get; }
    IHeroCommand? firstCommand { get; }
    IHeroCommand? secondCommand { get; }
    IHeroCommand? thirdCommand { get; }

    /// <summary>The experience at which a level begins.</summary>
    int GetPointsForLevel(int level);

    int inventorySlotsTotal { get; }
    InventorySlotId GetSlotTypeAt(int slotIndex);
    bool IsSlotUnlockedAt(int slotIndex);
    int GetSlotUnlockedLevelAt(int slotIndex);
    IInventory? GetInventoryAt(int slotIndex);

    /// <param name="inventory">None empties the slot.</param>
    void SetInventoryAt(int slotIndex, IInventory? inventory);

    int spellCostModifier { get; }
    bool forceKindreds { get; }

    /// <summary>A special description of a spell for battles; empty when the usual one is to be used.</summary>
    string GetIngameSpellDescription(string spellId);
    bool isHeroFromMetagame { get; }

    /// <summary>Whether the player has this hero.</summary>
    bool unlocked { get; }
}
