
/*
 * Takes gladiator configs only, where IBattleRegimeStarter accepts those of any battle.
 */
namespace Viruzurive.Game.Metagame.BattleSetup;

public interface IGladiatorRegimeStarter
{
    void StartGladiatorRegime(IGladiatorBattleConfig battleConfig);
}
