/*
 * Builds the artworks for bars: a trough and six coloured fillings, each in a normal and a thin
 * size, fourteen in all. For each size, All puts the trough before the fillings and joins the
 * names, as in "bar/health/thin". DrawTrough and DrawFilling take their measures from the box they
 * are given, so one method serves both sizes.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>Troughs and what fills them. A filling is drawn over the whole trough and shown only as far as it reaches.</summary>
internal static class Bars
{
    /// <summary>
    /// Static fields are set from top to bottom, and All reads this list and the sizes at once, so
    /// both must stand above it.
    /// </summary>
    private static readonly (string Name, SKColor Colour)[] fillings =
    [
        ("accept", Palette.Accept),
        ("health", Palette.Health),
        ("moves", Palette.Moves),
        ("ours", SKColor.Parse("#5C8FD8")),
        ("good", SKColor.Parse("#62B04C")),
        ("warning", SKColor.Parse("#EE9A2E")),
    ];

    /// <summary>
    /// End must exceed half the height, which is the radius of the round ends: 12 against 10, and 8
    /// against 6.
    /// </summary>
    private static readonly (string Suffix, float Height, float End)[] sizes = [("", 20, 12), ("/thin", 12, 8)];

    public static readonly Artwork[] All =
    [
        .. sizes.SelectMany(size =>
            fillings
                .Select(filling =>
                    (Artwork)
                        BoxDrawing.Three($"bar/{filling.Name}{size.Suffix}", size.Height, size.End, size.End, 0, (pen, box) =>
                            DrawFilling(pen, box, filling.Colour)
                        )
                )
                .Prepend(BoxDrawing.Three($"bar/trough{size.Suffix}", size.Height, size.End, size.End, 3, DrawTrough))
        ),
    ];

    private static void DrawTrough(Pen pen, SKRect box)
    {
        float radius = box.Height / 2;
        // A light lip, shifted down and drawn first, so that only its lower edge shows below the
        // trough.
        pen.Fill(Shapes.Box(box, radius).Moved(0, 1.6f), SKColor.Parse("#FFF8E4").Faded(.7f));
        pen.Sunken(Shapes.Box(pen.Edged(box, radius), radius - 2), SKColor.Parse("#5E4040"), SKColor.Parse("#3C2632"), 2.4f);
    }

    private static void DrawFilling(Pen pen, SKRect box, SKColor colour)
    {
        SKRect inner = pen.Inner(box, 2);
        Shape shape = Shapes.Box(inner, inner.Height / 2);
        // Shares of the height keep the look alike in both sizes. With an inner height of 16,
        // Thickness is given 3.52 for the light, 1.6 for the gap above it and 4.8 for the shade.
        float height = inner.Height,
            light = pen.Thickness(height * .22f),
            top = pen.Thickness(height * .1f);
        pen.Fill(shape, colour);
        // The strips are plain boxes, and the shape cuts them to its round ends.
        pen.Within(shape, () =>
        {
            pen.Fill(Shapes.Box(inner with { Top = inner.Top + top, Bottom = inner.Top + top + light }), colour.Lit(.5f));
            pen.Fill(Shapes.Box(inner with { Top = inner.Bottom - pen.Thickness(height * .3f) }), colour.Shaded(.8f));
        });
    }
}
