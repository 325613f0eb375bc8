using Viruzurive.Common.Logging;

namespace Viruzurive.Engine.Sound;

/// <summary>Plays the songs of one list after another. Whatever gives way to something else fades beneath it.</summary>
public sealed class PlaylistController
{
    private const float FadeSeconds = 1.2f;

    private readonly Dictionary<string, List<Song>> playlists = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Song> lastHeard = new(StringComparer.Ordinal);
    private readonly IAudioDevice device;
    private readonly AudioChannel channel;
    private List<Song> songs = [];
    private Song? song;
    private IVoice? voice;
    private double? pauseEnd;

    public PlaylistController(SoundLibrary library, IAudioDevice device, AudioChannel music)
    {
        (this.device, channel) = (device, new(music));
        foreach ((string name, IReadOnlyList<SongSource> sources) in library.table.playlists)
            playlists[name] =
            [
                .. sources.Select(source => new Song(library.GetSong(source.clip), source.loop, source.pitch, source.volume, source.pause)),
            ];
    }

    /// <summary>The playlist that was started last, even when it has ended.</summary>
    public string? currentPlaylist { get; private set; }
    public bool isPlaying => voice is not null || pauseEnd is not null;
    public bool loopPlaylist { get; set; } = true;

    public float playlistVolume
    {
        get => channel.volume;
        set => channel.volume = value;
    }

    /// <summary>
    /// Starts a playlist with its first song; one that plays already goes on undisturbed. A list with pauses goes on after the song that
    /// was heard last, or players who often come back to the town would only ever hear the first.
    /// </summary>
    public void StartPlaylist(string playlist)
    {
        if (playlist == currentPlaylist && isPlaying || Find(playlist) is not { } list)
            return;
        (currentPlaylist, songs, song) = (playlist, list, lastHeard.GetValueOrDefault(playlist));
        Follow(FindNext());
    }

    public void StopPlaylist()
    {
        voice?.Stop();
        (voice, pauseEnd) = (null, null);
    }

    public void AddSong(string playlist, Song added) => Find(playlist)?.Add(added);

    /// <summary>Takes the first song with this clip off the list. If it is playing, it plays on.</summary>
    public void RemoveSong(string playlist, string clip)
    {
        if (Find(playlist) is { } list && list.FindIndex(known => known.clip.name == clip) is var index and >= 0)
            list.RemoveAt(index);
    }

    public void Update()
    {
        if (pauseEnd is { } end)
        {
            if (device.now >= end)
                Follow(FindNext());
            return;
        }
        if (voice is null || !voice.ended && (song!.pause > 0 || voice.seconds < song.clip.lengthSeconds))
            return;
        Song? next = FindNext();
        if (next is not null && song!.pause > 0)
            (voice, pauseEnd) = (null, device.now + song.pause);
        else if (next != song || voice.ended)
            Follow(next);
    }

    /// <summary>Goes on to the next song. The old one plays on beneath it until it has faded.</summary>
    private void Follow(Song? next)
    {
        voice?.Stop(MathF.Min(FadeSeconds, .02f + voice.seconds)); // one that has hardly begun was never meant to be heard
        (song, pauseEnd) = (next, null);
        if (next is { pause: > 0 })
            lastHeard[currentPlaylist!] = next;
        voice = next is null
            ? null
            : device.Play(next.clip, channel, next.volume, next.pitch, loops: next.pause == 0 && FindNext() is not null);
    }

    /// <summary>
    /// Chooses the next song: another one wherever there is one, so that two heroes with the same theme don't keep it going for ever.
    /// </summary>
    private Song? FindNext()
    {
        for (int i = song is null ? 0 : songs.IndexOf(song) + 1; i < songs.Count; i++)
            if (songs[i] != song)
                return songs[i];
        foreach (Song again in songs)
            if (again != song && (loopPlaylist || again.loop))
                return again;
        return song is not null && (loopPlaylist || song.loop) ? song : null;
    }

    private List<Song>? Find(string playlist)
    {
        if (playlists.TryGetValue(playlist, out List<Song>? list))
            return list;
        Log.Error($"PlaylistController.Find ~ there is no playlist '{playlist}'");
        return null;
    }
}
