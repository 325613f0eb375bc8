using System.Numerics;
using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>Draws what has no sharp edge: light, mist and shadows.</summary>
public static class SoftPen
{
    /// <param name="core">The share of the radius that has its full opacity.</param>
    public static void Glow(this Pen pen, float x, float y, float width, float height, SKColor colour, float opacity, float core = 0)
    {
        using SKShader shader = SKShader.CreateRadialGradient(
            default,
            width,
            [colour.Faded(opacity), colour.Faded(opacity * .42f), colour.Faded(0)],
            [core, core + (1 - core) * .5f, 1],
            SKShaderTileMode.Clamp
        );
        using SKPaint paint = new()
        {
            IsAntialias = true,
            IsDither = true,
            Shader = shader,
        };
        pen.Canvas.Save();
        pen.Canvas.Translate(x, y);
        pen.Canvas.Scale(1, height / width);
        pen.Canvas.DrawCircle(0, 0, width, paint);
        pen.Canvas.Restore();
    }

    /// <summary>A shape with a blurred edge. Moved to the lower right it is the shadow of a window.</summary>
    public static void Soft(this Pen pen, Shape shape, SKColor colour, float opacity, float blur)
    {
        using SKPath path = shape.Closed();
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using SKPaint paint = new()
        {
            IsAntialias = true,
            Color = colour.Faded(opacity),
            MaskFilter = soft,
        };
        pen.Canvas.DrawPath(path, paint);
    }

    /// <summary>Cuts off at the shape's edge all that is drawn, but softly.</summary>
    public static void SoftWithin(this Pen pen, Shape shape, float blur, Action draw)
    {
        using SKPath path = shape.Closed();
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using SKPaint layer = new() { BlendMode = SKBlendMode.DstIn },
            mask = new() { IsAntialias = true, MaskFilter = soft };
        pen.Canvas.SaveLayer();
        draw();
        pen.Canvas.SaveLayer(layer);
        pen.Canvas.DrawPath(path, mask);
        pen.Canvas.Restore();
        pen.Canvas.Restore();
    }

    public static void Gradient(this Pen pen, Shape shape, Vector2 from, Vector2 to, params SKColor[] colours)
    {
        using SKPath path = shape.Closed();
        using SKShader shader = SKShader.CreateLinearGradient(new(from.X, from.Y), new(to.X, to.Y), colours, SKShaderTileMode.Clamp);
        using SKPaint paint = new()
        {
            IsAntialias = true,
            IsDither = true,
            Shader = shader,
        }; // without dither long gradients show stripes
        pen.Canvas.DrawPath(path, paint);
    }
}
