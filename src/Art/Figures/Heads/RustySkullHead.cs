/*
 * Draws a helmeted skull from the front and from behind. Both views leave the bone to SkullFace
 * and lay a steel helmet over it afterwards, so the helmet's outline decides how much of the skull
 * stays in sight. Mood goes to SkullFace alone; the helmet looks the same in every mood.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a skull that never took its helmet off.</summary>
public sealed class RustySkullHead : Head
{
    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("-20,-30 4,-30 12,6 -16,8", dyes.Skin, 4);
        SkullFace.Draw(pen, dyes, mood);
        // The lower edge runs near y = -80 but drops in a spike to -12,-54, which leaves an
        // opening on either side of a nose guard.
        pen.Surface(
            "-54,-74! -56,-104 -34,-132 0,-142 32,-132 50,-106 50,-62! 38,-34! 26,-52! 18,-78 -4,-82! -12,-54! -20,-82 -38,-78",
            dyes.Steel,
            12,
            5,
            inside: () =>
            {
                pen.Fill("2,-146! 20,-118! 12,-108! 30,-90! 60,-100! 40,-150!", dyes.Steel.Shadow);
                pen.Brush("2,-142 18,-118 12,-108 28,-92", 3.4f, Palette.Ink, .2f, .2f);
                pen.Line("-58,-80 -20,-90 18,-88 54,-74", 7, dyes.Leather.Colour);
                // The rivets follow the leather strap drawn just before them, so the two have to
                // be moved together.
                foreach ((int x, int y) in ((int, int)[])[(-40, -85), (-14, -90), (12, -89), (38, -82)])
                    pen.Dot(x, y, 2.6f, Palette.Ink);
            }
        );
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SkullFace.FromBehind(pen, dyes);
        pen.Surface("-54,-62! -56,-104 -34,-132 2,-142 38,-132 56,-104 56,-60! 20,-50 -20,-52", dyes.Steel, 14, 5, inside: () =>
        {
            pen.Line("-58,-68 0,-58 60,-66", 7, dyes.Leather.Colour);
            pen.Brush("-10,-140 4,-118 -6,-104 10,-84", 3.4f, Palette.Ink, .2f, .2f);
        });
    }
}
