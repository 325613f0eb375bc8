/*
 * Loads the view of best players from a given location; the base ViewLoader does the work, with
 * GameData.CityBuilder.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public interface ITopPlayersListViewLoader
{
    void LoadView(Action<ITopPlayersListView?> loadedCallback);
}

public sealed class TopPlayersListViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ITopPlayersListView>(location, servicesProvider, GameData.CityBuilder),
        ITopPlayersListViewLoader;
