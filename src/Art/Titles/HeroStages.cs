using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Titles;

/// <summary>Where heroes stand on their cards: a piece of land for each kindred, in its evening light.</summary>
public static class HeroStages
{
    public const float Width = 276, Height = 404;
    /// <summary>How high a hero stands there, and how far his feet are above the lower edge.</summary>
    public const float FigureHeight = 252, FootAbove = 58;

    public static readonly Artwork[] All =
    [
        Make("FEAT", "plain", "#5E9E4B"), Make("NOMADS", "desert", "#D9A35B"), Make("DAMNED", "embers", "#6E4A9E"),
        Make("CHAMPIONS", "plain", "#B73A3A"), Make("WISE", "pass", "#3B6FB5"),
    ];

    private static BoxDrawing Make(string kindred, string land, string light) => new(kindred, Width, Height, 0, (pen, box) =>
    {
        SKColor colour = SKColor.Parse(light);
        HeroScene.DrawStage(pen, box, land, FigureHeight, FootAbove);
        pen.Gradient(Shapes.Box(box), new(0, 0), new(0, Height * .62f), colour.WithAlpha(170), colour.WithAlpha(0));
        pen.Glow(box.MidX, box.Bottom - FootAbove - FigureHeight * .55f, 150, 190, SKColors.White, .30f);
        pen.Gradient(Shapes.Box(box), new(0, Height * .78f), new(0, Height), Palette.Ink.WithAlpha(0), Palette.Ink.WithAlpha(120));
    });
}
