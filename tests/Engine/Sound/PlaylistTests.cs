/*
 * Checks the order in which a playlist plays its songs, and what starting, stopping, removing and
 * pausing do to it. Each test fills one emptied list, starts it and moves the device's time while
 * it updates the sound system. The device's list of played clips shows the order, and isPlaying
 * shows whether the music still goes on. Short effects serve as songs, so that several fit into a
 * few seconds.
 */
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
        // Takes out the songs that the content brings along, so that each test begins with an
        // empty list.
        foreach (SongSource song in sound.library.table.playlists[List])
            sound.music.RemoveSong(List, song.clip);
    }

    // The columns: the songs, with "+" for those that loop; whether the list loops; what is heard; and whether it goes on for ever.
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
        // "turn luck+" becomes turn, which plays once, and luck, which loops. Turn is heard first
        // and luck then stays for good. Several looping songs take turns instead, and equal
        // neighbours count as one: "turn+ turn+ luck+" sounds like "turn+ luck+".
        foreach (string song in songs.Split(' '))
            sound.music.AddSong(List, Song(song.TrimEnd('+'), song.EndsWith('+')));
        sound.music.loopPlaylist = loop;
        sound.music.StartPlaylist(List);
        for (; device.now < 6; device.now += 0.05)
            sound.Update();
        // A song that repeats by itself is handed to the device once, so "turn+" is heard a single
        // time although it goes on for ever.
        Assert.Equal(expected, string.Join(' ', device.heard.Select(song => song.Clip)));
        Assert.Equal(endless, sound.music.isPlaying);
    }

    [Fact]
    public void Starting_the_list_that_plays_changes_nothing()
    {
        sound.music.AddSong(List, Song("turn", true));
        sound.music.StartPlaylist(List);
        sound.music.StartPlaylist(List);
        // The second start is ignored while the list plays. After a stop the same call plays
        // again, hence two sounds below.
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
        // No such song is in the list, and removing it changes nothing.
        sound.music.RemoveSong(List, "luck");
        sound.music.StartPlaylist(List);
        Assert.True(sound.music.isPlaying);
        sound.music.StopPlaylist();
        sound.music.RemoveSong(List, "turn");
        sound.music.StartPlaylist(List);
        // Starting an empty list leaves the music silent.
        Assert.False(sound.music.isPlaying);
    }

    [Fact]
    public void Between_songs_with_a_pause_only_the_place_is_heard()
    {
        sound.music.AddSong(List, Song("turn", true, pause: 40));
        sound.music.AddSong(List, Song("luck", true, pause: 40));
        sound.music.StartPlaylist(List);
        Pass(30);
        sound.music.StartPlaylist(List);
        // After 30 seconds the song is over and its pause of 40 still runs. Starting the list
        // again neither cuts the pause short nor repeats the song, and the list still counts as
        // playing.
        Assert.Single(device.heard);
        Assert.True(sound.music.isPlaying);
        Pass(15);
        // At 45 seconds the first song and its pause are both over.
        Assert.Equal(["turn", "luck"], device.heard.Select(song => song.Clip));
    }

    [Fact]
    public void A_list_with_pauses_goes_on_with_another_song_when_it_comes_back()
    {
        sound.music.AddSong(List, Song("turn", true, pause: 40));
        sound.music.AddSong(List, Song("luck", true, pause: 40));
        for (int visit = 0; visit < 3; visit++)
        {
            sound.music.StartPlaylist(List);
            Pass(10);
            sound.music.StopPlaylist();
            Pass(100);
        }
        // The list remembers its place over a stop: the third visit is back at the first song
        // after the second has had its turn.
        Assert.Equal(["turn", "luck", "turn"], device.heard.Select(song => song.Clip));
    }

    [Fact]
    public void An_unknown_list_is_an_error_and_the_music_goes_on()
    {
        sound.music.AddSong(List, Song("turn", true));
        sound.music.StartPlaylist(List);
        sound.music.StartPlaylist("no such list");
        Assert.Single(LoggedErrors.Take());
        // The name is looked up without ending what plays already.
        Assert.True(sound.music.isPlaying);
    }

    private void Pass(double seconds)
    {
        // Updates first and moves the time afterwards, so a list that has just been started is
        // updated at the very moment of its start.
        for (double end = device.now + seconds; device.now < end; device.now += 0.05)
            sound.Update();
    }

    private Song Song(string clip, bool loop, float pause = 0) => new(sound.library.GetEffect(clip), loop, 1, 0.4f, pause);
}
