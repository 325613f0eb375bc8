using System.Diagnostics;
using System.Numerics;
using Viruzurive.Art.Figures;
using Viruzurive.Art.Figures.Motions;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tools.Sheets;

/// <summary>Fighters as the game shows them: baked, moving, drawn by the engine. Says how long it took.</summary>
internal static class StageShow
{
    private static readonly string[] movements = [Movements.Idle, Movements.Move, Movements.Action, Movements.Hit, Movements.Cast, Movements.Fall];

    public static void Save(IReadOnlyList<FighterDesign> fighters, float seconds, string file)
    {
        const int PixelsHigh = 123, Shown = 12;
        Stopwatch watch = Stopwatch.StartNew();
        using FigureAtlas atlas = FigureBaker.Bake(fighters, PixelsHigh);
        Console.WriteLine($"{fighters.Count} fighters baked in {watch.Elapsed.TotalMilliseconds:0} ms: {atlas.Sheet.Width} x {atlas.Sheet.Height}");
        watch.Restart();
        using FigureAtlas again = FigureBaker.Bake(fighters, PixelsHigh);
        Console.WriteLine($"and again, now that the code is warm, in {watch.Elapsed.TotalMilliseconds:0} ms");

        using Stage stage = new();
        FigureCast cast = new(stage.machine.batch.textures, atlas);
        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.orthographicSize = 360 / (PixelsHigh / 4.2f);
        camera.backgroundColor = new(.494f, .659f, .40f, 1);
        List<JointedFigure> figures = [];
        for (int i = 0; i < Shown; i++)
        {
            FigureSide side = i % 4 < 2 ? FigureSide.Front : FigureSide.Back;
            JointedFigure figure = new SceneObject("figure").Add<JointedFigure>();
            figure.transform.localScale = new(i % 2 == 0 ? 1 : -1, 1, 1);
            figure.transform.position = camera.ScreenToWorld(new(120 + i % 6 * 205, i < 6 ? 420 : 90)) is var at ? new(at.X, at.Y, 0) : default;
            figure.Show(cast, fighters[i % fighters.Count].Name, side);
            figure.SetAnimation(movements[i % movements.Length] + Movements.Ending(side), loop: true);
            if (i == Shown - 2) figure.alpha = .5f;
            figures.Add(figure);
        }
        stage.Run(seconds);
        stage.Save(file);

        const int Rounds = 2000;
        watch.Restart();
        for (int i = 0; i < Rounds; i++)
            foreach (JointedFigure figure in figures) figure.UpdatePose(1 / 60f);
        Console.WriteLine($"{Shown} figures moved in {watch.Elapsed.TotalMilliseconds / Rounds:0.0000} ms");
        foreach (JointedFigure figure in figures) figure.alpha = 1;
        stage.Run(.5f);
        long before = GC.GetAllocatedBytesForCurrentThread();
        watch.Restart();
        for (int i = 0; i < 200; i++) stage.Step();
        Console.WriteLine($"a frame takes {watch.Elapsed.TotalMilliseconds / 200:0.00} ms and {(GC.GetAllocatedBytesForCurrentThread() - before) / 200} bytes");
        cast.Release();
    }
}
