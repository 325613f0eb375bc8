using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>The black hood of the trade, and a sunflower from the garden behind the scaffold.</summary>
public sealed class HangmanHoodHead : Head
{
    private static readonly SKColor iris = SKColor.Parse("#6FA0B8");

    public override void Face(Pen pen, Dyes dyes, bool hurt)
    {
        Tone cloth = dyes.Cloth;
        pen.Surface(
            "-46,-90 -52,-62 -58,-40 -56,-10 -72,22! -40,36 -4,30 34,36 74,18! 56,-14 60,-60 52,-104 34,-138 20,-172! -6,-150 -34,-122",
            cloth,
            15,
            6,
            inside: () =>
            {
                pen.Strokes(3, cloth.Fold, "16,-160 6,-128 -8,-100", "44,-100 48,-50 36,16", "-48,-18 -30,-8 -10,-12", "24,-20 18,4 24,26");
                Opening(pen, dyes, -33, -55, 13, 13);
                Opening(pen, dyes, 4, -54, 18, 15);
            }
        );
        pen.Eyes(-33, 4, -54, 11.5f, 9.5f, iris, hurt, 3, .1f);
        Sunflower(pen, 46, -92);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Tone cloth = dyes.Cloth;
        pen.Surface(
            "-52,-100 -60,-56 -56,-14 -74,18! -36,36 0,32 38,36 74,20! 56,-14 60,-60 52,-104 22,-140 -18,-172! -32,-138",
            cloth,
            17,
            6,
            inside: () =>
                pen.Strokes(3, cloth.Fold, "-14,-160 -6,-120 8,-80", "-40,-90 -44,-40 -36,20", "36,-90 42,-40 34,20", "0,-40 4,-10 0,24")
        );
        Sunflower(pen, -46, -92);
    }

    private static void Opening(Pen pen, Dyes dyes, float x, float y, float w, float h)
    {
        pen.Fill(Shapes.Oval(x, y, w + 3, h + 3), Palette.Ink);
        pen.Fill(Shapes.Oval(x, y, w, h), dyes.Skin.Colour);
        pen.Fill(((Shape)$"{-w},{-h * .2f} 0,{-h * .5f} {w},{-h * .2f} {w * .7f},{-h} {-w * .7f},{-h}").Moved(x, y), dyes.Skin.Shadow);
    }

    private static void Sunflower(Pen pen, float x, float y)
    {
        pen.Surface(Shapes.Star(x, y, 13, 27, 17), "#F4BE3A", 5, 3);
        pen.Surface(Shapes.Oval(x, y, 11, 11), "#6B4028", 4, line: 2.2f);
    }
}
