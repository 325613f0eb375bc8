namespace Viruzurive.Engine.Sound;

/// <summary>
/// Plays nothing, but every sound ends when it should: for machines without a sound card, and for tests with a clock of their own.
/// </summary>
/// <param name="clock">Tells the time, in seconds since some fixed moment.</param>
public sealed class SilentDevice(Func<double> clock) : IAudioDevice
{
    public double now => clock();

    public IVoice Play(AudioClip clip, AudioChannel channel, float volume = 1, float pitch = 1, bool loops = false, float after = 0) =>
        new Voice(clock, pitch, loops ? float.PositiveInfinity : clip.lengthSeconds, after);

    public void Update() { }

    public void Dispose() { }

    private sealed class Voice(Func<double> now, float pitch, float endSeconds, float after) : IVoice
    {
        private readonly double start = now() + after;
        private double stop = double.PositiveInfinity;

        public float seconds => Math.Min(endSeconds, (float)((Math.Min(now(), stop) - start) * pitch));
        public bool ended => now() >= stop || seconds >= endSeconds;

        public void Stop(float fadeSeconds) => stop = Math.Min(stop, now() + fadeSeconds);
    }
}
