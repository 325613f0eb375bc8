/*
 * Bakes the fighters into an atlas, sets up a camera and twelve figures in two rows of six, runs
 * the stage for the given seconds and saves what it shows. The camera's size is set before the
 * figures are placed, since their positions come from ScreenToWorld. The cast is released only
 * after saving.
 */
using Viruzurive.Art.Figures;
using Viruzurive.Art.Figures.Motions;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws fighters as the game shows them: baked, moving, and drawn by the engine.</summary>
internal static class StageShow
{
    private static readonly string[] movements =
    [
        Movements.Idle,
        Movements.Move,
        Movements.Action,
        Movements.Hit,
        Movements.Cast,
        Movements.Fall,
    ];

    public static void Save(IReadOnlyList<FighterDesign> fighters, float seconds, string file)
    {
        const int PixelsHigh = 123,
            Shown = 12;
        using FigureAtlas atlas = FigureBaker.Bake(fighters, PixelsHigh);
        using Stage stage = new();
        FigureCast cast = new(stage.machine.batch.textures, atlas);
        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.orthographicSize = 360 / (PixelsHigh / 4.2f);
        camera.backgroundColor = new(.494f, .659f, .40f, 1);
        for (int i = 0; i < Shown; i++)
        {
            // Six movements against a cycle of four show each movement from both sides: figure 0
            // has the first movement from the front, figure 6 the same from the back.
            FigureSide side = i % 4 < 2 ? FigureSide.Front : FigureSide.Back;
            JointedFigure figure = new SceneObject("figure").Add<JointedFigure>();
            figure.transform.localScale = new(i % 2 == 0 ? 1 : -1, 1, 1);
            figure.transform.position = camera.ScreenToWorld(new(120 + i % 6 * 205, i < 6 ? 420 : 90)) is var at
                ? new(at.X, at.Y, 0)
                : default;
            // Fewer than twelve fighters repeat, and those beyond the twelfth aren't shown. The
            // list must not be empty, as its count is the divisor.
            figure.Show(cast, fighters[i % fighters.Count].Name, side);
            figure.SetAnimation(movements[i % movements.Length] + Movements.Ending(side), loop: true);
            if (i == Shown - 2)
                figure.alpha = .5f;
        }
        stage.Run(seconds);
        stage.Save(file);
        cast.Release();
    }
}
