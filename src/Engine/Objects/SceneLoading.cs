using Viruzurive.Common.Routines;
using Viruzurive.Engine.Routines;

namespace Viruzurive.Engine.Objects;

/// <summary>A scene that is being loaded. A routine that yields it waits for it.</summary>
public sealed class SceneLoading : IRoutineHandle
{
    internal Routine? routine;

    public float progress { get; internal set; }
    public bool ended => routine is { ended: true };
}
