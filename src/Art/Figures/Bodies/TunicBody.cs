/*
 * Gives a walking figure in a quilted jack its joints and drawings. Piece picks a method by bone
 * and, for the shins alone, by side; Costume then bakes methods that recur for left and right, or
 * front and back, only once. Most limbs are laid in layers, with the bare limb first and cuffs,
 * shoes or wraps over it. Their lengths repeat the numbers in Measures, so the two have to be
 * changed together.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

/// <summary>A quilted jack over hose: what one wears who has not planned to fight.</summary>
public sealed class TunicBody : Body
{
    private static readonly Shape jack = "-25,10 -27,-18 -34,-50 -38,-80 -26,-100 -6,-106 16,-106 34,-98 44,-78 38,-46 30,-16 28,10 0,18";

    /// <summary>
    /// Elbow 44, Wrist 42 and Knee 56 return as the first argument of Shapes.Limb in UpperArm,
    /// LowerArm and Thigh, and the shoes end at about y 74, the Sole. A length changed only here
    /// would part the drawing from its joint.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(-2, -102),
            MainShoulder = At(-30, -84),
            OffShoulder = At(37, -82),
            Elbow = 44,
            Wrist = 42,
            MainLeg = At(-14, 4),
            OffLeg = At(16, 8),
            Knee = 56,
            Sole = 74,
            Stride = .9f,
        };

    public override bool CollarCoversChin => true;

    /// <summary>
    /// The side is ignored except for the shins, where the front shows the shoe with its toe and
    /// any other side shows it from behind. Bones without a case yield null, which Costume passes
    /// over.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        (bone, side) switch
        {
            (Bone.Hips, _) => Hips,
            (Bone.Torso, _) => Torso,
            (Bone.MainUpperArm or Bone.OffUpperArm, _) => UpperArm,
            (Bone.MainLowerArm or Bone.OffLowerArm, _) => LowerArm,
            (Bone.MainThigh or Bone.OffThigh, _) => Thigh,
            (Bone.MainShin or Bone.OffShin, FigureSide.Front) => Shoe,
            (Bone.MainShin or Bone.OffShin, _) => ShoeFromBehind,
            _ => null,
        };

    public override void Collar(Pen pen, Dyes dyes, FigureSide side)
    {
        Tone cloth = dyes.Lining;
        // Drawn alike for every side, and reaching down to y 50 in the middle.
        pen.Surface("-42,-2 -28,-8 -12,6 10,8 34,-6 50,-6 56,10 34,30 6,36! -4,50! -14,36! -34,26 -48,12", cloth, 8, 3, inside: () =>
        {
            pen.Brush("-44,8 -8,24 50,6", 2.8f, cloth.Fold);
            pen.Brush("-24,18 0,28 28,20", 2.2f, cloth.Fold);
        });
    }

    private void Hips(Pen pen, Dyes dyes)
    {
        pen.Surface("-28,-14! 0,-20 32,-14! 42,12 46,42! 16,50 -2,52 -24,48 -40,38! -36,10", dyes.Cloth, 10, 3, inside: () =>
        {
            foreach (Shape seam in (Shape[])["-18,-10 -24,18 -28,44", "-2,-10 -4,18 -4,50", "14,-10 20,18 22,48"])
                pen.Brush(seam, 2.6f, dyes.Cloth.Fold, .4f, .4f);
            // The hem's band follows the seams so that it covers their lower ends, which stop
            // between y 44 and 50.
            pen.Line("-42,34 -22,44 0,48 24,46 48,38", 6, dyes.Lining.Colour);
        });
        // The belt hides the upper edge of the skirt, then the buckle lies on the belt and the
        // pouch hangs over both belt and skirt.
        pen.Surface("-30,-20! 0,-9 34,-20! 36,-6! 0,7 -32,-6!", dyes.Leather, 4);
        pen.Surface("-9,-13 5,-11 6,3 -8,2", dyes.Gold, 3);
        pen.Surface("16,0! 32,-4! 36,14 32,26 18,26 13,12", dyes.Leather, 5, 2, 2.6f, inside: () =>
            pen.Brush("14,12 24,16 36,10", 2.2f, Palette.Ink)
        );
    }

    private void Torso(Pen pen, Dyes dyes) => pen.Surface(jack, dyes.Cloth, 13, 3, inside: () =>
        {
            foreach (
                Shape seam in (Shape[])["-24,-96 -20,-40 -18,14", "-8,-100 -6,-40 -4,16", "10,-100 10,-40 10,16", "26,-96 24,-40 22,14"]
            )
                pen.Brush(seam, 2.4f, dyes.Cloth.Fold, .4f, .4f);
            // Makes six rows of quilting, at y -84, -67, -50, -33, -16 and 1; the next, 18, ends
            // the loop. Each sags by 7 in the middle, the first from -84 to -77. They run from x
            // -44 to 50, wider than the jack's -38 to 44, so that they reach both its edges.
            for (int y = -84; y < 10; y += 17)
                pen.Line($"-44,{y} 0,{y + 7} 50,{y}", 1.8f, dyes.Cloth.Fold);
        });

    private void UpperArm(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(44, 15, 12, 1), dyes.Cloth, 8);
        // The short sleeve wraps the top of the arm from y -21 to 20, and so has to follow the
        // limb it covers.
        pen.Surface("-19,10! -21,-10 -6,-21 8,-20 21,-8 20,12! 0,20", dyes.Cloth, 7, 3, 2.6f, inside: () =>
            pen.Brush("-18,2 0,10 20,3", 2.4f, dyes.Cloth.Fold)
        );
    }

    private void LowerArm(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(42, 12, 9, 1), dyes.Linen, 6);
        // The cuff starts at y 26 and ends at 50, which is 8 past the wrist.
        pen.Surface("-13,26! 0,32 13,26! 12,40 10,46! 0,50 -10,46! -12,40", dyes.Leather, 5, line: 2.6f);
    }

    private void Thigh(Pen pen, Dyes dyes) => pen.Limb(Shapes.Limb(56, 18, 13, 1), dyes.Lining, 8);

    private void Shoe(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(46, 13, 10), dyes.Lining);
        // The shoe's upper edge, at y 36 to 43, covers the end of the hose. Wrap comes last and
        // reaches down to y 44, hiding where the shoe begins.
        pen.Surface("-13,36! 0,43 13,36! 14,50 14,62 9,70 -8,74 -28,76 -42,69! -26,58 -12,50", dyes.Leather, 7, 2, inside: () =>
            pen.Brush("-40,70 -22,68 0,68 14,62", 2.2f, Palette.Ink)
        );
        Wrap(pen, dyes);
    }

    private void ShoeFromBehind(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(46, 13, 10), dyes.Lining);
        // Seen from behind, the toe reaches only to x -25 instead of -42, while the upper edge
        // stays the same so that Wrap fits both shoes.
        pen.Surface("-13,36! 0,43 13,36! 14,52 15,62 10,70 0,74 -12,70 -25,64 -22,55 -12,50", dyes.Leather, 7, 2);
        Wrap(pen, dyes);
    }

    // The wraps are strips of linen, wound crosswise.
    private static void Wrap(Pen pen, Dyes dyes) =>
        pen.Surface("-15,10! 0,16 15,10! 14,26 13,38! 0,44 -13,38! -14,26", dyes.Linen, 5, line: 2.6f, inside: () =>
        {
            pen.Brush("-16,16 0,26 16,20", 2.2f, dyes.Linen.Fold, .5f, .5f);
            pen.Brush("-16,30 0,30 16,36", 2.2f, dyes.Linen.Fold, .5f, .5f);
        });
}
