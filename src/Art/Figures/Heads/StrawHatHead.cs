/*
 * Draws a straw-hatted head from the front and from behind, with a stalk of straw in its mouth.
 * Each view paints hair and face first and the hat last, so that the brim covers the top of the
 * hair. Hat serves both views, mirrored for the back, and calls Weave for the plaiting on brim and
 * crown. The straw colour is fixed here, while hair, skin and hat band follow the dyes.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: straw hat, straw in the mouth, and straw underneath.</summary>
public sealed class StrawHatHead : Head
{
    private static readonly Tone straw = "#E5C168";
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Broad,
        Mouth = Mouth.Smile,
        Freckled = true,
        Iris = SKColor.Parse("#6B8F4A"),
        Shaded = -66,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Tone hair = dyes.Hair;
        pen.Surface("-20,-108 30,-110 58,-84 62,-52! 52,-50 56,-32! 44,-34 40,-16! 30,-30", hair, 7);
        face.Draw(pen, dyes, mood);
        // The ear goes on after the face and the side hair, but before the fringe, which may fall
        // over it.
        pen.Surface("34,-58 46,-68 58,-60 54,-42 40,-38", dyes.Skin, 3, line: 2.6f);
        pen.Surface(
            "-38,-96 -54,-78 -58,-52! -48,-58 -44,-40! -38,-58 -30,-66! -24,-74 -10,-66! 0,-78 14,-72! 24,-82 36,-60! 46,-92",
            hair,
            5,
            line: 2.6f
        );
        // An open mouth can't hold a stalk, so the straw and its leaf are left out then.
        if (!mood.OpensMouth())
        {
            // The same stroke is drawn twice: 5 wide in ink, then 2.4 wide in straw, which leaves
            // 1.3 of ink as an outline on each side. Both paths must stay equal.
            pen.Brush("-18,-14 -44,-10 -70,-16", 5, Palette.Ink, .8f, .6f);
            pen.Brush("-18,-14 -44,-10 -70,-16", 2.4f, straw.Colour, .8f, .6f);
            pen.Leaf(16, 7, 80, -64, -15, straw, 0);
        }
        Hat(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface(
            "-44,-98 -56,-60 -50,-34! -38,-38 -32,-18! -20,-30 -8,-12! 4,-28 16,-12! 26,-30 38,-20! 44,-38 54,-34! 60,-60 48,-98",
            dyes.Hair,
            10,
            inside: () => pen.Strokes(2.6f, dyes.Hair.Fold, "-4,-80 -10,-48 -6,-22", "18,-80 22,-50 16,-24", "38,-80 46,-56 40,-34")
        );
        // Nape is told no mood, so the straw is there every time. It is drawn before SideFace, so
        // that the head can cover its inner end.
        pen.Brush("-44,-20 -66,-20 -92,-28", 5, Palette.Ink, .8f, .6f);
        pen.Brush("-44,-20 -66,-20 -92,-28", 2.4f, straw.Colour, .8f, .6f);
        SideFace.Draw(pen, dyes, isYoung: true);
        pen.Placed(0, 0, () => Hat(pen, dyes), mirrored: true);
    }

    private static void Hat(Pen pen, Dyes dyes)
    {
        pen.Surface(
            "-114,-64! -96,-72! -92,-88 -44,-102 8,-106 64,-100 102,-82! 108,-72! 122,-58! 70,-70 6,-76 -56,-72",
            straw,
            9,
            4,
            inside: () => Weave(pen, -100, 110, -104, -58)
        );
        // The crown follows the brim and covers its middle.
        pen.Surface("-46,-92! -40,-124 -18,-144 8,-148 36,-140 54,-118 58,-90! 20,-98 -12,-98", straw, 13, 4, inside: () =>
        {
            Weave(pen, -50, 60, -150, -88);
            pen.Line("-52,-102 4,-106 64,-100", 12, dyes.Cloth.Colour);
            pen.Brush("-50,-110 4,-114 64,-108", 2.2f, Palette.Ink);
        });
    }

    private static void Weave(Pen pen, int left, int right, int top, int bottom)
    {
        // Strands stand 13 apart, and right itself is left out. The brim, from -100 to 110, gets
        // 17 of them, the last at 108. Each one bends 5 to the side halfway down: the first runs
        // from -100,-104 through -95,-81 to -102,-58.
        for (int x = left; x < right; x += 13)
            pen.Brush($"{x},{top} {x + 5},{(top + bottom) / 2} {x - 2},{bottom}", 2, straw.Fold, .5f, .5f);
    }
}
