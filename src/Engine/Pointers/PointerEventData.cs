using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Pointers;

/// <summary>
/// What a handler is told about a mouse button or a finger. There is one for each, which lives as long as the pointer: who needs it later
/// takes a <see cref="Copy"/>.
/// </summary>
public sealed class PointerEventData
{
    internal PointerEventData(int pointerId)
    {
        this.pointerId = pointerId;
    }

    /// <summary>The number of the button or finger: negative for the mouse's buttons, 0 and up for fingers.</summary>
    public int pointerId { get; }
    public bool isPrimary => pointerId is Pointer.Left or >= 0;

    /// <summary>Where the pointer is, in pixels of the screen, which are the interface's world.</summary>
    public Vector2 position { get; internal set; }

    /// <summary>How far the pointer has moved since the event before.</summary>
    public Vector2 delta { get; internal set; }
    public Vector2 pressPosition { get; internal set; }

    /// <summary>How many notches the wheel was turned, positive away from the player.</summary>
    public Vector2 scrollDelta { get; internal set; }

    /// <summary>The topmost thing under the pointer.</summary>
    public SceneObject? hovered { get; internal set; }

    /// <summary>The object that got the press, and gets the release.</summary>
    public SceneObject? pressed { get; internal set; }

    /// <summary>The object that gets the drag that goes on.</summary>
    public SceneObject? dragged { get; internal set; }
    public bool dragging { get; internal set; }

    /// <summary>Whether this press, or the click that it makes, is the second half of a double click.</summary>
    public bool isSecondHalf { get; internal set; }

    /// <summary>Whether some handler has acted on this event, for those who hear of it after that one.</summary>
    public bool used { get; private set; }

    public void Use() => used = true;

    /// <summary>The event as it is now, for whoever needs it later.</summary>
    public PointerEventData Copy() => (PointerEventData)MemberwiseClone();

    internal SceneObject? Clickable { get; set; }
    internal bool IsDown { get; set; }

    /// <summary>Whether the press may become a drag, but no click.</summary>
    internal bool OnlyDrags { get; set; }

    internal void Renew() => used = false;
}
