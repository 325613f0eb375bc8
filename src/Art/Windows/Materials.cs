using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>What windows are made of: metal, raised plates, sunken ground, and the shadows that they cast.</summary>
internal static class Materials
{
    private static readonly SKColor night = SKColor.Parse("#1C0F20");
    private static readonly Tone brass = new(Palette.Brass, Palette.BrassDark, Palette.BrassLight, Palette.BrassDark);

    /// <summary>The colour of a shadow on parchment.</summary>
    public static readonly SKColor Umber = SKColor.Parse("#6B4632");

    public static void Metal(this Pen pen, Shape shape, float rim = 1.8f, Action? inside = null) =>
        pen.Surface(shape, brass, rim, rim, line: 0, inside: inside);

    /// <summary>A plate that catches the light above and lies in the shade below.</summary>
    public static void Raised(this Pen pen, Shape shape, SKColor colour, float shade = 4, float rim = 2, Action? inside = null) =>
        pen.Surface(shape, colour, shade, rim, line: 0, inside: inside);

    /// <summary>Ground that lies deeper than its edge, which shades it from above.</summary>
    public static void Sunken(this Pen pen, Shape shape, SKColor colour, SKColor shade, float depth = 3, SKColor? light = null)
    {
        pen.Fill(shape, colour);
        pen.Crescent(shape, depth * .5f, depth, shade);
        if (light is SKColor edge)
            pen.Crescent(shape, -1, -1.4f, edge);
    }

    public static void Cast(this Pen pen, Shape shape, float blur, float x, float y, float opacity) =>
        pen.Soft(shape.Moved(x, y), night, opacity, blur);

    /// <summary>An ink box with a plate in it, whose place is returned.</summary>
    public static SKRect Edged(this Pen pen, SKRect box, float radius, float line = 2)
    {
        pen.Fill(Shapes.Box(box, radius), Palette.Ink);
        return pen.Inner(box, line);
    }

    public static void Rivet(this Pen pen, float x, float y, float radius = 2.8f)
    {
        pen.Dot(x + .5f, y + .9f, radius + 1.1f, Palette.Ink);
        pen.Dot(x, y, radius, Palette.BrassDark);
        pen.Dot(x - radius * .2f, y - radius * .25f, radius * .78f, Palette.Brass);
        pen.Dot(x - radius * .3f, y - radius * .35f, radius * .35f, Palette.BrassLight);
    }
}
