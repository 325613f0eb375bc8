using System.Numerics;

namespace Viruzurive.Common.Figures;

/// <summary>
/// The light comes from the upper left, however a piece is turned or mirrored. So every piece is baked once for each of six directions, and
/// drawn with the one that its turn asks for. The light stands 30 degrees off the vertical: thus a mirrored figure is exactly the next
/// direction.
/// </summary>
public static class LightDirections
{
    public const int Count = 6;
    private const float Step = 360f / Count,
        BlendedShare = .2f;

    /// <summary>Calculates the direction towards the light, in the axes of a piece, with y up.</summary>
    /// <param name="start">Where the directions of this piece begin: see <see cref="StartFor"/>.</param>
    public static Vector2 Towards(int direction, float start)
    {
        (float sin, float cos) = MathF.SinCos((direction - start) * Step * MathF.PI / 180);
        return new(sin, cos);
    }

    /// <summary>
    /// Finds the one or two directions to draw over each other. Near the middle between two both are used, so that a shadow doesn't jump.
    /// </summary>
    /// <param name="turn">The piece's turn in degrees, anticlockwise, as the skeleton gives it.</param>
    public static (int First, int Second, float ShareOfSecond) Find(float start, float turn, bool mirrored)
    {
        float direction = (mirrored ? .5f : -.5f) + turn / Step + start;
        direction -= MathF.Floor(direction / Count) * Count;
        int first = (int)direction % Count;
        return (first, (first + 1) % Count, Math.Clamp((direction - MathF.Floor(direction) - .5f) / BlendedShare + .5f, 0, 1));
    }

    /// <summary>
    /// Calculates where a piece's directions have to begin, so that it shows exactly one of them at its resting turn instead of a mixture
    /// of two.
    /// </summary>
    public static float StartFor(float restingTurn)
    {
        float start = .5f - restingTurn / Step;
        return start - MathF.Floor(start);
    }
}
