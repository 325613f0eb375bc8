using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas;

/// <summary>Fades, hides and switches off all that lies below it.</summary>
public sealed class CanvasGroup : Component, IFadable
{
    private float opacity = 1;

    public float alpha
    {
        get => opacity;
        set
        {
            // The content may have changed while it was hidden, so it is laid out again.
            if (opacity <= 0 && value > 0 && isAwake)
                world.canvases.MarkLayout();
            opacity = value;
        }
    }

    public bool interactable { get; set; } = true;

    /// <summary>Whether the group stops the pointer. Otherwise the pointer reaches what lies behind.</summary>
    public bool blocksPointer { get; set; } = true;

    /// <summary>
    /// Whether the group is drawn as one picture while it is half transparent or scaled. Drawn piece by piece, lower parts would shine
    /// through and blur.
    /// </summary>
    public bool fadesAsOne { get; set; }

    /// <summary>Whether a group at this place or above it is fully transparent.</summary>
    public static bool Hides(Transform? place)
    {
        for (; place is not null; place = place.parent)
            if (place.sceneObject.Find<CanvasGroup>() is { alpha: <= 0 })
                return true;
        return false;
    }

    protected override void Enabled() => world.canvases.Groups.Add(this);

    protected override void Disabled() => world.canvases.Groups.Remove(this);
}
