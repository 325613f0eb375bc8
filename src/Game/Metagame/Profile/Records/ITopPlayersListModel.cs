/*
 * Fetches the top players by regime id; unlike in IRegimeTopPlayersList, the callback is required.
 */
namespace Viruzurive.Game.Metagame.Profile.Records;

public interface ITopPlayersListModel
{
    void GetPlayersDataFor(string regimeId, TopPlayersListLoadedDelegate loadedCallback);
}
