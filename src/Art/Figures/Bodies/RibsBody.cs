/*
 * Draws a skeleton with a belt, a ragged loincloth and collar, and armour on one arm. Piece hands
 * out the method for a bone, and the caller runs it with a pen and the dyes. The long bones go
 * through Bar, which computes an outline from a length and a width, while both views of the torso
 * start from Cage and add their own middle part. Layers are painted from the back forwards, so the
 * order of calls matters.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

/// <summary>A bare skeleton without a robe.</summary>
public sealed class RibsBody : Body
{
    /// <summary>
    /// Elbow 46, Wrist 44 and Knee 58 match the lengths given to Bar for the arms and the thigh;
    /// change both together, or the bones miss their joints.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(-4, -98),
            MainShoulder = At(-32, -84),
            OffShoulder = At(34, -82),
            Elbow = 46,
            Wrist = 44,
            MainLeg = At(-15, 6),
            OffLeg = At(17, 10),
            Knee = 58,
            Sole = 74,
            Stride = .9f,
        };

    /// <summary>
    /// The upper arms are the one pair told apart by bone, since the off arm wears the plate. Apart
    /// from the torso, the pieces are the same from both sides.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        (bone, side) switch
        {
            (Bone.Hips, _) => Pelvis,
            (Bone.Torso, FigureSide.Front) => Ribs,
            (Bone.Torso, _) => Spine,
            (Bone.MainUpperArm, _) => BareArm,
            (Bone.OffUpperArm, _) => PlatedArm,
            (Bone.MainLowerArm or Bone.OffLowerArm, _) => Forearm,
            (Bone.MainThigh or Bone.OffThigh, _) => Thigh,
            (Bone.MainShin or Bone.OffShin, _) => Shin,
            _ => null,
        };

    /// <summary>
    /// The short bone goes down first and ends at y 4, so that the fist covers its lower end.
    /// </summary>
    public override void Fist(Pen pen, Dyes dyes)
    {
        pen.Surface("-5,-14 5,-14 5,4 -5,4", dyes.Skin, 3, line: 2.4f);
        pen.Fist(dyes.Skin);
    }

    public override void Collar(Pen pen, Dyes dyes, FigureSide side) =>
        pen.Surface(
            "-40,-6! -20,6 8,8 36,-4 48,-8! 54,8! 40,14! 34,30! 18,20! 4,36! -10,20! -26,30! -30,12! -46,10!",
            dyes.Cloth,
            7,
            3,
            inside: () => pen.Brush("-34,6 0,18 46,4", 2.6f, dyes.Cloth.Fold)
        );

    private void Pelvis(Pen pen, Dyes dyes)
    {
        pen.Surface("-6,-30 8,-30 8,-8 -6,-8", dyes.Skin, 3);
        pen.Surface("-30,-12 -34,4 -22,18 0,14 24,20 36,6 32,-12 18,-16 0,-6 -16,-16", dyes.Skin, 7);
        pen.Surface("-18,0! 20,0! 24,34 16,62! 8,48 -2,66! -10,48 -20,58! -24,30", dyes.Cloth, 8, 3, inside: () =>
            pen.Brush("4,6 8,30 4,52", 2.6f, dyes.Cloth.Fold)
        );
        // The belt spans y -10 to 14 and comes last to hide the straight upper edge of the cloth
        // at y 0.
        pen.Surface("-32,-10! 0,2 34,-10! 34,2! 0,14 -32,2!", dyes.Leather, 4);
    }

    /// <summary>
    /// The breastbone has to follow Cage, or the ribs would run across it.
    /// </summary>
    private void Ribs(Pen pen, Dyes dyes)
    {
        Cage(pen, dyes);
        pen.Surface("-8,-94 4,-94 2,-40 -6,-40", dyes.Skin, 3, line: 2.6f, alone: false);
    }

    private void Spine(Pen pen, Dyes dyes)
    {
        Cage(pen, dyes);
        // Six vertebrae, from y -92 to -22 in steps of 14. Each is 12 high, which leaves 2 between
        // neighbours: the first ends at -80 and the second begins at -78.
        for (int y = -92; y < -20; y += 14)
            pen.Surface($"-8,{y} 8,{y} 10,{y + 7} 8,{y + 12} -8,{y + 12} -10,{y + 7}", dyes.Skin, 3, line: 2.4f, alone: false);
    }

    // It is dark between the ribs: if one saw through them, the bright field would shine where a body should be.
    private static void Cage(Pen pen, Dyes dyes)
    {
        // The lower spine is painted before the chest, which then covers its upper part: the
        // column starts at y -40 and the chest ends at -22. The loop marks its joints at y -32,
        // -21, -10 and 1.
        pen.Surface("-6,-40 8,-40 8,12 -6,12", dyes.Skin, 3, line: 2.6f, inside: () =>
        {
            for (int y = -32; y < 12; y += 11)
                pen.Line($"-10,{y} 12,{y}", 2.4f, Palette.Ink);
        });
        pen.Surface("-36,-80 -26,-98 0,-104 28,-98 40,-78 36,-50 22,-28 0,-22 -20,-28 -34,-50", dyes.Lining.Fold, 0, inside: () =>
        {
            // Each rib is one curve drawn in ink 11 wide and again in bone 7 wide, leaving an edge
            // of 2 on both sides, and then shaded on the right. For y -84 the curve runs from
            // -46,-90 down to 0,-76 and up to 48,-90, wider than the chest outline.
            foreach (int y in (int[])[-84, -68, -52, -37])
            {
                pen.Line($"-46,{y - 6} -22,{y + 5} 0,{y + 8} 24,{y + 5} 48,{y - 6}", 11, Palette.Ink);
                pen.Line($"-46,{y - 6} -22,{y + 5} 0,{y + 8} 24,{y + 5} 48,{y - 6}", 7, dyes.Skin.Colour);
                pen.Line($"4,{y + 9.5f} 24,{y + 6.5f} 48,{y - 4}", 3, dyes.Skin.Shadow);
            }
        });
        // The collarbones come last, over the upper rim of the chest and the top rib.
        pen.Surface("-44,-86 -20,-98 0,-94 22,-98 46,-84 44,-76 20,-86 0,-84 -20,-86 -42,-78", dyes.Skin, 4, line: 2.6f);
    }

    /// <summary>
    /// With length 46 and width 8, Bar gives a bone from y -8 to 54, 16 across at the joints and 8
    /// between them. The thin part runs from y 11.2 to 34.8, so a length must exceed 2.8 times the
    /// width or these points would cross.
    /// </summary>
    private void BareArm(Pen pen, Dyes dyes) => Bar(pen, dyes, 46, 8);

    private void PlatedArm(Pen pen, Dyes dyes)
    {
        Bar(pen, dyes, 46, 8);
        pen.Surface("-24,12! -27,-8 -12,-24 10,-24 27,-8 25,14! 12,22 -10,22", dyes.Steel, 8, 4, inside: () =>
            pen.Brush("-25,2 0,14 26,3", 2.6f, dyes.Steel.Fold)
        );
    }

    private void Forearm(Pen pen, Dyes dyes)
    {
        Bar(pen, dyes, 44, 7);
        pen.Surface("-11,16! 0,21 11,16! 11,30! 0,36 -11,30!", dyes.Leather, 4, line: 2.6f);
    }

    private void Thigh(Pen pen, Dyes dyes) => Bar(pen, dyes, 58, 9);

    /// <summary>
    /// The bar ends at y 62, its length of 54 plus its width of 8. The foot begins at y 50 and is
    /// drawn over that end, so no gap opens at the ankle.
    /// </summary>
    private void Shin(Pen pen, Dyes dyes)
    {
        Bar(pen, dyes, 54, 8);
        pen.Surface("-7,50 7,50 12,62 8,72 -8,76 -32,78 -38,71 -20,63", dyes.Skin, 4, inside: () =>
        {
            pen.Brush("-14,64 -24,70 -30,78", 2, Palette.Ink);
            pen.Brush("-6,64 -12,72 -16,78", 2, Palette.Ink);
        });
    }

    // A bone that is thick at the joints and thin between them.
    private static void Bar(Pen pen, Dyes dyes, float length, float width) =>
        pen.Surface(
            $"{-width},0 {-width * .6f},{-width} {width * .6f},{-width} {width},0 {width * .5f},{width * 1.4f} {width * .5f},{length - width * 1.4f} {width},{length} {width * .6f},{length + width} {-width * .6f},{length + width} {-width},{length} {-width * .5f},{length - width * 1.4f} {-width * .5f},{width * 1.4f}",
            dyes.Skin,
            4,
            line: 2.4f
        );
}
