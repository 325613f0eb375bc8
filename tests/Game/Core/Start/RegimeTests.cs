/*
 * Takes a whole game through its regimes and checks two things: that further laps leave the census
 * as it was, and that a failing loading operation makes the game ask to be closed. A lap runs from
 * the city through war mode and battle back to the city, and waits at each station until the
 * regime is current and loading is over. The starters handed to the game record what was started
 * and which operations ran, and can be told which one has to fail.
 */
using Viruzurive.Game.Core.Regimes;

namespace Viruzurive.Tests.Game.Core.Start;

public sealed class RegimeTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Ten_laps_through_all_regimes_leave_nothing_behind()
    {
        SampleStarters starters = new();
        using GameStage game = new(folder.path, starters, toMenu: true);
        Arrive(game, GameRegime.CityBuilder);
        // One lap comes before the first census, so that what is loaded once and then kept is
        // counted in both.
        Lap(game);
        string first = Census.Take(game);
        // Emptied here, so that the three entries compared below come from the first of the ten
        // laps and not from earlier loading.
        starters.Started.Clear();
        for (int lap = 0; lap < 10; lap++) Lap(game);

        Assert.Equal(first, Census.Take(game));
        // War mode keeps what the city has loaded, a battle throws it away.
        Assert.Equal(["WarmodeStarter", "SampleBattle", "City+"], starters.Started.Take(3));
    }

    [Fact]
    public void Whatever_fails_on_the_way_ends_the_game_and_never_leaves_it_standing()
    {
        int total;
        SampleStarters sound = new();
        using (GameStage game = new(folder.path, sound, toMenu: true))
        {
            Arrive(game, GameRegime.CityBuilder);
            // A sound run up to the city counts the operations; each index below that count then
            // fails once, in a game of its own.
            total = sound.Operations.Count;
        }
        Assert.InRange(total, 14, 200);
        for (int i = 0; i < total; i++)
        {
            using GameStage game = new(folder.path, new SampleStarters { FailsAt = i }, toMenu: true);
            game.RunUntil(() => game.Stage.machine.isCloseAsked);
            Assert.Contains(LoggedErrors.Take(), line => line.StartsWith("GameRunner ~ the game ends: ", StringComparison.Ordinal));
        }
    }

    private static void Lap(GameStage game)
    {
        game.Runner.StartWarmodeRegime();
        Arrive(game, GameRegime.Warmode);
        game.Runner.StartBattleRegime(null!);
        Arrive(game, GameRegime.Battle);
        game.Runner.EnterRegime(GameRegime.CityBuilder);
        Arrive(game, GameRegime.CityBuilder);
    }

    private static void Arrive(GameStage game, GameRegime regime)
    {
        game.RunUntil(() => game.Runner.currentRegime == regime && !game.Runner.isLoading);
        game.Run(1);
    }
}
