/*
 * Draws a hooded skull with burning candles on top. Face puts the SkullFace between a dark lining
 * and the hood, while Nape shows just a strip of cheekbone and teeth beside the hood's edge. Both
 * then call Candles and finish with a sheet of wax of their own. The wax must come after the
 * candles, since it covers their feet and makes them seem melted on.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a hood over a skull, and three candles that have dripped on it for a hundred years.</summary>
public sealed class CandlesHead : Head
{
    private static readonly Tone wax = "#F7EBD3";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        // The folded lining tone fills the hood behind the skull, so the gap between bone and
        // cloth reads as depth.
        pen.Surface("-44,-56 -44,-100 -20,-130 18,-136 54,-112 66,-66 58,-20 36,6 4,12 -20,8", dyes.Lining.Fold, 0);
        SkullFace.Draw(pen, dyes, mood);
        pen.Surface(
            "-48,-64! -62,-92 -50,-124 -14,-146 28,-142 62,-112 74,-66 72,-24 64,6! 46,10 26,-6! 38,-36 42,-70 26,-96 -8,-104 -36,-92",
            dyes.Cloth,
            13,
            5,
            inside: () =>
            {
                pen.Strokes(
                    2.8f,
                    dyes.Cloth.Fold,
                    "30,-134 54,-94 58,-44 48,4",
                    "-34,-128 -8,-122 20,-116 38,-98",
                    "44,-120 64,-80 64,-30"
                );
            }
        );
        Candles(pen, dyes);
        pen.Surface(
            "-46,-122 -32,-140 0,-149 30,-142 46,-128 50,-106! 44,-100 38,-116 28,-122 27,-102! 20,-96 15,-122 0,-126 -4,-110! -12,-107 -15,-124 -28,-119 -32,-98! -41,-96 -42,-112",
            wax,
            5,
            2,
            2.4f
        );
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        // Ink, bone and the line between the teeth go down before the hood, whose cloth then
        // overlaps their inner ends.
        pen.Surface("-36,-92! -60,-88 -72,-58 -64,-14 -36,4!", Palette.Ink, 0);
        pen.Surface("-46,-46! -64,-44 -69,-32 -61,-20 -63,-6 -46,0!", dyes.Skin, 5, line: 2.4f); // a cheekbone, and some teeth
        pen.Line("-68,-21! -50,-19!", 2.4f, Palette.Ink);
        pen.Surface("-40,4! -48,-30 -58,-66 -52,-112 -18,-144 24,-144 56,-114 68,-64 60,-6! 30,10 -20,10", dyes.Cloth, 16, 5, inside: () =>
        {
            pen.Strokes(3, dyes.Cloth.Fold, "-10,-124 -24,-70 -26,-6", "30,-124 46,-74 42,-8", "8,-120 10,-60 8,4");
        });
        SideFace.HoodRim(pen, dyes.Cloth);
        Candles(pen, dyes);
        pen.Surface(
            "-46,-120 -32,-140 0,-149 32,-142 50,-124 54,-98! 46,-92 40,-112 28,-120 26,-92! 18,-84 14,-118 0,-122 -6,-100! -14,-97 -17,-122 -30,-117 -34,-92! -43,-90 -44,-110",
            wax,
            5,
            2,
            2.4f
        );
    }

    /// <summary>
    /// The candles are not mirrored for Nape, so they keep their places in both views. The tall
    /// middle one comes last and has the largest flame.
    /// </summary>
    private static void Candles(Pen pen, Dyes dyes)
    {
        Candle(pen, dyes, -28, -133, 18, -14, 1);
        Candle(pen, dyes, 31, -134, 24, 14, 1);
        Candle(pen, dyes, 2, -141, 40, 2, 1.25f);
    }

    /// <summary>
    /// The origin is the candle's foot, and the whole candle turns about it by lean degrees.
    /// </summary>
    private static void Candle(Pen pen, Dyes dyes, float x, float y, float high, float lean, float flame) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                pen.Surface($"-6.5,2! -6,{-high}! 6,{-high - 1}! 7,2!", wax, 4, line: 2.4f);
                // The flame sits at the candle's top and turns back by seven tenths of the lean,
                // so it stands nearly upright: a lean of 14 leaves 14 - 9.8 = 4.2 degrees. It has
                // to stay inside the candle's own placement to follow its top.
                pen.Placed(
                    0,
                    -high,
                    () =>
                    {
                        pen.Surface("0,-3 6.5,-12 2,-22 3,-33! -7.5,-19 -6,-9", dyes.Glow, 0, line: 2.2f);
                        pen.Fill("0,-4 3,-10 0,-18 -3.5,-11", SKColors.White);
                    },
                    flame,
                    -lean * .7f
                );
            },
            degrees: lean
        );
}
