/*
 * Tests rewarded advertisements, from the limits and chances that allow a film up to the gift paid
 * for it. The small tests build one controller by hand on a clock, a storage or a random source
 * that they set themselves, so that an exact second or draw can be checked. The larger ones start
 * a whole game in a fresh folder and take its services from there. Either way a film is asked for,
 * ends with or without the reward, and then the answer, the counts or the next offer are compared.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Shop.Chests;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Ads;

public sealed class AdsTests
{
    /// <summary>
    /// Both are seconds. Start isn't a multiple of Day (11 days make 950,400), so days counted from
    /// the clock's zero would fail the first test, which expects them to run from Start.
    /// </summary>
    private const int Start = 1_000_000,
        Day = 86_400;

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so the clock stands at Start and the
    /// storage is empty whenever a test begins.
    /// </summary>
    private readonly SetClock clock = new(Start);
    private readonly AdsStorage storage = new(EmptyDisk.NoData, new EmptyDisk());

    /// <summary>
    /// Two rules meet here, a pause after a watched film and a limit of two films a day. The clock
    /// is moved so that only one of them is in force at each refusal.
    /// </summary>
    [Fact]
    public void A_watched_film_pauses_its_kind_and_counts_for_all_until_the_day_is_over()
    {
        Films films = new();
        AdsWatchedController watched = new(clock, storage, Config());
        AchievementAdsController kind = new(
            new AdsFrequencyProvider(Config(), new Points()),
            watched,
            films,
            new AchievementAdsChance(),
            clock
        );
        List<bool> told = [];
        // End raises the film's events before it returns, so the answer is in the list when Watch
        // comes back.
        void Watch(bool toTheEnd)
        {
            kind.ShowRewardedAd(Placement.Achievement, told.Add);
            films.End(toTheEnd);
        }

        // A film that is broken off is answered with false and starts no pause: the next one is
        // available in the same second.
        Watch(toTheEnd: false);
        Assert.True(kind.rewardsAdsAvailable);
        Watch(toTheEnd: true);
        Assert.Equal([false, true], told);
        // The pause of 60 seconds includes its last second: closed at Start + 60, open at Start +
        // 61.
        clock.Set(Start + 60);
        Assert.False(kind.rewardsAdsAvailable);
        clock.Pass(1);
        Assert.True(kind.rewardsAdsAvailable);
        Watch(toTheEnd: true);
        // The second film ran at Start + 61, so its pause is long over and only the daily limit
        // refuses here. The day still holds at its last second, Start + Day - 1.
        clock.Set(Start + Day - 1);
        Assert.False(kind.rewardsAdsAvailable); // two a day
        clock.Pass(1);
        Assert.True(kind.rewardsAdsAvailable);
        // An hour into the fourth day the stored start moves by whole days, to 1,259,200 and not
        // to the clock's 1,262,800. Today's count begins again at 1, while the period still holds
        // all 3 films.
        clock.Set(Start + 3 * Day + 3600);
        Watch(toTheEnd: true);
        Assert.Equal((Start + 3 * Day, 1, 3), (storage.dayStartTime, watched.rewardsAdsWatchedToday, watched.rewardsAdsWatchedPerPeriod));
    }

    /// <summary>
    /// Reading adsAvailable changes the storage: each read throws the dice, a miss raises the
    /// chance by 20 and a hit puts it back to 30. The dice give 99, so 30, 50, 70 and 90 miss and
    /// 110 comes. One more read anywhere would shift the row.
    /// </summary>
    [Fact]
    public void A_chance_grows_until_it_comes()
    {
        Dice dice = new(99);
        TelescopeAdsChance chance = new(new AdsChancesDataProvider(Config(), new Points()), dice, storage);
        List<int> chances = [storage.telescopeAdChance];
        for (int i = 0; i < 4; i++)
        {
            Assert.False(chance.adsAvailable);
            chances.Add(storage.telescopeAdChance);
        }
        Assert.True(chance.adsAvailable);
        Assert.Equal([30, 50, 70, 90, 110], chances);
        Assert.Equal(30, storage.telescopeAdChance);
    }

    /// <summary>Trailers are offered at the market once the town has reached the necessary level.</summary>
    [Fact]
    public void A_trailer_pays_who_watches_it_to_its_end()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, hasTrailers: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        ChestsShopModel market = game.Services.Require<ChestsShopModel>();
        ILootboxStatistics opened = game.Services.Require<ILootboxStatistics>();
        game.Services.Require<IChestsShopController>().Activate();
        game.Run(.5f);
        // The market has been open for half a second, so the button is missing because of the
        // city's level and not because nothing is drawn yet. Without a countdown the time is -1.
        Assert.Equal((false, -1), (game.Stage.FindButtons("shop/ID_WATCH_AD").Any(), market.timeToAdsChestUnlock));
        IHero wren = game.Services.Require<IHeroesRepository>().GetHeroBy("WREN")!;
        // The city's level is raised through a hero, who gets the difference between the level
        // needed and the present one. If 5 were needed and 2 reached, he would gain 3.
        wren.currentLevel +=
            game.Services.Require<IPremiumChestsRepository>().GetChestBy("CRIER_CHEST")!.unlockCityLevel
            - game.Services.Require<ICityLevelProvider>().currentCityLevel;
        // The broken-off film has to come first, because one seen to its end starts the time until
        // the next chest.
        foreach (bool toTheEnd in (bool[])[false, true])
        {
            game.RunUntil(() => game.Services.Require<IAdsProvider>().IsReady(Placement.Chest));
            game.Click("shop/ID_WATCH_AD");
            game.Run(3);
            // Escape takes the trailer away within the next second; without it the trailer is
            // still the top widget.
            if (!toTheEnd)
                game.Stage.Press(Key.Escape);
            game.Run(1);
            Assert.Equal(toTheEnd, ((IWidgetsStatusProvider)UIManager.main).topWidget is TrailerView);
            // Four seconds have run since the click, so another whole length goes past the
            // trailer's end.
            game.Run(TrailerView.LengthSeconds);
            Assert.Equal((toTheEnd ? 1 : 0, toTheEnd), (opened.chestsOpened, market.timeToAdsChestUnlock > 0));
        }
    }

    [Fact]
    public void The_telescopes_gift_is_there_before_its_message_is_read()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        int gold = purse.GetCurrencyAmount("res2");
        purse.AddIncome(UniversalIncome.Of("silver", 100_000), notify: true, playSound: false); // more than the stores hold
        // Built by hand from the game's own services, apart from the gift: SameGift fixes it, so
        // that exactly 3 gold can be expected.
        BonusReward telescope = new(
            game.Services.Require<IAdsController>(SubsystemIdentity.TELESCOPE_ADS_CONTROLLER),
            game.Services.Require<IMessageDialog>(),
            game.Services.Require<IQuestionDialog>(),
            game.Services.Require<IInterpreter>(),
            new SameGift(game.Services.Require<IRewardBuilder>()),
            game.Services.Require<IRewardInfoBuilder>(),
            game.Services.Require<IAudioPlayer>()
        );
        List<BonusRewardWatchedResult> told = [];
        telescope.ShowAd(told.Add);
        game.Run(1);
        Assert.Equal((BonusRewardWatchedResult.AdWatched, gold + 3), (Assert.Single(told), purse.GetCurrencyAmount("res2")));
        MessageDialog message = Assert.IsType<MessageDialog>(((IWidgetsStatusProvider)UIManager.main).topWidget);
        // The text is kept before closing, because the same dialog object opens again with the
        // next message and another text.
        string full = message.messageText.text;
        message.Close();
        game.Run(1);
        // The second message has waited for the first to be closed, and hasn't overwritten it.
        Assert.Equal(State.Opened, message.state);
        Assert.Equal(Localization.Loc("default/ID_NO_NEED_WATCH_AD"), message.messageText.text);
        Assert.StartsWith(Localization.Loc("default/ID_RES1"), full);
    }

    /// <summary>Developers try with them what happens when a film fails.</summary>
    [Fact]
    public void Dummy_films_fail_now_and_then_and_their_providers_take_turns()
    {
        Share share = new();
        DummyAdsProvider films = new("one", share);
        // All handlers write into one list, because the order between the events is checked too:
        // the reward comes before the closing.
        List<string> told = [];
        films.OnAdOpened += () => told.Add("opened");
        films.OnAdLoaded += () => told.Add("loaded");
        films.OnAdLoadedFailed += () => told.Add("not loaded");
        films.OnAdRewarded += () => told.Add("rewarded");
        films.OnAdClosed += () => told.Add("closed");
        using HeardLog log = new();
        // Each draw of the provider gives the number in next, so one value decides a whole round:
        // .2 still fails, .21 succeeds.
        foreach (float drawn in (float[])[.2f, .21f])
        {
            share.next = drawn;
            films.RequestNewAds();
            Assert.Equal(drawn > .2f, films.IsReady(Placement.Chest));
            // Shown even after a failed load: the film then opens and closes without a reward, so
            // listeners meet that way as well.
            films.ShowReadyAds(Placement.Chest);
        }
        Assert.Equal(["not loaded", "opened", "closed", "loaded", "opened", "rewarded", "closed"], told);
        Assert.Equal(
            [
                "Ad for one provider has not been loaded.",
                "Ad for one provider and placement Chest has not been rewarded.",
                "Ad for one provider has been loaded.",
                "Ad for one provider and placement Chest has been rewarded.",
            ],
            log.lines
        );
        // Each choice is made by a new selector, so only the last index counts: -1 gives 0, 0
        // gives 1, and 1 wraps round to 0, as there are two providers.
        Assert.Equal(
            [0, 1, 0],
            ((int[])[-1, 0, 1]).Select(last => new LoopAdsProviderSelector().SelectNewActiveProvider([films, films], last))
        );
    }

    /// <summary>
    /// Five films of the kind and nine in a period are more than the first test watches, so only
    /// the pause or the limit of two a day can refuse there.
    /// </summary>
    private static AdsConfigLoader.AdsConfig Config() =>
        new(
            null,
            new(
                1,
                1,
                7,
                1,
                1,
                1,
                [
                    new()
                    {
                        maxRewardsAdsPerDay = 2,
                        maxRewardsAdsPerPeriod = 9,
                        maxAchievementAdsPerDay = 5,
                        achievementAdsPause = 60,
                        telescopeAdsChance = 30,
                        telescopeAdsChanceImprovement = 20,
                    },
                ]
            )
        );

    private sealed class SameGift(IRewardBuilder rewards) : IRewardsRepository
    {
        public IReward SelectReward() => rewards.BuildFrom(["{'currency':{'silver':5,'gold':3}}"]);
    }

    [Fact]
    public void A_film_that_is_closed_early_is_offered_again()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, Start);
        // With a reward stored and a minimum level of 1, neither stands in the way, and the end of
        // the film decides alone.
        game.Get<IAchievementsStorage>().adAchievementReward = "{'currency':{'silver':5}}";
        Films films = new();
        WatchAdAchievement gift = new(
            game.Get<IRewardsRepository>(SubsystemIdentity.AD_ACHIEVEMENT_REWARDS),
            game.Get<ICityLevelProvider>(),
            game.Get<IAchievementsStorage>(),
            game.Get<IRewardBuilder>(),
            game.Get<IRewardInfoBuilder>(),
            game.dialogs,
            game.Get<IInterpreter>(),
            new SimpleAdsController(films),
            game.Get<IAudioPlayer>(),
            watchAdsAchievementMinCityLevel: 1
        );
        int offers = 0;
        gift.OnBecameAvailable += () => offers++; // then its button works
        gift.ShowAd(null, null);
        films.End(watched: false);
        Assert.Equal((1, true), (offers, gift.available));
        // Watched to its end, the film takes the gift away without another event, so the count of
        // offers stays at 1.
        gift.ShowAd(null, null);
        films.End(watched: true);
        Assert.Equal((1, false), (offers, gift.available));
    }

    /// <summary>
    /// A provider whose film lasts until the test calls End. It is ready at any time, so a refusal
    /// comes from the controllers.
    /// </summary>
    private sealed class Films : IAdsProvider
    {
        public event Action? OnAdRewarded;
        public event Action? OnAdClosed;

        public bool IsReady(Placement placement) => true;

        public void End(bool watched)
        {
            // The reward is told before the closing, as DummyAdsProvider does it: whoever answers
            // at the closing has to know by then whether the film was watched.
            if (watched)
                OnAdRewarded?.Invoke();
            OnAdClosed?.Invoke();
        }

        public void ShowReadyAds(Placement placement) { }

        public void RequestNewAds() { }
    }

    private sealed class Points : IAdsPointsProvider
    {
        /// <summary>
        /// The points stay 0, so there is no change to tell, and the empty accessors keep no
        /// subscriber.
        /// </summary>
        public event Action<int>? OnPointsAmountChanged
        {
            add { }
            remove { }
        }

        public int adsPointsTotal => 0;
    }

    private sealed class Share : IRandom<float>
    {
        public float next { get; set; }

        public float Range(float min, float max) => next;
    }

    private sealed class Dice(int value) : IRandom<int>
    {
        /// <summary>
        /// The limits are ignored: the test's number comes back whatever range is asked for.
        /// </summary>
        public int Range(int min, int max) => value;
    }
}
