using System.Globalization;

namespace Viruzurive.Engine.Sound;

/// <summary>
/// Writes down when each sound begins, beside a recording of the whole mix: so whoever has no ears at hand can measure what stood out
/// and what drowned.
/// </summary>
internal sealed class WrittenDevice : IAudioDevice
{
    private readonly IAudioDevice device;
    private readonly StreamWriter file;
    private readonly double start;

    public WrittenDevice(IAudioDevice device, string path)
    {
        this.device = device;
        file = new(path) { AutoFlush = true };
        start = device.now;
    }

    public double now => device.now;

    public IVoice Play(AudioClip clip, AudioChannel channel, float volume, float pitch, bool loops, float after)
    {
        file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{now - start + after:0.000} {clip.name}"));
        return device.Play(clip, channel, volume, pitch, loops, after);
    }

    public void Update() => device.Update();

    public void Dispose()
    {
        device.Dispose();
        file.Dispose();
    }
}
