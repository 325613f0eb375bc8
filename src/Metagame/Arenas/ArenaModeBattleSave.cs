/*
 * Adds the arena event's id to a battle save, so that the run's event can be found again.
 */
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Metagame.Arenas;

public class ArenaModeBattleSave(BattleRegime battleRegime, string eventId) : BattleSave(battleRegime)
{
    public string eventId { get; } = eventId;
}
