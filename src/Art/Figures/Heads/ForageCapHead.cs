/*
 * Draws a head from SkullFace with a cap laid over it, mirrored when seen from behind. The front
 * view also has a paper tag on a string, drawn last so that it hangs over the rest.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a soldier's forage cap that sits as ordered. The tag for his name is empty.</summary>
public sealed class ForageCapHead : Head
{
    private static readonly Tone paper = "#FBF3DF";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("-20,-30 4,-30 12,6 -16,8", dyes.Skin, 4);
        SkullFace.Draw(pen, dyes, mood);
        Cap(pen, dyes);
        pen.Line("50,-112 64,-106 70,-94", 4.4f, Palette.Ink);
        // The string ends at 70,-94 and the tag has its origin there, so the tilt turns the tag
        // about the end of its string. Move both points together.
        pen.Placed(
            70,
            -94,
            () =>
            {
                pen.Surface("-4,-6! 10,-6! 25,10! 25,66! -19,66! -19,10!", paper, 5, 0, 3.2f);
                pen.Dot(3, 7, 4.4f, Palette.Ink);
                pen.Line("-11,32! 17,32!", 2.4f, dyes.Lining.Colour); // where it would stand
                pen.Line("-11,48! 17,48!", 2.4f, dyes.Lining.Colour);
            },
            degrees: -8
        );
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SkullFace.FromBehind(pen, dyes);
        pen.Placed(0, 6, () => Cap(pen, dyes), mirrored: true);
    }

    private static void Cap(Pen pen, Dyes dyes)
    {
        pen.Surface("-54,-82! -66,-126! -22,-150 26,-152 68,-134! 56,-84! 2,-94", dyes.Cloth, 12, 5, inside: () =>
            pen.Brush("-66,-124 -20,-132 30,-134 70,-130", 3.4f, dyes.Cloth.Fold, .6f, .6f)
        );
        // The lighter, turned-up band follows the crown because it covers the crown's lower edge.
        // Its gold line is drawn inside it.
        pen.Surface("-58,-76! -64,-104! -6,-120! 62,-108! 58,-78! 2,-92", dyes.Cloth.Light, 6, 3, inside: () =>
            pen.Line("-62,-84 2,-100 62,-86", 4, dyes.Gold.Colour)
        );
        pen.Surface(Shapes.Oval(-18, -108, 8), dyes.Gold, 3, 2, 2.4f);
    }
}
