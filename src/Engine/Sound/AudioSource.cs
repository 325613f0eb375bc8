namespace Viruzurive.Engine.Sound;

/// <summary>Plays clips for one owner: one main clip, which the next one replaces, and any number of short ones above it.</summary>
public sealed class AudioSource(IAudioDevice device, AudioChannel channel)
{
    private IVoice? voice;

    public AudioClip? clip { get; set; }
    public float volume { get; set; } = 1;
    public bool isPlaying => voice is { ended: false };

    public void Play()
    {
        Stop();
        if (clip is not null)
            voice = device.Play(clip, channel, volume);
    }

    public void PlayOneShot(AudioClip passing) => device.Play(passing, channel, volume);

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }
}
