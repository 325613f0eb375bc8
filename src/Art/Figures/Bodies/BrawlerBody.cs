/*
 * Draws a broad, bare-chested fighter in a harness, one piece for each bone. Measures places the
 * joints, and Piece picks the painting method by bone and side, with a plated arm on the off side
 * only. Skin, leather, cloth and metal come from the Dyes, while the fur of Collar and Cuff has a
 * fixed tone. Within each method the clothing follows the skin, and small metal parts come last,
 * since later paint covers earlier.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

/// <summary>A body that is mostly shoulders: a harness, a kilt of leather strips, fur round the neck and the feet.</summary>
public sealed class BrawlerBody : Body
{
    /// <summary>
    /// Shared by the collar and the boot cuffs so that they match; the fighter's dyes do not change
    /// it.
    /// </summary>
    private static readonly Tone fur = "#8E7A6E";
    private static readonly Shape chest = "-46,10! -52,-22 -66,-54 -62,-88 -24,-110 28,-110 66,-90 72,-54 58,-20 52,10! 0,22";

    /// <summary>
    /// Elbow, Wrist and Knee (50, 46 and 42) are also the heights at which the outlines of
    /// UpperArm, LowerArm and Thigh begin to round off. Those outlines are written out by hand, so
    /// a new length means new points there.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(-8, -106),
            MainShoulder = At(-56, -80),
            OffShoulder = At(62, -78),
            Elbow = 50,
            Wrist = 46,
            MainLeg = At(-24, 8),
            OffLeg = At(28, 12),
            Knee = 42,
            Sole = 62,
            Stride = .7f,
        };

    public override bool CollarCoversChin => true;

    /// <summary>
    /// The plate is tied to the off arm's bone and not to a side of the picture, so it stays on the
    /// same arm when the figure is seen from behind.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        (bone, side) switch
        {
            (Bone.Hips, _) => Hips,
            (Bone.Torso, FigureSide.Front) => Torso,
            (Bone.Torso, _) => TorsoFromBehind,
            (Bone.MainUpperArm, _) => UpperArm,
            (Bone.OffUpperArm, _) => PlatedArm,
            (Bone.MainLowerArm or Bone.OffLowerArm, _) => LowerArm,
            (Bone.MainThigh or Bone.OffThigh, _) => Thigh,
            (Bone.MainShin or Bone.OffShin, FigureSide.Front) => Boot,
            (Bone.MainShin or Bone.OffShin, _) => BootFromBehind,
            _ => null,
        };

    public override float HandSize => 1.3f;

    public override void Collar(Pen pen, Dyes dyes, FigureSide side) =>
        pen.Surface(
            "-68,-4! -56,-14 -30,6 6,10 40,-2 62,-18! 82,-4! 74,10! 82,24! 62,28! 58,42! 38,36! 26,50! 10,40! -8,52! -18,38! -38,44! -44,30! -64,32! -62,16! -76,12!",
            fur,
            9,
            4,
            inside: () =>
            {
                // Each pair becomes a small v of fur: -50, 12 gives -58,12 -50,21 -41,12. The
                // numbers are whole, which keeps a decimal comma out of the text where the culture
                // would write one.
                foreach ((int x, int y) in ((int, int)[])[(-50, 12), (-28, 22), (-4, 28), (22, 26), (46, 14), (62, 4)])
                    pen.Brush($"{x - 8},{y} {x},{y + 9} {x + 9},{y}", 2.8f, fur.Fold, .3f, .3f);
            }
        );

    private void Hips(Pen pen, Dyes dyes)
    {
        pen.Surface("-44,-16 -52,8 -46,28 0,30 52,30 58,8 48,-16 0,-24", dyes.Lining, 8);
        // Five strips, each with its own place and tilt; the tilt changes sign from left to right,
        // so they fan out from the middle. The first two stand 18 apart and are 24 wide at the
        // top, so neighbours overlap and leave no gap.
        foreach ((int x, int lean) in ((int, int)[])[(-40, 10), (-22, 5), (-3, 0), (17, -4), (38, -10)])
            pen.Placed(
                x,
                -6,
                () =>
                    pen.Surface("-12,0! 12,0! 14,44! 0,56! -14,44!", dyes.Cloth, 6, 2, 2.8f, inside: () =>
                        pen.Stud(0, 34, 3.6f, dyes.Gold.Colour)
                    ),
                degrees: lean
            );
        // After the strips, to hide their upper ends at y -6. The buckle then goes over the belt.
        pen.Surface("-50,-24! 0,-8 54,-24! 58,0! 0,18 -54,2!", dyes.Leather, 6, 2);
        pen.Surface(Shapes.Oval(-2, 2, 17, 15), dyes.Gold, 6, 3, inside: () => pen.Line("-12,4 -2,-6 8,4", 3, dyes.Gold.Fold));
    }

    private void Torso(Pen pen, Dyes dyes) => pen.Surface(chest, dyes.Skin, 15, inside: () =>
        {
            Tone skin = dyes.Skin;
            pen.Brush("-50,-58 -26,-46 -4,-54", 3.2f, skin.Fold, .2f, .4f);
            pen.Brush("-2,-54 24,-44 54,-58", 3.2f, skin.Fold, .4f, .2f);
            pen.Brush("-4,-54 -4,-20 -2,10", 2.6f, skin.Fold);
            pen.Brush("-20,-28 -4,-24 12,-28", 2.2f, skin.Fold);
            pen.Brush("-18,-8 -2,-4 14,-8", 2.2f, skin.Fold);
            // The strap is one line painted twice, 17 wide in ink and 12 in leather, which leaves
            // a border of 2.5 on each side. It comes after the muscles to lie over them, and the
            // chest's outline trims its ends.
            pen.Line("-64,-86! 62,8!", 17, Palette.Ink);
            pen.Line("-64,-86! 62,8!", 12, dyes.Leather.Colour);
            // On the middle of the strap, which passes x -4 at about y -41. If the strap moves,
            // the stud has to move with it.
            pen.Stud(-4, -40, 9, dyes.Gold.Colour);
            pen.Brush("26,-80 40,-72 36,-62", 3, skin.Light, .3f, .3f);
        });

    /// <summary>
    /// The strap runs from the upper right to the lower left, the other way from Torso, as the same
    /// harness looks from behind.
    /// </summary>
    private void TorsoFromBehind(Pen pen, Dyes dyes) => pen.Surface(chest, dyes.Skin, 16, inside: () =>
        {
            pen.Brush("2,-96 0,-40 2,14", 3.2f, dyes.Skin.Fold);
            pen.Brush("-48,-70 -24,-50 -26,-30", 3, dyes.Skin.Fold);
            pen.Brush("52,-70 28,-50 30,-30", 3, dyes.Skin.Fold);
            pen.Line("64,-86! -56,8!", 17, Palette.Ink);
            pen.Line("64,-86! -56,8!", 12, dyes.Leather.Colour);
        });

    /// <summary>
    /// The limb goes on to y 68, past the elbow at 50, so that the joint stays covered when the arm
    /// bends.
    /// </summary>
    private void UpperArm(Pen pen, Dyes dyes)
    {
        pen.Limb("-21,0 0,-22 23,0 25,18 18,50 0,68 -18,50 -23,18", dyes.Skin, 10);
        pen.Surface("-23,22! 0,30 25,22! 23,34! 0,42 -21,34!", dyes.Gold, 4, 2, 2.6f);
    }

    /// <summary>
    /// Repeats the limb outline of UpperArm under the plate; change both, or the two arms differ in
    /// build.
    /// </summary>
    private void PlatedArm(Pen pen, Dyes dyes)
    {
        pen.Limb("-21,0 0,-22 23,0 25,18 18,50 0,68 -18,50 -23,18", dyes.Skin, 10);
        pen.Surface("-36,20! -40,-8 -18,-34 14,-36 38,-14 40,22! 18,34 -16,34", dyes.Steel, 10, 5, inside: () =>
        {
            pen.Brush("-38,6 0,22 40,8", 2.8f, dyes.Steel.Fold);
            pen.Brush("-34,-10 0,4 38,-8", 2.4f, dyes.Steel.Fold);
        });
        // The spike follows the plate so that its base, at y -30, sits on the metal and not behind
        // it.
        pen.Surface("-8,-30! 4,-58! 14,-32!", dyes.Steel, 4, 3);
    }

    /// <summary>
    /// The leather guard ends at y 56, past the wrist at 46, and its three studs share one height
    /// across the middle.
    /// </summary>
    private void LowerArm(Pen pen, Dyes dyes)
    {
        pen.Limb("-18,0 0,-18 18,0 22,14 15,46 0,60 -15,46 -21,14", dyes.Skin, 9);
        pen.Surface("-22,14! 0,22 23,14! 20,32 16,50! 0,56 -16,50! -20,32", dyes.Leather, 7, 2, inside: () =>
        {
            foreach (int x in (int[])[-9, 2, 12])
                pen.Stud(x, 34, 3, dyes.Gold.Colour);
        });
    }

    private void Thigh(Pen pen, Dyes dyes) => pen.Limb("-25,0 0,-24 25,0 27,20 20,42 0,60 -20,42 -27,20", dyes.Skin, 9);

    /// <summary>
    /// Bare leg, then leather, then fur. The foot points left to x -47 for both legs, since the
    /// main and the off shin share this method.
    /// </summary>
    private void Boot(Pen pen, Dyes dyes)
    {
        pen.Limb("-20,0 0,-20 20,0 22,14 17,32 0,40 -17,32 -22,14", dyes.Skin, 8);
        pen.Surface("-20,14! 0,22 20,14! 19,34 20,48 15,57 -10,62 -34,62 -47,54 -42,44 -18,34", dyes.Leather, 8, 3, inside: () =>
            pen.Brush("-46,54 -26,54 0,54 18,48", 2.4f, Palette.Ink)
        );
        Cuff(pen);
    }

    /// <summary>
    /// The leg's outline is the same as in Boot, but the foot is shortened to x -32 because it
    /// points away from the viewer.
    /// </summary>
    private void BootFromBehind(Pen pen, Dyes dyes)
    {
        pen.Limb("-20,0 0,-20 20,0 22,14 17,32 0,40 -17,32 -22,14", dyes.Skin, 8);
        pen.Surface("-20,14! 0,20 20,14! 19,34 21,48 16,57 0,62 -18,57 -32,50 -30,41 -17,34", dyes.Leather, 8, 3);
        Cuff(pen);
    }

    /// <summary>
    /// Called last by both boots: its fur, from y 2 to 34, hides the leather's upper edge, which
    /// lies between 14 and 22.
    /// </summary>
    private static void Cuff(Pen pen) =>
        pen.Surface("-27,8! -14,2 14,2 28,8! 24,16! 28,26! 14,24! 6,34! -4,24! -16,32! -20,22! -30,24! -24,16!", fur, 5, 3, 2.8f);
}
