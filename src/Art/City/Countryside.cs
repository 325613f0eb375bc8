using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.City;

/// <summary>Sky, mountains, lake and fields behind the town, in the light of a late afternoon. 1600 wide.</summary>
internal static class Countryside
{
    private const float Width = 1600;

    public static void Draw(Pen pen)
    {
        DrawSky(pen);
        DrawPeaks(pen, "#D8B7A8", "#A993AE", snow: true, new(560, 260), new(640, 205), new(700, 222), new(800, 120), new(868, 180), new(930, 146),
            new(1040, 222), new(1110, 186), new(1230, 260));
        DrawPeaks(pen, "#CBAA9E", "#9C87A4", snow: true, new(1050, 265), new(1160, 210), new(1230, 226), new(1340, 158), new(1430, 214),
            new(1500, 186), new(1660, 265));
        DrawPeaks(pen, "#DDBDA6", "#B39BAE", snow: false, new(-40, 262), new(60, 205), new(150, 232), new(240, 196), new(380, 262));
        DrawLake(pen);
        DrawFields(pen);
    }

    private static void DrawSky(Pen pen)
    {
        pen.Gradient(Shapes.Box(0, 0, Width, 300), new(0, 0), new(0, 250), Parse("#8FB6BF"), Parse("#F0D3A2"), Parse("#FCE3AE"));
        pen.Within(Shapes.Box(0, 0, Width, 320), () => pen.Glow(330, 150, 420, 420, Parse("#FFF0C0"), .95f, .12f));
        Shape cloud = "-126,2! -96,-9 -66,-10 -46,-30 -10,-40 22,-28 46,-31 72,-13 104,-11 134,2! 60,7 -50,6";
        foreach ((float x, float y, float size) in ((float, float, float)[])[(1180, 128, 1.5f), (620, 112, 1.1f), (1500, 170, .9f), (60, 150, 1)])
            pen.Surface(cloud.Scaled(size).Moved(x, y), new(Parse("#FFF0CF"), Parse("#EBC4AE"), SKColors.White, Parse("#D8A898")), 6, 0, 0);
    }

    private static void DrawPeaks(Pen pen, string lit, string shaded, bool snow, params Vector2[] line)
    {
        Shape range = Shapes.Angular(line);
        pen.Fill(range, Parse(lit));
        pen.Within(range, () =>
        {
            for (int i = 1; i < line.Length - 1; i++)
            {
                (Vector2 a, Vector2 top, Vector2 b) = (line[i - 1], line[i], line[i + 1]);
                if (top.Y > a.Y || top.Y > b.Y) continue;
                Vector2 At(float across, float down) => new(top.X + (b.X - top.X) * across, top.Y + (b.Y - top.Y) * down);
                pen.Fill(Shapes.Angular(top, At(-.05f, .26f), At(.07f, .46f), At(-.04f, .78f), At(.05f, 1.5f), b + new Vector2(30, 40), b), Parse(shaded));
                if (!snow) continue;
                Vector2 Left(float across, float down) => new(top.X + (a.X - top.X) * across, top.Y + (a.Y - top.Y) * down);
                pen.Fill(Shapes.Angular(top, Left(.26f, .26f), Left(.12f, .22f), new(top.X - 3, top.Y + (a.Y - top.Y) * .34f), At(.12f, .2f),
                    At(.22f, .22f)), Parse("#FFF3DA"));
            }
        });
    }

    private static void DrawLake(Pen pen)
    {
        pen.Fill("330,252 480,240 640,246 720,262 600,284 400,288 300,272", Parse("#C9D3C4"));
        Random chance = new(11);
        for (int i = 0; i < 9; i++)
        {
            float half = chance.Between(7, 30), x = 400 + chance.Between(-50, 90), y = 250 + i * 4;
            pen.Dot(x, y, half, Parse("#FFF8DC").Faded(.9f), 1.3f);
        }
    }

    private static void DrawFields(Pen pen)
    {
        pen.Fill("-60,262 200,240 420,272 640,274 860,250 1100,262 1340,244 1660,256! 1700,500! -60,500!", Parse("#CDBE82"));
        foreach ((float from, float to, float y, string colour) in ((float, float, float, string)[])[(620, 820, 276, "#DDC57A"),
            (700, 900, 290, "#B6B06E"), (980, 1180, 282, "#E0BE74"), (1060, 1260, 296, "#B9AE6C"), (30, 210, 280, "#DDC57A"),
            (420, 560, 300, "#BDB46E")])
            pen.Fill(FormattableString.Invariant($"M{from},{y} Q{(from + to) / 2},{y - 9} {to},{y - 2} L{to + 22},{y + 12} Q{(from + to) / 2},{y + 4} {from - 18},{y + 13} Z"), Parse(colour));
        // The ground of the town: three broad steps, each lit along its crown.
        (Shape Step, string Colour, string Light)[] steps =
        [
            ("-60,330 140,292 420,318 700,322 980,300 1260,312 1430,268 1680,300! 1700,960! -60,960!", "#B4AE62", "#D3C47A"),
            ("-60,470 180,440 420,452 640,500 980,486 1240,452 1480,470 1680,440! 1700,960! -60,960!", "#A6A457", "#C9BC6E"),
            ("-60,690 160,640 420,660 700,720 1020,716 1300,650 1480,650 1680,620! 1700,960! -60,960!", "#97994F", "#B9AF62"),
        ];
        foreach ((Shape step, string colour, string light) in steps)
        {
            pen.Fill(step, Parse(colour));
            pen.Crescent(step, 2, 9, Parse(light));
        }
    }
}
