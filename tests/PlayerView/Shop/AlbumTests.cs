/*
 * Checks the album's rules through its model, in a windowless game. The constructor unlocks the
 * shop, adds silver and moves to the furthest open page; from then on Page follows the album's own
 * event. The tests buy products by id and compare stamps, silver, copies and messages. A refused
 * purchase or move is recognised by values that stay as they were.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Chests.About;
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class AlbumTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    /// <summary>
    /// The handler must be in place before MoveMaxUnlockedSection, whose event gives Page its first
    /// value.
    /// </summary>
    public AlbumTests()
    {
        game = new(folder.path, 1_700_000_000);
        game.Get<IShopStorage>().vipShopUnlocked = true;
        purse.AddIncome(UniversalIncome.Of("res1", 3000), notify: true, playSound: false);
        album.OnActiveSectionChanged += section => Page = section.previousSectionLevel + 1;
        album.MoveMaxUnlockedSection();
    }

    private IVipShopModel album => game.Get<IVipShopModel>();
    private ICurrencyRepository purse => game.Get<ICurrencyRepository>();
    /// <summary>
    /// Changes only when the album reports a new section, so it keeps its value when a move is
    /// refused.
    /// </summary>
    private int Page { get; set; }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// Each page of the album opens with the first purchase from the page before it. Its products also need a number of stamps.
    /// </summary>
    [Fact]
    public void Purchases_turn_the_pages_and_stamps_open_the_goods()
    {
        IInventory coin = game.Get<IInventoryRepository>().GetInventory("TWO_KINGS_COIN")!;
        int silver = purse.GetCurrencyAmount("res1"),
            copies = coin.quantity;
        // Nothing has been bought yet, so the page must not turn, and the chair from page 2 must
        // not be sold either.
        album.MoveNextSection();
        album.BuyProduct("PAGE_2_CHAIR");
        Assert.Equal((1, 0, silver), (Page, album.vipPointsTotal, purse.GetCurrencyAmount("res1")));
        // Costs 800 silver and brings two copies and 5 stamps. It is also the purchase that opens
        // page 2.
        album.BuyProduct("PAGE_1_COIN");
        Assert.Equal((5, silver - 800, copies + 2), (album.vipPointsTotal, purse.GetCurrencyAmount("res1"), coin.quantity));
        album.MoveNextSection();
        // The page is open now, but 5 stamps are too few for the chair, so nothing changes.
        album.BuyProduct("PAGE_2_CHAIR");
        Assert.Equal((2, 5), (Page, album.vipPointsTotal));
        // With 40 stamps the chair is sold: it costs 1900 silver and brings 11 more, which makes
        // 51.
        game.Get<IShopStorage>().vipPointsTotal = 40;
        album.BuyProduct("PAGE_2_CHAIR");
        Assert.Equal((51, silver - 800 - 1900), (album.vipPointsTotal, purse.GetCurrencyAmount("res1")));
        // The chair has opened page 3, so the first move succeeds. The second must fail, as
        // nothing has been bought from page 3.
        album.MoveNextSection();
        album.MoveNextSection();
        Assert.Equal(3, Page);
    }

    [Fact]
    public void Bought_wood_is_heard_when_it_comes()
    {
        List<(string, bool)> came = [];
        purse.OnCurrencyAmountChanged += (id, old, now, playSound) =>
        {
            // Only rises are kept, because the payment for the wood changes the purse as well.
            if (now > old)
                came.Add((id, playSound));
        };
        album.BuyProduct("PAGE_1_WOOD");
        Assert.Equal([("res4", true)], came);
    }

    /// <summary>Otherwise a player who has everything could never turn the page.</summary>
    [Fact]
    public void Copies_that_one_can_not_keep_still_bring_stamps()
    {
        IInventory coin = game.Get<IInventoryRepository>().GetInventory("TWO_KINGS_COIN")!;
        // Adds as many copies as are allowed at all, so there is no room left for the two from the
        // album.
        game.Get<IInventoryRepository>().IncreaseInventoryQuantity(coin.id, coin.maxAllowedAmount);
        // Drops earlier messages, so that the check below speaks of the purchase alone.
        game.dialogs.messages.Clear();
        album.BuyProduct("PAGE_1_COIN");
        Assert.Equal(5, album.vipPointsTotal);
        Assert.Empty(game.dialogs.messages); // nobody asks about it
    }

    /// <summary>The first page has a chest for gold, the second one for silver.</summary>
    [Fact]
    public void Only_chests_for_gold_bring_stronger_opponents()
    {
        int asked = 0;
        new ChestBoughtPvpOpponentsRangeChangeCondition(album).OnSatisfied += _ => asked++;
        purse.AddIncome(UniversalIncome.Of("res2", 100), notify: true, playSound: false);
        album.BuyProduct("PAGE_1_COIN");
        Assert.Equal(0, asked);
        album.BuyProduct("PAGE_1_IRON_CHEST");
        Assert.Equal(1, asked);
        // Stamps for page 2, whose chest must really be sold for the last check to mean anything.
        game.Get<IShopStorage>().vipPointsTotal = 40;
        purse.AddIncome(UniversalIncome.Of("res1", 3000), notify: true, playSound: false);
        album.BuyProduct("PAGE_2_SILVER_CHEST");
        // The 21 new stamps prove that the silver chest was bought, so the count stayed at 1
        // because of its currency and not because of a refusal.
        Assert.Equal((40 + 21, 1), (album.vipPointsTotal, asked));
    }

    /// <summary>The chest's window must know the price, or it would show it in red, as if the player couldn't pay.</summary>
    [Fact]
    public void Whoever_asks_what_is_in_a_chest_reads_its_price()
    {
        album.ShowProductInfo("PAGE_1_IRON_CHEST");
        IBill price = album.GetProductPrice("PAGE_1_IRON_CHEST");
        // Single also demands that the chest is priced in exactly one currency, as the window's
        // info has room for one.
        string currency = price.currenciesNames.Single();
        Assert.Equal(
            (currency, price.GetCurrencyAmount(currency)),
            (game.Get<ILootboxInfoModel>().info!.priceCurrency, game.Get<ILootboxInfoModel>().info!.price)
        );
    }
}
