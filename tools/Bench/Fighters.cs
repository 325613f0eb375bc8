/*
 * Bakes the first twelve fighters of the book into an atlas, puts them on a stage and times the
 * work. Take yields its figures lazily, so a measurement runs only when the caller asks for the
 * next figure. The atlas baked at the start is the one that Show later gives to the figures, so it
 * stays open until the end. Best does the timing, while allocation is read from the runtime.
 */
using System.Diagnostics;
using System.Numerics;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Bench;

/// <summary>
/// Measures twelve fighters at the size of a battle: how long they take to be drawn anew, to move, and to appear on the screen.
/// </summary>
internal sealed class Fighters : IMeasurement
{
    private const int Count = 12,
        PixelsHigh = 123,
        Rounds = 60;
    private const int WarmRounds = 600; // small work is compiled in its best form only after a while

    public IReadOnlyList<string> names =>
        ["fighters_bake_ms", "fighters_kept_ms", "fighters_move_ms", "fighters_frame_ms", "fighters_frame_bytes"];

    public IEnumerable<Figure> Take()
    {
        FighterBook book = new(ContentFolder.Find());
        FighterDesign[] cast = [.. book.Names.Take(Count).Select(book.Read)];
        using FigureAtlas atlas = FigureBaker.Bake(cast, PixelsHigh);
        yield return new("fighters_bake_ms", Best(5, () => FigureBaker.Bake(cast, PixelsHigh).Dispose()), "ms");

        DirectoryInfo folder = Directory.CreateTempSubdirectory("viruzurive-bench-");
        PictureCache cache = new(folder.FullName);
        // This bake isn't timed: it goes first so that the five timed ones start with a filled
        // cache.
        FigureBaker.Bake(cast, PixelsHigh, cache).Dispose();
        yield return new("fighters_kept_ms", Best(5, () => FigureBaker.Bake(cast, PixelsHigh, cache).Dispose()), "ms");
        folder.Delete(recursive: true);

        using Stage stage = new();
        JointedFigure[] figures = Show(new(stage.machine.batch.textures, atlas), cast);
        stage.Run(1);
        yield return new("fighters_move_ms", Best(WarmRounds, () =>
            {
                // One pass over the figures is short for a clock, so 100 are timed together and
                // divided again. The rounds advance the animation by 600 * 100 / 60 = 1000
                // seconds, which is why it has to loop.
                for (int i = 0; i < 100; i++)
                    foreach (JointedFigure figure in figures)
                        figure.UpdatePose(1 / 60f);
            }) / 100, "ms");
        yield return new("fighters_frame_ms", Best(Rounds, () => stage.Step()), "ms");
        // The counter covers this thread alone, and the result is a mean over 60 frames, not the
        // best one.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Rounds; i++)
            stage.Step();
        yield return new("fighters_frame_bytes", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Rounds, "bytes");
    }

    private static JointedFigure[] Show(FigureCast cast, FighterDesign[] fighters)
    {
        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.orthographicSize = 360 / (PixelsHigh / FigureBaker.UnitsHigh * JointedFigure.DrawnUnits);
        return
        [
            .. fighters.Select(
                (fighter, i) =>
                {
                    JointedFigure figure = new SceneObject(fighter.Name).Add<JointedFigure>();
                    // Two rows of six: x runs from 120 to 1145, y is 420 and then 90. A thirteenth
                    // fighter would stand on the seventh.
                    Vector2 at = camera.ScreenToWorld(new(120 + i % 6 * 205, i < 6 ? 420 : 90));
                    figure.transform.position = new(at, 0);
                    figure.Show(cast, fighter.Name, FigureSide.Front);
                    figure.SetAnimation("move_front", loop: true);
                    return figure;
                }
            ),
        ];
    }

    private static double Best(int rounds, Action work)
    {
        // Disturbances only add time, so the shortest round comes nearest to the work itself.
        double best = double.MaxValue;
        for (int i = 0; i < rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return best;
    }
}
