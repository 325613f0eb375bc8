/*
 * Passes the language through to the localization tuner and keeps no copy, so currentLanguage
 * gives what the tuner reports at that moment.
 */
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Profile.Languages;

public interface ILanguagesModel
{
    string currentLanguage { get; }
    void ChangeLanguage(string language);
}

public sealed class LanguagesModel(ILocalizationTuner localizationTuner) : ObjectUnderProfiler, ILanguagesModel
{
    public string currentLanguage => localizationTuner.currentLanguage;

    public void ChangeLanguage(string language) => localizationTuner.ChangeLanguage(language);
}
