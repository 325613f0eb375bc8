/*
 * Lets LanguagesController read and change the language without knowing its source.
 */
namespace Viruzurive.PlayerView.Profile.Languages;

public interface ILanguagesModel
{
    string currentLanguage { get; }
    void ChangeLanguage(string language);
}
