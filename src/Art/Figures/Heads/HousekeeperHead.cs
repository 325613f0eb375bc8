/*
 * Paints a head in a frilled cap with knitting stuck through the hair, from the front in Face and
 * from behind in Nape. Both views use the same Cap and Knitting helpers but in opposite order,
 * because the knitting belongs at the back of the head. Face paints it first, behind everything
 * else, and Nape paints it last, on top of the cap. Wool and wood have fixed colours; the rest
 * comes from Dyes.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a frilled cap, and through the knot of her hair two needles with a grey sock that isn't finished.</summary>
public sealed class HousekeeperHead : Head
{
    private static readonly Tone wool = "#9A98A2",
        wood = "#C99A5E";
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Soft,
        Mouth = Mouth.Smile,
        Iris = SKColor.Parse("#6E7F9A"),
        Low = .32f,
        BrowWidth = 4,
        Shaded = -86,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Knitting(pen, dyes);
        pen.Surface("14,-108 48,-100 62,-72 58,-40 44,-24! 36,-50", dyes.Hair, 7);
        face.Draw(pen, dyes, mood);
        pen.Brush("16,-48 23,-45 25,-39", 2.2f, dyes.Skin.Fold); // from smiling, and from reading late
        pen.Brush("-13,-38 -6,-33 6,-33", 2.4f, dyes.Skin.Fold);
        pen.Surface("36,-58 46,-66 56,-58 52,-43 41,-38", dyes.Skin, 3, line: 2.4f);
        // Front hair goes on after the face and the ear, so that its strands fall over the brow
        // and the temples. The cap then covers its upper part.
        pen.Surface(
            "-6,-112 -30,-106 -48,-86 -52,-58! -38,-78 -14,-88! 10,-86 30,-76 42,-52! 54,-64 54,-90 28,-110",
            dyes.Hair,
            6,
            line: 2.6f,
            inside: () => pen.Strokes(2.4f, dyes.Hair.Fold, "-10,-106 -30,-94 -44,-74", "0,-106 26,-92 44,-70")
        );
        Cap(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("-40,-24 -54,-52 -54,-88 2,-112 58,-88 56,-52 42,-24 2,-14", dyes.Hair, 11, line: 2.6f);
        SideFace.Draw(pen, dyes);
        // Mirroring lets the uneven cap and needles serve for the back view, and the 4 moves them
        // slightly down. Swapping the two calls inside would push the knitting behind the cap.
        pen.Placed(
            0,
            4,
            () =>
            {
                Cap(pen, dyes);
                Knitting(pen, dyes);
            },
            mirrored: true
        );
    }

    private static void Cap(Pen pen, Dyes dyes)
    {
        Tone linen = dyes.Linen;
        pen.Surface("-50,-98! -48,-126 -22,-144 14,-146 46,-132 60,-104! 4,-112", linen, 11, 4, inside: () =>
            pen.Strokes(2.6f, linen.Fold, "-28,-138 -32,-120 -30,-106", "2,-142 2,-126 0,-112", "32,-138 38,-120 40,-106")
        );
        // The frill follows the crown of the cap to cover its lower edge, which runs between y -98
        // and -112.
        pen.Surface(
            "-62,-90 -60,-106 -44,-104 -34,-114 -20,-108 -6,-116 8,-109 24,-115 36,-106 52,-110 60,-100 74,-98 72,-80 58,-82 46,-92 34,-88 20,-97 6,-92 -8,-98 -22,-91 -36,-95 -48,-84",
            linen,
            6,
            3,
            2.6f
        );
    }

    private static void Knitting(Pen pen, Dyes dyes)
    {
        // Both needles are drawn before the sock, which hides their crossing. A 12 wide ink line
        // under a 7 wide wooden one leaves an outline of 2.5 on either side. The knob is set 2 or
        // 3 units beyond the upper end: the first needle stops at 88,-220 and its knob is at
        // 90,-222.
        foreach ((Shape needle, int x, int y) in ((Shape, int, int)[])[("-4,-120! 88,-220!", 90, -222), ("76,-116! -28,-212!", -31, -214)])
        {
            pen.Line(needle, 12, Palette.Ink);
            pen.Line(needle, 7, wood.Colour);
            pen.Surface(Shapes.Oval(x, y, 10), dyes.Lining, 4, 3, 2.4f);
        }
        pen.Surface("8,-190! 58,-190! 60,-160 66,-146 96,-136 100,-116 84,-106 40,-110 14,-130", wool, 9, 4, inside: () =>
        {
            // Six rows of zigzag stitches, at y -182, -170, -158, -146, -134 and -122; the next
            // value, -110, ends the loop. Rows swing 7 units down and run from x 4 to 94 whatever
            // the width of the sock at that height.
            for (int y = -182; y < -110; y += 12)
                pen.Line(
                    $"4,{y}! 14,{y + 7}! 24,{y}! 34,{y + 7}! 44,{y}! 54,{y + 7}! 64,{y}! 74,{y + 7}! 84,{y}! 94,{y + 7}!",
                    2.6f,
                    wool.Fold
                );
        });
    }
}
