using SkiaSharp;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Baking;

/// <summary>A picture before it is baked.</summary>
public abstract class Artwork(string name)
{
    public string Name => name;

    /// <summary>The area that the picture needs, in pixels about its 0,0.</summary>
    public abstract SKRectI Measure(float pixelsPerUnit);

    public abstract void Draw(SKCanvas canvas);

    /// <param name="measured">What <see cref="Measure"/> gave for this scale.</param>
    public abstract Picture Describe(PixelArea cell, SKRectI measured, float pixelsPerUnit);
}
