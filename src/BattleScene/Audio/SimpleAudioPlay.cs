using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Sound;

namespace Viruzurive.BattleScene.Audio;

/// <summary>Plays single clips for controls and gestures that have a sound of their own.</summary>
public sealed class SimpleAudioPlay : ComponentUnderProfiler
{
    public required AudioSource m_audioSource { get; init; }

    /// <summary>Plays a clip without stopping others.</summary>
    public void PlayOneShot(AudioClip audioClip) => m_audioSource.PlayOneShot(audioClip);
}
