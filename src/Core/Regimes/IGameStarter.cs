namespace Viruzurive.Core.Regimes;

public interface IGameStarter
{
    /// <summary>Gets the regime that is being left, before its data are cleared.</summary>
    event Action<GameRegime> OnRegimeExited;
    event Action OnGameReloaded;
    event Action OnGameExit;

    /// <summary>Loads everything anew from the stored profile.</summary>
    void ReloadGame(GameRegime startRegime);
    void LeaveGame();
}
