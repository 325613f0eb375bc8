/*
 * Reads and sets the language on the text table itself, which is the only place it is kept.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Profile.Languages;

public sealed class LocalizationTuner(ITextTable texts) : ObjectUnderProfiler, ILocalizationTuner
{
    public string currentLanguage => texts.language;

    public void ChangeLanguage(string language) => texts.language = language;
}
