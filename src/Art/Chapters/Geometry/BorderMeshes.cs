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
    private const int FadeSteps = 5,
        Onwards = 4;
    private const float Dash = 20,
        Gap = 17;
    private const float ToothEvery = 58,
        ToothHalf = 18,
        ToothHigh = 34;

    /// <summary>The band along a front, and its light on the land behind it.</summary>
    public static LayoutMesh Front(ProvinceShape province, int neighbour)
    {
        LayoutMesh mesh = Rails(
            province,
            neighbour,
            (Edge - Soft, 0),
            (Edge, 1),
            (Band, 1),
            (Band + Soft, Bright),
            (Middle, Dim),
            (Glow, 0)
        );
        for (int border = 0; border < province.Borders.Length; border++)
            if (province.Borders[border].Neighbour == neighbour)
                foreach (int way in (int[])[-1, 1])
                    Fade(mesh, province, border, way);
        return mesh;
    }

    // Light doesn't end at a corner: it turns about it, up to the next border.
    private static void Fade(LayoutMesh mesh, ProvinceShape province, int border, int way)
    {
        int corner = province.EndOf(border, way);
        Vector2 middle = province.InsideAt(corner, 0),
            inwards = province.InsideAt(corner, 1) - middle,
            onwards = province.InsideAt(corner + Onwards * way, 0) - middle;
        float from = MathF.Atan2(inwards.Y, inwards.X),
            turn = MathF.IEEERemainder(MathF.Atan2(onwards.Y, onwards.X) - from, MathF.Tau);
        Vector2 At(int step, float distance) =>
            middle + distance * new Vector2(MathF.Cos(from + turn * step / FadeSteps), MathF.Sin(from + turn * step / FadeSteps));
        for (int step = 0; step < FadeSteps; step++)
        {
            mesh.Triangle(middle, At(step, Middle), At(step + 1, Middle), Bright, Dim, Dim);
            mesh.Triangle(At(step, Middle), At(step, Glow), At(step + 1, Glow), Dim, 0, 0);
            mesh.Triangle(At(step, Middle), At(step + 1, Glow), At(step + 1, Middle), Dim, 0, Dim);
        }
    }

    /// <summary>Thin lines on both sides of the band, in ink.</summary>
    public static LayoutMesh Ink(ProvinceShape province, int neighbour)
    {
        LayoutMesh mesh = new();
        Rails(mesh, province, neighbour, (0, 1), (Edge, 1), (Edge + Soft, 0));
        Rails(mesh, province, neighbour, (Band - Soft, 0), (Band, 1), (Band + 3, 1), (Band + 3 + Soft, 0));
        return mesh;
    }

    /// <summary>A pale line in the middle of the band.</summary>
    public static LayoutMesh Core(ProvinceShape province, int neighbour) =>
        Rails(province, neighbour, (Edge + 4, 0), (Edge + 4 + Soft, 1), (Band - 7 - Soft, 1), (Band - 7, 0));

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
            Vector2[] near = province.Inside(border, rails[0].Depth);
            for (int i = 1; i < rails.Length; i++)
            {
                Vector2[] far = province.Inside(border, rails[i].Depth);
                mesh.Strip(near, far, rails[i - 1].Opacity, rails[i].Opacity);
                near = far;
            }
        }
    }
}
