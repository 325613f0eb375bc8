namespace Viruzurive.Common.Routines;

/// <summary>A routine that the frame loop runs. Yielded by another one, it is waited for.</summary>
public interface IRoutineHandle
{
    bool ended { get; }
}
