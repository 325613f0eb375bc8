namespace Viruzurive.Core.Device;

/// <summary>Runs step routines for those who are no scene components.</summary>
public interface ICoroutineStarter
{
    /// <param name="endCallback">Called after the routine's end.</param>
    void StartCoroutine(IEnumerator routine, Action? endCallback);
}
