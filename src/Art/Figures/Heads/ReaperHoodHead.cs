using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A deep hood, and in it the face that everybody expects there.</summary>
public sealed class ReaperHoodHead : Head
{
    public override void Face(Pen pen, Dyes dyes, bool hurt)
    {
        pen.Surface("-52,-60 -50,-108 -18,-134 24,-132 54,-104 62,-56 50,-6 20,14 -26,12 -46,-16", Palette.Ink, 0);
        SkullFace.Draw(pen, dyes, hurt);
        pen.Fill("-60,-72 -30,-86 10,-84 40,-64! 44,-130! -60,-130!", Palette.Ink, .55f);
        pen.Surface(
            "-66,-58! -74,-98 -54,-138 -16,-160 30,-164 62,-152 104,-162! 88,-128 84,-80 82,-30 70,12! 46,22 22,12! 42,-18 50,-56 36,-88 2,-102 -34,-94",
            dyes.Cloth,
            15,
            6,
            inside: () =>
                pen.Strokes(3, dyes.Cloth.Fold, "92,-152 66,-124 68,-60 58,8", "-50,-124 -14,-126 26,-122 52,-92", "40,-146 66,-112 72,-70")
        );
    }

    public override void Nape(Pen pen, Dyes dyes) =>
        pen.Surface(
            "-60,14! -74,-50 -70,-110 -44,-146 -6,-162 34,-178! 38,-150 62,-116 74,-54 62,14! 20,26 -20,26",
            dyes.Cloth,
            18,
            6,
            inside: () => pen.Strokes(3, dyes.Cloth.Fold, "28,-170 6,-120 -2,-60 2,18", "-34,-134 -46,-76 -40,8", "42,-134 50,-76 42,8")
        );
}
