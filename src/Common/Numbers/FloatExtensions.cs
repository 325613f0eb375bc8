namespace Viruzurive.Common.Numbers;

public static class FloatExtensions
{
    private const float SmallestDifference = 2.8025969e-45f;

    /// <summary>Rounds half away from zero, as every number of a battle is rounded.</summary>
    public static int ToFixed(this float src) => src < 0 ? -(int)(Math.Abs(src) + .5f) : (int)(src + .5f);

    public static bool IsEqual(this float src, float other) => Math.Abs(src - other) < SmallestDifference;
}
