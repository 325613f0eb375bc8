using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>
/// A picture that can be drawn. It stays one object for its whole life: when pictures are baked anew for another size of the screen,
/// its content changes in place, and nobody who shows it has to be told.
/// </summary>
public sealed class Sprite
{
    private readonly SpriteAtlas atlas;
    private Picture drawn;
    private bool isShown;

    internal Sprite(SpriteAtlas atlas, Picture picture)
    {
        (this.atlas, drawn) = (atlas, picture);
        Measure();
    }

    public string name => drawn.Name;

    /// <summary>The point that is placed, as shares of the size from its lower left corner.</summary>
    public Vector2 pivot => drawn.Pivot;

    /// <summary>Without shadows and ornaments, in units.</summary>
    public Vector2 size => new Vector2(drawn.Area.Width, drawn.Area.Height) / drawn.PixelsPerUnit;

    /// <summary>As it is shown without a scale, its pivot at 0,0, shadows and ornaments included.</summary>
    public Rectangle bounds { get; private set; }

    /// <summary>
    /// The texture, for drawing now: reading this brings the picture into the driver's memory. Code that only measures leaves it alone.
    /// </summary>
    public Texture texture
    {
        get
        {
            Show();
            return atlas.Texture!;
        }
    }

    /// <summary>As it lies in the texture.</summary>
    public Picture picture
    {
        get
        {
            Show();
            return drawn;
        }
    }

    /// <summary>In the texture, shadows and ornaments included.</summary>
    public PixelArea area => picture.Cell;

    internal void Replace(Picture newPicture)
    {
        (drawn, isShown) = (newPicture, false);
        Measure();
    }

    /// <summary>Called when the picture has left the driver's memory.</summary>
    internal void Hide() => isShown = false;

    private void Show()
    {
        atlas.Draw();
        if (isShown)
            return;
        PixelArea place = atlas.Show(this);
        drawn = drawn with { Area = drawn.Area with { X = place.X + drawn.Bleed, Y = place.Y + drawn.Bleed } };
        isShown = true;
    }

    private void Measure()
    {
        Vector2 pixels = new(drawn.Area.Width, drawn.Area.Height),
            around = new(drawn.Bleed);
        bounds = new((-drawn.Pivot * pixels - around) / drawn.PixelsPerUnit, (pixels + 2 * around) / drawn.PixelsPerUnit);
    }
}
