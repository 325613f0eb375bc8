using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>Somebody else's helmet, two sizes too large, with the visor up to see at least a little.</summary>
public sealed class LooseHelmHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Soft,
        Mouth = Mouth.Smile,
        Freckled = true,
        Iris = SKColor.Parse("#4F86B5"),
        Low = .05f,
        Shaded = -66,
    };

    public override void Face(Pen pen, Dyes dyes, bool hurt)
    {
        Tone steel = dyes.Steel;
        pen.Surface("24,-90 62,-80 72,-40 62,4 40,18! 28,-8 30,-50", steel.Fold, 8);
        face.Draw(pen, dyes, hurt);
        pen.Brush("-40,-76 -30,-66 -22,-76", 7, dyes.Hair.Colour, .4f, .2f);
        pen.Brush("-24,-78 -10,-64 0,-78", 8, dyes.Hair.Colour, .4f, .2f);
        pen.Surface(
            "-60,-70! -68,-112 -46,-148 2,-164 50,-150 78,-112 80,-60 72,-8 54,22! 38,14! 42,-26 40,-62! 4,-74 -34,-76",
            steel,
            15,
            6,
            inside: () =>
            {
                pen.Brush("-6,-164 -24,-120 -26,-80", 3.4f, steel.Fold, .5f, .5f);
                pen.Brush("64,-100 68,-56 56,-8", 3, steel.Fold);
                pen.Line("38,12! 56,20!", 7, dyes.Gold.Colour);
            }
        );
        Visor(pen, dyes);
        pen.Surface(Shapes.Oval(48, -94, 10, 10), dyes.Gold, 4, 3);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Tone steel = dyes.Steel;
        Visor(pen, dyes);
        pen.Surface("-62,14! -78,-56 -76,-112 -48,-150 0,-164 48,-150 72,-112 74,-56 62,14! 0,30", steel, 18, 6, inside: () =>
        {
            pen.Brush("0,-164 4,-90 0,24", 3.4f, steel.Fold, .5f, .5f);
            pen.Brush("-70,-22 0,-6 70,-24", 3, steel.Fold);
            pen.Brush("-66,2 0,18 66,0", 3, steel.Fold);
        });
        pen.Surface(Shapes.Oval(-52, -94, 10, 10), dyes.Gold, 4, 3);
    }

    private static void Visor(Pen pen, Dyes dyes) =>
        pen.Surface(
            "48,-106! 20,-132 -30,-152 -88,-172 -122,-174! -110,-142 -76,-108 -36,-88 10,-84 46,-84!",
            dyes.Steel,
            11,
            5,
            inside: () =>
            {
                pen.Line("-92,-152 -64,-132 -34,-116", 6.5f, Palette.Ink);
                foreach ((int x, int y) in ((int, int)[])[(-72, -118), (-54, -108), (-34, -99)])
                    pen.Dot(x, y, 3.4f, Palette.Ink);
            }
        );
}
