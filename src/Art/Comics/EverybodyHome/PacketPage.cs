/*
 * Paints one picture from back to front: what is drawn later covers what is already there, so the
 * order of calls in Draw is the picture's depth. Draw dims the town hall, seats five unarmed
 * figures through the local function Sit, and lays the table, the packet and the tea things over
 * them. The packet, the teapot and the cups are drawn around an origin of their own and moved into
 * place by Placed, while the table, the lamp and the steam use page coordinates. No state is kept
 * between calls.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.EverybodyHome;

/// <summary>
/// A page of a story: the packet says that it wants to be read last. Nobody has touched it, and nobody wants to be asked whether he has.
/// </summary>
internal static class PacketPage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        TownHall.Draw(pen);
        // The veil goes on after the hall and before the figures, so it dims the room alone. At
        // .74, about a quarter of the hall's own colour still shows through.
        pen.Fill(Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height), SKColor.Parse("#17163E"), .74f);
        pen.Glow(700, 170, 620, 420, SKColor.Parse("#FFC670"), .5f);
        // The figures must come before the table, which hides their legs: Osbert is placed at
        // 700,552, and the table top covers 444 to 688 there.
        Council(pen, cast);
        Table(pen);
        Packet(pen);
        Tea(pen);
        pen.Placed(180, 626, () => pen.Bag(.64f), 1.1f, -4);
        Lamp(pen);
        // Both glows are centred 60 outside the page, so only their inner sides tint it. Coming
        // last, they lie over the figures and the lamplight too.
        pen.Glow(StoryPages.Width + 60, 640, 720, 420, Palette.Violet, .7f);
        pen.Glow(-60, 640, 720, 420, Palette.Violet, .7f);
    }

    private static void Council(Pen pen, FighterBook cast)
    {
        // Jost has fallen asleep over his mug, Bettina hides behind her cup, and Osbert swears that he hasn't touched the packet.
        Sit("jost", 908, 566, .86f, looksRight: false, Mood.Calm, -14, -34, new(40, 168, 150), new(30, 84, 30));
        // The packet lies at x 700, so a figure to its left faces it with looksRight true, as here
        // at 492. Aldous, at 262, is turned away by false.
        Sit("bettina", 492, 560, .84f, looksRight: true, Mood.Startled, -4, -6, new(46, 196, 120), new(24, 80, 30), Cup);
        Sit("osbert", 700, 552, .82f, looksRight: false, Mood.Startled, 8, 4, new(58, 156, 150), new(-62, -158, 30));
        // Aldous looks away from the packet, and whistles. Iriam explains what one does with a packet.
        Sit("aldous", 262, 616, .98f, looksRight: false, Mood.Talking, 6, 10, new(14, -58, 10), new(-18, 66, 30));
        Sit("iriam", 1130, 616, .98f, looksRight: false, Mood.Talking, -12, -16, new(70, 128, 100), new(20, 78, 30));

        // Takes the idle pose and replaces the hips, torso, head, stoop, shoulders and all four
        // limbs, so the parts given here don't depend on how a figure usually stands. The legs are
        // the same for everybody, since the table covers them. Without holds, no drawing is passed
        // for the main hand.
        void Sit(
            string name,
            float x,
            float y,
            float size,
            bool looksRight,
            Mood mood,
            float torso,
            float head,
            Limb main,
            Limb off,
            Action<Pen>? holds = null
        ) =>
            pen.Actor(
                cast.Unarmed(name),
                x,
                y,
                size,
                looksRight: looksRight,
                pose: idle =>
                    idle with
                    {
                        Hips = 0,
                        Torso = torso,
                        Head = head,
                        Stoop = 0,
                        Shoulders = 0,
                        MainArm = main,
                        OffArm = off,
                        MainLeg = new(8, 0),
                        OffLeg = new(-8, 0),
                    },
                mainHand: holds is null ? null : () => holds(pen),
                mood: mood
            );
    }

    /// <summary>
    /// The handle comes first so that the cup's side covers its ends. The foot is near y 0 and the
    /// rim at -32, which lets the same drawing stand on the table or sit in Bettina's hand.
    /// </summary>
    private static void Cup(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Tube("20,-24 36,-22 32,-8 18,-8", 6, 6, 6), "#EFE6DC", 2, 1, 0);
                ink.Surface("-24,-32! 24,-32! 18,-2 0,2 -18,-2", "#EFE6DC", 7, 3, 0);
                ink.Surface(Shapes.Oval(0, -32, 23, 7), "#8A4A3A", 0, 0, 1.6f);
            },
            3
        );

    private static void Table(Pen pen)
    {
        Tone oak = new("#B87C44", "#6E4450", "#F4C07A", "#5A3646");
        pen.Inked(
            ink =>
            {
                // The darker oval gives the table its thickness: it reaches down to 714 and the
                // top only to 688, which leaves an edge of 26 at the front.
                ink.Surface(Shapes.Oval(700, 590, 600, 124), oak.Shadow, 0, 0, 0);
                ink.Surface(Shapes.Oval(700, 566, 600, 122), oak, 0, 7, 0, inside: () =>
                    ink.Strokes(3.6f, oak.Fold, "180,540 700,516 1220,540", "130,576 700,556 1270,576", "200,622 700,604 1200,622")
                );
            },
            4
        );
        pen.Glow(700, 548, 520, 96, SKColor.Parse("#FFE2A0"), .85f);
    }

    /// <summary>The packet: grey paper, old string, and two seals of different wax.</summary>
    private static void Packet(Pen pen) =>
        pen.Placed(
            700,
            530,
            () =>
            {
                Tone paper = new("#A5A3AE", "#6C6684", "#D8D4D4", "#5A5470");
                pen.Soft("-150,30 160,20 190,52 -130,62", Palette.Violet, .6f, 9);
                pen.Inked(
                    ink =>
                    {
                        // The darker sheet reaches about 22 lower than the upper one, and that
                        // strip is the packet's front side.
                        ink.Surface("-150,-10! 148,-16! 172,46! -172,52!", paper.Shadow, 0, 0, 0);
                        ink.Surface("-128,-62! 130,-66! 168,24! -168,30!", paper, 0, 5, 0, inside: () =>
                            ink.Strokes(3, paper.Fold, "-110,-54 -120,-20 -150,24", "100,-58 120,-20 150,18")
                        );
                        ink.Surface("-8,-64! 8,-64! 9,28! -9,28!", "#E8D8B8", 2, 0, 1.8f);
                        ink.Surface("-144,-22! 146,-26! 150,-13! -150,-9!", "#E8D8B8", 2, 0, 1.8f);
                    },
                    4
                );
                // The seals are drawn after the string, because they sit on the band that runs
                // across the packet at about y -17.
                pen.Inked(
                    ink =>
                        ink.Surface("-64,-30 -40,-46 -18,-34 -16,-12 -36,2 -60,-8", "#B0323C", 7, 4, 0, inside: () =>
                            ink.Line(Shapes.Oval(-39, -21, 11, 9), 3, SKColor.Parse("#7A1E30"), closed: true)
                        ),
                    3
                );
                pen.Inked(
                    ink =>
                        ink.Surface("18,-34 44,-46 66,-32 68,-10 46,4 24,-8", "#F4E6C4", 7, 4, 0, inside: () =>
                            ink.Line(Shapes.Oval(43, -21, 11, 9), 3, SKColor.Parse("#B49A70"), closed: true)
                        ),
                    3
                );
            },
            1.05f
        );

    private static void Tea(Pen pen)
    {
        Tone clay = new("#4E7FA0", "#34487A", "#A4D0DC", "#2C3A66");
        pen.Placed(1010, 556, () =>
        {
            pen.Soft(Shapes.Oval(16, 2, 76, 14), Palette.Violet, .55f, 6);
            pen.Inked(
                ink =>
                {
                    // Handle and spout come before the belly, which covers the places where they
                    // join it; lid and knob follow.
                    ink.Surface(Shapes.Tube("50,-52 88,-56 84,-20 46,-16", 9, 9, 9), clay, 3, 1, 0);
                    ink.Surface("-50,-26! -86,-40 -104,-70! -92,-74! -74,-54 -46,-58!", clay, 4, 2, 0);
                    ink.Surface("-52,0 -60,-34 -40,-68 0,-76 40,-68 60,-34 52,0 0,8", clay, 14, 5, 0);
                    ink.Surface("-30,-70 0,-84 30,-70 0,-62", clay.Towards(SKColors.White, .15f), 3, 2, 2);
                    ink.Surface(Shapes.Oval(0, -88, 8), Palette.Brass, 2, 1, 0);
                },
                3.4f
            );
        });
        // Steam is given in page coordinates, outside Placed. The spout's tip is near -98,-72 from
        // the pot's origin at 1010,556, which makes about 912,484, so whoever moves the pot has to
        // move the steam as well.
        pen.Steam(916, 486, .9f, .6f);
        foreach ((float x, float y) in ((float, float)[])[(470, 560), (860, 594), (394, 588)])
            pen.Placed(x, y, () => Cup(pen));
    }

    private static void Lamp(Pen pen)
    {
        // The beam widens from 120 at the shade to 960 at the bottom. It is drawn over the whole
        // scene, so it has to stay as faint as .13.
        pen.Fill("640,104! 760,104! 1180,640! 220,640!", SKColor.Parse("#FFE6A4"), .13f);
        pen.Line("700,-10! 700,40!", 8, Palette.Ink);
        // The shade starts at y 34 and so covers the end of the cord, which reaches down to 40.
        pen.Inked(ink => ink.Surface("590,106! 640,48 676,34! 724,34! 760,48 810,106! 700,122", "#3F7A66", 14, 6, 0), 4);
        pen.Dot(700, 112, 26, SKColor.Parse("#FFF8DC"), 13);
        pen.Glow(700, 116, 200, 120, SKColor.Parse("#FFF0BC"), .9f);
    }
}
