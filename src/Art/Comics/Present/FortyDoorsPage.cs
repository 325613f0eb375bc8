/*
 * Paints a wall with three rows of locked doors, then one small lit door in the middle, and
 * figures seen from behind who look towards it. Draw lays out the rows and leaves a gap in the
 * second one, darkens the whole wall, and only then calls Door for the gap, so that this door
 * stays bright. Door builds any of them from its threshold upwards, and Company adds the figures
 * and the shade over the bottom of the page.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.Present;

/// <summary>A page of a story: the palace's forty doors have new locks. Nobody has thought of the lamp.</summary>
internal static class FortyDoorsPage
{
    private static readonly Tone wall = new("#4E4A7A", "#2C2856", "#8A82AE", "#26224C");
    private static readonly Tone brass = new(Palette.Brass, Palette.BrassDark, Palette.BrassLight, Palette.BrassDark);
    private static readonly string[] paints = ["#5A6A8E", "#6E4E6A", "#4E6E72", "#7A5A5A", "#56507E", "#6A6A5E"];

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(700, 0),
            new(700, 620),
            SKColor.Parse("#35325E"),
            wall.Colour,
            SKColor.Parse("#2A2650")
        );
        // One generator serves the bricks and then the doors. A change in the brick grid therefore
        // also changes the widths, heights and shapes of the doors.
        Random chance = new(40);
        for (int row = 0; row < 17; row++)
        for (int i = 0; i < 19; i++)
            if (chance.Next(3) == 0)
                pen.Line(Shapes.Box(-40 + i * 80 + row % 2 * 40, row * 38, 74, 33, 6), 2.2f, wall.Fold.Faded(.6f), closed: true);
        int door = 0;
        // The rows hold 13, 13 and 14 places, which is 40. The gap leaves 39 for the loop, and the
        // separate call below makes up the fortieth, so the counts must change together.
        foreach ((float y, int count, float high) in ((float, int, float)[])[(184, 13, 112), (374, 13, 118), (566, 14, 124)])
        {
            pen.Inked(ink => ink.Surface(Shapes.Box(-30, y, 1460, 15), wall.Towards(SKColors.White, .14f), 4, 4, 0), 3);
            for (int i = 0; i < count; i++)
            {
                float x = 700 + (i - (count - 1) / 2f) * 100;
                // In the row at y 374, index 6 of 13 falls on x = 700 + (6 - 6) * 100 = 700, where
                // the lit door goes. A range is tested for y, so the row may shift a little.
                bool isMiddle = y > 300 && y < 400 && i == 6;
                if (!isMiddle)
                    Door(
                        pen,
                        x,
                        y,
                        62 + chance.Next(3) * 4,
                        high + chance.Between(-12, 6),
                        SKColor.Parse(paints[door++ % paints.Length]),
                        chance.Next(3)
                    );
            }
        }
        // The veil dims what is painted so far. The lit door, its glow and the lamp must come
        // after it.
        pen.Fill(Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height), SKColor.Parse("#14123A"), .2f);
        // The fortieth door, the smallest.
        pen.Glow(700, 330, 260, 190, SKColor.Parse("#FFC872"), .55f);
        pen.Glow(700, 378, 170, 24, SKColor.Parse("#FFE0A0"), .8f);
        Door(pen, 700, 374, 46, 78, SKColor.Parse("#6E9A72"), 0);
        pen.Placed(671, 226, () => Capital.Lamp(pen, hasMoths: true), .62f);
        Company(pen, cast);
        pen.Glow(0, 0, 560, 420, SKColor.Parse("#0E0C2A"), .6f);
        pen.Glow(1400, 0, 560, 420, SKColor.Parse("#0E0C2A"), .6f);
    }

    /// <summary>
    /// The point x, y is the middle of the threshold, and the door rises from there. For a width of
    /// 62 the upper corners get a radius of 31, a full round arch, for kind 0, 5 for kind 1 and
    /// 15.5 for the rest.
    /// </summary>
    private static void Door(Pen pen, float x, float y, float wide, float high, SKColor paint, int kind)
    {
        Tone wood = paint;
        float half = wide / 2;
        SKRect frame = new(x - half, y - high, x + half, y);
        Shape door =
            kind == 0 ? Shapes.Box(frame, half, half, 0, 0)
            : kind == 1 ? Shapes.Box(frame, 5, 5, 0, 0)
            : Shapes.Box(frame, half * .5f, half * .5f, 0, 0);
        // Both strokes run centred on the door's edge, and the wood then covers their inner
        // halves. What remains outside is 4 of frame and 2.5 of ink, so the wide dark stroke has
        // to go first.
        pen.Line(door, 13, Palette.Ink, closed: true);
        pen.Line(door, 8, wall.Light.Mix(wall.Colour, .4f), closed: true);
        pen.Surface(door, wood, 6, 2, 2, inside: () =>
        {
            // Steps of a quarter of the width give three lines, at -half/2, 0 and half/2, and so
            // four planks.
            for (float plank = -half + wide / 4; plank < half; plank += wide / 4)
                pen.Line(Shapes.Angular(new(x + plank, y - high), new(x + plank, y)), 2, wood.Fold);
            foreach (float hinge in (float[])[.26f, .74f])
                pen.Fill(Shapes.Box(x - half, y - high * hinge - 3, wide * .6f, 6), SKColor.Parse("#2A2448"));
        });
        pen.Placed(
            x + half * .36f,
            y - high * .44f,
            () =>
            {
                // The shackle goes before the lock's body, which hides its two feet.
                pen.Line("-7,-6! -7,-13 0,-20 7,-13 7,-6!", 6, Palette.Ink);
                pen.Line("-7,-6! -7,-13 0,-20 7,-13 7,-6!", 3, SKColor.Parse("#DDE0EA"));
                pen.Inked(ink => ink.Surface(Shapes.Box(-11, -7, 22, 19, 4), brass, 4, 2, 0), 2.4f);
                pen.Dot(0, 1, 2.6f, Palette.Ink, 3.6f);
                pen.Fill(Shapes.Star(-6, -4, 4, 7, 1.6f), SKColors.White);
            },
            wide / 62
        );
    }

    /// <summary>The player's company, which has come a long way and now looks for the bell.</summary>
    private static void Company(Pen pen, FighterBook cast)
    {
        // The figures stand at x 356 to 590 and 806 to 1050, which keeps the lit door at 700 in
        // view.
        foreach (
            (string name, float x, float y, float size, bool right) in ((string, float, float, float, bool)[])
                [
                    ("wren", 470, 800, .86f, true),
                    ("bertram", 590, 806, .78f, true),
                    ("odo", 806, 788, .82f, false),
                    ("so-and-so", 930, 808, .84f, false),
                    ("omma", 1050, 780, .84f, false),
                    ("aldous", 356, 806, .84f, true),
                ]
        )
            pen.Actor(cast.Unarmed(name), x, y, size, FigureSide.Back, right);
        pen.Gradient(
            Shapes.Box(0, 430, StoryPages.Width, 200),
            new(0, 440),
            new(0, 620),
            SKColor.Parse("#14103A").Faded(0),
            SKColor.Parse("#14103A").Faded(.78f)
        );
    }
}
