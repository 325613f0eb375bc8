/*
 * Draws title ribbons in several colours and two heights. Make turns a name, a cloth and a band
 * height into an artwork, whose drawing runs through Draw: first DrawTail for each end, then
 * DrawBand over both. The tails hang lower than the band, and the dark corner where the cloth
 * folds back shows below it.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>The cloth that bears a window's title: a band in front, its tails folded behind it.</summary>
internal static class Ribbon
{
    private const float Band = 46,
        HighBand = 70,
        Hang = 12,
        Tail = 34,
        Fold = 16;

    private static readonly SKColor thread = SKColor.Parse("#E5B45C");

    /// <summary>
    /// Must stay before All, which reads it while the static fields are being set in the order of
    /// the text.
    /// </summary>
    private static readonly (string Name, SKColor Cloth)[] sides =
    [
        ("ours", Palette.Ours.Shaded(.9f)),
        ("theirs", Palette.Theirs.Shaded(.7f)),
        ("dull", SKColor.Parse("#6A5A68")),
    ];

    /// <summary>All ribbons. The high ones have room for two lines.</summary>
    public static readonly Artwork[] All =
    [
        Make("window/ribbon", Palette.Wine, Band),
        .. sides.Select(side => Make($"window/ribbon/{side.Name}", side.Cloth, Band)),
        .. sides.Select(side => Make($"window/ribbon/high/{side.Name}", side.Cloth, HighBand)),
    ];

    private static Artwork Make(string name, SKColor cloth, float band) =>
        BoxDrawing.Three(name, band + Hang, 66, 66, 12, (pen, box) => Draw(pen, box, cloth, pen.Thickness(band)));

    private static void Draw(Pen pen, SKRect box, SKColor cloth, float band)
    {
        // A tail is drawn for the left end, from x 0 inwards. A way of -1 mirrors it for the right
        // end before it is moved there.
        foreach ((float end, int way) in ((float, int)[])[(box.Left, 1), (box.Right, -1)])
            DrawTail(pen, shape => shape.Scaled(way, 1).Moved(end, box.Top), box.Height, band, cloth);
        DrawBand(pen, new(box.Left + pen.Thickness(Tail - 2), box.Top, box.Right - pen.Thickness(Tail - 2), box.Top + band), cloth);
    }

    private static void DrawTail(Pen pen, Func<Shape, Shape> place, float height, float band, SKColor cloth)
    {
        // The invariant format keeps the decimal point. In a culture that writes 17.5 as 17,5 the
        // path would be read as other numbers.
        Shape tail = place(
            FormattableString.Invariant(
                $"M{Tail + Fold},12 L3,12 Q7,24 17,{height / 2 + 6} Q8,{height - 13} 3,{height - 3} L{Tail + Fold},{height - 3} Z"
            )
        );
        // The shadow is shifted after the tail has been placed, so it falls to the right at both
        // ends and is not mirrored.
        pen.Cast(tail, 3.5f, 2, 4, .5f);
        pen.Line(tail, 5, Palette.Ink, closed: true);
        pen.Raised(tail, cloth.Shaded(.7f), 3, 2, () =>
        {
            // Both threads run 5.5 inside the tail's edges, which lie at 12 and height - 3: for a
            // height of 58, at 17.5 and 49.5.
            foreach (float y in (float[])[17.5f, height - 8.5f])
                pen.Line(place(FormattableString.Invariant($"M0,{y} L{Tail + 12},{y}")), 1.6f, thread);
        });
        // The fold starts 1 above the band's lower edge, so that no gap shows once the band covers
        // its top.
        Shape corner = place(FormattableString.Invariant($"M{Tail},{band - 1} L{Tail + Fold},{band - 1} L{Tail + Fold},{height - 3} Z"));
        pen.Line(corner, 4, Palette.Ink, closed: true);
        pen.Fill(corner, cloth.Shaded(1.9f));
    }

    private static void DrawBand(Pen pen, SKRect band, SKColor cloth)
    {
        pen.Cast(Shapes.Box(band, 1), 3.5f, 1, 5, .45f);
        SKRect face = pen.Edged(band, 2, 2.4f);
        pen.Fill(Shapes.Box(face), cloth);
        // The lower part of the cloth is darkened before the threads are drawn, or it would cover
        // the lower one.
        pen.Fill(Shapes.Box(face with { Top = face.Top + pen.Thickness(band.Height * .54f) }), cloth.Shaded(.6f));
        pen.Fill(Shapes.Box(face with { Bottom = face.Top + pen.Thickness(2) }), cloth.Lit(.4f));
        float width = pen.Thickness(1.6f),
            inset = pen.Thickness(4.4f);
        pen.Fill(Shapes.Box(face with { Top = face.Top + inset, Bottom = face.Top + inset + width }), thread);
        pen.Fill(Shapes.Box(face with { Top = face.Bottom - inset - width, Bottom = face.Bottom - inset }), thread);
    }
}
