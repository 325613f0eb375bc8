namespace Viruzurive.Engine.Sound;

/// <summary>A clip while it sounds.</summary>
public interface IVoice
{
    /// <summary>How much of the clip has been heard. In a loop it goes on counting.</summary>
    float seconds { get; }
    bool ended { get; }

    /// <summary>Ends the sound, which dies away.</summary>
    void Stop(float fadeSeconds = SoundGroups.ShortestFade);
}
