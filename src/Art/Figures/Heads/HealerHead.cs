using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>Hair out of the way under a linen band, and pins between the lips.</summary>
public sealed class HealerHead : Head
{
    private static readonly HumanFace face = new() { Jaw = Jaw.Lean, Mouth = Mouth.Smile, Freckled = true, HasLashes = true, Iris = SKColor.Parse("#5E8A6E"), BrowWidth = 3.6f, Shaded = -78 };
    private static readonly Tone linen = "#F4EBDC";

    public override void Face(Pen pen, Dyes dyes, bool hurt)
    {
        Bun(pen, dyes);
        pen.Surface("10,-112 44,-104 62,-74 56,-38 40,-22! 34,-46", dyes.Hair, 7);
        face.Draw(pen, dyes, hurt);
        pen.Surface("34,-58 45,-67 55,-59 51,-43 39,-38", dyes.Skin, 3, line: 2.4f);
        pen.Surface("6,-124 -24,-118 -46,-94 -50,-66! -34,-82 -8,-92 18,-86 38,-58! 50,-52 58,-80 42,-112", dyes.Hair, 7, line: 2.6f, inside: () =>
            pen.Strokes(2.4f, dyes.Hair.Fold, "0,-118 -24,-104 -42,-78", "16,-116 34,-96 44,-66"));
        pen.Surface("-51,-92! -20,-112 20,-110 58,-88! 56,-70! 20,-92 -18,-94 -50,-74!", linen, 5, 2, 2.6f);
        if (!hurt)
            foreach ((float turn, float size) in ((float, float)[])[(4, 1), (-9, .86f), (17, .8f)])
                pen.Placed(-24, -15, () =>
                {
                    pen.Line("0,0! -30,2!", 3.4f, Palette.Ink);
                    pen.Line("0,0! -30,2!", 1.5f, SKColor.Parse("#D6DCE8"));
                    pen.Stud(-32, 2, 2.4f, Palette.Health);
                }, size, turn);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Surface("-14,-30 16,-30 18,6 -16,6", dyes.Skin, 5, line: 0);
        pen.Surface("-34,-24 -52,-50 -54,-86 -34,-118 4,-128 40,-116 58,-84 54,-48 36,-24 2,-14", dyes.Hair, 11, line: 2.6f, inside: () =>
            pen.Strokes(2.6f, dyes.Hair.Fold, "-10,-18 -32,-54 -20,-106", "6,-14 4,-60 6,-112", "20,-18 40,-54 28,-106"));
        pen.Surface("-55,-92! 0,-104 58,-92! 58,-74! 0,-86 -55,-74!", linen, 5, 2, 2.6f);
        pen.Placed(0, 4, () => Bun(pen, dyes), mirrored: true);
    }

    private static void Bun(Pen pen, Dyes dyes) => pen.Surface("2,-108 -12,-130 0,-154 28,-162 54,-148 60,-122 44,-104", dyes.Hair, 9, 3, inside: () =>
        pen.Strokes(2.4f, dyes.Hair.Fold, "2,-122 22,-148 48,-136", "8,-112 30,-128 52,-116"));
}
