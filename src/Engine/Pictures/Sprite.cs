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

    /// <summary>The point of the picture that is placed, as shares of its size from its lower left corner.</summary>
    public Vector2 pivot => drawn.Pivot;

    /// <summary>The picture's size in units, without shadows and ornaments.</summary>
    public Vector2 size => new Vector2(drawn.Area.Width, drawn.Area.Height) / drawn.PixelsPerUnit;

    /// <summary>The area that the picture covers without a scale, its pivot at 0,0, shadows and ornaments included.</summary>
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

    /// <summary>The picture as it lies in the texture.</summary>
    public Picture picture
    {
        get
        {
            Show();
            return drawn;
        }
    }

    /// <summary>The picture's area in the texture, shadows and ornaments included.</summary>
    public PixelArea area => picture.Cell;

    /// <summary>Takes all pictures of this one's sheet out of the driver's memory now, since none of them will be drawn for a while.</summary>
    internal void Leave() => atlas.Leave();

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
