/*
 * Draws a bandaged head with glowing eyes in front of a golden sun disc. The order of painting
 * places the disc: Face draws it first, so the head covers it, and Nape draws it last, so it
 * covers the head. Being hurt changes only the eyes. One loose bandage end serves both sides as
 * the Hair piece, hung from a different joint on each.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a bandaged face with burning eyes, and the sun of a forgotten temple behind it.</summary>
public sealed class SunDiscHead : Head
{
    private static readonly Shape skull =
        "-42,-94 -50,-72 -46,-56 -50,-42 -44,-18 -30,0 -8,6 14,-2 34,-20 50,-50 52,-86 34,-116 -2,-124 -30,-114";

    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(46, -40) : new(0, -34);

    public override DrawPiece? Hair(FigureSide side) => BandageEnd;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        bool hurt = mood == Mood.Hurt;
        Disc(pen, dyes);
        pen.Surface(skull, dyes.Linen, 10, inside: () =>
        {
            // The dark strip across the face is the hollow for the eyes, so it must be there
            // before they are drawn.
            pen.Fill(
                "-54,-68! -30,-62 0,-60 34,-66 60,-80! 60,-44! 30,-40 0,-36 -30,-38 -54,-42!",
                Palette.Ink.Mix(dyes.Linen.Colour, .12f)
            );
            foreach (
                Shape edge in (Shape[])
                    [
                        "-56,-88 -20,-80 20,-84 58,-102",
                        "-40,-116 -10,-100 30,-104 54,-118",
                        "-54,-26 -20,-20 16,-24 52,-42",
                        "-44,-8 -16,-4 12,-8 40,-24",
                        "-50,-40 -10,-30 22,-32 54,-50",
                    ]
            )
                pen.Brush(edge, 3, dyes.Linen.Fold, .4f, .4f);
        });
        // The eye further from the middle is the smaller one, 5 against 6.4. Hurt, both shrink, to
        // 2 and 2.4.
        Eye(pen, dyes, -34, -53, hurt ? 2 : 5, hurt);
        Eye(pen, dyes, 2, -51, hurt ? 2.4f : 6.4f, hurt);
        // These two bandages come after the eyes and may overlap the glow above and below them.
        pen.Surface("-52,-72! -24,-66 14,-68 56,-88! 58,-102! 14,-84 -24,-82 -54,-88!", dyes.Linen, 4, 2, 2.6f);
        pen.Surface("30,-44! 52,-58! 54,-44! 8,-20 -28,-16! -34,-28! 4,-34", dyes.Linen, 4, 2, 2.6f);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Surface("-44,-94 -52,-60 -42,-26 -22,0 22,0 44,-28 54,-62 46,-98 2,-122", dyes.Linen, 12, inside: () =>
        {
            foreach (Shape edge in (Shape[])["-52,-30 0,-12 52,-34", "-56,-54 4,-40 56,-66"])
                pen.Brush(edge, 3, dyes.Linen.Fold, .4f, .4f);
        });
        Disc(pen, dyes);
    }

    private static void Eye(Pen pen, Dyes dyes, float x, float y, float radius, bool hurt)
    {
        // The glow grows with the eye: a radius of 5 gives 17 by 14. A hurt eye has neither glow
        // nor highlight, and its dot is flattened to half its radius instead of nine tenths.
        if (!hurt)
            pen.Glow(x, y, radius * 3.4f, radius * 2.8f, dyes.Glow.Colour, .75f);
        pen.Dot(x, y, radius, dyes.Glow.Colour, radius * (hurt ? .5f : .9f));
        if (!hurt)
            pen.Dot(x - 1, y - 1, radius * .5f, Palette.Cream);
    }

    private static void Disc(Pen pen, Dyes dyes)
    {
        // Twelve rays, 30 degrees apart, from 15 to 345. Each reaches from 62 to 96 away from the
        // centre, and the disc of radius 70 is drawn afterwards, so it hides the inner 8 and no
        // gap shows at the foot.
        for (int i = 0; i < 12; i++)
            pen.Placed(6, -84, () => pen.Surface("-10,-62! 0,-96! 10,-62!", dyes.Gold, 4, 2, 2.6f), degrees: i * 30 + 15);
        pen.Surface(Shapes.Oval(6, -84, 70), dyes.Gold, 12, 5, inside: () =>
        {
            pen.Line(Shapes.Oval(6, -84, 56), 3, dyes.Gold.Fold, closed: true);
            // Sixteen steps of 22.5 degrees close the circle. At 63 from the centre the dots lie
            // midway between the ring at 56 and the rim at 70.
            for (int i = 0; i < 16; i++)
                pen.Placed(6, -84, () => pen.Dot(0, -63, 3.2f, dyes.Gold.Fold), degrees: i * 22.5f);
        });
    }

    private static void BandageEnd(Pen pen, Dyes dyes) =>
        pen.Surface("-6,-8 12,-10 34,6 50,34 76,42! 70,54 78,62! 44,58 22,34 -2,12", dyes.Linen, 6, 2, inside: () =>
            pen.Brush("4,-2 30,20 56,48", 2.6f, dyes.Linen.Fold)
        );
}
