/*
 * Paints a pale morning field with rows of empty boots that shrink towards the horizon, a few
 * soldiers still standing and one in front with a pot of soup. Sky, haze and ground come first,
 * then the rows from far to near, then the figures, so nearer things cover farther ones. Pair
 * decides by size how much detail a pair of boots gets. The hanging paper closes the page.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: the rows of soldiers are nearly empty. One of the last was taking them soup.</summary>
internal static class LastRowsPage
{
    /// <summary>
    /// Below .3 Sky draws no stars, and the land is left undimmed on this page.
    /// </summary>
    private const float Night = .18f;

    public static void Draw(Pen pen, FighterBook cast)
    {
        ListSheet.Sky(pen, Night);
        pen.Glow(1000, 250, 700, 260, SKColor.Parse("#FFDCA8"), .9f, .03f);
        pen.Distance("embers", (0, 240));
        // A haze over the far land that grows from clear at y 80 to .4 at 230. The ground, painted
        // next, covers its lower end from y 264 down.
        pen.Gradient(
            Shapes.Box(0, 60, StoryPages.Width, 240),
            new(0, 80),
            new(0, 230),
            SKColor.Parse("#C89AA4").Faded(0),
            SKColor.Parse("#C89AA4").Faded(.4f)
        );
        pen.Gradient(
            Shapes.Box(0, 264, StoryPages.Width, 400),
            new(0, 264),
            new(0, 620),
            SKColor.Parse("#D0A8A0"),
            SKColor.Parse("#94788E"),
            SKColor.Parse("#5E5078")
        );
        // Four thousand pairs of boots, whose owners have gone home.
        for (int row = 0; row < 13; row++)
        {
            // The power of 1.6 crowds the far rows together. Row 0 has y 276 and size .1, row 6
            // about y 375 and size .3, and row 12 y 576 and size .72. Spacing follows size, so
            // boots and gaps shrink at the same rate.
            float near = MathF.Pow(row / 12f, 1.6f),
                y = 276 + 300 * near,
                size = .1f + .62f * near,
                step = 118 * size;
            // Counting in whole steps from x 700 makes the columns of the rows converge there. Odd
            // rows move by half a step.
            for (float x = 700 - step * 40; x < 1440; x += step)
                if (x > -60 && MathF.Abs(x - 800) > 130 * near * (row > 9 ? 1 : 0))
                    Pair(pen, x + row % 2 * step * .5f, y, size);
        }
        foreach ((float x, float y, float size) in ((float, float, float)[])[(560, 372, .3f), (1050, 340, .25f), (1170, 420, .42f)])
        {
            pen.Soft(Shapes.Oval(x + 30 * size, y + 2, 70 * size, 9 * size), Palette.Violet, .5f, 2);
            // Those left of x 800 look right and the others left, so they all face the middle.
            ListSheet.Soldier(
                pen,
                cast,
                x,
                y,
                size,
                idle => idle with { MainArm = new(6, 14, 10), OffArm = new(-6, 6, 10), MainLeg = new(4, 0), OffLeg = new(-6, -4) },
                looksRight: x < 800
            );
        }
        pen.GroundShadow(836, 604, 1);
        pen.Actor(
            cast.Unarmed("skeleton", "#B8705E"),
            820,
            604,
            .92f,
            pose: idle =>
                idle with
                {
                    Torso = -2,
                    Head = 10,
                    MainArm = new(70, 132, 130),
                    OffArm = new(-4, 20, 10),
                    MainLeg = new(6, 2),
                    OffLeg = new(-8, -4),
                },
            mood: Mood.Talking
        );
        Pot(pen);
        ListSheet.Paper(pen, 8);
    }

    private static void Pair(Pen pen, float x, float y, float size)
    {
        // Above .34, which is row 7 and nearer, the full boots are drawn. Farther rows get two
        // plain boxes and a faint shadow, which is enough at that size and saves much drawing over
        // hundreds of pairs.
        if (size > .34f)
        {
            pen.Boots(x, y, size);
            return;
        }
        pen.Fill(Shapes.Box(x - 20 * size, y - 60 * size, 26 * size, 60 * size), SKColor.Parse("#5E4254"));
        pen.Fill(Shapes.Box(x + 14 * size, y - 64 * size, 26 * size, 60 * size), SKColor.Parse("#6E4E58"));
        pen.Fill(Shapes.Box(x + 20 * size, y - 6 * size, 90 * size, 8 * size), SKColor.Parse("#5A4676"), .4f);
    }

    /// <summary>
    /// The order stacks the pot: the body hides the ends of the handle, the soup lies over the
    /// body's upper edge, and the ladle stands in the soup.
    /// </summary>
    private static void Pot(Pen pen) => pen.Placed(960, 604, () =>
        {
            pen.Soft("-60,4 60,-4 200,14 40,20", Palette.Violet, .5f, 5);
            pen.Inked(
                ink =>
                {
                    ink.Line("-58,-74 0,-146 58,-74", 5, Palette.Ink);
                    ink.Surface("-62,-80! 62,-80! 56,-8 0,6 -56,-8", "#7E86A4", 16, 5, 0);
                    ink.Surface(Shapes.Oval(0, -80, 64, 15), "#D29A54", 5, 0, 2.6f);
                    ink.Surface(Shapes.Tube("20,-84 40,-130 66,-168", 9, 8, 8), "#A8703F", 3, 2, 0);
                },
                3.8f
            );
            pen.Steam(-10, -90, .9f, .6f);
        });
}
