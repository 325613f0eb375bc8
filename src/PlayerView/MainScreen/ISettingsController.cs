/*
 * Opens the settings window when MetagameController reports a click on the settings button.
 */
namespace Viruzurive.PlayerView.MainScreen;

public interface ISettingsController
{
    void Show();
}
