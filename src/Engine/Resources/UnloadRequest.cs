/*
 * Lets a routine wait until ResourceLibrary.UnloadUnused has gone through its sources.
 */
using Viruzurive.Common.Routines;

namespace Viruzurive.Engine.Resources;

public sealed class UnloadRequest : IRoutineHandle
{
    public bool ended { get; internal set; }
}
