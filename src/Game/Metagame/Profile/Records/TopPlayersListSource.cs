/*
 * Implements the source with an empty body: no players are fetched and the callback is not run.
 */
namespace Viruzurive.Game.Metagame.Profile.Records;

public sealed class TopPlayersListSource : ObjectUnderProfiler, ITopPlayersListSource
{
    public void GetPlayersFrom(string tableId, TopPlayersListLoadedDelegate? loadedCallback)
    {
    }
}
