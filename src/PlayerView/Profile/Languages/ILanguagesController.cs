using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Profile.Languages;

public interface ILanguagesController
{
    /// <param name="settingsController">The settings to which the player returns if he chose no other language.</param>
    void Activate(ISettingsController? settingsController);
}
