/*
 * Paints a helmeted head with two wings from the front in Face and from behind in Nape, and
 * supplies the braid as a separate piece. HairJoint and Hair both choose by side, giving the joint
 * and the drawing that belong together. Wing serves both views, and Plait serves both braids,
 * which differ in nothing but the points they pass to it. Later paint covers earlier, so the order
 * of the calls decides what lies in front.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: white wings on a bright helm, and a braid as thick as a rope.</summary>
public sealed class WingedHelmHead : Head
{
    private static readonly HumanFace face = new()
    {
        Mouth = Mouth.Smile,
        HasLashes = true,
        Iris = SKColor.Parse("#3F7FB0"),
        BrowWidth = 4.6f,
        Shaded = -72,
    };
    private static readonly Tone plume = "#F6EFE0";

    /// <summary>
    /// Any side other than Front gets the joint for the back view. Hair makes the same test, so the
    /// two must change together.
    /// </summary>
    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(44, -26) : new(4, -30);

    public override DrawPiece? Hair(FigureSide side) => side == FigureSide.Front ? Braid : BraidFromBehind;

    /// <summary>
    /// The smaller wing is painted first and ends up behind the head; the full-sized one comes last
    /// and lies over the helm. Hair is split the same way: one mass before the face, two locks
    /// after it that frame it, and then the helm over their upper ends.
    /// </summary>
    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Wing(pen, -40, -100, mirrored: false, .86f);
        pen.Surface("-36,-90 0,-112 44,-96 60,-60 56,-22 38,-14 30,-60", dyes.Hair, 8);
        face.Draw(pen, dyes, mood);
        pen.Surface("-40,-88 -52,-66 -50,-30 -40,-10! -42,-44 -32,-66 -16,-76", dyes.Hair, 5, line: 2.6f, inside: () =>
            pen.Brush("-26,-82 -44,-58 -44,-28", 2.4f, dyes.Hair.Fold)
        );
        pen.Surface("24,-80 44,-70 50,-40 42,-6! 34,-30 34,-56", dyes.Hair, 5, line: 2.6f);
        pen.Surface(
            "-52,-76! -54,-106 -34,-134 0,-146 34,-138 58,-112 60,-74! 40,-80 34,-66! 24,-82 -2,-84! -14,-62! -22,-84 -38,-82",
            dyes.Steel,
            12,
            5,
            inside: () =>
            {
                pen.Line("-56,-82 -20,-92 20,-92 62,-80", 9, dyes.Gold.Colour);
                // This ink line runs 6 above the gold band, point for point, and marks its upper
                // edge. Nape keeps the same distance, so shift band and line together.
                pen.Brush("-56,-88 -20,-98 20,-98 62,-86", 2.2f, Palette.Ink);
                pen.Brush("-10,-142 -16,-118 -16,-98", 3, dyes.Steel.Fold);
            }
        );
        // The lower end at -14,-62 is also a corner of the helm's outline, so this gold strip ends
        // exactly where the helm dips between the eyes.
        pen.Surface("-16,-100! -8,-92! -14,-62! -22,-92!", dyes.Gold, 3, 2, 2.4f);
        Wing(pen, 46, -102, mirrored: true, 1);
    }

    /// <summary>
    /// The neck comes before the hair so that the hair falls over it. Here both wings follow the
    /// helm at full size, unlike in Face, where one is behind.
    /// </summary>
    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("-42,-90 -54,-56 -46,-20 -20,0 22,0 46,-20 56,-56 46,-90", dyes.Hair, 10, inside: () =>
        {
            pen.Strokes(2.8f, dyes.Hair.Fold, "-16,-80 -20,-40 -6,-8", "8,-84 6,-46 4,-10", "36,-80 32,-40 10,-8");
        });
        SideFace.Draw(pen, dyes, isYoung: true);
        pen.Surface("-56,-72! -56,-106 -36,-134 0,-146 38,-136 60,-106 60,-64! 30,-56 -28,-60", dyes.Steel, 14, 5, inside: () =>
        {
            pen.Line("-60,-78 0,-64 64,-72", 9, dyes.Gold.Colour);
            pen.Brush("-60,-84 0,-70 64,-78", 2.2f, Palette.Ink);
            pen.Brush("2,-146 4,-110 2,-76", 3, dyes.Steel.Fold);
        });
        Wing(pen, -48, -100, mirrored: false, 1);
        Wing(pen, 50, -100, mirrored: true, 1);
    }

    // Three rows of feathers, the longest at the back.
    private static void Wing(Pen pen, float x, float y, bool mirrored, float size) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                // Four feathers, painted from longest to shortest so that the shorter ones overlap
                // the longer. Each outline is built from the origin down to y = length, with its
                // side points as fractions of length and width, and then turned. The first, 92
                // long and turned 176 degrees, therefore points almost straight up. Its inner
                // stroke takes the same turn, or it would leave the feather.
                foreach (
                    (float length, float degrees, float width) in ((float, float, float)[])
                        [(92, 176, 26), (84, 158, 26), (70, 140, 24), (52, 120, 22)]
                )
                    pen.Surface(
                        (
                            (Shape)
                                $"{-width * .3f},0 {-width * .5f},{length * .45f} {-width * .3f},{length * .86f} {width * .12f},{length} {width * .46f},{length * .7f} {width * .4f},{length * .3f} {width * .2f},0"
                        ).Turned(degrees),
                        plume,
                        6,
                        2,
                        inside: () =>
                            pen.Brush(
                                ((Shape)$"0,8 {-width * .06f},{length * .5f} {width * .08f},{length * .9f}").Turned(degrees),
                                2.4f,
                                plume.Fold
                            )
                    );
                // Painted after the feathers to hide the place where their roots meet at the
                // origin; the stud then goes on top.
                pen.Surface("-16,10 -20,-8 -8,-22 10,-20 16,-4 10,12", plume, 6, 2, inside: () =>
                    pen.Brush("-12,2 -4,-10 8,-12", 2.6f, plume.Fold)
                );
                pen.Stud(0, 0, 5, Palette.Brass);
            },
            size,
            mirrored: mirrored
        );

    private static void Braid(Pen pen, Dyes dyes) => Plait(pen, dyes, 12, 40, 34, 78, 40, 112);

    private static void BraidFromBehind(Pen pen, Dyes dyes) => Plait(pen, dyes, 2, 46, 8, 90, 2, 128);

    /// <summary>
    /// Paints a braid through three given points, from 0,-10 to x3,y3. The loose tuft goes first,
    /// the rope over its top, and the gold tie last over the seam. Tuft and tie are drawn around
    /// the origin and moved to x3,y3, so they follow the end of the rope wherever it is put.
    /// </summary>
    private static void Plait(Pen pen, Dyes dyes, float x1, float y1, float x2, float y2, float x3, float y3)
    {
        // The four numbers are one width for each of the four points, so a new point needs a new
        // width.
        Shape rope = Shapes.Tube($"0,-10 {x1},{y1} {x2},{y2} {x3},{y3}", 26, 30, 26, 16);
        pen.Surface(((Shape)"-9,-6! 0,10 -4,32! 8,20 16,28! 14,6 8,-8!").Moved(x3, y3), dyes.Hair, 5);
        pen.Surface(rope, dyes.Hair, 8, 2, inside: () =>
        {
            for (int i = 0; i < 6; i++)
            {
                // Spaces six V-shaped strokes down the rope, at the middle of six equal steps of
                // t. The x is a blend that goes from 0 to x3 and leans towards x1 and x2 on the
                // way; it approximates the rope rather than reading its shape. For Braid, i = 3
                // gives t of about .583, x of about 27.7 and y of about 65.3.
                float t = (i + .5f) / 6,
                    x = x1 * 2 * t * (1 - t) + x3 * t * t + x2 * t * (1 - t),
                    y = y3 * t;
                pen.Brush($"{x - 15},{y - 10} {x},{y + 4} {x + 15},{y - 10}", 3, dyes.Hair.Fold, .5f, .5f);
            }
        });
        pen.Surface(((Shape)"-11,-6! 10,-8! 12,4! -10,6!").Moved(x3, y3), dyes.Gold, 3, line: 2.4f);
    }
}
