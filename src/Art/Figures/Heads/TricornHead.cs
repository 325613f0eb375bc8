/*
 * Draws a bearded captain's head under a three-cornered hat, from the front and from behind. Hair,
 * face, beard and earring are laid down before the hat. Hat is shared by both views and mirrored
 * for the back, while the skull badge is a method of its own, since only Face shows it. The mouth
 * is hidden in the face and painted into the beard instead.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a captain's hat. The ship that goes with it is a rowing boat.</summary>
public sealed class TricornHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Broad,
        Mouth = Mouth.Hidden,
        Iris = SKColor.Parse("#5A8A7A"),
        Frowns = true,
        BrowWidth = 8,
        Low = .2f,
        Shaded = -70,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("20,-92 54,-82 62,-44 54,-2! 40,-10 32,-50", dyes.Hair, 8);
        face.Draw(pen, dyes, mood);
        pen.Surface(
            "-50,-34 -34,-30 -16,-32 8,-34 40,-54! 50,-26 38,4 16,22! 10,14 -4,32! -14,16 -26,24! -42,4 -50,-14",
            dyes.Hair,
            9,
            3,
            inside: () =>
            {
                // The mouth is a dark stroke in the beard, 12 wide when open and 5 when shut. It
                // belongs here because the beard covers whatever the face has beneath it.
                pen.Brush("-30,-16 -18,-12 0,-18", mood.OpensMouth() ? 12 : 5, Palette.Ink, .3f, .3f);
                pen.Strokes(2.8f, dyes.Hair.Fold, "-36,-10 -32,4 -24,14", "-8,-6 -6,8 -4,20", "22,-24 24,-4 16,12");
            }
        );
        // The earring is one path drawn twice, ink 5.6 wide under gold 2.6 wide, which leaves 1.5
        // of outline on each side. Change both lines together.
        pen.Line("52,-34 47,-25 53,-19 59,-25 55,-33", 5.6f, Palette.Ink);
        pen.Line("52,-34 47,-25 53,-19 59,-25 55,-33", 2.6f, dyes.Gold.Colour);
        // The headscarf must come before the hat, whose brim then hides its upper edge and leaves
        // a strip in sight over the brow.
        pen.Surface("-50,-74! 0,-66 54,-80! 56,-92! -50,-92!", dyes.Cloth, 5, line: 2.6f);
        Hat(pen, dyes);
        Skull(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Surface("-44,-80 -56,-46 -50,-10! -30,-16 -14,6! 0,-8 16,8! 30,-14 50,-8! 58,-46 48,-80", dyes.Hair, 11, inside: () =>
            pen.Strokes(2.8f, dyes.Hair.Fold, "-4,-66 -4,-36 4,-14", "20,-70 26,-40 14,-14", "40,-66 46,-40 38,-16")
        );
        SideFace.Draw(pen, dyes, isBearded: true);
        pen.Line("-28,-38 -33,-29 -27,-23 -21,-29 -25,-37", 5.6f, Palette.Ink);
        pen.Line("-28,-38 -33,-29 -27,-23 -21,-29 -25,-37", 2.6f, dyes.Gold.Colour);
        // The pigtail hangs down the back of the head, so it follows the hair and SideFace. Its
        // bow comes next and covers the place where it is tied.
        pen.Surface("2,-18! 20,-18! 26,8 22,36 12,54! 0,34 -4,8", dyes.Hair, 7, 2, inside: () =>
            pen.Strokes(2.6f, dyes.Hair.Fold, "8,-8 8,18 12,44", "16,-8 18,14 14,36")
        );
        pen.Surface("11,-12! -14,-24! -12,2! 11,-8! 34,2! 36,-24!", dyes.Cloth, 4, 2, 2.6f); // the tail's bow
        // Only the hat is mirrored, and set 8 lower. The badge isn't part of it and so stays off
        // the back.
        pen.Placed(0, 8, () => Hat(pen, dyes), mirrored: true);
    }

    private static void Hat(Pen pen, Dyes dyes)
    {
        Tone felt = dyes.Lining;
        // The crown comes first and the wide brim covers its lower half.
        pen.Surface("-40,-100! -38,-140 -8,-158 24,-156 48,-138 50,-100!", felt, 12, 3);
        pen.Surface(
            "-118,-116! -96,-128 -66,-134 -34,-130 -8,-150 16,-130 54,-138 90,-134 118,-120! 96,-92 62,-76 6,-70 -52,-78 -92,-92",
            felt,
            15,
            4,
            inside: () =>
            {
                // The gold braid repeats the first nine points of the brim's outline. Reshape that
                // upper edge and this line has to be changed with it.
                pen.Line("-118,-116! -96,-128 -66,-134 -34,-130 -8,-150 16,-130 54,-138 90,-134 118,-120!", 15, dyes.Gold.Colour);
                pen.Brush("-110,-108 -64,-124 -32,-120 -8,-139 14,-120 54,-128 110,-112", 2.4f, Palette.Ink, .6f, .6f);
            }
        );
    }

    private static void Skull(Pen pen, Dyes dyes)
    {
        // The bones cross at -9,-97, and the skull is filled in over the crossing. The eyes lie 6
        // to either side of that same x.
        pen.Line("-28,-86! 10,-108!", 5.5f, dyes.Linen.Colour);
        pen.Line("-28,-108! 10,-86!", 5.5f, dyes.Linen.Colour);
        pen.Fill("-22,-104 -9,-115 4,-104 2,-94 -3,-86 -15,-86 -20,-94", dyes.Linen.Colour);
        pen.Dot(-15, -101, 3.4f, Palette.Ink);
        pen.Dot(-3, -101, 3.4f, Palette.Ink);
    }
}
