using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>A picture that the driver holds.</summary>
public sealed record Sprite(Texture Texture, Picture Picture)
{
    public string name => Picture.Name;

    /// <summary>As large as it is shown without a scale, its pivot at 0,0, shadows and ornaments included.</summary>
    public Rectangle bounds { get; } = Measure(Picture);

    internal PixelArea area { get; } = new(Picture.Area.X - Picture.Bleed, Picture.Area.Y - Picture.Bleed,
        Picture.Area.Width + 2 * Picture.Bleed, Picture.Area.Height + 2 * Picture.Bleed);

    private static Rectangle Measure(Picture picture)
    {
        Vector2 size = new(picture.Area.Width, picture.Area.Height), bleed = new(picture.Bleed);
        return new((-picture.Pivot * size - bleed) / picture.PixelsPerUnit, (size + 2 * bleed) / picture.PixelsPerUnit);
    }
}
