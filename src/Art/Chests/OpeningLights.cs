/*
 * Lists the pictures used when a chest opens, each with a name, a size and a drawing. Lights and
 * the puff are drawn straight into their box, measured from its middle, while small solid things
 * go through Thing, which centres and inks them.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chests;

/// <summary>The lights and small things that fly when a chest opens. The lights are white, so that the game can tint them.</summary>
internal static class OpeningLights
{
    /// <summary>
    /// The splinter and leaf repeat the paleBoard and leaf tones of WoodenChest, the rivet the band
    /// of IronChest, so a new colour there needs one here too.
    /// </summary>
    public static readonly Artwork[] All =
    [
        new BoxDrawing("rays", 560, 560, 0, DrawRays),
        new BoxDrawing("glow", 256, 256, 0, static (pen, box) => pen.Glow(box.MidX, box.MidY, 126, 126, SKColors.White, 1, .06f)),
        new BoxDrawing("ring", 256, 256, 0, static (pen, box) =>
        {
            pen.Line(Shapes.Oval(box.MidX, box.MidY, 112), 12, SKColors.White.WithAlpha(60));
            pen.Line(Shapes.Oval(box.MidX, box.MidY, 112), 5, SKColors.White);
        }),
        new BoxDrawing("spark", 40, 40, 0, static (pen, box) =>
        {
            pen.Glow(box.MidX, box.MidY, 19, 19, SKColors.White, .5f);
            pen.Fill(Shapes.Star(box.MidX, box.MidY, 4, 18, 4), SKColors.White);
        }),
        new BoxDrawing("shadow", 280, 44, 0, static (pen, box) =>
            pen.Soft(Shapes.Oval(box.MidX, box.MidY, 118, 11), Palette.Violet, .7f, 6)
        ),
        Thing("splinter", pen => pen.Surface("-4,-15! 3,-17! 5,14! -1,17! -5,9!", "#CB9259", 3, 1.6f, 0)),
        Thing("leaf", static pen => pen.Leaf(30, 20, 0, 0, -15, "#7FB04E", 4, 2)),
        Thing("rivet", static pen => pen.Surface(Shapes.Oval(0, 0, 9), "#A9B2C2", 4, 2.4f, 0)),
        Thing("star", static pen => pen.Surface(Shapes.Star(0, 0, 5, 17, 8), "#EAF4FF", 4, 2, 0)),
        Thing("coin", static pen =>
        {
            pen.Surface(Shapes.Oval(0, 0, 15), "#F0B93E", 4, 2.4f, 0);
            pen.Fill(Shapes.Star(0, 0, 4, 9, 3.2f), SKColor.Parse("#FFEDB0"));
        }),
        new BoxDrawing("puff", 56, 56, 0, static (pen, box) => pen.SoftWithin(Shapes.Oval(box.MidX, box.MidY, 18), 5, () =>
            {
                // The fill covers the whole box, and it is SoftWithin that gives the puff its
                // round, blurred edge.
                pen.Fill(Shapes.Box(box), SKColor.Parse("#CFC2DE"));
                pen.Glow(box.MidX - 6, box.MidY - 9, 24, 24, SKColors.White, 1, .4f);
            })),
    ];

    /// <summary>
    /// The drawing works round 0,0 and is moved to 22,22, the middle of the box. It has to stay
    /// within 22 units of 0 on all sides, ink included: the star's 17 leaves 5.
    /// </summary>
    private static BoxDrawing Thing(string name, Action<Pen> draw) =>
        new(name, 44, 44, 0, (pen, box) => pen.Placed(box.MidX, box.MidY, () => pen.Inked(draw, 2.4f)));

    private static void DrawRays(Pen pen, SKRect box) => pen.SoftWithin(Shapes.Oval(box.MidX, box.MidY, 200), 40, () =>
        {
            // Rays stand 25.7 degrees apart, pushed by 4 or -3 in turn, so the first ones point to
            // 4, 22.7 and 55.4 and the gaps alternate. The count has to stay even, or two strong
            // rays meet where the circle closes. They are 290 long, past the soft oval of 200, so
            // their blunt ends don't show.
            for (int i = 0; i < 14; i++)
                pen.Fill(
                    ((Shape)"0,0! 290,-26! 290,26!").Turned(i * 360f / 14 + (i % 2 == 0 ? 4 : -3)).Moved(box.MidX, box.MidY),
                    SKColors.White,
                    i % 2 == 0 ? .8f : .5f
                );
        });
}
