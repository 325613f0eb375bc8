namespace Viruzurive.Player.Tower;

/// <summary>Once a week nobody pays at the tower's door.</summary>
public interface ITowerFreeEntrance
{
    event Action OnUnlocked;
    event Action OnClosed;

    bool unlocked { get; }
    int nextUnlockTime { get; }

    /// <summary>Somebody went in without paying.</summary>
    void Close();
}
