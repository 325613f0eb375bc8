namespace Viruzurive.Core.Windows;

/// <summary>Keeps every touch away while the game plays something by itself. It doesn't count: one unlock ends all locks.</summary>
public interface IInputBlocker
{
    void LockInput();

    /// <param name="clicked">Called for each click meanwhile, such as that of a player who has seen enough.</param>
    void LockInput(Action clicked) => LockInput();
    void UnlockInput();
}
