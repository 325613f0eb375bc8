namespace Viruzurive.Core.Device;

public interface ILocalizationTuner
{
    string currentLanguage { get; }
    void ChangeLanguage(string language);

    /// <summary>Whether the game is being loaded anew only for another language: the player hasn't been away.</summary>
    bool isReloading { get; set; }
}
