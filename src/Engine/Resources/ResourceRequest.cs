using Viruzurive.Common.Routines;

namespace Viruzurive.Engine.Resources;

/// <summary>A resource that is being loaded. A step routine may wait for it.</summary>
public sealed class ResourceRequest<T> : IRoutineHandle
    where T : class
{
    public bool ended { get; private set; }
    public float progress => ended ? 1 : 0;

    /// <summary>The loaded resource; null when there is none of that name.</summary>
    public T? result { get; private set; }

    internal void End(T? loaded) => (result, ended) = (loaded, true);
}
