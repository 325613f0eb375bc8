using System.Numerics;

namespace Viruzurive.Art.Chapters.Geometry;

/// <summary>The straight cells about all sites of a map. Neighbours share their corners exactly.</summary>
internal sealed class LandCells
{
    private const float Beyond = 700; // how far the land goes on outside of the picture
    private const float Strength = 400; // of a weight
    private const float SamePlace = 4; // corners as near as this are one

    private readonly List<Vector2> corners = [];

    public LandCells(IReadOnlyList<Site> sites)
    {
        Edge[][] raw = [.. Enumerable.Range(0, sites.Count).Select(i => Cut(sites, i))];
        All = [.. raw.Select(Join)];
    }

    /// <summary>The edges of each cell in their order round it.</summary>
    public Edge[][] All { get; }

    private static Edge[] Cut(IReadOnlyList<Site> sites, int own)
    {
        Site site = sites[own];
        List<Edge> cell =
        [
            new(new(-Beyond, -Beyond), default, -1),
            new(new(ChapterLand.Width + Beyond, -Beyond), default, -1),
            new(new(ChapterLand.Width + Beyond, ChapterLand.Height + Beyond), default, -1),
            new(new(-Beyond, ChapterLand.Height + Beyond), default, -1),
        ];
        for (int other = 0; other < sites.Count && cell.Count > 0; other++)
        {
            if (other == own)
                continue;
            Vector2 middle = (site.At + sites[other].At) / 2,
                way = sites[other].At - site.At;
            float push = (site.Weight - sites[other].Weight) * Strength;
            List<Edge> rest = [];
            for (int i = 0; i < cell.Count; i++)
            {
                (Vector2 p, Vector2 q) = (cell[i].From, cell[(i + 1) % cell.Count].From);
                float at = Vector2.Dot(p - middle, way) - push,
                    next = Vector2.Dot(q - middle, way) - push;
                if (at <= 0)
                    rest.Add(cell[i]);
                if (at <= 0 != next <= 0)
                    rest.Add(new(Vector2.Lerp(p, q, at / (at - next)), default, at <= 0 ? other : cell[i].Behind));
            }
            cell = rest;
        }
        return [.. cell.Select((edge, i) => edge with { To = cell[(i + 1) % cell.Count].From })];
    }

    private Edge[] Join(Edge[] cell) =>
        [.. cell.Select(edge => edge with { From = Shared(edge.From), To = Shared(edge.To) }).Where(edge => edge.From != edge.To)];

    private Vector2 Shared(Vector2 at)
    {
        foreach (Vector2 corner in corners)
            if (Vector2.DistanceSquared(corner, at) < SamePlace * SamePlace)
                return corner;
        Vector2 whole = new(MathF.Round(at.X), MathF.Round(at.Y));
        corners.Add(whole);
        return whole;
    }

    public readonly record struct Site(Vector2 At, float Weight);

    /// <param name="Behind">The site on the edge's other side; -1 at the end of the world.</param>
    public readonly record struct Edge(Vector2 From, Vector2 To, int Behind);
}
