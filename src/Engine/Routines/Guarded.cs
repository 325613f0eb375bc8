using System.Collections;

namespace Viruzurive.Engine.Routines;

/// <summary>
/// A nested routine whose error doesn't end the one that yields it: <c>yield return new Guarded(operation.Perform(), error => failed =
/// error)</c>.
/// </summary>
public sealed class Guarded(IEnumerator routine, Action<Exception> onError)
{
    internal IEnumerator Routine => routine;
    internal Action<Exception> OnError => onError;
}
