using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows;

/// <summary>
/// Marks a window that has a title on a ribbon. The lower of two such ribbons is hidden, since they would be hard to read above each other.
/// </summary>
public sealed class WindowTitle : ComponentUnderProfiler
{
    public required SceneObject ribbon { get; init; }

    /// <summary>
    /// Whether the titles of windows below this one are hidden. A window that lies beside the others leaves them their titles.
    /// </summary>
    public bool isAlone { get; set; } = true;

    internal static WindowTitle? Of(IWidget widget) => (widget as Widget)?.Find<WindowTitle>();
}
