/*
 * Turns the player's volumes into on and off, and switches between them. Nothing is stored here:
 * each status is worked out from the audio player's current volume.
 */
namespace Viruzurive.Core.Audio;

public interface IMusicSettingsModel
{
    /// <summary>1 when music is heard, else 0.</summary>
    int musicStatus { get; }
    int soundsStatus { get; }
    void ChangeMusicVolume();
    void ChangeSoundsVolume();
}

public class MusicSettingsModel(IAudioPlayer audioPlayer) : ObjectUnderProfiler, IMusicSettingsModel
{
    private const float Inaudible = .001f;

    public int musicStatus => Status(audioPlayer.musicVolume);
    public int soundsStatus => Status(audioPlayer.soundsVolume);

    /// <summary>
    /// At volume .4 the status is 1, so the volume becomes 0; the next call finds status 0 and sets
    /// 1.
    /// </summary>
    public void ChangeMusicVolume() => audioPlayer.ChangeMusicVolume(1 - musicStatus);

    public void ChangeSoundsVolume() => audioPlayer.ChangeSoundsVolume(1 - soundsStatus);

    private static int Status(float volume) => Math.Abs(volume) >= Inaudible ? 1 : 0;
}
