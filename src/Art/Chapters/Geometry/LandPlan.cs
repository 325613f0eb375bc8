using System.Numerics;

namespace Viruzurive.Art.Chapters.Geometry;

/// <summary>A chapter's land as shapes: its provinces, and what lies between and about them.</summary>
public sealed class LandPlan
{
    private const float Step = 13; // between two points of a border
    private const float Bend = .115f; // of its length a border may leave the straight line
    private const float MostBend = 36;
    private const float BendEvery = 95;
    private const int CoastSmoothing = 24;

    public LandPlan(ChapterLand land)
    {
        Land = land;
        (string kind, float[] at)[] parts =
        [
            .. land.separators.SelectMany(part => part.points.Select(point => (part.kind, point))),
            .. land.around.SelectMany(part => part.points.Select(point => (part.kind, point))),
        ];
        int total = land.provinces.Length;
        LandCells cells = new([
            .. land.provinces.Select(province => new LandCells.Site(new(province.x, province.y), province.weight)),
            .. parts.Select(part => new LandCells.Site(new(part.at[0], part.at[1]), part.at[2])),
        ]);
        Provinces = [.. Enumerable.Range(0, total).Select(i => new ProvinceShape(i, Borders(cells.All[i], total)))];
        int between = land.separators.Sum(part => part.points.Length);
        Parts =
        [
            .. parts
                .Select(
                    (part, i) =>
                        new LandShape(
                            part.kind,
                            IsBetween: i < between,
                            [.. cells.All[total + i].SelectMany(edge => Line(edge).SkipLast(1))]
                        )
                )
                .Where(part => part.Ring.Length > 2),
        ]; // a light site may be pushed away by its neighbours
    }

    public ChapterLand Land { get; }
    public ProvinceShape[] Provinces { get; }
    public LandShape[] Parts { get; }

    /// <summary>Each border between two provinces, once.</summary>
    public IEnumerable<(int First, int Second, Vector2[] Line)> InnerBorders() =>
        from province in Provinces
        from border in province.Borders
        where border.Neighbour > province.Id
        select (province.Id, border.Neighbour, border.Line);

    public bool IsRiver(int first, int second) =>
        Land.rivers.Any(river =>
            river.along.Any(pair =>
                pair.Length == 2
                && Math.Min(pair[0], pair[1]) == Math.Min(first, second)
                && Math.Max(pair[0], pair[1]) == Math.Max(first, second)
            )
        );

    /// <summary>Whether there is land at this place: neither sea nor the sand or ash that other maps have in its place.</summary>
    public bool IsLand(Vector2 at) =>
        Provinces.Any(province => province.Contains(at)) || Parts.Any(part => part.IsLand && ProvinceShape.Contains(part.Ring, at));

    /// <summary>The borders of one province: coasts run on smoothly however many sites lie behind them.</summary>
    private static ProvinceBorder[] Borders(LandCells.Edge[] cell, int provinces)
    {
        int NeighbourOf(LandCells.Edge edge) => edge.Behind < provinces ? edge.Behind : -1;
        int start = Array.FindIndex(cell, edge => NeighbourOf(edge) >= 0);
        List<ProvinceBorder> borders = [];
        List<Vector2> coast = [];
        for (int i = 0; i < cell.Length; i++)
        {
            LandCells.Edge edge = cell[(start + i) % cell.Length];
            Vector2[] line = Line(edge);
            if (NeighbourOf(edge) is >= 0 and var neighbour)
            {
                End();
                borders.Add(new(neighbour, line));
            }
            else
                coast.AddRange(coast.Count == 0 ? line : line.Skip(1));
        }
        End();
        return [.. borders];

        void End()
        {
            if (coast.Count > 0)
                borders.Add(new(-1, Smooth(coast)));
            coast.Clear();
        }
    }

    /// <summary>The way between two corners, bent by hand and the same from both sides.</summary>
    private static Vector2[] Line(LandCells.Edge edge)
    {
        bool turned = edge.From.X > edge.To.X || edge.From.X == edge.To.X && edge.From.Y > edge.To.Y;
        (Vector2 from, Vector2 to) = turned ? (edge.To, edge.From) : (edge.From, edge.To);
        Random chance = new((int)(from.X * 31 + from.Y * 1009 + to.X * 9176 + to.Y * 77));
        float length = Vector2.Distance(from, to);
        Vector2 along = (to - from) / length,
            aside = new(-along.Y, along.X);
        int bends = Math.Max(1, (int)MathF.Round(length / BendEvery));
        List<Vector2> knots = [from];
        for (int i = 1; i <= bends; i++)
        {
            float t = (i + Between(-.2f, .2f)) / (bends + 1);
            knots.Add(
                Vector2.Lerp(from, to, t)
                    + aside * (Between(-1, 1) * MathF.Min(length * Bend, MostBend) * MathF.Sqrt(MathF.Sin(t * MathF.PI)))
            );
        }
        knots.Add(to);
        Vector2[] line = Curve(knots);
        if (turned)
            Array.Reverse(line);
        return line;

        float Between(float least, float most) => least + chance.NextSingle() * (most - least);
    }

    private static Vector2[] Curve(List<Vector2> knots)
    {
        List<Vector2> line = [knots[0]];
        for (int i = 0; i + 1 < knots.Count; i++)
        {
            (Vector2 before, Vector2 a, Vector2 b, Vector2 after) = (
                knots[Math.Max(0, i - 1)],
                knots[i],
                knots[i + 1],
                knots[Math.Min(knots.Count - 1, i + 2)]
            );
            int steps = Math.Max(1, (int)(Vector2.Distance(a, b) / Step));
            for (int step = 1; step < steps; step++)
            {
                float t = step / (float)steps;
                line.Add(
                    .5f
                        * (
                            2 * a
                            + (b - before) * t
                            + (2 * before - 5 * a + 4 * b - after) * t * t
                            + (3 * a - before - 3 * b + after) * t * t * t
                        )
                );
            }
            line.Add(b);
        }
        return [.. line];
    }

    private static Vector2[] Smooth(List<Vector2> line)
    {
        Vector2[] smooth = [.. line];
        for (int round = 0; round < CoastSmoothing; round++)
        {
            Vector2 before = smooth[0];
            for (int i = 1; i + 1 < smooth.Length; i++)
            {
                Vector2 at = smooth[i];
                smooth[i] = (before + 2 * at + smooth[i + 1]) / 4;
                before = at;
            }
        }
        return smooth;
    }
}

/// <summary>Land or water that nobody can own.</summary>
/// <param name="IsBetween">Whether the land or water lies between provinces, not about all of them.</param>
public sealed record LandShape(string Kind, bool IsBetween, Vector2[] Ring)
{
    /// <summary>Sea, dunes or ash about the land lie lower than it; hills run on from it.</summary>
    public bool IsLand => IsBetween || Kind == "hills";
}
