/*
 * Names the language in use and switches to another, both by string.
 */
namespace Viruzurive.Game.Metagame.Profile.Languages;

public interface ILanguagesModel
{
    string currentLanguage { get; }
    void ChangeLanguage(string language);
}
