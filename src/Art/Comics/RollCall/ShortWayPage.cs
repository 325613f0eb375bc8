/*
 * Paints one page from back to front: sky, stars and a far ridge, then the ground, a glowing
 * mountain, two roads, a marching crowd, a signpost, a figure with a bag, and rocks at the lower
 * edge. Later calls cover earlier ones, so the order in Draw is the order of depth. Draw works in
 * page units with y growing downwards; the smaller things are drawn about their own 0,0 and put in
 * place by Placed. Both random generators have fixed seeds, so baking again gives the same stars
 * and tufts. StoryPages holds Draw in its table and calls it from Bake.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.RollCall;

/// <summary>A page of a story: the wide way is full of torches. On the short one there isn't a footprint.</summary>
internal static class ShortWayPage
{
    /// <summary>
    /// Mountain and Rocks share this tone, so a change here recolours the far slope and the stones
    /// in front together.
    /// </summary>
    private static readonly Tone rock = new("#3E3454", "#241C3C", "#9A5A5E", "#1C1530");

    public static void Draw(Pen pen, FighterBook cast)
    {
        // The sky reaches down to 420, well below the ground's upper edge at 284, so that no gap
        // can show between them.
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 420),
            new(0, 0),
            new(200, 400),
            SKColor.Parse("#12143A"),
            SKColor.Parse("#23285A"),
            SKColor.Parse("#3E3E76")
        );
        Random chance = new(4);
        // Stars keep to the left 900 units and the upper 230, which leaves the sky over most of
        // the mountain to its fire glow.
        for (int i = 0; i < 90; i++)
            pen.Dot(chance.Between(0, 900), chance.Between(0, 230), chance.Between(.7f, 2), SKColors.White.Faded(chance.Between(.3f, .9f)));
        pen.Distance("pass", (1, 258));
        // Haze, clear at y 90 and about two thirds opaque from 200 on. It has to follow the stars
        // and the ridge, because it dims both towards the horizon.
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 320),
            new(0, 90),
            new(0, 200),
            SKColor.Parse("#1A1C4A").Faded(0),
            SKColor.Parse("#1A1C4A").Faded(.66f)
        );
        // The glow comes before the mountain, which then stands dark against it.
        pen.Glow(1130, 120, 620, 420, SKColor.Parse("#FF5A2E"), .8f);
        pen.Gradient(
            Shapes.Box(0, 284, StoryPages.Width, 360),
            new(0, 284),
            new(0, 620),
            SKColor.Parse("#35386A"),
            SKColor.Parse("#262450"),
            SKColor.Parse("#1A1538")
        );
        // The tufts have a generator of their own, so changing the number of stars does not move
        // the grass.
        Random tufts = new(6);
        for (int i = 0; i < 130; i++)
        {
            // One number sets both place and size. With near 0 a tuft stands at y 330, 12 high and
            // 2 thick; with near 1 it stands at 620, 32 high and 5 thick. That makes the meadow
            // seem to come towards the viewer.
            float near = tufts.NextSingle(),
                x = tufts.Between(0, 620),
                y = 330 + 290 * near;
            pen.Brush(
                Shapes.Through(new(x, y), new(x + 3, y - 8 - 12 * near), new(x + 9 * near, y - 12 - 20 * near)),
                2 + 3 * near,
                SKColor.Parse(i % 4 == 0 ? "#6A5A86" : "#15123A").Faded(.7f),
                .8f,
                .1f
            );
        }
        // From here on the order matters most: the roads run over the mountain's foot, the crowd
        // stands on its road, and the rocks overlap what is behind them.
        Mountain(pen);
        Roads(pen);
        Column(pen);
        Signpost(pen);
        Wren(pen, cast);
        pen.Placed(1010, 600, () => Rocks(pen), 1.1f);
        pen.Placed(60, 640, () => Rocks(pen), 1.4f);
        // A weak glow over the finished right side ties figure, road and rocks to the fire. Drawn
        // earlier, it would not tint them.
        pen.Glow(1180, 160, 760, 560, SKColor.Parse("#FF6A3A"), .22f);
    }

    private static void Mountain(Pen pen) =>
        pen.Inked(
            ink =>
            {
                // The slope goes down to y 660, past the page's lower edge at 620, so its bottom
                // outline stays out of sight.
                Shape slope =
                    "760,420! 860,330! 900,260! 960,190! 990,96! 1060,40! 1096,58! 1140,44! 1190,70! 1250,40! 1310,120! 1350,230! 1440,300! 1440,660! 900,660!";
                ink.Surface(slope, rock, 16, 6, 0, inside: () =>
                {
                    // The fire on the peaks fades to nothing at y 230, which is also the lowest
                    // point of this shape, so it has no hard lower edge.
                    ink.Gradient(
                        "1050,20! 1260,20! 1240,180! 1160,230! 1080,170!",
                        new(0, 40),
                        new(0, 230),
                        SKColor.Parse("#FF8A3A"),
                        SKColor.Parse("#C43A30").Faded(0)
                    );
                    foreach (
                        Shape seam in (Shape[])
                            [
                                "1086,56 1060,140 1010,200 1024,260 970,330",
                                "1180,68 1200,160 1260,220 1250,310 1320,380",
                                "1130,50 1136,130 1110,190",
                            ]
                    )
                        ink.Brush(seam, 9, SKColor.Parse("#FF7A36"), .8f, .05f, .1f);
                });
            },
            4,
            SKColor.Parse("#0E0A22")
        );

    private static void Roads(Pen pen)
    {
        // The wide way is 240 units across at the bottom and 16 at its far left end. The gradient
        // follows it from near to far, so the distant end is the brightest.
        pen.Gradient(
            "560,660! 610,560 560,480 420,420 250,384 60,366 60,350 280,358 480,390 650,440 740,520 780,600 800,660!",
            new(0, 620),
            new(0, 350),
            SKColor.Parse("#6A5A72"),
            SKColor.Parse("#8A6A66"),
            SKColor.Parse("#D8935A")
        );
        // The short way is painted second and covers the wide one where they meet, between x 740
        // and 800 at the bottom. It climbs to y 220, so its gradient ends higher up than the
        // other.
        pen.Gradient(
            "740,660! 770,570 850,500 980,462 1080,420 1010,380 960,352 1040,318 1120,290 1080,256 1120,220 1130,222 1100,254 1146,292 1064,328 990,354 1050,376 1120,420 1020,480 900,528 850,590 860,660!",
            new(0, 620),
            new(0, 230),
            SKColor.Parse("#6E5068"),
            SKColor.Parse("#A0504E"),
            SKColor.Parse("#FF8A4A")
        );
    }

    /// <summary>The army on the wide way: wagons, drums and torches.</summary>
    private static void Column(Pen pen)
    {
        // The walk goes from the farthest to the nearest, so that nearer people cover those
        // behind. The divisor 39 is the count less one and must change with it.
        for (int i = 0; i < 40; i++)
        {
            // For i = 0, t is 1: x 26, y 358, size .2. For i = 39, t is 0: x 566, y 470, size .82.
            // Halfway, x is 296, y about 396 and size about .36. The power .6 makes the line climb
            // steeply near the viewer and flatten far away, as the road does.
            float t = 1 - i / 39f,
                near = 1 - t,
                x = 566 - 540 * t,
                y = 470 - 112 * MathF.Pow(t, .6f),
                size = .2f + .62f * near * near;
            // This picks 4, 12, 20, 28 and 36, five wagons in all. They are even numbers, so the
            // light below is drawn for them too.
            if (i % 8 == 4)
                pen.Placed(x, y, () => Wagon(pen), size * .8f);
            else
                pen.Placed(
                    x,
                    y,
                    () =>
                    {
                        pen.Fill("-13,0! -15,-40 -8,-54 8,-54 15,-40 13,0!", SKColor.Parse("#2A2050"));
                        pen.Dot(0, -62, 10, SKColor.Parse("#141030"));
                        if (i % 2 == 0)
                            pen.Line("14,-30! 22,-92!", 4, SKColor.Parse("#141030"));
                    },
                    size
                );
            if (i % 2 == 0)
            {
                // The light is drawn outside Placed, so its offset is scaled by hand: 22,-100 lies
                // just above the pole's tip at 22,-92. The added 12 and 1 keep the smallest lights
                // visible; at size .2 the glow still measures 26.
                pen.Glow(x + 22 * size, y - 100 * size, 70 * size + 12, 70 * size + 12, SKColor.Parse("#FFA24A"), .8f);
                pen.Dot(x + 22 * size, y - 100 * size, 7 * size + 1, SKColor.Parse("#FFEBB0"), 11 * size + 1);
            }
        }
    }

    private static void Wagon(Pen pen)
    {
        SKColor dark = SKColor.Parse("#141030");
        // The dark body is a little larger than the lit cover painted next, which leaves a dark
        // rim around it.
        pen.Fill("-90,-20! -96,-70! -84,-116 0,-134 84,-116 96,-70! 90,-20!", dark);
        pen.Gradient(
            "-88,-34! -84,-100 0,-128 84,-100 88,-34!",
            new(0, -128),
            new(0, -30),
            SKColor.Parse("#F0B884"),
            SKColor.Parse("#8A5E62"),
            SKColor.Parse("#4A3454")
        );
        // The hoops follow the arch of the cover: the middle one ends at -122, the outer ones at
        // about -115 and drawn in towards the centre.
        foreach (float x in (float[])[-44, 0, 44])
            pen.Line(Shapes.Through(new(x, -32), new(x * .96f, -90), new(x * .8f, -122 + MathF.Abs(x) * .16f)), 4, dark.Faded(.6f));
        foreach (float x in (float[])[-56, 56])
            pen.Dot(x, -18, 24, dark);
    }

    /// <summary>Wren, who has gone ahead and looks back whether you are coming.</summary>
    private static void Wren(Pen pen, FighterBook cast)
    {
        // The shadow falls to the left, away from the fire, and is laid down before the figure
        // that stands on it.
        pen.Soft("770,592 900,600 760,640 560,640", SKColor.Parse("#0A0820"), .6f, 7);
        // Both hands are empty here. The pose starts from the resting one and replaces just the
        // parts named below.
        pen.Actor(cast.Unarmed("wren"), 826, 600, .86f, pose: idle =>
            idle with
            {
                Torso = 4,
                Head = 4,
                MainArm = new Limb(70, 132, 120),
                OffArm = new Limb(-20, 16, 20),
                MainLeg = new(-16, -26),
                OffLeg = new(28, 6),
            }
        );
        // The bag follows the figure, so it hangs in front of her. At .4 full and .6 size it is
        // about 41 units high without its strap.
        pen.Placed(874, 498, () => pen.Bag(.4f), .6f, -6);
        pen.Glow(930, 420, 200, 260, SKColor.Parse("#FF7A40"), .26f);
    }

    /// <summary>The signpost: its left board says that everybody goes there, its right one is blank.</summary>
    private static void Signpost(Pen pen) =>
        pen.Placed(
            690,
            566,
            () =>
                pen.Inked(
                    ink =>
                    {
                        Tone wood = new("#7A5A5E", "#45344E", "#E8A070", "#3A2A44");
                        // The post is painted first, so that both boards lie over it. Its foot is
                        // at 0,0, the point that is set on the page.
                        ink.Surface("-9,0! -8,-196! 8,-196! 10,0!", wood, 6, 3, 0);
                        // The strokes inside this board are its writing. The right board gets none
                        // and stays blank.
                        ink.Surface(
                            "6,-184! -92,-178! -116,-160! -92,-140! 6,-146!",
                            wood.Towards(SKColor.Parse("#FFB070"), .25f),
                            6,
                            4,
                            0,
                            inside: () => ink.Strokes(5, wood.Fold, "-84,-162 -60,-166 -40,-160", "-28,-163 -8,-166 -2,-162")
                        );
                        ink.Surface("-6,-132! 74,-138! 96,-120! 76,-100! -6,-96!", wood, 6, 4, 0);
                    },
                    3.6f,
                    SKColor.Parse("#0E0A22")
                ),
            .94f
        );

    private static void Rocks(Pen pen) =>
        pen.Inked(
            ink =>
            {
                // The base is 30 below the origin. Placed at 600 and 640 and enlarged, it falls
                // below the page's edge, so the stones seem to rise from outside the picture.
                ink.Surface("-140,30! -120,-40! -80,-84! -40,-70! -20,-20! 20,-50! 60,-40! 110,30!", rock, 14, 5, 0);
            },
            4,
            SKColor.Parse("#0E0A22")
        );
}
