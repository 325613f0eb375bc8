/*
 * Lists the arena's events through their access providers, to be read and not added to.
 */
namespace Viruzurive.Game.Metagame.Arena;

public interface IArenaModeEventsRepository
{
    IEnumerable<IArenaEventAccessProvider> AllEvents { get; }
}
