namespace Viruzurive.Core.Windows.Elements;

/// <summary>How full a bar or a portrait shows somebody's health. Whoever lives has some, be it one point of two hundred.</summary>
public static class HealthShare
{
    private const float Least = .1f;

    /// <param name="share">The health from 0, which is death, to 1.</param>
    public static float Shown(float share) => share <= 0 ? 0 : Math.Clamp(share, Least, 1);
}
