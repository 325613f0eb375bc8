/*
 * Keeps the window with the packs of gold open in a full game and checks that the extra gold
 * appears in it when a parcel is bought and goes a day later, without the window being opened
 * again.
 */
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Shop.Coins;

public sealed class CoinsWindowTests
{
    [Fact]
    public void The_open_window_shows_more_gold_only_as_long_as_there_is_more()
    {
        using FreshFolder folder = new();
        MovedTime time = new(MovedTime.today);
        using GameStage game = new(folder.path, toCity: true, clock: time, before: preferences =>
        {
            TutorialStorage.LearnAll(preferences);
            preferences.SetInMap("collection_buildings", "Market_GL", "1");
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Arrive();
        game.Services.Require<ICoinsController>().Activate(CurrencyIds.Gold);
        game.Run(1);
        Assert.False(IsMore());
        game.Services.Require<ISeller>().NotifyProductPurchased(MarketProducts.MAP1_PACK);
        game.Run(1);
        Assert.True(IsMore());
        // Only the clock moves here, so the window has to notice by itself that the day is over.
        time.Pass(TimeSpan.FromDays(1));
        game.Run(1);
        Assert.False(IsMore());

        // The cart's usual gold is 125, so doubling it shows as "+125" beside it. The whole text
        // must match.
        bool IsMore() => game.Stage.world.scenes.FindAll<Label>().Any(static label => label.text == "+125");
    }
}
