/*
 * Lets a caller start a battle regime from any IBattleConfig.
 */
namespace Viruzurive.Metagame.BattleSetup;

public interface IBattleRegimeStarter
{
    void StartBattleRegime(IBattleConfig battleConfig);
}
