using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Pointers;

/// <summary>What lies topmost under a point of the screen.</summary>
/// <param name="isInterface">On a canvas, not in the world behind it.</param>
/// <param name="isOpen">It can be used; else it only hides from the pointer what lies below.</param>
public readonly record struct Hit(SceneObject? target, bool isInterface, bool isOpen)
{
    /// <summary>The object that gets the pointer's events, if any.</summary>
    internal SceneObject? Receiver => isOpen ? target : null;
}
