namespace Viruzurive.Engine.Sound;

/// <summary>The two halves of all that is heard, which can be silenced apart without touching the player's own volumes.</summary>
public sealed class AudioMixer
{
    public const string MusicVolume = "MusicVolume";
    public const string SfxVolume = "SfxVolume";

    public AudioChannel music { get; } = new();
    public AudioChannel effects { get; } = new();

    public void SetFloat(string parameter, float decibels) =>
        Channel(parameter).volume = decibels <= -80 ? 0 : MathF.Pow(10, decibels / 20);

    /// <summary>Back to the mixer's own value.</summary>
    public void ClearFloat(string parameter) => Channel(parameter).volume = 1;

    private AudioChannel Channel(string parameter) =>
        parameter switch
        {
            MusicVolume => music,
            SfxVolume => effects,
            _ => throw new ArgumentException($"The mixer has no parameter '{parameter}'.", nameof(parameter)),
        };
}
