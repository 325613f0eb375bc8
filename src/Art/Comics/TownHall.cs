/*
 * Paints a room straight onto the page, from back to front, in fixed page coordinates. Draw calls
 * Wall before Floor because the wall reaches down to 470 and the floor, which starts at 430, must
 * cover that overlap. Wall in turn calls Window for each opening, and nothing is kept between
 * calls.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Comics;

/// <summary>The hall where the council meets, on a late afternoon.</summary>
internal static class TownHall
{
    public static void Draw(Pen pen)
    {
        Wall(pen);
        Floor(pen);
    }

    private static void Wall(Pen pen)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 470),
            new(0, 0),
            new(StoryPages.Width, 0),
            SKColor.Parse("#E9C48A"),
            SKColor.Parse("#B07A62"),
            SKColor.Parse("#5A3850")
        );
        for (int i = 0; i < 8; i++)
            pen.Line(Shapes.Angular(new(i * 200 - 20, 0), new(i * 200 - 20, 440)), 14, SKColor.Parse("#6E4444").Faded(.55f));
        // Windows follow the posts in order to cover them: the post at 180 runs behind the first
        // opening, from 70 to 200.
        foreach (float x in (float[])[70, 268, 466])
            Window(pen, x, 40, 130, 250);
        pen.Fill(Shapes.Box(0, 330, StoryPages.Width, 120), SKColor.Parse("#7A4E48"), .7f);
        for (int i = 0; i < 12; i++)
            pen.Line(Shapes.Box(i * 122 + 12, 346, 98, 84, 4), 4, SKColor.Parse("#4E3040").Faded(.7f), closed: true);
    }

    private static void Floor(Pen pen)
    {
        pen.Gradient(
            Shapes.Box(0, 430, StoryPages.Width, 200),
            new(0, 430),
            new(0, 620),
            SKColor.Parse("#8A5A4A"),
            SKColor.Parse("#B9805A")
        );
        // Boards lie 44 apart at the back and 92 in front, so their lines all aim at one point,
        // near 713,247. Changing one spacing moves it.
        for (int i = -8; i < 26; i++)
            pen.Line(Shapes.Angular(new(420 + i * 44, 430), new(100 + i * 92, 630)), 3, SKColor.Parse("#5A3644").Faded(.6f));
        // Comes last to hide the seam at 430 and the ends of the boards.
        pen.Fill(Shapes.Box(0, 424, StoryPages.Width, 12), SKColor.Parse("#4E3040"));
    }

    private static void Window(Pen pen, float x, float y, float width, float height)
    {
        Shape opening = Shapes.Box(new SKRect(x, y, x + width, y + height), width / 2, width / 2, 0, 0);
        // Half of this line falls inside the opening and is painted over next, which leaves a
        // frame 11 wide.
        pen.Line(opening, 22, SKColor.Parse("#6A4248"), closed: true);
        pen.Gradient(opening, new(x, y), new(x, y + height), SKColor.Parse("#FFF6D6"), SKColor.Parse("#FFDC94"));
        pen.Within(opening, () =>
        {
            // The band is as tall as the whole window and hangs out below; Within cuts it off at
            // the sill.
            pen.Fill(Shapes.Box(x, y + height * .72f, width, height), SKColor.Parse("#C9A860"), .6f);
            pen.Line(Shapes.Angular(new(x + width / 2, y), new(x + width / 2, y + height)), 7, SKColor.Parse("#6A4248"));
            foreach (float share in (float[])[.36f, .68f])
                pen.Line(Shapes.Angular(new(x, y + height * share), new(x + width, y + height * share)), 6, SKColor.Parse("#6A4248"));
        });
        pen.Glow(x + width / 2, y + height / 2, 190, 220, SKColor.Parse("#FFE9A8"), .5f);
    }
}
