using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Numbers;

/// <summary>The game's general numbers. Times are seconds unless they say otherwise.</summary>
public interface IGameConfig : IBuildingsUpgradeSpeedUpConfig, IConfig, IHeroHealConfig, IBattleGameConfig, IBattleScreenConfig
{
    int questsSlotsTotal { get; }
    int GetDailyQuestSlotRenewCooldown(int slotNumber);
    int dailyQuestsRejectCooldown { get; }
    int limitedQuestRenewCooldown { get; }

    float doubleClickThreshold { get; }
    float holdThreshold { get; }
    int speedUpAppearanceDuration { get; }
    int minBuildingNotificationTime { get; }

    /// <summary>The day of the week on which the player may enter the tower for free; 0 is Sunday.</summary>
    int freeTowerEntranceWeekday { get; }
    float fastMoveDefaultSpeedMultiplier { get; }
    int lostBattleRewardCooldown { get; }

    /// <summary>The building that the player needs for the spell book, such as "Library:1".</summary>
    string spellbookRequirements { get; }
    IBill revivePrice { get; }
    int gladiatorCooldown { get; }
    int gladiatorFreeCooldown { get; }
    int gladiatorRepeat { get; }

    /// <summary>When experience counts twice, as JSON.</summary>
    string x2ExpConfig { get; }
    int rateMeRewardGoldAmount { get; }
    int freeWarmodeTipsTotal { get; }
    int mercenariesUnlockLevel { get; }
    string mercenaryRerollPrice { get; }
    string mercenaryHirePrice { get; }

    /// <summary>The city levels at which the player is asked whether the profile shall be kept elsewhere too.</summary>
    IReadOnlyList<int> socialNetworkSuggestionCityLevels { get; }
    int enemyArmySpawnCheckPeriod { get; }
    string heroSkillsRerollPrice { get; }
}
