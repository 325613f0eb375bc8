/*
 * Plays PlaylistAudioPlayer into a device that records what it is given. The volumes live in a
 * PreferenceStore, so opening a second store over the same folder stands for a restart. Playlists
 * and places come from the game's real content, so the names used here depend on it.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stores;
using Viruzurive.Tests.Engine.Sound;

namespace Viruzurive.Tests.Core.Audio;

public sealed class PlaylistAudioPlayerTests
{
    [Fact]
    public void Silence_outlasts_a_restart_and_a_song_is_not_begun_twice()
    {
        using FreshFolder folder = new();
        HeardDevice device = new();
        // The block closes the first store before the second opens, so the silence can only come
        // from what was written to the folder.
        using (PreferenceStore preferences = new(folder.path))
        {
            MusicSettingsModel switches = new(new PlaylistAudioPlayer(Sound(device), preferences));
            Assert.Equal((1, 1), (switches.musicStatus, switches.soundsStatus));
            switches.ChangeMusicVolume();
            Assert.Equal((0, 1), (switches.musicStatus, switches.soundsStatus));
            preferences.Save();
        }
        using PreferenceStore later = new(folder.path);
        PlaylistAudioPlayer player = new(Sound(device), later);
        player.StartPlayList("metagame");
        player.StartPlayList("metagame");
        player.PlaySound("");
        // The song reaches the device once though it was asked for twice, and it does so at volume
        // 0: silence is a volume and does not keep a song from starting.
        Assert.Equal((0f, 1), (player.musicVolume, device.heard.Count));
    }

    [Fact]
    public void A_place_is_heard_until_the_player_is_elsewhere()
    {
        using FreshFolder folder = new();
        using PreferenceStore preferences = new(folder.path);
        HeardDevice device = new();
        PlaylistAudioPlayer player = new(Sound(device), preferences);
        foreach (string? place in (string?[])["town", "town", "map_3", null, "where nobody has been", "map_3"])
            player.EnterPlace(place);
        // The second "town" is silent because the player is still there. Null and an unknown place
        // play nothing, but they count as leaving, so "map_3" is heard again afterwards.
        Assert.Equal("town pass pass", string.Join(' ', device.heard.Select(sound => sound.Clip)));
    }

    /// <summary>
    /// The fixed seed makes any random choice the same in each run.
    /// </summary>
    private static SoundSystem Sound(IAudioDevice device) => new(ContentFolder.Find(), device, new RandomGenerator(1));
}
