namespace Viruzurive.Player.Storage;

public delegate void ProgressClearedDelegate();

public interface IProgressCleaner
{
    /// <param name="ignoreCollections">Sections to keep.</param>
    /// <param name="clearedCallback">Called once the profile is gone from the disk; the caller then loads the game anew.</param>
    void ClearProgress(string[]? ignoreCollections, ProgressClearedDelegate? clearedCallback);
}
