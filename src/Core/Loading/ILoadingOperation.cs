namespace Viruzurive.Core.Loading;

/// <summary>
/// Loads one feature: its configuration, view templates, model, view and controller, and registers what others need of it.
/// </summary>
public interface ILoadingOperation
{
    /// <summary>The operation can't complete.</summary>
    event Action OnFailed;

    IEnumerator Perform();
}
