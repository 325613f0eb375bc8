using System.Collections;
using System.Diagnostics;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Core.Regimes;
using Viruzurive.Core.Services;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Storage;

namespace Viruzurive.Bench;

/// <summary>
/// Measures the ways that a player goes most often: from the button that starts a province's battle to its first picture, and from the last
/// click on its result back to the map. The game's own loop runs, since some of the wait is the loading screen's movement.
/// </summary>
internal sealed class ProvinceBattles : IMeasurement
{
    private const int Rounds = 5;
    private const double MostSeconds = 20;

    public IReadOnlyList<string> names => ["province_battle_ms", "battle_back_ms"];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        GalleryPages.Find("warmode")!.Build(stage);
        stage.Run(5);
        GameRunner runner = stage.world.scenes.Find<GameRunner>()!;
        runner.servicesProvider.Require<IUserInfoStorage>().isRated = true; // nobody asks how he likes it
        List<double> there = [],
            back = [];
        // The first battle isn't counted, since it draws pictures that later ones find in the cache.
        for (int round = 0; round <= Rounds; round++)
        {
            ProvinceAttack attack = new(runner.servicesProvider);
            WarmodeInjection injection = new(
                runner.servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY)
            );
            injection.SetX2ExpMode(true); // or somebody asks whether it shall be doubled
            runner.StartBattleRegime(attack.SetUp(attack.targets.First(), injection));
            there.Add(Arrive(stage, runner, GameRegime.Battle));
            Win(stage);
            stage.Press(Key.Enter);
            back.Add(Arrive(stage, runner, GameRegime.Warmode));
            Pass(stage, 6);
        }
        yield return new("province_battle_ms", Middle(there), "ms");
        yield return new("battle_back_ms", Middle(back), "ms");
    }

    private static double Middle(IEnumerable<double> times) => times.Skip(1).Order().ElementAt(Rounds / 2);

    private static double Arrive(Stage stage, GameRunner runner, GameRegime regime)
    {
        GameLoop loop = new(stage.machine) { IsHurrying = () => runner.isLoading };
        long begun = Stopwatch.GetTimestamp();
        IEnumerator watch = Watch();
        void Look() => watch.MoveNext();
        stage.world.hooks.OnInput += Look;
        loop.Run();
        TimeSpan waited = Stopwatch.GetElapsedTime(begun);
        stage.world.hooks.OnInput -= Look;
        return waited.TotalMilliseconds;

        // A loaded picture is seen only when the next frame begins.
        IEnumerator Watch()
        {
            while (runner.isLoading || runner.currentRegime != regime)
            {
                if (Stopwatch.GetElapsedTime(begun).TotalSeconds > MostSeconds)
                    throw new TimeoutException($"The player waits for {regime} and is still in {runner.currentRegime}.");
                yield return null;
            }
            yield return null;
            loop.End();
        }
    }

    /// <summary>Wins the battle at once, and clicks through the result up to the last button.</summary>
    private static void Win(Stage stage)
    {
        PassUntil(stage, () => SceneManager.Context?.control is not null);
        SceneContext context = SceneManager.Context!;
        foreach (Unit enemy in context.match.team2.units.ToArray())
        {
            enemy.hp = 0;
            StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, enemy, context.match.team1.units[0]));
        }
        SceneManager.Running.uiGameHud.TurnEndInstant();
        CanvasGroup result = SceneManager.Running.uiManager.Notification.victoryPopup.Get<CanvasGroup>();
        PassUntil(stage, () =>
        {
            if (!result.interactable)
                stage.Press(Key.Enter);
            return result.interactable;
        });
        Pass(stage, 3);
    }

    // Lets time pass without drawing, which is quicker.
    private static void Pass(Stage stage, float seconds)
    {
        for (double end = stage.world.time.realNow + seconds; stage.world.time.realNow < end; )
            stage.machine.Step(.1f, draws: false);
    }

    private static void PassUntil(Stage stage, Func<bool> isTrue)
    {
        for (double end = stage.world.time.realNow + 100; !isTrue(); Pass(stage, .3f))
            if (stage.world.time.realNow > end)
                throw new TimeoutException("The battle doesn't end.");
    }
}
