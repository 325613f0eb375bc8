/*
 * Checks when parcels are unlocked, how they are paid for and what they deliver, in a windowless
 * game without views. Tests bring about the conditions through the city, the storages and the
 * seller, then read the state from the packs provider or from its events. A payment is answered
 * only when the world is stepped, so tests can act between the purchase and its answer. Restart
 * puts a new game on the same folder, to see what was kept and what is noticed only at the start.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class PacksTests : IDisposable
{
    /// <summary>
    /// Twelve o'clock UTC, in Unix seconds.
    /// </summary>
    private const int Noon = 1_700_049_600;
    /// <summary>
    /// Seconds of game time to step so that a running payment has surely been answered.
    /// </summary>
    private const float LongestAnswer = 5.1f;

    private readonly FreshFolder folder = new();
    private WindowlessGame game;

    public PacksTests()
    {
        game = new(folder.path, Noon, isDevelopment: true);
    }

    /// <summary>
    /// Fetched anew at each use, because Restart replaces the game and an older reference would
    /// belong to the disposed one.
    /// </summary>
    private IPacksProvider packs => game.Get<IPacksProvider>();
    /// <summary>
    /// Cuts three characters from the front and five from the end, so "ID_STARTER_PACK" becomes
    /// "STARTER". The order is the provider's own.
    /// </summary>
    private string Unlocked => string.Join(' ', packs.unlockedPacks.Select(pack => pack.id[3..^5]));

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Each_parcel_comes_at_its_moment_and_the_latest_is_the_highest()
    {
        List<string> told = [];
        // Listens to the first game only. The subscription doesn't outlive Restart, so later
        // parcels are read from Unlocked.
        packs.OnPackUnlocked += pack => told.Add(pack.id);
        Assert.Equal("", Unlocked);
        Build("Heal");
        // A building alone brings nothing. It has to be the market.
        Assert.Empty(told);
        Build("Market");
        Assert.Equal(["ID_STARTER_PACK"], told);
        foreach (string hero in (string[])["WREN", "ALDOUS", "IRIAM", "MOSSBACK"])
            game.Get<IHeroesStorage>().SetHeroLevel(hero, 30);
        game.Get<ISeller>().NotifyProductPurchased(MarketProducts.PILE_OF_GOLD_PRODUCT);

        game.Get<IWarmodeStorage>().SetProvinceBelongToUser(6, true);
        Restart(); // provinces are looked at after each battle
        // Kept as text before the state changes again, because Unlocked is worked out anew at each
        // reading.
        string first = Unlocked;
        game.Get<IWarmodeStorage>().currentChapter = 2;
        Restart();
        string third = Unlocked;
        game.Get<IWarmodeStorage>().SetLastLostBattleProvinceId(4);
        Restart();
        Assert.Equal(
            ["EARTH AIR SPRING STARTER", "EARTH AIR SPRING SUMMER WINTER STARTER", "EARTH FALL AIR SPRING SUMMER WINTER STARTER"],
            [first, third, Unlocked]
        );
        // No two parcels may share a place in the order, or the latest couldn't be told.
        Assert.Equal(
            packs.unlockedPacks.Count(),
            packs.unlockedPacks.Select(pack => packs.GetPackUnlockedOrder(pack.id)).Distinct().Count()
        );
        // The fall parcel came last and has the highest number, although the list above puts it
        // second. The order of the list isn't the order of unlocking.
        Assert.Equal("ID_FALL_PACK", packs.unlockedPacks.MaxBy(pack => packs.GetPackUnlockedOrder(pack.id))!.id);
    }

    /// <summary>The parcel holds bottled wind, 2000 silver and 40 gold, and is sold three times.</summary>
    [Fact]
    public void A_parcel_is_sold_as_often_as_it_says()
    {
        Build("Market");
        game.Get<IShopStorage>().SetPackUnlocked("ID_AIR_PACK");
        ICurrencyRepository wallet = game.Get<ICurrencyRepository>();
        List<string> told = [];
        packs.OnPackPurchasingStateChanged += (_, running) => told.Add($"paying {running}");
        packs.OnPackApplied += (_, locked) => told.Add($"gone {locked}");
        int silver = wallet.GetCurrencyAmount("res1");
        // Four attempts at a parcel that is sold three times. The fourth must change nothing, so
        // the silver stops at 6000 above the start.
        for (int bought = 1; bought < 5; bought++)
        {
            packs.BuyPack("ID_AIR_PACK", 0);
            packs.BuyPack("ID_AIR_PACK", 0); // impatience pays nothing twice
            game.world.Step(LongestAnswer, draws: false);
            Assert.Equal(silver + 2000 * Math.Min(bought, 3), wallet.GetCurrencyAmount("res1"));
        }
        // One "paying" for each sale shows that neither the second click nor the fourth attempt
        // began a payment. Only the third sale locks the parcel.
        Assert.Equal(["paying True", "gone False", "paying True", "gone False", "paying True", "gone True"], told);
        Assert.False(game.Get<IShopStorage>().vipShopUnlocked); // for the album, gold has to come by itself
        Assert.Equal("STARTER", Unlocked);
        // A parcel that is used up must not be unlocked again at the next start.
        Restart();
        Assert.Equal("STARTER", Unlocked);
    }

    [Fact]
    public void Whoever_has_failed_to_pay_may_try_again()
    {
        Build("Market");
        packs.BuyPack("ID_STARTER_PACK", 0);
        // The world hasn't been stepped, so the payment is still open and can be made to fail by
        // hand.
        Assert.True(game.Get<IShopStorage>().IsPackPaymentRunning("ID_STARTER_PACK"));
        ((IPurchaseEventsListener)packs).OnProductPaymentFailed(MarketProducts.PACK_STARTER);
        Assert.False(game.Get<IShopStorage>().IsPackPaymentRunning("ID_STARTER_PACK"));
    }

    /// <summary>A followed link brings the last parcel of its kind while the player still pays for it.</summary>
    [Fact]
    public void What_is_paid_comes_even_if_the_last_one_has_been_given_away()
    {
        Build("Market");
        game.Get<IShopStorage>().SetPackUnlocked("ID_SPRING_PACK");
        packs.BuyPack("ID_SPRING_PACK", 0);
        // Uses up the parcel before the payment is answered. The step below then completes a
        // purchase of something no longer on sale, and its chest must come as well.
        packs.ApplyPack("ID_SPRING_PACK", notifyPurchasing: true);
        game.world.Step(LongestAnswer, draws: false);
        Assert.Equal(2, game.Get<ILootboxesRepository>().pendingLootboxesTotal);
    }

    [Fact]
    public void A_coat_in_a_parcel_is_earned_with_it()
    {
        Build("Market");
        game.Get<IShopStorage>().SetPackUnlocked("ID_SUMMER_PACK");
        // The task is taken once and asked twice, so it has to follow the purchase by itself.
        IHeroSkinTask coat = game.Get<IHeroSkinModel>().FindTaskById("CORVIN_AT_THE_MARKET")!;
        Assert.False(coat.isCompleted);
        packs.BuyPack("ID_SUMMER_PACK", 0);
        game.world.Step(LongestAnswer, draws: false);
        Assert.True(coat.isCompleted);
    }

    /// <summary>
    /// Goes through the city's own calls instead of writing the grade to the storage. The parcels
    /// are told of it at once, without a step of the world.
    /// </summary>
    private void Build(string house)
    {
        ICityBuildingStructure town = game.Get<ICityBuildingStructure>();
        town.UpgradeBuildingLevel(house);
        town.InterruptBuildingUpgrade(house);
    }

    /// <summary>
    /// What isn't in the folder is lost here, along with event subscriptions and services that a
    /// test still holds.
    /// </summary>
    private void Restart()
    {
        game.EndFrame();
        game.Dispose();
        game = new(folder.path, Noon, isDevelopment: true);
    }
}
