/*
 * Draws a fighter in plate armour, one piece for each bone. Measures places the joints and sets
 * the limb lengths, and Piece picks the method that paints a bone as seen from the front or from
 * behind. Each method paints in its bone's own coordinates with colours from the Dyes and keeps no
 * state, so the order of calls within a method alone decides what covers what. Torso and Collar
 * share the neck armour between them: the front's is part of Torso, the back's comes from Collar.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

public sealed class ArmouredBody : Body
{
    /// <summary>
    /// Shared by Torso and TorsoFromBehind, so a change to it alters the silhouette on both sides
    /// alike.
    /// </summary>
    private static readonly Shape cuirass = "-38,8 -44,-20 -56,-58 -52,-90 -16,-104 24,-104 60,-88 64,-56 50,-18 42,8 0,18";

    /// <summary>
    /// Negative y is up, as in the shapes. Elbow, Wrist and Knee equal the lengths given to
    /// Shapes.Limb in UpperArm, LowerArm and Thigh (44, 40 and 46); change them together, or the
    /// limbs no longer end at their joints.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(0, -102),
            MainShoulder = At(-54, -78),
            OffShoulder = At(62, -74),
            Elbow = 44,
            Wrist = 40,
            MainLeg = At(-19, 6),
            OffLeg = At(22, 10),
            Knee = 46,
            Sole = 66,
            Cape = At(2, -90),
            Stride = .72f,
        };

    /// <summary>
    /// Main and off limbs share their methods, so both arms and both legs look alike. The limbs
    /// above the knee and the hips also ignore the side. A bone that is not listed gives null,
    /// which means that this body has no piece for it.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        (bone, side) switch
        {
            (Bone.Hips, _) => Hips,
            (Bone.Torso, FigureSide.Front) => Torso,
            (Bone.Torso, FigureSide.Back) => TorsoFromBehind,
            (Bone.Cape, FigureSide.Front) => CapeLining,
            (Bone.Cape, FigureSide.Back) => Cape,
            (Bone.MainUpperArm or Bone.OffUpperArm, _) => UpperArm,
            (Bone.MainLowerArm or Bone.OffLowerArm, _) => LowerArm,
            (Bone.MainThigh or Bone.OffThigh, _) => Thigh,
            (Bone.MainShin or Bone.OffShin, FigureSide.Front) => Greave,
            (Bone.MainShin or Bone.OffShin, FigureSide.Back) => GreaveFromBehind,
            _ => null,
        };

    /// <summary>
    /// Steel instead of skin, so the hands go with the plated forearms.
    /// </summary>
    public override Tone Hand(Dyes dyes) => dyes.Steel;

    public override void Collar(Pen pen, Dyes dyes, FigureSide side)
    {
        // Only the back needs this plate, since Torso already paints a steel neckpiece on the
        // front.
        if (side == FigureSide.Back)
            pen.Surface("-40,-10 0,6 44,-10 46,10 0,26 -42,10", dyes.Steel, 5, 2);
    }

    /// <summary>
    /// Built from the inside out: lining, the two hip plates, the cloth between them, then belt and
    /// buckle. The belt spans y -20 to 6 and so hides the upper edges of plates and cloth, which
    /// start between -20 and -8.
    /// </summary>
    private void Hips(Pen pen, Dyes dyes)
    {
        (Tone steel, Tone cloth) = (dyes.Steel, dyes.Cloth);
        pen.Surface("-34,-14 -40,6 -34,28 -4,24 4,22 12,28 38,30 43,8 36,-14 0,-20", dyes.Lining, 7);
        pen.Surface("-38,-14! -20,-10 -16,34! -34,38 -52,28!", steel, 6, 3, inside: () =>
            pen.Brush("-44,8 -30,14 -18,12", 2.2f, steel.Shadow)
        );
        pen.Surface("40,-14! 20,-10 18,36! 38,40 56,28!", steel, 7, 3, inside: () => pen.Brush("20,14 36,16 50,10", 2.2f, steel.Shadow));
        pen.Surface("-24,-12! 0,-8 26,-12! 30,30 28,60! 12,54 0,62! -12,54 -28,58! -28,24", cloth, inside: () =>
        {
            pen.Brush("6,0 10,30 8,56", 2.8f, cloth.Fold);
            // The gold goes down to 70 though the cloth ends between 54 and 62, so the torn-off
            // lower edge is the cloth's own outline. The ink stroke after it follows the gold's
            // upper border.
            pen.Fill("-30,46! 0,54 30,48! 30,70! -30,70!", dyes.Gold.Colour);
            pen.Brush("-30,46 0,54 30,48", 2.2f, Palette.Ink);
        });
        pen.Surface("-38,-20! 0,-10 40,-20! 42,-6! 0,6 -40,-6!", dyes.Leather, 4);
        pen.Surface("-10,-14 6,-12 7,3 -9,2", dyes.Gold, 3);
    }

    /// <summary>
    /// The cloth lies over the cuirass and the neckpiece over both. The neckpiece reaches down to y
    /// -76, far enough to cover the cloth's upper edge, which lies between -98 and -84.
    /// </summary>
    private void Torso(Pen pen, Dyes dyes)
    {
        (Tone steel, Tone cloth) = (dyes.Steel, dyes.Cloth);
        pen.Surface(cuirass, steel, 16, 5);
        pen.Surface("-31,12! -34,-30 -38,-68 -28,-96! -6,-84 18,-98! 40,-92! 44,-60 36,-24 33,14! 0,20", cloth, 13, inside: () =>
        {
            pen.Line("-23,14 -26,-30 -30,-68 -22,-98", 4, dyes.Gold.Colour);
            pen.Line("25,16 28,-24 35,-60 32,-96", 4, dyes.Gold.Colour);
            pen.Brush("2,-78 0,-40 2,16", 2.8f, cloth.Fold);
        });
        pen.Surface("-34,-98 -38,-112 -10,-120 22,-118 42,-104 36,-88! 2,-76 -30,-88!", steel, 6, 3, inside: () =>
            pen.Brush("-36,-100 0,-88 40,-98", 2.2f, steel.Shadow)
        );
    }

    private void TorsoFromBehind(Pen pen, Dyes dyes) => pen.Surface(cuirass, dyes.Steel, 16, 5);

    /// <summary>
    /// The front view shows the inside of the cape, hence the lining dye and no gold or emblem;
    /// those belong to Cape.
    /// </summary>
    private void CapeLining(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-62,-6! 0,-18 70,-4! 88,50 94,110 108,176! 70,170 50,186! 20,172 -10,184! -34,168 -58,172! -62,90 -62,40",
            dyes.Lining,
            12,
            inside: () =>
            {
                pen.Brush("56,20 66,100 72,168", 4, dyes.Lining.Fold);
                pen.Brush("30,40 36,110 36,170", 3.4f, dyes.Lining.Fold);
            }
        );

    private void Cape(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-58,-8! -30,-20 30,-20 64,-8! 82,60 92,120 100,176! 66,166 44,184! 18,170 -12,186! -34,168 -72,176! -74,110 -70,50",
            dyes.Cloth,
            20,
            5,
            inside: () =>
            {
                pen.Strokes(4, dyes.Cloth.Fold, "-34,0 -46,90 -48,164", "40,0 58,90 62,164", "64,30 78,100 84,160");
                // Follows the hem about 16 above it: the hem's 44,184 answers to 44,168 here. The
                // ends overshoot the sides so that the trim meets the outline, and a new hem needs
                // a new line.
                pen.Line("-74,160! -36,152 -12,170 18,154 44,168 66,150 104,160!", 6, dyes.Gold.Colour);
                pen.Emblem(dyes.Emblem, 6, 66, 1.5f, dyes.Gold.Colour);
            }
        );

    /// <summary>
    /// The shoulder plate follows the limb to cover its rounded top. It ends at y 31, short of the
    /// elbow at 44.
    /// </summary>
    private void UpperArm(Pen pen, Dyes dyes)
    {
        Tone steel = dyes.Steel;
        pen.Limb(Shapes.Limb(44, 18, 14), steel, 8, 3);
        pen.Surface("-35,12! -37,-12 -16,-36 14,-35 37,-12 36,16! 18,31 -16,31!", steel, 11, 5, inside: () =>
        {
            // Wider and deeper than the plate, which cuts it to a rim. The ink stroke runs along
            // its upper border, and the points of both have to move together.
            pen.Fill("-44,8! 0,25 44,8! 44,50! -44,50!", dyes.Gold.Colour);
            pen.Brush("-36,9 0,23 36,10", 2.8f, Palette.Ink);
            pen.Brush("-34,-6 0,9 34,-6", 2.2f, steel.Shadow);
        });
    }

    /// <summary>
    /// The cuff starts at y 8 and ends at 48, so it passes the wrist at 40 and leaves no gap before
    /// the hand.
    /// </summary>
    private void LowerArm(Pen pen, Dyes dyes)
    {
        pen.Limb(Shapes.Limb(40, 14, 12), dyes.Steel, 7, 3);
        pen.Surface("-20,8! 0,16 20,8! 17,26 13,44! 0,48 -13,44! -17,26", dyes.Steel, 7, 3, inside: () =>
            pen.Brush("-17,20 0,27 18,20", 2.2f, dyes.Steel.Shadow)
        );
    }

    private void Thigh(Pen pen, Dyes dyes) => pen.Limb(Shapes.Limb(46, 20.5f, 16.5f), dyes.Steel, 9, 4);

    /// <summary>
    /// Both feet point to the left, out to x -42, because main and off shin use this same shape.
    /// </summary>
    private void Greave(Pen pen, Dyes dyes)
    {
        Tone steel = dyes.Steel;
        pen.Surface("-16,0 0,-16 16,0 18,14 14,40 17,54 13,62 -8,67 -30,68 -42,60 -32,50 -14,40 -18,14", steel, 9, 4, inside: () =>
        {
            pen.Brush("-18,40 -4,47 14,42", 2.4f, Palette.Ink);
            pen.Brush("-30,52 -22,58 -20,66", 2, steel.Shadow);
            pen.Brush("-20,48 -12,54 -8,64", 2, steel.Shadow);
        });
        // Last, so that the plate lies over the greave's rounded top around the knee at 0,0.
        KneePlate(pen, steel);
    }

    /// <summary>
    /// The foot is foreshortened: it goes out to x -31 where the front's reaches -42. The knee
    /// plate is the same on both sides.
    /// </summary>
    private void GreaveFromBehind(Pen pen, Dyes dyes)
    {
        pen.Surface("-16,0 0,-16 16,0 17.6,16 14,38 18,52 14,61 0,65 -17,60 -31,53 -28,43 -14,36 -17.6,16", dyes.Steel, 9, 4, inside: () =>
            pen.Brush("-18,40 -4,47 16,42", 2.4f, Palette.Ink)
        );
        KneePlate(pen, dyes.Steel);
    }

    private static void KneePlate(Pen pen, Tone steel) => pen.Surface("-18,-6 0,-18 19,-5 17,10 0,20! -17,10", steel, 6, 3);
}
