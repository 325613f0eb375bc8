namespace Viruzurive.Engine.Input;

/// <summary>
/// Which keys or buttons are down, for code that asks once a frame. A key that went down and up within one frame counts as pressed and
/// released in it, but not as held.
/// </summary>
public sealed class Pressed<T>
    where T : notnull
{
    private readonly HashSet<T> held = [];
    private readonly HashSet<T> down = [];
    private readonly HashSet<T> up = [];

    public bool IsHeld(T which) => held.Contains(which);

    public bool WentDown(T which) => down.Contains(which);

    public bool WentUp(T which) => up.Contains(which);

    internal void Begin()
    {
        down.Clear();
        up.Clear();
    }

    internal void Press(T which)
    {
        if (held.Add(which))
            down.Add(which);
    }

    internal void Release(T which)
    {
        if (held.Remove(which))
            up.Add(which);
    }
}
