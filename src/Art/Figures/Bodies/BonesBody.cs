/*
 * Draws a thin body in a torn robe, one piece for each bone. Measures places the joints, and Piece
 * picks the painting method by bone and side; Fist and Collar are separate overrides. The robe's
 * skirt has no bone of its own: its two panels are the pieces of the thighs, and only the shin
 * bones and feet are painted below them. Front and back share most shapes, and the torso, collar
 * and cape differ between them.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

/// <summary>A body that is little more than bones in a torn robe.</summary>
public sealed class BonesBody : Body
{
    /// <summary>
    /// One outline for both sides of the torso; only the folds painted inside it differ.
    /// </summary>
    private static readonly Shape frock = "-20,8 -22,-20 -32,-56 -34,-88 -18,-108 20,-114 48,-98 50,-62 38,-22 27,8 0,14";

    /// <summary>
    /// Knee and Sole add up to 124, which is also the lowest point of MainTatters, so on a straight
    /// leg the torn hem just reaches the sole. Altering either length shifts the feet against the
    /// hem.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(-18, -96),
            MainShoulder = At(-26, -84),
            OffShoulder = At(40, -84),
            Elbow = 48,
            Wrist = 54,
            MainLeg = At(-14, 4),
            OffLeg = At(17, 8),
            Knee = 52,
            Sole = 72,
            Cape = At(8, -92),
            Stride = .34f,
            Skirted = true,
        };

    public override bool CollarCoversChin => true;

    /// <summary>
    /// The front has to be listed before the catch-all for the same bone; the other way round, the
    /// compiler rejects it as unreachable. Each thigh gets its own method, unlike the arms and
    /// shins, since the panels lean to opposite sides.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        (bone, side) switch
        {
            (Bone.Hips, _) => Hips,
            (Bone.Torso, FigureSide.Front) => Torso,
            (Bone.Torso, _) => TorsoFromBehind,
            (Bone.Cape, FigureSide.Front) => CapeLining,
            (Bone.Cape, _) => Cape,
            (Bone.MainUpperArm or Bone.OffUpperArm, _) => UpperArm,
            (Bone.MainLowerArm or Bone.OffLowerArm, _) => Sleeve,
            (Bone.MainThigh, _) => MainTatters,
            (Bone.OffThigh, _) => OffTatters,
            (Bone.MainShin or Bone.OffShin, _) => Foot,
            _ => null,
        };

    /// <summary>
    /// The wrist bone comes first, so the fist covers its lower end and the rest bridges the way up
    /// into the wide sleeve.
    /// </summary>
    public override void Fist(Pen pen, Dyes dyes)
    {
        pen.Surface("-5,-18 5,-18 5,4 -5,4", dyes.Skin, 3, line: 2.4f);
        pen.Fist(dyes.Skin);
    }

    /// <summary>
    /// The outline depends on the side, while the folds are common to both and so have to fit
    /// within either outline.
    /// </summary>
    public override void Collar(Pen pen, Dyes dyes, FigureSide side) =>
        pen.Surface(
            side == FigureSide.Front
                ? "-38,-10 -14,8 26,2 54,-18 70,4 66,32 30,44 -4,52! -34,34 -54,10"
                : "-50,-12 0,6 58,-14 76,8 66,34 20,48 -30,44 -62,24",
            dyes.Lining,
            9,
            3,
            inside: () =>
            {
                pen.Brush("-50,10 -4,30 60,4", 2.8f, dyes.Lining.Fold);
                pen.Brush("-30,26 0,40 40,30", 2.4f, dyes.Lining.Fold);
            }
        );

    /// <summary>
    /// The ragged cloth first, then the belt over its upper edge, and last the hanging strap. The
    /// strap starts at y -6, on the belt, and so seems to be slung over it.
    /// </summary>
    private void Hips(Pen pen, Dyes dyes)
    {
        pen.Surface("-26,-14! 0,-20 30,-14! 38,12 34,36! 22,24 8,42! -4,24 -18,40! -30,26 -32,8", dyes.Cloth, 9);
        pen.Surface("-28,-20! 0,-10 32,-20! 34,-6! 0,5 -30,-6!", dyes.Leather, 4);
        pen.Surface("-12,-6! 4,-4! 8,34 2,72! -6,58 -16,66! -14,30", dyes.Leather, 4);
    }

    /// <summary>
    /// Three folds on the front against a single one behind, all kept inside the frock.
    /// </summary>
    private void Torso(Pen pen, Dyes dyes) => pen.Surface(frock, dyes.Cloth, 14, 4, inside: () =>
        {
            pen.Brush("-8,-96 -12,-40 -6,10", 2.6f, dyes.Cloth.Fold);
            pen.Brush("10,-50 8,-20 10,8", 2.4f, dyes.Cloth.Fold);
            pen.Brush("30,-70 26,-34 18,6", 2.6f, dyes.Cloth.Fold);
        });

    private void TorsoFromBehind(Pen pen, Dyes dyes) =>
        pen.Surface(frock, dyes.Cloth, 14, 4, inside: () => pen.Brush("6,-96 8,-40 4,10", 2.8f, dyes.Cloth.Fold));

    /// <summary>
    /// Front and back of the cape both use the lining dye, so here they differ in outline, shading
    /// and the sewn sign, not in cloth.
    /// </summary>
    private void CapeLining(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-40,-6! -10,-24 40,-20 64,0 78,50 80,100 98,160! 70,142 56,166! 36,134 8,158! -14,130 -38,150! -50,90 -52,36",
            dyes.Lining,
            11,
            inside: () =>
            {
                pen.Brush("56,10 64,70 74,130", 3.2f, dyes.Lining.Fold);
                pen.Brush("30,20 36,80 36,130", 3, dyes.Lining.Fold);
            }
        );

    private void Cape(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-44,-6! -10,-24 40,-20 62,0 74,50 78,100 92,150! 66,134 52,160! 32,130 6,154! -14,128 -40,148! -56,120 -70,134! -60,80 -56,36",
            dyes.Lining,
            16,
            4,
            inside: () =>
            {
                // The folds come before the bell, so that the thread lies on top of them.
                pen.Strokes(3.2f, dyes.Lining.Fold, "-28,10 -36,70 -38,120", "40,10 54,70 58,124", "8,20 10,80 8,128");
                pen.Brush("-12,44 8,30 28,44 30,62 8,74 -12,62 -14,50", 4, dyes.Glow.Colour, .6f, .6f); // a bell, sewn on with pale thread
                // Just below the bell's lower edge at y 74, as its clapper.
                pen.Dot(8, 82, 4, dyes.Glow.Colour);
            }
        );

    /// <summary>
    /// Runs to y 63, 15 past the elbow at 48, while the sleeve starts 14 above that joint. The
    /// overlap keeps the arm closed when it bends.
    /// </summary>
    private void UpperArm(Pen pen, Dyes dyes) => pen.Limb("-15,0 0,-17 17,0 18,22 15,48 0,63 -15,48 -17,22", dyes.Cloth, 9);

    private void Sleeve(Pen pen, Dyes dyes) =>
        pen.Surface("-14,0 0,-14 14,0 24,22 46,58! 28,54 24,80! 8,58 -4,66! -14,52 -24,54! -18,24", dyes.Cloth, 11, 3, inside: () =>
        {
            // The dark inside of the sleeve's mouth. It reaches beyond the cloth on the right and
            // below, and the sleeve's torn outline trims it.
            pen.Fill("-30,46! 0,50 50,54! 50,90! -30,90!", dyes.Lining.Fold);
            pen.Brush("10,8 20,30 22,50", 2.8f, dyes.Cloth.Fold);
            pen.Brush("-4,10 -4,28 0,46", 2.4f, dyes.Cloth.Fold);
        });

    /// <summary>
    /// Hung on the thigh, so the panel swings as one with it and does not bend at the knee. Main
    /// and off panel overlap in the middle: from the leg joints at -14 and 17, this one reaches
    /// right to 34 and the other left to -27, which closes the skirt while the legs are together.
    /// </summary>
    private void MainTatters(Pen pen, Dyes dyes) =>
        Tatters(
            pen,
            dyes,
            "28,-14! -12,-16 -22,20 -32,62 -42,108! -24,96 -14,118! 4,100 20,124! 34,104 48,116! 44,60",
            "-8,0 -20,50 -28,92",
            "10,0 6,50 6,90"
        );

    /// <summary>
    /// Leans to the right where MainTatters leans to the left, but it is no exact mirror image: its
    /// lowest tip is at 122, not 124.
    /// </summary>
    private void OffTatters(Pen pen, Dyes dyes) =>
        Tatters(
            pen,
            dyes,
            "-28,-14! 14,-18 26,18 36,60 54,110! 34,96 22,116! 6,98 -12,122! -28,102 -44,118! -40,58",
            "8,-4 22,46 30,86",
            "-8,0 -4,50 -8,88"
        );

    /// <summary>
    /// Gives both panels the same cloth, shading and stroke width, so that they pass for one
    /// garment. Folds are optional; without them the loop does nothing.
    /// </summary>
    private static void Tatters(Pen pen, Dyes dyes, Shape cloth, params Shape[] folds) =>
        pen.Surface(cloth, dyes.Cloth, 13, 4, inside: () =>
        {
            foreach (Shape fold in folds)
                pen.Brush(fold, 3, dyes.Cloth.Fold);
        });

    /// <summary>
    /// The bare shin is 50 long and the foot starts at y 46, painted second to cover the bone's
    /// end. Its lowest point, 74, lies close to the Sole length of 72.
    /// </summary>
    private void Foot(Pen pen, Dyes dyes)
    {
        pen.Surface(Shapes.Limb(50, 8, 5), dyes.Skin, 4, line: 2.4f);
        pen.Surface("-6,46 6,46 10,58 6,68 -8,72 -28,74 -32,68 -18,60", dyes.Skin, 4, inside: () =>
        {
            pen.Brush("-14,60 -22,66 -26,74", 2, Palette.Ink);
            pen.Brush("-6,60 -12,68 -14,74", 2, Palette.Ink);
        });
    }
}
