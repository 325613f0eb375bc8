namespace Viruzurive.Core.Regimes;

public interface IApplicationPausedEventHandler
{
    /// <summary>Raised with true when the player leaves the game for another program, and with false when they are back.</summary>
    event Action<bool> OnApplicationPaused;
}
