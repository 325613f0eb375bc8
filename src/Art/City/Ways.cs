using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.City;

/// <summary>The river, the roads and the paved place of the town.</summary>
internal static class Ways
{
    private static readonly Shape river = "1085,300 1120,350 1075,420 1150,510 1165,600 1080,700 1010,790 1000,930";
    private static readonly float[] riverWidths = [8, 14, 20, 30, 38, 46, 58, 76];
    private static readonly (Shape Line, float[] Widths)[] roads =
    [
        ("860,560 905,470 850,400 820,330 806,300", [52, 34, 24, 18, 15]), ("800,600 620,560 430,520 250,452", [48, 40, 36, 40]),
        ("780,640 600,690 420,740 200,738", [50, 46, 44, 46]),
        ("920,610 1080,590 1200,604 1340,640 1440,640", [50, 40, 38, 42, 40]), ("900,640 880,740 800,820 780,930", [58, 62, 76, 96]),
        ("1340,640 1290,700 1330,770", [36, 34, 40]),
        ("1340,620 1290,500 1330,400 1420,330", [34, 28, 24, 22]), ("520,545 500,480 560,440", [28, 26, 26]),
    ];

    public static void Draw(Pen pen)
    {
        pen.Fill(Ribbon(river, riverWidths, 12), Parse("#7C7448"));
        pen.Fill(Ribbon(river, riverWidths, 7).Moved(-2, 0), Parse("#E3CE92"));
        Shape water = Ribbon(river, riverWidths, 0);
        pen.Fill(water, Parse("#7FB4B4"));
        pen.Crescent(water, 10, 3, Parse("#5C95A0"));
        pen.Within(water, () => DrawRipples(pen));

        foreach ((Shape line, float[] widths) in roads) pen.Fill(Ribbon(line, widths, 8), Parse("#A98D58"), .75f);
        pen.Fill(Shapes.Oval(873, 616, 222, 111), Parse("#A98D58"), .8f);
        foreach ((Shape line, float[] widths) in roads) pen.Fill(Ribbon(line, widths, 0).Moved(-1, 0), Parse("#EBD3A0"));
        DrawPlace(pen);
        DrawSlabs(pen);
    }

    /// <summary>Nothing grows where people walk or water runs.</summary>
    public static bool IsFree(Vector2 at)
    {
        if (((at - new Vector2(872, 612)) / new Vector2(230, 118)).LengthSquared() < 1) return false;
        foreach ((Shape line, float[] widths) in (IEnumerable<(Shape, float[])>)[.. roads, (river, riverWidths)])
        {
            List<Vector2> walk = line.Walk();
            for (int i = 0; i < walk.Count; i++)
                if (((at - walk[i]) * new Vector2(1, 1.5f)).Length() < widths[Math.Min(widths.Length - 1, i * widths.Length / walk.Count)] * .5f + 10)
                    return false;
        }
        return true;
    }

    private static Shape Ribbon(Shape line, float[] widths, float more) => Shapes.Tube(line, [.. widths.Select(width => width * .86f + more)]);

    private static void DrawRipples(Pen pen)
    {
        Random chance = new(5);
        List<Vector2> walk = river.Walk();
        for (int i = 0; i < 26; i++)
        {
            float t = chance.NextSingle(), length = 8 + 26 * t;
            Vector2 at = walk[(int)(t * (walk.Count - 1))] + new Vector2(chance.Between(-12, 12) * t * 1.6f, 0);
            pen.Brush(Shapes.Through(at - new Vector2(length / 2, 0), at + new Vector2(0, 1.5f), at + new Vector2(length / 2, 0)), 1.4f + 2 * t,
                Parse(chance.Next(3) > 0 ? "#DDF0E6" : "#548A96").Faded(.85f));
        }
    }

    private static void DrawPlace(Pen pen)
    {
        pen.Fill(Shapes.Oval(872, 612, 216, 106), Parse("#EFDCB2"));
        pen.Line(Shapes.Oval(872, 612, 184, 90), 3, Parse("#CDAE7E"));
        pen.Line(Shapes.Oval(872, 612, 104, 50), 2.4f, Parse("#CDAE7E"));
        for (int i = 0; i < 24; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 24);
            pen.Line(Shapes.Angular(new(872 + 104 * cos, 612 + 50 * sin), new(872 + 184 * cos, 612 + 90 * sin)), 1.6f, Parse("#D6BA8A"));
        }
    }

    private static void DrawSlabs(Pen pen)
    {
        Random chance = new(7);
        for (int i = 0; i < 60; i++)
        {
            List<Vector2> walk = roads[chance.Next(roads.Length)].Line.Walk();
            Vector2 at = walk[chance.Next(walk.Count)] + new Vector2(chance.Between(-12, 12), chance.Between(-5, 5));
            pen.Dot(at.X, at.Y, chance.Between(3, 7), Parse(chance.Next(3) > 0 ? "#D6BA8A" : "#F8E8C4"), chance.Between(1.4f, 2.6f));
        }
    }
}
