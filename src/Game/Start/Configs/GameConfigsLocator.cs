/*
 * Ties each feature to the path of its configuration, which a subclass of ConfigsLoadingOperation
 * pairs with a loader type to form a ConfigSource. The properties keep no state: each read builds
 * a new locator, so callers simply create an instance where they need one. Paths are written
 * without an extension, and whoever reads the file adds it; the assets of ConfigurationsCheck add
 * ".bytes" for raw bytes and ".json" for everything else. Paths that hold a map number are
 * templates and must be formatted before a file can be found.
 */
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Game.Start.Configs;

/// <summary>Where the configuration of each feature lies.</summary>
public sealed class GameConfigsLocator : ObjectUnderProfiler
{
    /// <summary>
    /// The path belongs to the loader, so a change there reaches this property too. GameConfigCheck
    /// appends ".json" to it and reads the file without that loader.
    /// </summary>
    public ComponentLocator globalGameConfigLocation => new(GeneralGameConfigLoader.Location);
    /// <summary>
    /// Has no folder in front, so the file is looked for at the root of the content.
    /// </summary>
    public ComponentLocator tutorialConfigLocation => new("Tutorial");
    public ComponentLocator marketProductsConfigLocation => new("Metagame/Shop/MarketProducts");
    public ComponentLocator adsConfigLocation => new("Metagame/AdsConfig");
    public ComponentLocator notificationsConfigLocation => new("Metagame/Notifications/Config");
    public ComponentLocator currenciesConfigLocation => new("Metagame/Currencies");
    public ComponentLocator currenciesDefaultValuesConfigLocation => new("Metagame/CurrenciesDefaultValues");
    public ComponentLocator economicsConfigLocation => new("Metagame/EconomicsConfig");
    public ComponentLocator inventoriesConfigLocation => new("Metagame/Heroes/Inventories");
    public ComponentLocator inventoriesRaritiesConfigLocation => new("Metagame/Heroes/InventoriesRarities");
    public ComponentLocator lootboxesConfigLocation => new("Metagame/Lootboxes");
    public ComponentLocator premiumChestsConfigLocation => new("Metagame/Shop/PremiumChests");
    public ComponentLocator spellsModsConfigLocation => new("Configs/SpellModsConfig");
    /// <summary>
    /// ConfigurationsCheck also reads this file by a literal path, "Configs/SpellsConfig.json", so
    /// moving it means changing both places.
    /// </summary>
    public ComponentLocator spellsConfigLocation => new("Configs/SpellsConfig");
    public ComponentLocator spellBookConfigLocation => new("Configs/SpellBookConfig");
    public ComponentLocator heroesClassesConfigLocation => new("Metagame/Heroes/HeroClasses");
    public ComponentLocator heroesKindredsConfigLocation => new("Metagame/Heroes/HeroKindreds");
    /// <summary>
    /// The levels lie under Configs while the kindreds themselves lie under Metagame/Heroes, so
    /// neither path can be derived from the other.
    /// </summary>
    public ComponentLocator heroesKindredLevelsConfigLocation => new("Configs/HeroKindredLevels");
    public ComponentLocator heroesRacesConfigLocation => new("Metagame/Heroes/HeroRaces");
    /// <summary>
    /// Written out a second time in ConfigurationsCheck, as "Configs/Heroes.json". The two must
    /// stay equal, or the check would read another file than the loader does.
    /// </summary>
    public ComponentLocator heroesConfigLocation => new("Configs/Heroes");
    public ComponentLocator heroesLevelsConfigLocation => new("Metagame/Heroes/HeroLevels");
    public ComponentLocator heroSkinConfigLocation => new("Metagame/Heroes/HeroSkin");
    public ComponentLocator armiesConfigLocation => new("Metagame/Warmode/EnemyArmiesConfig");
    public ComponentLocator survivalModeConfigLocation => new("Metagame/SurvivalConfig");
    public ComponentLocator oneVsOnModeConfigLocation => new("Metagame/OneVsOneConfig");
    /// <summary>
    /// The path has a double "l" where the property has one. Only the path finds the file, so its
    /// spelling must change together with the file's name and not to match the property.
    /// </summary>
    public ComponentLocator coliseumModeConfigLocation => new("Metagame/ColliseumConfig");
    public ComponentLocator gladiatorsModeConfigLocation => new("Metagame/GladiatorConfig");
    public ComponentLocator comicsConfigLocation => new("Metagame/Comics/Config");

    // "{0}" stands for the number of the map.
    public ComponentLocator provincesConfigLocation => new(ProvincesConfigLoader.ConfigPath);
    /// <summary>
    /// For map 2, string.Format gives "Metagame/Warmode/Maps/map_2/grid_config". Left unformatted,
    /// the braces stay in the path and it names no map.
    /// </summary>
    public ComponentLocator gridConfigLocation => new("Metagame/Warmode/Maps/map_{0}/grid_config");
    /// <summary>
    /// Shares its folder with the grid, so both must be formatted with the same number to describe
    /// one map.
    /// </summary>
    public ComponentLocator holesConfigLocation => new("Metagame/Warmode/Maps/map_{0}/holes_config");

    public ComponentLocator coinsPacksDiscountsConfigLocation => new("Metagame/Shop/CoinsPacksDiscounts");
    public ComponentLocator coinsPacksConfigLocation => new("Metagame/Shop/CoinsPacks");
    public ComponentLocator buildingsConfigLocation => new("Metagame/CityBuilder/BuildingsConfig");
    public ComponentLocator linearQuestsConfigLocation => new("Metagame/Quests/LinearQuests");
    public ComponentLocator dailyQuestsConfigLocation => new("Metagame/Quests/DailyQuests");
    public ComponentLocator limitedQuestsConfigLocation => new("Metagame/Quests/LimitedQuests");
    public ComponentLocator limitedQuestsGroupsConfigLocation => new("Metagame/Quests/LimitedQuestsGroups");
    public ComponentLocator offersConfigLocation => new("Metagame/Shop/Offers");
    public ComponentLocator packsConfigLocation => new("Metagame/Shop/Packs");
    public ComponentLocator chestsDiscountsConfigLocation => new("Metagame/Shop/ChestsDiscounts");
    public ComponentLocator telescopeConfigLocation => new("Metagame/TelescopeRewards");
    public ComponentLocator adAchievementConfigLocation => new("Metagame/AdAchievementRewards");
    public ComponentLocator achievementsConfigLocation => new("Metagame/Achievements");
    public ComponentLocator newsConfigLocation => new("Metagame/News");
    public ComponentLocator postBuildActionsConfigLocation => new("Metagame/CityBuilder/PostBuildActionsConfig");
    /// <summary>
    /// Has no placeholder, unlike the grid and the holes: one file serves whatever map is played,
    /// and formatting the path would leave it as it is.
    /// </summary>
    public ComponentLocator chaptersConfigLocation => new("Metagame/Warmode/ChaptersConfig");
    public ComponentLocator announcementsConfigLocation => new("Metagame/Announcements");
    public ComponentLocator buildOrderConfigLocation => new("Metagame/CityBuilder/BuildingsBuildOrder");
    public ComponentLocator towerConfigLocation => new("Metagame/Tower");
    public ComponentLocator lootboxesAnimationsConfigLocation => new("Metagame/LootboxesAnimationsConfig");
    public ComponentLocator premiumConfigLocation => new("Metagame/Shop/Premium");
    public ComponentLocator resourcesExchangeRatesConfigLocation => new("Metagame/Shop/ResourcesExchangeRates");
    public ComponentLocator vipShopConfigLocation => new("Metagame/Shop/Vip");
    /// <summary>
    /// Filed under war mode, which the property's name doesn't show.
    /// </summary>
    public ComponentLocator boostersConfigLocation => new("Metagame/Warmode/BoostersConfig");
    public ComponentLocator buildingsAnimationsConfigLocation => new("Metagame/CityBuilder/AnimationsHelpParameters");
    public ComponentLocator dailyBonusConfigLocation => new("Metagame/DailyBonusConfig");
    public ComponentLocator pvpGeneralConfigLocation => new("Metagame/PvP/GeneralConfig");
    public ComponentLocator pvpTownsConfigLocation => new("Metagame/PvP/Towns");
    public ComponentLocator pvpDefendersBonusesConfigLocation => new("Metagame/PvP/DefendersBonusesConfig");
    public ComponentLocator pvpWeeklyModsConfigLocation => new("Metagame/PvP/WeeklyModsConfig");
    public ComponentLocator pvpRanksConfigLocation => new("Metagame/PvP/RanksConfig");
    public ComponentLocator adventuresConfigLocation => new("Metagame/AdventuresConfig");
    public ComponentLocator battlePassConfigLocation => new("Metagame/BattlePassConfig");
    public ComponentLocator gameEventsConfigLocation => new("Metagame/GameEventsConfig");
    public ComponentLocator gameEventsObjectsConfigLocation => new("Metagame/GameEventsObjectsConfig");
    public ComponentLocator helpConfigLocation => new("Metagame/HelpConfig");
    public ComponentLocator returnersGiftsConfigLocation => new("Metagame/ReturnersGifts");
    public ComponentLocator leaderboardsIdentifiersConfigLocation => new("Metagame/LeaderboardsIdentifiers");
    /// <summary>
    /// The file's name is much shorter than the property's, so a search for one won't lead to the
    /// other.
    /// </summary>
    public ComponentLocator heroPremiumLevelUpAttemptsPacksConfigLocation => new("Metagame/Heroes/PremiumLevelUp");
}
