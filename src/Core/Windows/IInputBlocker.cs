namespace Viruzurive.Core.Windows;

/// <summary>Keeps every touch away while the game plays something by itself. It doesn't count: one unlock ends all locks.</summary>
public interface IInputBlocker
{
    void LockInput();
    void UnlockInput();
}
