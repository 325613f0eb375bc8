using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class ParcelWindowTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void New_parcels_open_by_themselves_once_and_a_purchase_brings_one_message()
    {
        using (GameStage game = Enter())
        {
            Assert.Null(Parcels(game));
            IShopStorage storage = game.Services.Require<IShopStorage>();
            foreach (string id in (string[])["ID_STARTER_PACK", "ID_AIR_PACK"])
                storage.SetPackUnlocked(id);
            game.Run(.1f);
        }
        using (GameStage game = Enter())
        {
            Assert.Null(Parcels(game)); // nothing is for sale before the market stands
            game.Services.Require<ICityBuildingsStateStorage>().SetGradeFor("Market", 1);
            game.Run(.1f);
        }
        using (GameStage game = Enter())
        {
            game.Run(1);
            Assert.Null(Parcels(game)); // nobody has asked for them yet
            game.Services.Require<IShopStorage>().marketVisited = true;
            game.Run(.1f);
        }
        using (GameStage game = Enter())
        {
            game.RunUntil(() => Parcels(game) is not null);
            game.Run(.5f);
            PackPanel[] cards = [.. game.Stage.world.scenes.FindAll<PackPanel>().Where(static card => card.sceneObject.activeInHierarchy)];
            Assert.Equal(2, cards.Length);
            int silver = game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res1"),
                messages = 0;
            game.Services.Require<IWidgetsStatusProvider>().OnWidgetFullyOpened += widget => messages += widget is MessageDialog ? 1 : 0;
            for (int i = 0; i < 3; i++)
                game.Stage.Click(cards.First(card => card.sceneObject.name == "ID_STARTER_PACK").buyButton.button.rectangle.worldMiddle);
            game.Click("ui/ID_YES");
            game.RunUntil(() => messages > 0);
            game.Run(1);
            game.Click("ui/ID_OK");
            game.Run(6);
            Assert.Equal((1, silver + 600), (messages, game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res1")));
            Assert.Equal("ID_AIR_PACK", Assert.Single(cards, static card => card.sceneObject.activeInHierarchy).sceneObject.name);
        }
        using GameStage last = Enter();
        Assert.Null(Parcels(last));
    }

    private static PacksShopView? Parcels(GameStage game) => game.Services.Require<IWidgetsStatusProvider>().topWidget as PacksShopView;

    private GameStage Enter()
    {
        GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true } || Parcels(game) is not null);
        return game;
    }
}
