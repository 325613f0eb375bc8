using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows;

/// <summary>
/// Belongs to a window with a title on a ribbon. Two ribbons above each other would be hard to read, so the lower one goes.
/// </summary>
public sealed class WindowTitle : ComponentUnderProfiler
{
    public required SceneObject ribbon { get; init; }

    internal static WindowTitle? Of(IWidget widget) => (widget as Widget)?.Find<WindowTitle>();
}
