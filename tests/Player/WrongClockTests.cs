using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Adventures;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Gifts.DailyBonus;

namespace Viruzurive.Tests.Player;

/// <summary>Somebody's clock was years ahead once, and is right again.</summary>
public sealed class WrongClockTests
{
    private const string Hurt = "ALDOUS",
        Event = "UNTIL_SOUP";
    private const int Now = 1_700_000_000,
        Day = 86_400,
        Ahead = 3 * 365 * Day,
        ThisSeason = 39;

    [Fact]
    public void A_clock_that_was_ahead_once_costs_and_gives_nothing()
    {
        using FreshFolder folder = new();
        using (WindowlessGame wrong = new(folder.path, Now + Ahead))
        {
            PlayWhileItIsWrong(wrong);
            wrong.EndFrame();
        }
        using WindowlessGame game = new(folder.path, Now);
        game.Get<IAdventureSchedulerStarter>().StartAdventureTimer();
        game.clock.Pass(1);

        IX2ExpAnnouncementTimeProvider experience = game.Get<IX2ExpAnnouncementTimeProvider>();
        X2ExpConfig lengths = game.Get<IX2ExpConfigProvider>().config;
        Assert.InRange(experience.GetTimeLeft(), 1, lengths.duration);
        IProvince home = game.Get<IProvincesProvider>().GetUserProvinces().First();
        Assert.Equal(0, Sum(home));
        Assert.False(IsGiftReady(game.Get<IDailyBonusStatusProvider>()));
        Assert.InRange(game.Get<IGuildPassDailyChestOpenTime>().secondsTillNextOpen, 1, Day);
        Assert.False(game.Get<IGuildPassDailyRewardReceivedTime>().isRewardDue);
        Assert.InRange(game.Get<ICoinsPacksDiscountProvider>().activeDiscountEndTime - game.clock.gameTime, 1, Day);
        for (int i = 0; i < 48; i++)
            game.clock.Pass(3600);

        Dictionary<string, bool> works = new()
        {
            ["incomes"] = Sum(home) > 0,
            ["today's gift"] = IsGiftReady(game.Get<IDailyBonusStatusProvider>()),
            ["adventures"] = game.Get<AdventuresModeRemoteStorage>().adventureStateEndTime < game.clock.gameTime + 2 * Day,
            ["double experience"] = experience.GetTimeLeft() <= Math.Max(lengths.delay, lengths.duration),
            ["free chest"] = game.Get<IPremiumChestsRepository>().GetFreeChestCooldown() == 0,
            ["doubled gold"] = game.Get<ICoinsPacksDiscountProvider>().activeDiscountBonus == 1,
            ["quests"] = Enumerable.Range(0, 3).All(slot => game.Get<IQuestsStorage>().GetActiveQuest("D", slot).Length > 0),
            ["wounds"] = game.Get<IWarmodeStorage>().GetHeroHealth(Hurt) == -1,
            ["armies"] = game.Get<IWarmodeStorage>().GetPendingSpawnedArmyTime() < game.clock.gameTime + 2 * Day,
            ["the tower's free day"] = game.Get<ITowerFreeEntrance>().nextUnlockTime < game.clock.gameTime + 8 * Day,
            ["the arena's free try"] = game.Get<IArenaModeStorage>("Survival").GetLastGameTime(Event) <= Now,
            ["gladiators"] = game.Get<GladiatorModel>().GetActionTimeLeft() <= 0,
            ["trailers"] = Trailers(game).rewardsAdsWatchedToday == 0,
            ["the duels' month"] = IsMonthRight(game),
            ["the guild's chest"] = game.Get<IGuildPassDailyChestOpenTime>().secondsTillNextOpen == 0,
            ["the guild's allowance"] = game.Get<IGuildPassDailyRewardReceivedTime>().isRewardDue,
            ["the guild's pass"] =
                game.Get<IBattlePassSeason>().no == ThisSeason && game.Get<IGuildPassActivationState>().guildPassActivated,
        };
        Assert.Empty(works.Where(static feature => !feature.Value).Select(static feature => feature.Key));
    }

    private static void PlayWhileItIsWrong(WindowlessGame game)
    {
        game.Get<ITutorialStorage>().SetScenarioCompleted(TutorialStorage.LAST_SCENARIO_OF_MAIN_TUTORIAL);
        int now = game.clock.gameTime;
        game.Get<IDailyBonusStatusProvider>().Save(0);
        game.Get<AdventuresModeRemoteStorage>().adventureStateEndTime = now + 1000;
        game.Get<IX2ExpAnnouncementTimeProvider>().SetMode(true);
        game.Get<IShopStorage>().freeChestTakenTime = now;
        game.Get<ISeller>().NotifyProductPurchased(MarketProducts.MAP1_PACK);
        for (int slot = 0; slot < 3; slot++)
        {
            game.Get<IQuestsStorage>().SetActiveQuest("D", slot, "");
            game.Get<IQuestsStorage>().SetQuestStartTime("D", slot, now + 1000);
        }
        IWarmodeStorage map = game.Get<IWarmodeStorage>();
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Heal", 1);
        map.SetHeroHealth(Hurt, 1);
        map.SetHeroHealUpdateTime(Hurt, now);
        map.SetHeroHealStartTime(Hurt, now);
        map.SetPendingSpawnedArmy(2, "TURNIP_LEVY");
        map.SetPendingSpawnedArmyTime(now + 1000);
        game.Get<ITowerStorage>().freeEntranceUsedTime = now;
        Trailers(game).AddTelescopeAdWatch();
        PvpModeStorage duels = game.Get<PvpModeStorage>();
        (duels.modeUnlocked, duels.activeSeasonNo, duels.currentRank) = (true, PvpSeasonCalendar.GetSeasonAt(now), 20);
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Colliseum", 1);
        game.Get<IArenaModeStorage>("Survival").SetLastGameTime(Event, now);
        game.Get<GladiatorModel>().RefuseSession();
        game.Get<IGuildPassDailyChestOpenTime>().Reset();
        game.Get<IGuildPassDailyRewardReceivedTime>().UpdateRewardAppliedTime();
        game.Get<IBattlePassStorage>().guildPassActivationSeason = ThisSeason; // bought while it was right
    }

    private static int Sum(IProvince province) =>
        province.GetIncome() is { } income ? income.currenciesMix.Sum(income.GetCurrencyAmount) : 0;

    private static bool IsMonthRight(WindowlessGame game)
    {
        using WindowlessDuels duels = new(game);
        duels.Sync();
        return game.Get<PvpModeStorage>() is { currentRank: 20 } storage
            && storage.activeSeasonNo == PvpSeasonCalendar.GetSeasonAt(game.clock.gameTime);
    }

    private static AdsWatchedController Trailers(WindowlessGame game) =>
        new(game.Get<IClock>(), game.Get<IAdsStorage>(), game.Get<IConfigsRepository>().GetConfig<IAdsConfig>("")!);

    private static bool IsGiftReady(IDailyBonusStatusProvider gift)
    {
        gift.ResetCheck();
        return gift.IsBonusReady();
    }
}
