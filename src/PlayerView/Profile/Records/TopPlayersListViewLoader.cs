namespace Viruzurive.PlayerView.Profile.Records;

public sealed class TopPlayersListViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ITopPlayersListView>(location, servicesProvider, GameData.CityBuilder),
        ITopPlayersListViewLoader;
