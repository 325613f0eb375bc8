namespace Viruzurive.Engine.Sound;

/// <summary>Where sounds are heard, or at least take their time.</summary>
public interface IAudioDevice : IDisposable
{
    /// <summary>Seconds since any moment.</summary>
    double now { get; }

    /// <param name="volume">1 as recorded.</param>
    /// <param name="pitch">So much faster and higher.</param>
    IVoice Play(AudioClip clip, AudioChannel channel, float volume = 1, float pitch = 1, bool loops = false);

    void Update();
}
