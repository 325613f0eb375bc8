using System.Numerics;

namespace Viruzurive.Art.Chapters.Geometry;

/// <summary>
/// What is drawn along borders. All fronts run at fixed distances inside of their province, so they meet at its corners whoever owns the
/// land behind them.
/// </summary>
internal static class BorderMeshes
{
    private const float Edge = 2; // between the two bands of a front
    private const float Band = 21;
    private const float Soft = 3; // at the smallest screen about a pixel
    private const float Glow = 92,
        Middle = Band + (Glow - Band) * .4f;
    private const float Bright = .62f,
        Dim = .26f;
    private const int Onwards = 4;
    private const float Narrow = .8f; // fronts grow narrower towards a corner, and so do their turns
    private const float Dash = 20,
        Gap = 17;
    private const float ToothEvery = 58,
        ToothHalf = 18,
        ToothHigh = 34;

    private static readonly (float Depth, float Opacity)[] front =
    [
        (Edge - Soft, 0),
        (Edge, 1),
        (Band, 1),
        (Band + Soft, Bright),
        (Middle, Dim),
        (Glow, 0),
    ];
    private static readonly (float Depth, float Opacity)[] ink = [(Band - Soft, 0), (Band, 1), (Band + 3, 1), (Band + 3 + Soft, 0)];
    private static readonly (float Depth, float Opacity)[] core =
    [
        (Edge + 4, 0),
        (Edge + 4 + Soft, 1),
        (Band - 7 - Soft, 1),
        (Band - 7, 0),
    ];

    /// <summary>The band along a front, and its light on the land behind it.</summary>
    public static LayoutMesh Front(ProvinceShape province, int neighbour) => Rails(province, neighbour, front);

    /// <summary>Thin lines on both sides of the band, in ink.</summary>
    public static LayoutMesh Ink(ProvinceShape province, int neighbour)
    {
        LayoutMesh mesh = new();
        Rails(mesh, province, neighbour, (0, 1), (Edge, 1), (Edge + Soft, 0));
        Rails(mesh, province, neighbour, ink);
        return mesh;
    }

    /// <summary>A pale line in the middle of the band.</summary>
    public static LayoutMesh Core(ProvinceShape province, int neighbour) => Rails(province, neighbour, core);

    /// <summary>What goes on from a front's ends, about the corner and up to the next border.</summary>
    public static LayoutMesh FrontTurns(ProvinceShape province, int neighbour) => Turns(province, neighbour, front);

    public static LayoutMesh InkTurns(ProvinceShape province, int neighbour) => Turns(province, neighbour, ink);

    public static LayoutMesh CoreTurns(ProvinceShape province, int neighbour) => Turns(province, neighbour, core);

    // At the next border it meets what comes from the neighbour. Turns lie under all fronts, so they show only where that border has none.
    private static LayoutMesh Turns(ProvinceShape province, int neighbour, (float Depth, float Opacity)[] rails)
    {
        LayoutMesh mesh = new();
        for (int border = 0; border < province.Borders.Length; border++)
            if (province.Borders[border].Neighbour == neighbour)
                foreach (int way in (int[])[-1, 1])
                {
                    int corner = province.EndOf(border, way);
                    Vector2 middle = province.InsideAt(corner, 0),
                        onwards = Vector2.Normalize(province.InsideAt(corner + Onwards * way, 0) - middle) * Narrow;
                    Vector2[] Across(float depth) => [End(province, corner, way, depth).At, middle + onwards * depth];
                    for (int i = 1; i < rails.Length; i++)
                        mesh.Strip(Across(rails[i - 1].Depth), Across(rails[i].Depth), rails[i - 1].Opacity, rails[i].Opacity);
                }
        return mesh;
    }

    /// <summary>The teeth along a front, which point away from the player.</summary>
    /// <param name="thick">How much larger the teeth are drawn, for the ink that lies under them.</param>
    public static LayoutMesh Teeth(ProvinceShape province, int neighbour, float thick)
    {
        LayoutMesh mesh = new();
        for (int border = 0; border < province.Borders.Length; border++)
        {
            if (province.Borders[border].Neighbour != neighbour)
                continue;
            Vector2[] root = province.Inside(border, Band),
                inner = province.Inside(border, Band + ToothHigh);
            float length = 0;
            for (int i = 1; i < root.Length; i++)
                length += Vector2.Distance(root[i - 1], root[i]);
            int count = Math.Max(1, (int)MathF.Round((length - 40) / ToothEvery));
            float every = length / count,
                run = -every / 2;
            for (int i = 1; i < root.Length; i++)
            {
                run += Vector2.Distance(root[i - 1], root[i]);
                if (run < 0)
                    continue;
                run -= every;
                Vector2 along = Vector2.Normalize(root[Math.Min(i + 1, root.Length - 1)] - root[i - 1]),
                    deep = Vector2.Normalize(inner[i] - root[i]);
                float half = ToothHalf + thick * 1.5f;
                mesh.Triangle(
                    root[i] - along * half - deep * 2,
                    root[i] + deep * (ToothHigh + thick * 2.4f),
                    root[i] + along * half - deep * 2
                );
            }
        }
        return mesh;
    }

    /// <summary>Dashes between two provinces, whoever owns them.</summary>
    public static LayoutMesh Dashes(Vector2[] border)
    {
        LayoutMesh mesh = new();
        List<Vector2> dash = [];
        float run = -Gap;
        for (int i = 1; i < border.Length; i++)
        {
            (Vector2 from, Vector2 to) = (border[i - 1], border[i]);
            float length = Vector2.Distance(from, to);
            for (float at = 0; at < length; at += 2, run += 2)
            {
                if (run >= 0)
                    dash.Add(Vector2.Lerp(from, to, at / length));
                if (run < Dash)
                    continue;
                mesh.Line(dash, 6, Soft);
                dash.Clear();
                run = -Gap;
            }
        }
        return mesh;
    }

    /// <summary>A soft seam under the dashes.</summary>
    public static LayoutMesh Seam(Vector2[] border)
    {
        LayoutMesh mesh = new();
        mesh.Line(border, 4, 11);
        return mesh;
    }

    private static LayoutMesh Rails(ProvinceShape province, int neighbour, params ReadOnlySpan<(float Depth, float Opacity)> rails)
    {
        LayoutMesh mesh = new();
        Rails(mesh, province, neighbour, rails);
        return mesh;
    }

    private static void Rails(
        LayoutMesh mesh,
        ProvinceShape province,
        int neighbour,
        params ReadOnlySpan<(float Depth, float Opacity)> rails
    )
    {
        for (int border = 0; border < province.Borders.Length; border++)
        {
            if (province.Borders[border].Neighbour != neighbour)
                continue;
            Vector2[] near = Inside(province, border, rails[0].Depth);
            for (int i = 1; i < rails.Length; i++)
            {
                Vector2[] far = Inside(province, border, rails[i].Depth);
                mesh.Strip(near, far, rails[i - 1].Opacity, rails[i].Opacity);
                near = far;
            }
        }
    }

    private static Vector2[] Inside(ProvinceShape province, int border, float depth)
    {
        Vector2[] line = province.Inside(border, depth);
        foreach (int way in (int[])[-1, 1])
        {
            (int points, Vector2 end) = End(province, province.EndOf(border, way), way, depth);
            for (int i = 0; i < Math.Min(points, line.Length); i++)
                line[way < 0 ? i : ^(i + 1)] = end;
        }
        return line;
    }

    // Deep inside, the lines along two borders cross before they reach the corner between them: there they end.
    private static (int Points, Vector2 At) End(ProvinceShape province, int corner, int way, float depth)
    {
        Vector2 At(int steps) => province.InsideAt(corner + steps * way, depth);
        int most = (int)(depth / 6); // so many points reach about twice as far as the lines lie deep
        for (int back = most; back > 1; back--)
        for (int on = most; on > 1; on--)
        {
            (Vector2 from, Vector2 other) = (At(-back), At(on));
            (Vector2 along, Vector2 across) = (At(1 - back) - from, At(on - 1) - other);
            float turn = ProvinceShape.Cross(along, across),
                run = ProvinceShape.Cross(other - from, across) / turn;
            if (run is >= 0 and <= 1 && ProvinceShape.Cross(other - from, along) / turn is >= 0 and <= 1)
                return (back, from + along * run);
        }
        return (1, At(0));
    }
}
