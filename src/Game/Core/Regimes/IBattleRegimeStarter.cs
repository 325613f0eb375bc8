/*
 * Starts the battle regime with the battle configuration it is given.
 */
using Viruzurive.Game.Metagame.BattleSetup;

namespace Viruzurive.Game.Core.Regimes;

public interface IBattleRegimeStarter
{
    void StartBattleRegime(IBattleConfig battleConfig);
}
