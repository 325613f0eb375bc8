/*
 * Draws a painted head whose tied hair is a separate piece with a bone through it. Face lays the
 * paint over the finished OrcFace, while Nape hands its paint to OrcFace.FromBehind as a callback.
 * Hair returns the same Tuft for both sides, and only HairJoint shifts between them.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: war paint, and a knot of hair held by what is left of somebody's dinner.</summary>
public sealed class BoneKnotHead : Head
{
    private static readonly Tone bone = "#F0E2C4";

    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(10, -114) : new(0, -108);

    public override DrawPiece? Hair(FigureSide side) => Tuft;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        OrcFace.Ear(pen, dyes, ringed: false);
        OrcFace.Draw(pen, dyes, mood);
        // The paint takes the cloth dye, so it matches the clothes. It has to follow OrcFace.Draw,
        // or the face would cover it.
        pen.Brush("-58,-40 -44,-38 -34,-42", 5, dyes.Cloth.Colour, .5f, .5f);
        pen.Brush("14,-40 30,-42 44,-50", 5.5f, dyes.Cloth.Colour, .5f, .3f);
        pen.Brush("12,-30 28,-32 40,-38", 4.5f, dyes.Cloth.Colour, .5f, .3f);
        pen.Brush("-18,-108 -14,-92 -18,-78", 8, dyes.Cloth.Colour, .6f, .2f);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        OrcFace.FromBehind(pen, dyes, isBare: true, marks: () =>
        {
            // One unbroken line makes the cross: down one diagonal, up the side at x 24, and back
            // along the other, meeting at (15, -67).
            pen.Line("6,-76! 24,-58! 24,-76! 6,-58!", 5, dyes.Cloth.Colour);
            pen.Brush("-66,-42 -54,-38 -44,-42", 5, dyes.Cloth.Colour, .5f, .5f);
        });
    }

    private static void Tuft(Pen pen, Dyes dyes)
    {
        pen.Surface(
            "-12,4 -22,-20 -40,-44! -22,-42 -24,-66! -6,-54 4,-78! 16,-54 34,-66! 32,-42 50,-40! 30,-18 18,4",
            dyes.Hair,
            8,
            inside: () =>
            {
                pen.Strokes(2.8f, dyes.Hair.Fold, "-4,0 -14,-26 -20,-50", "2,-2 2,-36 4,-64", "8,0 20,-26 28,-50");
            }
        );
        // The bone belongs to the tuft's own drawing, so it moves with the hair. It comes second
        // to lie across the narrow root.
        pen.Placed(
            2,
            -6,
            () =>
                pen.Surface(
                    "-44,-4 -52,-10 -48,-16 -40,-14 -34,-6! 34,-6! 40,-14 48,-16 52,-10 46,-2 52,6 46,12 38,8 34,4! -34,4! -40,8 -48,10 -52,4",
                    bone,
                    4,
                    2
                ),
            degrees: -12
        );
    }
}
