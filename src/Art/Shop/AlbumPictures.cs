/*
 * Draws the album's large and small stamps, its postmark and its two page corners, and lists them
 * by name and size. The large stamps differ only in paper colour and get their toothed edge from a
 * path operation that cuts circles out of a rectangle. The postmark method serves both as a
 * picture of its own and as a detail on the page corners, which are one drawing, mirrored for the
 * right side.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Shop;

/// <summary>Stamps as large as a card, and the other drawings for an album.</summary>
internal static class AlbumPictures
{
    private const int StampWidth = 178,
        StampHeight = 312;

    private static readonly SKColor postal = SKColor.Parse("#6B4458"),
        page = SKColor.Parse("#EBD7AC");

    /// <summary>
    /// The postmark's strokes reach 13 past its radius: 46 - 31 - 13 = 2 and 46 + 31 + 13 = 90,
    /// which just fits the width of 92.
    /// </summary>
    public static readonly IReadOnlyList<Artwork> All =
    [
        new BoxDrawing("stamp_even", StampWidth, StampHeight, 4, (pen, box) => DrawStamp(pen, box, SKColor.Parse("#FFF8E4"))),
        new BoxDrawing("stamp_odd", StampWidth, StampHeight, 4, (pen, box) => DrawStamp(pen, box, SKColor.Parse("#E9F4DC"))),
        new BoxDrawing("small_stamp", 20, 24, 2, (pen, _) => DrawSmall(pen)),
        new BoxDrawing("postmark", 92, 66, 2, (pen, _) => DrawPostmark(pen, 46, 33, 31)),
        new BoxDrawing("page_left", 58, 140, 4, (pen, _) => DrawCorner(pen, isLeft: true)),
        new BoxDrawing("page_right", 58, 140, 4, (pen, _) => DrawCorner(pen, isLeft: false)),
    ];

    private static void DrawStamp(Pen pen, SKRect box, SKColor paper)
    {
        const float Hole = 4.6f;
        pen.Soft(Shapes.Box(4, 8, box.Width - 6, box.Height - 8, 3), Palette.Violet, .38f, 4);
        using SKPath sheet = Perforated(box, Hole);
        using SKPaint paint = new() { IsAntialias = true, Color = paper };
        // One paint serves twice: it fills the sheet first, then is changed in place to a stroke
        // for the edge, so the two calls can't swap places.
        pen.Canvas.DrawPath(sheet, paint);
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, 1.4f, SKColor.Parse("#B99A6C"));
        pen.Canvas.DrawPath(sheet, paint);
        pen.Line(Shapes.Box(12, 12, box.Width - 24, box.Height - 24, 3), 1.6f, SKColor.Parse("#C9A46A"), closed: true);
    }

    /// <summary>
    /// The caller owns the returned path and must dispose of it. The builders and the two paths
    /// made from them end with this method.
    /// </summary>
    private static SKPath Perforated(SKRect box, float hole)
    {
        using SKPathBuilder sheet = new(),
            bites = new();
        sheet.AddRect(box);
        void Side(float length, Func<float, SKPoint> at)
        {
            // Rounding down keeps the holes at least 3.1 radii apart. With a radius of 4.6, a side
            // of 178 gives 12 steps of about 14.8. A side must be longer than 3.1 radii, since the
            // step is divided by this count.
            int count = (int)(length / (hole * 3.1f));
            // Runs up to and including count, so that both corners are bitten: 12 steps make 13
            // holes.
            for (int i = 0; i <= count; i++)
            {
                SKPoint place = at(i * length / count);
                bites.AddCircle(place.X, place.Y, hole);
            }
        }
        foreach (float y in (float[])[box.Top, box.Bottom])
            Side(box.Width, x => new(x, y));
        foreach (float x in (float[])[box.Left, box.Right])
            Side(box.Height, y => new(x, y));
        using SKPath whole = sheet.Detach(),
            holes = bites.Detach();
        return whole.Op(holes, SKPathOp.Difference);
    }

    /// <summary>A small stamp with a lark.</summary>
    private static void DrawSmall(Pen pen)
    {
        pen.Fill(Shapes.Box(0, 0, 20, 24, 2), Palette.Ink);
        pen.Fill(Shapes.Box(1.6f, 1.6f, 16.8f, 20.8f, 1), SKColors.White);
        pen.Fill(Shapes.Box(3.4f, 3.4f, 13.2f, 17.2f), SKColor.Parse("#8FD0DE"));
        pen.Fill("4,15 8,10 12,9 15,6! 15,10 12,15 8,17", SKColor.Parse("#8A5636"));
        pen.Fill("7,12! 4,7! 11,10!", SKColor.Parse("#6E4030"));
    }

    private static void DrawPostmark(Pen pen, float x, float y, float radius)
    {
        foreach ((float size, float wide) in ((float, float)[])[(1, 2.6f), (.8f, 1.3f)])
            pen.Line(Shapes.Oval(x, y, radius * size), wide, postal.Faded(.75f), closed: true);
        // Three heights on two sides make six short strokes. The side's sign mirrors them, so they
        // start on the ring and run outwards.
        foreach (float up in (float[])[-9, 0, 9])
        foreach (int side in (int[])[-1, 1])
            pen.Brush(
                $"{x + side * radius},{y + up} {x + side * (radius + 6)},{y + up - 2} {x + side * (radius + 13)},{y + up + 1}",
                2,
                postal.Faded(.6f),
                .6f,
                .3f
            );
    }

    /// <summary>
    /// The right corner moves its origin to 58 and mirrors the left one. The postmark sits at 29,
    /// half of 58, and so keeps its place.
    /// </summary>
    private static void DrawCorner(Pen pen, bool isLeft) =>
        pen.Placed(
            isLeft ? 0 : 58,
            0,
            () =>
            {
                pen.Inked(
                    ink =>
                        ink.Surface("0,6! 44,10! 54,22 54,118 44,130! 0,134!", page, 8, 2, 0, inside: () =>
                            ink.Line("46,10! 46,130!", 1.6f, SKColor.Parse("#B99A6C"))
                        ),
                    2.6f
                );
                DrawPostmark(pen, 29, 70, 19);
            },
            1,
            0,
            mirrored: !isLeft
        );
}
