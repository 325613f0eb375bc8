/*
 * Maps each feature's configuration to a path in the resources bundle. Nothing is loaded or
 * checked here: a property only builds a locator through At, anew at each read, and whoever asked
 * does the loading. The path decides what is found, and it often differs from the property's name,
 * so renaming a property is harmless to the lookup while changing a path is not.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.Core.Assets;

namespace Viruzurive.Game.Core.Configs;

/// <summary>Where the configuration of each feature lies.</summary>
public sealed class GameConfigsLocator : ObjectUnderProfiler
{
    public ComponentLocator globalGameConfigLocation => At("Metagame/GameConfig");
    /// <summary>
    /// Lies at the root of the bundle, outside the Metagame and Configs folders.
    /// </summary>
    public ComponentLocator tutorialConfigLocation => At("Tutorial");
    public ComponentLocator marketProductsConfigLocation => At("Metagame/Shop/MarketProducts");
    public ComponentLocator adsConfigLocation => At("Metagame/AdsConfig");
    public ComponentLocator notificationsConfigLocation => At("Metagame/Notifications/Config");
    public ComponentLocator currenciesConfigLocation => At("Metagame/Currencies");
    /// <summary>
    /// A configuration of its own beside the currencies, so the two are located separately.
    /// </summary>
    public ComponentLocator currenciesDefaultValuesConfigLocation => At("Metagame/CurrenciesDefaultValues");
    public ComponentLocator economicsConfigLocation => At("Metagame/EconomicsConfig");
    public ComponentLocator inventoriesConfigLocation => At("Metagame/Heroes/Inventories");
    /// <summary>
    /// Inventories and their rarities are two resources in the same folder.
    /// </summary>
    public ComponentLocator inventoriesRaritiesConfigLocation => At("Metagame/Heroes/InventoriesRarities");
    public ComponentLocator lootboxesConfigLocation => At("Metagame/Lootboxes");
    public ComponentLocator premiumChestsConfigLocation => At("Metagame/Shop/PremiumChests");
    /// <summary>
    /// The three spell configurations lie under Configs, not under Metagame like most of the
    /// others.
    /// </summary>
    public ComponentLocator spellsModsConfigLocation => At("Configs/SpellModsConfig");
    public ComponentLocator spellsConfigLocation => At("Configs/SpellsConfig");
    public ComponentLocator spellBookConfigLocation => At("Configs/SpellBookConfig");
    public ComponentLocator heroesClassesConfigLocation => At("Metagame/Heroes/HeroClasses");
    public ComponentLocator heroesKindredsConfigLocation => At("Metagame/Heroes/HeroKindreds");
    /// <summary>
    /// The levels of the kindreds lie under Configs, though the kindreds themselves are under
    /// Metagame/Heroes.
    /// </summary>
    public ComponentLocator heroesKindredLevelsConfigLocation => At("Configs/HeroKindredLevels");
    public ComponentLocator heroesRacesConfigLocation => At("Metagame/Heroes/HeroRaces");
    /// <summary>
    /// The heroes too are under Configs, apart from their classes, races, levels and skins.
    /// </summary>
    public ComponentLocator heroesConfigLocation => At("Configs/Heroes");
    public ComponentLocator heroesLevelsConfigLocation => At("Metagame/Heroes/HeroLevels");
    public ComponentLocator heroSkinConfigLocation => At("Metagame/Heroes/HeroSkin");
    /// <summary>
    /// Found in the Warmode folder, under the name of enemy armies.
    /// </summary>
    public ComponentLocator armiesConfigLocation => At("Metagame/Warmode/EnemyArmiesConfig");
    public ComponentLocator survivalModeConfigLocation => At("Metagame/SurvivalConfig");
    /// <summary>
    /// The path says OneVsOne where the property says oneVsOn; the lookup uses the path.
    /// </summary>
    public ComponentLocator oneVsOnModeConfigLocation => At("Metagame/OneVsOneConfig");
    /// <summary>
    /// The path has a double l that the property lacks. It has to match the resource's name, so
    /// don't align it with the property.
    /// </summary>
    public ComponentLocator coliseumModeConfigLocation => At("Metagame/ColliseumConfig");
    /// <summary>
    /// Singular in the path, plural in the property.
    /// </summary>
    public ComponentLocator gladiatorsModeConfigLocation => At("Metagame/GladiatorConfig");
    public ComponentLocator comicsConfigLocation => At("Metagame/Comics/Config");

    // "{0}" stands for the number of the map.
    public ComponentLocator provincesConfigLocation => At("Metagame/Warmode/Maps/map_{0}/provinces_config");
    /// <summary>
    /// At leaves the placeholder as it is, so it has to be filled in before loading: map 3 becomes
    /// Metagame/Warmode/Maps/map_3/grid_config.
    /// </summary>
    public ComponentLocator gridConfigLocation => At("Metagame/Warmode/Maps/map_{0}/grid_config");
    /// <summary>
    /// Takes the map's number in the same way as the grid, so both must be filled with the same one
    /// to belong together.
    /// </summary>
    public ComponentLocator holesConfigLocation => At("Metagame/Warmode/Maps/map_{0}/holes_config");

    /// <summary>
    /// Discounts are kept apart from the packs, which have the next path.
    /// </summary>
    public ComponentLocator coinsPacksDiscountsConfigLocation => At("Metagame/Shop/CoinsPacksDiscounts");
    public ComponentLocator coinsPacksConfigLocation => At("Metagame/Shop/CoinsPacks");
    public ComponentLocator buildingsConfigLocation => At("Metagame/CityBuilder/BuildingsConfig");
    public ComponentLocator linearQuestsConfigLocation => At("Metagame/Quests/LinearQuests");
    public ComponentLocator dailyQuestsConfigLocation => At("Metagame/Quests/DailyQuests");
    public ComponentLocator limitedQuestsConfigLocation => At("Metagame/Quests/LimitedQuests");
    /// <summary>
    /// Groups of limited quests are a resource of their own beside the quests.
    /// </summary>
    public ComponentLocator limitedQuestsGroupsConfigLocation => At("Metagame/Quests/LimitedQuestsGroups");
    public ComponentLocator offersConfigLocation => At("Metagame/Shop/Offers");
    public ComponentLocator packsConfigLocation => At("Metagame/Shop/Packs");
    /// <summary>
    /// Here the path speaks of chests in general, while the premium chests have their own resource
    /// in the same folder.
    /// </summary>
    public ComponentLocator chestsDiscountsConfigLocation => At("Metagame/Shop/ChestsDiscounts");
    /// <summary>
    /// The path names the rewards, not the telescope, and the ad achievements below follow the same
    /// pattern.
    /// </summary>
    public ComponentLocator telescopeConfigLocation => At("Metagame/TelescopeRewards");
    public ComponentLocator adAchievementConfigLocation => At("Metagame/AdAchievementRewards");
    public ComponentLocator achievementsConfigLocation => At("Metagame/Achievements");
    public ComponentLocator newsConfigLocation => At("Metagame/News");
    /// <summary>
    /// Shares the CityBuilder folder with the buildings, their build order and their animations.
    /// </summary>
    public ComponentLocator postBuildActionsConfigLocation => At("Metagame/CityBuilder/PostBuildActionsConfig");
    public ComponentLocator chaptersConfigLocation => At("Metagame/Warmode/ChaptersConfig");
    public ComponentLocator announcementsConfigLocation => At("Metagame/Announcements");
    public ComponentLocator buildOrderConfigLocation => At("Metagame/CityBuilder/BuildingsBuildOrder");
    public ComponentLocator towerConfigLocation => At("Metagame/Tower");
    /// <summary>
    /// Apart from the lootboxes themselves, which have their own path above.
    /// </summary>
    public ComponentLocator lootboxesAnimationsConfigLocation => At("Metagame/LootboxesAnimationsConfig");
    /// <summary>
    /// The shop's premium; the premium level-ups of heroes at the end of the list are another
    /// resource.
    /// </summary>
    public ComponentLocator premiumConfigLocation => At("Metagame/Shop/Premium");
    public ComponentLocator resourcesExchangeRatesConfigLocation => At("Metagame/Shop/ResourcesExchangeRates");
    public ComponentLocator vipShopConfigLocation => At("Metagame/Shop/Vip");
    /// <summary>
    /// Belongs to the Warmode folder, not to the shop.
    /// </summary>
    public ComponentLocator boostersConfigLocation => At("Metagame/Warmode/BoostersConfig");
    /// <summary>
    /// The path doesn't mention buildings; only its CityBuilder folder ties it to them.
    /// </summary>
    public ComponentLocator buildingsAnimationsConfigLocation => At("Metagame/CityBuilder/AnimationsHelpParameters");
    public ComponentLocator dailyBonusConfigLocation => At("Metagame/DailyBonusConfig");
    /// <summary>
    /// The four PvP configurations share one folder, written with a small v.
    /// </summary>
    public ComponentLocator pvpGeneralConfigLocation => At("Metagame/PvP/GeneralConfig");
    public ComponentLocator pvpDefendersBonusesConfigLocation => At("Metagame/PvP/DefendersBonusesConfig");
    public ComponentLocator pvpWeeklyModsConfigLocation => At("Metagame/PvP/WeeklyModsConfig");
    public ComponentLocator pvpRanksConfigLocation => At("Metagame/PvP/RanksConfig");
    public ComponentLocator adventuresConfigLocation => At("Metagame/AdventuresConfig");
    public ComponentLocator battlePassConfigLocation => At("Metagame/BattlePassConfig");
    public ComponentLocator gameEventsConfigLocation => At("Metagame/GameEventsConfig");
    /// <summary>
    /// The objects of the game events are located separately from the events above.
    /// </summary>
    public ComponentLocator gameEventsObjectsConfigLocation => At("Metagame/GameEventsObjectsConfig");
    public ComponentLocator helpConfigLocation => At("Metagame/HelpConfig");
    public ComponentLocator returnersGiftsConfigLocation => At("Metagame/ReturnersGifts");
    public ComponentLocator leaderboardsIdentifiersConfigLocation => At("Metagame/LeaderboardsIdentifiers");
    /// <summary>
    /// The path is much shorter than the property: look for PremiumLevelUp among the heroes'
    /// resources.
    /// </summary>
    public ComponentLocator heroPremiumLevelUpAttemptsPacksConfigLocation => At("Metagame/Heroes/PremiumLevelUp");

    /// <summary>
    /// The one place where the bundle is chosen, so a change here moves all the configurations at
    /// once.
    /// </summary>
    private static ComponentLocator At(string path) => new(Bundle.Resources, path);
}
