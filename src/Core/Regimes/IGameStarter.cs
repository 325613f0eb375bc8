namespace Viruzurive.Core.Regimes;

public interface IGameStarter
{
    /// <summary>Gets the regime that is being left, before its data are cleared.</summary>
    event Action<GameRegime> OnRegimeExited;
    event Action OnGameReloaded;
    event Action OnGameExit;

    /// <summary>Whether the curtain is falling because the player leaves the regime. What began there now would open where he arrives.</summary>
    bool isLeaving { get; }

    /// <summary>Loads everything anew from the stored profile.</summary>
    void ReloadGame(GameRegime startRegime);
    void LeaveGame();
}
