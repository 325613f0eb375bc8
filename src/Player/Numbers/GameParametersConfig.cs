/*
 * Carries the general numbers as they are written, before anything interprets them. GameConfig
 * wraps one such record and offers its values to the game, partly under other names and with some
 * prices turned into bills. The attributes mark texts with an inner format, whose readers can find
 * the ids in them. A required member must be set by whoever creates the record; the few others
 * fall back on the default given here.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Numbers;

/// <summary>The asset of the game's general numbers. Prices are written "currency:amount".</summary>
public sealed record GameParametersConfig
{
    /// <summary>
    /// One entry for each daily quest slot, so the length also sets how many slots there are: [60,
    /// 120, 180] makes three, and the slot with index 2 waits 180.
    /// </summary>
    public required int[] dailyQuestsRenewCooldown { get; init; }
    public required int dailyQuestsRejectCooldown { get; init; }
    /// <summary>
    /// The game reads this as limitedQuestRenewCooldown.
    /// </summary>
    public required int temporaryQuestRenewCooldown { get; init; }
    public required float allStatMod { get; init; }
    public required float vitalityStatMod { get; init; }
    public required float mightStatMod { get; init; }
    public required float regenerationStatMod { get; init; }
    public required float intelligenceStatMod { get; init; }
    public required float luckStatMod { get; init; }
    public required float dexterityStatMod { get; init; }
    public required float damnedBonus { get; init; }
    public required float championsBonus { get; init; }
    public required float luckBonus { get; init; }
    public required float doubleClickThreshold { get; init; }
    public required float holdThreshold { get; init; }

    /// <summary>
    /// GameConfig parses this text as soon as it is built, so a malformed price stops the whole
    /// configuration from being created.
    /// </summary>
    [Price]
    public required string heroHealPrice { get; init; }
    public required float heroHealDiscount { get; init; }
    public required float heroHealVictoryBonus { get; init; }
    public required int heroHealRestoreAmount { get; init; }
    public required int heroesHealCheatMod { get; init; }
    public required int heroHealInterval { get; init; }
    public required int speedUpAppearanceDuration { get; init; }
    public required int buildingUpgradeSpeedUpInterval { get; init; }

    [Price]
    public required string buildingUpgradeSpeedUpPrice { get; init; }
    public required int minBuildingNotificationTime { get; init; }
    public required int freeTowerEntranceWeekday { get; init; }
    public required float noAnimationsMoveSpeed { get; init; }
    public required float fastMoveDefaultSpeedMultiplier { get; init; }
    public required int lostBattleRewardCooldown { get; init; }

    [Requires<Kind.Building>]
    public required string spellbookRequirements { get; init; }

    [Price]
    public required string revivePrice { get; init; }
    public required int gladiatorCooldown { get; init; }
    public required int gladiatorFreeCooldown { get; init; }
    public required int gladiatorRepeat { get; init; }

    /// <summary>
    /// JSON inside a string. X2ExpConfig.Read turns it into a record with a price of its own, while
    /// GameConfig passes the text on unread.
    /// </summary>
    [X2Exp]
    public required string x2ExpConfig { get; init; }
    public required int turn_time { get; init; }
    public required int turn_time_show { get; init; }
    public required int rateMeRewardGoldAmount { get; init; }
    public required int freeWarmodeTipsTotal { get; init; }
    public required int mercenariesUnlockLevel { get; init; }

    /// <summary>
    /// Stays text in GameConfig too, unlike the price of a revival, so whoever charges it has to
    /// parse it.
    /// </summary>
    [Price]
    public required string mercenaryRerollPrice { get; init; }

    [Price]
    public required string mercenaryHirePrice { get; init; }
    public int[] socialNetworkSuggestionCityLevels { get; init; } = [35, 61, 91, 150, 250];
    /// <summary>
    /// In seconds, this default is one day: 24 * 60 * 60 = 86400.
    /// </summary>
    public int enemyArmySpawnCheckPeriod { get; init; } = 86400;

    [Price]
    public required string heroSkillsRerollPrice { get; init; }
}
