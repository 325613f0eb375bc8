/*
 * Draws a scholar's head with spectacles, from the front in Face and from behind in Nape. One
 * flag, fixed when the head is made, turns her young: it darkens the brows and removes the bun
 * together with its quill. Face paints the bun first, then the skin, the expression, the
 * spectacles, the ear and the front hair. Nape paints the bun last, because from behind it is the
 * nearest part.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>Round spectacles, white hair in a bun, and a quill stuck through it.</summary>
/// <param name="isYoung">Whether the scholar is shown as she was long ago: with dark brows, and without a bun.</param>
public sealed class QuillBunHead(bool isYoung = false) : Head
{
    private static readonly SKColor blush = SKColor.Parse("#C9705A");
    private static readonly Tone feather = "#F6EAD0";

    /// <summary>
    /// This belongs to the single head, unlike the shared colours above, because it depends on the
    /// flag; Wrinkles reads it and so cannot be static.
    /// </summary>
    private readonly Tone brows = isYoung ? "#3A2F3C" : "#E4DAE0";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        (Tone skin, Tone hair) = (dyes.Skin, dyes.Hair);
        if (!isYoung)
            Bun(pen, dyes);
        pen.Surface("-40,-80 -30,-118 6,-132 42,-118 60,-82 56,-44 38,-22 0,-40", hair, 8);
        pen.Surface(
            "-42,-90 -47,-72 -44,-58 -48,-44 -42,-20 -28,-2 -14,4 4,0 24,-13 39,-36 46,-60 44,-94 6,-114 -30,-108",
            skin,
            0,
            line: 2.6f,
            inside: () =>
            {
                // The shadow lies opposite the light: along the right edge when it comes from the
                // left, otherwise along the left.
                pen.Fill(
                    pen.LitFromLeft
                        ? "50,-84 22,-66 27,-42 14,-18 -6,0 -14,10 60,10"
                        : "-60,-84 -38,-66 -40,-42 -33,-20 -20,0 -6,10 -60,10",
                    skin.Shadow
                );
                pen.Fill("-52,-88! -20,-86 20,-82 60,-62! 60,-120! -50,-120!", skin.Shadow);
                pen.Fill("-46,-40 -36,-38 -32,-29 -42,-25", blush, .8f);
                pen.Fill("4,-34 16,-37 21,-29 10,-23", blush, .8f);
                pen.Fill("-22,-50 -32,-38 -29,-30 -16,-32 -14,-42", skin.Light, .4f);
            }
        );
        // The expression goes before the spectacles, so that the frames lie over the eyes.
        Wrinkles(pen, mood);
        Spectacles(pen, dyes);
        // The ear starts at x = 36 and the arm of the spectacles ends at 40, so drawing the ear
        // afterwards tucks the arm behind it.
        pen.Surface("36,-58 46,-66 55,-58 51,-42 40,-38", skin, 3, line: 2.6f);
        pen.Surface(
            "10,-136 -24,-128 -47,-106 -54,-70 -47,-56! -41,-78 -20,-94 8,-98 28,-84 38,-58! 50,-54 62,-80 48,-116",
            hair,
            7,
            line: 2.6f,
            inside: () =>
            {
                pen.Strokes(2.4f, hair.Fold, "8,-132 -20,-116 -43,-76", "14,-132 4,-112 -12,-98", "20,-132 44,-104 48,-64");
            }
        );
    }

    private static void Bun(Pen pen, Dyes dyes)
    {
        Tone hair = dyes.Hair;
        // The quill goes before the bun, which covers the lower end of its shaft so that it seems
        // stuck through the hair.
        pen.Placed(8, -34, () => Quill(pen, dyes), .8f, -2);
        pen.Surface("6,-116 -8,-146 12,-176 48,-182 76,-160 76,-126 50,-104 20,-104", hair, 10, inside: () =>
        {
            pen.Strokes(
                2.6f,
                hair.Fold,
                "8,-128 30,-154 64,-152 70,-128",
                "8,-150 34,-172 62,-166",
                "22,-112 42,-130 60,-122",
                "30,-142 44,-146 52,-136"
            );
        });
    }

    /// <summary>
    /// Draws brows, eyes and mouth for the mood, in three cases: shut eyes when hurt, eyes arched
    /// in a smile when calm, and the shared expressions for the rest. The eyes stay near x = -33
    /// and 4 throughout; move them only together with the lenses, whose centres are at -34 and 4.
    /// </summary>
    private void Wrinkles(Pen pen, Mood mood)
    {
        if (mood == Mood.Hurt)
        {
            pen.ShutEye(-33, -50, 8);
            pen.ShutEye(4, -48, 11);
            pen.Brush("-46,-68 -34,-76 -24,-76", 5.4f, brows.Colour, .3f, .4f);
            pen.Brush("-9,-77 5,-78 22,-68", 6, brows.Colour, .5f, .3f, .4f);
            pen.Fill("-28,-16 -18,-20 -6,-19 -6,-8 -18,-6", Palette.Ink);
        }
        else if (mood != Mood.Calm)
        {
            pen.Eyes(-33, 4, -50, 10, 9, SKColor.Parse("#6A4A2A"), mood);
            Expressions.Brows(pen, mood, 6, brows.Colour);
            Expressions.Mouth(pen, mood, Mouth.Smile);
        }
        else
        {
            // The calm eyes are strokes that rise in the middle: the left one goes from y = -51 up
            // to -58 and back to -52.
            pen.Brush("-41,-51 -33,-58 -25,-52", 4.6f, Palette.Ink, .4f, .4f);
            pen.Brush("-8,-49 4,-58 16,-50", 5.2f, Palette.Ink, .4f, .3f);
            pen.Brush("-46,-71 -34,-77 -24,-71", 5.4f, brows.Colour, .3f, .4f, .5f);
            pen.Brush("-9,-71 5,-79 22,-71", 6, brows.Colour, .5f, .3f, .4f);
            pen.Brush("-34,-18 -20,-11 -4,-15 6,-24", 3.8f, Palette.Ink, .3f, .2f, .5f);
            pen.Brush("-36,-22 -34,-18 -30,-17", 2, Palette.Ink);
            pen.Brush("6,-28 9,-23 7,-19", 2.2f, Palette.Ink);
        }
        // These two strokes, the second of them the nose, are drawn in each mood.
        pen.Brush("16,-50 24,-52", 2, Palette.Ink);
        pen.Brush("-25,-47 -33,-37 -30,-30 -20,-29", 3, Palette.Ink, .2f, .5f, .6f);
    }

    private static void Spectacles(Pen pen, Dyes dyes)
    {
        // The whole frame is drawn in ink and then again in gold, which leaves an ink edge of 1.7
        // on either side, half of 6.6 less 3.2. Finishing the ink first keeps the outline of one
        // part from cutting across the gold of another where they join.
        foreach ((float width, SKColor colour) in ((float, SKColor)[])[(6.6f, Palette.Ink), (3.2f, dyes.Gold.Colour)])
        {
            pen.Line(Shapes.Oval(-34, -50, 11.5f, 14), width, colour, closed: true);
            pen.Line(Shapes.Oval(4, -48, 16.5f, 16), width, colour, closed: true);
            pen.Line("-22,-52 -17,-55 -12,-52", width, colour);
            pen.Line("20,-50 40,-56", width, colour);
        }
        // A white glint on each lens, drawn after both passes so that the frame does not cover it.
        pen.Brush("-6,-58 0,-61 5,-61", 3, SKColors.White, .5f, .2f);
        pen.Brush("-41,-57 -37,-61 -33,-62", 2.6f, SKColors.White, .5f, .2f);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        (Tone skin, Tone hair) = (dyes.Skin, dyes.Hair);
        SideFace.Neck(pen, dyes);
        pen.Surface("-44,-56 -56,-62 -60,-50 -54,-38 -42,-36", skin, 3, line: 2.6f);
        pen.Surface("46,-56 58,-62 62,-50 56,-38 44,-36", skin, 3, line: 2.6f);
        // The hair follows the two ears and covers their inner edges.
        pen.Surface("-36,-26 -52,-50 -54,-86 -36,-120 4,-132 42,-118 58,-84 54,-48 38,-26 2,-14", hair, 12, line: 2.6f, inside: () =>
        {
            pen.Strokes(
                2.6f,
                hair.Fold,
                "0,-16 -28,-50 -16,-110",
                "6,-14 4,-60 8,-116",
                "14,-16 40,-50 28,-108",
                "-20,-20 -48,-54 -38,-92",
                "28,-22 52,-54 46,-88"
            );
        });
        SideFace.Draw(pen, dyes);
        // The arm of the spectacles lies over the side of the face, so it has to follow that
        // drawing.
        pen.Line("-63,-55 -48,-59 -33,-60", 6, Palette.Ink);
        pen.Line("-63,-55 -48,-59 -33,-60", 3, dyes.Gold.Colour); // the spectacles
        // What follows is only for the older scholar. Anything that both ages share must be drawn
        // before this return.
        if (isYoung)
            return;
        // As in the front view, the quill precedes the bun so that the hair hides the end of its
        // shaft.
        pen.Placed(-24, -18, () => Quill(pen, dyes), .84f, -4);
        pen.Surface("-32,-98 -42,-128 -26,-156 8,-166 40,-154 52,-124 38,-94 4,-84", hair, 11, inside: () =>
        {
            pen.Strokes(
                2.6f,
                hair.Fold,
                "-30,-108 -10,-140 34,-136 40,-106",
                "-28,-132 4,-156 36,-142",
                "-14,-94 8,-114 28,-98",
                "0,-126 14,-130 20,-118"
            );
        });
    }

    private static void Quill(Pen pen, Dyes dyes) =>
        pen.Surface(
            "2,-142! 4,-147! 26,-153 58,-166! 72,-186 104,-206 136,-208! 130,-186 118,-180! 122,-172 100,-158! 98,-152 62,-156! 24,-146 3,-140!",
            feather,
            5,
            line: 2.8f,
            inside: () =>
            {
                pen.Brush("8,-145 50,-160 124,-202", 2.4f, feather.Fold, .9f, .1f, .2f);
                // Colours the tip of the feather. The patch reaches y = -220, beyond the feather's
                // top at -208, so no pale edge is left there.
                pen.Fill("104,-220! 140,-220! 140,-170! 122,-170 112,-190", dyes.Lining.Colour);
            }
        );
}
