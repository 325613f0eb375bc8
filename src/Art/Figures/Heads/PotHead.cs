/*
 * Draws an orc's head with a copper pot for a helmet, from the front in Face and from behind in
 * Nape, where the shared Pot and Handle are mirrored so that the handle changes sides.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a cooking pot, worn as a helmet between meals.</summary>
public sealed class PotHead : Head
{
    private static readonly Tone copper = "#D98A4E";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        // The handle comes before the pot, which hides its root. It reaches 108 beyond its origin
        // at x = 46, so it ends at 154.
        Handle(pen, 46, -100);
        OrcFace.Ear(pen, dyes, ringed: false);
        OrcFace.Draw(pen, dyes, mood, gentle: true);
        Pot(pen);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        OrcFace.FromBehind(pen, dyes);
        pen.Placed(0, 0, () => Handle(pen, 46, -100), mirrored: true);
        pen.Placed(0, 4, () => Pot(pen), mirrored: true);
    }

    private static void Pot(Pen pen)
    {
        pen.Surface("-56,-80! -52,-148! -40,-160 0,-165 42,-160 54,-148! 60,-80! 4,-70", copper, 16, 6, inside: () =>
        {
            pen.Fill("-60,-170! 64,-170! 64,-150! 0,-143 -60,-150!", copper.Fold, .75f); // soot
            pen.Fill("-38,-132 -30,-134 -30,-98 -37,-96", copper.Light, .8f);
            pen.Brush("14,-128 24,-120 20,-108 30,-100", 3, copper.Fold);
        });
        // The rim is wider than the body, -64 to 68 against -56 to 60, and goes over its lower
        // edge.
        pen.Surface("-64,-88! 0,-78 68,-90! 68,-76! 0,-63 -64,-74!", copper, 5, 3);
    }

    private static void Handle(Pen pen, float x, float y) => pen.Placed(x, y, () =>
        {
            pen.Surface("0,-8! 74,-22 98,-26! 108,-18 102,-8! 78,-6 0,10!", copper.Fold, 6, 3);
            // The ink dot is the hole at the end of the handle.
            pen.Dot(95, -17, 4, Palette.Ink);
        });
}
