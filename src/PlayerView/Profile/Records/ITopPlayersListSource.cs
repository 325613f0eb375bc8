/*
 * Gets a table's rows by its id; the callback is optional.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public interface ITopPlayersListSource
{
    void GetPlayersFrom(string tableId, TopPlayersListLoadedDelegate? loadedCallback);
}
