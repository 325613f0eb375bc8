/*
 * Declares how the settings window is obtained: through a callback, which may receive null.
 */
namespace Viruzurive.PlayerView.Profile.Settings;

public interface ISettingsViewLoader
{
    void LoadView(Action<ISettingsView?> loadedCallback);
}
