namespace Viruzurive.Art.Figures;

/// <summary>What a face shows. Fighters in battle are only calm or hurt; stories use all moods.</summary>
public enum Mood
{
    Calm,

    /// <summary>Struck or beaten: eyes shut, mouth open.</summary>
    Hurt,
    Laughing,
    Talking,
    Startled,
    Cross,
    Sad,
}

internal static class Moods
{
    /// <summary>Whether the mouth is open, which is also seen in a beard.</summary>
    public static bool OpensMouth(this Mood mood) => mood is Mood.Hurt or Mood.Laughing or Mood.Talking or Mood.Startled;
}
