/*
 * Delivers the settings view through a callback, which must be ready for null.
 */
namespace Viruzurive.Game.Metagame.Profile.Settings;

public interface ISettingsViewLoader
{
    void LoadView(Action<ISettingsView?> loadedCallback);
}
