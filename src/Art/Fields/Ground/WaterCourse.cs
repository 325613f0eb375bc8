using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Ground;

/// <summary>
/// Where the water of a map runs. A stream crosses the edges between its cells in their middles and at right angles, so that any course
/// joins up; where four cells meet it is a lake; a stream that ends at the coast comes in or falls there.
/// </summary>
internal sealed class WaterCourse
{
    private const float Sway = .08f;

    private static readonly (int X, int Y)[] ways = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    private readonly FieldMap map;
    private readonly List<Vector2[]> lines = []; // in cells

    public WaterCourse(FieldMap map)
    {
        this.map = map;
        Lakes = new([
            .. map
                .Land.Where(land => land.Cell.IsWater && IsLake(land.Column, land.Row))
                .Select(land => new Vector2(land.Column + 1, land.Row + 1)),
        ]);
        foreach ((int x, int y, FieldCell cell) in map.Land)
        {
            if (!cell.IsWater)
                continue;
            List<(int X, int Y)> ends = [.. ways.Where(way => IsWater(x + way.X, y + way.Y) || Leaves(x, y, way))];
            bool isLake = IsLake(x, y) || IsLake(x - 1, y) || IsLake(x, y - 1) || IsLake(x - 1, y - 1);
            Join(new(x + .5f, y + .5f), ends, chance: new(x * 31 + y), isLake);
            foreach ((int X, int Y) way in ways.Where(way => Leaves(x, y, way)))
                Mouths.Add((new Vector2(x + .5f, y + .5f) + new Vector2(way.X, way.Y) * .5f, new(way.X, way.Y)));
        }
    }

    public bool Exists => lines.Count > 0 || Lakes.Exists;
    public StillWater Lakes { get; }

    /// <summary>Where a stream crosses the coast, and which way it would go on.</summary>
    public List<(Vector2 At, Vector2 Way)> Mouths { get; } = [];
    public IReadOnlyList<Vector2[]> Lines => lines;

    /// <summary>Whole streams in cells, each from its farther end to its nearer one, for lights that run on them.</summary>
    public IEnumerable<Vector2[]> Streams()
    {
        List<Vector2[]> left = [.. lines.Where(line => line.Length > 2)];
        while (left.Count > 0)
        {
            List<Vector2> stream = [.. left[0]];
            left.RemoveAt(0);
            while (left.FirstOrDefault(line => Meets(line, stream[^1]) || Meets(line, stream[0])) is { } next)
            {
                left.Remove(next);
                if (!Meets(next, stream[^1]))
                    stream.Reverse();
                stream.AddRange((IsAlike(next[0], stream[^1]) ? next : next.Reverse()).Skip(1));
            }
            if (Grid.Paper(stream[0]).Y > Grid.Paper(stream[^1]).Y)
                stream.Reverse();
            yield return [.. stream];
        }

        static bool Meets(Vector2[] line, Vector2 end) => IsAlike(line[0], end) || IsAlike(line[^1], end);
        static bool IsAlike(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < 1e-4f;
    }

    /// <summary>The area of all water on paper, with streams as broad as so many cells.</summary>
    public Shape Region(float width)
    {
        using SKPathBuilder course = new();
        foreach (Vector2[] line in lines)
            course.AddPoly([.. line.Select(Flat)], line.Length == 2 && line[0] == line[1]);
        using SKPath middle = course.Detach();
        using SKPaint paint = new()
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width * 100,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using SKPath broad = paint.GetFillPath(middle) ?? throw new InvalidOperationException("The stream has no width.");
        using SKPath still = Lakes.Region(width);
        SKPath region = broad.Op(still, SKPathOp.Union);
        region.Transform(ToPaper);
        return new(region);
    }

    /// <summary>The area of the lakes only.</summary>
    public Shape Still(float width)
    {
        SKPath region = Lakes.Region(width);
        region.Transform(ToPaper);
        return new(region);
    }

    private static SKMatrix ToPaper
    {
        get
        {
            (Vector2 column, Vector2 row) = (Grid.Paper(.01f, 0), Grid.Paper(0, -.01f));
            return new(column.X, row.X, 0, column.Y, row.Y, 0, 0, 0, 1);
        }
    }

    private bool IsWater(int x, int y) => map[x, y].IsWater;

    private bool IsLake(int x, int y) => IsWater(x, y) && IsWater(x + 1, y) && IsWater(x, y + 1) && IsWater(x + 1, y + 1);

    /// <summary>Whether both cells lie in the same lake, with no stream between them.</summary>
    private bool IsStill(int x, int y, (int X, int Y) way)
    {
        (int left, int low) = (Math.Min(x, x + way.X), Math.Min(y, y + way.Y));
        return IsLake(left, low) || (way.X == 0 ? IsLake(left - 1, low) : IsLake(left, low - 1));
    }

    /// <summary>Whether the stream leaves the map here: its last cell lies at the coast, straight ahead of where it came from.</summary>
    private bool Leaves(int x, int y, (int X, int Y) way) =>
        !map[x + way.X, y + way.Y].IsLand && IsWater(x - way.X, y - way.Y) && ways.Count(other => IsWater(x + other.X, y + other.Y)) == 1;

    private void Join(Vector2 middle, List<(int X, int Y)> ends, Random chance, bool isLake)
    {
        const float Beyond = .75f;
        Vector2 End((int X, int Y) way) =>
            middle + new Vector2(way.X, way.Y) * (IsWater((int)middle.X + way.X, (int)middle.Y + way.Y) ? .5f : Beyond);
        if (ends.Count == 0)
            lines.Add([middle, middle + new Vector2(.01f, 0)]);
        else if (ends.Count != 2 || isLake)
            lines.AddRange(ends.Where(way => !IsStill((int)middle.X, (int)middle.Y, way)).Select(way => (Vector2[])[middle, End(way)]));
        else if (ends[0].X * ends[1].X + ends[0].Y * ends[1].Y == 0)
            lines.Add([.. Enumerable.Range(0, 13).Select(i => Bend(End(ends[0]), middle, End(ends[1]), i / 12f))]);
        else
        {
            (Vector2 a, Vector2 b) = (End(ends[0]), End(ends[1]));
            Vector2 aside = Vector2.Normalize(new(b.Y - a.Y, a.X - b.X)) * chance.Between(-Sway, Sway);
            lines.Add([
                .. Enumerable.Range(0, 13).Select(i => Vector2.Lerp(a, b, i / 12f) + aside * MathF.Pow(MathF.Sin(i / 12f * MathF.PI), 2)),
            ]);
        }
    }

    private static Vector2 Bend(Vector2 a, Vector2 corner, Vector2 b, float t) =>
        Vector2.Lerp(Vector2.Lerp(a, corner, t), Vector2.Lerp(corner, b, t), t);

    private static SKPoint Flat(Vector2 cell) => new(cell.X * 100, -cell.Y * 100);
}
