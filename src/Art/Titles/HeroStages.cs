/*
 * Makes one framed card background for each kindred. A row of homes gives the name, land and tint;
 * Make draws the frame from the outside in, then HeroScene.DrawStage supplies the land within it,
 * and light and shade go on top. The hero himself is not drawn, only his place prepared.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Windows;

namespace Viruzurive.Art.Titles;

/// <summary>Where heroes stand on their cards: a piece of land for each kindred, in its evening light.</summary>
public static class HeroStages
{
    public const float Width = 276,
        Height = 404;

    /// <summary>How high a hero stands on the card, and how far his feet are above its lower edge.</summary>
    public const float FigureHeight = 252,
        FootAbove = 60;

    /// <summary>
    /// Each inner box takes its inset off the corner radius, 12, 9.8, 6.2 and 4, so the curves stay
    /// parallel.
    /// </summary>
    private const float Corner = 12,
        InkWidth = 2.2f,
        Edge = 8;

    /// <summary>
    /// Must precede All, which reads it during initialisation. The land has to be a name that
    /// Landscapes.Get knows.
    /// </summary>
    private static readonly (string Kindred, string Land, string Light)[] homes =
    [
        ("FEAT", "plain", "#5E9E4B"),
        ("NOMADS", "desert", "#D9A35B"),
        ("DAMNED", "embers", "#6E4A9E"),
        ("CHAMPIONS", "plain", "#B73A3A"),
        ("WISE", "pass", "#3B6FB5"),
    ];

    public static readonly Artwork[] All = [.. homes.Select(home => Make(home.Kindred, home.Land, home.Light))];

    private static BoxDrawing Make(string kindred, string land, string light) => new(kindred, Width, Height, 2, (pen, box) =>
        {
            SKColor colour = SKColor.Parse(light);
            Shape frame = Shapes.Box(box, Corner);
            pen.Fill(frame.Moved(1, 3), Palette.Ink.Faded(.3f));
            pen.Fill(frame, Palette.Ink);
            pen.Raised(Shapes.Box(SKRect.Inflate(box, -InkWidth, -InkWidth), Corner - InkWidth), Palette.Brass, 1.6f, 1.6f);
            SKRect view = SKRect.Inflate(box, -Edge, -Edge);
            // The brass shows from 2.2 to 5.8 inside the edge, then ink up to the view at 8.
            pen.Fill(Shapes.Box(SKRect.Inflate(view, InkWidth, InkWidth), Corner - Edge + InkWidth), Palette.Ink);
            pen.Within(Shapes.Box(view, Corner - Edge), () =>
            {
                // The land is drawn for a figure 1.2 times as tall, 302.4, so it looks closer.
                // Subtracting Edge keeps the feet 60 above the card's edge.
                HeroScene.DrawStage(pen, view, land, FigureHeight * 1.2f, FootAbove - Edge);
                pen.Gradient(Shapes.Box(box), new(0, 0), new(0, Height * .62f), colour.WithAlpha(125), colour.WithAlpha(0));
                // Centred 198.6 above the lower edge, just over the middle of the figure, to set
                // it off from the land.
                pen.Glow(box.MidX, box.Bottom - FootAbove - FigureHeight * .55f, 150, 190, SKColor.Parse("#FFF1CF"), .5f);
                pen.Gradient(Shapes.Box(box), new(0, Height * .8f), new(0, Height), Palette.Ink.WithAlpha(0), Palette.Ink.WithAlpha(110));
            });
        });
}
