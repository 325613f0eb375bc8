using Viruzurive.Game.Metagame.Profile.Settings;

namespace Viruzurive.Game.Metagame.Profile.Languages;

public interface ILanguagesController
{
    /// <param name="settingsController">Where the player returns to when no other language was chosen.</param>
    void Activate(ISettingsController? settingsController);
}
