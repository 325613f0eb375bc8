/*
 * Drives an OffersProvider by a clock that the tests set by hand, against the storages of a
 * windowless game. A test opens a Stall, moves the clock into or out of a slot, buys or reports a
 * payment, and looks at the active offer and at what the player owns. A second Stall over the same
 * game, or over a new game in the same folder, stands for the player who comes back. Slot n begins
 * 100 + 1000n seconds after Start, lasts 300 seconds and, when nothing is skipped, holds the offer
 * at (n + 1) modulo the length of the list.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Products;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class OffersTests : IDisposable
{
    /// <summary>
    /// Seconds. With these numbers the first slots run from 100 to 400, 1100 to 1400 and 2100 to
    /// 2400 after Start, and the times in the tests are picked from them. Changing one of them
    /// moves all those expectations.
    /// </summary>
    private const int Start = 1_700_000_000,
        First = 100,
        Period = 1000,
        Duration = 300;

    /// <summary>A number in the store for which nobody else in this small game delivers anything.</summary>
    private static readonly string Present = $"{MarketProducts.BATTLE_PASS}";

    private readonly FreshFolder folder = new();
    /// <summary>
    /// Handed to the provider only. The game gets its own start time, so setting this clock moves
    /// the offers, and it keeps its time when a test replaces the game.
    /// </summary>
    private readonly SetClock clock = new(Start);
    /// <summary>
    /// Not readonly, because a test may dispose it and start another on the same folder. Services
    /// must then be fetched again from the new game.
    /// </summary>
    private WindowlessGame game;

    public OffersTests()
    {
        game = new(folder.path, Start);
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Market", 1);
    }

    public void Dispose()
    {
        // The game goes before the folder in which it works.
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>The expected offer at each time, by its number in the list; null while the slot is empty.</summary>
    [Fact]
    public void Each_slot_has_the_next_offer_for_as_long_as_it_stands_there()
    {
        using Stall stall = Open(InGame("0"), InGame("1"), InGame("2"));
        (int At, string? Offer, int TillEnd, int TillNext)[] expected =
        [
            (0, null, 0, 100),
            (99, null, 0, 1),
            (100, null, 0, 0),
            (101, "1", 299, 999),
            (399, "1", 1, 701),
            (400, null, 0, 700),
            (1099, null, 0, 1),
            (1100, null, 0, 1000),
            (1101, "2", 299, 999),
            (1400, null, 0, 700),
            (2101, "0", 299, 999),
            (3101, "1", 299, 999),
            (5500, null, 0, 600),
            (7350, "2", 50, 750),
        ];
        // Both borders of a slot are covered. At 100 the countdown is 0 but the slot is still
        // empty, at 101 the offer stands with 299 seconds left, at 399 it has 1 second, and at 400
        // it is gone. Time 7350 lies in slot 7, which began at 7100: (7 + 1) modulo 3 gives offer
        // "2", with 7400 - 7350 = 50 seconds left and 8100 - 7350 = 750 until the next. The jumps
        // from 3101 to 5500 and 7350 show that slots nobody looked at are counted too.
        foreach ((int at, string? offer, int tillEnd, int tillNext) in expected)
        {
            clock.Set(Start + at);
            // The time is compared with itself, only so that a failure names the row.
            Assert.Equal(
                (at, offer, tillEnd, tillNext),
                (
                    at,
                    stall.offers.GetActiveOffer()?.id,
                    stall.offers.hasActiveOffer ? stall.offers.GetOfferTimeTillEnd() : 0,
                    stall.offers.timeTillNextOffer
                )
            );
        }
    }

    [Fact]
    public void Who_comes_back_finds_the_same_thing_for_the_same_time_unless_he_has_it()
    {
        string item;
        using (Stall stall = Open(Open(), Open(), Open()))
        {
            clock.Set(Start + 150);
            IOffer offer = stall.offers.GetActiveOffer()!;
            item = offer.firstProduct!.product.productId;
            Assert.Equal(item, offer.secondProduct!.product.productId); // two prices for one thing
        }
        clock.Set(Start + 200);
        using (Stall again = Open(Open(), Open(), Open()))
        {
            // The slot ends at 400, so 200 seconds are left at 200. A provider that began the
            // offer anew on opening would say 300.
            Assert.Equal((item, 200), (again.offers.GetActiveOffer()!.firstProduct!.product.productId, again.offers.GetOfferTimeTillEnd()));
            int before = game.Get<IInventoryRepository>().GetInventory(item)!.quantity;
            again.offers.BuyOffer(0);
            // The second purchase must do nothing: the count below rises by one, not by two.
            again.offers.BuyOffer(0);
            Assert.Equal((before + 1, false), (game.Get<IInventoryRepository>().GetInventory(item)!.quantity, again.offers.hasActiveOffer));
        }
        using Stall last = Open(Open(), Open(), Open());
        // Still inside the slot from 100 to 400, so it is the purchase and not the time that keeps
        // it empty, even for a new provider.
        clock.Pass(1);
        Assert.False(last.offers.hasActiveOffer);
        clock.Set(Start + 1101);
        Assert.NotEqual(item, last.offers.GetActiveOffer()!.firstProduct!.product.productId);
    }

    /// <summary>
    /// The player pays and closes the game, and the slot holds another offer when he comes back. He must still get what he paid for.
    /// </summary>
    [Fact]
    public void What_was_paid_comes_however_late()
    {
        // The paid offer is at index 1, because that is the one that slot 0 shows.
        OfferParameters[] offers = [Open(), Open(payment: PaymentType.RealMoney, info: Present), Open()];
        string item;
        using (Stall stall = Open(offers))
        {
            clock.Set(Start + 101);
            item = stall.offers.GetActiveOffer()!.firstProduct!.product.productId;
            stall.offers.BuyOffer(0);
            // The slot ended at 400, so without the running payment there would be no offer now.
            clock.Set(Start + 500);
            Assert.True(stall.offers.hasActiveOffer); // the payment holds it
        }
        game.EndFrame();
        game.Dispose();
        // Only what is in the folder passes to the new game. The provider opened below has to find
        // the unfinished payment there.
        game = new(folder.path, Start);
        clock.Set(Start + 2200);
        // Counted before the stall opens, because opening it is what delivers the item. Taken
        // afterwards, the count would already include it.
        int before = game.Get<IInventoryRepository>().GetInventory(item)!.quantity;
        using Stall later = Open(offers);
        // 2200 lies within the slot from 2100 to 2400, and still no offer stands there after the
        // late delivery. The -1 shows that no product is pending any more.
        Assert.Equal(
            (before + 1, false, -1),
            (
                game.Get<IInventoryRepository>().GetInventory(item)!.quantity,
                later.offers.hasActiveOffer,
                game.Get<IShopStorage>().pendingOfferProduct
            )
        );
    }

    /// <summary>The next offer comes as soon as the payment no longer holds the last one, and who comes back finds it.</summary>
    [Fact]
    public void A_payment_that_outlasts_its_offer_costs_the_next_one_nothing()
    {
        OfferParameters[] offers = [InGame("0"), Open(payment: PaymentType.RealMoney, info: Present), InGame("2")];
        using (Stall stall = Open(offers))
        {
            clock.Set(Start + 101);
            stall.offers.BuyOffer(0);
            // Inside slot 1, which belongs to offer "2", while the payment still holds offer 1.
            clock.Set(Start + 1200);
            game.EndFrame();
            // The provider needs this tick after the end of the frame to put the next offer in its
            // place.
            clock.Pass(1);
            Assert.Equal("2", stall.offers.GetActiveOffer()?.id);
        }
        using Stall again = Open(offers);
        Assert.Equal("2", again.offers.GetActiveOffer()?.id);
    }

    /// <summary>Who has paid in the browser only after the next offer had come doesn't wait until the stall sells it again.</summary>
    [Fact]
    public void What_is_paid_when_its_offer_has_gone_is_delivered()
    {
        using Stall stall = Open(InGame("0"), Chest(Present), InGame("2"));
        clock.Set(Start + 101);
        stall.offers.BuyOffer(0);
        // The payment is reported as failed first, so nothing holds the offer when its slot ends.
        stall.offers.OnProductPaymentFailed(MarketProducts.BATTLE_PASS);
        clock.Set(Start + 1101);
        int before = game.Get<ILootboxesRepository>().pendingLootboxesTotal;
        Assert.True(stall.offers.IsProductSupported(MarketProducts.BATTLE_PASS));
        stall.offers.OnProductBought(MarketProducts.BATTLE_PASS);
        // The chest arrives although slot 1 already shows offer "2", and that offer stays where it
        // is.
        Assert.Equal((before + 1, "2"), (game.Get<ILootboxesRepository>().pendingLootboxesTotal, stall.offers.GetActiveOffer()?.id));
    }

    [Fact]
    public void Who_says_yes_when_the_stall_has_gone_is_told_so_and_buys_nothing()
    {
        using Stall stall = Open(InGame("0"), Open(payment: PaymentType.RealMoney, info: Present));
        clock.Set(Start + 101);
        // Moves the time to the very end of the slot while the player is being asked, so the offer
        // is valid when BuyOffer is called and over when the answer comes.
        game.dialogs.meanwhile = () => clock.Set(Start + 400);
        stall.offers.BuyOffer(0);
        Assert.Equal(("default/ID_OFFER_OVER", false), (game.dialogs.messages[^1], game.Get<IShopStorage>().offerPaymentRunning));
    }

    /// <summary>A payment in the browser may still be completed long after the game was told that it was cancelled.</summary>
    [Fact]
    public void Who_pays_after_giving_up_gets_it_all_the_same()
    {
        using Stall stall = Open(InGame("0"), Open(payment: PaymentType.RealMoney, info: Present));
        clock.Set(Start + 101);
        string item = stall.offers.GetActiveOffer()!.firstProduct!.product.productId;
        int before = game.Get<IInventoryRepository>().GetInventory(item)!.quantity;
        stall.offers.BuyOffer(0);
        stall.offers.OnProductPaymentFailed(MarketProducts.BATTLE_PASS);
        // A failed payment delivers nothing, but the product must stay supported, or a late
        // success would find nobody to take it.
        Assert.Equal(
            (before, true),
            (game.Get<IInventoryRepository>().GetInventory(item)!.quantity, stall.offers.IsProductSupported(MarketProducts.BATTLE_PASS))
        );
        stall.offers.OnProductBought(MarketProducts.BATTLE_PASS);
        // After the delivery the product is no longer supported, so the claim is good for one
        // item.
        Assert.Equal(
            (before + 1, false, false),
            (
                game.Get<IInventoryRepository>().GetInventory(item)!.quantity,
                stall.offers.hasActiveOffer,
                stall.offers.IsProductSupported(MarketProducts.BATTLE_PASS)
            )
        );
    }

    [Fact]
    public void What_nobody_can_use_is_skipped_and_a_list_of_such_ends_the_search()
    {
        IInventoryRepository things = game.Get<IInventoryRepository>();
        // With each available item at its top level, an offer made by Open() has nothing left to
        // give.
        foreach (string id in things.availableInventories)
            game.Get<IInventoryStorage>().SetInventoryLevel(id, things.GetInventory(id)!.levelsTotal);
        using (Stall stall = Open(InGame("0"), Open(), InGame("2")))
        {
            clock.Set(Start + 101);
            // Slot 0 belongs to index 1, which can't be filled, so the search moves on to index 2.
            Assert.Equal("2", stall.offers.GetActiveOffer()!.id);
            clock.Set(Start + 1101);
            Assert.Equal("0", stall.offers.GetActiveOffer()!.id); // later slots stay shifted
        }
        using Stall empty = Open(Open(), Open());
        clock.Set(Start + 2101);
        Assert.Equal((false, false), (empty.offers.hasActiveOffer, empty.offers.hasAvailableOffers));
    }

    /// <summary>A store on the net names its prices some seconds after the game's start.</summary>
    [Theory]
    [InlineData(true)] // the other product costs silver, and stands there alone until then
    [InlineData(false)]
    public void Prices_that_come_late_complete_an_offer_and_none_is_passed_over(bool isMixed)
    {
        LateStore store = new();
        // The copy differs from the cheap product only in how it is paid, so the missing price is
        // the only thing that can hold it back.
        OfferProductParameters cheap = InGame("0").product1,
            dear = cheap with { paymentType = PaymentType.RealMoney, paymentInfo = Present };
        using Stall stall = Open(store, [InGame("0"), new("1", "shop/ID_OFFER_PLANKS", dear, isMixed ? cheap : dear), InGame("2")]);
        clock.Set(Start + 101);
        // With one priced product the offer stands there incomplete. With none the slot stays
        // empty, and offer "2" must not take its place.
        Assert.Equal(isMixed ? "1" : null, stall.offers.GetActiveOffer()?.id);
        Assert.Null(stall.offers.GetActiveOffer()?.firstProduct);
        store.hasAnswered = true;
        // The provider looks at the prices again when the clock moves on, so the answer alone
        // isn't enough.
        clock.Pass(1);
        Assert.Equal("1", stall.offers.GetActiveOffer()?.id);
        Assert.NotNull(stall.offers.GetActiveOffer()!.firstProduct);
    }

    [Fact]
    public void Everything_comes_once_before_anything_comes_again()
    {
        // The configuration lists three items, so a full round is three draws. The offers
        // themselves aren't needed here.
        OfferItemsBuffer items = new(ConfigOf([]), game.Get<IRandom<int>>(), game.Get<IInventoryRepository>(), game.Get<IPreferences>());
        string[] drawn = [.. Enumerable.Range(0, 12).Select(_ => items.GenerateProduct(PackProductType.Inventory, 1)!)];
        // The first round must bring three different items.
        Assert.All(drawn.Chunk(3).Take(1), round => Assert.Equal(3, round.Distinct().Count()));
        // Over all twelve draws no item may follow itself, also where one round meets the next.
        Assert.All(drawn.Zip(drawn.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    /// <summary>
    /// The product is fixed and no item has to be drawn for it, so such an offer can be told by its
    /// id and is there even when the player has no use for more equipment.
    /// </summary>
    private static OfferParameters InGame(string id)
    {
        OfferProductParameters product = new(
            "default/ID_RES4",
            PackProductType.TinyCoinsPack,
            "res4",
            5,
            PaymentType.InGameCurrency,
            "silver:1"
        );
        return new(id, "shop/ID_OFFER_PLANKS", product, product);
    }

    /// <summary>An offer for any piece of equipment that the player can still use.</summary>
    private static OfferParameters Open(PaymentType payment = PaymentType.InGameCurrency, string info = "silver:1")
    {
        OfferProductParameters product = new("", PackProductType.Inventory, "", 1, payment, info);
        return new("open", "shop/ID_OFFER_WARDROBE", product, product);
    }

    private static OfferParameters Chest(string marketIndex)
    {
        OfferProductParameters product = new("", PackProductType.Lootbox, "IRON_CHEST", 1, PaymentType.RealMoney, marketIndex);
        return new("chest", "shop/ID_OFFER_IRON_CHESTS", product, product);
    }

    /// <summary>
    /// The three items at the end are the whole choice from which offers without a fixed item are
    /// filled.
    /// </summary>
    private static OffersConfigLoader.OffersConfig ConfigOf(OfferParameters[] offers) =>
        new(
            new(
                First,
                Period,
                Duration,
                offers,
                [
                    new("POSTSCRIPT_HAT", PackProductType.Inventory),
                    new("TAVERN_BELT", PackProductType.Inventory),
                    new("SPARE_KEYS", PackProductType.Inventory),
                ]
            )
        );

    /// <summary>
    /// Opens a stall when it is given offers. A call without arguments, or with a payment, binds to
    /// the static method of the same name and makes an offer, which is why Open(Open(), Open())
    /// works.
    /// </summary>
    private Stall Open(params OfferParameters[] offers) => Open(game.Get<IMarketPriceProvider>(), offers);

    /// <summary>
    /// Builds a new provider over the present game's storages and the shared clock, so what two
    /// stalls have in common has to come through the storages.
    /// </summary>
    private Stall Open(IMarketPriceProvider prices, OfferParameters[] offers)
    {
        OffersConfigLoader.OffersConfig config = ConfigOf(offers);
        IInventoryRepository things = game.Get<IInventoryRepository>();
        return new(
            new(
                config,
                new PackProductBuilder(game.Get<ILootboxesRepository>(), game.Get<ICurrencyRepository>(), things),
                new OfferItemsBuffer(config, game.Get<IRandom<int>>(), things, game.Get<IPreferences>()),
                clock,
                game.Get<IShopStorage>(),
                game.Get<ISeller>(),
                game.Get<IInGamePaymentTransaction>(),
                prices,
                game.Get<IPurchaseConfirmation>(),
                game.dialogs,
                game.Get<IInterpreter>(),
                game.Get<IAudioPlayer>()
            )
        );
    }

    /// <summary>
    /// Gives no price until hasAnswered is set, and tests set it in the middle of a slot.
    /// </summary>
    private sealed class LateStore : IMarketPriceProvider
    {
        public bool hasAnswered { private get; set; }
        public bool takesMoney => true;
        public string noticeId => "";

        public string GetMarketPrice(int productIndex) => hasAnswered ? "1 $" : "";

        public string GetMarketPrice(int productIndex, int discount) => "";

        public string GetMarketPrice(int productIndex, double priceMultiplier) => GetMarketPrice(productIndex);
    }

    /// <summary>
    /// Lets a using statement release the provider, so that a stall is closed before the next one
    /// opens or the game is disposed.
    /// </summary>
    private sealed record Stall(OffersProvider offers) : IDisposable
    {
        public void Dispose() => offers.Release();
    }
}
