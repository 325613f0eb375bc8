using System.Diagnostics.CodeAnalysis;

namespace Viruzurive.Engine.Objects;

/// <summary>A kept reference to a destroyed object is as good as none: ask with these instead of comparing with null.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? sceneObject) => sceneObject is { isDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { isDestroyed: false };
}
