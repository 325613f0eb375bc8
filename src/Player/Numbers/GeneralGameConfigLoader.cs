/*
 * Turns the record of general numbers into the IGameConfig that the rest of the game reads. The
 * loader's base class deals with the asset, and CreateConfig wraps the parameters in a GameConfig.
 * BattleNumbers.Read takes a shorter way and builds a GameConfig straight from the JSON file, so
 * checks placed in the loader alone wouldn't cover it. GameConfig mostly passes values through;
 * three prices are parsed while it is constructed, and the others stay text.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Numbers;

/// <summary>The game's general numbers. Times are seconds unless they say otherwise.</summary>
public interface IGameConfig : IBuildingsUpgradeSpeedUpConfig, IConfig, IHeroHealConfig, IBattleGameConfig, IBattleScreenConfig
{
    /// <summary>
    /// The slots are numbered from 0, so this is also the first number that
    /// GetDailyQuestSlotRenewCooldown doesn't accept.
    /// </summary>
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
    /// <summary>
    /// Already a bill, ready to be paid, whereas the prices of mercenaries and of new hero skills
    /// below are texts such as "gold:25".
    /// </summary>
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

public sealed class GeneralGameConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<GameParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>
    /// Has no file extension: BattleNumbers.Read appends ".json" to find the file in the content
    /// folder, while CreateLoader passes the path as it stands.
    /// </summary>
    public const string Location = "Metagame/GameConfig";

    /// <summary>
    /// A price that can't be parsed surfaces here as a ContentException, since the constructor of
    /// GameConfig reads it.
    /// </summary>
    protected override IConfig CreateConfig(GameParametersConfig parameters) => new GameConfig(parameters);

    /// <summary>
    /// A view of the source that copies little: most members read the record at each access. Its
    /// base gets no remote loader, even if the loader around it has one.
    /// </summary>
    public sealed class GameConfig(GameParametersConfig source) : BaseConfig(remoteConfigLoader: null), IGameConfig
    {
        /// <summary>
        /// Derived from the list of cooldowns, so the number of slots and their cooldowns can't
        /// disagree.
        /// </summary>
        public int questsSlotsTotal => source.dailyQuestsRenewCooldown.Length;
        public int dailyQuestsRejectCooldown => source.dailyQuestsRejectCooldown;
        public int limitedQuestRenewCooldown => source.temporaryQuestRenewCooldown;

        public float allStatMod => source.allStatMod;
        public float vitalityStatMod => source.vitalityStatMod;
        public float mightStatMod => source.mightStatMod;
        public float regenerationStatMod => source.regenerationStatMod;
        public float intelligenceStatMod => source.intelligenceStatMod;
        public float luckStatMod => source.luckStatMod;
        public float dexterityStatMod => source.dexterityStatMod;
        public float damnedBonus => source.damnedBonus;
        public float championsBonus => source.championsBonus;
        public float luckBonus => source.luckBonus;

        public float doubleClickThreshold => source.doubleClickThreshold;
        public float holdThreshold => source.holdThreshold;

        /// <summary>
        /// The initializer parses once, during construction, and each access returns the same bill.
        /// With "=&gt;" the text would be parsed at every access, and a mistake would show only
        /// then. The field's name goes into the message: for "gold" it begins with: heroHealPrice
        /// is "gold".
        /// </summary>
        public IBill heroHealPrice { get; } = UniversalBill.Parse(source.heroHealPrice, nameof(source.heroHealPrice));
        public float heroHealDiscount => source.heroHealDiscount;
        public float heroHealVictoryBonus => source.heroHealVictoryBonus;
        public int heroHealRestoreAmount => source.heroHealRestoreAmount;
        /// <summary>
        /// The source holds a whole number, which widens to float here.
        /// </summary>
        public float heroesHealCheatMod => source.heroesHealCheatMod;
        public int heroHealInterval => source.heroHealInterval;

        public int speedUpAppearanceDuration => source.speedUpAppearanceDuration;
        public int buildingUpgradeSpeedUpInterval => source.buildingUpgradeSpeedUpInterval;
        /// <summary>
        /// Parsed at construction like the price of healing, so a wrong text here also prevents the
        /// object from existing.
        /// </summary>
        public IBill buildingUpgradeSpeedUpPrice { get; } =
            UniversalBill.Parse(source.buildingUpgradeSpeedUpPrice, nameof(source.buildingUpgradeSpeedUpPrice));
        public int minBuildingNotificationTime => source.minBuildingNotificationTime;
        public int freeTowerEntranceWeekday => source.freeTowerEntranceWeekday;

        public float noAnimationsMoveSpeed => source.noAnimationsMoveSpeed;
        public float fastMoveDefaultSpeedMultiplier => source.fastMoveDefaultSpeedMultiplier;
        public int lostBattleRewardCooldown => source.lostBattleRewardCooldown;
        public string spellbookRequirements => source.spellbookRequirements;
        public IBill revivePrice { get; } = UniversalBill.Parse(source.revivePrice, nameof(source.revivePrice));
        public int gladiatorCooldown => source.gladiatorCooldown;
        public int gladiatorFreeCooldown => source.gladiatorFreeCooldown;
        public int gladiatorRepeat => source.gladiatorRepeat;
        public string x2ExpConfig => source.x2ExpConfig;
        /// <summary>
        /// This and the next member give the source's turn_time and turn_time_show the names that
        /// the code uses elsewhere.
        /// </summary>
        public int turnTime => source.turn_time;
        public int turnTimeShow => source.turn_time_show;
        public int rateMeRewardGoldAmount => source.rateMeRewardGoldAmount;
        public int freeWarmodeTipsTotal => source.freeWarmodeTipsTotal;
        public int mercenariesUnlockLevel => source.mercenariesUnlockLevel;
        /// <summary>
        /// Handed on unparsed, so a malformed text here doesn't stop the construction and is
        /// noticed only by whoever parses it.
        /// </summary>
        public string mercenaryRerollPrice => source.mercenaryRerollPrice;
        public string mercenaryHirePrice => source.mercenaryHirePrice;
        /// <summary>
        /// The source's own array behind a read-only type, not a copy: a change to the array would
        /// be visible here.
        /// </summary>
        public IReadOnlyList<int> socialNetworkSuggestionCityLevels => source.socialNetworkSuggestionCityLevels;
        public int enemyArmySpawnCheckPeriod => source.enemyArmySpawnCheckPeriod;
        public string heroSkillsRerollPrice => source.heroSkillsRerollPrice;

        /// <summary>
        /// With cooldowns of [60, 120], slot 1 gives 120, while slot 2 or a negative number throws
        /// an IndexOutOfRangeException. Callers stay below questsSlotsTotal.
        /// </summary>
        public int GetDailyQuestSlotRenewCooldown(int slotNumber) => source.dailyQuestsRenewCooldown[slotNumber];
    }
}
