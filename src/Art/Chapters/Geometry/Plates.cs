using System.Numerics;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chapters.Geometry;

/// <summary>A surface that has broken into plates: cooling lava, dried salt, ice. They fit each other like cobbles of all sizes.</summary>
internal static class Plates
{
    /// <summary>How far a plate's middle may lie from its place in the grid, in parts of the grid. More would make splinters.</summary>
    private const float Disorder = .36f;

    /// <param name="gapAt">How wide the seams are around a place.</param>
    /// <returns>Each plate's middle and corners.</returns>
    public static IEnumerable<(Vector2 Middle, Vector2[] Corners)> Break(
        Vector2 from,
        Vector2 to,
        float size,
        Random chance,
        Func<Vector2, float> gapAt
    )
    {
        (int columns, int rows) = ((int)((to.X - from.X) / size) + 3, (int)((to.Y - from.Y) / size) + 3);
        Vector2[,] middles = new Vector2[columns, rows];
        for (int x = 0; x < columns; x++)
        for (int y = 0; y < rows; y++)
            middles[x, y] =
                from
                + new Vector2(x - 1 + y % 2 * .5f + chance.Between(-Disorder, Disorder), y - 1 + chance.Between(-Disorder, Disorder))
                    * size;
        for (int x = 0; x < columns; x++)
        for (int y = 0; y < rows; y++)
        {
            Vector2 middle = middles[x, y];
            float half = gapAt(middle) / 2;
            List<Vector2> plate =
            [
                middle + new Vector2(-size, -size),
                middle + new Vector2(size, -size),
                middle + new Vector2(size, size),
                middle + new Vector2(-size, size),
            ];
            for (int i = Math.Max(x - 2, 0); i <= Math.Min(x + 2, columns - 1); i++)
            for (int j = Math.Max(y - 2, 0); j <= Math.Min(y + 2, rows - 1); j++)
                if ((i, j) != (x, y))
                    Cut(plate, middle, middles[i, j], half);
            if (plate.Count > 2)
                yield return (middle, [.. plate]);
        }
    }

    // Cuts off the part of a plate that lies nearer to its neighbour, and half of the seam.
    private static void Cut(List<Vector2> plate, Vector2 middle, Vector2 neighbour, float half)
    {
        Vector2 way = Vector2.Normalize(neighbour - middle);
        float edge = Vector2.Distance(middle, neighbour) / 2 - half;
        float Beyond(Vector2 corner) => Vector2.Dot(corner - middle, way) - edge;
        List<Vector2> kept = [];
        for (int i = 0; i < plate.Count; i++)
        {
            (Vector2 corner, Vector2 next) = (plate[i], plate[(i + 1) % plate.Count]);
            (float here, float there) = (Beyond(corner), Beyond(next));
            if (here <= 0)
                kept.Add(corner);
            if (here <= 0 != there <= 0)
                kept.Add(Vector2.Lerp(corner, next, here / (here - there)));
        }
        plate.Clear();
        plate.AddRange(kept);
    }
}
