using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Windows.Elements;

/// <summary>Shows a share by the width of a sprite in the world.</summary>
public sealed class SpriteSlicedProgressBar : Component
{
    private Vector2 full;

    public float progress
    {
        set => Get<SpriteRenderer>().size = full with { X = full.X * Math.Clamp(value, 0, 1) };
    }

    protected override void Created()
    {
        SpriteRenderer sprite = Get<SpriteRenderer>();
        full = sprite.size ?? sprite.sprite?.size ?? Vector2.Zero;
    }
}
