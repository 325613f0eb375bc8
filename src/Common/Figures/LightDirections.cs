using System.Numerics;

namespace Viruzurive.Common.Figures;

/// <summary>
/// The light comes from the upper left, however a piece is turned or mirrored. So every piece is baked once for each of six directions,
/// and drawn with the one that its turn asks for. The light stands 30 degrees off the vertical: thus a mirrored figure is exactly the next direction.
/// </summary>
public static class LightDirections
{
    public const int Count = 6;
    private const float Step = 360f / Count;

    /// <summary>Towards the light, in the axes of a piece, y up.</summary>
    public static Vector2 Towards(int direction, Bone bone)
    {
        (float sin, float cos) = MathF.SinCos((direction - Start(bone)) * Step * MathF.PI / 180);
        return new(sin, cos);
    }

    /// <summary>Between two directions: the whole part names the first, the rest is the share of the next.</summary>
    /// <param name="turn">Degrees against the clock, as the skeleton says.</param>
    public static float Find(Bone bone, float turn, bool mirrored)
    {
        float direction = (mirrored ? .5f : -.5f) + turn / Step + Start(bone);
        return direction - MathF.Floor(direction / Count) * Count;
    }

    // Most pieces are right when they stand as drawn. A weapon is drawn lying and held upright, so its directions begin half a step beside.
    private static float Start(Bone bone) => bone == Bone.MainHand ? 0 : .5f;
}
