/*
 * Paints a misty meeting at a steaming pool: a soldier on the left speaks, and Osbert on the right
 * holds a feather to write. Draw goes from the far hills through haze, ground, pool and plants to
 * the two figures, so each layer covers the one behind it. A few birds and the sheet of paper
 * finish the page.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: a soldier whose name nobody knew says his name, and Osbert writes it into the list.</summary>
internal static class EggwaterPage
{
    private const float Night = .42f;

    public static void Draw(Pen pen, FighterBook cast)
    {
        ListSheet.Sky(pen, Night);
        pen.Distance("plain", (0, 256), (1, 300), (2, 350));
        // A thin pale layer over the whole page turns the hills hazy. It has to come before the
        // ground, or the near things would fade too.
        pen.Fill(Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height), SKColor.Parse("#8A94B4"), .3f);
        pen.Gradient(
            "-20,410! 460,388 980,398 1420,380! 1420,660! -20,660!",
            new(0, 390),
            new(0, 620),
            SKColor.Parse("#A4B09A"),
            SKColor.Parse("#5A7278")
        );
        pen.Inked(ink => ink.Surface("520,470 640,432 860,428 1010,450 1050,486 960,520 740,528 570,512", "#C9B87E", 10, 5, 0), 3.4f);
        // The water lies inside the sandy shape drawn just before and leaves a bank of it showing:
        // 28 on the left, 34 on the right. Both outlines must be changed together.
        pen.Gradient(
            "548,472 660,444 850,440 990,458 1016,486 930,506 740,512 590,500",
            new(0, 440),
            new(0, 512),
            SKColor.Parse("#F6EBC0"),
            SKColor.Parse("#B9CCBE")
        );
        // The steam rises before the figures are drawn, so it passes behind them.
        foreach ((float x, float size) in ((float, float)[])[(680, 1.2f), (820, 1.5f), (930, 1)])
            pen.Steam(x, 470, size, .5f);
        pen.Growth("plain", "oak", 1170, 430, 1.25f);
        foreach ((float x, float y, float size) in ((float, float, float)[])[(1250, 420, 1.1f), (1330, 440, .8f), (90, 440, 1)])
            pen.Growth("plain", "wide bush", x, y, size);
        pen.GroundShadow(640, 600, 1);
        ListSheet.Soldier(
            pen,
            cast,
            632,
            600,
            .96f,
            idle =>
                idle with
                {
                    Torso = 4,
                    Head = 8,
                    MainArm = new(60, 116, 110),
                    OffArm = new(-10, 30, 10),
                    MainLeg = new(8, 2),
                    OffLeg = new(-10, -6),
                },
            looksRight: true,
            head: "rusty skull",
            cloth: "#7A8A5E"
        );
        pen.GroundShadow(960, 606, 1);
        // Osbert keeps the default facing while the soldier has looksRight, so that the two look
        // at each other across the boots.
        pen.Actor(
            cast.Read("osbert"),
            946,
            606,
            .98f,
            pose: idle => idle with { Torso = -6, Head = -16, MainArm = new(16, 74, 60) },
            mainHand: () =>
                pen.Placed(
                    2,
                    -4,
                    () =>
                        pen.Inked(
                            ink =>
                            {
                                Tone feather = "#FBF3E2";
                                // The tip of the feather is at 0,24, just below the hand, and the
                                // plume rises to -112. The turn of 14 then tilts the whole
                                // feather.
                                ink.Surface("0,24! -8,-10 -4,-60 20,-112! 26,-70 18,-20 6,12!", feather, 6, 3, 0, inside: () =>
                                    ink.Brush("0,20 6,-40 18,-100", 3, feather.Fold)
                                );
                            },
                            2.8f
                        ),
                    1,
                    14
                )
        );
        pen.Boots(766, 606, .8f, "#8A6A4A");
        for (int i = 0; i < 5; i++)
        {
            // The remainder staggers the birds in height: the five get y 120, 144, 168, 120 and
            // 144.
            float x = 900 + i * 66,
                y = 120 + i % 3 * 24;
            // Each wing is a stroke of its own, meeting the other at x,y, and the last two numbers
            // are swapped to mirror them. The numbers are written into text in which a comma parts
            // x from y, so x and y are kept whole: a fraction could bring in a decimal comma under
            // some cultures.
            pen.Brush($"{x - 16},{y - 4} {x - 7},{y - 9} {x},{y}", 4, SKColor.Parse("#3E3E62"), .3f, .5f);
            pen.Brush($"{x},{y} {x + 7},{y - 9} {x + 16},{y - 4}", 4, SKColor.Parse("#3E3E62"), .5f, .3f);
        }
        ListSheet.Paper(pen, 7);
    }
}
