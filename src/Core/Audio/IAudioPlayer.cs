using Viruzurive.Engine.Sound;

namespace Viruzurive.Core.Audio;

/// <summary>Plays music by playlist and sounds by the name of their group. The volumes are kept over restarts.</summary>
public interface IAudioPlayer
{
    float musicVolume { get; }
    float soundsVolume { get; }

    /// <summary>Whether the playlist starts again after its last song.</summary>
    bool loop { set; }

    /// <summary>The playlist that was started last.</summary>
    string? currentPlayList { get; }

    /// <summary>Starts a playlist. Nothing changes when it is already playing.</summary>
    void StartPlayList(string playlistName);

    /// <summary>Ends the music at once.</summary>
    void StopPlayList();

    /// <summary>Lets the music die away, for whoever stops it afterwards. The player's own volume stays.</summary>
    void FadeMusic(float seconds);
    void AddToPlayList(string playlistName, AudioClip clip, bool loop, float pitch, float volume);
    void RemoveFromPlayList(string playlistName, string clipName);

    void PlaySound(string groupName);

    /// <param name="fadeSeconds">How long the sound takes to die away; without it there is only no click.</param>
    void StopSound(string groupName, float fadeSeconds = SoundGroups.ShortestFade);
    IEnumerator PlaySoundAndWaitUntilFinished(string groupName);

    void ChangeMusicVolume(float value);
    void ChangeSoundsVolume(float value);

    /// <summary>Sets the place whose background sounds are heard beneath everything else, until the player is elsewhere.</summary>
    void EnterPlace(string? place);
}
