/*
 * Paints a starry night in which two kings carry furniture towards a lit palace door while a
 * ringer pulls the rope of a bell tower. Draw sets the order from far to near: sky, stars, dark
 * houses, ground, tower, palace, ringer, kings, and the chairs already set down. King takes what
 * is carried as an action, so Chair serves both as a load and as a thing on the ground. Tower,
 * palace wall and door share the tone in stone, so one change recolours all three.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: the kings carry chairs, and a cushion. Above them the bells wake up.</summary>
internal static class ChairsPage
{
    private static readonly Tone stone = new("#56508A", "#302C5C", "#A89AC0", "#28244E");

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(0, 0),
            new(0, 460),
            SKColor.Parse("#0E1236"),
            SKColor.Parse("#22285C"),
            SKColor.Parse("#3E4078")
        );
        // The seed is fixed, so the stars stay where they are from one drawing to the next. They
        // go down before the houses, which cover those that would otherwise shine through the
        // walls.
        Random chance = new(5);
        for (int i = 0; i < 120; i++)
            pen.Dot(
                chance.Between(0, 1400),
                chance.Between(0, 330),
                chance.Between(.7f, 2.3f),
                SKColors.White.Faded(chance.Between(.3f, 1))
            );
        pen.Fill("-20,640! -20,330! 90,330! 90,300! 150,262! 210,300! 210,350! 420,350! 420,640!", SKColor.Parse("#1E1E4A"));
        pen.Fill("940,640! 940,360! 1130,360! 1130,300! 1200,250! 1270,300! 1270,340! 1420,340! 1420,640!", SKColor.Parse("#1E1E4A"));
        pen.Gradient("-20,500! 1420,480! 1420,660! -20,660!", new(0, 480), new(0, 620), SKColor.Parse("#4A4674"), SKColor.Parse("#262248"));
        Tower(pen);
        pen.Inked(ink => ink.Surface("1010,500! 1010,120! 1440,96! 1440,500!", stone, 12, 6, 0), 4, SKColor.Parse("#100E2C"));
        // The door has to follow the palace wall, which would paint over it.
        pen.Placed(1190, 496, () => PalaceDoor.Draw(pen, stone.Colour, isOpen: true, isLit: true), .62f);
        Ringer(pen, cast);
        King(pen, cast, "bertram", 494, 590, .84f, () => Chair(pen));
        // Odo stands a little lower on the page than Bertram, 596 against 590, and so is drawn
        // after him as the nearer one.
        King(pen, cast, "odo", 340, 596, .82f, () => Cushion(pen));
        foreach ((float x, float y, float size) in ((float, float, float)[])[(1000, 600, .9f), (1096, 612, .96f), (1330, 606, .94f)])
            pen.Placed(x, y, () => Chair(pen), size);
        // A glow in a dark colour works as a shadow: it darkens the upper left corner over
        // everything painted before.
        pen.Glow(-40, 0, 600, 420, SKColor.Parse("#0A0C2A"), .5f);
    }

    /// <summary>
    /// Moves its drawing sideways by 756 and not at all in height, so x is counted from the middle
    /// of the tower while y is the same as on the page. Ringer repeats the 756 for the rope, so the
    /// two must move together.
    /// </summary>
    private static void Tower(Pen pen) => pen.Placed(756, 0, () =>
        {
            pen.Inked(
                ink =>
                {
                    ink.Surface("-130,520! -118,250! 118,250! 130,520!", stone, 24, 6, 0, inside: () =>
                    {
                        // Made inside the callback, the generator starts again whenever the
                        // callback runs, so the bricks come out the same each time.
                        Random chance = new(2);
                        for (int row = 0; row < 8; row++)
                        for (int i = 0; i < 4; i++)
                            if (chance.Next(2) == 0)
                                ink.Line(
                                    Shapes.Box(-120 + i * 66 + row % 2 * 30, 260 + row * 33, 60, 28, 5),
                                    2.6f,
                                    stone.Fold.Faded(.7f),
                                    closed: true
                                );
                    });
                    ink.Surface("-146,250! -146,228! 146,228! 146,250!", stone.Towards(SKColors.White, .1f), 6, 5, 0);
                    ink.Surface("-126,228! -126,58! 126,58! 126,228!", SKColor.Parse("#15153C"), 0, 0, 0);
                    // Four pillars make three openings, whose middles are at -85, 0 and 85. The
                    // bells below use the same numbers, so a moved pillar needs a moved bell.
                    foreach (float x in (float[])[-126, -44, 44, 126])
                        ink.Surface(Shapes.Box(x - 10, 50, 20, 180), stone, 6, 3, 0);
                    // The roof follows the pillars to cover their tops: they begin at y 50, and
                    // its lower edge is at 62.
                    ink.Surface("-156,62! 0,-70! 156,62!", "#4A4488", 16, 6, 0);
                },
                4,
                SKColor.Parse("#100E2C")
            );
            Tone bronze = new("#D0984E", "#7A4A4E", "#FFE0A0", "#663C44");
            // Each bell is turned about its own top at 0,0, so it swings as if hung there.
            // Neighbours lean opposite ways. A bell is 72 wide, more than the 62 to 68 between the
            // pillars, and is therefore drawn in front of them.
            foreach ((float x, float turn) in ((float, float)[])[(-85, 13), (0, -10), (85, 12)])
                pen.Placed(
                    x,
                    66,
                    () =>
                        pen.Inked(
                            ink =>
                            {
                                // The clapper comes before the bell, which hides all but its lower
                                // end: it reaches down to 113, the rim only to about 102.
                                ink.Surface(Shapes.Oval(0, 104, 9), bronze.Shadow, 2, 1, 0);
                                ink.Surface("-8,0! 8,0! 20,22 25,66 36,92! 0,102 -36,92! -25,66 -20,22", bronze, 10, 5, 0);
                                ink.Line("-30,80 0,88 30,80", 4, bronze.Light);
                            },
                            3.2f
                        ),
                    1,
                    turn
                );
            // Pieces of wool slip off the bells and fall.
            foreach (
                (float x, float y, float turn, float size) in ((float, float, float, float)[])
                    [(-86, 206, 14, 1), (168, 300, -36, 1.05f), (-198, 380, 40, 1.1f)]
            )
                pen.Placed(
                    x,
                    y,
                    () =>
                        pen.Inked(
                            ink =>
                            {
                                Tone wool = StoryProps.GreyWool;
                                ink.Surface(
                                    "-40,-30 -10,-44 20,-34 46,-40 50,-8 34,20 46,44 10,36 -20,48 -50,30 -38,4",
                                    wool,
                                    9,
                                    4,
                                    0,
                                    inside: () =>
                                    {
                                        // The threads run from -60 to 60, wider than the piece of
                                        // wool itself, so that the weave goes right up to its
                                        // edge.
                                        for (int row = 0; row < 8; row++)
                                            ink.Line(
                                                Shapes.Angular(new(-60, -36 + row * 11), new(60, -44 + row * 11)),
                                                1.8f,
                                                wool.Fold.Faded(.5f)
                                            );
                                    }
                                );
                            },
                            3
                        ),
                    size,
                    turn
                );
            // Arcs of sound on both sides of the bells. Sign turns the bulge away from the tower:
            // x = -176 with a width of 30 runs from y 70 to 190 and bends out to -188, and x = 176
            // mirrors it.
            foreach ((float x, float width) in ((float, float)[])[(-176, 30), (-206, 44), (176, 30), (206, 44)])
                pen.Brush(
                    Shapes.Through(new(x, 100 - width), new(x + MathF.Sign(x) * width * .4f, 130), new(x, 160 + width)),
                    5,
                    SKColor.Parse("#FFE0A0").Faded(.6f)
                );
        });

    private static void Ringer(Pen pen, FighterBook cast)
    {
        // The broad dark line under the narrow pale one leaves an outline of about 2 on each side.
        // The rope is drawn before the ringer, so his hands come out in front of it.
        pen.Line("756,230! 760,470!", 9, Palette.Ink);
        pen.Line("756,230! 760,470!", 4.4f, SKColor.Parse("#D8BC8A"));
        pen.GroundShadow(796, 576, .9f);
        pen.Actor(cast.Unarmed("ringer"), 818, 576, .84f, pose: idle =>
            idle with
            {
                Torso = 5,
                Head = 10,
                MainArm = new Limb(118, 152, 150),
                OffArm = new Limb(96, 138, 140),
            }
        );
    }

    /// <summary>
    /// Draws a king in mid-stride, with his legs set to opposite sides, facing right towards the
    /// door. The load is drawn through mainHand, so its own 0,0 belongs at the hand.
    /// </summary>
    private static void King(Pen pen, FighterBook cast, string name, float x, float y, float size, Action load)
    {
        pen.GroundShadow(x, y, size);
        pen.Actor(
            cast.Unarmed(name),
            x,
            y,
            size,
            looksRight: true,
            pose: idle =>
                idle with
                {
                    Torso = 8,
                    Head = 4,
                    MainArm = new Limb(44, 92, 20),
                    OffArm = new Limb(34, 86, 20),
                    MainLeg = new(30, 12),
                    OffLeg = new(-24, -40),
                },
            mainHand: load
        );
    }

    /// <summary>
    /// The feet stand at y 0, so a chair placed on the page takes the height of the floor as its y.
    /// In a king's hand the same point is where he holds it.
    /// </summary>
    private static void Chair(Pen pen) =>
        pen.Inked(
            ink =>
            {
                Tone wood = "#9A6448";
                ink.Surface("-40,0! -44,-128! -30,-150 0,-156 30,-150 44,-128! 40,0! 28,0! 30,-58! -30,-58! -28,0!", wood, 8, 4, 0);
                ink.Surface("-24,-72! -28,-124 0,-136 28,-124 24,-72!", "#2A2450", 0, 0, 0);
                foreach (float x in (float[])[-11, 11])
                    ink.Surface(Shapes.Box(x - 4, -130, 8, 62), wood, 2, 1, 0);
                // The seat comes last because it covers the lower ends of the back and its bars:
                // the bars end at -68, and the seat begins at -72.
                ink.Surface("-42,-72! 42,-72! 46,-54! -46,-54!", wood.Towards(SKColors.White, .14f), 5, 3, 0);
            },
            3.6f
        );

    /// <summary>The cushion, which is what the war was about.</summary>
    private static void Cushion(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(
                    "-84,-44! -30,-58 30,-58 84,-44! 76,-14 84,16! 30,8 -30,8 -84,16! -76,-14",
                    Palette.Champions,
                    14,
                    5,
                    0,
                    inside: () => ink.Line("-70,-14 0,-6 70,-14", 4, Palette.BrassLight)
                );
                // The brass knobs sit on the two lower corners, at -84,16 and 84,16, so they must
                // move with the outline.
                foreach (float x in (float[])[-84, 84])
                    ink.Surface(Shapes.Oval(x, 16, 9), Palette.Brass, 2, 1, 0);
            },
            3.6f
        );
}
