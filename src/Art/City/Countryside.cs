/*
 * Paints the backdrop on which the town is set, from the farthest layer to the nearest: sky,
 * mountains, lake, fields and the broad ground. Each layer covers the lower edge of the one
 * behind, so the order of calls in Draw matters. DrawPeaks builds a whole range from one line of
 * points, finding the summits itself and giving them shade and snow. The shapes reach to x 2740,
 * so a narrower canvas shows only their left part.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.City;

/// <summary>Sky, mountains, lake and fields behind the town, in the light of a late afternoon.</summary>
internal static class Countryside
{
    private const float Width = TownPlan.Width;

    public static void Draw(Pen pen)
    {
        DrawSky(pen);
        // csharpier-ignore
        DrawPeaks(
            pen, "#D8B7A8", "#A993AE", snow: true, new(880, 260), new(990, 212), new(1070, 228),
            new(1190, 118), new(1270, 186), new(1350, 150), new(1480, 224), new(1560, 180), new(1700, 262)
        );
        // csharpier-ignore
        DrawPeaks(
            pen, "#D8B7A8", "#A993AE", snow: true, new(-40, 262), new(60, 196), new(150, 226), new(280, 136),
            new(372, 200), new(440, 178), new(560, 262)
        );
        // csharpier-ignore
        DrawPeaks(
            pen, "#CBAA9E", "#9C87A4", snow: true, new(1760, 265), new(1900, 206), new(1980, 224),
            new(2120, 140), new(2230, 206), new(2320, 168), new(2440, 220), new(2540, 182), new(2700, 265)
        );
        // The low ranges without snow come after the high ones and stand in front of their feet.
        DrawPeaks(pen, "#DDBDA6", "#B39BAE", snow: false, new(420, 264), new(560, 210), new(660, 234), new(770, 202), new(930, 264));
        DrawPeaks(pen, "#DDBDA6", "#B39BAE", snow: false, new(1580, 266), new(1700, 220), new(1780, 240), new(1880, 214), new(2000, 266));
        DrawLake(pen);
        DrawFields(pen);
    }

    private static void DrawSky(Pen pen)
    {
        pen.Gradient(Shapes.Box(0, 0, Width, 300), new(0, 0), new(0, 250), Parse("#8FB6BF"), Parse("#F0D3A2"), Parse("#FCE3AE"));
        // The glow would spill below the horizon, so it is clipped at 320; the later layers cover
        // what remains under the sky.
        pen.Within(Shapes.Box(0, 0, Width, 320), () => pen.Glow(760, 150, 560, 420, Parse("#FFF0C0"), .95f, .12f));
        Shape cloud = "-126,2! -96,-9 -66,-10 -46,-30 -10,-40 22,-28 46,-31 72,-13 104,-11 134,2! 60,7 -50,6";
        foreach (
            (float x, float y, float size) in ((float, float, float)[])
                [(1980, 124, 1.5f), (1130, 104, 1.1f), (2480, 160, 1), (170, 128, 1.2f), (560, 164, .8f), (1600, 158, .8f)]
        )
            pen.Surface(cloud.Scaled(size).Moved(x, y), new(Parse("#FFF0CF"), Parse("#EBC4AE"), SKColors.White, Parse("#D8A898")), 6, 0, 0);
    }

    /// <summary>
    /// The points run from left to right, and the first and last are only the feet of the range:
    /// with fewer than three points it stays a plain fill.
    /// </summary>
    private static void DrawPeaks(Pen pen, string lit, string shaded, bool snow, params Vector2[] line)
    {
        Shape range = Shapes.Angular(line);
        pen.Fill(range, Parse(lit));
        // The faces below are drawn larger than the mountain, and this clip trims them to its
        // outline.
        pen.Within(range, () =>
        {
            for (int i = 1; i < line.Length - 1; i++)
            {
                (Vector2 a, Vector2 top, Vector2 b) = (line[i - 1], line[i], line[i + 1]);
                // Y grows downwards, so a point lower than either neighbour is a dip or a slope
                // and gets no face. In the first range 1070,228 lies below 990,212 and is passed
                // over, while 1190,118 is a summit.
                if (top.Y > a.Y || top.Y > b.Y)
                    continue;
                // Both values are shares of the way from the summit to the next point, and may
                // leave the range 0 to 1. From 1190,118 towards 1270,186, At(-.05, .26) gives 1186
                // and about 135.7, just left of the summit, which makes the edge between light and
                // shade ragged.
                Vector2 At(float across, float down) => new(top.X + (b.X - top.X) * across, top.Y + (b.Y - top.Y) * down);
                pen.Fill(
                    Shapes.Angular(top, At(-.05f, .26f), At(.07f, .46f), At(-.04f, .78f), At(.05f, 1.5f), b + new Vector2(30, 40), b),
                    Parse(shaded)
                );
                if (!snow)
                    continue;
                // The mirror of At, towards the point on the left.
                Vector2 Left(float across, float down) => new(top.X + (a.X - top.X) * across, top.Y + (a.Y - top.Y) * down);
                // Where both shares are equal the point lies on the ridge itself, as with
                // Left(.26f, .26f) and At(.22f, .22f); the points between them make the jagged
                // lower edge. Snow comes after the shade, so that it stays bright on both sides of
                // the summit.
                pen.Fill(
                    Shapes.Angular(
                        top,
                        Left(.26f, .26f),
                        Left(.12f, .22f),
                        new(top.X - 3, top.Y + (a.Y - top.Y) * .34f),
                        At(.12f, .2f),
                        At(.22f, .22f)
                    ),
                    Parse("#FFF3DA")
                );
            }
        });
    }

    private static void DrawLake(Pen pen)
    {
        pen.Fill("560,252 740,240 930,246 1030,262 880,284 640,288 520,272", Parse("#C9D3C4"));
        // The fixed seed keeps the glints in place. They lie in nine rows 4 apart, from y 250 to
        // 282, and only their length and x vary.
        Random chance = new(11);
        for (int i = 0; i < 9; i++)
        {
            float half = chance.Between(7, 30),
                x = 720 + chance.Between(-90, 160),
                y = 250 + i * 4;
            pen.Dot(x, y, half, Parse("#FFF8DC").Faded(.9f), 1.3f);
        }
    }

    private static void DrawFields(Pen pen)
    {
        pen.Fill("-60,262 240,242 640,272 1040,274 1420,250 1820,262 2240,244 2700,256! 2740,500! -60,500!", Parse("#CDBE82"));
        // Each field is a curved strip that leans outwards at the bottom: the first has its top
        // from 1080 to 1280 and its foot from 1062 to 1302. The path is written with the invariant
        // culture because a decimal comma, in a middle such as 425.5, would be read as a
        // separator.
        foreach (
            (float from, float to, float y, string colour) in ((float, float, float, string)[])
                [
                    (1080, 1280, 276, "#DDC57A"),
                    (1180, 1400, 290, "#B6B06E"),
                    (1640, 1840, 282, "#E0BE74"),
                    (1740, 1960, 296, "#B9AE6C"),
                    (60, 280, 280, "#DDC57A"),
                    (700, 880, 300, "#BDB46E"),
                    (2160, 2400, 276, "#DDC57A"),
                    (2300, 2560, 290, "#B6B06E"),
                    (330, 520, 296, "#B9AE6C"),
                ]
        )
            pen.Fill(
                FormattableString.Invariant(
                    $"M{from},{y} Q{(from + to) / 2},{y - 9} {to},{y - 2} L{to + 22},{y + 12} Q{(from + to) / 2},{y + 4} {from - 18},{y + 13} Z"
                ),
                Parse(colour)
            );
        // The ground of the town: three broad steps, each lit along its crown.
        (Shape Step, string Colour, string Light)[] steps =
        [
            ("-60,318 260,292 700,318 1160,322 1600,300 2060,312 2360,282 2740,300! 2740,960! -60,960!", "#B4AE62", "#D3C47A"),
            ("-60,500 300,470 700,482 1080,520 1600,506 2040,472 2400,490 2740,460! 2740,960! -60,960!", "#A6A457", "#C9BC6E"),
            ("-60,720 280,676 700,700 1160,750 1680,746 2140,690 2440,700 2740,670! 2740,960! -60,960!", "#97994F", "#B9AF62"),
        ];
        // Each step reaches down to 960 and is covered by the next, so they must stay in order
        // from far to near.
        foreach ((Shape step, string colour, string light) in steps)
        {
            pen.Fill(step, Parse(colour));
            pen.Crescent(step, 2, 9, Parse(light));
        }
    }
}
