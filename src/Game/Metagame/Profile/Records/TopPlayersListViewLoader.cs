/*
 * Loads the top players view through the shared ViewLoader, adding only the view's type and the
 * CityBuilder data scope.
 */
using Viruzurive.Game.Core.Assets;
using Viruzurive.Game.Core.Services;

namespace Viruzurive.Game.Metagame.Profile.Records;

public sealed class TopPlayersListViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ITopPlayersListView>(location, servicesProvider, GameData.CityBuilder), ITopPlayersListViewLoader;
