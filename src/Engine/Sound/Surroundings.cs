namespace Viruzurive.Engine.Sound;

/// <summary>What a place sounds like while nothing happens there. It goes round beneath music and effects.</summary>
public sealed class Surroundings(SoundLibrary library, IAudioDevice device, AudioChannel channel)
{
    private const float FadeSeconds = 2;

    private IVoice? voice;

    public string? place { get; private set; }

    /// <param name="next">None, or one that nobody has recorded, is silent.</param>
    public void Enter(string? next)
    {
        if (next == place)
            return;
        voice?.Stop(FadeSeconds);
        place = next;
        voice =
            next is not null
            && library.table.places.TryGetValue(next, out SongSource? source)
            && library.FindSurroundings(source.clip) is { } clip
                ? device.Play(clip, channel, source.volume, source.pitch, loops: true)
                : null;
    }
}
