/*
 * Draws an orc's head with goggles on the forehead, and hands out the topknot as a separate piece
 * through Hair, to be fixed at HairJoint. Face and Nape paint what stays on the head. The brass
 * band belongs to the face in front but to the topknot behind, so there it goes wherever the hair
 * goes, and is missing if a wrapper such as DressedHead drops the hair.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: dust goggles pushed up, a topknot in a brass band.</summary>
public sealed class GogglesHead : Head
{
    /// <summary>
    /// Both topknots are drawn around 0,0, which lands here. The front joint lies within the brass
    /// band that Face draws, so move the two together.
    /// </summary>
    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(6, -116) : new(2, -108);

    public override DrawPiece? Hair(FigureSide side) => side == FigureSide.Front ? Topknot : TopknotFromBehind;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        OrcFace.Ear(pen, dyes);
        OrcFace.Draw(pen, dyes, mood, gentle: true);
        // The strap goes on before the lenses, which cover its middle.
        pen.Surface("-52,-90! -20,-80 20,-82 49,-94! 49,-82! 20,-70 -20,-68 -53,-78!", dyes.Leather, 3, line: 2.4f, alone: false);
        // This lens is narrower than the next, 14 against 19, as the head is turned a little to
        // one side.
        Lens(pen, dyes, -37, -83, 14, 15);
        Lens(pen, dyes, 3, -81, 19, 17);
        pen.Surface("-21,-126! -6,-133 12,-132 27,-122! 27,-104! 10,-114 -6,-115 -21,-107!", dyes.Gold, 4, 2, 2.6f, inside: () =>
            pen.Brush("-20,-113 0,-122 26,-110", 2.2f, dyes.Gold.Shadow)
        );
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        OrcFace.FromBehind(pen, dyes, isBare: true, ringed: true);
        pen.Surface("-58,-88! 0,-72 51,-88! 52,-74! 0,-58 -60,-74!", dyes.Leather, 4, line: 2.4f);
        // The buckle is a gold plate whose middle is filled with the strap's colour, so that it
        // looks open.
        pen.Surface("2,-78! 22,-80! 22,-60! 2,-58!", dyes.Gold, 3, line: 2.2f, inside: () =>
            pen.Fill("7,-73! 17,-74! 17,-66! 7,-65!", dyes.Leather.Colour)
        );
        pen.Surface(Shapes.Oval(-60, -82, 8, 14), dyes.Gold, 3, 2, 2.8f); // a lens, from its edge
    }

    /// <summary>
    /// Stacks three ovals around one centre, the largest first: at w 19 the brass is 19, the dark
    /// ring about 14 and the glass 11.4. The highlight is given in parts of w and h as well, so it
    /// fits a lens of another size.
    /// </summary>
    private static void Lens(Pen pen, Dyes dyes, float x, float y, float w, float h)
    {
        Shape Ring(float size) => Shapes.Oval(x, y, w * size, h * size);
        pen.Surface(Ring(1), dyes.Gold, 3, 2);
        pen.Fill(Ring(.74f), Palette.Ink);
        pen.Fill(Ring(.6f), dyes.Lining.Colour.Mix(Palette.Ink, .2f));
        pen.Fill(
            $"{x - w * .5f},{y + h * .1f} {x - w * .1f},{y - h * .55f} {x + w * .2f},{y - h * .5f} {x - w * .3f},{y + h * .34f}",
            dyes.Linen.Colour,
            .8f
        );
    }

    private static void Topknot(Pen pen, Dyes dyes) =>
        pen.Surface("-20,4 -26,-18 -10,-36 24,-44 60,-30 86,4 92,46! 74,28 68,42! 56,12 38,-2 14,4", dyes.Hair, 9, inside: () =>
        {
            pen.Fill("-14,-22 8,-36 38,-34 58,-20! 34,-24 8,-22!", dyes.Hair.Light, .5f);
            pen.Brush("-12,-12 24,-26 60,-6 82,30", 3, dyes.Hair.Fold);
            pen.Brush("-2,-4 34,-12 60,12", 2.6f, dyes.Hair.Fold);
        });

    private static void TopknotFromBehind(Pen pen, Dyes dyes)
    {
        pen.Surface("-18,0 -24,-24 -8,-44 24,-46 50,-22 60,18 52,68! 40,42 32,60! 26,28 14,42! 8,16 -2,4", dyes.Hair, 9, inside: () =>
        {
            pen.Fill("-12,-26 4,-38 28,-36 42,-18! 22,-26 2,-24!", dyes.Hair.Light, .5f);
            pen.Brush("-6,-14 28,-24 46,16 48,48", 3, dyes.Hair.Fold);
            pen.Brush("-2,-6 22,-4 32,32", 2.6f, dyes.Hair.Fold);
        });
        // The band comes last and covers the foot of the hair.
        pen.Surface("-22,2 -20,-12 2,-16 18,-6 16,6 -2,0", dyes.Gold, 3, line: 2.6f);
    }
}
