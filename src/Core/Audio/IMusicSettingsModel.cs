namespace Viruzurive.Core.Audio;

public interface IMusicSettingsModel
{
    /// <summary>1 when music is heard, else 0.</summary>
    int musicStatus { get; }
    int soundsStatus { get; }
    void ChangeMusicVolume();
    void ChangeSoundsVolume();
}
