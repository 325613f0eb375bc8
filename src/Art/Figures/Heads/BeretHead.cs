/*
 * Draws a head with a wide slashed hat, a moustache and a feather that is handed out as a separate
 * piece. Face and Nape build the head from back to front and both end with Hat, so the hat covers
 * the upper hair. Hair supplies the feather for the requested side, and HairJoint gives the point
 * on the drawing where it belongs. The two must be changed together, or the feather will leave the
 * hat.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a very wide parade beret with an ostrich feather, and below it hardly a smile.</summary>
public sealed class BeretHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Lean,
        Mouth = Mouth.Gape,
        Iris = SKColor.Parse("#6B8A4A"),
        Low = .04f,
        Shaded = -74,
    };

    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(24, -120) : new(-24, -116);

    /// <summary>
    /// Feather is drawn around its own root at (0, 0), so mirroring it there flips its sweep
    /// without moving the root. Its tip at x 106 lies at 24 + 106 = 130 in front and at -24 - 106 =
    /// -130 behind.
    /// </summary>
    public override DrawPiece? Hair(FigureSide side) =>
        side == FigureSide.Front ? Feather : (pen, dyes) => pen.Placed(0, 0, () => Feather(pen, dyes), mirrored: true);

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("18,-96 52,-84 64,-44 56,-8 38,0! 32,-30 32,-70", dyes.Hair, 8, inside: () =>
            pen.Brush("44,-80 54,-46 46,-12", 2.8f, dyes.Hair.Fold)
        );
        face.Draw(pen, dyes, mood);
        pen.Surface("-44,-30 -30,-30 -18,-25 2,-30 20,-40! 12,-20 -6,-16 -19,-20 -32,-18 -50,-22!", dyes.Hair, 3, line: 2.4f);
        Hat(pen, dyes);
    }

    /// <summary>
    /// The hat is mirrored and set 4 lower than in Face, while the hair and half moustache have
    /// outlines of their own for this view.
    /// </summary>
    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("-44,-80 -58,-46 -54,-10! -24,0 0,-4 26,0 56,-8! 60,-46 48,-80", dyes.Hair, 12, inside: () =>
            pen.Strokes(2.8f, dyes.Hair.Fold, "-8,-70 -10,-36 -4,-6", "14,-70 18,-36 14,-6", "34,-70 42,-36 36,-8")
        );
        SideFace.Draw(pen, dyes);
        pen.Surface("-40,-22 -54,-24 -66,-16! -58,-4 -44,-6!", dyes.Hair, 3, line: 2.4f); // half of a moustache
        pen.Placed(0, 4, () => Hat(pen, dyes), mirrored: true);
    }

    private static void Hat(Pen pen, Dyes dyes)
    {
        pen.Surface(
            "-54,-82! -92,-86 -104,-104 -80,-126 -28,-140 34,-140 88,-122 108,-98 92,-80 56,-78! 0,-88",
            dyes.Cloth,
            14,
            5,
            inside: () =>
            {
                foreach (
                    Shape slash in (Shape[])
                        [
                            "-74,-94 -66,-112 -54,-120 -58,-104",
                            "-32,-98 -28,-122 -16,-130 -18,-108",
                            "14,-98 20,-124 30,-130 28,-106",
                            "58,-92 70,-112 78,-112 72,-96",
                        ]
                )
                    pen.Surface(slash, dyes.Gold, 3, line: 2.4f);
            }
        );
        // The band comes after the cloth and its slashes because it covers the uneven lower edge
        // of the hat.
        pen.Surface("-54,-88! 0,-92 56,-86! 56,-74! 0,-78 -54,-74!", dyes.Lining, 4, 2);
    }

    private static void Feather(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-8,4 -4,-26 14,-54 46,-72 82,-66 104,-40 106,-8! 92,-16 84,4! 74,-14 62,0! 56,-18 40,-4! 34,-16 14,8",
            dyes.Linen,
            10,
            4,
            inside: () =>
            {
                pen.Brush("0,0 22,-36 58,-48 92,-26", 3, dyes.Linen.Fold);
                pen.Strokes(2.4f, dyes.Linen.Fold, "34,-42 40,-26 38,-12", "60,-46 66,-28 64,-10", "78,-38 86,-22 86,-8");
            }
        );
}
