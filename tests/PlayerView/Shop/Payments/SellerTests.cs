using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Shop.Payments;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.PlayerView.Shop.Payments;

public sealed class SellerTests : IDisposable
{
    private const int Noon = 1_700_049_600,
        Day = 86400;

    private readonly FreshFolder folder = new();
    private WindowlessGame game;

    public SellerTests()
    {
        game = new(folder.path, Noon);
        BuildMarket();
    }

    private ISeller seller => game.Get<ISeller>();
    private IMarketPriceProvider prices => game.Get<IMarketPriceProvider>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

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
        Assert.True(seller.BuyProduct(MarketProducts.PACK_SPRING, 0));
        game.EndFrame();
        Assert.Empty(sold);
        Stall others = new(MarketProducts.PACK_STARTER),
            stall = new(MarketProducts.PACK_SPRING),
            second = new(MarketProducts.PACK_SPRING);
        foreach (Stall one in (Stall[])[others, stall, second])
            seller.Register(one);
        Assert.Equal((0, 2, 0), (others.Delivered, stall.Delivered, second.Delivered));
        Assert.Equal([MarketProducts.PACK_SPRING, MarketProducts.PACK_SPRING], sold);
        Assert.True(seller.HasCompletedPaymentsFor(MarketProducts.PACK_SPRING));
        Assert.False(seller.BuyProduct(48, 0));
        game = Restart();
        seller.Register(stall);
        game.EndFrame();
        Assert.Equal(2, stall.Delivered);
    }

    /// <summary>
    /// One thing a day is a present, whichever it is, and one that a sale makes cheaper comes beside it. Any further one is refused, and its
    /// button says so beforehand.
    /// </summary>
    [Fact]
    public void One_thing_a_day_is_a_present()
    {
        using GameTexts texts = new();
        Stall stall = new(MarketProducts.PACK_SPRING);
        int gold = game.Get<ICurrencyRepository>().GetCurrencyAmount("res2");
        seller.Register(stall);
        Assert.Equal("Present", prices.GetMarketPrice(MarketProducts.CHEST_OF_GOLD_PRODUCT));
        Assert.Equal("", prices.GetMarketPrice(MarketProducts.CHEST_OF_GOLD_PRODUCT, 2.0));
        Assert.True(seller.BuyProduct(MarketProducts.CHEST_OF_GOLD_PRODUCT, 0));
        Assert.Equal("Tomorrow", prices.GetMarketPrice(MarketProducts.PACK_SPRING));
        Assert.Equal("shop/ID_PRESENT_TAKEN", prices.GetRefusalId(MarketProducts.PACK_SPRING, 0));
        Assert.True(seller.BuyProduct(MarketProducts.PACK_SPRING, 0));
        Assert.Equal("", prices.GetRefusalId(MarketProducts.PACK_SPRING, 1));
        Assert.True(seller.BuyProduct(MarketProducts.PACK_SPRING, 1));
        Assert.Equal("shop/ID_PRESENT_TAKEN", prices.GetRefusalId(MarketProducts.PACK_SPRING, 2));
        Assert.Equal((0, 0), (stall.Delivered, stall.Failed)); // never within the call
        game.EndFrame();
        Assert.Equal((1, 1, gold + 125), (stall.Delivered, stall.Failed, game.Get<ICurrencyRepository>().GetCurrencyAmount("res2")));

        game.clock.Pass(Day / 2);
        Assert.Equal("", prices.GetRefusalId(MarketProducts.ARENA_ENTRANCE, 0));
        bool isAsked = false;
        seller.Ask(MarketProducts.ARENA_ENTRANCE, 0, "A Climb", () => isAsked = seller.BuyProduct(MarketProducts.ARENA_ENTRANCE, 0));
        Assert.True(isAsked);
        Assert.Matches("This is today's present. Take it\\?(?s:.)*A Climb(?s:.)*until tomorrow", game.dialogs.messages[^1]);
        game.EndFrame();
        Assert.True(game.Get<ITowerStorage>().isTowerStarted);
        Assert.Equal(1, game.Get<IShopStorage>().GetPurchasedInappTotal("TowerEntrance"));
        seller.Ask(MarketProducts.ARENA_ENTRANCE, 0, "A Climb", static () => Assert.Fail("This isn't asked twice a day."));
    }

    [Fact]
    public void Nothing_is_handed_out_before_the_market_stands()
    {
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Market", 0);
        Stall stall = new(MarketProducts.PACK_SPRING);
        seller.Register(stall);
        Assert.Equal("shop/ID_PRESENTS_NO_MARKET", prices.GetRefusalId(MarketProducts.PACK_SPRING, 0));
        Assert.True(seller.BuyProduct(MarketProducts.PACK_SPRING, 0));
        game.EndFrame();
        Assert.Equal((0, 1), (stall.Delivered, stall.Failed));
    }

    /// <summary>The game may be loaded anew while a payment is on its way. The goods must still arrive exactly once.</summary>
    [Fact]
    public void A_payment_on_its_way_survives_a_reload()
    {
        seller.BuyProduct(MarketProducts.PACK_SPRING, 0);
        game.Get<IMarketService>().Connect(null);
        Stall stall = new(MarketProducts.PACK_SPRING);
        seller.Register(stall);
        game.EndFrame();
        Assert.Equal(1, stall.Delivered);
    }

    /// <summary>A player may have paid in an earlier version, whose store had prices. That isn't today's present.</summary>
    [Fact]
    public void What_was_paid_before_there_were_presents_arrives()
    {
        game.Get<IPreferences>().SetText("PaymentTransaction", "17-com.velmora.viruzurive.chest.of.gold.d2");
        int gold = game.Get<ICurrencyRepository>().GetCurrencyAmount("res2");
        game = Restart();
        Assert.Equal(gold + 125, game.Get<ICurrencyRepository>().GetCurrencyAmount("res2"));
        Assert.Equal("", game.Get<IPreferences>().GetText("PaymentTransaction"));
        Assert.Equal("", prices.GetRefusalId(MarketProducts.CHEST_OF_GOLD_PRODUCT, 0));
    }

    [Fact]
    public void A_payment_for_what_the_game_has_no_more_is_told_once_and_kept()
    {
        game.Get<IPreferences>().SetText("PaymentTransaction", "17-com.velmora.viruzurive.pack.autumn");
        for (int start = 0; start < 2; start++)
        {
            game = Restart();
            bool goesOn = false;
            game.dialogs.messages.Clear();
            game.Get<UndeliveredPayments>().Tell(() => goesOn = true);
            Assert.True(goesOn);
            Assert.Equal(start == 0 ? ["shop/ID_PAYMENT_WITHOUT_PRODUCT"] : [], game.dialogs.messages);
            Assert.Single(game.Get<Seller>().waitingPayments);
        }
    }

    private void BuildMarket()
    {
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Market", 1);
        game.EndFrame();
    }

    private WindowlessGame Restart()
    {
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
