/*
 * Starts the coliseum regime with the battle configuration it is given.
 */
using Viruzurive.Game.Metagame.BattleSetup;

namespace Viruzurive.Game.Core.Regimes;

public interface IColliseumRegimeStarter
{
    void StartColiseumRegime(IColliseumBattleConfig battleConfig);
}
