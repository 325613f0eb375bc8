namespace Viruzurive.Core.Regimes;

public interface IApplicationPausedEventHandler
{
    /// <summary>True when the player has left the game for something else, false when they are back.</summary>
    event Action<bool> OnApplicationPaused;
}
