/*
 * Paints a snowy pass from far to near, each step covering part of the one before. Draw lays down
 * sky, mountains and snow, then calls Rocks, Ours, Horde and Cauldron, and lets snow fall over all
 * of it. Size and height on the page stand for distance: figures at .19 are far up the pass, those
 * near 1 stand at the front. Ours and Horde share the pose from Holding and the drawing from Bowl.
 * Horde uses a fixed random seed, so the crowd comes out the same whenever the page is drawn.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.EverybodyHome;

/// <summary>A page of a story: a horde that fills a pass from rock to rock, and stands in line.</summary>
internal static class QueuePage
{
    private static readonly string[] orcs = ["orc-grunt", "orc-breaker", "orc-hornblower", "grusha", "borrak"];

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 320),
            new(0, 0),
            new(0, 260),
            SKColor.Parse("#6E8EBE"),
            SKColor.Parse("#B4CCE2"),
            SKColor.Parse("#E8EAEE")
        );
        pen.Distance("pass", (0, 130), (1, 186));
        // The snow begins at 214 and the sky ends at 320, so the two overlap and leave no gap
        // behind the mountains.
        pen.Gradient(
            Shapes.Box(0, 214, StoryPages.Width, 420),
            new(0, 214),
            new(200, 620),
            SKColor.Parse("#EDF3F9"),
            SKColor.Parse("#CBDAEE"),
            SKColor.Parse("#93AAD2")
        );
        Rocks(pen);
        Ours(pen, cast);
        Horde(pen, cast);
        Cauldron(pen);
        pen.Snowfall(4, 130);
        pen.Glow(-40, 660, 620, 300, SKColor.Parse("#4A5A9C"), .5f);
    }

    private static void Rocks(Pen pen)
    {
        Tone rock = new("#7C88AC", "#4C5484", "#C6D4E6", "#3E4474");
        // One outline serves both sides. The right one is placed at the page's width and mirrored,
        // so a point at x 250 lands 250 in from the right edge. The outline starts at -40 to keep
        // its straight outer side off the page.
        foreach (bool right in (bool[])[false, true])
            pen.Placed(
                right ? StoryPages.Width : 0,
                0,
                () =>
                    pen.Inked(
                        ink =>
                        {
                            ink.Surface(
                                "-40,-40! 250,-40! 214,60! 262,128! 190,214! 216,290! 120,350! 92,440! -40,520!",
                                rock,
                                22,
                                7,
                                0,
                                inside: () =>
                                {
                                    ink.Strokes(
                                        6,
                                        rock.Fold,
                                        "190,-20 150,90 170,170 110,260",
                                        "90,0 60,140 90,250 30,370",
                                        "230,130 160,150 120,200"
                                    );
                                    foreach (
                                        Shape ledge in (Shape[])
                                            [
                                                "214,52! 262,124! 232,128 200,100 170,112 186,70",
                                                "190,206! 218,286! 180,290 150,262 120,280 140,230",
                                                "92,430! 120,346! 60,380 -20,420 -40,470",
                                            ]
                                    )
                                        ink.Fill(ledge, SKColor.Parse("#F4F9FD"));
                                }
                            );
                        },
                        4
                    ),
                mirrored: right
            );
    }

    private static void Ours(Pen pen, FighterBook cast)
    {
        // This is the mound the three stand on: its crest lies between 196 and 202 where they are
        // placed, and their feet are at 206.
        pen.Gradient(
            "180,330! 250,214 340,196 470,202 590,232 760,262! 760,330!",
            new(0, 190),
            new(0, 320),
            SKColor.Parse("#F6FAFD"),
            SKColor.Parse("#B9CBE6")
        );
        foreach ((string name, float x) in ((string, float)[])[("iriam", 342), ("aldous", 380), ("wren", 418)])
        {
            pen.Soft(Shapes.Oval(x + 4, 206, 14, 3), SKColor.Parse("#4A5A94"), .6f, 1.4f);
            pen.Actor(cast.Unarmed(name), x, 206, .19f, looksRight: true, pose: Holding, mainHand: () => Bowl(pen, steams: false));
        }
        pen.Placed(440, 208, () => pen.Bag(.6f), .12f);
    }

    // The queue goes back and forth from rock to rock, and gets a little nearer to the soup with each bend.
    private static void Horde(Pen pen, FighterBook cast)
    {
        (float Y, float Size, float From, float To)[] bends =
        [
            (262, .19f, 560, 1120),
            (306, .3f, 1130, 330),
            (388, .46f, 290, 1130),
            (512, .7f, 1120, 250),
        ];
        // Each orc in a bend takes two numbers, first for its height and then for its head; the
        // three in front take only the second. One more call in between would change everybody who
        // comes after.
        Random chance = new(3);
        int next = 0;
        // The bends run from far to near, with y and size both growing, so that nearer orcs cover
        // those behind them.
        foreach ((float y, float size, float from, float to) in bends)
        {
            // Rounding down keeps neighbours at least 212 * size apart. The first bend is 560
            // long: 560 / 40.28 gives 13, hence 14 orcs with 43 between them. A bend must be at
            // least 212 * size long, because a count of 0 would divide zero by zero and make x
            // NaN.
            int count = (int)(MathF.Abs(to - from) / (212 * size));
            for (int i = 0; i <= count; i++)
                Orc(from + (to - from) * i / count, y + chance.Between(-5, 5) * size * 3, size, to > from);
        }
        // The front row stands outside the bends, faces the cauldron on the right, and is large
        // enough for its bowls to steam.
        Orc(330, 604, .94f, looksRight: true);
        Orc(620, 612, .98f, looksRight: true);
        Orc(930, 606, 1, looksRight: true);

        void Orc(float x, float y, float size, bool looksRight)
        {
            pen.Soft(Shapes.Oval(x + 16 * size, y + 3, 96 * size, 16 * size), SKColor.Parse("#4A5A94"), .5f, 3);
            // The number is drawn here and not inside the pose function, so it is taken once for
            // each orc, however often the pose is asked for.
            float head = chance.Between(-8, 10);
            // Arguments are evaluated from left to right, so next has already gone up when the
            // mood is chosen: the first orc is a grunt with next at 1, and talks. Five names
            // against four moods means that a pairing comes back only after 20 orcs.
            pen.Actor(
                cast.Unarmed(orcs[next++ % orcs.Length]),
                x,
                y,
                size,
                looksRight: looksRight,
                pose: idle => Holding(idle) with { Head = head },
                mainHand: () => Bowl(pen, steams: size > .9f),
                mood: (next % 4) switch
                {
                    0 => Mood.Laughing,
                    1 => Mood.Talking,
                    2 => Mood.Sad,
                    _ => Mood.Calm,
                }
            );
        }
    }

    /// <summary>
    /// Sets arms and legs and leaves the rest of the idle pose alone, which is why Horde can still
    /// turn the head afterwards.
    /// </summary>
    private static Pose Holding(Pose idle) =>
        idle with
        {
            MainArm = new(26, 88, 10),
            OffArm = new(-6, 62, 30),
            MainLeg = new(16, 2),
            OffLeg = new(-16, -8),
        };

    /// <summary>
    /// Drawn around the hand that holds it. The steam starts at -30, just above the rim at -22.
    /// </summary>
    private static void Bowl(Pen pen, bool steams)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface("-52,-22! 40,-22! 32,4 12,16 -24,16 -44,4", "#B07A48", 8, 3, 0);
                ink.Surface(Shapes.Oval(-6, -22, 46, 11), "#6E4436", 3, 0, 2);
            },
            3
        );
        if (steams)
            pen.Steam(-6, -30, .6f, .7f);
    }

    /// <summary>The cauldron's rim and a ladle, which is all that even the first in the queue sees of the soup.</summary>
    private static void Cauldron(Pen pen)
    {
        Tone iron = new("#4A4668", "#2A2446", "#9A9CC0", "#221C3C");
        pen.Glow(1330, 560, 330, 230, SKColor.Parse("#FFB25C"), .7f);
        pen.Inked(
            ink =>
            {
                // The side comes first, then the rim, then the soup. The soup's oval is 24
                // narrower at each end than the rim's, and the iron left uncovered is the rim's
                // thickness.
                ink.Surface("1130,560! 1420,540! 1420,660! 1160,660!", iron, 12, 4, 0);
                ink.Surface(Shapes.Oval(1330, 548, 214, 44), iron, 0, 6, 0);
                ink.Surface(Shapes.Oval(1330, 546, 190, 32), "#D08A3E", 8, 0, 2.6f);
            },
            4.4f
        );
        foreach ((float x, string colour) in ((float, string)[])[(1220, "#E8743B"), (1286, "#8FA84A"), (1350, "#F0C860")])
            pen.Dot(x, 546, 12, SKColor.Parse(colour), 6);
        pen.Steam(1250, 520, 2, .6f);
        pen.Steam(1350, 510, 2.5f, .55f);
    }
}
