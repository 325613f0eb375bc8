/*
 * Stands in for an audio player where no sound is wanted: commands do nothing and the properties
 * give fixed values. Callers need no null checks and can run their usual sequences.
 */
using Viruzurive.Engine.Sound;

namespace Viruzurive.Core.Audio;

/// <summary>An audio player that plays nothing, for scenes that run without the game's sound.</summary>
public sealed class EmptyAudioPlayer : IAudioPlayer
{
    /// <summary>
    /// Stays 1 even after ChangeMusicVolume(0), so a MusicSettingsModel on this player reports
    /// music as on.
    /// </summary>
    public float musicVolume => 1;
    public float soundsVolume => 1;
    public string? currentPlayList => null;

    public bool loop
    {
        set { }
    }

    public void StartPlayList(string playlistName) { }

    public void StopPlayList() { }

    public void FadeMusic(float seconds) { }

    public void AddToPlayList(string playlistName, AudioClip clip, bool loop, float pitch, float volume) { }

    public void RemoveFromPlayList(string playlistName, string clipName) { }

    public void PlaySound(string groupName) { }

    public void StopSound(string groupName, float fadeSeconds) { }

    public IEnumerator PlaySoundAndWaitUntilFinished(string groupName)
    {
        // Waits a single step, so a routine that waits for the sound goes on soon after.
        yield return null;
    }

    public void ChangeMusicVolume(float value) { }

    public void ChangeSoundsVolume(float value) { }

    public void EnterPlace(string? place) { }
}
