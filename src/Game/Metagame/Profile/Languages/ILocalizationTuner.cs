/*
 * Reads and switches the localization language, with the same two members as ILanguagesModel.
 */
namespace Viruzurive.Game.Metagame.Profile.Languages;

public interface ILocalizationTuner
{
    string currentLanguage { get; }
    void ChangeLanguage(string language);
}
