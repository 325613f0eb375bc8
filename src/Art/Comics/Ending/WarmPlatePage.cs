/*
 * Paints a window sill at night, with a covered plate, a cloth with a spoon, and a red sock with
 * needles on it. Draw works from far to near: the room's wall, the window with the yard behind it,
 * the curtains, then the sill with its things. Each step covers the loose ends of the one before,
 * so the order can't be changed freely. Two last glows warm the picture from the left and darken
 * it on the right.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: a plate is kept warm. Beside it lies one red sock, whose owner went off with the other.</summary>
internal static class WarmPlatePage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(0, 300),
            new(1400, 200),
            SKColor.Parse("#9A6058"),
            SKColor.Parse("#5E3E5C"),
            SKColor.Parse("#3A2C50")
        );
        Window(pen);
        // One drawing serves both sides, mirrored on the right. The left curtain spans x = 72 to
        // 372 and the right one 1162 to 1462, so each overlaps its edge of the window.
        Curtain(pen, 282, mirrored: false);
        Curtain(pen, 1252, mirrored: true);
        // The sill starts at y = 430, above the lower ends of the frame at 450 and the curtains at
        // 470, and hides them.
        Sill(pen);
        pen.Glow(-60, 420, 760, 420, SKColor.Parse("#FFB466"), .36f);
        pen.Glow(1440, 640, 560, 420, SKColor.Parse("#181238"), .7f);
    }

    /// <summary>
    /// Paints the yard inside the opening and then the wooden frame over it. The yard's shapes may
    /// run past the edges, since Within holds them to the opening.
    /// </summary>
    private static void Window(Pen pen)
    {
        // This box is given by its edges and not by width and height: it is 936 wide and 476 high.
        Shape opening = Shapes.Box(new SKRect(300, -40, 1236, 436), 0);
        pen.Gradient(opening, new(0, 0), new(0, 430), SKColor.Parse("#10143A"), SKColor.Parse("#1E2452"), SKColor.Parse("#2C3060"));
        pen.Within(opening, () =>
        {
            // The seed keeps the stars in place from one drawing to the next. They stop at x = 900
            // and y = 170, short of the lamp's pillar and above the gatehouse roof at 196.
            Random chance = new(3);
            for (int i = 0; i < 46; i++)
                pen.Dot(
                    chance.Between(300, 900),
                    chance.Between(0, 170),
                    chance.Between(.8f, 2),
                    SKColors.White.Faded(chance.Between(.3f, .8f))
                );
            // The yard: a wall, a gate that stands open, a path that leads here, and nobody on it.
            pen.Fill(
                "300,306! 448,306! 448,226! 500,196! 610,196! 662,226! 662,306! 1236,306! 1236,440! 300,440!",
                SKColor.Parse("#191B42")
            );
            pen.Gradient(
                "490,400! 490,250 556,212 620,250 620,400!",
                new(0, 212),
                new(0, 400),
                SKColor.Parse("#4A5690"),
                SKColor.Parse("#2A3060")
            );
            // Each leaf starts at a jamb and ends about 45 further out and lower down, so the gate
            // looks swung open towards the house.
            foreach (Shape leaf in (Shape[])["486,250! 440,270! 440,410! 486,396!", "624,250! 668,270! 668,410! 624,396!"])
                pen.Fill(leaf, SKColor.Parse("#2E2A54"));
            pen.Gradient(
                "300,388! 1236,372! 1236,440! 300,440!",
                new(1040, 360),
                new(420, 440),
                SKColor.Parse("#5E4A62"),
                SKColor.Parse("#1E2048")
            );
            // The path is 112 wide at the gate and 300 at the bottom, and its colour warms as it
            // comes near.
            pen.Gradient(
                "500,392! 612,390! 1060,440! 760,440!",
                new(520, 390),
                new(980, 440),
                SKColor.Parse("#4A4A7A"),
                SKColor.Parse("#E0A868")
            );
            pen.Fill("1120,-40! 1240,-40! 1240,440! 1120,440!", SKColor.Parse("#5A4C70"));
            // Every second row is shifted by 40, about half a stone, so the joints don't line up.
            // Row 1 starts at 1164,40. Rows are 50 apart and stones 44 high, which leaves gaps of
            // 6.
            for (int row = 0; row < 9; row++)
                pen.Line(Shapes.Box(1124 + row % 2 * 40, -10 + row * 50, 76, 44, 7), 2.6f, SKColor.Parse("#3E3258"), closed: true);
            // The lamp's light falls over the pillar and the yard first, then flat glints go on
            // the ground, and the lamp itself comes last so that the glow doesn't wash it out.
            pen.Glow(1026, 190, 460, 340, SKColor.Parse("#FFC068"), .62f);
            foreach ((float x, float y) in ((float, float)[])[(700, 404), (812, 416), (930, 426), (900, 402), (640, 420)])
                pen.Glow(x, y, 34, 5, SKColor.Parse("#FFD9A0"), .6f);
            pen.Placed(1130, 130, () => Capital.Lamp(pen, hasMoths: true), 1.5f, mirrored: true);
        });
        Tone frame = new("#8E5E50", "#4E3450", "#D89A74", "#442E48");
        pen.Inked(
            ink =>
            {
                // The posts are centred 2 to the right of these values, being 26 wide and starting
                // 11 to the left: 754 gives 743 to 769.
                foreach (float x in (float[])[284, 754, 1226])
                    ink.Surface(Shapes.Box(x - 11, -40, 26, 490), frame, 8, 4, 0);
                ink.Surface(Shapes.Box(280, 176, 962, 20), frame, 6, 4, 0);
            },
            3.6f
        );
    }

    /// <summary>
    /// The cloth narrows to a waist at about y = 270 to 300 and hangs straight below it. The folds
    /// follow this: four run down to the waist, and two start again beneath it.
    /// </summary>
    private static void Curtain(Pen pen, float x, bool mirrored) =>
        pen.Placed(
            x,
            0,
            () =>
            {
                Tone cloth = new("#B8605A", "#6E3A54", "#F0A67E", "#5A3048");
                pen.Inked(
                    ink =>
                        ink.Surface("-210,-30! 90,-30! 84,80 30,200 -40,270! -60,300! -70,470! -210,470!", cloth, 18, 5, 0, inside: () =>
                            ink.Strokes(
                                6,
                                cloth.Fold,
                                "60,-20 50,100 -40,250",
                                "0,-20 -10,120 -70,260",
                                "-70,-20 -80,140 -90,260",
                                "-140,-20 -130,160 -110,280",
                                "-90,300 -96,380 -90,460",
                                "-140,300 -140,380 -130,460"
                            )
                        ),
                    4
                );
            },
            1,
            0,
            mirrored
        );

    /// <summary>
    /// Paints the boards and then what lies on them, in page coordinates for the sock and needles
    /// and in groups of their own for the plate and the cloth.
    /// </summary>
    private static void Sill(Pen pen)
    {
        Tone wood = new("#A86E48", "#5E3C4C", "#F0B87A", "#4E3244");
        pen.Inked(
            ink =>
                ink.Surface("-40,430! 1440,430! 1440,660! -40,660!", wood, 0, 9, 0, inside: () =>
                    ink.Strokes(4, wood.Fold, "0,476 600,466 1400,474", "0,530 700,520 1400,532", "0,592 700,580 1400,594")
                ),
            4.4f
        );
        pen.Placed(560, 520, () =>
        {
            // The shadow lies 24 to the right and 14 below the plate, away from the warm light on
            // the left.
            pen.Soft(Shapes.Oval(24, 14, 190, 40), Palette.Violet, .55f, 9);
            pen.Inked(
                ink =>
                {
                    ink.Surface(Shapes.Oval(0, 0, 176, 44), "#E8E0E6", 10, 5, 0);
                    ink.Line(Shapes.Oval(0, -2, 126, 29), 3, SKColor.Parse("#8C8AB0"), closed: true);
                    // Another plate lies upside down over the warm one.
                    ink.Surface("-112,-6 -96,-40 -46,-58 46,-58 96,-40 112,-6 0,16", "#F2EAEC", 14, 6, 0);
                    // The foot of the upturned plate goes on last, at the top of the dome.
                    ink.Surface("-40,-56 0,-70 40,-56 0,-48", "#DCD2E0", 3, 2, 0);
                },
                4
            );
            // The steam starts at the right-hand rim of the cover, where the two plates meet.
            pen.Steam(110, -14, .8f, .5f);
        });
        pen.Placed(806, 524, () => pen.Inked(
                ink =>
                {
                    ink.Surface("-62,-26! 40,-34! 62,22! -46,32!", "#EFE2CE", 6, 4, 0);
                    ink.Line("-46,-22! -28,28!", 3, Palette.Champions);
                    // The handle runs to x = 70, and the bowl of the spoon, painted next, begins
                    // at 64 and covers its end.
                    ink.Surface(Shapes.Tube("-84,6 0,0 70,-8", 9, 7, 8), "#D2CEDC", 3, 2, 0);
                    ink.Surface(Shapes.Oval(94, -12, 30, 17), "#DAD6E4", 6, 3, 0);
                },
                3.4f
            ));
        pen.Sock(322, 486, StoryProps.RedWool, .95f, -74);
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(308, 484, 24), (318, 498, -14)])
            pen.Placed(
                x,
                y,
                () =>
                {
                    pen.Line("-70,0! 60,0!", 6, Palette.Ink);
                    pen.Line("-70,0! 60,0!", 3, SKColor.Parse("#E8D8B0"));
                    pen.Dot(-72, 0, 7, Palette.Ink);
                    pen.Dot(-72, 0, 5, Palette.Health);
                },
                1,
                turn
            );
    }
}
