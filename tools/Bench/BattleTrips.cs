/*
 * Goes from the provinces into a battle and back several times on one stage, and reports the
 * middle time of each way. Each round starts a battle through GameRunner, names the other team the
 * winner, ends the turn and presses Enter twice to leave. TimeUntil does the timing, while Wait
 * only lets the game go on until something is true. The rounds depend on each other: each has to
 * end in the provinces, where the next one begins.
 */
using System.Diagnostics;
using Viruzurive.Core.Regimes;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.Metagame.Warmode.Battles;
using Viruzurive.Game.Start;

namespace Viruzurive.Bench;

/// <summary>From the button into a battle of the campaign, and from the last click there back to the provinces, on a screen of 60 frames a second.</summary>
internal sealed class BattleTrips : IMeasurement
{
    /// <summary>
    /// Nine rounds are played, and Middle drops the first two.
    /// </summary>
    private const int Rounds = 7, Warm = 2;
    private const double FrameMs = 1000 / 60d;
    private const float MostSeconds = 60;

    public IReadOnlyList<string> names => ["battle_there_ms", "battle_back_ms"];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        GalleryPages.Find("provinces")!.Build(stage);
        GameRunner runner = stage.world.scenes.Find<GameRunner>()!;
        List<double> there = [], back = [];
        for (int round = 0; round < Rounds + Warm; round++)
        {
            stage.Run(1);
            ProvinceAttack attack = new(runner.servicesProvider);
            runner.StartBattleRegime(attack.SetUp(attack.targets.First()));
            there.Add(TimeUntil(stage, runner, GameRegime.Battle));
            SceneContext context = SceneManager.Context!;
            // The regime can change before the battle has its control, and the turn can't be ended
            // until then.
            Wait(stage, () => context.control is not null);
            // Nothing is won, so that the list stays as it is.
            context.winner = context.match.team2;
            SceneManager.Running.uiGameHud.TurnEndInstant();
            Wait(stage, () => context.match.winProcessed);
            stage.Run(4);
            stage.Press(Key.Enter);
            stage.Run(4);
            stage.Press(Key.Enter);
            back.Add(TimeUntil(stage, runner, GameRegime.Warmode));
        }
        yield return new("battle_there_ms", Middle(there), "ms");
        yield return new("battle_back_ms", Middle(back), "ms");
    }

    /// <summary>
    /// Without the warm rounds 7 times are left, and index 3 of these in order is the median.
    /// </summary>
    private static double Middle(List<double> times) => times.Skip(Warm).Order().ElementAt(Rounds / 2);

    /// <summary>While the game loads it doesn't wait for the screen.</summary>
    private static double TimeUntil(Stage stage, GameRunner runner, GameRegime regime)
    {
        double passed = 0;
        // Both have to hold: the regime may already be the wanted one while its content still
        // loads.
        while (runner.currentRegime != regime || runner.isLoading)
        {
            // Read before the step, which may end the loading, so that this step is counted by the
            // rule it began with.
            bool isLoading = runner.isLoading;
            long start = Stopwatch.GetTimestamp();
            stage.machine.Step(isLoading ? .001f : (float)FrameMs / 1000, draws: !isLoading);
            double took = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // Outside of loading a frame lasts at least 16.67 ms, as on a real screen: one that
            // took 5 ms counts as 16.67, one that took 30 counts as 30.
            passed += isLoading ? took : Math.Max(FrameMs, took);
            if (passed > MostSeconds * 1000) throw new TimeoutException("The game stands still.");
        }
        return passed;
    }

    private static void Wait(Stage stage, Func<bool> isTrue)
    {
        // The limit goes by the clock of the stage's world, not by a stopwatch.
        for (double end = stage.world.time.realNow + MostSeconds; !isTrue(); stage.machine.Step(.03f, draws: false))
            if (stage.world.time.realNow > end) throw new TimeoutException("The game stands still.");
    }
}
