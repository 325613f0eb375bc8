/*
 * Paints one landscape scene onto the given Pen from the far sky to the nearest figures, so
 * whatever is drawn later covers what came before. Draw lays down sky, skyline, ground and road,
 * then two groups of a figure and a steed: odo's on the left, bertram's on the right. It calls
 * Speech once the second group stands, so that the long paper lies over them, and applies the
 * daylight to the finished drawing. The class keeps no state: the cast supplies the figures, and
 * the positions are fixed numbers, with y growing downwards.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.Present;

/// <summary>A page of a story: the two kings practise saying sorry to a mule, since it listens.</summary>
internal static class RehearsalPage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 360),
            new(0, 0),
            new(300, 340),
            SKColor.Parse("#6E8CB8"),
            SKColor.Parse("#E8B89A"),
            SKColor.Parse("#FFE2A6")
        );
        pen.Glow(160, 200, 620, 360, SKColor.Parse("#FFF0C0"), .8f);
        pen.Distance("plain", (0, 200), (1, 244));
        // The ground drawn next has its upper edge near 1180,288, slightly above this base at y
        // 292, so it hides the foot of the skyline. Drawn after the ground, the city would float
        // on top of it.
        pen.Placed(1176, 292, () => Capital.Skyline(pen, SKColor.Parse("#A88AA6"), SKColor.Parse("#6E6498")), .62f);
        pen.Gradient(
            "-20,380! 200,330 560,318 900,296 1180,288 1420,300! 1420,660! -20,660!",
            new(0, 300),
            new(200, 620),
            SKColor.Parse("#C9B878"),
            SKColor.Parse("#9AA064"),
            SKColor.Parse("#5E7A5C")
        );
        // The road narrows from 780 units at the bottom (-20 to 760) to 18 at y 298 (1166 to
        // 1184), which leads it to the skyline at 1176,292. If one moves, the other must follow.
        pen.Gradient(
            "-20,660! 300,600 700,560 980,480 1120,400 1156,330 1166,298 1184,298 1190,340 1190,420 1140,520 960,600 760,660!",
            new(0, 640),
            new(0, 300),
            SKColor.Parse("#C79E70"),
            SKColor.Parse("#E6C48C"),
            SKColor.Parse("#FBE8BC")
        );
        // A collection expression has no type of its own, so the cast is what lets foreach take
        // the tuples apart.
        foreach (
            (string thing, float x, float y, float size) in ((string, float, float, float)[])
                [("round bush", 70, 400, .9f), ("wide bush", 930, 352, .5f), ("oak", 560, 372, .6f), ("tall bush", 1320, 420, .8f)]
        )
            pen.Growth("plain", thing, x, y, size);
        // The bag is placed inside the saddle callback, so 10,-148 counts from the steed and not
        // from the page, and the bag follows when the steed is moved.
        pen.Placed(
            572,
            560,
            () =>
                Steed.Draw(
                    pen,
                    SKColor.Parse("#8E6A54"),
                    SKColor.Parse("#4A3440"),
                    nod: -14,
                    ears: 2,
                    cloth: SKColor.Parse("#B8503E"),
                    saddle: () => pen.Placed(10, -148, () => pen.Bag(.28f), .62f, 2)
                ),
            1.12f
        );
        // The shadow goes down before the actor, at the same y of 572, so that the feet stand on
        // it. Move both together.
        pen.GroundShadow(318, 572, 1);
        // The pose changes the named joints of the idle figure and keeps its other values. Torso
        // -56 and Head -46 fold odo into a deep bow, where bertram further down stays almost
        // upright with 3 and -4.
        pen.Actor(
            cast,
            "odo",
            326,
            572,
            .86f,
            looksRight: true,
            pose: idle =>
                idle with
                {
                    Hips = -14,
                    Torso = -56,
                    Head = -46,
                    MainArm = new Limb(10, 40, 20),
                    OffArm = new Limb(-92, -70, 10),
                    MainLeg = new(26, 2),
                    OffLeg = new(-18, -14),
                },
            mood: Mood.Talking
        );
        pen.Placed(
            1170,
            584,
            () => Steed.Draw(pen, SKColor.Parse("#A89A9E"), SKColor.Parse("#5A4E62"), nod: 12, ears: 2, cloth: StoryPen.Mustard),
            1.16f
        );
        pen.GroundShadow(864, 596, 1);
        pen.Actor(
            cast,
            "bertram",
            850,
            596,
            .9f,
            looksRight: true,
            pose: idle =>
                idle with
                {
                    Torso = 3,
                    Head = -4,
                    MainArm = new Limb(66, 112, 20),
                    OffArm = new Limb(40, 104, 30),
                    MainLeg = new(16, 4),
                    OffLeg = new(-16, -10),
                },
            mood: Mood.Talking
        );
        Speech(pen);
        pen.Daylight(.5f, .7f);
    }

    /// <summary>The speech is long and has notes in its margin. The mule has begun to eat it at the beginning.</summary>
    private static void Speech(Pen pen) => pen.Placed(74, 0, () =>
        {
            pen.Inked(
                ink =>
                    ink.Surface(
                        Shapes.Tube("842,356 856,420 838,490 868,556 930,560 962,500 958,446", 78, 80, 84, 86, 70, 46, 28),
                        StoryPen.Paper,
                        9,
                        3,
                        0,
                        inside: () =>
                        {
                            // Nine lines of writing, 19 units apart. The remainders vary both ends
                            // so that the lines look handwritten: i = 4 starts at 812 + 4 = 816
                            // and ends at 878, while i = 5 starts at 820 and ends at 864.
                            for (int i = 0; i < 9; i++)
                                ink.Brush(
                                    $"{812 + i % 3 * 4},{376 + i * 19} {842},{371 + i * 19} {878 - i % 2 * 14},{376 + i * 19}",
                                    3.6f,
                                    SKColor.Parse("#8A7896"),
                                    .5f,
                                    .4f
                                );
                        }
                    ),
                3.6f
            );
            // Torn scraps, each with its own turn. They share the shift of 74 given to the whole
            // speech, so the first lands at x 1004 on the page.
            foreach (
                (float x, float y, float turn) in ((float, float, float)[])
                    [(930, 470, 30), (986, 486, -20), (952, 420, 60), (1000, 446, 12)]
            )
                pen.Placed(x, y, () => pen.Surface("-8,-6! 8,-4! 5,7! -7,6!", StoryPen.Paper, 2, 0, 1.6f), 1, turn);
        });
}
