/*
 * Checks the market and the ways in and out of it: the stalls with their badges, the arrow of the
 * row, the buttons of parcels in the town, and the road from a lack of gold to the coins and back.
 * Each test opens a town with all houses through HousesTests.Open. The top widget tells where the
 * player is. Windows need time to close, so the tests run the game until the one below is on top
 * again. What the badges count is read from ShopModel.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.City.Market;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Chests.About;
using Viruzurive.PlayerView.Equipment.List;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.Announcements;
using Viruzurive.PlayerView.Shop.Chests;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Vip;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

public sealed class MarketRowTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// Each stall opens its own window, or says when it will open. The badges count neither closed stalls nor those that the player has
    /// already seen. The album can be read before anything is sold from it.
    /// </summary>
    [Fact]
    public void Every_stall_leads_somewhere_and_what_was_seen_is_quiet()
    {
        using GameStage game = HousesTests.Open(folder.path);
        IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
        game.Services.Require<IInventoryRepository>().IncreaseInventoryQuantity("GREY_SOCK", 1);
        game.Services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Shop, "Market");
        game.Run(1);
        ShopModel market = game.Services.Require<ShopModel>();
        // A shut stall counts as watched, so it puts nothing on the badge. The album is open from
        // the start and still unseen.
        Assert.Equal(
            (false, true, true),
            (market.GetInfo().vipShopWatched, market.GetInfo().resourcesShopShut, market.GetInfo().resourcesShopWatched)
        );
        // At this point the scales only bring a message that they are closed. After the chapter
        // changes below, the same stall has a window of its own.
        Visit(("shop/ID_SCALES_TITLE", typeof(MessageDialog)), ("shop/ID_ALBUM_TITLE", typeof(VipShopView)));
        game.Services.Require<IVipShopModel>().BuyProduct("PAGE_1_COIN"); // he may look, but has to fetch gold first
        game.Run(1);
        ((QuestionDialog)widgets.topWidget!).Close();
        game.RunUntil(() => widgets.topWidget is ShopView, 3);
        Assert.Equal((true, true, false), Presents());
        // A new parcel has to be noticed even though the market is open already.
        game.Services.Require<IShopStorage>().SetPackUnlocked("ID_SPRING_PACK");
        Assert.True(market.GetInfo().hasUnwatchedPacks);
        // Works on the preferences and the clock of the running game, so the market sees the
        // present as taken. Taking one ends the presents of the coins and of the parcels.
        new NextPresent(game.Services.Require<IPreferences>(), game.Services.Require<IClock>()).Take(MarketProducts.productsList[0]);
        Assert.Equal((false, false, false), Presents());
        // The present is gone but the parcel hasn't been looked at: the two marks don't depend on
        // each other.
        Assert.True(market.GetInfo().hasUnwatchedPacks);
        // Chapter 1 opens the scales, so they turn from watched to unseen. The album keeps its
        // mark from the visit before.
        game.Services.Require<IWarmodeStorage>().currentChapter = 1;
        Assert.Equal((true, false), (market.GetInfo().vipShopWatched, market.GetInfo().resourcesShopWatched));
        Visit(
            ("shop/ID_CHESTS_TITLE", typeof(ChestsShopView)),
            ("inventories/ID_LIST_TITLE", typeof(InventoriesView)),
            ("shop/ID_PARCELS_TITLE", typeof(PacksShopView)),
            ("shop/ID_STALL_TITLE", typeof(OffersShopView)),
            ("shop/ID_SCALES_TITLE", typeof(ResourcesShopView)),
            ("shop/ID_COINS_TITLE", typeof(CoinsView)),
            ("shop/ID_ALBUM_TITLE", typeof(VipShopView)),
            ("shop/ID_CLOSED_TITLE", typeof(MessageDialog))
        );
        // Asked for after all stalls have been visited, so nothing may be left unseen.
        IShopInfo info = market.GetInfo();
        Assert.Equal(
            (false, false, true, true),
            (info.hasUnwatchedOffers, info.hasUnwatchedPacks, info.vipShopWatched, info.resourcesShopWatched)
        );
        game.Services.Require<IVipShopController>().Activate();
        game.Run(1);
        // Clicks on the screen where the chest's icon is, so the click has to find its way through
        // the window as a player's would.
        game.Stage.Click(
            game.Stage.world.scenes.FindAll<VipProductPanel>()
                .Single(static panel => panel.sceneObject.name == "PAGE_1_IRON_CHEST")
                .icon.rectangle.worldMiddle
        );
        game.Run(1);
        Assert.IsType<LootboxInfoView>(widgets.topWidget); // each chest tells what is in it

        (bool Coins, bool Parcels, bool Stall) Presents() =>
            (market.GetInfo().coinsHavePresent, market.GetInfo().packsHavePresent, market.GetInfo().offerHasPresent);

        // Needs the market on top when it is called and leaves it there, so that visits can follow
        // one another.
        void Visit(params (string Stall, Type Window)[] stalls)
        {
            foreach ((string stall, Type window) in stalls)
            {
                // A stall is known by its ShopStall and by the key of one of its texts, which
                // doesn't depend on the language. Single throws if no button fits, or more than
                // one.
                game.Stage.world.scenes.FindAll<Button>()
                    .Single(button =>
                        button.sceneObject.Find<ShopStall>() is not null
                        && button.sceneObject.FindAll<LocalizedText>().Any(text => text.key == stall)
                    )
                    .Click();
                game.Run(1);
                Assert.Equal((stall, window), (stall, widgets.topWidget?.GetType()));
                ((Widget)widgets.topWidget!).Close();
                game.RunUntil(() => widgets.topWidget is ShopView, 3);
            }
        }
    }

    [Fact]
    public void A_click_between_the_stalls_closes_the_market_unless_it_was_meant_for_the_arrow()
    {
        using GameStage game = HousesTests.Open(folder.path);
        IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
        game.Services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Shop, "Market");
        game.Run(1);
        SceneObject arrow = ((ShopView)widgets.topWidget!).scrollRect.moreAfter!;
        // The place is remembered, because the arrow disappears once the row has reached its end.
        Vector2 place = arrow.rectangle.worldMiddle;
        game.Stage.Click(place);
        game.RunUntil(() => !arrow.active, 2);
        // The arrow has only just gone, so a click here was still meant for it and the market
        // stays open. A second later the same place is an ordinary gap, and the click closes the
        // market.
        game.Stage.Click(place);
        game.Run(1);
        Assert.IsType<ShopView>(widgets.topWidget);
        game.Stage.Click(place);
        game.Run(1);
        Assert.IsNotType<ShopView>(widgets.topWidget);
    }

    [Fact]
    public void Each_parcel_has_a_button_in_the_town_until_none_is_left()
    {
        using GameStage game = HousesTests.Open(folder.path);
        IPacksProvider parcels = game.Services.Require<IPacksProvider>();
        IAnnouncementsProvider announcements = game.Services.Require<IAnnouncementsProvider>();
        game.Services.Require<IShopStorage>().SetPackUnlocked("ID_SPRING_PACK");
        string[] turnedUp = [.. parcels.unlockedPacks.Select(static parcel => parcel.id)];
        Assert.Contains("ID_SPRING_PACK", turnedUp);
        // The same parcels in the same order: none is missing from the town and none is shown
        // twice.
        Assert.Equal(turnedUp, Announced());
        // Two parcels with the same icon couldn't be told apart in the town. Announcements that
        // aren't parcels are left out.
        Assert.Distinct(
            announcements.unlockedAnnouncements.Where(one => parcels.GetPack(one.id) is not null).Select(static one => one.iconSprite!.name)
        );
        List<string> gone = [];
        announcements.OnAnnouncementRemoved += gone.Add;
        // The limit is read once, before the first purchase. With a limit of 2 the list of gone
        // parcels is found empty twice, and only the second purchase may fill it.
        for (int left = parcels.GetPack("ID_SPRING_PACK")!.purchasingLimit; left > 0; left--)
        {
            Assert.Empty(gone);
            parcels.ApplyPack("ID_SPRING_PACK", notifyPurchasing: false);
        }
        // Exactly one entry: the button is taken away once, not once for each purchase.
        Assert.Equal(["ID_SPRING_PACK"], gone);
        Assert.DoesNotContain("ID_SPRING_PACK", Announced());

        // GetPack gives null for the id of an announcement that isn't a parcel, which filters out
        // all others.
        string[] Announced() =>
            [.. announcements.unlockedAnnouncements.Select(static one => one.id).Where(id => parcels.GetPack(id) is not null)];
    }

    /// <summary>
    /// A player who is short of gold for a chest is led to the gold, and afterwards back to the chest. Coins already fly while the store
    /// packs them, and his counter stays where it is.
    /// </summary>
    [Fact]
    public void A_lack_leads_to_gold_and_back()
    {
        using GameStage game = HousesTests.Open(folder.path);
        IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        // Leaves exactly 5 gold, too little for the chest. The bill names the currency gold, while
        // the purse is asked by the id res2.
        purse.PayBill(UniversalBill.Of("gold", purse.GetCurrencyAmount("res2") - 5));
        Label counter = game.Stage.world.scenes.Find<CityInfoPanel>()!.Find("res2")!.amount;
        game.Services.Require<IChestsShopController>().Activate();
        game.Run(1);
        // The chest can't be paid, so a question comes up, and yes leads on to the coins.
        game.Services.Require<ChestsShopModel>().OpenChest("IRON_CHEST");
        game.Click("ui/ID_YES");
        game.RunUntil(() => widgets.topWidget is CoinsView);
        game.Run(1);
        game.Stage.world.scenes.FindObject("GOLD_CART")!.FindAll<Button>().Single().Click();
        game.Click("ui/ID_YES"); // it's a present
        game.RunUntil(
            () =>
            {
                // Looked at each time the condition is checked, so the counter may not fall to 0
                // at any of these moments while the coins fly.
                Assert.NotEqual("0", counter.text);
                return widgets.topWidget is MessageDialog;
            },
            8
        );
        // The 5 that were left and 125 from the cart.
        Assert.Equal(130, purse.GetCurrencyAmount("res2"));
        // The first Escape closes the message over the coins, the second the coins themselves,
        // which brings back the chests from which the player was sent away.
        foreach (Type below in (Type[])[typeof(CoinsView), typeof(ChestsShopView)])
        {
            game.Run(1);
            game.Stage.Press(Key.Escape);
            game.RunUntil(() => widgets.topWidget?.GetType() == below, 5);
        }
        // Now there is enough, so the chest opens without a question: 130 less its price of 15
        // leaves 115.
        game.Services.Require<ChestsShopModel>().OpenChest("IRON_CHEST");
        Assert.Equal(115, purse.GetCurrencyAmount("res2"));
    }
}
