/*
 * Draws a lightly dressed figure: a leather vest over a shirt, bare upper arms, and a collar and
 * skirt of leaves. Piece maps a bone and a side to a drawing method, which the caller runs with a
 * pen and the dyes; Collar is called by itself. Measures gives the joints that the limb outlines
 * have to meet. Leaves and clothes are laid from the bottom layer up, so changing the order of
 * calls changes what is hidden.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

public sealed class LightBody : Body
{
    /// <summary>
    /// Both torso views paint this in linen and lay the vest over it. The vest stops at about y -58
    /// while the shirt goes up to -106, so the shoulders stay linen.
    /// </summary>
    private static readonly Shape shirt = "-21,6 -22,-14 -32,-48 -36,-78 -30,-98 -8,-106 14,-106 34,-98 40,-76 32,-46 23,-16 23,6 0,12";

    /// <summary>
    /// Elbow 44, Wrist 42 and Knee 60 are also the lengths passed to Shapes.Limb below and have to
    /// change with them. Cape and Stride are not set, and Piece has no arm for the cape.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(-2, -102),
            MainShoulder = At(-29, -86),
            OffShoulder = At(35, -84),
            Elbow = 44,
            Wrist = 42,
            MainLeg = At(-13, 4),
            OffLeg = At(15, 8),
            Knee = 60,
            Sole = 77,
        };

    /// <summary>
    /// Torso and shins name Back instead of using a discard, so a side other than Front and Back
    /// would fall through to null for them.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        (bone, side) switch
        {
            (Bone.Hips, _) => Hips,
            (Bone.Torso, FigureSide.Front) => Torso,
            (Bone.Torso, FigureSide.Back) => TorsoFromBehind,
            (Bone.MainUpperArm or Bone.OffUpperArm, _) => UpperArm,
            (Bone.MainLowerArm or Bone.OffLowerArm, _) => LowerArm,
            (Bone.MainThigh or Bone.OffThigh, _) => Thigh,
            (Bone.MainShin or Bone.OffShin, FigureSide.Front) => Boot,
            (Bone.MainShin or Bone.OffShin, FigureSide.Back) => BootFromBehind,
            _ => null,
        };

    // The collar is of leaves: pairs from the shoulders inwards, and one on top.
    public override void Collar(Pen pen, Dyes dyes, FigureSide side)
    {
        // From behind the pairs open 2 degrees wider: the first pair is turned by 74 and -74 in
        // front, by 76 and -76 at the back.
        int spread = side == FigureSide.Front ? 0 : 2;
        // The widest pair comes first so that each narrower one, 26 degrees further in, overlaps
        // it. The two outer pairs take the lining dye without a rim, the inner pair the cloth dye
        // with one.
        foreach ((int degrees, Tone tone, int rim) in ((int, Tone, int)[])[(74, dyes.Lining, 0), (48, dyes.Lining, 0), (22, dyes.Cloth, 3)])
        {
            pen.Leaf(64, 35, degrees + spread, -9, -7, tone, rim: rim);
            pen.Leaf(69, 37, -degrees - spread, 11, -7, tone, rim: rim);
        }
        pen.Leaf(64, 36, 0, -2, -10, dyes.Cloth, rim: 3);
    }

    private void Hips(Pen pen, Dyes dyes)
    {
        pen.Surface("-24,-14 -30,6 -25,26 -4,24 2,20 10,26 28,28 33,8 26,-14 0,-18", dyes.Lining, 7);
        pen.Leaf(60, 34, 40, -8, -12, dyes.Lining);
        pen.Leaf(68, 38, -38, 18, -12, dyes.Lining);
        pen.Leaf(66, 34, 20, -8, -12, dyes.Cloth, rim: 3);
        pen.Leaf(84, 40, -12, 10, -12, dyes.Cloth, 9, 3);
        // The belt follows the leaves because it covers their upper ends, which are placed at y
        // -12, within its span of -19 to 5.
        pen.Surface("-27,-19! 0,-9 28,-19! 30,-7! 0,5 -28,-7!", dyes.Leather, 4);
        pen.Surface("-9,-14 3,-12 4,1 -8,0", dyes.Gold, 3);
    }

    private void Torso(Pen pen, Dyes dyes)
    {
        pen.Surface(shirt, dyes.Linen, 10);
        pen.Surface("-23,8! -23,-14 -33,-46! -22,-56 -8,-50! 6,-58 24,-58 34,-46! 25,-16 25,8! 0,16", dyes.Leather, 11, 3, inside: () =>
        {
            pen.Brush("-8,-50 -9,-20 -6,14", 2.6f, Palette.Ink);
            // Four laces, at y -42, -31, -20 and -9; the next step gives 2 and ends the loop. Each
            // dips by 4 in the middle: the first runs -14,-42 to -8,-38 to -2,-42.
            for (int y = -42; y < 0; y += 11)
                pen.Brush($"-14,{y} -8,{y + 4} -2,{y}", 2.4f, dyes.Linen.Colour, .5f, .5f);
            pen.Brush("26,-52 20,-20 19,10", 2.6f, dyes.Leather.Fold);
        });
    }

    private void TorsoFromBehind(Pen pen, Dyes dyes)
    {
        pen.Surface(shirt, dyes.Linen, 10);
        pen.Surface("-23,8! -23,-14 -33,-46! 0,-54 34,-46! 25,-16 25,8! 0,16", dyes.Leather, 11, 3, inside: () =>
        {
            pen.Line("-36,-50! 30,2!", 11, Palette.Ink);
            pen.Line("-36,-50! 30,2!", 7, dyes.Cloth.Colour);
            // The stud sits on the strap, whose line passes x -4 at about y -25. If the strap is
            // moved, the stud must go along.
            pen.Stud(-4, -24, 4.6f, dyes.Gold.Colour);
            pen.Brush("0,-52 -1,-40 0,-30", 2.6f, dyes.Leather.Fold);
            pen.Brush("-20,-44 -12,-20 -14,10", 2.2f, dyes.Leather.Fold);
            pen.Brush("20,-44 13,-20 14,10", 2.2f, dyes.Leather.Fold);
        });
    }

    private void UpperArm(Pen pen, Dyes dyes) => pen.Limb(Shapes.Limb(44, 12.5f, 10.5f, 1), dyes.Skin);

    /// <summary>
    /// The bracer covers nearly the whole forearm and ends at y 49, past the wrist at 42, so skin
    /// shows mainly near the elbow.
    /// </summary>
    private void LowerArm(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(42, 10.5f, 8, 2), dyes.Skin, 6);
        pen.Surface("-14,10! -14,24 -11,45! 0,49 11,45! 14,24 14,10! 0,4", dyes.Leather, 7, inside: () =>
        {
            pen.Brush("-13,20 0,24 14,20", 2.2f, dyes.Leather.Fold);
            pen.Brush("-12,31 0,35 13,31", 2.2f, dyes.Leather.Fold);
        });
    }

    private void Thigh(Pen pen, Dyes dyes) => pen.Limb(Shapes.Limb(60, 17.5f, 12.5f, 1), dyes.Lining, 8);

    /// <summary>
    /// The cuff is last, as it spans y 6 to 36 and has to hide the top of the boot at y 14 to 22.
    /// </summary>
    private void Boot(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(40, 12.5f, 10), dyes.Lining);
        pen.Surface("-14,14! 0,22 14,14! 13,30 9,50 11,64 8,72 -8,77 -26,79 -44,71! -24,61 -10,50 -13,30", dyes.Leather, 8, 2, inside: () =>
        {
            pen.Brush("-12,34 0,40 13,35", 2.2f, dyes.Leather.Fold);
            pen.Brush("-10,45 0,51 10,47", 2.2f, dyes.Leather.Fold);
        });
        Cuff(pen, dyes);
    }

    private void BootFromBehind(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(40, 12.5f, 10), dyes.Lining);
        pen.Surface("-13,14! 0,20 13,14! 13,30 9,50 12,64 9,73 0,77 -11,72 -23,66 -22,57 -10,48 -13,30", dyes.Leather, 8, 2, inside: () =>
            pen.Brush("-10,45 0,51 10,47", 2.2f, dyes.Leather.Fold)
        );
        Cuff(pen, dyes);
    }

    private static void Cuff(Pen pen, Dyes dyes) =>
        pen.Surface("-17,6! -8,10 0,14 8,10 17,6! 19,26! 8,26 0,36! -8,27 -18,26!", dyes.Linen, 5);
}
