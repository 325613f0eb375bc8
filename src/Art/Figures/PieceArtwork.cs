using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Figures;

/// <summary>A piece in one light, or its ink. Its joint is the pivot.</summary>
/// <param name="drawing">The piece's drawing, which all its lights share, so that it is sketched once.</param>
/// <param name="light">The direction towards the light, in the axes of the paper; none for the ink.</param>
internal sealed class PieceArtwork(string name, Lazy<PieceDrawing> drawing, float ink, Vector2? light) : Artwork(name)
{
    public override SKRectI Measure(float pixelsPerUnit)
    {
        SKRect bounds = drawing.Value.Bounds;
        bounds.Inflate(ink + 1 / pixelsPerUnit, ink + 1 / pixelsPerUnit);
        return SKRectI.Ceiling(
            new(bounds.Left * pixelsPerUnit, bounds.Top * pixelsPerUnit, bounds.Right * pixelsPerUnit, bounds.Bottom * pixelsPerUnit),
            outwards: true
        );
    }

    public override void Draw(SKCanvas canvas)
    {
        if (light is not { } towards)
        {
            drawing.Value.DrawInk(canvas, ink);
            return;
        }
        drawing.Value.DrawColours(canvas, towards);
        drawing.Value.DrawWash(canvas);
    }

    public override Picture Describe(PixelArea cell, SKRectI measured, float pixelsPerUnit) =>
        new(Name, cell, new(-measured.Left / (float)cell.Width, measured.Bottom / (float)cell.Height), pixelsPerUnit);
}
