/*
 * Checks the reduced chest price and the pages of the album in a game with a stage. The tests
 * first put the shop's storage, the purse or a saved discount into a chosen state, then buy
 * through the models or click where a price is drawn, and look at IChestsDiscount, the labels and
 * the purse. Several of them depend on the moment of a click or a check, so the frames run between
 * the steps are part of what is tested.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Chests;
using Viruzurive.PlayerView.Shop.Discounts;
using Viruzurive.PlayerView.Shop.Vip;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame.City;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class AlbumDiscountTests
{
    [Fact]
    public void The_first_chest_from_the_album_is_followed_by_its_lesson_and_only_then_by_an_offer()
    {
        using FreshFolder folder = new();
        using GameStage game = HousesTests.Open(folder.path);
        // Points and section are set so that page 3 can be used at once: its section is 1, by the
        // same reckoning of page - 2 as in the last test.
        IShopStorage storage = game.Services.Require<IShopStorage>();
        (storage.vipShopUnlocked, storage.vipPointsTotal, storage.maxUsedVipSection) = (true, 1000, 1);
        ICurrencyRepository wallet = game.Services.Require<ICurrencyRepository>();
        // Brings the gold to exactly 120, whatever the new game started with.
        wallet.AddIncome(UniversalIncome.Of("res2", 120 - wallet.GetCurrencyAmount("res2")), notify: true, playSound: false);
        game.Services.Require<IVipShopController>().Activate();
        game.Run(1);
        IVipShopModel album = game.Services.Require<IVipShopModel>();
        bool isOpened = false;
        // Subscribed before the purchase, so that the event can't be missed.
        album.OnProductBought += _ => isOpened = true;
        album.BuyProduct("PAGE_3_GOLD_CHEST");
        IChestsDiscount discount = game.Services.Require<IChestsDiscount>();
        game.RunUntil(() =>
        {
            // Escape is pressed only while something other than the album is on top; otherwise it
            // could close the album, whose panels are read at the end.
            if (game.Services.Require<IWidgetsStatusProvider>().topWidget is not VipShopView)
                game.Stage.Press(Key.Escape); // what was in the chest
            return isOpened;
        });
        game.Run(1);
        Assert.False(discount.activated);
        game.Services.Require<ITutorialStorage>().SetScenarioCompleted("VIP_POINTS");
        // No frame runs in between: completing the lesson must activate the offer at once.
        Assert.True(discount.activated);
        // Hidden price tags are left out, so this also proves that just one product in the album
        // is reduced, and that its tag names 80 as the old price.
        Assert.Equal(
            ["80"],
            game.Stage.world.scenes.FindAll<VipProductPanel>()
                .Where(static panel => panel.reducedPrice.sceneObject.activeInHierarchy)
                .Select(static panel => panel.reducedPrice.oldPrice.text)
        );
    }

    /// <summary>Whoever ends the game before he has seen what was in it doesn't get another for less.</summary>
    [Theory]
    [InlineData("GOLD_CHEST")]
    [InlineData("PAGE_3_GOLD_CHEST")]
    public void The_cheaper_chest_is_gone_as_soon_as_it_is_paid(string chest)
    {
        using FreshFolder folder = new();
        using GameStage game = HousesTests.Open(folder.path, preferences =>
            preferences.SetInMap("collection_shop", "CDS", $"{chest};{MovedTime.today.ToUnixTimeSeconds()}")
        );
        IShopStorage storage = game.Services.Require<IShopStorage>();
        (storage.vipShopUnlocked, storage.vipPointsTotal, storage.maxUsedVipSection) = (true, 1000, 1);
        game.Services.Require<ICurrencyRepository>().AddIncome(UniversalIncome.Of("res2", 200), notify: true, playSound: false);
        IChestsDiscount discount = game.Services.Require<IChestsDiscount>();
        // Proves that the saved discount was taken up; without this the last check would hold even
        // if buying changed nothing.
        Assert.True(discount.activated);
        // The album's chest is bought through the album and the plain one through the chest shop;
        // either way must end the discount.
        if (chest == "GOLD_CHEST")
            game.Services.Require<IChestsShopModel>().OpenChest(chest);
        else
            game.Services.Require<IVipShopModel>().BuyProduct(chest);
        // Checked without running a frame, before the player could have seen the contents.
        Assert.False(discount.activated);
    }

    [Fact]
    public void On_a_slow_computer_nobody_buys_from_a_page_that_he_has_not_seen()
    {
        using FreshFolder folder = new();
        using GameStage game = HousesTests.Open(folder.path);
        IShopStorage storage = game.Services.Require<IShopStorage>();
        (storage.vipShopUnlocked, storage.vipPointsTotal, storage.maxUsedVipSection) = (true, 1000, 1);
        ICurrencyRepository wallet = game.Services.Require<ICurrencyRepository>();
        // Enough silver that a purchase wouldn't fail for want of money, which would hide the
        // fault.
        wallet.AddIncome(UniversalIncome.Of("res1", 5000), notify: true, playSound: false);
        game.Services.Require<IVipShopController>().Activate();
        game.Run(1);
        VipShopView album = game.Stage.world.scenes.Find<VipShopView>()!;
        int silver = wallet.GetCurrencyAmount("res1");
        // Both places are worked out before the page turns. The second click is therefore aimed at
        // a price on the page that the first click leaves.
        game.Stage.ClickMeanwhile(
            .5f,
            album.previousSectionPanel.sceneObject.rectangle.worldMiddle,
            album.productPanels.all[^1].price.sceneObject.rectangle.worldMiddle
        );
        game.Run(.5f);
        // The chair's name shows that the page did turn; the unchanged silver shows that the
        // second click bought nothing from it.
        Assert.Equal(("PAGE_2_CHAIR", silver), (album.productPanels.all[^1].sceneObject.name, wallet.GetCurrencyAmount("res1")));
    }

    [Fact]
    public void A_click_at_a_reduced_price_never_pays_the_full_one()
    {
        using FreshFolder folder = new();
        using GameStage game = HousesTests.Open(folder.path, static preferences =>
            preferences.SetInMap("collection_shop", "CDS", $"IRON_CHEST;{MovedTime.today.ToUnixTimeSeconds() - 86400 + 10}")
        );
        // The saved moment lies 86,390 seconds back, so the discount is still active at the start
        // but runs out while the shop is open.
        ICurrencyRepository wallet = game.Services.Require<ICurrencyRepository>();
        wallet.AddIncome(UniversalIncome.Of("res2", 200 - wallet.GetCurrencyAmount("res2")), notify: true, playSound: false);
        IChestsDiscount discount = game.Services.Require<IChestsDiscount>();
        Assert.True(discount.activated);
        game.Services.Require<IChestsShopController>().Activate();
        game.RunUntil(() => !discount.activated);
        Vector2 price = game
            .Stage.world.scenes.FindAll<PremiumChestPanel>()
            .Single(static panel => panel.sceneObject.name == "IRON_CHEST")
            .buyButton.rectangle.worldMiddle;
        // Comes right after the discount has ended, when the player may still be aiming at the
        // reduced price, so it must cost nothing.
        game.Stage.Click(price);
        Assert.Equal(200, wallet.GetCurrencyAmount("res2"));
        game.Run(.5f);
        // Half a second later the same place sells again, now at the full price: 200 - 185 = 15
        // gold.
        game.Stage.Click(price);
        Assert.Equal(185, wallet.GetCurrencyAmount("res2"));
    }

    [Theory]
    [InlineData(3, "PAGE_3_GOLD_CHEST", "Gold Chest")]
    [InlineData(5, "PAGE_5_GOLD_CHESTS", "Gold Chest 3 Chests")]
    public void Only_several_chests_are_counted(int page, string product, string told)
    {
        using FreshFolder folder = new();
        using GameStage game = HousesTests.Open(folder.path);
        // Page 3 needs section 1 and page 5 needs section 3 for the album to open there.
        game.Services.Require<IShopStorage>().maxUsedVipSection = page - 2;
        game.Services.Require<IVipShopController>().Activate();
        game.Run(1);
        VipProductPanel panel = game.Stage.world.scenes.FindAll<VipProductPanel>().Single(panel => panel.sceneObject.name == product);
        // The panel may spread its words over three labels. Only visible ones are joined, so a
        // single chest must show no number.
        Label[] words = [panel.title, panel.amount, panel.productTypeIcon.labelText.Get<Label>()];
        Assert.Equal(
            told,
            string.Join(' ', words.Where(static word => word.sceneObject.activeInHierarchy).Select(static word => word.text))
        );
    }
}
