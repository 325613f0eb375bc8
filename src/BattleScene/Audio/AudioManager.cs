/*
 * Gives static callers a way to play clips through one component for each thread. Created
 * registers the first component and lets its scene object survive scene loads; while none is
 * registered, the static calls do nothing. Music and effects share one source, so a new clip
 * replaces the one before.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Sound;

namespace Viruzurive.BattleScene.Audio;

/// <summary>
/// Switches whole channels of sound, and plays single clips past the game's audio player. There is one, which outlives scenes.
/// </summary>
public sealed class AudioManager : ComponentUnderProfiler
{
    private const float Silence = -80;

    [ThreadStatic]
    private static AudioManager? m_instance;

    /// <summary>
    /// An instance that no longer exists counts as none, so a later component can take its place in
    /// Created.
    /// </summary>
    public static AudioManager? Instance => m_instance.Exists() ? m_instance : null;
    public static bool IsInstantiated => Instance is not null;

    public required AudioMixer MasterMixer { get; init; }
    public required AudioSource m_sfxAudioSource { get; init; }
    public AudioClip? m_sfxCloseScene { get; init; }
    public AudioClip? activeMusicClip { get; private set; }

    public static void PlaySfx(AudioClip clip) => Instance?.PlaySfxInternal(clip);

    public static void PlaySfxCloseScene()
    {
        if (Instance?.m_sfxCloseScene is { } clip)
            PlaySfx(clip);
    }

    public void SetMusic(bool isOn) => Switch(AudioMixer.MusicVolume, isOn);

    public void SetSfx(bool isOn) => Switch(AudioMixer.SfxVolume, isOn);

    /// <summary>Plays a clip, and stops whatever the source is still playing.</summary>
    public void PlaySfxInternal(AudioClip clip)
    {
        m_sfxAudioSource.clip = clip;
        m_sfxAudioSource.Play();
    }

    public void PlayMusic(AudioClip? musicClip)
    {
        // Stopping first means that null ends the music and starts nothing.
        m_sfxAudioSource.Stop();
        activeMusicClip = musicClip;
        if (musicClip is not null)
            PlaySfxInternal(musicClip);
    }

    protected override void Created()
    {
        // The first component stays the instance; a second one is only logged, and is not kept
        // across loads.
        if (IsInstantiated)
        {
            Log.Error($"Attempt to initialize singleton {sceneObject.name} second time.");
            return;
        }
        m_instance = this;
        world.scenes.SurviveLoads(sceneObject);
    }

    /// <summary>
    /// Switching on clears the value set here instead of writing a loudness.
    /// </summary>
    private void Switch(string channel, bool isOn)
    {
        if (isOn)
            MasterMixer.ClearFloat(channel);
        else
            MasterMixer.SetFloat(channel, Silence);
    }
}
