/*
 * Loads the question's view for ContinueOldGameRequest under the GameData.Common section.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

public sealed class ContinueGameRequestViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IContinueGameRequestView>(location, servicesProvider, GameData.Common);
