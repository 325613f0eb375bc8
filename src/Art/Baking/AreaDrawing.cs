using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Baking;

/// <summary>A part of a large picture. All parts are placed at that picture's 0,0 and fall where they belong.</summary>
public sealed class AreaDrawing(string name, SKRect area, Action<Pen> draw) : Artwork(name)
{
    /// <summary>How many units of the place where the picture is shown make one unit of paper.</summary>
    public float UnitsPerPaper { get; init; } = 1;

    public override SKRectI Measure(float pixelsPerUnit)
    {
        float scale = pixelsPerUnit * UnitsPerPaper;
        return SKRectI.Ceiling(new(area.Left * scale, area.Top * scale, area.Right * scale, area.Bottom * scale), outwards: true);
    }

    public override void Draw(SKCanvas canvas)
    {
        canvas.Scale(UnitsPerPaper);
        using Pen pen = new(canvas);
        draw(pen);
    }

    public override Picture Describe(PixelArea cell, SKRectI measured, float pixelsPerUnit) =>
        new(Name, cell, new(-measured.Left / (float)cell.Width, measured.Bottom / (float)cell.Height), pixelsPerUnit);
}
