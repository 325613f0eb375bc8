/*
 * Starts the gladiator regime with the battle configuration it is given.
 */
using Viruzurive.Game.Metagame.BattleSetup;

namespace Viruzurive.Game.Core.Regimes;

public interface IGladiatorRegimeStarter
{
    void StartGladiatorRegime(IGladiatorBattleConfig battleConfig);
}
