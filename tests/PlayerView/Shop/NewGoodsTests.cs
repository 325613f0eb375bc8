using Viruzurive.Core.Regimes;
using Viruzurive.Core.Services;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class NewGoodsTests
{
    [Fact]
    public void A_new_offer_shows_itself_once()
    {
        using FreshFolder folder = new();
        DateTimeOffset today = MovedTime.today;
        Assert.DoesNotContain(nameof(OffersShopView), Arrive());
        today = today.AddHours(26);
        string[] seen = [.. Enumerable.Range(0, 4).SelectMany(_ => Arrive())];
        Assert.Single(seen, nameof(OffersShopView));

        IEnumerable<string> Arrive()
        {
            using GameStage game = new(folder.path, toCity: true, clock: new MovedTime(today), before: preferences =>
            {
                TutorialStorage.LearnAll(preferences);
                preferences.SetInMap("collection_buildings", "Market_GL", "1");
                preferences.SetInMap("collection_shop", "PPW_ID_STARTER_PACK", "1");
            });
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            string[] windows = [.. game.Arrive().Select(static window => window.Split(' ')[0])];
            game.Run(.1f);
            return windows;
        }
    }
}
