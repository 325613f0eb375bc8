namespace Viruzurive.Core.Device;

public interface ILocalizationTuner
{
    string currentLanguage { get; }
    void ChangeLanguage(string language);

    /// <summary>The game is loaded anew for another language alone: the player hasn't been away.</summary>
    bool isReloading { get; set; }
}
