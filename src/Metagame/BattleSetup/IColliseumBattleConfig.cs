/*
 * Adds an event id to what a battle configuration holds.
 */
namespace Viruzurive.Metagame.BattleSetup;

public interface IColliseumBattleConfig : IBattleConfig
{
    string eventId { get; }
}
