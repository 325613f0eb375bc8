/*
 * Takes only IGladiatorBattleConfig, so a plain IBattleConfig won't compile here.
 */
namespace Viruzurive.Metagame.BattleSetup;

public interface IGladiatorRegimeStarter
{
    void StartGladiatorRegime(IGladiatorBattleConfig battleConfig);
}
