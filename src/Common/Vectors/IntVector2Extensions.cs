/*
 * Yields the four cells that share an edge with a cell, without regard to any grid bounds.
 */
namespace Viruzurive.Common.Vectors;

public static class IntVector2Extensions
{
    public static IEnumerable<IntVector2> GetNeighbours(this IntVector2 v)
    {
        yield return v + IntVector2.Up;
        yield return v - IntVector2.Up;
        yield return v + IntVector2.Right;
        yield return v - IntVector2.Right;
    }
}
