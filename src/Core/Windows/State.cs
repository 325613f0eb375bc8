namespace Viruzurive.Core.Windows;

public enum State
{
    Opened = 0,

    /// <summary>On its way to being open or closed.</summary>
    Animated = 1,
    Closed = 2,
}
