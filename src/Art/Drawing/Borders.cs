using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>Borders of boxes snap to whole pixels, so that an edge is sharp at every scale.</summary>
public static class Borders
{
    /// <summary>The nearest width that is a whole number of pixels, and at least one.</summary>
    public static float Thickness(this Pen pen, float units) =>
        MathF.Max(1, MathF.Floor(units * pen.PixelsPerUnit + .5f)) / pen.PixelsPerUnit;

    /// <summary>The inside of a box that a border leaves free.</summary>
    public static SKRect Inner(this Pen pen, SKRect box, float border) => Grown(box, -pen.Thickness(border));

    public static SKRect Outer(this Pen pen, SKRect box, float border) => Grown(box, pen.Thickness(border));

    private static SKRect Grown(SKRect box, float by) => new(box.Left - by, box.Top - by, box.Right + by, box.Bottom + by);
}
