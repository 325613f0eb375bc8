/*
 * Gives a rooted figure its joints and the drawings that hang on them. Costume asks Piece for the
 * drawing of each bone from each side, skips the bones that yield null, and joins equal delegates
 * into one piece. The drawing methods keep no state: the colours they name come from the dyes
 * passed in, save those of the toadstools. Within a method later strokes cover earlier ones, so
 * the order of the calls is part of the picture.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

/// <summary>A tree that has learned to reach. Its roots have not learned to let go.</summary>
public sealed class TrunkBody : Body
{
    private static readonly Tone toadstool = "#C4553F";

    /// <summary>
    /// The arm lengths must fit the drawings: the bough reaches down to y 86, past the Elbow of 66,
    /// and the branch starts 20 above its own joint, so the two overlap however the elbow bends.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(0, -112),
            MainShoulder = At(-60, -88),
            OffShoulder = At(64, -86),
            Elbow = 66,
            Wrist = 62,
            MainLeg = At(-20, 4),
            OffLeg = At(22, 8),
            Knee = 34,
            Sole = 38,
            Stride = 0,
            Footing = 170,
        };

    /// <summary>
    /// Goes with a Stride of 0 and with Piece giving nothing for thighs and shins.
    /// </summary>
    public override bool IsRooted => true;
    public override float HandSize => 1.5f;

    /// <summary>
    /// Both arms get the same method of the same object, and such delegates compare equal, so
    /// Costume bakes one drawing for both. Roots is likewise shared by all sides, while the torso
    /// has one drawing for the front and one for any other side.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        bone switch
        {
            Bone.Hips => Roots,
            Bone.Torso => side == FigureSide.Front ? Trunk : TrunkFromBehind,
            Bone.MainUpperArm or Bone.OffUpperArm => Bough,
            Bone.MainLowerArm or Bone.OffLowerArm => Branch,
            _ => null,
        };

    public override void Collar(Pen pen, Dyes dyes, FigureSide side)
    {
        // The leaves go from the outermost inwards, so the upright one in the middle lies on top.
        // Only the outer pair, at 62 and -62 degrees, passes the limit of 40 and takes the
        // lining's colour.
        foreach (
            (int x, int y, int degrees) in ((int, int, int)[])
                [(-58, -8, 62), (62, -8, -62), (-44, -2, 36), (48, -2, -36), (-24, 4, 14), (28, 4, -14), (0, 6, 0)]
        )
            pen.Leaf(62, 36, degrees, x, y, Math.Abs(degrees) > 40 ? dyes.Lining : dyes.Cloth, rim: 3);
    }

    private void Roots(Pen pen, Dyes dyes)
    {
        Tone bark = dyes.Skin;
        // One curve serves as the spine of the tube and as the groove along it, so both move
        // together when its points change.
        foreach (
            Shape root in (Shape[])
                ["-30,10 -70,36 -112,52 -150,74", "34,10 76,34 118,50 156,72", "-16,20 -40,54 -66,74 -84,80", "20,20 46,54 66,76 92,80"]
        )
            pen.Surface(Shapes.Tube(root, 52, 34, 22, 4), bark, 9, 4, inside: () => pen.Brush(root, 3, bark.Fold));
        // Comes after the roots to cover their upper ends, where the four tubes would otherwise be
        // seen to begin.
        pen.Surface("-58,-22 -62,14 -52,50 -20,76! 0,60 20,78! 56,50 64,14 60,-22 0,-30", bark, 15, 4, inside: () =>
        {
            pen.Strokes(3.2f, bark.Fold, "-36,-20 -36,20 -28,56", "-10,-24 -12,20 -6,56", "18,-24 18,20 18,60", "42,-20 42,20 36,52");
        });
        // Each toadstool is drawn round its own 0,0 and then set in place at its own size.
        foreach ((int x, int y, float size) in ((int, int, float)[])[(-58, 28, 1), (-74, 40, .7f), (58, 30, .8f)])
            pen.Placed(
                x,
                y,
                () =>
                {
                    pen.Surface("-4,2! -3,-12! 3,-12! 5,2!", "#F1E3C4", 2, line: 2.2f);
                    // The cap follows the stalk because it must hide the stalk's top: that ends at
                    // y -12, above the cap's lower edge at -10 to -7.
                    pen.Surface("-14,-10! -9,-21 0,-26 10,-21 14,-10! 0,-7", toadstool, 4, line: 2.4f, inside: () =>
                        pen.Dot(-3, -17, 2.8f, Palette.Cream)
                    );
                },
                size
            );
    }

    private void Trunk(Pen pen, Dyes dyes)
    {
        Bark(pen, dyes);
        // The hollow lies over the finished bark, and its glow comes before the two lights, which
        // would otherwise be dimmed by it.
        pen.Surface("-18,-46 -4,-62 16,-56 24,-34 14,-10 -8,-8 -22,-24", dyes.Skin.Fold, 0, line: 3.4f, alone: false, inside: () =>
        {
            pen.Glow(2, -30, 30, 28, dyes.Glow.Colour, .8f);
            pen.Dot(-4, -34, 4, dyes.Glow.Light, 6);
            pen.Dot(10, -34, 4, dyes.Glow.Light, 6);
        });
    }

    private void TrunkFromBehind(Pen pen, Dyes dyes)
    {
        Bark(pen, dyes);
        pen.Brush("-30,-60 -14,-36 -26,-14", 6, dyes.Cloth.Colour, .3f, .3f);
        pen.Brush("30,-80 18,-50 32,-20", 6, dyes.Cloth.Colour, .3f, .3f);
    }

    /// <summary>
    /// Shared by front and back, so a change to this outline keeps the two views alike.
    /// </summary>
    private static void Bark(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-56,14 -54,-20 -66,-60 -74,-96 -40,-112 0,-104 44,-114 78,-96 72,-56 58,-20 60,14 0,26",
            dyes.Skin,
            18,
            5,
            inside: () =>
            {
                pen.Strokes(
                    3.4f,
                    dyes.Skin.Fold,
                    "-50,-90 -36,-50 -38,14",
                    "-26,-96 -20,-60 -24,-20",
                    "26,-96 26,-66 34,-20 30,14",
                    "52,-90 44,-50 46,10",
                    "-4,-96 0,-80 -4,-66"
                );
                foreach ((int x, int y) in ((int, int)[])[(-44, -30), (44, -70)])
                    pen.Line(Shapes.Oval(x, y, 6, 9), 3, dyes.Skin.Fold, closed: true);
            }
        );

    private void Bough(Pen pen, Dyes dyes)
    {
        pen.Limb("-26,0 0,-27 28,0 28,26 20,62 0,86 -20,62 -27,26", dyes.Skin, 11);
        pen.Brush("-6,0 -8,34 -4,70", 3, dyes.Skin.Fold);
        // The leaves come last and sit about the joint at 0,0, over the top of the bough. As the
        // drawing serves both arms, nothing in it can belong to one side alone.
        pen.Leaf(46, 28, 130, -16, -10, dyes.Cloth, rim: 3);
        pen.Leaf(44, 26, -130, 18, -8, dyes.Lining, rim: 3);
        pen.Leaf(40, 26, 180, 2, -14, dyes.Cloth, rim: 3);
    }

    private void Branch(Pen pen, Dyes dyes)
    {
        pen.Limb("-20,0 0,-20 20,0 24,22 17,58 0,76 -17,58 -23,22", dyes.Skin, 10);
        pen.Brush("4,0 2,30 6,60", 3, dyes.Skin.Fold);
        pen.Surface(Shapes.Tube("16,24 34,18 46,0", 10, 7, 3), dyes.Skin, 3);
        // Sits at 46,2 because the twig's curve ends at 46,0; move one and the other must follow.
        pen.Leaf(26, 15, 200, 46, 2, dyes.Cloth, 4);
    }
}
