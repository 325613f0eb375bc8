namespace Viruzurive.Core.Windows;

public enum State
{
    Opened = 0,

    /// <summary>The widget is opening or closing.</summary>
    Animated = 1,
    Closed = 2,
}
