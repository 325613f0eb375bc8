/*
 * Draws the crosses, lights, rings, arrows and shields of helpful magic as named pieces; the
 * delegate of a piece runs when a caller gives it a pen. Several names share one method and differ
 * in colour or turn: Column serves both lights, Chevron both arrows, and the waves go to
 * FireEffects.Wave. The heart is borrowed from ElementIcons at .8 of its size. Light is built from
 * gradients and glows without ink, while small signs get an inked body.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Fields.Effects;

/// <summary>The effects of healing and blessing: round, bright, rising.</summary>
internal static class HealingEffects
{
    private static readonly SKColor gold = SKColor.Parse("#FFD25A"),
        pale = SKColor.Parse("#FFF8DC"),
        green = SKColor.Parse("#7FD08A");

    public static readonly EffectPiece[] All =
    [
        new("heal cross", Cross),
        new("heart", pen => pen.Placed(0, 0, () => ElementIcons.Health(pen), .8f)),
        new("heal light", pen => Column(pen, green, SKColor.Parse("#E8FFE0"))),
        new("heal wave", pen => FireEffects.Wave(pen, green, pale)),
        new("bless light", pen => Column(pen, gold, pale)),
        new("bless circle", Circle),
        new("bless wave", pen => FireEffects.Wave(pen, gold, pale)),
        new("chevron up", pen => Chevron(pen, gold, 0)),
        new("chevron down", pen => Chevron(pen, SKColor.Parse("#A07AD6"), 180)),
        new("star", pen => pen.Body(Shapes.Star(0, .8f, 5, 14, 6.4f), gold, SKColor.Parse("#D08A2A"), 3, 2)),
        new("sparkle", Sparkle),
        new("glint", pen => pen.Glow(0, 0, 30, 30, pale, .95f, .1f)),
        new("guard", Guard),
        new("halo", Halo),
    ];

    /// <summary>
    /// Colour and shadow are the same and the shade is 0, so the cross is flat.
    /// </summary>
    public static void Cross(Pen pen) =>
        pen.Body("-3,-9! 3,-9! 3,-3! 9,-3! 9,3! 3,3! 3,9! -3,9! -3,3! -9,3! -9,-3! -3,-3!", Palette.Health, Palette.Health, 0, 2);

    private static void Sparkle(Pen pen) =>
        pen.Fill("0,-11! 2.4,-2.4! 11,0! 2.4,2.4! 0,11! -2.4,2.4! -11,0! -2.4,-2.4!", SKColor.Parse("#FFF3C0"));

    /// <summary>A pillar of light around the fighter whom it helps; it stands on its foot.</summary>
    private static void Column(Pen pen, SKColor colour, SKColor core)
    {
        // The soft mask gives the column its shape and blurred sides. The boxes drawn inside are
        // larger, from -60 to 60, so that their own straight edges stay hidden.
        pen.SoftWithin("-48,-20! -44,-190! 44,-190! 48,-20! 30,8 -30,8", 7, () =>
        {
            // The gradient runs up from 8 to -190, the top of the mask, and has faded to nothing
            // there, so the column has no hard end.
            pen.Gradient(Shapes.Box(-60, -210, 120, 230), new(0, 8), new(0, -190), colour.Faded(.85f), colour.Faded(.45f), colour.Faded(0));
            // Here x is the middle of a beam: -28 with width 7 covers -31.5 to -24.5. The beams
            // fade out at -170, a little below the column's top.
            foreach ((float x, float wide) in ((float, float)[])[(-28, 7), (-8, 12), (16, 8), (34, 5)])
                pen.Gradient(Shapes.Box(x - wide / 2, -210, wide, 230), new(0, 8), new(0, -170), core.Faded(.95f), core.Faded(0));
        });
        // The glow is outside the mask, since it reaches 62 to the side and would be cut at 48.
        pen.Glow(0, 0, 62, 36, core, .9f, .2f);
    }

    private static void Circle(Pen pen) =>
        pen.Flat(() =>
        {
            // The whole figure is drawn in brown and then again in gold. Doing both colours line
            // by line would let a later brown line cut through gold at the crossings.
            foreach ((float width, SKColor colour) in ((float, SKColor)[])[(7, SKColor.Parse("#B0702A")), (3.6f, gold)])
            {
                pen.Line(Shapes.Oval(0, 0, 62), width, colour);
                pen.Line(Shapes.Oval(0, 0, 40), width * .8f, colour);
                pen.Line(Shapes.Star(0, 0, 4, 54, 24), width * .8f, colour, closed: true);
                // Eight ticks at 22, 67 and so on to 337 degrees, in the space between the rings
                // of 40 and 62.
                for (int i = 0; i < 8; i++)
                    pen.Line(((Shape)"0,-45! 0,-57!").Turned(i * 45 + 22), width * .8f, colour);
            }
        });

    private static void Chevron(Pen pen, SKColor colour, float degrees) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                // The two arrows together reach from -19 to 19, so a turn of 180 degrees about 0,0
                // leaves the piece centred.
                foreach (float y in (float[])[9, -5])
                    pen.Body($"0,{y - 14}! 17,{y + 2}! 17,{y + 10}! 0,{y - 4}! -17,{y + 10}! -17,{y + 2}!", colour, colour.Shaded(), 3, 2);
            },
            degrees: degrees
        );

    /// <summary>A dome that takes blows; it stands on its foot.</summary>
    private static void Guard(Pen pen)
    {
        Shape dome = "-62,0 -66,-60 -50,-118 0,-150 50,-118 66,-60 62,0 0,26";
        pen.Fill(dome, SKColor.Parse("#6FA8F0"), .26f);
        pen.Line(dome, 5, SKColor.Parse("#3F6BEA").Faded(.9f), closed: true);
        pen.Line(dome, 2.4f, SKColor.Parse("#D8ECFF"), closed: true);
        pen.Brush("-50,-40 -44,-94 -16,-128", 8, SKColors.White.Faded(.75f), .1f, .1f);
        // A star of three points whose outer and inner radius are both 15 is a hexagon. Even rows
        // stand at x = -34, 0 and 34, odd rows 17 further right at -17, 17 and 51, which makes a
        // honeycomb.
        for (int row = 0; row < 4; row++)
        for (int column = -1; column <= 1; column++)
            pen.Line(
                Shapes.Star(column * 34 + (row % 2 == 0 ? 0 : 17), -16 - row * 30, 3, 15, 15),
                1.6f,
                SKColor.Parse("#D8ECFF").Faded(.4f),
                closed: true
            );
    }

    private static void Halo(Pen pen)
    {
        // Ink, gold and pale lie over one another at 10.5, 6 and 2.4 wide. The small shifts put
        // more ink below and the light above.
        pen.Line(Shapes.Oval(.6f, 1, 27, 9), 10.5f, Palette.Ink);
        pen.Line(Shapes.Oval(0, 0, 27, 9), 6, gold);
        pen.Line(Shapes.Oval(-.6f, -.8f, 27, 9), 2.4f, pale);
    }
}
