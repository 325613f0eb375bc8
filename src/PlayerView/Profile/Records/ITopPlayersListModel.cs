/*
 * Gets a regime's rows by callback, with null on failure.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public interface ITopPlayersListModel
{
    void GetPlayersDataFor(string regimeId, TopPlayersListLoadedDelegate loadedCallback);
}
