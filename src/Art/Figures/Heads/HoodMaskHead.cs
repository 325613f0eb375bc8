using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A pointed hood and a kerchief: two narrow eyes are all the constable ever gets.</summary>
public sealed class HoodMaskHead : Head
{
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

    public override void Face(Pen pen, Dyes dyes, bool hurt)
    {
        pen.Surface("-42,-96 10,-118 52,-96 60,-50 50,-6 -10,4 -40,-30", dyes.Lining.Fold, 0);
        face.Draw(pen, dyes, hurt);
        pen.Surface("-52,-46! -30,-42 -10,-42 16,-44 48,-54! 52,-20 34,8 -4,22! -30,6 -46,-18", dyes.Lining, 9, 2, inside: () =>
        {
            pen.Brush("46,-46 14,-26 -20,-22 -46,-32", 2.8f, dyes.Lining.Fold);
            pen.Brush("44,-30 14,-8 -12,-2", 2.6f, dyes.Lining.Fold);
            foreach ((int x, int y) in ((int, int)[])[(-26, -32), (4, -32), (-12, -12), (22, -18), (-2, 6)])
                pen.Dot(x, y, 2.8f, dyes.Linen.Colour);
        });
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

    public override void Nape(Pen pen, Dyes dyes) =>
        pen.Surface("-54,14! -66,-50 -58,-110 -30,-142 -4,-170! 20,-146 54,-118 68,-56 58,14! 4,26", dyes.Cloth, 17, 5, inside: () =>
        {
            pen.Strokes(3, dyes.Cloth.Fold, "-6,-162 -8,-90 0,16", "-34,-132 -44,-70 -38,8", "28,-136 46,-70 36,8");
            pen.Fill("10,-74! 40,-80! 44,-48! 14,-42!", dyes.Lining.Colour);
            for (int i = 0; i < 4; i++)
            {
                pen.Line($"{13 + i * 8},{-80 - i}! {14 + i * 8},{-70 - i}!", 2.4f, dyes.Linen.Colour);
                pen.Line($"{16 + i * 8},{-47 - i}! {17 + i * 8},{-37 - i}!", 2.4f, dyes.Linen.Colour);
            }
        });
}
