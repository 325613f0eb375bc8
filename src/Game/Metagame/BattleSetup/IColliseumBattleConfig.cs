/*
 * A battle's config that also names the event by its id.
 */
namespace Viruzurive.Game.Metagame.BattleSetup;

public interface IColliseumBattleConfig : IBattleConfig
{
    string eventId { get; }
}
