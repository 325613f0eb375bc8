/*
 * Fetches players by table id rather than regime id; the callback may be null.
 */
namespace Viruzurive.Game.Metagame.Profile.Records;

public interface ITopPlayersListSource
{
    void GetPlayersFrom(string tableId, TopPlayersListLoadedDelegate? loadedCallback);
}
