namespace Viruzurive.Engine.Objects;

/// <summary>The moments in a component's life at which the engine calls it.</summary>
internal enum Hook
{
    Created,
    Enabled,
    FirstFrame,
    Frame,
    LateFrame,
    Disabled,
    Destroyed,
    Paused,
    Resumed,
}
