using Viruzurive.Common.Chance;

namespace Viruzurive.Engine.Sound;

/// <summary>One named sound with its variations, and all of it that sounds just now.</summary>
internal sealed class SoundGroup(
    SoundGroupSource source,
    IReadOnlyList<AudioClip> clips,
    IAudioDevice device,
    AudioChannel channel,
    RandomGenerator chance
)
{
    private const float TogetherSeconds = 0.03f;
    private const float ApartSeconds = 0.045f;
    private const float EachQuieter = 0.5f;

    private readonly List<IVoice> playing = [];
    private int last = -1;
    private double firstStart = double.NegativeInfinity;
    private int together;

    public SoundGroupSource source { get; } = source;

    /// <param name="share">How loud to play it, as a share of the group's own volume.</param>
    public IVoice Play(float share = 1)
    {
        playing.RemoveAll(static voice => voice.ended);
        (firstStart, together) = device.now < firstStart + TogetherSeconds ? (firstStart, together + 1) : (device.now, 0);
        // A spell that hits six at once should sound fuller, not six times as loud. Like recordings that begin in the same instant add up
        // in step, so each further one comes a little later and is softer.
        IVoice voice = device.Play(
            Choose(),
            channel,
            source.volume * share * MathF.Pow(EachQuieter, together),
            1 + chance.Get(-source.pitchSpread, source.pitchSpread),
            after: ApartSeconds * together
        );
        playing.Add(voice);
        return voice;
    }

    public void StopAll(float fadeSeconds)
    {
        foreach (IVoice voice in playing)
            voice.Stop(fadeSeconds);
        playing.Clear();
    }

    private AudioClip Choose()
    {
        if (clips.Count == 1)
            return clips[0];
        int next = last < 0 ? chance.Get(0, clips.Count) : (last + chance.Get(1, clips.Count)) % clips.Count;
        return clips[last = next];
    }
}
