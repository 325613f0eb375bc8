namespace Viruzurive.Core.Loading;

/// <summary>The curtain that hides a quick change of the scene.</summary>
public interface IProgressFading
{
    /// <param name="shownCallback">Called once the curtain is shut.</param>
    void Show(Action? shownCallback);
    void Hide();
}
