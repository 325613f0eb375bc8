using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Tests.Engine.Sound;

public sealed class PlaylistTests
{
    private const string List = "comics";

    private readonly HeardDevice device = new();
    private readonly SoundSystem sound;

    public PlaylistTests()
    {
        sound = new(ContentFolder.Find(), device, new RandomGenerator(1));
        foreach (SongSource song in sound.library.table.playlists[List]) sound.music.RemoveSong(List, song.clip);
    }

    // Names of the songs, "+" for those that loop; whether the list does; what is heard, and whether it goes on for ever.
    [Theory]
    [InlineData("turn+", false, "turn", true)]
    [InlineData("turn", true, "turn", true)]
    [InlineData("turn", false, "turn", false)]
    [InlineData("turn luck", false, "turn luck", false)]
    [InlineData("turn+ luck+", false, "turn luck turn luck turn luck", true)]
    [InlineData("turn luck+", false, "turn luck", true)]
    [InlineData("turn+ turn+ luck+", false, "turn luck turn luck turn luck", true)]
    public void Songs_follow_each_other(string songs, bool loop, string expected, bool endless)
    {
        foreach (string song in songs.Split(' ')) sound.music.AddSong(List, Song(song.TrimEnd('+'), song.EndsWith('+')));
        sound.music.loopPlaylist = loop;
        sound.music.StartPlaylist(List);
        for (; device.now < 6; device.now += 0.05) sound.Update();
        Assert.Equal(expected, string.Join(' ', device.heard.Select(song => song.Clip)));
        Assert.Equal(endless, sound.music.isPlaying);
    }

    [Fact]
    public void Starting_the_list_that_plays_changes_nothing()
    {
        sound.music.AddSong(List, Song("turn", true));
        sound.music.StartPlaylist(List);
        sound.music.StartPlaylist(List);
        Assert.Single(device.heard);
        sound.music.StopPlaylist();
        sound.music.StartPlaylist(List);
        Assert.Equal(2, device.heard.Count);
    }

    [Fact]
    public void One_song_of_a_name_is_removed_at_a_time()
    {
        sound.music.AddSong(List, Song("turn", false));
        sound.music.AddSong(List, Song("turn", false));
        sound.music.RemoveSong(List, "turn");
        sound.music.RemoveSong(List, "luck");
        sound.music.StartPlaylist(List);
        Assert.True(sound.music.isPlaying);
        sound.music.StopPlaylist();
        sound.music.RemoveSong(List, "turn");
        sound.music.StartPlaylist(List);
        Assert.False(sound.music.isPlaying);
    }

    [Fact]
    public void An_unknown_list_is_an_error_and_the_music_goes_on()
    {
        sound.music.AddSong(List, Song("turn", true));
        sound.music.StartPlaylist(List);
        sound.music.StartPlaylist("no such list");
        Assert.Single(LoggedErrors.Take());
        Assert.True(sound.music.isPlaying);
    }

    private Song Song(string clip, bool loop) => new(sound.library.GetEffect(clip), loop, 1, 0.4f);
}
