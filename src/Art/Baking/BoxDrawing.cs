using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Baking;

/// <summary>
/// A part of a window. Its box is what a layout places; shadows and ornaments may stand over it by the bleed.
/// The box is a whole number of pixels at every scale, so its borders are sharp.
/// </summary>
/// <param name="draw">Draws into the given box, whose upper left corner is 0,0.</param>
public sealed class BoxDrawing(string name, float width, float height, float bleed, Action<Pen, SKRect> draw) : Artwork(name)
{
    public float Width => width;
    public float Height => height;
    public Edges Edges { get; private init; }

    /// <summary>A box that can be stretched both ways. It is drawn as small as its edges allow.</summary>
    public static BoxDrawing Nine(string name, Edges edges, float bleed, Action<Pen, SKRect> draw)
    {
        float middle = edges.Grain > 0 ? edges.Grain * Edges.Strips + 2 * Edges.Plain : Edges.Plain;
        return new(name, edges.Left + middle + edges.Right, edges.Top + middle + edges.Bottom, bleed, draw) { Edges = edges };
    }

    /// <summary>A box that can only be stretched in its length.</summary>
    public static BoxDrawing Three(string name, float height, float left, float right, float bleed, Action<Pen, SKRect> draw) =>
        new(name, left + Edges.Plain + right, height, bleed, draw) { Edges = Edges.Ends(left, right) };

    /// <summary>A box that can only be stretched in its height.</summary>
    public static BoxDrawing Upright(string name, float width, float top, float bottom, float bleed, Action<Pen, SKRect> draw) =>
        new(name, width, top + Edges.Plain + bottom, bleed, draw) { Edges = new(0, top, 0, bottom) };

    public override SKRectI Measure(float pixelsPerUnit)
    {
        (int across, int down) = Box(pixelsPerUnit);
        int over = Bleed(pixelsPerUnit);
        return new(-over, -over, across + over, down + over);
    }

    public override void Draw(SKCanvas canvas)
    {
        using Pen pen = new(canvas);
        (int across, int down) = Box(pen.PixelsPerUnit);
        draw(pen, new(0, 0, across / pen.PixelsPerUnit, down / pen.PixelsPerUnit));
    }

    public override Picture Describe(PixelArea cell, SKRectI measured, float pixelsPerUnit)
    {
        int over = Bleed(pixelsPerUnit);
        Cut cut = new(Pixels(Edges.Left), Pixels(Edges.Top), Pixels(Edges.Right), Pixels(Edges.Bottom), Pixels(Edges.Grain));
        return new(Name, new(cell.X + over, cell.Y + over, cell.Width - 2 * over, cell.Height - 2 * over), new(.5f), pixelsPerUnit)
        {
            Bleed = over,
            Cut = cut,
        };

        int Pixels(float units) => Rounded(units, pixelsPerUnit);
    }

    private (int Across, int Down) Box(float scale) =>
        (Side(width, Edges.Left, Edges.Right, scale), Side(height, Edges.Top, Edges.Bottom, scale));

    // Each edge is rounded by itself, and the middle is at least a pixel on either side of its centre.
    private int Side(float length, float first, float last, float scale)
    {
        if (first == 0)
            return Math.Max(1, Rounded(length, scale));
        int plain = Math.Max(1, Rounded(Edges.Plain / 2, scale)),
            middle = Edges.Grain > 0 ? Edges.Strips * Rounded(Edges.Grain, scale) + 4 * plain : 2 * plain;
        return Rounded(first, scale) + middle + Rounded(last, scale);
    }

    private int Bleed(float scale) => (int)MathF.Ceiling(bleed * scale);

    private static int Rounded(float units, float scale) => (int)MathF.Round(units * scale, MidpointRounding.AwayFromZero);
}
