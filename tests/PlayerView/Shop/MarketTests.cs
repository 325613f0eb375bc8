/*
 * Checks the stall of chests: when free ones come, what the others cost and when nothing may be
 * paid. Where windows and labels matter, Enter starts a full game and waits in town. The waiting
 * times are checked on a PremiumChestsRepository of its own with a clock set by hand, and the
 * reminders in a game without a window. Level and Permission answer for the town's level and for
 * the leave to send reminders.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Shop.Chests;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class MarketTests
{
    /// <summary>
    /// The wait for the next free chest in seconds, four hours. The game's time goes on while a
    /// test runs, so the tests accept a range just below it.
    /// </summary>
    private const int FreeEvery = 14400;

    [Fact]
    public void A_free_chest_comes_once_and_the_others_cost_gold()
    {
        using FreshFolder folder = new();
        using (GameStage game = Enter(folder))
        {
            ChestsShopModel market = game.Services.Require<ChestsShopModel>();
            ILootboxStatistics opened = game.Services.Require<ILootboxStatistics>();
            ICurrencyRepository wallet = game.Services.Require<ICurrencyRepository>();
            // The waiting free chest is the one event, and it is gone once the chest has been
            // opened.
            Assert.Equal(1, market.eventsTotal);
            game.Services.Require<IChestsShopController>().Activate();
            game.Click("shop/ID_OPEN_CHEST");
            game.RunUntil(() => opened.chestsOpened == 1);
            Assert.Equal(0, market.eventsTotal);
            Assert.InRange(market.timeToFreeChestUnlock, FreeEvery - 60, FreeEvery);
            // Its button still answers: the next one comes later.
            game.Stage.world.scenes.FindObject("WOOD_CHEST")!.Get<PremiumChestPanel>().buyButton.Click();
            // The click brings a message and no chest, so the count of opened chests stays at 1.
            game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().topWidget is MessageDialog);
            Assert.Equal(1, opened.chestsOpened);

            // Read only now, because the free chest may have brought gold.
            int gold = wallet.GetCurrencyAmount("res2");
            market.OpenChest("IRON_CHEST");
            Assert.Equal(
                (gold - 15, 2, 1),
                (
                    wallet.GetCurrencyAmount("res2"),
                    opened.chestsOpened,
                    game.Services.Require<ILootboxesStorage>().GetPurchasedLootboxesTotal("IRON_CHEST")
                )
            );
            game.Run(.1f);
        }
        using GameStage again = Enter(folder);
        // The second game reads the same folder and must go on with the wait that the first began.
        // The range is wider, as closing and starting take time too.
        Assert.InRange(again.Services.Require<ChestsShopModel>().timeToFreeChestUnlock, FreeEvery - 600, FreeEvery);
    }

    [Fact]
    public void A_price_is_red_for_as_long_as_the_purse_holds_too_little()
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder);
        ICurrencyRepository wallet = game.Services.Require<ICurrencyRepository>();
        game.Services.Require<IChestsShopController>().Activate();
        game.Run(.5f);
        // Found once and kept: the same label has to change with the purse while the window stays
        // open.
        Label price = game.Stage.world.scenes.FindAll<PremiumChestPanel>().First(panel => panel.sceneObject.name == "IRON_CHEST").price;
        Assert.Equal("15", price.text);
        // Leaves 14, one less than the chest costs. "gold" and "res2" reach the same purse.
        wallet.PayBill(UniversalBill.Of("gold", wallet.GetCurrencyAmount("res2") - 14));
        Assert.Equal("<color=#B3261E>15</color>", price.text);
        // One more makes exactly 15, which is enough, so the colour has to go.
        wallet.AddIncome(UniversalIncome.Of("res2", 1), notify: true, playSound: false);
        Assert.Equal("15", price.text);
    }

    [Fact]
    public void Each_free_chest_comes_again_after_its_own_time()
    {
        SetClock clock = new(start: 100_000);
        ShopStorage storage = new(new Dictionary<string, string>(), new LocalDisk(new EmptyPreferences()));
        PremiumChestsRepository chests = new(clock, storage);
        chests.SetCityLevelProvider(new Level(9));
        chests.AddChest(new PremiumChest(new PremiumChestParameters("A", PremiumChestType.Free, restoreTime: 50)));
        // Zero means that a chest is ready, and -1 that there is none of the kind to wait for.
        Assert.Equal((0, -1), (chests.GetFreeChestCooldown(), chests.GetAdsChestCooldown()));
        // The town has level 9 and this chest needs 10, so it counts as absent until the level is
        // changed below, even though a time is stored for it.
        chests.AddChest(new PremiumChest(new PremiumChestParameters("B", PremiumChestType.Ads, restoreTime: 70, unlockCityLevel: 10)));
        storage.freeChestTakenTime = storage.adsChestTakenTime = 100_000;
        Assert.Equal((50, -1), (chests.GetFreeChestCooldown(), chests.GetAdsChestCooldown()));
        chests.SetCityLevelProvider(new Level(10));
        // Both were taken at 100_000, and each wait runs by itself: 49 seconds later 50 - 49 = 1
        // and 70 - 49 = 21 are left. Once over, a wait stays at 0 and doesn't fall below: at
        // 100_070 the free chest would otherwise stand at -20.
        foreach ((int time, int free, int film) in ((int, int, int)[])[(100_049, 1, 21), (100_050, 0, 20), (100_070, 0, 0)])
        {
            clock.Set(time);
            Assert.Equal((time, free, film), (time, chests.GetFreeChestCooldown(), chests.GetAdsChestCooldown()));
        }
    }

    [Fact]
    public void Reminders_are_offered_with_the_first_free_chest()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_049_600);
        Permission permission = new();
        // Registered before the town is entered, so that what is made there can find it.
        game.services.Register(permission, GameData.Common);
        game.EnterTown();
        game.Get<ChestsShopModel>().OpenChest("WOOD_CHEST");
        game.EndFrame();
        Assert.Equal(1, permission.asked);
    }

    [Fact]
    public void Nobody_pays_for_what_he_has()
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder);
        IInventoryRepository things = game.Services.Require<IInventoryRepository>();
        ICurrencyRepository wallet = game.Services.Require<ICurrencyRepository>();
        IInventoryStorage kept = game.Services.Require<IInventoryStorage>();
        // Raises each thing that the chest can hold to its highest level, so that the chest has
        // nothing left to give.
        foreach (string id in game.Services.Require<ILootboxesRepository>().GetLootbox("IRON_CHEST").contentInfo.possibleInventoriesIds)
            kept.SetInventoryLevel(id, things.GetInventory(id)!.levelsTotal);
        int gold = wallet.GetCurrencyAmount("res2");
        game.Services.Require<ChestsShopModel>().OpenChest("IRON_CHEST");
        game.Run(.5f);
        Assert.Equal(gold, wallet.GetCurrencyAmount("res2"));
        // The purchase is refused with a message to confirm, rather than in silence.
        Assert.NotEmpty(game.Stage.FindButtons("ui/ID_OK"));
    }

    [Fact]
    public void The_guilds_chest_says_open_to_members_alone()
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder, static preferences =>
        {
            foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN", "MOREL"])
                preferences.SetInMap("collection_heroes", hero + "_LVL", "20");
        });
        game.Services.Require<IChestsShopController>().Activate();
        game.Run(.5f);
        PremiumChestPanel guild = game
            .Stage.world.scenes.FindAll<PremiumChestPanel>()
            .First(panel => panel.sceneObject.name == "GUILD_CHEST");
        Assert.Equal("guild/ID_JOIN", guild.openButtonActionLabel.key);
        // The panel is already on the screen, so its label has to follow the membership each time
        // it changes, in both directions.
        game.Services.Require<IBattlePassStorage>().guildPassActivated = true;
        Assert.Equal("shop/ID_OPEN_CHEST", guild.openButtonActionLabel.key);
        game.Services.Require<IBattlePassStorage>().guildPassActivated = false; // the season is over
        Assert.Equal("guild/ID_JOIN", guild.openButtonActionLabel.key);
    }

    /// <summary>
    /// Returns once the town has loaded and run for a moment; the caller has to dispose of the
    /// game. What is to be in the preferences at the start goes into before. Entering the same
    /// folder a second time continues the first game.
    /// </summary>
    private static GameStage Enter(FreshFolder folder, Action<IPreferences>? before = null)
    {
        GameStage game = new(folder.path, toCity: true, before: before);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(.3f);
        return game;
    }

    /// <summary>
    /// The level can't change, so listeners are dropped. A test that needs another level hands over
    /// a new one.
    /// </summary>
    private sealed record Level(int currentCityLevel) : ICityLevelProvider
    {
        public event Action<int> OnCityLevelChanged
        {
            add { }
            remove { }
        }
    }

    /// <summary>
    /// Leave is never given, so there is a reason to ask, and each request is counted.
    /// </summary>
    private sealed class Permission : INotificationAuthorizationStatus
    {
        public event Action<bool> OnNotificationAuthorizationStatusChanged
        {
            add { }
            remove { }
        }

        public int asked { get; private set; }
        public bool authorized => false;

        /// <summary>
        /// Leaves authorized as it is, so a game that asked again would be seen in the count.
        /// </summary>
        public void Authorize(string requestMessageId) => asked++;

        public void SetAuthorized(bool allowed) { }
    }
}
