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
    private readonly Textures home;
    private readonly Vector2 pixel;
    private int users = 1;

    internal Texture(Textures home, uint id, int width, int height, uint target = 0)
    {
        this.home = home;
        (Id, this.width, this.height, Target) = (id, width, height, target);
        pixel = new(1f / width, 1f / height);
    }

    public int width { get; }
    public int height { get; }
    public bool isReleased => users == 0;

    /// <summary>Was made to be drawn into.</summary>
    public bool isTarget => Target != 0;

    internal uint Id { get; }
    internal uint Target { get; }

    /// <summary>Drawn pixel for pixel, without filtering.</summary>
    internal bool IsSharp { get; init; }

    /// <summary>The lower left and the upper right corner of an area, as the shaders count. Whatever was drawn here stands the other way up than a sheet.</summary>
    internal (Vector2 Lower, Vector2 Upper) Uv(PixelArea area)
    {
        float left = area.X * pixel.X, right = (area.X + area.Width) * pixel.X, top = area.Y * pixel.Y, bottom = (area.Y + area.Height) * pixel.Y;
        return isTarget ? (new(left, 1 - bottom), new(right, 1 - top)) : (new(left, bottom), new(right, top));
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
        if (--users == 0) home.Drop(this);
    }
}
