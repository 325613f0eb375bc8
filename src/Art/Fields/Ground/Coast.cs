/*
 * Turns the cells of a map into closed coast lines and hands them out as single pieces or as one
 * uneven outline. The constructor collects the sides between land and no land, and Walk chains
 * them into loops. Straighten, Smooth and Widen then shape each loop in that order. Lines stay in
 * cell units; Pieces and Outline project them onto paper.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Ground;

/// <summary>Where the land of a map ends: closed lines about it and about its holes. Steps of single cells become slopes.</summary>
internal sealed class Coast
{
    private const float Margin = .1f; // the land reaches a little beyond its cells

    /// <summary>
    /// With rows counted upwards, outer coasts run anticlockwise and the edges of holes clockwise.
    /// Turn, Away and Pieces rely on this direction.
    /// </summary>
    private readonly List<Vector2[]> lines = []; // in cells, the land to the left

    public Coast(FieldMap map)
    {
        // Maps a corner to the ends of the sides that start there. A corner has two when cells
        // touch only diagonally.
        Dictionary<(int X, int Y), List<(int X, int Y)>> sides = [];
        foreach ((int x, int y, _) in map.Land)
        {
            // Cells beyond the map count as no land, so its border needs no case of its own.
            if (!map[x, y - 1].IsLand)
                Add((x, y), (x + 1, y));
            if (!map[x + 1, y].IsLand)
                Add((x + 1, y), (x + 1, y + 1));
            if (!map[x, y + 1].IsLand)
                Add((x + 1, y + 1), (x, y + 1));
            if (!map[x - 1, y].IsLand)
                Add((x, y + 1), (x, y));
        }
        // Walk takes the sides it uses out of the dictionary, which is what ends this loop.
        while (sides.Count > 0)
            lines.Add(Widen(Smooth(Straighten(Walk(sides)))));
        if (lines.Count == 0)
            throw new ArgumentException("A map without land has no picture.");

        void Add((int, int) from, (int, int) to)
        {
            if (!sides.TryGetValue(from, out List<(int, int)>? ends))
                sides[from] = ends = [];
            ends.Add(to);
        }
    }

    /// <summary>All pieces of the coast on paper, from end to end; outwards is the side of the sea.</summary>
    public IEnumerable<(Vector2 From, Vector2 To, Vector2 Outwards)> Pieces =>
        lines.SelectMany(line =>
            line.Select(
                (from, i) =>
                {
                    Vector2 to = line[(i + 1) % line.Length],
                        along = to - from;
                    // The direction is turned in cells and then projected, so on paper it is
                    // usually not at right angles to the piece.
                    return (Grid.Paper(from), Grid.Paper(to), Vector2.Normalize(Grid.Paper(new Vector2(along.Y, -along.X))));
                }
            )
        );

    /// <summary>The land's outline, cut by hand.</summary>
    public Shape Outline(int seed, float step, float amount, float down = 0)
    {
        // One generator serves the lines in turn, so the same arguments give the same outline.
        Random chance = new(seed);
        using SKPathBuilder all = new();
        foreach (Vector2[] line in lines)
        {
            using SKPath one = Shapes
                .Uneven(chance, [.. line.Select(point => Grid.Paper(point) + new Vector2(0, down))], step, amount)
                .Closed();
            all.AddPath(one);
        }
        return new(all.Detach());
    }

    private static List<Vector2> Walk(Dictionary<(int X, int Y), List<(int X, int Y)>> sides)
    {
        (int X, int Y) start = sides.Keys.First(),
            at = start,
            before = start;
        List<Vector2> line = [];
        do
        {
            // With cells 0, 0 and 1, 1, the line comes from 1, 0 to the corner 1, 1. Going on to
            // 0, 1 scores 1 and to 2, 1 scores -1, so it stays with the first cell.
            List<(int X, int Y)> ends = sides[at];
            // Where two cells only touch at a corner, the line keeps to the left, which is the side of the same cell.
            (int X, int Y) next =
                ends.Count == 1 ? ends[0] : ends.MaxBy(end => (at.X - before.X) * (end.Y - at.Y) - (at.Y - before.Y) * (end.X - at.X));
            ends.Remove(next);
            if (ends.Count == 0)
                sides.Remove(at);
            line.Add(new(at.X, at.Y));
            (before, at) = (at, next);
        } while (at != start);
        return line;
    }

    /// <summary>
    /// Drops the corners between sides that run straight on, so that Smooth can measure whole
    /// sides.
    /// </summary>
    private static List<Vector2> Straighten(List<Vector2> line) => [.. line.Where((_, i) => Turn(line, i) != 0)];

    private static List<Vector2> Smooth(List<Vector2> line) =>
        [
            .. line.Where(
                (point, i) =>
                {
                    (Vector2 before, Vector2 after) = (line[(i + line.Count - 1) % line.Count], line[(i + 1) % line.Count]);
                    // An inner corner between two outer ones, with sides of one cell, is left out.
                    // For the cells 0, 0, 1, 0 and 0, 1 that is the corner 1, 1, leaving a slope
                    // from 2, 1 to 1, 2. Land is only added, and a hole of one cell keeps its
                    // shape.
                    bool step =
                        Turn(line, i) < 0
                        && Turn(line, i - 1) > 0
                        && Turn(line, i + 1) > 0
                        && Vector2.Distance(before, point) == 1
                        && Vector2.Distance(point, after) == 1;
                    return !step;
                }
            ),
        ];

    private static Vector2[] Widen(List<Vector2> line)
    {
        // A longer stair leaves its outer corners in one line after Smooth, so the line is
        // straightened again.
        List<Vector2> corners = Straighten(line);
        return
        [
            .. corners.Select(
                (point, i) =>
                {
                    Vector2 a = Away(corners[(i + corners.Count - 1) % corners.Count], point),
                        b = Away(point, corners[(i + 1) % corners.Count]);
                    // Moves both adjoining sides outwards by Margin: the corner 0, 0 of a single
                    // cell goes to -.1, -.1. The lower limit of .5 keeps very sharp corners from
                    // shooting far out.
                    return point + (a + b) / MathF.Max(.5f, 1 + Vector2.Dot(a, b)) * Margin;
                }
            ),
        ];

        static Vector2 Away(Vector2 from, Vector2 to) => Vector2.Normalize(new(to.Y - from.Y, from.X - to.X));
    }

    /// <summary>
    /// Positive for a left turn, negative for a right one, 0 for straight on. The index may lie one
    /// step outside the list, as Smooth asks for i - 1 and i + 1.
    /// </summary>
    private static float Turn(List<Vector2> line, int i)
    {
        int count = line.Count;
        Vector2 a = line[(i % count + 2 * count - 1) % count],
            b = line[(i % count + count) % count],
            c = line[(i % count + count + 1) % count];
        float turn = (b.X - a.X) * (c.Y - b.Y) - (b.Y - a.Y) * (c.X - b.X);
        return MathF.Abs(turn) < 1e-4f ? 0 : turn;
    }
}
