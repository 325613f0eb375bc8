/*
 * Hands the view to a callback, which must expect null.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public interface ITopPlayersListViewLoader
{
    void LoadView(Action<ITopPlayersListView?> loadedCallback);
}
