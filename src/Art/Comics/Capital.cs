/*
 * Draws the city in two scales: Skyline shows it from afar around 0,0, and Lamp shows its lantern
 * close up, hanging from a bracket. Both work in their own small coordinates, so the caller places
 * and scales them. Skyline paints four rows of houses from the back to the front, then the city
 * wall over their feet, and the light last.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Comics;

/// <summary>The city with one lamp. It hangs over the kitchen door, and somebody lights it every evening.</summary>
internal static class Capital
{
    /// <summary>The capital from afar: a thousand dark windows about 0,0, and the lamp.</summary>
    public static void Skyline(Pen pen, SKColor wall, SKColor roof, float lamp = 1)
    {
        // A fixed seed keeps the city the same in every picture. One more or one fewer call on it
        // changes all the houses that follow.
        Random chance = new(77);
        for (int row = 0; row < 4; row++)
        {
            float low = -46 + row * 15,
                reach = 260 - MathF.Abs(row - 2) * 22;
            // Rows further back take more violet, as if seen through haze: .42 in row 0, .12 in
            // row 3.
            SKColor side = wall.Mix(Palette.Violet, .12f + (3 - row) * .1f);
            for (float x = -reach; x < reach; )
            {
                // The two back rows rise towards the middle: the extra height is 92 at x = 0 and
                // 23 at x = 150, where middle is .5. The front rows get a flat 12.
                float wide = chance.Between(15, 34),
                    middle = 1 - MathF.Abs(x) / 300,
                    high = chance.Between(16, 40) + (row < 2 ? 92 * middle * middle : 12);
                // The draw comes before the test of the row, so the front row uses up a number
                // too, though it has no towers.
                bool tower = chance.Next(4) == 0 && row < 3;
                if (tower)
                    (wide, high) = (wide * .6f, high * 1.4f);
                pen.Fill(Shapes.Angular(new(x, low), new(x, low - high), new(x + wide, low - high), new(x + wide, low)), side);
                pen.Fill(
                    Shapes.Angular(
                        new(x + wide * .62f, low),
                        new(x + wide * .62f, low - high),
                        new(x + wide, low - high),
                        new(x + wide, low)
                    ),
                    side.Shaded(.5f)
                );
                pen.Fill(
                    Shapes.Angular(
                        new(x - 2, low - high),
                        new(x + wide * .5f, low - high - (tower ? 30 : 14)),
                        new(x + wide + 2, low - high)
                    ),
                    roof.Mix(Palette.Violet, (3 - row) * .12f)
                );
                for (float y = low - high + 5; y < low - 4; y += 8)
                for (float at = x + 3; at < x + wide - 3; at += 6)
                    pen.Fill(Shapes.Box(at, y, 2.6f, 4), SKColor.Parse("#241A3E"), .8f);
                // The narrowest tower is 9 wide, so the step is at least 7 and the loop ends.
                x += wide + chance.Between(-2, 3);
            }
        }
        pen.Fill("-268,-2! -262,-17! 262,-17! 268,-2! 150,3 0,5 -150,3", wall.Shaded(.8f));
        // The battlements reach down to -16, one below the top of the wall at -17, so no gap
        // shows.
        for (int i = -17; i <= 17; i++)
            pen.Fill(Shapes.Box(i * 15 - 4, -21, 8, 5), wall.Shaded(.8f));
        foreach (float x in (float[])[-262, -130, 130, 262])
            pen.Fill(Shapes.Box(x - 9, -30, 18, 31), wall.Shaded(1.1f));
        // At zero or below there is no light at all. Above zero the value weakens only the glow,
        // while the bright dot keeps its full colour.
        if (lamp <= 0)
            return;
        pen.Glow(18, -26, 60, 52, SKColor.Parse("#FFD27A"), .95f * lamp, .04f);
        pen.Dot(18, -26, 3.4f, SKColor.Parse("#FFF9DC"));
    }

    /// <summary>The lamp on its bracket, whose end is at 0,0.</summary>
    public static void Lamp(Pen pen, bool isLit = true, bool hasMoths = false)
    {
        if (isLit)
        {
            pen.Glow(46, 46, 300, 270, SKColor.Parse("#FFC872"), .7f);
            pen.Glow(46, 46, 90, 90, SKColor.Parse("#FFF0BC"), .8f);
        }
        pen.Line("0,0 20,-16 46,-8", 8, Palette.Ink);
        pen.Line("0,0 20,-16 46,-8", 3.6f, SKColor.Parse("#6E6A86"));
        pen.Placed(46, 52, () => pen.StormLantern(isLit ? 1 : 0), .78f);
        if (!hasMoths)
            return;
        // Moths depend only on hasMoths, so they can also circle an unlit lamp.
        foreach (
            (float x, float y, float turn) in ((float, float, float)[])
                [(0, 30, -20), (98, 16, 30), (88, 84, 70), (14, 88, -60), (60, -24, 10)]
        )
            pen.Placed(
                x,
                y,
                () =>
                {
                    pen.Fill("0,0! -11,-9 -13,2 -3,5", SKColor.Parse("#F4E4C4"));
                    pen.Fill("0,0! 11,-9 13,2 3,5", SKColor.Parse("#D8C0A4"));
                    pen.Dot(0, 1, 1.8f, Palette.Ink, 4);
                },
                .8f,
                turn
            );
    }
}
