/*
 * Starts a regime only from a configuration with an event id.
 */
namespace Viruzurive.Metagame.BattleSetup;

public interface IColliseumRegimeStarter
{
    void StartColiseumRegime(IColliseumBattleConfig battleConfig);
}
