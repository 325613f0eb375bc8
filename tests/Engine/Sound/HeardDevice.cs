using Viruzurive.Engine.Sound;

namespace Viruzurive.Tests.Engine.Sound;

/// <summary>A silent device on a clock that the test sets, which writes down what it is asked to play.</summary>
internal sealed class HeardDevice : IAudioDevice
{
    private readonly SilentDevice silence;

    public HeardDevice() => silence = new(() => now);

    public double now { get; set; }
    public List<(string Clip, float Volume)> heard { get; } = [];

    public IVoice Play(AudioClip clip, AudioChannel channel, float volume, float pitch, bool loops)
    {
        heard.Add((clip.name, volume));
        return silence.Play(clip, channel, volume, pitch, loops);
    }

    public void Update() { }

    public void Dispose() { }
}
