using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Drawing;

/// <summary>
/// Pixels that the driver holds. Whoever creates a texture owns it; others who need it for longer share it, and each releases it once. The
/// last release frees the memory.
/// </summary>
public sealed class Texture : IReleasable
{
    private int users = 1;

    internal Texture(Textures home, int width, int height, Reading reading)
    {
        Home = home;
        (this.width, this.height) = (width, height);
        Reading = reading;
    }

    public int width { get; }
    public int height { get; internal set; }
    public bool isReleased => users == 0;

    /// <summary>Whether the texture was made to be drawn into.</summary>
    public bool isTarget => Target != 0;

    internal Textures Home { get; }

    /// <summary>The driver's number of this texture.</summary>
    internal uint Id { get; set; }

    /// <summary>The size of one pixel as a share of the driver's texture, which may be larger than what this one shows.</summary>
    internal Vector2 Pixel { get; set; }

    /// <summary>Called just before the driver draws with this texture, to bring the pixels that it still lacks.</summary>
    internal Action? Complete { get; init; }

    internal uint Target { get; set; }

    /// <summary>Whether the texture is drawn pixel for pixel, without filtering, as long as it stands upright.</summary>
    internal bool IsSharp => Reading == Reading.Sharp;

    internal Reading Reading { get; }

    /// <summary>
    /// A part of this texture as the driver counts it. A texture that was drawn into stands the other way up than one made from a sheet.
    /// </summary>
    /// <param name="inset">How many pixels to leave out at each side.</param>
    internal Patch Cut(PixelArea area, bool isMixed, Vector2 inset = default)
    {
        Vector2 upperLeft = new Vector2(area.X, area.Y) + inset,
            lowerRight = new Vector2(area.X + area.Width, area.Y + area.Height) - inset;
        (float bottom, float top) = isTarget ? (height - lowerRight.Y, height - upperLeft.Y) : (lowerRight.Y, upperLeft.Y);
        return new(new(upperLeft.X, bottom), new(lowerRight.X, top), isMixed && IsSharp);
    }

    public Texture Share()
    {
        ObjectDisposedException.ThrowIf(isReleased, this);
        users++;
        return this;
    }

    public void Release()
    {
        ObjectDisposedException.ThrowIf(isReleased, this);
        if (--users == 0)
            Home.Drop(this);
    }
}
