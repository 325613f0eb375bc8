/*
 * Draws a head wrapped in cloth, with only a slit left for the eyes, from the front and from
 * behind. In front the face is painted whole and then covered from below and above, so the gap
 * between the two cloths is what shows of it. From behind the wrap hides everything and no face is
 * drawn. The loose end is a separate Hair piece with a drawing of its own for each side.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A head wrapped against the sand, up to the eyes; the cloth's loose end flies behind.</summary>
public sealed class VeilHead : Head
{
    private static readonly HumanFace face = new()
    {
        Mouth = Mouth.Hidden,
        HasLashes = true,
        Iris = SKColor.Parse("#C98A2E"),
        Frowns = true,
        BrowWidth = 6,
        Low = .22f,
        Shaded = -70,
    };

    /// <summary>
    /// In front the end starts at the edge of the wrap, behind near the middle of the head. Both
    /// pieces are drawn around this point.
    /// </summary>
    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(44, -62) : new(6, -70);

    public override DrawPiece? Hair(FigureSide side) => side == FigureSide.Front ? LooseEnd : LooseEndFromBehind;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        (Tone wrap, Tone band) = (dyes.Cloth, dyes.Lining);
        face.Draw(pen, dyes, mood);
        // The lower cloth goes on before the wrap, which then overlaps its end beside the eyes.
        // Its upper edge, near y = -40, is the lower rim of the slit.
        pen.Surface("-50,-44! -34,-40 -18,-38 6,-38 30,-46 46,-56! 58,-30 50,0 28,18 -4,22 -34,10 -48,-14", band, 11, 3, inside: () =>
        {
            pen.Strokes(2.8f, band.Fold, "44,-44 16,-20 -18,-14 -44,-24", "50,-28 22,-2 -14,4 -40,-6", "-30,-38 -24,-26 -34,-14");
        });
        // This wrap's lower edge stays between y = -72 and -80 over the eyes. Lowering it, or
        // raising the cloth below, narrows the slit.
        pen.Surface(
            "-52,-72! -60,-100 -44,-132 -4,-148 36,-140 64,-110 66,-70 52,-40! 44,-62 28,-74 -4,-80 -34,-76",
            wrap,
            13,
            4,
            inside: () =>
            {
                pen.Strokes(3, wrap.Fold, "54,-62 20,-110 -30,-122", "60,-80 34,-126 -8,-138", "44,-64 4,-94 -48,-96");
            }
        );
        pen.Surface("-57,-92! -30,-84 0,-84 30,-80 62,-62! 64,-76! 34,-96 0,-102 -32,-101 -59,-108!", band, 5, 2, 2.6f);
        // The clasp is a diamond centred on -22,-93, the same point as the stud that follows; move
        // them as one.
        pen.Surface("-22,-112! -10,-93! -22,-74! -34,-93!", dyes.Gold, 4, 3);
        pen.Stud(-22, -93, 5, dyes.Glow.Colour);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        (Tone wrap, Tone band) = (dyes.Cloth, dyes.Lining);
        pen.Surface("-46,8! -58,-40 -56,-100 -26,-138 14,-148 48,-126 64,-80 60,-34 50,8! 4,22", wrap, 16, 4, inside: () =>
        {
            pen.Strokes(3, wrap.Fold, "-50,-20 0,-52 56,-74", "-54,-50 -4,-84 50,-104", "-46,0 6,-26 58,-44", "-44,-104 -10,-124 20,-136");
        });
        pen.Surface("-59,-88! 0,-66 63,-84! 61,-100! 0,-84 -58,-104!", band, 5, 2, 2.6f);
        // The studs lie in two pairs, each the same distance from x = 2, along the sagging band.
        foreach ((int x, int y) in ((int, int)[])[(-44, -88), (-24, -80), (28, -80), (48, -88)])
            pen.Stud(x, y, 4, dyes.Gold.Colour);
        pen.Surface("-50,-8! 0,12 54,-8! 52,10 4,26 -48,10", band, 6, 3, inside: () => pen.Brush("-46,4 4,20 50,4", 2.6f, band.Fold));
    }

    private static void LooseEnd(Pen pen, Dyes dyes) =>
        pen.Surface("-10,-10 18,-24 50,-8 78,14 118,10! 104,34 112,56! 84,58 52,44 22,22 -4,14", dyes.Cloth, 10, 3, inside: () =>
        {
            // The stripe starts above the cloth and ends below it, so that it crosses the whole
            // width of the loose end.
            pen.Line("96,-4! 90,24 100,66!", 7, dyes.Lining.Colour);
            pen.Brush("4,-4 44,12 86,36", 3, dyes.Cloth.Fold);
            pen.Brush("12,-12 44,-2 74,20", 2.4f, dyes.Cloth.Fold);
        });

    /// <summary>
    /// Not the front piece mirrored: from behind the end hangs down instead of flying out to the
    /// side.
    /// </summary>
    private static void LooseEndFromBehind(Pen pen, Dyes dyes)
    {
        pen.Surface("-12,-6 12,-14 30,12 36,52 52,96! 34,92 22,108! 6,84 -4,44 -16,14", dyes.Cloth, 10, 3, inside: () =>
        {
            pen.Line("0,82! 24,78 50,74!", 7, dyes.Lining.Colour);
            pen.Brush("2,2 12,42 22,88", 3, dyes.Cloth.Fold);
        });
        // The knot is drawn last, so that it covers the place where the end begins.
        pen.Surface("-20,-6 0,-18 20,-10 22,6 2,12 -18,8", dyes.Cloth, 5);
    }
}
