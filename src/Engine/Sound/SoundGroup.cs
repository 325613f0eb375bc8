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
    private const float EachQuieter = 0.7f;

    private readonly List<IVoice> playing = [];
    private int last = -1;

    public IVoice Play()
    {
        playing.RemoveAll(voice => voice.ended);
        IVoice voice = device.Play(Choose(), channel, source.volume * Room(), 1 + chance.Get(-source.pitchSpread, source.pitchSpread));
        playing.Add(voice);
        return voice;
    }

    public void StopAll()
    {
        foreach (IVoice voice in playing)
            voice.Stop();
        playing.Clear();
    }

    private AudioClip Choose()
    {
        if (clips.Count == 1)
            return clips[0];
        int next = last < 0 ? chance.Get(0, clips.Count) : (last + chance.Get(1, clips.Count)) % clips.Count;
        return clips[last = next];
    }

    /// <summary>How loud one more voice may be: a spell that hits six at once should sound fuller, not six times as loud.</summary>
    private float Room()
    {
        float room = 1;
        foreach (IVoice voice in playing)
            if (voice.seconds < TogetherSeconds)
                room *= EachQuieter;
        return room;
    }
}
