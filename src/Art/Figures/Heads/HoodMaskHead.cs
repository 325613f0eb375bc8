/*
 * Paints a hooded and masked head in layers, where a later call covers what an earlier one left.
 * Face shows it from the front: lining behind the head, then the shared HumanFace, then the
 * kerchief, then the hood. Nape shows it from behind with a sliver of the masked face at the left,
 * and ends with SideFace.HoodRim. Colours come from the Dyes passed in, and nothing is remembered
 * between calls.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a pointed hood and a kerchief: two narrow eyes are all the constable ever gets.</summary>
public sealed class HoodMaskHead : Head
{
    /// <summary>
    /// Mouth.Hidden fits the kerchief that Face lays over the lower face; the mood reaches the
    /// picture through face.Draw alone.
    /// </summary>
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Lean,
        Mouth = Mouth.Hidden,
        Iris = SKColor.Parse("#7FA05A"),
        Frowns = true,
        Low = .3f,
        BrowWidth = 6,
        Shaded = -64,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("-42,-96 10,-118 52,-96 60,-50 50,-6 -10,4 -40,-30", dyes.Lining.Fold, 0);
        face.Draw(pen, dyes, mood);
        // Must follow face.Draw, since the cloth has to cover nose and jaw. Its upper edge runs
        // between y -42 and -54, which leaves the eyes above it in view.
        pen.Surface("-52,-46! -30,-42 -10,-42 16,-44 48,-54! 52,-20 34,8 -4,22! -30,6 -46,-18", dyes.Lining, 9, 2, inside: () =>
        {
            pen.Brush("46,-46 14,-26 -20,-22 -46,-32", 2.8f, dyes.Lining.Fold);
            pen.Brush("44,-30 14,-8 -12,-2", 2.6f, dyes.Lining.Fold);
            foreach ((int x, int y) in ((int, int)[])[(-26, -32), (4, -32), (-12, -12), (22, -18), (-2, 6)])
                pen.Dot(x, y, 2.8f, dyes.Linen.Colour);
        });
        // The outline climbs the outer side of the hood to its tip, comes down to 50,16 and then
        // returns along the opening through 30,-80. The face stays visible because the opening
        // lies outside the shape.
        pen.Surface(
            "-54,-52! -66,-86 -52,-124 -18,-146 24,-152 66,-168! 60,-130 72,-90 74,-40 66,4 50,16! 40,-6 46,-48 30,-80 -4,-92 -36,-82",
            dyes.Cloth,
            14,
            5,
            inside: () =>
            {
                pen.Strokes(
                    3,
                    dyes.Cloth.Fold,
                    "56,-156 40,-120 58,-60 54,0",
                    "-44,-118 -10,-118 30,-100 50,-60",
                    "20,-146 10,-126 34,-104"
                );
            }
        );
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Tone cloth = dyes.Cloth;
        pen.Surface("-40,-78! -64,-74 -70,-60 -76,-44 -68,-26 -74,-10! -50,6 -30,0!", dyes.Lining, 6, line: 2.6f, inside: () =>
        {
            pen.Fill("-30,-90! -58,-76 -60,-60 -64,-48! -40,-44!", dyes.Skin.Shadow);
            pen.Line("-78,-46 -62,-50 -40,-46", 2.6f, Palette.Ink);
        });
        pen.Surface(
            "-46,18! -54,-20 -62,-54 -66,-88 -56,-122 -26,-146 6,-158 40,-154 70,-132 92,-96! 72,-100 66,-80 70,-44 60,16! 6,28",
            cloth,
            17,
            5,
            inside: () =>
            {
                pen.Strokes(3, cloth.Fold, "64,-130 30,-118 20,-60 14,20", "60,-110 46,-60 44,10", "-10,-148 -26,-100 -22,-40 -18,14");
                pen.Fill("18,-76! 46,-82! 50,-50! 22,-44!", dyes.Lining.Colour);
                // Stitches along the upper and lower edge of the patch filled just before. They
                // step 8 to the right and 1 up to follow its slope: with i = 3 the upper one runs
                // from 45,-85 to 46,-75, the lower from 48,-52 to 49,-42.
                for (int i = 0; i < 4; i++)
                {
                    pen.Line($"{21 + i * 8},{-82 - i}! {22 + i * 8},{-72 - i}!", 2.4f, dyes.Linen.Colour);
                    pen.Line($"{24 + i * 8},{-49 - i}! {25 + i * 8},{-39 - i}!", 2.4f, dyes.Linen.Colour);
                }
            }
        );
        SideFace.HoodRim(pen, cloth);
    }
}
