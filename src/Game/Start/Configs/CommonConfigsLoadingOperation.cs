/*
 * Lists the configurations that are loaded under GameData.Common, and picks the campaign's map for
 * those that differ from map to map. The base class calls GetLoadersParameters, which counts the
 * maps in the content, brings the profile's chapter into range and passes the map's number to
 * ListFor. ListFor pairs each loader with its place and uses OfMap to put that number into the
 * paths of the provinces, the grid and the holes. The campaign's storage must be registered before
 * this runs, because the list depends on the chapter in it.
 */
using Viruzurive.Common.Content;
using Viruzurive.Metagame.Adventures;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Metagame.Lessons.Config;
using Viruzurive.Metagame.Tower;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Equipment.Skins;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Shop;
using Viruzurive.Player.SpellBook;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.Gifts.Returners;
using Viruzurive.PlayerView.Heroes.Premium;
using Viruzurive.PlayerView.MainScreen.Announcements;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Messages.Guide;
using Viruzurive.PlayerView.Messages.News;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Profile.Platform;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Discounts;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Premium;
using Viruzurive.PlayerView.Shop.Vip;
using Viruzurive.Server.Towns;

namespace Viruzurive.Game.Start.Configs;

/// <summary>Loads the configurations that every regime needs. The list names the loader of each, and where it lies.</summary>
public sealed class CommonConfigsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : ConfigsLoadingOperation(servicesProvider, GameData.Common, progressFactor)
{
    /// <param name="map">The number of the campaign's map, counted from 1.</param>
    internal static IEnumerable<ConfigSource> ListFor(int map, GameConfigsLocator configs) =>
        [
            new(typeof(GeneralGameConfigLoader), configs.globalGameConfigLocation),
            new(typeof(MarketProductsConfigLoader), configs.marketProductsConfigLocation),
            new(typeof(AdsConfigLoader), configs.adsConfigLocation),
            new(typeof(NotificationsConfigLoader), configs.notificationsConfigLocation),
            new(typeof(CurrencyConfigLoader), configs.currenciesConfigLocation),
            new(typeof(CurrenciesDefaultValuesConfigLoaded), configs.currenciesDefaultValuesConfigLocation),
            new(typeof(EconomicsConfigLoader), configs.economicsConfigLocation),
            new(typeof(InventoriesConfigLoader), configs.inventoriesConfigLocation),
            new(typeof(InventoriesRaritiesConfigLoader), configs.inventoriesRaritiesConfigLocation),
            new(typeof(LootboxesConfigLoader), configs.lootboxesConfigLocation),
            new(typeof(PremiumChestsConfigLoader), configs.premiumChestsConfigLocation),
            .. BattleConfigsLoadingOperation.Fighters(configs),
            new(typeof(HeroSkinConfigLoader), configs.heroSkinConfigLocation),
            new(typeof(EnemyArmiesConfigLoader), configs.armiesConfigLocation),
            new(typeof(SurvivalConfigLoader), configs.survivalModeConfigLocation),
            new(typeof(OneVsOneConfigLoader), configs.oneVsOnModeConfigLocation),
            new(typeof(GladiatorConfigLoader), configs.gladiatorsModeConfigLocation),
            new(typeof(ColliseumConfigLoader), configs.coliseumModeConfigLocation),
            new(typeof(ComicsConfigLoader), configs.comicsConfigLocation),
            new(typeof(ProvincesConfigLoader), OfMap(configs.provincesConfigLocation, map)),
            new(typeof(MapGridConfigLoader), OfMap(configs.gridConfigLocation, map)),
            new(typeof(HolesConfigLoader), OfMap(configs.holesConfigLocation, map)),
            new(typeof(CoinsPacksDiscountsConfigLoader), configs.coinsPacksDiscountsConfigLocation),
            new(typeof(CoinsPacksConfigLoader), configs.coinsPacksConfigLocation),
            new(typeof(CityBuildingsConfigLoader), configs.buildingsConfigLocation),
            new(typeof(AnimationsHelpConfigLoader), configs.buildingsAnimationsConfigLocation),
            new(typeof(LinearQuestsConfigLoader), configs.linearQuestsConfigLocation),
            new(typeof(DailyQuestsConfigLoader), configs.dailyQuestsConfigLocation),
            new(typeof(LimitedQuestsConfigLoader), configs.limitedQuestsConfigLocation),
            new(typeof(CityLevelQuestsGroupsConfigLoader), configs.limitedQuestsGroupsConfigLocation),
            new(typeof(OffersConfigLoader), configs.offersConfigLocation),
            new(typeof(PacksConfigLoader), configs.packsConfigLocation),
            new(typeof(TelescopeRewardsConfigLoader), configs.telescopeConfigLocation),
            new(typeof(AdAchievementRewardConfigLoader), configs.adAchievementConfigLocation),
            new(typeof(AchievementsConfigLoader), configs.achievementsConfigLocation),
            new(typeof(NewsConfigLoader), configs.newsConfigLocation),
            new(typeof(PostBuildActionsConfigLoader), configs.postBuildActionsConfigLocation),
            new(typeof(ChaptersConfigLoader), configs.chaptersConfigLocation),
            new(typeof(AnnouncementsConfigLoader), configs.announcementsConfigLocation),
            new(typeof(BuildingsBuildOrderConfigLoader), configs.buildOrderConfigLocation),
            new(typeof(TowerConfigLoader), configs.towerConfigLocation),
            new(typeof(LootboxesAnimationsConfigLoader), configs.lootboxesAnimationsConfigLocation),
            new(typeof(PremiumsSubscriptionConfigLoader), configs.premiumConfigLocation),
            new(typeof(ResourcesExchangeConfigLoader), configs.resourcesExchangeRatesConfigLocation),
            new(typeof(VipShopConfigLoader), configs.vipShopConfigLocation),
            new(typeof(SpellBookConfigLoader), configs.spellBookConfigLocation),
            new(typeof(BoostersConfigLoader), configs.boostersConfigLocation),
            new(typeof(DailyBonusConfigLoader), configs.dailyBonusConfigLocation),
            new(typeof(WeeklyModsConfigLoader), configs.pvpWeeklyModsConfigLocation),
            new(typeof(PvpModeGeneralConfigLoader), configs.pvpGeneralConfigLocation),
            new(typeof(DefendersBonusesConfigLoader), configs.pvpDefendersBonusesConfigLocation),
            new(typeof(PvpRanksConfigLoader), configs.pvpRanksConfigLocation),
            new(typeof(TownsConfigLoader), configs.pvpTownsConfigLocation),
            new(typeof(AdventuresConfigLoader), configs.adventuresConfigLocation),
            new(typeof(BattlePassConfigLoader), configs.battlePassConfigLocation),
            new(typeof(GameEventsObjectsConfigLoader), configs.gameEventsObjectsConfigLocation),
            new(typeof(GameEventsConfigLoader), configs.gameEventsConfigLocation),
            new(typeof(ChestsDiscountsConfigLoader), configs.chestsDiscountsConfigLocation),
            new(typeof(HelpConfigLoader), configs.helpConfigLocation),
            new(typeof(ReturnersGiftsConfigLoader), configs.returnersGiftsConfigLocation),
            new(typeof(LeaderboardsIdentifiersConfigLoader), configs.leaderboardsIdentifiersConfigLocation),
            new(typeof(TutorialConfigLoader), configs.tutorialConfigLocation),
            new(typeof(HeroPremiumLevelUpAttemptsPacksConfigLoader), configs.heroPremiumLevelUpAttemptsPacksConfigLocation),
        ];

    /// <summary>
    /// Does more than list: it may correct the chapter in the campaign's storage. The correction
    /// has to come before ListFor, since the paths are formatted while the list is being built, and
    /// a number without files would send three loaders to places that don't exist.
    /// </summary>
    protected override IEnumerable<ConfigSource> GetLoadersParameters(
        GameConfigsLocator configsLocator,
        IGameServicesProvider servicesProvider
    )
    {
        // currentChapter counts from 0 and the maps in the content count from 1, so chapter 0 is
        // played on map 1. Both counts are used below, and mixing them would load the neighbouring
        // map.
        IWarmodeChaptersStorage campaign = servicesProvider.Require<IWarmodeChaptersStorage>();
        // A profile may name a land that doesn't exist, so the chapter is kept within those that do.
        int lands = 1;
        // Map 1 is taken for granted, and the search asks for map 2, then 3, until one isn't
        // there. With files for 1, 2 and 4 it stops at 2, so maps must be numbered without a gap.
        // Only the provinces file is looked for; a new map needs its grid and holes under the same
        // number as well. The located paths have no extension, so ".json" is added for the
        // question.
        while (ContentFolder.Find().Exists(OfMap(configsLocator.provincesConfigLocation, lands + 1).path + ".json"))
            lands++;
        // With 3 lands the valid chapters are 0 to 2: a stored 5 becomes 2, a stored -1 becomes 0,
        // and 2 stays as it is. The storage is written only when the value is out of range.
        // Because the corrected value is put back and not just used here, later readers of the
        // storage get the same chapter whose map is loaded. As lands is at least 1, the upper
        // bound is never below 0, which Math.Clamp would answer with an exception.
        if (campaign.currentChapter < 0 || campaign.currentChapter >= lands)
            campaign.currentChapter = Math.Clamp(campaign.currentChapter, 0, lands - 1);
        // The added 1 turns the chapter into the number of its map: chapter 2 loads the files of
        // map 3.
        return ListFor(campaign.currentChapter + 1, configsLocator);
    }

    /// <summary>
    /// The path is a format string in which {0} stands for the map, so "land{0}" with map 2 gives
    /// "land2". A path without a placeholder comes back unchanged, and all maps would then share
    /// one file. The result is a new locator made from the path alone, and the one passed in keeps
    /// its placeholder, which lets the search above use it again for each number.
    /// </summary>
    private static ComponentLocator OfMap(ComponentLocator location, int map) => new(string.Format(location.path, map));
}
