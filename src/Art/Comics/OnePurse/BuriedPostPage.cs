/*
 * Paints a field of half-buried letterboxes under a low sun, from back to front, because later
 * calls cover earlier ones. Draw lays the sky, calls Field for the ground and Row for four rows
 * from the horizon down, then adds the man, bands of light and one last row in front. Row repeats
 * Letterbox and gives each box a shadow through Long, which also serves the man. Fixed seeds make
 * repeated drawings scatter strokes and tilts alike.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.OnePurse;

/// <summary>A page of a story: a field with sixty buried letterboxes. It is late, and their shadows are longer than the field.</summary>
internal static class BuriedPostPage
{
    private static readonly SKColor shadow = SKColor.Parse("#3A2A5C");

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 320),
            new(500, 0),
            new(380, 300),
            SKColor.Parse("#4E5C92"),
            SKColor.Parse("#B07C9C"),
            SKColor.Parse("#F3A878"),
            SKColor.Parse("#FFE0A0")
        );
        pen.Glow(236, 190, 640, 360, SKColor.Parse("#FFE8AC"), .95f, .05f);
        pen.Dot(236, 166, 58, SKColor.Parse("#FFF8DE"));
        foreach (
            (float x, float y, float wide) in ((float, float, float)[])[(560, 74, 190), (980, 116, 260), (800, 44, 120), (1240, 60, 170)]
        )
            pen.Soft(
                $"{x - wide},{y} {x - wide * .3f},{y - 13} {x + wide * .4f},{y - 9} {x + wide},{y + 3} {x},{y + 9}",
                SKColor.Parse("#FFC7A4"),
                .7f,
                5
            );
        pen.Distance("plain", (2, 222), (3, 256));
        pen.Glow(236, 214, 560, 96, SKColor.Parse("#FFC27A"), .8f);
        pen.Glow(1400, 236, 900, 120, SKColor.Parse("#6A4480"), .6f);
        Field(pen);
        (float Y, float Size, int Count, float Start)[] rows =
        [
            (268, .27f, 22, 20),
            (304, .4f, 17, 44),
            (356, .6f, 12, -10),
            (436, .92f, 8, 96),
        ];
        // The table runs from the horizon at y 268 to y 436 while size grows from .27 to .92. Keep
        // that order, or far boxes will cover near ones.
        foreach ((float y, float size, int count, float start) in rows)
            Row(pen, y, size, count, start);
        Long(pen, 486, 506, 1060, 50, 120);
        pen.Actor(
            cast,
            "lorenz",
            470,
            508,
            .92f,
            looksRight: true,
            pose: idle =>
                idle with
                {
                    Torso = -7,
                    Head = -9,
                    MainArm = new Limb(44, 66, -88),
                    OffArm = new Limb(34, 92, 40),
                    MainLeg = new(22, 6),
                    OffLeg = new(-16, -12),
                },
            mood: Mood.Sad
        );
        pen.Placed(236, 524, () => pen.Bag(.9f), .8f);
        // The bands come after the first four rows and the man, so they lie over them. The row at
        // y 598 follows and stays in front.
        foreach ((float y, float thick) in ((float, float)[])[(300, 16), (372, 22), (452, 26)])
            pen.Soft(
                $"-40,{y} 300,{y - thick} 700,{y - thick * .4f} 1100,{y - thick} 1440,{y} 1000,{y + thick * .5f} 500,{y + thick * .4f}",
                SKColor.Parse("#FFD9B0"),
                .3f,
                9
            );
        Row(pen, 598, 1.5f, 5, 30);
        pen.Glow(60, 240, 700, 460, SKColor.Parse("#FFCF8A"), .2f);
        pen.Daylight(.2f, .8f);
    }

    private static void Field(Pen pen)
    {
        pen.Gradient(
            "-20,262! 300,252 700,258 1100,250 1420,258! 1420,640! -20,640!",
            new(0, 250),
            new(500, 620),
            SKColor.Parse("#E0A868"),
            SKColor.Parse("#C0965A"),
            SKColor.Parse("#94785E")
        );
        Random chance = new(17);
        for (int i = 0; i < 120; i++)
        {
            // A product of two numbers below 1 leans towards 0, so strokes crowd near the horizon:
            // y averages about 353 in a range from 266 to 616. near runs from about .05 to 1.05
            // and makes low strokes longer and thicker.
            float y = 266 + 350 * chance.NextSingle() * chance.NextSingle(),
                near = (y - 250) / 350,
                x = chance.Between(-20, StoryPages.Width);
            pen.Brush(
                $"{x},{y} {x + 30 + near * 90},{y - 2 - near * 3} {x + 70 + near * 190},{y}",
                1.5f + near * 5,
                (i % 3 == 0 ? SKColor.Parse("#F6CE86") : SKColor.Parse("#5E4654")).Faded(.36f)
            );
        }
    }

    private static void Row(Pen pen, float y, float size, int count, float start)
    {
        // The seed comes from y, so moving a row to another whole y also changes how its boxes
        // tilt.
        Random chance = new((int)y);
        float step = 168 * size;
        // Boxes stand about 205 * size apart (168 * 1.22), but a shadow is 330 * size long and
        // runs on under the next box. At size .6 that is a step of 123 and a shadow of 198.
        for (int i = 0; i < count; i++)
            Long(pen, start + i * step * 1.22f, y, 330 * size, 9 * size, 17 * size);
        for (int i = 0; i < count; i++)
            pen.Placed(start + i * step * 1.22f, y, () => Letterbox(pen), size, chance.Between(-9, 9));
    }

    // The sun is low on the left: shadows run over the whole field.
    private static void Long(Pen pen, float x, float y, float length, float thin, float thick) =>
        pen.Soft(
            Shapes.Angular(
                new(x, y - thin * .4f),
                new(x + length, y - thick * .2f),
                new(x + length, y + thick * .8f),
                new(x, y + thin * .6f)
            ),
            shadow,
            .62f,
            1.5f + thin * .06f
        );

    /// <summary>A letterbox that is buried up to its slot.</summary>
    private static void Letterbox(Pen pen)
    {
        // The origin is at ground level and negative y goes up; Row moves, scales and tilts the
        // whole through Placed. The cross comes first so that the box hides its foot, and the
        // earth last so that it buries the box's lower edge.
        pen.Inked(
            ink =>
            {
                ink.Surface("-4,-74! 4,-74! 4,-110! -4,-110!", "#8A5D3C", 2, 1, 0);
                ink.Surface("-15,-100! 15,-100! 15,-93! -15,-93!", "#A97750", 2, 1, 0);
                ink.Surface("-34,4! -34,-50 -24,-72 0,-80 24,-72 34,-50 34,4!", "#C23B36", 13, 4, 0, inside: () =>
                {
                    // This band is 80 wide on a box of 68 and counts on inside to trim it.
                    ink.Fill("-40,-46! 40,-46! 40,-39! -40,-39!", SKColor.Parse("#8A2438"));
                    ink.Fill("-19,-30! 19,-30! 19,-21! -19,-21!", Palette.Ink);
                });
            },
            3.2f
        );
        pen.Inked(ink => ink.Surface("-58,10 -44,-6 -20,-13 4,-9 24,-13 46,-5 60,10 30,17 -30,17", "#8A6248", 8, 3, 0), 2.6f);
    }
}
