/*
 * Loads the settings view and fills in what stays the same between openings. The user id must be
 * available, while the screen may be missing, in which case the view hides its full-screen switch.
 */
using Viruzurive.Engine.Screens;
using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Settings;

public interface ISettingsViewLoader
{
    void LoadView(Action<ISettingsView?> loadedCallback);
}

public sealed class SettingsViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ISettingsView>(location, servicesProvider, GameData.Metagame),
        ISettingsViewLoader
{
    protected override void Prepare(ISettingsView view)
    {
        view.SetUserID(servicesProvider.Require<IGameServerUserIdProvider>().gameServerUserId);
        view.SetScreen(servicesProvider.Get<Screen>());
    }
}
