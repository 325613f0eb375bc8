/*
 * Draws a figure in a long robe with a mantle, wide sleeves and a skirt split between the two
 * thighs. Piece maps a bone and a side to a drawing method, which the caller runs with a pen and
 * the dyes. The left and right halves of sleeves and skirt differ, so those bones have methods of
 * their own that feed the shared Sleeve and Skirt. The constructor flag isLearned is read in
 * Collar alone, where it chooses the studs. Later layers cover earlier ones.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

/// <summary>A scholar's robe. Each leg carries half of the skirt, so that a step shows.</summary>
/// <param name="isLearned">Whether the mantle shows the four elements.</param>
public sealed class RobeBody(bool isLearned = false) : Body
{
    /// <summary>
    /// The bodice serves both views of the torso, and the mantle below serves both sides of the
    /// collar, so an edit to either shape shows from the front and from behind.
    /// </summary>
    private static readonly Shape bodice = "-28,8 -30,-16 -36,-50 -38,-82 -18,-102 16,-104 44,-86 46,-54 40,-18 34,8 0,14";
    private static readonly Shape mantle = "-30,-14! -12,6 24,0 44,-16! 76,2 88,34! 50,52 8,60! -30,50 -66,30! -58,4";

    /// <summary>
    /// Knee 54 does not bound the skirt: its halves belong to the thighs but hang down to about y
    /// 113, over the shins.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(-3, -98),
            MainShoulder = At(-30, -78),
            OffShoulder = At(38, -74),
            Elbow = 44,
            Wrist = 56,
            MainLeg = At(-14, 4),
            OffLeg = At(17, 8),
            Knee = 54,
            Sole = 71,
            Cape = At(2, -88),
            Stride = .3f,
            Skirted = true,
        };

    /// <summary>
    /// The cape has an arm for the front alone, so from behind it falls through to null. Sleeves
    /// and skirts are chosen by bone and not by side.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        (bone, side) switch
        {
            (Bone.Hips, FigureSide.Front) => Hips,
            (Bone.Hips, _) => HipsFromBehind,
            (Bone.Torso, FigureSide.Front) => Torso,
            (Bone.Torso, _) => TorsoFromBehind,
            (Bone.Cape, FigureSide.Front) => CapeLining,
            (Bone.MainUpperArm or Bone.OffUpperArm, _) => UpperArm,
            (Bone.MainLowerArm, _) => MainSleeve,
            (Bone.OffLowerArm, _) => OffSleeve,
            (Bone.MainThigh, _) => MainSkirt,
            (Bone.OffThigh, _) => OffSkirt,
            (Bone.MainShin or Bone.OffShin, FigureSide.Front) => Shoe,
            (Bone.MainShin or Bone.OffShin, _) => ShoeFromBehind,
            _ => null,
        };

    public override void Collar(Pen pen, Dyes dyes, FigureSide side) => pen.Surface(mantle, dyes.Linen, 11, inside: () =>
        {
            pen.Line("-64,22 -30,41 8,51 50,43 86,24", 3.4f, dyes.Gold.Colour);
            pen.Brush("40,-8 54,10 62,24", 2.4f, dyes.Linen.Fold);
            pen.Brush("-30,-4 -44,8 -50,20", 2.4f, dyes.Linen.Fold);
            // The trim above is common to both sides. From here there are three outcomes: one stud
            // at the back, one glowing stud in front, or four element studs in front if isLearned
            // is set. The returns leave the callback, not Collar itself.
            if (side == FigureSide.Back)
            {
                pen.Stud(3, 24, 8, dyes.Lining.Colour);
                return;
            }
            pen.Brush("-6,8 -2,30 4,62", 2.8f, Palette.Ink);
            if (!isLearned)
            {
                pen.Stud(-3, 18, 9, dyes.Glow.Colour);
                return;
            }
            pen.Stud(-40, 19, 6, Palette.Fire);
            pen.Stud(-17, 29, 6, Palette.Air);
            pen.Stud(20, 33, 6, Palette.Earth);
            pen.Stud(46, 25, 6, Palette.Water);
        });

    /// <summary>
    /// The belt is drawn after the linen panel, whose top at y -18 it has to cover.
    /// </summary>
    private void Hips(Pen pen, Dyes dyes)
    {
        pen.Surface("-32,-14! 0,-22 36,-14! 46,10 40,26 0,34 -36,24 -42,8", dyes.Cloth, 9);
        pen.Surface("-22,-18! 8,-16! 14,36 18,84! 0,90 -20,84! -20,36", dyes.Linen, 5, inside: () =>
        {
            pen.Line("-13,-20 -12,36 -11,88", 3, dyes.Gold.Colour);
            pen.Line("1,-20 7,36 10,88", 3, dyes.Gold.Colour);
        });
        Belt(pen, dyes);
    }

    private void HipsFromBehind(Pen pen, Dyes dyes)
    {
        pen.Surface("-32,-14! 0,-22 36,-14! 46,10 40,26 0,34 -36,24 -42,8", dyes.Cloth, 9);
        Belt(pen, dyes);
        // Here the belt comes first, the reverse of Hips, because the knot and the loose ends of
        // the sash lie on top of it.
        pen.Surface("-12,-14! 12,-14! 20,8 8,4! 14,54 4,78! -4,62 -16,74! -12,24 -8,4! -20,10", dyes.Linen, 5, inside: () =>
            pen.Brush("0,10 2,36 0,58", 2.2f, dyes.Linen.Fold)
        );
    }

    private static void Belt(Pen pen, Dyes dyes)
    {
        pen.Surface("-34,-22! 0,-10 38,-22! 40,-8! 0,6 -36,-8!", dyes.Leather, 4);
        pen.Surface("-8,-14 7,-13 8,3 -7,2", dyes.Gold, 3);
    }

    private void Torso(Pen pen, Dyes dyes)
    {
        pen.Surface(bodice, dyes.Cloth, 13, 3);
        // This panel is continued below the belt by the one in Hips, so the two have to stay
        // roughly in line when either is moved.
        pen.Surface("-22,12! -23,-40 -26,-92! -6,-90! 4,-40 6,14!", dyes.Linen, 4);
    }

    private void TorsoFromBehind(Pen pen, Dyes dyes) => pen.Surface(bodice, dyes.Cloth, 13, 3, inside: () =>
        {
            pen.Brush("0,-60 2,-20 0,10", 2.8f, dyes.Cloth.Fold);
            pen.Brush("-20,-50 -14,-20 -14,10", 2.2f, dyes.Cloth.Fold);
            pen.Brush("24,-50 18,-20 18,10", 2.2f, dyes.Cloth.Fold);
        });

    /// <summary>
    /// The lining hangs to y 202 from the Cape point at y -88, and its folds start at y 20, below
    /// the shoulders.
    /// </summary>
    private void CapeLining(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-42,-8! 0,-18 48,-6! 66,40 78,110 96,176! 60,194 0,202 -60,192 -88,172! -66,100 -58,40",
            dyes.Lining,
            12,
            3,
            inside: () =>
            {
                pen.Brush("46,20 62,100 70,180", 3.4f, dyes.Lining.Fold);
                pen.Brush("-44,20 -56,100 -62,176", 3.4f, dyes.Lining.Fold);
            }
        );

    /// <summary>
    /// The halves overlap in the middle. With the legs at x -14 and 17, the top of this one reaches
    /// from -30 to 18 and that of the other from -15 to 35, so 33 units are double and a step opens
    /// no gap at the waist.
    /// </summary>
    private void MainSkirt(Pen pen, Dyes dyes) =>
        Skirt(
            pen,
            dyes,
            "32,-16! -16,-18 -26,16 -36,58 -46,94! -20,107 16,113 60,108! 52,40",
            "-60,82! -20,92 16,97 76,92! 76,130! -60,130!",
            "-14,0 -26,44 -32,82",
            "8,0 2,48 4,92"
        );

    private void OffSkirt(Pen pen, Dyes dyes) =>
        Skirt(
            pen,
            dyes,
            "-32,-16! 18,-20 32,18 44,60 56,92! 24,106 -16,111 -56,104! -46,40",
            "-72,88! -16,96 24,91 70,78! 70,130! -72,130!",
            "14,-4 30,44 38,80",
            "-10,0 -6,48 -10,90"
        );

    /// <summary>
    /// The folds are painted before the hem so that the linen band hides their lower ends. The
    /// hem's outer points, at y 130, lie below the cloth, and the same shape is then outlined in
    /// ink; the callback keeps both with the skirt's surface.
    /// </summary>
    private static void Skirt(Pen pen, Dyes dyes, Shape cloth, Shape hem, params Shape[] folds) =>
        pen.Surface(cloth, dyes.Cloth, 14, 4, inside: () =>
        {
            foreach (Shape fold in folds)
                pen.Brush(fold, 3, dyes.Cloth.Fold);
            pen.Fill(hem, dyes.Linen.Colour);
            pen.Line(hem, 2.4f, Palette.Ink, closed: true);
        });

    private void UpperArm(Pen pen, Dyes dyes) => pen.Limb("-16,0 0,-18 18,0 19,20 16,44 0,59 -16,44 -17,20", dyes.Cloth, 9);

    /// <summary>
    /// Sleeve is lopsided, reaching x 44 on one side and -22 on the other, so the main arm draws it
    /// mirrored about its own origin to open the other way.
    /// </summary>
    private void MainSleeve(Pen pen, Dyes dyes) => pen.Placed(0, 0, () => Sleeve(pen, dyes), mirrored: true);

    private void OffSleeve(Pen pen, Dyes dyes) => Sleeve(pen, dyes);

    private static void Sleeve(Pen pen, Dyes dyes) =>
        pen.Surface("-15,0 0,-15 15,0 26,22 44,58! 10,64 -22,50! -18,24", dyes.Cloth, 11, 4, inside: () =>
        {
            // The upper edge of this lining passes -22,42 and 10,54, and the ink line after it
            // goes through the same points. Both have to move together.
            pen.Fill("-40,40! -22,42 10,54 48,48! 60,80! -40,80!", dyes.Linen.Colour);
            pen.Brush("-22,42 10,54 44,48", 2.6f, Palette.Ink);
            pen.Brush("6,8 16,26 20,46", 2.8f, dyes.Cloth.Fold);
            pen.Brush("-4,8 -2,26 2,44", 2.2f, dyes.Cloth.Fold);
        });

    private void Shoe(Pen pen, Dyes dyes) =>
        pen.Surface("-12,0 0,-12 12,0 12,19 11,42 13,56 10,67 -7,71 -26,71 -33,62 -25,52 -12,42 -12,19", dyes.Leather, 7, 2);

    /// <summary>
    /// The back view keeps the ankle at nearly the same width but shortens the toe, which reaches x
    /// -24 here and -33 in Shoe.
    /// </summary>
    private void ShoeFromBehind(Pen pen, Dyes dyes) =>
        pen.Surface("-12,0 0,-12 12,0 12,22 10,42 13,56 10,65 0,69 -12,64 -24,58 -23,49 -10,40 -12,22", dyes.Leather, 7, 2);
}
