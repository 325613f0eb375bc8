using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas;

/// <summary>A picture that lets nothing through: what lies wholly behind it isn't drawn.</summary>
public sealed class Cover : Component
{
    public required Image picture { get; init; }

    /// <summary>How far from its edges the picture may still be transparent.</summary>
    public float edge { get; init; }

    /// <summary>The opaque area in pixels; null while the picture is faded.</summary>
    internal Rectangle? Area
    {
        get
        {
            if (picture is not { enabled: true, alpha: >= 1, sprite: not null })
                return null;
            for (Transform? at = transform; at is not null; at = at.parent)
                if (at.sceneObject.Find<CanvasGroup>() is { enabled: true, alpha: < 1 })
                    return null;
            Matrix3x2 place = transform.localToWorld;
            return place is { M12: 0, M21: 0 } ? new Corners(sceneObject.rectangle.rect.Grown(-edge), place).Bounds : null;
        }
    }

    protected override void Enabled() => world.canvases.Covers.Add(this);

    protected override void Disabled() => world.canvases.Covers.Remove(this);
}
