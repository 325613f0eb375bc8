/*
 * Draws a skull in a deep hood, from the front in Face and from behind in Nape. Both start with an
 * ink shape for the dark inside of the hood, put the face on it and lay the cloth over both, so
 * that order makes the depth.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a deep hood, and in it the face that everybody expects there.</summary>
public sealed class ReaperHoodHead : Head
{
    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("-52,-60 -50,-108 -18,-134 24,-132 54,-104 62,-56 50,-6 20,14 -26,12 -46,-16", Palette.Ink, 0);
        SkullFace.Draw(pen, dyes, mood);
        // Ink at .55 lets the skull show through, so the brow seems to lie in the shadow of the
        // hood.
        pen.Fill("-60,-72 -30,-86 10,-84 40,-64! 44,-130! -60,-130!", Palette.Ink, .55f);
        // The outline turns back at 22,12 and follows the opening up to -34,-94, which leaves the
        // skull uncovered.
        pen.Surface(
            "-66,-58! -74,-98 -54,-138 -16,-160 30,-164 62,-152 104,-162! 88,-128 84,-80 82,-30 70,12! 46,22 22,12! 42,-18 50,-56 36,-88 2,-102 -34,-94",
            dyes.Cloth,
            15,
            6,
            inside: () =>
                pen.Strokes(3, dyes.Cloth.Fold, "92,-152 66,-124 68,-60 58,8", "-50,-124 -14,-126 26,-122 52,-92", "40,-146 66,-112 72,-70")
        );
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Tone cloth = dyes.Cloth;
        pen.Surface("-40,-100! -68,-96 -80,-60 -70,-14 -40,6!", Palette.Ink, 0);
        // Only a strip of this stays in view: near y = -30 it reaches x = -76, while the cloth
        // drawn later begins at -58.
        pen.Surface("-54,-44! -72,-42 -76,-30 -68,-18 -70,-4 -54,2!", dyes.Skin, 5, line: 2.4f); // a cheekbone, and half a smile
        pen.Line("-76,-20! -58,-18!", 2.4f, Palette.Ink);
        pen.Surface(
            "-48,18! -58,-30 -66,-70 -64,-116 -40,-148 -2,-162 40,-160 78,-134 108,-88! 84,-96 74,-54 62,14! 20,26 -20,26",
            cloth,
            18,
            6,
            inside: () =>
                pen.Strokes(3, cloth.Fold, "78,-128 34,-112 10,-60 4,18", "74,-104 50,-60 44,12", "-20,-150 -34,-96 -26,-30 -24,14")
        );
        // The rim comes last, so that it lies over the edge of the cloth.
        SideFace.HoodRim(pen, cloth);
    }
}
