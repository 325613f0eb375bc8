/*
 * Paints a balding, moustached head with a towel wound round it and a beer mug on top, from the
 * front in Face and from behind in Nape. Both views finish with Towel, which starts by calling
 * Mug, so the mug stands behind the cloth and above the head. Nape reuses that whole group
 * mirrored. Towel, beer, foam and hoops have fixed colours; skin, hair and the towel's stripes
 * follow Dyes.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a landlord, half asleep behind a big moustache. He keeps towel and mug where he'll find them.</summary>
public sealed class LandlordHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Broad,
        Mouth = Mouth.Firm,
        Iris = SKColor.Parse("#7A6A4E"),
        Low = .52f,
        BrowWidth = 5,
        Shaded = -74,
    };
    private static readonly Tone towel = "#EFE7DC",
        beer = "#C98A44",
        foam = "#FFF6E2";
    private static readonly SKColor hoop = SKColor.Parse("#6A4A3A");

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("18,-84 52,-78 62,-50 50,-26 38,-22! 34,-50", dyes.Hair, 7);
        face.Draw(pen, dyes, mood);
        // A skin-coloured dome laid over the top of the face makes him bald. It has to follow the
        // hair at the side and face.Draw.
        pen.Surface("-46,-78 -44,-106 -20,-126 12,-128 42,-112 54,-82 46,-66! 20,-84 -16,-86", dyes.Skin, 9, 3, 2.6f);
        pen.Surface("34,-58 46,-68 58,-60 54,-42 40,-38", dyes.Skin, 3, line: 2.6f);
        // Both halves of the moustache are one shape, drawn after the face so that it hangs over
        // the mouth.
        pen.Surface(
            "-20,-34! -34,-30 -50,-16 -54,-2! -38,-4 -24,-12! -12,-12! 4,-2 20,0! 18,-14 2,-28 -12,-34!",
            dyes.Hair,
            5,
            2,
            2.4f,
            inside: () => pen.Strokes(2, dyes.Hair.Fold, "-24,-26 -40,-14 -48,-4", "-10,-26 4,-14 14,-4")
        );
        Towel(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("-36,-24 -50,-50 -52,-86 -34,-116 4,-128 42,-114 56,-84 54,-48 38,-24 2,-16", dyes.Skin, 11, 3, 2.6f);
        // Hair goes on after the bare skull and stays below y -46 in the middle, leaving the top
        // bald.
        pen.Surface("-52,-74! -56,-44 -38,-18 2,-10 40,-18 58,-44 56,-74! 40,-54 2,-46 -36,-54", dyes.Hair, 8, line: 2.6f);
        SideFace.Draw(pen, dyes);
        // The tip of the moustache, which sticks out to x -70 beside the face as seen from behind.
        pen.Surface("-40,-30 -56,-20 -70,-4! -52,0 -38,-10!", dyes.Hair, 4, 2, 2.4f);
        pen.Placed(0, 4, () => Towel(pen, dyes), mirrored: true);
    }

    /// <summary>
    /// The order matters here: the wound part comes last and covers both the foot of the mug at y
    /// -138 and the upper end of the hanging piece at about y -104 to -112.
    /// </summary>
    private static void Towel(Pen pen, Dyes dyes)
    {
        Mug(pen);
        pen.Surface("36,-112! 74,-104! 88,-62 84,-26! 64,-18 50,-26! 52,-66!", towel, 7, 3, 2.6f, inside: () =>
        {
            pen.Line("40,-50! 96,-58!", 9, dyes.Lining.Colour);
            pen.Line("40,-34! 96,-40!", 4, dyes.Lining.Colour);
        });
        pen.Surface("-62,-96! -56,-122 -30,-144 8,-150 48,-138 78,-108 80,-92! 40,-98 4,-104 -34,-98!", towel, 10, 4, 2.6f, inside: () =>
        {
            pen.Line("-40,-156 -24,-120 -22,-92", 10, dyes.Lining.Colour);
            pen.Line("-22,-156 -8,-124 -6,-94", 4, dyes.Lining.Colour);
            pen.Strokes(2.4f, towel.Fold, "14,-138 22,-120 20,-104", "40,-132 52,-116 54,-100");
        });
    }

    private static void Mug(Pen pen)
    {
        // The handle precedes the mug's body, which hides the two ends at x 36 and 38.
        pen.Surface("38,-200! 64,-204 74,-184 66,-158 36,-154! 36,-166! 54,-168 60,-184 54,-192 38,-188!", beer.Fold, 4, 2, 2.6f);
        pen.Surface("-36,-208! 42,-208! 38,-138! -30,-138!", beer, 10, 4, inside: () =>
        {
            // Hoops run from x -40 to 46, a little past the mug's sides on either hand.
            foreach (int y in (int[])[-190, -152])
                pen.Line($"-40,{y}! 46,{y}!", 7, hoop);
            pen.Strokes(2.4f, beer.Fold, "-14,-204 -12,-140", "8,-204 8,-140", "26,-204 24,-140");
        });
        // Foam comes last to cover the rim at y -208 and to spill down the front as far as -184.
        pen.Surface(
            "-42,-204 -46,-220 -30,-230 -18,-226 -4,-240 14,-234 24,-240 42,-230 48,-216 44,-202! 30,-196 22,-206 8,-198 -8,-204 -18,-184 -28,-198!",
            foam,
            7,
            3
        );
    }
}
