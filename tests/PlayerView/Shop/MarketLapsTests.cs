/*
 * Goes from the town to battle and back again and again in one game, then checks that nothing of
 * the market has piled up on the way. A census after the second lap is compared with one after the
 * last, and a purchase at the end must bring a single message, since a seller left over from an
 * earlier lap would add its own.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame.City;
using Viruzurive.Tests.Metagame.Warmode;

namespace Viruzurive.Tests.PlayerView.Shop;

/// <summary>The player comes and goes, and everything of the market is made anew each time.</summary>
[Collection(nameof(MeasuresMemory))]
public sealed class MarketLapsTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(4)]
    [InlineData(20, Explicit = true)] // ./test -explicit only -class "*MarketLapsTests"
    public void After_many_battles_whoever_sells_is_there_once_and_so_is_the_message(int laps)
    {
        using GameStage game = HousesTests.Open(folder.path);
        string? second = null;
        for (int lap = 1; lap <= laps; lap++)
        {
            game.Runner.StartWarmodeRegime();
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
            game.Run(1);
            game.LoseBattle();
            game.ReturnToMap();
            game.Runner.StartCityBuilderRegime();
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            // Waits for a whole second with nothing above the town. Each window that comes up is
            // closed and the count begins again, as another may follow it; the census would count
            // an open one.
            for (float quiet = 0; quiet < 1; quiet += .1f)
            {
                game.Run(.1f);
                if (Widgets(game).topWidget is CityBuilderView)
                    continue;
                game.Stage.Press(Key.Escape); // whatever greets him
                quiet = 0;
            }
            // The second lap is the measure, so there must be more than two laps for the
            // comparison to say anything. With only one, second would stay null.
            if (lap == 2)
                second = Census.Take(game);
        }
        Assert.Equal(second, Census.Take(game));

        int messages = 0;
        // Listens only from here on, so that messages from the laps don't count.
        Widgets(game).OnWidgetBecameTop += widget => messages += widget is MessageDialog ? 1 : 0;
        game.Services.Require<ICoinsModel>().Buy("GOLD_CART");
        game.Click("ui/ID_YES");
        game.RunUntil(() => messages > 0, 8);
        // A second message might come late or wait behind the first, so the game runs on, closes
        // the one on top and runs on again before counting.
        game.Run(1);
        game.Stage.Press(Key.Enter);
        game.Run(3);
        Assert.Equal((1, true), (messages, Widgets(game).topWidget is CityBuilderView));

        static IWidgetsStatusProvider Widgets(GameStage game) => game.Services.Require<IWidgetsStatusProvider>();
    }
}
