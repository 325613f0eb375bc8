using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Profile.Languages;

public interface ILanguagesController
{
    /// <param name="settingsController">Where the player returns to when no other language was chosen.</param>
    void Activate(ISettingsController? settingsController);
}
