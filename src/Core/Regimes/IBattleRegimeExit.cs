namespace Viruzurive.Core.Regimes;

public interface IBattleRegimeExit
{
    /// <summary>Leaves a battle that has ended; the player goes on in the given regime.</summary>
    void EnterRegime(GameRegime regime);
}
