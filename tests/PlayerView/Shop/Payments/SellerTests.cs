/*
 * Tests the seller in a windowless game whose store asks for days of waiting instead of money. A
 * purchase closes the store for some days, and its payment goes to a registered listener that
 * supports the product, here often a counting Stall. Some tests work on the price text or on
 * NextPresent alone. Others write a payment into the preferences or restart the game on the same
 * folder, to see that payments are neither lost nor delivered twice.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Shop.Payments;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Shop.Payments;

public sealed class SellerTests : IDisposable
{
    /// <summary>
    /// Noon lies exactly half a day after a multiple of Day, so Noon + Day / 2 is the next
    /// midnight. The tests of closing times rely on that.
    /// </summary>
    private const int Noon = 1_700_049_600,
        Day = 86400;

    private readonly FreshFolder folder = new();
    private WindowlessGame game;

    public SellerTests() => game = new(folder.path, Noon);

    /// <summary>
    /// Looked up at each use, because Restart replaces the game and a kept seller would belong to
    /// the old one.
    /// </summary>
    private ISeller seller => game.Get<ISeller>();
    private IMarketPriceProvider prices => game.Get<IMarketPriceProvider>();

    public void Dispose()
    {
        // The game goes first, as it works in the folder.
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// With a multiplier of 1 the number keeps its own writing and only the currency moves behind
    /// it. Any other multiplier gives a price ending in .99 rather than the bare product: 4.99 ×
    /// 1.5 is 7.485 and shows as 6.99, 1234 × 2 is 2468 and shows as 2549.99. Either comma or point
    /// may be the decimal sign, and a text without a number stays as it is.
    /// </summary>
    [Theory]
    [InlineData("$4.99", 1, "4.99 $")]
    [InlineData("0.99 $", 1, "0.99 $")]
    [InlineData("$4.99", 1.5, "6.99 $")]
    [InlineData("$1,234.56", 1, "1,234.56 $")]
    [InlineData("1.234,56 €", 1.5, "1949.99 €")]
    [InlineData("1 234 руб.", 2, "2549.99 руб.")]
    [InlineData("80 kr.", 1.5, "99.99 kr.")]
    [InlineData("Present", 1, "Present")]
    public void Prices_are_a_number_and_its_currency(string price, double multiplier, string shown) =>
        Assert.Equal(shown, MarketPrice.Of(price, multiplier));

    /// <summary>
    /// A payment waits until the stall that sells the product has registered, and is handed to it once. A discounted variant counts as the
    /// same product.
    /// </summary>
    [Fact]
    public void A_payment_reaches_who_sells_it_even_if_he_comes_later()
    {
        List<int> sold = [];
        seller.OnProductBought += sold.Add;
        Assert.True(seller.BuyProduct(MarketProducts.PACK_SPRING, 2));
        // The first present closes the store. Without these days the second purchase would end as
        // a failed payment.
        game.clock.Pass(2 * Day);
        Assert.True(seller.BuyProduct(MarketProducts.PACK_SPRING, 0));
        game.EndFrame();
        Assert.Empty(sold);
        Stall others = new(MarketProducts.PACK_STARTER),
            stall = new(MarketProducts.PACK_SPRING),
            second = new(MarketProducts.PACK_SPRING);
        foreach (Stall one in (Stall[])[others, stall, second])
            seller.Register(one);
        // Both payments are delivered while stall registers, without a frame in between. The one
        // before it doesn't sell the pack, and the one after it finds nothing left.
        Assert.Equal((0, 2, 0), (others.Delivered, stall.Delivered, second.Delivered));
        Assert.Equal([MarketProducts.PACK_SPRING, MarketProducts.PACK_SPRING], sold);
        Assert.True(seller.HasCompletedPaymentsFor(MarketProducts.PACK_SPRING));
        // The count is the first index past the end of the list.
        Assert.False(seller.BuyProduct(MarketProducts.productsList.Count, 0));
        game = Restart();
        // The same object goes to the new game and keeps its counter, so a payment delivered again
        // would make it 3.
        seller.Register(stall);
        game.EndFrame();
        Assert.Equal(2, stall.Delivered);
    }

    /// <summary>The store takes days in place of dollars. While it is closed, nothing comes from it, and all its prices say for how long.</summary>
    [Fact]
    public void A_present_costs_as_many_days_as_others_ask_dollars()
    {
        using GameTexts texts = new();
        Stall stall = new(MarketProducts.PACK_SPRING);
        int gold = game.Get<ICurrencyRepository>().GetCurrencyAmount("res2");
        seller.Register(stall);
        Assert.Equal("1 day", prices.GetMarketPrice(MarketProducts.PILE_OF_GOLD_PRODUCT));
        Assert.Equal("6 days", prices.GetMarketPrice(MarketProducts.CHEST_OF_GOLD_PRODUCT));
        Assert.Equal("5 days", prices.GetMarketPrice(MarketProducts.CHEST_OF_GOLD_PRODUCT, 1)); // a sale
        // The int above picks a sale variant, while this double multiplies: 6 days × 2.0 are 12.
        Assert.Equal("12 days", prices.GetMarketPrice(MarketProducts.CHEST_OF_GOLD_PRODUCT, 2.0));
        // The question is answered with yes at once, so the chest has been bought when the next
        // lines run.
        seller.Ask(MarketProducts.CHEST_OF_GOLD_PRODUCT, 0, "A Cart", () => seller.BuyProduct(MarketProducts.CHEST_OF_GOLD_PRODUCT, 0));
        Assert.Matches("The next one comes in 6 days\\. Take it\\?(?s:.)*A Cart", game.dialogs.messages[^1]);

        Assert.Equal(("In 6 days", "shop/ID_PRESENT_TAKEN"), (prices.GetMarketPrice(MarketProducts.PACK_SPRING), prices.refusalId));
        // True even though the store is closed. The refusal arrives at the end of the frame as a
        // failed payment, together with the 125 gold from the chest.
        Assert.True(seller.BuyProduct(MarketProducts.PACK_SPRING, 1));
        Assert.Equal((0, 0), (stall.Delivered, stall.Failed)); // never within the call
        game.EndFrame();
        Assert.Equal((0, 1, gold + 125), (stall.Delivered, stall.Failed, game.Get<ICurrencyRepository>().GetCurrencyAmount("res2")));

        game.clock.Pass(5 * Day);
        Assert.Equal("Tomorrow", prices.GetMarketPrice(MarketProducts.PACK_SPRING));
        seller.Ask(MarketProducts.ARENA_ENTRANCE, 0, "A Climb", static () => Assert.Fail("The store is closed."));
        // The store opens at midnight, not a full 6 days after the purchase: noon plus 5.5 days is
        // enough.
        game.clock.Pass(Day / 2);
        Assert.Equal(("3 days", ""), (prices.GetMarketPrice(MarketProducts.PACK_SPRING), prices.refusalId));
        Assert.True(seller.BuyProduct(MarketProducts.ARENA_ENTRANCE, 0));
        game.EndFrame();
        Assert.True(game.Get<ITowerStorage>().isTowerStarted);
        Assert.Equal(1, game.Get<IShopStorage>().GetPurchasedInappTotal("TowerEntrance"));
    }

    [Fact]
    public void A_clock_that_is_set_back_opens_no_store()
    {
        SetClock clock = new(Noon);
        NextPresent next = new(game.Get<IPreferences>(), clock);
        next.Take(MarketProducts.productsList[MarketProducts.PILE_OF_GOLD_PRODUCT]);
        // The same moment, the day before, three days before, and the last second before midnight.
        // The order matters, as the clock stays at the last one and the next assertion counts the
        // single second that remains.
        Assert.All((int[])[0, -Day / 2 - 1, -3 * Day, Day / 2 - 1], passed =>
        {
            clock.Set(Noon + passed);
            Assert.True(next.daysLeft > 0);
        });
        Assert.Equal(1, next.secondsLeft);
        clock.Pass(1);
        Assert.Equal((0, 0), (next.daysLeft, next.secondsLeft));
    }

    /// <summary>The game's time was a year ahead, and he starts over: the new profile's time is the right one.</summary>
    [Fact]
    public void Nobody_waits_for_a_day_of_an_earlier_profile()
    {
        SetClock clock = new(Noon + 300 * Day);
        NextPresent next = new(game.Get<IPreferences>(), clock);
        next.Take(MarketProducts.productsList[MarketProducts.CHEST_OF_GOLD_PRODUCT]);
        Assert.Equal(6, next.daysLeft);
        // Going back 300 days opens the store, although going back three days in the test above
        // does not.
        clock.Set(Noon);
        Assert.Equal((0, 0), (next.daysLeft, next.secondsLeft));
    }

    /// <summary>The game may be loaded anew while a payment is on its way. The goods must still arrive exactly once.</summary>
    [Fact]
    public void A_payment_on_its_way_survives_a_reload()
    {
        seller.BuyProduct(MarketProducts.PACK_SPRING, 0);
        // Connects the market a second time before the frame's end, when the payment has not
        // reached anyone yet.
        game.Get<IMarketService>().Connect(null);
        Stall stall = new(MarketProducts.PACK_SPRING);
        seller.Register(stall);
        game.EndFrame();
        Assert.Equal(1, stall.Delivered);
    }

    /// <summary>A player may have paid in an earlier version, whose store had prices. That closes nothing.</summary>
    [Fact]
    public void What_was_paid_before_there_were_presents_arrives()
    {
        game.Get<IPreferences>().SetText("PaymentTransaction", "17-com.velmora.viruzurive.chest.of.gold.d2");
        int gold = game.Get<ICurrencyRepository>().GetCurrencyAmount("res2");
        game = Restart();
        // The 125 gold come from the game's own listener, as no Stall is registered here. The
        // ending .d2 still counts as the chest.
        Assert.Equal(gold + 125, game.Get<ICurrencyRepository>().GetCurrencyAmount("res2"));
        Assert.Equal("", game.Get<IPreferences>().GetText("PaymentTransaction"));
        Assert.Equal("", prices.refusalId);
    }

    [Fact]
    public void A_payment_for_what_the_game_has_no_more_is_kept()
    {
        const string Autumn = "17-com.velmora.viruzurive.pack.autumn";

        game.Get<IPreferences>().SetText("PaymentTransaction", Autumn);
        // Two starts, since a payment nobody takes must also outlast the start that found it.
        for (int start = 0; start < 2; start++)
        {
            game = Restart();
            game.EndFrame();
            Assert.Equal(Autumn, game.Get<IPreferences>().GetText("PaymentTransaction"));
        }
    }

    private WindowlessGame Restart()
    {
        // Ends the frame first, so that the next game finds in the folder what this one has done.
        // The new clock starts at Noon again however much time has passed, and the caller must
        // store the result, as the old game is disposed.
        game.EndFrame();
        game.Dispose();
        return new(folder.path, Noon);
    }

    private sealed class Stall(params int[] products) : IPurchaseEventsListener
    {
        public int Delivered { get; private set; }
        public int Failed { get; private set; }

        public bool IsProductSupported(int productIndex) => products.Contains(productIndex);

        public void OnProductBought(int productIndex) => Delivered++;

        public void OnProductPaymentFailed(int productIndex) => Failed++;
    }
}
