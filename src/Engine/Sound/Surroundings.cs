using Viruzurive.Common.Chance;

namespace Viruzurive.Engine.Sound;

/// <summary>
/// The background sounds of a place: one recording goes round beneath music and effects, and now and then somebody passes.
/// </summary>
public sealed class Surroundings(SoundLibrary library, IAudioDevice device, SoundGroups groups, RandomGenerator chance)
{
    private const float FadeSeconds = 2;
    private const float SoonestSeconds = 20;
    private const float LatestSeconds = 90;

    private IVoice? voice;
    private IReadOnlyList<string> passers = [];
    private double nextPasser;

    public string? place { get; private set; }

    /// <param name="next">The place's name. Null, or a place that nobody has recorded, is silent.</param>
    public void Enter(string? next)
    {
        if (next == place)
            return;
        voice?.Stop(FadeSeconds);
        (place, voice, passers) = (next, null, []);
        if (next is null || !library.table.places.TryGetValue(next, out PlaceSource? source))
            return;
        if (library.FindSurroundings(source.clip) is { } clip)
            voice = device.Play(clip, groups.channel, source.volume, loops: true);
        passers = source.passers ?? [];
        AwaitPasser();
    }

    internal void Update()
    {
        if (passers.Count == 0 || device.now < nextPasser)
            return;
        groups.Play(passers[chance.Get(0, passers.Count)]);
        AwaitPasser();
    }

    private void AwaitPasser() => nextPasser = device.now + chance.Get(SoonestSeconds, LatestSeconds);
}
