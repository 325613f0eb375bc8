using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>
/// A picture that the driver holds. It stays one object for its whole life: when pictures are baked anew for another size of the screen,
/// its content changes in place, and nobody who shows it has to be told.
/// </summary>
public sealed class Sprite
{
    public Sprite(Texture texture, Picture picture)
    {
        (this.texture, this.picture) = (texture, picture);
        Measure();
    }

    public string name => picture.Name;
    public Texture texture { get; private set; }
    public Picture picture { get; private set; }

    /// <summary>Without shadows and ornaments, in units.</summary>
    public Vector2 size => new Vector2(picture.Area.Width, picture.Area.Height) / picture.PixelsPerUnit;

    /// <summary>As it is shown without a scale, its pivot at 0,0, shadows and ornaments included.</summary>
    public Rectangle bounds { get; private set; }

    /// <summary>In the texture, shadows and ornaments included.</summary>
    public PixelArea area { get; private set; }

    internal void Replace(Texture newTexture, Picture newPicture)
    {
        (texture, picture) = (newTexture, newPicture);
        Measure();
    }

    private void Measure()
    {
        int bleed = picture.Bleed;
        area = new(picture.Area.X - bleed, picture.Area.Y - bleed, picture.Area.Width + 2 * bleed, picture.Area.Height + 2 * bleed);
        Vector2 pixels = new(picture.Area.Width, picture.Area.Height), around = new(bleed);
        bounds = new((-picture.Pivot * pixels - around) / picture.PixelsPerUnit, (pixels + 2 * around) / picture.PixelsPerUnit);
    }
}
