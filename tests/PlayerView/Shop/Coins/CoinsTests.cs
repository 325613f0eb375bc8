/*
 * Buys packs of gold in a game without a window and checks how much arrives, with and without
 * doubling, and how sales and rival discounts show. Each test has its own folder and game, with
 * the market built. Buy returns the change of the purse, so the expected numbers are what a
 * purchase brought or cost. The test of two discounts builds its own provider and starts them by
 * hand through Trigger.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Coins;

namespace Viruzurive.Tests.PlayerView.Shop.Coins;

public sealed class CoinsTests : IDisposable
{
    private const int Now = 1_700_049_600,
        Day = 86400;

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    public CoinsTests()
    {
        game = new(folder.path, Now);
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Market", 1);
    }

    private ICoinsModel coins => game.Get<ICoinsModel>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>A parcel that is bought doubles the gold of a whole day, but not the silver that gold buys.</summary>
    [Fact]
    public void Gold_is_doubled_for_a_day_after_a_parcel()
    {
        Assert.Equal(125, Buy("GOLD_CART"));
        Assert.True(game.Get<IShopStorage>().vipShopUnlocked);
        game.clock.Pass(6 * Day);
        // Reports a parcel as bought without going through a payment, which is enough to start the
        // doubling: 125 becomes 250.
        game.Get<ISeller>().NotifyProductPurchased(MarketProducts.MAP1_PACK);
        Assert.Equal(250, Buy("GOLD_CART"));
        // Silver is paid for with gold, so the purse of gold shrinks by the usual 5 even while
        // gold is doubled.
        Assert.Equal(-5, Buy("SILVER_POCKET"));
        Assert.Equal(550, game.Get<ICurrencyRepository>().GetCurrencyAmount("res1"));
        game.clock.Pass(6 * Day);
        Assert.Equal(125, Buy("GOLD_CART"));
    }

    /// <summary>The parcel closes the store. Whoever looks in on the day on which it opens, however late, still gets the doubled gold.</summary>
    [Fact]
    public void Doubled_gold_waits_for_the_next_present()
    {
        const int Hour = 3600;

        game.Get<IShopStorage>().SetPackUnlocked("ID_SUMMER_PACK");
        game.Get<IPacksProvider>().BuyPack("ID_SUMMER_PACK", 0);
        game.EndFrame();
        // The store is closed after the parcel, so the click brings nothing.
        Assert.Equal(0, Buy("GOLD_CART"));
        // Waits until the store opens and 23 hours more, which is still within the day of its
        // opening.
        game.clock.Pass(game.Get<IMarketPriceProvider>().secondsToWait + 23 * Hour);
        Assert.Equal(250, Buy("GOLD_CART"));
        game.clock.Pass(6 * Day);
        Assert.Equal(125, Buy("GOLD_CART"));
    }

    [Fact]
    public void Whoever_thinks_until_gold_is_no_longer_doubled_is_asked_anew()
    {
        game.Get<ISeller>().NotifyProductPurchased(MarketProducts.MAP1_PACK);
        // The first question offers doubled gold, and the day is over before it is answered. The
        // purchase must then bring 125 and not the 250 that was first shown.
        game.dialogs.meanwhile = () => game.clock.Pass(Day);
        Assert.Equal(125, Buy("GOLD_CART"));
        // One question for each amount. The second click in Buy must not add a third.
        Assert.Equal(2, game.dialogs.messages.Count(static text => text.EndsWith("ID_PRESENT_QUESTION", StringComparison.Ordinal)));
    }

    /// <summary>Of two discounts the better one runs, and of equal ones the longer.</summary>
    [Theory]
    [InlineData(2, 3600, 3, 60, 3)]
    [InlineData(3, 3600, 2, 7200, 3)]
    [InlineData(2, 3600, 2, 7200, 2)]
    public void One_discount_runs_at_a_time(int firstBonus, int firstDuration, int secondBonus, int secondDuration, int left)
    {
        using Trigger first = new(),
            second = new();
        // A provider apart from the game's own holds just the two discounts of the case.
        CoinsPacksDiscountProvider provider = new(game.Get<IShopStorage>(), game.clock, game.Get<IMarketPriceProvider>());
        provider.AddDiscount(new CoinsPacksDiscount("first", firstBonus, firstDuration, first));
        provider.AddDiscount(new CoinsPacksDiscount("second", secondBonus, secondDuration, second));
        // With nothing running the bonus is 1, which multiplies without changing anything, and the
        // end is 0.
        Assert.Equal((1, 0), (provider.activeDiscountBonus, provider.activeDiscountEndTime));
        first.Fire();
        game.clock.Pass(100);
        second.Fire();
        Assert.Equal(left, provider.activeDiscountBonus);
        // When the second fires, the first has 100 seconds less to run. With equal bonuses 7200 is
        // compared with 3500 and wins; a bonus of 3 beats 2 even with 60 seconds against 3500.
        bool secondRuns = secondBonus > firstBonus || secondBonus == firstBonus && secondDuration > firstDuration - 100;
        // The winner keeps its own end: the second counts from now, the first from 100 seconds
        // ago. The loser neither shortens nor lengthens it.
        Assert.Equal(
            secondRuns ? game.clock.gameTime + secondDuration : game.clock.gameTime - 100 + firstDuration,
            provider.activeDiscountEndTime
        );
    }

    [Theory]
    [InlineData("GOLD_CART", true, 125)]
    [InlineData("GOLD_SOCK", true, 45)]
    [InlineData("GOLD_HANDFUL", false, 10)] // the store has no cheaper variant of it
    public void A_sale_is_shown_where_the_store_has_a_cheaper_variant(string pack, bool isShown, int gold)
    {
        // The sale concerns the price alone: the cart brings 125 with it as it does without.
        coins.AddSale(pack, 1);
        Assert.Equal(isShown, coins.GetPackInfoBy(pack)!.sale is not null);
        Assert.Equal(gold, Buy(pack));
    }

    /// <returns>The gold that the purchase has brought.</returns>
    private int Buy(string pack)
    {
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        int before = purse.GetCurrencyAmount("res2");
        coins.Buy(pack);
        coins.Buy(pack == "GOLD_CART" ? pack : ""); // it is on its way already
        // The gold comes some time after the click, so the world has to move on before the purse
        // is counted again.
        game.world.Step(5.1f, draws: false);
        return purse.GetCurrencyAmount("res2") - before;
    }

    /// <summary>
    /// A discount's trigger that the test fires itself. Without a listener Fire does nothing, and
    /// Release drops whoever listens.
    /// </summary>
    private sealed class Trigger : ICoinsPacksDiscountActivationTrigger, IDisposable
    {
        public event Action? OnActivated;

        public void Fire() => OnActivated?.Invoke();

        public void Release() => OnActivated = null;

        public void Dispose() => Release();
    }
}
