
/*
 * Starts a battle from its config alone, whatever kind of battle that describes.
 */
namespace Viruzurive.Game.Metagame.BattleSetup;

public interface IBattleRegimeStarter
{
    void StartBattleRegime(IBattleConfig battleConfig);
}
