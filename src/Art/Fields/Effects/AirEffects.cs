/*
 * Draws wind, lightning and small things of the air as named pieces, each with a method or lambda
 * that paints on the pen it is given. Coordinates are the piece's own: the whirlwind and the
 * lightning rise into negative y from a foot near 0,0, while the others lie about 0,0. A piece
 * depends on nothing but its pen and fixed colours, so pieces can be drawn in any order; within
 * one, later strokes cover earlier ones.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Effects;

internal static class AirEffects
{
    private static readonly SKColor edge = SKColor.Parse("#5E9CC0"),
        pale = SKColor.Parse("#F2FBFF");

    public static readonly EffectPiece[] All =
    [
        new("gust", Gust),
        new("wind blade", Blade),
        new("whirlwind", Whirlwind),
        new("breeze", pen => pen.Streak("-44,2 -14,-5 18,3 46,-3", 6, Palette.Air, pale)),
        new("feather", Feather),
        new("lightning", Lightning),
        new("spark bolt", pen =>
            pen.Body("2,-14! -6,2! 0,2! -3,14! 7,-3! 1,-3! 6,-14!", SKColor.Parse("#FFE45A"), SKColor.Parse("#E0A02E"), 2, 1.8f)
        ),
        new("leaf", Leaf),
        new("note", Note),
        new("butterfly", Butterfly),
    ];

    /// <summary>A butterfly with both wings seen from above. Its flight narrows them.</summary>
    private static void Butterfly(Pen pen)
    {
        // The second wing is the first with x negated, so change both alike. They meet at 0,-1,
        // and the body is drawn last to cover the joint.
        foreach (Shape wing in (Shape[])["0,-1! 5,-11 13,-9 9,0 11,7 4,9", "0,-1! -5,-11 -13,-9 -9,0 -11,7 -4,9"])
        {
            pen.Fill(wing, SKColor.Parse("#FFF4D6"));
            pen.Line(wing, 1.7f, SKColor.Parse("#6B4A5E"), closed: true);
        }
        pen.Line("0,-5 0,6", 2.6f, Palette.Ink);
    }

    private static void Gust(Pen pen)
    {
        foreach (
            Shape curl in (Shape[])
                [
                    "-52,10 -20,14 16,10 36,-4 30,-22 12,-22 8,-8 20,-6",
                    "-40,-6 -14,-4 2,-12 4,-26 -8,-30 -14,-20",
                    "-30,24 4,26 34,22 48,14",
                ]
        )
        {
            // Three strokes of one curve, each narrower, give it a rim. The ink sticks out 2.2 on
            // each side of the blue, and its shift of 1.2 down makes that about 3.4 below and 1
            // above. Where curls cross, the later one lies on top.
            pen.Brush(curl.Moved(.8f, 1.2f), 11, Palette.Ink, .1f, .5f);
            pen.Brush(curl, 6.6f, SKColor.Parse("#8FC4E0"), .1f, .4f);
            pen.Brush(curl.Moved(-.6f, -.8f), 4.2f, pale, .1f, .4f);
        }
    }

    /// <summary>A blade of air that flies to the right.</summary>
    private static void Blade(Pen pen)
    {
        pen.Body("-14,-40! 14,-26 26,0 14,26 -14,40! 4,18 8,0 4,-18", Palette.Air, edge, 5);
        pen.Brush("-6,-32 16,-14 19,4 10,20", 4, pale);
        foreach (Shape line in (Shape[])["-46,-14 -24,-12 -6,-13", "-56,2 -28,1 -4,2", "-44,16 -24,15 -6,15"])
            pen.Streak(line, 4.4f, Palette.Air, pale);
    }

    /// <summary>A whirlwind that stands on its foot.</summary>
    private static void Whirlwind(Pen pen)
    {
        Shape funnel = "-8,2 -16,-26 -30,-56 -42,-88 -60,-118 -50,-140 0,-148 52,-140 62,-118 40,-90 34,-58 16,-28 9,2 0,7";
        pen.Body(funnel, SKColor.Parse("#A9D3EA"), edge, 9, 2.4f);
        pen.Within(funnel, () =>
        {
            for (int i = 0; i < 7; i++)
            {
                // Rings climb by 20 and widen by 9: the first is at -8 and 14 to each side, the
                // last at -128 and 68. They are wider than the funnel, so Within cuts them at its
                // wall. The pale stroke lies 4 to 5 above the dark one, which stays visible as its
                // shade.
                float y = -8 - i * 20,
                    wide = 14 + i * 9;
                pen.Brush(
                    Shapes.Through(new(-wide, y - 8), new(-wide * .4f, y + 5), new(wide * .5f, y + 3), new(wide, y - 9)),
                    8,
                    edge.Faded(.75f),
                    .1f,
                    .1f
                );
                pen.Brush(
                    Shapes.Through(new(-wide, y - 12), new(-wide * .4f, y), new(wide * .5f, y - 2), new(wide, y - 14)),
                    7,
                    pale,
                    .1f,
                    .1f
                );
            }
        });
        pen.Line(Shapes.Oval(1, -133, 40, 8), 5, edge);
        // These streaks fly beside the funnel, so they have to stay outside Within.
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(-64, -64, 12), (62, -40, -10), (-40, -14, 16)])
            pen.Placed(x, y, () => pen.Streak("-20,2 0,-4 20,2", 6, Palette.Air, pale), 1, turn);
    }

    private static void Feather(Pen pen)
    {
        pen.Body("-16,12! -8,-4 6,-13 17,-13! 14,0 4,8 -6,10", SKColor.Parse("#FBF7EC"), SKColor.Parse("#A9B8D0"), 4, 1.8f);
        // The quill starts at -18,14, beyond the vane's end at -16,12, so that a bit of it sticks
        // out.
        pen.Brush("-18,14 -2,2 12,-9", 1.6f, SKColor.Parse("#7C88A4"));
    }

    /// <summary>Lightning that strikes down to its foot.</summary>
    private static void Lightning(Pen pen)
    {
        Shape bolt = "6,-250! -26,-150! 2,-156! -22,-78! 4,-86! -6,0! 36,-112! 8,-104! 34,-178! 8,-172! 30,-250!";
        // Halo, bolt, white core and flash, in that order. The core stops at -36, short of the
        // bolt's tip at 0, and the flash goes on last so that it brightens the point that is
        // struck.
        pen.Soft(bolt, SKColor.Parse("#8FC4FF"), .7f, 12);
        pen.Body(bolt, SKColor.Parse("#FFE45A"), SKColor.Parse("#F0B03A"), 4);
        pen.Line("16,-240! -8,-162! 16,-164! -6,-92! 16,-96! 4,-36!", 5, SKColors.White);
        pen.Glow(0, 0, 60, 34, SKColor.Parse("#FFF6C0"), .8f);
    }

    private static void Leaf(Pen pen)
    {
        pen.Fill("-10,0! -2,-6 10,-1! 0,5", SKColor.Parse("#E0A848"));
        pen.Brush("-8,0 0,-1 8,-1", 1.4f, SKColor.Parse("#8E5A33"));
    }

    /// <summary>A note, as a horn or a bell sends it out.</summary>
    private static void Note(Pen pen) =>
        pen.Inked(
            ink =>
            {
                Tone gold = new(SKColor.Parse("#FFD25A"), SKColor.Parse("#D08A2A"), SKColors.White, Palette.Ink);
                ink.Surface("0,8! 0,-18! 5,-18! 14,-9 12,1! 9,-4 5,-6! 5,8!", gold, 2, line: 0);
                // The head's right edge, -2 + 7, is also the stem's right edge at 5, so the two
                // join into one note.
                ink.Surface(Shapes.Oval(-2, 9, 7, 5.4f), gold, 2, line: 0);
            },
            2
        );
}
