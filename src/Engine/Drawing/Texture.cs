using System.Numerics;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Drawing;

/// <summary>
/// Pixels that the driver holds. Whoever makes one has it; others who need it for longer share it, and each releases it once.
/// The last one frees the memory.
/// </summary>
public sealed class Texture : IReleasable
{
    private readonly Vector2 pixel;
    private int users = 1;

    /// <param name="pixel">Its share of the driver's texture, which may be larger than what it shows.</param>
    internal Texture(Textures home, uint id, int width, int height, Vector2 pixel)
    {
        Home = home;
        (Id, this.width, this.height) = (id, width, height);
        this.pixel = pixel;
    }

    public int width { get; }
    public int height { get; }
    public bool isReleased => users == 0;

    /// <summary>Was made to be drawn into.</summary>
    public bool isTarget => Target != 0;

    internal Textures Home { get; }
    internal uint Id { get; }
    internal uint Target { get; set; }

    /// <summary>Drawn pixel for pixel, without filtering, as long as it stands upright.</summary>
    internal bool IsSharp => Reading == Reading.Sharp;

    internal Reading Reading { get; init; }

    /// <summary>Whatever was drawn into a texture stands the other way up than a sheet.</summary>
    /// <param name="inset">So many pixels less at each side.</param>
    internal Patch Cut(PixelArea area, bool isMixed, Vector2 inset = default)
    {
        Vector2 upperLeft = (new Vector2(area.X, area.Y) + inset) * pixel, lowerRight = (new Vector2(area.X + area.Width, area.Y + area.Height) - inset) * pixel;
        float highest = height * pixel.Y;
        (float bottom, float top) = isTarget ? (highest - lowerRight.Y, highest - upperLeft.Y) : (lowerRight.Y, upperLeft.Y);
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
        if (--users == 0) Home.Drop(this);
    }
}
