namespace Viruzurive.Engine.Sound;

/// <summary>Plays sounds, or at least lets the time pass that they would take.</summary>
public interface IAudioDevice : IDisposable
{
    /// <summary>The device's own time: seconds since some fixed moment.</summary>
    double now { get; }

    /// <param name="volume">The volume; 1 is as recorded.</param>
    /// <param name="pitch">The factor by which the clip is played faster and higher.</param>
    /// <param name="after">The seconds until the clip begins.</param>
    IVoice Play(AudioClip clip, AudioChannel channel, float volume = 1, float pitch = 1, bool loops = false, float after = 0);

    void Update();
}
