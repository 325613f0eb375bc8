/*
 * Checks the parcels window in the running game, both when it opens by itself on entering the city
 * and when it is activated with a list of parcels. Enter starts a game on the test's folder and
 * waits until either the city or the window is in front. Parcels and Open then find the window and
 * its card. Games in one test follow each other on the same folder, and each is disposed before
 * the next starts, so what was unlocked or shown in one visit decides the next.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Input;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Products;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class ParcelWindowTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void New_parcels_open_by_themselves_one_after_the_other_and_once()
    {
        using (GameStage game = Enter())
        {
            // Nothing is unlocked in a fresh folder, so the city opens without the window.
            Assert.Null(Parcels(game));
            game.Services.Require<ICityBuildingsStateStorage>().SetGradeFor("Market", 1);
            // The order counts: the air parcel is unlocked last and is therefore shown first on
            // the next visit.
            foreach (string id in (string[])["ID_STARTER_PACK", "ID_AIR_PACK"])
                game.Services.Require<IShopStorage>().SetPackUnlocked(id);
            game.Run(.1f);
        }
        using (GameStage game = Enter())
        {
            Assert.Equal("ID_AIR_PACK", Open(game).sceneObject.name);
            game.Stage.Press(Key.Escape);
            // The first window has to be gone before Open looks for the next, or it would find the
            // old one again.
            game.RunUntil(() => Parcels(game) is null);
            PackPanel card = Open(game);
            Assert.Equal("ID_STARTER_PACK", card.sceneObject.name);
            ProductTypePortrait planks = card.products[1].productTypeIcon,
                chests = card.products[2].productTypeIcon;
            Assert.True(planks.iconImage is { isActive: true, sprite: not null });
            Assert.Equal((true, "shop/ID_CHEST_MULTIPLE"), (chests.labelText.isActive, chests.labelText.key));
            // Read before the purchase, to compare with the 600 silver that the parcel brings.
            int silver = game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res1"),
                messages = 0;
            // Counts messages from here on, so that a second one for the same purchase would be
            // noticed.
            game.Services.Require<IWidgetsStatusProvider>().OnWidgetFullyOpened += widget => messages += widget is MessageDialog ? 1 : 0;
            // Three quick clicks must lead to one question and one purchase.
            for (int i = 0; i < 3; i++)
                game.Stage.Click(card.buyButton.button.rectangle.worldMiddle);
            game.Click("ui/ID_YES");
            game.RunUntil(() => messages > 0);
            game.Run(1);
            game.Click("ui/ID_OK");
            game.RunUntil(() => game.Services.Require<ICityBuilderStatusProvider>().activated);
            // Leaves time for a second message or another window to appear before both are ruled
            // out.
            game.Run(2);
            Assert.Equal((1, silver + 600), (messages, game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res1")));
            Assert.Null(Parcels(game));
        }
        using GameStage last = Enter();
        // Both parcels have been shown, so a third visit opens nothing, although the air parcel
        // was closed without being bought.
        Assert.Null(Parcels(last));
    }

    /// <summary>The seal compares the parcel with gold at the usual price. While the store is closed, there is no price to strike out.</summary>
    [Fact]
    public void A_window_of_given_parcels_closes_when_one_is_used_up_and_a_cheaper_one_has_no_seal()
    {
        using GameStage game = Enter();
        game.Services.Require<ICityBuildingsStateStorage>().SetGradeFor("Market", 1);
        string[] given = ["ID_SUMMER_PACK", "ID_SPRING_PACK"];
        foreach (string id in (string[])[.. given, "ID_FIRE_PACK", "ID_EARTH_PACK"])
            game.Services.Require<IShopStorage>().SetPackUnlocked(id);
        IPacksShopController window = game.Services.Require<IPacksShopController>();
        // Puts the first of the two parcels on sale for 60 seconds, which is longer than this test
        // runs.
        window.AddSale(given[0], 1, game.Services.Require<IClock>().gameTime + 60);
        window.Activate(given);
        game.Run(1);
        // The parcel on sale shows no seal, the other does, and the cards follow the order of the
        // list.
        Assert.Equal([(given[0], false), (given[1], true)], Seals());
        // Searched among all cards by name and kept, so the same card can be looked at again after
        // the second Activate.
        ReducedPrice old = game.Stage.world.scenes.FindAll<PackPanel>().Single(card => card.sceneObject.name == given[0]).reduced;
        Assert.True(old.tag.active);
        new NextPresent(game.Services.Require<IPreferences>(), game.Services.Require<IClock>()).Take(MarketProducts.productsList[5]);
        // The tag is set when the window is activated, so it has to be activated again after the
        // present was taken.
        window.Activate(given);
        Assert.False(old.tag.active);
        game.Services.Require<IPacksProvider>().ApplyPack(given[0], notifyPurchasing: false);
        game.Run(1);
        // With a given list, one used up parcel closes the whole window, although the spring
        // parcel is still there.
        Assert.Null(Parcels(game));

        // Without a list the window shows what is unlocked and stays open when one is used up. The
        // fire parcel just disappears, and the summer parcel was used up before.
        window.Activate([]);
        game.Run(1);
        game.Services.Require<IPacksProvider>().ApplyPack("ID_FIRE_PACK", notifyPurchasing: false);
        game.Run(1);
        Assert.Equal([("ID_EARTH_PACK", true), (given[1], true)], Seals());

        (string, bool)[] Seals() =>
            [
                .. game
                    .Stage.world.scenes.FindAll<PackPanel>()
                    .Where(static card => card.sceneObject.activeInHierarchy)
                    .Select(static card => (card.sceneObject.name, card.profitIcon.sceneObject.active)),
            ];
    }

    /// <returns>The only parcel that the window shows.</returns>
    private static PackPanel Open(GameStage game)
    {
        // The window comes up on its own some time after entering. The second that follows lets
        // its cards settle before they are counted or clicked.
        game.RunUntil(() => Parcels(game) is not null);
        game.Run(1);
        return Assert.Single(game.Stage.world.scenes.FindAll<PackPanel>(), static card => card.sceneObject.activeInHierarchy);
    }

    /// <summary>
    /// Null also when another widget, such as a message, lies on top of the parcels.
    /// </summary>
    private static PacksShopView? Parcels(GameStage game) => game.Services.Require<IWidgetsStatusProvider>().topWidget as PacksShopView;

    private GameStage Enter()
    {
        GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        // A parcels window that opens by itself can be in front before the city is activated, so
        // waiting for the city alone might not end.
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true } || Parcels(game) is not null);
        return game;
    }
}
