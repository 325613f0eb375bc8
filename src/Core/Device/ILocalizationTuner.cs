/*
 * Reports and changes the game's language; UserGeoLocation falls back on currentLanguage.
 */
namespace Viruzurive.Core.Device;

public interface ILocalizationTuner
{
    string currentLanguage { get; }
    void ChangeLanguage(string language);
}
