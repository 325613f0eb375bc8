namespace Viruzurive.Engine.Sound;

/// <summary>A volume that many voices share, also those that already sound.</summary>
public sealed class AudioChannel(AudioChannel? above = null)
{
    public float volume { get; set; } = 1;

    /// <summary>The volume, multiplied by that of all channels above.</summary>
    public float gain => volume * (above?.gain ?? 1);
}
