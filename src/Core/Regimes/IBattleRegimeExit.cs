namespace Viruzurive.Core.Regimes;

public interface IBattleRegimeExit
{
    /// <summary>The battle has ended; the player goes on there.</summary>
    void EnterRegime(GameRegime regime);
}
