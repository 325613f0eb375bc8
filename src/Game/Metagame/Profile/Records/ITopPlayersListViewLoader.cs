/*
 * Delivers the top players view through a callback, which must be ready for null.
 */
namespace Viruzurive.Game.Metagame.Profile.Records;

public interface ITopPlayersListViewLoader
{
    void LoadView(Action<ITopPlayersListView?> loadedCallback);
}
