/*
 * Loads the settings view in the metagame scope and fills in the user's id.
 */
using Viruzurive.Game.Metagame.Profile.Server;

namespace Viruzurive.Game.Metagame.Profile.Settings;

public sealed class SettingsViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ISettingsView>(location, servicesProvider, GameData.Metagame), ISettingsViewLoader
{
    /// <summary>
    /// The id is looked up when a view is prepared, so its provider may be registered after this
    /// loader is built.
    /// </summary>
    protected override void Prepare(ISettingsView view) => view.SetUserID(servicesProvider.Require<IGameServerUserIdProvider>().gameServerUserId);
}
