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
            // What was hidden may have changed unseen.
            if (opacity <= 0 && value > 0 && isAwake)
                world.canvases.MarkLayout();
            opacity = value;
        }
    }

    public bool interactable { get; set; } = true;

    /// <summary>Without it the pointer reaches what lies behind.</summary>
    public bool blocksPointer { get; set; } = true;

    /// <summary>Half transparent, or grown by an animation, it is shown as one picture: piece by piece, the lower ones would shine through and blur.</summary>
    public bool fadesAsOne { get; set; }

    /// <summary>Some group, at this place or above it, lets nothing be seen.</summary>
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
