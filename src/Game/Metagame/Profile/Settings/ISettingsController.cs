/*
 * Shows the settings; other screens, such as the languages one, use it to return there.
 */
namespace Viruzurive.Game.Metagame.Profile.Settings;

public interface ISettingsController
{
    void Show();
}
