/*
 * Draws a cook's head in a spotted kerchief, from the front in Face and from behind in Nape. Both
 * views paint the ladle first, so that the head covers part of its handle, and leave it out when
 * the cook is serving. Nape reuses Ladle and Kerchief through mirrored placements, which keeps the
 * knot and the ladle on the matching side.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A kerchief with its knot on top, and behind the ear a ladle as large as the head.</summary>
/// <param name="isServing">Whether the cook holds the ladle in her hand instead.</param>
public sealed class OrcCookHead(bool isServing = false) : Head
{
    private static readonly Tone copper = "#D98A4E";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        if (!isServing)
            Ladle(pen);
        OrcFace.Ear(pen, dyes, ringed: false);
        OrcFace.Draw(pen, dyes, mood, gentle: true);
        Kerchief(pen, dyes);
        // The fringe follows the kerchief, so that the hair lies over its front hem instead of
        // vanishing under it.
        pen.Surface("-40,-84 -30,-92 -14,-88 -2,-92 12,-84! 2,-74 -12,-78 -26,-72 -38,-74!", dyes.Hair, 4, line: 2.4f);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        if (!isServing)
            pen.Placed(0, 0, () => Ladle(pen), mirrored: true);
        OrcFace.FromBehind(pen, dyes);
        pen.Placed(0, 6, () => Kerchief(pen, dyes), mirrored: true);
    }

    private static void Kerchief(Pen pen, Dyes dyes)
    {
        Tone cloth = dyes.Cloth;
        // The two loose ends go first, then the cloth, and the knot last, so that it covers the
        // place where they meet.
        pen.Surface("-10,-134 -40,-150 -62,-178! -30,-184 -6,-166! 10,-150!", cloth, 6, 3);
        pen.Surface("4,-136 20,-164 48,-178! 50,-154 30,-138 12,-128!", cloth, 6, 3);
        pen.Surface("-54,-76! -60,-104 -40,-134 0,-146 40,-134 58,-104 56,-70! 26,-88 -18,-92", cloth, 13, 5, inside: () =>
        {
            foreach ((int x, int y) in ((int, int)[])[(-42, -104), (-22, -122), (4, -108), (28, -120), (42, -98), (-4, -132)])
                pen.Dot(x, y, 6, dyes.Lining.Colour, 5.4f);
        });
        pen.Surface("-16,-146 0,-154 14,-146 14,-132 -2,-126 -16,-132", cloth, 5, 3);
    }

    /// <summary>The ladle behind the ear. Its handle ends about at 40,-38.</summary>
    internal static void Ladle(Pen pen)
    {
        pen.Surface("34,-40! 84,-164! 96,-160! 48,-34!", copper, 4, 2);
        pen.Surface("52,-176! 132,-196! 136,-170 124,-142 98,-134 70,-144 56,-160", copper, 12, 6, inside: () =>
            pen.Brush("70,-162 84,-148 104,-146", 4, copper.Light, .4f, .4f)
        );
        // This dark strip lies over the upper edge of the bowl and must stay after it.
        pen.Surface("50,-176 88,-196 132,-198 134,-188 96,-174 56,-168", copper.Fold, 3, 3);
    }
}
