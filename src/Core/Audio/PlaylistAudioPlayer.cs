/*
 * Passes playlists, sounds and background places on to the sound system, and keeps the two volumes
 * in the preferences. The constructor applies the stored volumes, and the Change methods write to
 * both the sound system and the preferences. Music volume is also read from the preferences
 * whenever a playlist starts, so the two must agree.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Core.Audio;

/// <summary>Plays the game's music and sounds. Switching them off sets the volume to 0: playlists and sounds go on unheard.</summary>
public sealed class PlaylistAudioPlayer : IAudioPlayer
{
    /// <summary>
    /// Volumes are stored under these keys over restarts; with another key the player's earlier
    /// choice would no longer be found.
    /// </summary>
    private const string MusicKey = "MUSIC_VOLUME";
    private const string SoundsKey = "SOUNDS_VOLUME";

    private readonly SoundSystem sound;
    private readonly IPreferences preferences;

    public PlaylistAudioPlayer(SoundSystem sound, IPreferences preferences)
    {
        (this.sound, this.preferences) = (sound, preferences);
        // Without a stored value both volumes start at 1.
        sound.music.playlistVolume = StoredMusicVolume;
        sound.groups.masterVolume = preferences.GetFloat(SoundsKey, 1);
    }

    public float musicVolume => sound.music.playlistVolume;
    public float soundsVolume => sound.groups.masterVolume;
    public string? currentPlayList => sound.music.currentPlaylist;

    public bool loop
    {
        set => sound.music.loopPlaylist = value;
    }

    private float StoredMusicVolume => preferences.GetFloat(MusicKey, 1);

    public void StartPlayList(string playlistName)
    {
        // The name alone isn't enough: a playlist that was stopped may still be the current one,
        // and must be able to start again.
        if (sound.music.currentPlaylist == playlistName && sound.music.isPlaying)
            return;
        sound.music.StartPlaylist(playlistName);
        // Sets the player's own level again after the start. With music switched off this is 0, so
        // the new playlist runs unheard.
        sound.music.playlistVolume = StoredMusicVolume;
    }

    public void StopPlayList() => sound.music.StopPlaylist();

    /// <summary>
    /// Works on the mixer and leaves playlistVolume and the stored preference alone, so musicVolume
    /// still tells what the player chose.
    /// </summary>
    public void FadeMusic(float seconds) => sound.mixer.FadeMusic(seconds);

    public void AddToPlayList(string playlistName, AudioClip clip, bool loop, float pitch, float volume) =>
        sound.music.AddSong(playlistName, new(clip, loop, pitch, volume));

    public void RemoveFromPlayList(string playlistName, string clipName) => sound.music.RemoveSong(playlistName, clipName);

    public void PlaySound(string groupName)
    {
        // An empty or null name means no sound, so callers may pass on a name that was never
        // filled in.
        if (!string.IsNullOrEmpty(groupName))
            sound.groups.Play(groupName);
    }

    public void StopSound(string groupName, float fadeSeconds)
    {
        if (!string.IsNullOrEmpty(groupName))
            sound.groups.StopAll(groupName, fadeSeconds);
    }

    public IEnumerator PlaySoundAndWaitUntilFinished(string groupName)
    {
        // Without a name the routine ends at once, with no step of waiting.
        if (!string.IsNullOrEmpty(groupName))
            yield return sound.groups.PlayAndWaitUntilFinished(groupName);
    }

    public void ChangeMusicVolume(float value)
    {
        sound.music.playlistVolume = value;
        // StartPlayList reads this value back; if only playlistVolume were set, the next playlist
        // would return to the old level.
        preferences.SetFloat(MusicKey, value);
    }

    public void ChangeSoundsVolume(float value)
    {
        sound.groups.masterVolume = value;
        preferences.SetFloat(SoundsKey, value);
    }

    public void EnterPlace(string? place) => sound.surroundings.Enter(place);
}
