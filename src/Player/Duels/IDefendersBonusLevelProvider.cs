namespace Viruzurive.Player.Duels;

public interface IDefendersBonusLevelProvider
{
    /// <summary>With the bonus, its old level and its new one.</summary>
    event Action<string, int, int>? OnLevelChanged;
    event Action<IDefendersBonusLevelProvider>? OnReleased;
}
