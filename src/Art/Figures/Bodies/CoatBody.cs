/*
 * Draws the parts of a figure in a buttoned coat, belt and cuffed boots. Piece picks the drawing
 * method for a bone and a side, and the caller runs the delegate it gets back with a pen and the
 * dyes. Measures tells where the limbs hang and how long they are, so its numbers and the outlines
 * below have to agree. Within a method the calls run from the bottom layer to the top one, as
 * later strokes cover earlier ones. Nothing is kept between calls but constant shapes and
 * measures.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

/// <summary>A long coat with two rows of buttons; its tails fly when the owner turns on his heel.</summary>
public sealed class CoatBody : Body
{
    /// <summary>
    /// Torso and TorsoFromBehind share this outline, so a change to it alters both sides at once.
    /// </summary>
    private static readonly Shape chest = "-22,10 -24,-18 -33,-50 -38,-82 -24,-102 -4,-106 16,-106 36,-98 46,-80 38,-46 28,-16 26,10 0,16";

    /// <summary>
    /// Elbow 46, Wrist 44 and Knee 60 are repeated as the lengths given to Shapes.Limb in UpperArm,
    /// LowerArm and Thigh. Change them together, or the joints part from the drawn limbs.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(-2, -102),
            MainShoulder = At(-30, -84),
            OffShoulder = At(38, -82),
            Elbow = 46,
            Wrist = 44,
            MainLeg = At(-14, 4),
            OffLeg = At(16, 8),
            Knee = 60,
            Sole = 78,
            Cape = At(2, -10),
            Stride = .85f,
        };

    /// <summary>
    /// Arms are tried from the top, so each Front arm has to stand before the discard that takes
    /// the other side of the same bone. A bone without an arm here gives null, which means there is
    /// nothing to draw.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        (bone, side) switch
        {
            (Bone.Hips, FigureSide.Front) => Hips,
            (Bone.Hips, _) => Seat,
            (Bone.Torso, FigureSide.Front) => Torso,
            (Bone.Torso, _) => TorsoFromBehind,
            (Bone.Cape, FigureSide.Front) => TailsLining,
            (Bone.Cape, _) => Tails,
            (Bone.MainUpperArm or Bone.OffUpperArm, _) => UpperArm,
            (Bone.MainLowerArm or Bone.OffLowerArm, _) => LowerArm,
            (Bone.MainThigh or Bone.OffThigh, _) => Thigh,
            (Bone.MainShin or Bone.OffShin, FigureSide.Front) => Boot,
            (Bone.MainShin or Bone.OffShin, _) => BootFromBehind,
            _ => null,
        };

    public override Tone Hand(Dyes dyes) => dyes.Leather;

    public override void Collar(Pen pen, Dyes dyes, FigureSide side)
    {
        // The back of the collar is one closed piece, so it returns before the lapels and the
        // neckcloth of the front.
        if (side == FigureSide.Back)
        {
            pen.Surface("-40,-22! -20,-30 0,-26 24,-30 44,-22! 56,8 34,22 0,28 -32,22 -52,8", dyes.Cloth, 9, 4, inside: () =>
                pen.Brush("-46,6 0,18 50,6", 2.8f, dyes.Cloth.Fold)
            );
            return;
        }
        pen.Surface("12,-18! 34,-34! 56,-10 52,20 30,34! 14,14", dyes.Cloth, 7, 4);
        pen.Surface("-22,-14! -40,-26! -52,-4 -46,20 -24,32! -14,12", dyes.Cloth, 7, 4);
        // The linen comes after both lapels, since it lies over their inner edges; drawn first, it
        // would be partly hidden.
        pen.Surface("-22,-8 0,4 18,-8 22,8 8,18 14,42 0,54! -10,40 -6,18 -24,8", dyes.Linen, 6, 2, inside: () =>
        {
            pen.Brush("-4,20 2,34 0,48", 2.4f, dyes.Linen.Fold);
            pen.Brush("-18,2 0,12 16,2", 2.4f, dyes.Linen.Fold);
        });
    }

    /// <summary>
    /// The lining goes down first because the two panels leave a gap: their inner edges are at x -6
    /// and 6 near the top but at -16 and 16 by y 44. The belt then covers the upper ends of the
    /// panels, and the buckle the belt.
    /// </summary>
    private void Hips(Pen pen, Dyes dyes)
    {
        pen.Surface("-24,-14 -30,6 -26,24 -4,24 2,20 10,26 28,26 32,8 26,-14 0,-18", dyes.Lining, 7);
        pen.Surface("-27,-16! -42,16 -56,60 -66,100! -44,110 -24,102! -16,44 -6,-12!", dyes.Cloth, 11, 4, inside: () =>
            Flap(pen, dyes, "-24,0 -40,50 -46,96", "-72,92 -44,100 -18,92")
        );
        pen.Surface("28,-16! 46,16 60,60 72,102! 48,112 26,104! 16,44 6,-12!", dyes.Cloth, 11, 4, inside: () =>
            Flap(pen, dyes, "26,0 42,50 50,98", "20,94 48,102 78,94")
        );
        pen.Surface("-27,-19! 0,-9 29,-19! 31,-7! 0,5 -29,-7!", dyes.Leather, 4);
        pen.Surface("-9,-14 5,-12 6,2 -8,1", dyes.Gold, 3);
    }

    /// <summary>
    /// The hem given by Hips is wider than its panel, from x -72 to -18 on the left where the cloth
    /// ends near -66 and -24, so Flap belongs in an inside callback.
    /// </summary>
    private static void Flap(Pen pen, Dyes dyes, Shape fold, Shape hem)
    {
        pen.Brush(fold, 3, dyes.Cloth.Fold);
        pen.Line(hem, 5, dyes.Gold.Colour);
    }

    /// <summary>
    /// There is no belt here; from behind it is Tails that draws the belt, over the tops of the
    /// tails.
    /// </summary>
    private void Seat(Pen pen, Dyes dyes) =>
        pen.Surface("-25,-16! 0,-20 27,-16! 38,10 46,44! 20,52 0,46 -20,52 -44,44! -34,10", dyes.Cloth, 9);

    private void Torso(Pen pen, Dyes dyes) => pen.Surface(chest, dyes.Cloth, 13, 4, inside: () =>
        {
            pen.Brush("-14,-60 -12,-20 -10,14", 2.8f, Palette.Ink);
            // Three rows of two buttons. The right one sits 2 lower and is a little larger: for y
            // -44 the studs are at (-21, -44) and (8, -42), on either side of the inked front
            // edge.
            foreach (int y in (int[])[-44, -26, -8])
            {
                pen.Stud(-21, y, 3.4f, dyes.Gold.Colour);
                pen.Stud(8, y + 2, 4, dyes.Gold.Colour);
            }
        });

    private void TorsoFromBehind(Pen pen, Dyes dyes) => pen.Surface(chest, dyes.Cloth, 14, 4, inside: () =>
        {
            pen.Brush("2,-96 2,-40 2,14", 2.8f, dyes.Cloth.Fold);
            pen.Brush("-26,-70 -14,-30 -12,10", 2.4f, dyes.Cloth.Fold);
            pen.Brush("30,-70 18,-30 16,10", 2.4f, dyes.Cloth.Fold);
            // The strap is the same line twice: ink 12 wide, then leather 8 wide, which leaves an
            // ink edge of 2 on both sides. Move both lines together.
            pen.Line("-40,-88! 34,-6!", 12, Palette.Ink);
            pen.Line("-40,-88! 34,-6!", 8, dyes.Leather.Colour);
        });

    /// <summary>
    /// From the front one sees the inner side of the tails, hence the lining dye and a single piece
    /// without the gold hem.
    /// </summary>
    private void TailsLining(Pen pen, Dyes dyes) =>
        pen.Surface("-26,0! 30,0! 46,44 58,106! 34,98 20,112! 6,60 -6,108! -28,98 -48,104! -40,44", dyes.Lining, 9, inside: () =>
            pen.Brush("26,10 36,60 44,96", 3, dyes.Lining.Fold)
        );

    private void Tails(Pen pen, Dyes dyes)
    {
        pen.Surface("-26,-4! 4,-8! 6,40 2,112! -24,104 -50,108! -42,48", dyes.Cloth, 12, 4, inside: () =>
        {
            pen.Brush("-14,6 -22,56 -26,98", 3, dyes.Cloth.Fold);
            pen.Line("-54,98 -24,94 6,102", 5, dyes.Gold.Colour);
        });
        // The second tail starts at x -2 where the first ends at 4, so they overlap by 6 at the
        // top and leave no slit under the belt.
        pen.Surface("-2,-8! 30,-4! 46,48 58,108! 32,104 4,112! 0,40", dyes.Cloth, 12, 4, inside: () =>
        {
            pen.Brush("18,6 28,56 34,98", 3, dyes.Cloth.Fold);
            pen.Line("0,102 32,94 62,98", 5, dyes.Gold.Colour);
        });
        pen.Surface("-20,-6! 0,-2 22,-6! 23,5! 0,10 -21,5!", dyes.Leather, 3, line: 2.6f);
        pen.Stud(-14, 2, 3.4f, dyes.Gold.Colour);
        pen.Surface("10,2! 48,-2! 54,30 48,42 16,44 9,30", dyes.Leather, 7, 3, inside: () =>
            pen.Brush("8,18 30,28 56,14", 2.8f, Palette.Ink)
        );
        pen.Stud(31, 25, 3.6f, dyes.Gold.Colour);
    }

    private void UpperArm(Pen pen, Dyes dyes) => pen.Limb(Shapes.Limb(46, 16, 13, 1), dyes.Cloth, 8, 2);

    /// <summary>
    /// The cuff reaches y 51, which is 7 past the wrist at 44, and so covers the end of the limb.
    /// </summary>
    private void LowerArm(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(44, 13, 10, 1), dyes.Cloth, 7, 2);
        pen.Surface("-17,20! 0,27 17,20! 17,36 14,45! 0,51 -14,45! -17,36", dyes.Lining, 6, 2, inside: () =>
            pen.Stud(6, 36, 3, dyes.Gold.Colour)
        );
    }

    private void Thigh(Pen pen, Dyes dyes) => pen.Limb(Shapes.Limb(60, 17, 12.5f, 1), dyes.Lining, 8);

    /// <summary>
    /// The shin, the boot and the cuff are laid in that order, and the cuff hides the upper edge of
    /// the leather at y 6 to 12. The lowest points lie near Sole, which is 78.
    /// </summary>
    private void Boot(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(40, 12.5f, 10), dyes.Lining);
        pen.Surface("-14,6! 0,12 14,6! 13,30 10,50 12,65 9,73 -8,78 -26,80 -44,72! -25,62 -10,51 -13,30", dyes.Leather, 8, 3);
        Cuff(pen, dyes);
    }

    private void BootFromBehind(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(40, 12.5f, 10), dyes.Lining);
        pen.Surface("-14,6! 0,12 14,6! 13,30 10,50 13,65 10,74 0,78 -12,73 -24,67 -22,57 -10,49 -13,30", dyes.Leather, 8, 3);
        Cuff(pen, dyes);
    }

    private static void Cuff(Pen pen, Dyes dyes) => pen.Surface("-20,-8! 0,0 20,-8! 19,12! 0,20 -19,12!", dyes.Leather, 6, 3);
}
