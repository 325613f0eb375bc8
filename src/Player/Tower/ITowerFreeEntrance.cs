namespace Viruzurive.Player.Tower;

/// <summary>The free entrance to the tower, which the player has once a week.</summary>
public interface ITowerFreeEntrance
{
    event Action OnUnlocked;
    event Action OnClosed;

    bool unlocked { get; }
    int nextUnlockTime { get; }

    /// <summary>Uses up the free entrance.</summary>
    void Close();
}
