/*
 * Paints the river, the roads and the paved oval of the town, and answers where on that ground
 * something may stand. Both jobs read the same lines and width tables, so moving a road changes
 * the picture and the answer of IsFree together. Draw works from the bottom up: river, road edges,
 * road surfaces, paved oval, slabs. Walks gives the middle lines of the roads, without the river,
 * and works them out afresh on each enumeration.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.City;

/// <summary>The river, the roads and the paved place of the town.</summary>
internal static class Ways
{
    public static readonly Vector2 Place = new(1320, 604);

    private static readonly Shape river = "2050,300 2088,350 2040,420 2100,520 2128,610 2040,705 1965,790 1930,940";
    private static readonly float[] riverWidths = [8, 14, 20, 30, 38, 46, 58, 76];
    /// <summary>
    /// Each road has as many widths as its line has points. Covers spreads the widths evenly over
    /// the walked line, so a missing or extra one shifts the rest along the road.
    /// </summary>
    private static readonly (Shape Line, float[] Widths)[] roads =
    [
        ("1306,300 1314,350 1330,430 1320,540", [15, 24, 34, 44]),
        ("1340,660 1345,740 1280,830 1240,940", [58, 62, 76, 96]),
        ("1180,604 1070,560 930,545 760,560 560,548 330,556 120,540 -60,556", [48, 40, 36, 34, 34, 30, 28, 30]),
        ("1220,670 1130,730 960,752 740,748 560,760 360,742 330,850 140,880 -60,872", [50, 46, 44, 42, 42, 38, 40, 44, 46]),
        ("1430,660 1560,716 1760,722 1930,700 2090,664 2210,726 2420,716 2700,694", [50, 44, 42, 40, 36, 38, 40, 40]),
        ("1440,560 1540,510 1620,490 1800,505 1950,560 1960,640 1930,700", [42, 34, 28, 26, 26, 28, 32]),
        ("2210,726 2170,600 2200,500 2330,470 2440,440", [34, 28, 26, 24, 22]),
    ];

    /// <summary>The lines along which people walk.</summary>
    public static IEnumerable<List<Vector2>> Walks => roads.Select(road => road.Line.Walk());

    public static void Draw(Pen pen)
    {
        pen.Fill(Ribbon(river, riverWidths, 12), Parse("#7C7448"));
        pen.Fill(Ribbon(river, riverWidths, 7).Moved(-2, 0), Parse("#E3CE92"));
        Shape water = Ribbon(river, riverWidths, 0);
        pen.Fill(water, Parse("#7FB4B4"));
        pen.Crescent(water, 10, 3, Parse("#5C95A0"));
        pen.Within(water, () => DrawRipples(pen));

        // The dark edges of all roads go down before any pale surface, so that where two roads
        // meet no edge cuts across the other.
        foreach ((Shape line, float[] widths) in roads)
            pen.Fill(Ribbon(line, widths, 8), Parse("#A98D58"), .75f);
        // The edge of the paved oval is set 4 lower than its surface, so it shows 9 below (4 + 111
        // - 106) but only 1 above.
        pen.Fill(Shapes.Oval(Place.X, Place.Y + 4, 222, 111), Parse("#A98D58"), .8f);
        foreach ((Shape line, float[] widths) in roads)
            pen.Fill(Ribbon(line, widths, 0).Moved(-1, 0), Parse("#EBD3A0"));
        DrawPlace(pen);
        DrawSlabs(pen);
    }

    /// <summary>Whether something may grow here: not where people walk or water runs.</summary>
    public static bool IsFree(Vector2 at) =>
        ((at - Place) / new Vector2(230, 118)).LengthSquared() >= 1
        && !IsWet(at)
        && !Array.Exists(roads, road => Covers(road.Line, road.Widths, at));

    public static bool IsWet(Vector2 at) => Covers(river, riverWidths, at);

    /// <summary>
    /// Measures to the walked points themselves, not to the stretches between them. Height counts
    /// one and a half times, so the reach is flatter than it is wide: a width of 76 gives 76 * .5 +
    /// 10 = 48 sideways, but 32 up or down.
    /// </summary>
    private static bool Covers(Shape line, float[] widths, Vector2 at)
    {
        List<Vector2> walk = line.Walk();
        // The index uses whole-number division: with 8 widths and 80 walked points, points 0 to 9
        // take the first width.
        for (int i = 0; i < walk.Count; i++)
            if (
                ((at - walk[i]) * new Vector2(1, 1.5f)).Length()
                < widths[Math.Min(widths.Length - 1, i * widths.Length / walk.Count)] * .5f + 10
            )
                return true;
        return false;
    }

    private static Shape Ribbon(Shape line, float[] widths, float more) =>
        Shapes.Tube(line, [.. widths.Select(width => width * .86f + more)]);

    private static void DrawRipples(Pen pen)
    {
        Random chance = new(5);
        List<Vector2> walk = river.Walk();
        for (int i = 0; i < 26; i++)
        {
            // One number sets place, length and thickness, so ripples grow downstream with the
            // river: t = .5 gives a length of 21 and a thickness of 2.4 halfway along.
            float t = chance.NextSingle(),
                length = 8 + 26 * t;
            Vector2 at = walk[(int)(t * (walk.Count - 1))] + new Vector2(chance.Between(-12, 12) * t * 1.6f, 0);
            pen.Brush(
                Shapes.Through(at - new Vector2(length / 2, 0), at + new Vector2(0, 1.5f), at + new Vector2(length / 2, 0)),
                1.4f + 2 * t,
                Parse(chance.Next(3) > 0 ? "#DDF0E6" : "#548A96").Faded(.85f)
            );
        }
    }

    private static void DrawPlace(Pen pen)
    {
        pen.Fill(Shapes.Oval(Place.X, Place.Y, 216, 106), Parse("#EFDCB2"));
        pen.Line(Shapes.Oval(Place.X, Place.Y, 184, 90), 3, Parse("#CDAE7E"));
        pen.Line(Shapes.Oval(Place.X, Place.Y, 104, 50), 2.4f, Parse("#CDAE7E"));
        for (int i = 0; i < 24; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 24);
            pen.Line(
                Shapes.Angular(Place + new Vector2(104 * cos, 50 * sin), Place + new Vector2(184 * cos, 90 * sin)),
                1.6f,
                Parse("#D6BA8A")
            );
        }
    }

    private static void DrawSlabs(Pen pen)
    {
        // The fixed seed lays the same slabs at each drawing, as long as the order of the calls on
        // it stays the same.
        Random chance = new(7);
        for (int i = 0; i < 110; i++)
        {
            List<Vector2> walk = roads[chance.Next(roads.Length)].Line.Walk();
            Vector2 at = walk[chance.Next(walk.Count)] + new Vector2(chance.Between(-12, 12), chance.Between(-5, 5));
            pen.Dot(at.X, at.Y, chance.Between(3, 7), Parse(chance.Next(3) > 0 ? "#D6BA8A" : "#F8E8C4"), chance.Between(1.4f, 2.6f));
        }
    }
}
