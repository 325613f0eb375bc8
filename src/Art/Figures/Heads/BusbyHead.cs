/*
 * Draws a head under a tall fur hat with a plume and a chin strap. Face and Nape draw the OrcFace
 * first, then the strap, then Fur, whose lower edge hides the strap's upper end. Nape mirrors the
 * same hat and sets it 8 lower, and the badge appears in Face alone.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a bandsman's bearskin, which is a very tall hat of fur.</summary>
public sealed class BusbyHead : Head
{
    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        OrcFace.Ear(pen, dyes);
        OrcFace.Draw(pen, dyes, mood, gentle: true);
        // The strap is the same path twice: ink 7 wide, then gold 3.6 wide, which leaves an ink
        // rim of 1.7 on either side. Both paths must stay equal.
        pen.Brush("46,-80 44,-30 16,8", 7, Palette.Ink, .9f, .9f);
        pen.Brush("46,-80 44,-30 16,8", 3.6f, dyes.Gold.Colour, .9f, .9f);
        Fur(pen, dyes);
        pen.Surface("-34,-118 -20,-124 -6,-118 -8,-102 -20,-90 -32,-102", dyes.Gold, 4, 3, inside: () =>
            pen.Dot(-20, -107, 5, dyes.Lining.Colour)
        );
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        OrcFace.FromBehind(pen, dyes, ringed: true);
        pen.Brush("-44,-80 -50,-34 -58,4", 7, Palette.Ink, .9f, .9f);
        pen.Brush("-44,-80 -50,-34 -58,4", 3.6f, dyes.Gold.Colour, .9f, .9f);
        pen.Placed(0, 8, () => Fur(pen, dyes), mirrored: true);
    }

    private static void Fur(Pen pen, Dyes dyes)
    {
        Tone fur = dyes.Hair;
        // The plume goes before the fur so that the hat covers its root. Mirrored by Nape, it
        // moves from the right side to the left.
        pen.Surface("48,-190 62,-212 74,-216 72,-196 66,-170 48,-166", "#D8473E", 6, 3); // the plume at its side
        pen.Surface(
            "-58,-70! -66,-82! -58,-92 -70,-112! -60,-122 -68,-146! -56,-156 -56,-182! -40,-188 -30,-208! -12,-204 4,-216! 18,-204 38,-204! 44,-186 60,-178! 56,-156 70,-142! 60,-124 72,-106! 62,-92 70,-76! 52,-70! 4,-80 -30,-78",
            fur,
            17,
            5,
            inside: () =>
                pen.Strokes(
                    3,
                    fur.Light,
                    "-40,-100 -46,-120 -40,-140",
                    "-30,-146 -32,-168 -20,-186",
                    "-4,-160 -4,-180 6,-194",
                    "10,-96 14,-118 8,-134",
                    "-16,-134 -14,-146 -6,-156",
                    "34,-120 40,-140 34,-158"
                )
        );
    }
}
