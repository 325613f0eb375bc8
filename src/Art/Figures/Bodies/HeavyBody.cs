/*
 * Draws a broad figure in a poncho, with either a scarf or a fur collar. The constructor flag
 * isFurred decides between the two, and it is read in three places that have to agree: Collar,
 * CollarCoversChin and the cape arm of Piece. Piece hands out a drawing method for a bone and a
 * side, and the caller runs it with a pen and the dyes. Hem, Shin and Cuff hold what the front and
 * back views have in common. Later strokes cover earlier ones, so the order of calls is the order
 * of layers.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Bodies;

/// <summary>Broad, short-legged and warmly wrapped: a poncho with a woven hem, and a scarf whose end flies behind.</summary>
/// <param name="isFurred">Whether the body wears ermine instead of the scarf, as a king does.</param>
public sealed class HeavyBody(bool isFurred = false) : Body
{
    /// <summary>
    /// The limbs are outlines written out by hand, not built from these lengths. The upper arm, for
    /// one, starts its rounded end at y 50, the Elbow value, and closes at 67. A new length here
    /// needs new points there.
    /// </summary>
    public override Measures Measures { get; } =
        new()
        {
            Neck = At(-10, -108),
            MainShoulder = At(-54, -80),
            OffShoulder = At(60, -80),
            Elbow = 50,
            Wrist = 44,
            MainLeg = At(-24, 8),
            OffLeg = At(28, 12),
            Knee = 38,
            Sole = 62,
            Cape = At(50, -92),
            Stride = .62f,
        };

    /// <summary>
    /// True for the scarf and false for the fur, so it must follow the same flag as Collar.
    /// </summary>
    public override bool CollarCoversChin => !isFurred;

    /// <summary>
    /// The guarded cape arm has to stand before the two scarf arms. Below the Front arm, a furred
    /// figure seen from the front would still get a loose scarf end. With the guard first, fur
    /// gives null for the cape on both sides.
    /// </summary>
    public override DrawPiece? Piece(Bone bone, FigureSide side) =>
        (bone, side) switch
        {
            (Bone.Hips, _) => Hips,
            (Bone.Torso, FigureSide.Front) => Torso,
            (Bone.Torso, _) => TorsoFromBehind,
            (Bone.Cape, _) when isFurred => null,
            (Bone.Cape, FigureSide.Front) => ScarfEnd,
            (Bone.Cape, _) => ScarfEndFromBehind,
            (Bone.MainUpperArm or Bone.OffUpperArm, _) => UpperArm,
            (Bone.MainLowerArm or Bone.OffLowerArm, _) => LowerArm,
            (Bone.MainThigh or Bone.OffThigh, _) => Thigh,
            (Bone.MainShin or Bone.OffShin, FigureSide.Front) => Boot,
            (Bone.MainShin or Bone.OffShin, _) => BootFromBehind,
            _ => null,
        };

    public override float HandSize => 1.3f;

    /// <summary>
    /// The side is not looked at, so both collars look the same from the front and from behind.
    /// </summary>
    public override void Collar(Pen pen, Dyes dyes, FigureSide side)
    {
        if (isFurred)
            Ermine(pen, dyes.Linen);
        else
            Scarf(pen, dyes);
    }

    private static void Scarf(Pen pen, Dyes dyes) =>
        pen.Surface("-66,-2 -50,-4 -24,12 10,12 40,-6 62,-16 78,0 70,26 40,42 -4,48 -50,34 -72,16", dyes.Linen, 10, 3, inside: () =>
        {
            pen.Brush("-68,14 -20,34 30,28 72,0", 3, dyes.Linen.Fold);
            pen.Brush("-40,4 -4,22 34,16 60,-6", 2.4f, dyes.Linen.Fold);
            pen.Brush("-52,30 -10,42 34,36", 2.2f, dyes.Linen.Fold);
        });

    private static void Ermine(Pen pen, Tone fur) =>
        pen.Surface(
            "-74,2 -68,-14 -50,-22 -20,-20 24,-22 56,-30 76,-16 82,4 78,28 62,48 40,56 14,70 -8,68 -28,54 -54,50 -70,30",
            fur,
            11,
            4,
            inside: () =>
            {
                // Each spot is one small outline shifted to its place. The first, moved by (-56,
                // 8), turns its top left point -4,-6 into -60,2 and its tip 0,12 into -56,20. The
                // cast is needed because Moved belongs to Shape and not to string.
                foreach ((int x, int y) in ((int, int)[])[(-56, 8), (-40, 32), (-12, 48), (24, 44), (50, 28), (66, 0)])
                    pen.Fill(((Shape)"-4,-6 4,-6 5,4! 0,12! -5,4!").Moved(x, y), Palette.Ink);
            }
        );

    /// <summary>
    /// The pouch follows the belt because its top, at y 0 to 2, lies on the leather, and the stud
    /// comes last to sit on both.
    /// </summary>
    private void Hips(Pen pen, Dyes dyes)
    {
        pen.Surface("-44,-16 -54,8 -50,32 -10,34 4,28 18,36 58,36 60,8 48,-16 0,-24", dyes.Lining, 9);
        pen.Surface("-50,-24! 0,-6 54,-24! 58,2! 40,12 0,20 -36,14 -54,4!", dyes.Leather, 6, inside: () =>
            pen.Brush("-52,-8 0,8 56,-8", 2.4f, Palette.Ink)
        );
        pen.Surface("30,2! 46,0! 52,14 66,34 60,58 38,62 24,46 26,24", dyes.Leather, 7, 3, inside: () =>
            pen.Brush("28,26 42,30 56,24", 2.4f, Palette.Ink)
        );
        pen.Stud(38, 6, 3.2f, dyes.Gold.Colour);
    }

    private void Torso(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-72,-8! -70,-50 -58,-92 -18,-110 24,-110 62,-94 76,-50 78,-2! 56,14! 50,14 30,24! 22,24 -6,32! -14,28 -40,16! -46,12",
            dyes.Cloth,
            16,
            4,
            inside: () =>
            {
                // The line follows the lower edge of the poncho, and the diamonds are set by hand
                // along it, as (-7, 13) next to the line's point -6,13. If the line is moved, the
                // diamonds have to be moved too.
                Hem(pen, dyes, "-72,-25 -40,-3 -6,13 30,5 76,-19", (-52, -6), (-30, 6), (-7, 13), (18, 10), (42, 0), (62, -11));
                pen.Brush("-30,-96 -44,-60 -48,-26", 2.8f, dyes.Cloth.Fold);
                pen.Brush("44,-90 52,-56 50,-26", 3, dyes.Cloth.Fold);
                pen.Brush("16,-60 22,-36 20,-14", 2.4f, dyes.Cloth.Fold);
            }
        );

    /// <summary>
    /// The outline differs a little from the front one, so the hem has its own line and diamonds
    /// here, and neither set can be reused for the other side.
    /// </summary>
    private void TorsoFromBehind(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-74,-8! -72,-50 -58,-92 -18,-110 24,-110 62,-94 78,-50 80,-6! 56,12! 50,14 30,24! 20,26 0,30! -14,28 -40,18! -46,14",
            dyes.Cloth,
            18,
            4,
            inside: () =>
            {
                Hem(pen, dyes, "-76,-22 -40,0 0,10 40,0 78,-24", (-56, -9), (-34, 4), (-10, 10), (14, 9), (38, 2), (60, -10));
                pen.Brush("-30,-96 -44,-60 -48,-26", 2.8f, dyes.Cloth.Fold);
                pen.Brush("44,-90 52,-56 50,-26", 3, dyes.Cloth.Fold);
                // A closed diamond in the lining dye is drawn round a smaller filled one; both are
                // centred near x 1, y -60.
                pen.Line("-22,-60! 0,-78! 24,-60! 2,-42!", 5, dyes.Lining.Colour, closed: true);
                pen.Fill("-9,-60! 1,-69! 11,-60! 1,-51!", dyes.Linen.Colour);
            }
        );

    /// <summary>
    /// A band 20 wide with diamonds 12 high on it, which leaves about 4 of the band above and below
    /// each where it runs level. The diamonds arrive as a span, which a lambda cannot capture, so
    /// they have to be drawn directly in this loop and not in a callback.
    /// </summary>
    private static void Hem(Pen pen, Dyes dyes, Shape along, params ReadOnlySpan<(int X, int Y)> diamonds)
    {
        pen.Line(along, 20, dyes.Lining.Colour);
        foreach ((int x, int y) in diamonds)
            pen.Fill(((Shape)"-6,0! 0,-6! 6,0! 0,6!").Moved(x, y), dyes.Linen.Colour);
    }

    /// <summary>
    /// The end is outlined lying along the x axis, from -20 or so to 126, and Placed then turns all
    /// of it by 44 degrees. Stripes and folds are therefore given in the unturned frame, where the
    /// stripes stand across the cloth.
    /// </summary>
    private void ScarfEnd(Pen pen, Dyes dyes) =>
        pen.Placed(
            0,
            0,
            () => pen.Surface("-12,-16 20,-28 52,-18 84,-36 120,-28! 110,-12 126,4! 98,14 72,8 40,22 0,18", dyes.Linen, 9, 2, inside: () =>
                {
                    pen.Fill("86,-60! 100,-60! 94,-14 108,30! 90,30! 82,-10", dyes.Lining.Colour);
                    pen.Fill("108,-60! 114,-60! 107,-14 120,30! 112,30! 100,-14", dyes.Lining.Colour);
                    pen.Brush("2,2 34,-6 60,2 84,-12", 2.8f, dyes.Linen.Fold);
                    pen.Brush("6,-12 34,-18 54,-8", 2.2f, dyes.Linen.Fold);
                }),
            degrees: 44
        );

    /// <summary>
    /// Here the end is outlined hanging down and is not turned, so the stripes are level bars, at y
    /// 92 to 104 and 110 to 115. They run from x -20 to 50, wider than the cloth at that height.
    /// </summary>
    private void ScarfEndFromBehind(Pen pen, Dyes dyes) =>
        pen.Surface("-14,-14 16,-22 30,10 24,50 40,92 30,124! 16,112 -2,124! -6,84 -18,44 -20,10", dyes.Linen, 9, 2, inside: () =>
        {
            pen.Fill("-20,92! 50,92! 50,104! -20,104!", dyes.Lining.Colour);
            pen.Fill("-20,110! 50,110! 50,115! -20,115!", dyes.Lining.Colour);
            pen.Brush("2,0 8,40 14,84", 2.8f, dyes.Linen.Fold);
        });

    /// <summary>
    /// The whole arm is drawn in skin first and the poncho's edge over it. The cloth ends at y 38,
    /// so the arm is bare from there to its end at 67.
    /// </summary>
    private void UpperArm(Pen pen, Dyes dyes)
    {
        pen.Limb("-20,0 0,-21 22,0 23,16 17,50 0,67 -17,50 -21,18", dyes.Skin, 10);
        pen.Surface("-34,18! -38,-8 -18,-30 10,-32 32,-14 38,24! 20,34 0,38 -18,32", dyes.Cloth, 10, 4, inside: () =>
        {
            pen.Line("-40,10 0,28 44,14", 5, dyes.Lining.Colour);
            pen.Brush("8,-26 18,0 16,34", 2.6f, dyes.Cloth.Fold);
        });
    }

    private void LowerArm(Pen pen, Dyes dyes)
    {
        pen.Limb("-17,0 0,-17 17,0 21,14 14,44 0,58 -14,44 -20,14", dyes.Skin, 9);
        // The wristband goes over the bare forearm and ends at y 53, short of the limb's end at
        // 58.
        pen.Surface("-20,16! 0,23 21,16! 18,32 15,47! 0,53 -15,47! -18,32", dyes.Leather, 6, line: 2.6f, inside: () =>
        {
            pen.Brush("-19,25 0,32 20,25", 2.2f, Palette.Ink);
            pen.Brush("-16,38 0,45 16,38", 2.2f, Palette.Ink);
        });
    }

    private void Thigh(Pen pen, Dyes dyes) => pen.Limb("-26,0 0,-24 26,0 28,20 20,40 0,56 -20,40 -28,20", dyes.Lining, 9);

    /// <summary>
    /// Shin, boot, cuff, in this order: the cuff spans y 6 to 29 and hides the join where the
    /// leather begins.
    /// </summary>
    private void Boot(Pen pen, Dyes dyes)
    {
        Shin(pen, dyes);
        pen.Surface("-22,10! 0,20 22,10! 18,30 20,46 15,56 -10,61 -36,62 -50,54 -46,42 -20,32", dyes.Leather, 9, 3, inside: () =>
            pen.Brush("-50,54 -30,54 -10,53 18,46", 2.4f, Palette.Ink)
        );
        Cuff(pen, dyes);
    }

    /// <summary>
    /// The same layers as Boot, with a shorter foot: it reaches x -34 here and -50 from the front.
    /// </summary>
    private void BootFromBehind(Pen pen, Dyes dyes)
    {
        Shin(pen, dyes);
        pen.Surface("-21,10! 0,18 21,10! 19,30 21,46 17,56 0,61 -18,57 -34,50 -32,40 -17,32", dyes.Leather, 9, 3, inside: () =>
            pen.Brush("-22,44 0,50 20,45", 2.4f, Palette.Ink)
        );
        Cuff(pen, dyes);
    }

    private static void Shin(Pen pen, Dyes dyes) => pen.Limb("-20,0 0,-20 20,0 22,14 17,30 0,38 -17,30 -22,14", dyes.Lining, 8);

    private static void Cuff(Pen pen, Dyes dyes) => pen.Surface("-25,6! 0,15 25,6! 25,20! 0,29 -24,20!", dyes.Linen, 5, line: 2.6f);
}
