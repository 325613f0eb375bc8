using Viruzurive.Engine.Sound;

namespace Viruzurive.Tests.Engine.Sound;

/// <summary>A silent device which writes down what it is asked to play.</summary>
/// <param name="clock">Without one the test sets the time.</param>
internal sealed class HeardDevice(Func<double>? clock = null) : IAudioDevice
{
    private SilentDevice? silence;

    public double now
    {
        get => clock?.Invoke() ?? field;
        set;
    }

    public List<(string Clip, float Volume)> heard { get; } = [];

    public IVoice Play(AudioClip clip, AudioChannel channel, float volume, float pitch, bool loops, float after)
    {
        heard.Add((clip.name, volume));
        silence ??= new(() => now);
        return silence.Play(clip, channel, volume, pitch, loops, after);
    }

    public void Update() { }

    public void Dispose() { }
}
