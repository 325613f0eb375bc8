using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Pointers;

/// <summary>What lies topmost under a point of the screen.</summary>
/// <param name="isInterface">Whether the object lies on a canvas, not in the world behind it.</param>
/// <param name="isOpen">Whether the object can be used; otherwise it only hides from the pointer what lies below.</param>
public readonly record struct Hit(SceneObject? target, bool isInterface, bool isOpen)
{
    /// <summary>The object that gets the pointer's events, if any.</summary>
    internal SceneObject? Receiver => isOpen ? target : null;
}
