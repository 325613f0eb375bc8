
/*
 * Starts a coliseum battle from a config that carries an event id.
 */
namespace Viruzurive.Game.Metagame.BattleSetup;

public interface IColliseumRegimeStarter
{
    void StartColiseumRegime(IColliseumBattleConfig battleConfig);
}
