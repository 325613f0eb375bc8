/*
 * Draws a hooded, antlered head in two views, Face from the front and Nape from behind. Both paint
 * from back to front: the antlers first, then OrcFace, then the hood over the antler roots, with
 * the toadstools last. Antlers, Moss and Toadstool serve both views, so a change to one shows in
 * both. Hair is not overridden, so this head has no swinging piece, and the antlers stay fixed to
 * the drawing.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a hood of moss with a stag's antlers, in which small things have begun to grow.</summary>
public sealed class AntlersHead : Head
{
    /// <summary>
    /// These tones are fixed here and not taken from Dyes, so horn and toadstools look alike
    /// whatever the recipe's dyes are.
    /// </summary>
    private static readonly Tone horn = "#D9C09A",
        toadstool = "#C4553F";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Antlers(pen);
        pen.Surface("24,-112 58,-92 72,-50 66,-6 48,12! 30,0 40,-40 30,-80", dyes.Cloth, 10);
        OrcFace.Draw(pen, dyes, mood);
        pen.Surface(
            "-52,-62! -66,-86 -58,-118 -22,-140 26,-138 60,-112 72,-74 70,-34 72,-2! 58,-10! 52,8! 42,-12! 46,-44 40,-72! 28,-76! 22,-88! 8,-82! -4,-94! -16,-82! -28,-90! -36,-76! -46,-80!",
            dyes.Lining,
            12,
            4,
            inside: () => Moss(pen, dyes)
        );
        pen.Placed(44, -118, () => Toadstool(pen), .9f, 24);
        pen.Placed(58, -104, () => Toadstool(pen), .6f, 40);
    }

    /// <summary>
    /// The toadstools stand at negative x with negative turns here, opposite to Face, because the
    /// same side of the hood is now seen from behind.
    /// </summary>
    public override void Nape(Pen pen, Dyes dyes)
    {
        Antlers(pen);
        OrcFace.FromBehind(pen, dyes);
        pen.Surface(
            "-42,4! -38,-20! -50,-38! -46,-56! -62,-66 -56,-112 -20,-140 24,-140 58,-112 70,-60 64,2! 50,-10! 40,12! 24,-6! 10,14! -8,-6! -22,12! -32,-6!",
            dyes.Lining,
            16,
            5,
            inside: () => Moss(pen, dyes)
        );
        // The leaves fan out around 180 degrees, with x halved and y lowered by 12 to bunch their
        // roots: (-22, -66) becomes (-11, -54).
        foreach (
            (int x, int y, int degrees) in ((int, int, int)[])
                [(-22, -66, 150), (-4, -72, 180), (14, -66, 210), (-14, -64, 165), (6, -64, 195)]
        )
            pen.Leaf(40, 16, degrees, x * .5f, y + 12, dyes.Lining.Towards(Palette.Sunlight, .16f), 4, 2);
        pen.Placed(-34, -122, () => Toadstool(pen), .9f, -20);
        pen.Placed(-48, -108, () => Toadstool(pen), .6f, -36);
    }

    private static void Moss(Pen pen, Dyes dyes)
    {
        // Each tuft is a shallow sag 18 wide and 7 deep: (-34, -112) gives "-43,-112 -34,-105
        // -25,-112".
        foreach (
            (int x, int y) in ((int, int)[])[(-34, -112), (-8, -124), (18, -112), (44, -92), (54, -56), (-46, -92), (0, -104), (58, -26)]
        )
            pen.Brush($"{x - 9},{y} {x},{y + 7} {x + 9},{y}", 3, dyes.Lining.Fold, .3f, .3f);
        foreach ((int x, int y) in ((int, int)[])[(-22, -128), (6, -134), (-44, -104)])
            pen.Dot(x, y, 6, dyes.Lining.Light, 3.4f);
    }

    private static void Antlers(Pen pen)
    {
        Antler(pen, -30, -118, mirrored: false);
        Antler(pen, 36, -118, mirrored: true);
    }

    /// <summary>
    /// The tines start on the line of the main beam, so moving the beam means moving them too. Its
    /// root at (4, 8) must stay under the hood.
    /// </summary>
    private static void Antler(Pen pen, float x, float y, bool mirrored) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                pen.Surface(Shapes.Tube("-22,-34 -40,-32 -52,-46", 9, 7, 3), horn, 3);
                pen.Surface(Shapes.Tube("-30,-66 -50,-72 -58,-92", 8, 6, 3), horn, 3);
                pen.Surface(Shapes.Tube("4,8 -16,-24 -30,-58 -24,-98 -32,-116", 15, 12, 11, 8, 3), horn, 4, 2, inside: () =>
                    pen.Brush("-4,0 -22,-40 -26,-90", 2.2f, horn.Fold)
                );
                pen.Surface(Shapes.Tube("-27,-74 -10,-88 -8,-106", 8, 6, 3), horn, 3);
            },
            mirrored: mirrored
        );

    private static void Toadstool(Pen pen)
    {
        // The stalk comes first so that the cap hides its top. Its foot is near the origin, so
        // callers place it where it grows.
        pen.Surface("-4,2! -3,-12! 3,-12! 5,2!", "#F1E3C4", 2, line: 2.2f);
        pen.Surface("-13,-10! -9,-20 0,-25 10,-20 13,-10! 0,-7", toadstool, 4, line: 2.4f, inside: () =>
        {
            pen.Dot(-4, -17, 2.4f, Palette.Cream);
            pen.Dot(5, -14, 1.8f, Palette.Cream);
        });
    }
}
