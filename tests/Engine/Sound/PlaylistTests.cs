using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Tests.Engine.Sound;

public sealed class PlaylistTests
{
    private readonly HeardDevice device = new();
    private readonly SoundSystem sound;

    public PlaylistTests() => sound = new(ContentFolder.Find(), device, new RandomGenerator(1));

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
        foreach (string song in songs.Split(' ')) sound.music.AddSong("battle_enemy", Song(song.TrimEnd('+'), song.EndsWith('+')));
        sound.music.loopPlaylist = loop;
        sound.music.StartPlaylist("battle_enemy");
        for (; device.now < 6; device.now += 0.05) sound.Update();
        Assert.Equal(expected, string.Join(' ', device.heard.Select(song => song.Clip)));
        Assert.Equal(endless, sound.music.isPlaying);
    }

    [Fact]
    public void Starting_the_list_that_plays_changes_nothing()
    {
        sound.music.AddSong("battle_enemy", Song("turn", true));
        sound.music.StartPlaylist("battle_enemy");
        sound.music.StartPlaylist("battle_enemy");
        Assert.Single(device.heard);
        sound.music.StopPlaylist();
        sound.music.StartPlaylist("battle_enemy");
        Assert.Equal(2, device.heard.Count);
    }

    [Fact]
    public void One_song_of_a_name_is_removed_at_a_time()
    {
        sound.music.AddSong("battle_enemy", Song("turn", false));
        sound.music.AddSong("battle_enemy", Song("turn", false));
        sound.music.RemoveSong("battle_enemy", "turn");
        sound.music.RemoveSong("battle_enemy", "luck");
        sound.music.StartPlaylist("battle_enemy");
        Assert.True(sound.music.isPlaying);
        sound.music.StopPlaylist();
        sound.music.RemoveSong("battle_enemy", "turn");
        sound.music.StartPlaylist("battle_enemy");
        Assert.False(sound.music.isPlaying);
    }

    [Fact]
    public void An_unknown_list_is_an_error_and_the_music_goes_on()
    {
        sound.music.AddSong("battle_enemy", Song("turn", true));
        sound.music.StartPlaylist("battle_enemy");
        sound.music.StartPlaylist("no such list");
        Assert.Single(LoggedErrors.Take());
        Assert.True(sound.music.isPlaying);
    }

    private Song Song(string clip, bool loop) => new(sound.library.GetEffect(clip), loop, 1, 0.4f);
}
