/*
 * Paints a crowd on the ice at night, watching a figure on a crate who points a ladle at a far
 * light. Draw lays down the sky, the mountains and the ice, and then calls the helpers from far to
 * near: the light, the cauldron, the line of socks, the speaker and the backs of the listeners.
 * They share only the pen and the cast, so the order of the calls alone decides what covers what.
 * Snow falls over them all, and a dark glow closes the lower right corner.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Art.Figures.Heads;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.EverybodyHome;

/// <summary>A page of a story: the ladle makes its owner the leader of the horde. It points at a light, far out on the ice.</summary>
internal static class LadlePage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 340),
            new(0, 0),
            new(300, 330),
            SKColor.Parse("#141A48"),
            SKColor.Parse("#2C4480"),
            SKColor.Parse("#5C8AB8")
        );
        // The stars and the streaks on the ice draw from this one seeded sequence, so a change in
        // the number of stars also moves the streaks.
        Random chance = new(21);
        for (int i = 0; i < 110; i++)
            pen.Dot(
                chance.Between(300, 1400),
                chance.Between(0, 220),
                chance.Between(.7f, 2.3f),
                SKColors.White.Faded(chance.Between(.4f, 1))
            );
        // Each ribbon runs to the right along its upper edge and back along the lower one, about
        // 50 further down. For y = 70 the edges at x = 760 are 70 and 122.
        foreach ((float y, string colour) in ((float, string)[])[(70, "#6EE0B8"), (104, "#7AB8F0")])
            pen.Soft(
                $"560,{y + 60} 760,{y} 960,{y + 40} 1180,{y - 20} 1420,{y + 30} 1420,{y + 70} 1180,{y + 30} 960,{y + 92} 760,{y + 52} 560,{y + 110}",
                SKColor.Parse(colour),
                .34f,
                16
            );
        pen.Distance("pass", (0, 232));
        // The veil comes after the mountains, so it dims them together with the stars and ribbons.
        // The ice is painted later and keeps its brightness.
        pen.Fill(Shapes.Box(0, 0, StoryPages.Width, 300), SKColor.Parse("#18265E"), .44f);
        pen.Gradient(
            Shapes.Box(0, 286, StoryPages.Width, 340),
            new(0, 286),
            new(0, 600),
            SKColor.Parse("#7FB4D6"),
            SKColor.Parse("#4C74AC"),
            SKColor.Parse("#26346E")
        );
        for (int i = 0; i < 16; i++)
        {
            // The square crowds the streaks at the horizon and spreads them towards the viewer: i
            // = 1 gives 297.1 and i = 15 gives 543.5. The strokes thicken from 2 to 6.5 along with
            // it.
            float y = 296 + i * i * 1.1f,
                x = chance.Between(480, 1250);
            pen.Brush($"{x},{y} {x + 90},{y - 3} {x + 240},{y + 2}", 2 + i * .3f, SKColor.Parse("#CFEAF8").Faded(.4f), .05f, .05f);
        }
        Light(pen);
        Cauldron(pen);
        Socks(pen);
        Omma(pen, cast);
        Heads(pen, cast);
        pen.Snowfall(9, 90);
        pen.Glow(1440, 660, 640, 360, SKColor.Parse("#0E1238"), .8f);
    }

    /// <summary>The light on the ice: a hut, a fishing hole and two chairs, which are a dot from here.</summary>
    private static void Light(Pen pen)
    {
        // The glow lies behind the hut, and the bright dot goes on top as its window. The whole
        // hut is about 20 wide, which puts it far off.
        pen.Glow(1120, 288, 130, 74, SKColor.Parse("#FFD98A"), .75f);
        pen.Fill("1110,293! 1110,284! 1119,277! 1129,284! 1129,293!", SKColor.Parse("#2A2450"));
        pen.Dot(1120, 288, 3.6f, SKColor.Parse("#FFF6D0"));
        // The reflection starts just under the hut and fades out down the ice, at y = 380.
        pen.Brush("1120,296 1122,330 1116,380", 7, SKColor.Parse("#FFE3A0").Faded(.55f), .8f, .05f, .2f);
    }

    private static void Cauldron(Pen pen)
    {
        Tone iron = new("#3E3A5C", "#211B3C", "#8A8CB4", "#1A1432");
        // The firelight goes behind the cauldron, so the iron stands dark against it.
        pen.Glow(170, 600, 760, 420, SKColor.Parse("#FF9A48"), .75f);
        pen.Inked(
            ink =>
            {
                ink.Surface("-140,560! -190,380 -150,250 -110,190! 420,190! 460,250 490,380 440,560! 150,640", iron, 40, 9, 0, inside: () =>
                {
                    // This second glow is drawn inside the iron's outline and lights its belly
                    // from below.
                    ink.Glow(160, 660, 420, 190, SKColor.Parse("#FF8A3A"), .8f);
                    foreach (float x in (float[])[-60, 60, 180, 300, 410])
                        ink.Stud(x, 268, 10, SKColor.Parse("#6E6C92"));
                });
                // The rim covers the top of the belly, and the oval of the contents then covers
                // the rim, so one looks down into the pot.
                ink.Surface("-140,150! 440,150! 452,204! -150,204!", iron.Towards(SKColors.White, .08f), 12, 7, 0);
                ink.Surface(Shapes.Oval(150, 152, 292, 34), "#C77C3A", 8, 0, 3);
            },
            5
        );
        foreach ((float x, float size) in ((float, float)[])[(40, 1.5f), (170, 2), (320, 1.5f)])
            pen.Steam(x, 150, size, .5f);
        // The flames come last and lick up in front of the iron.
        foreach (float x in (float[])[60, 170, 290, 390])
            pen.Growth("embers", "fire", x, 606, 1.3f);
    }

    /// <summary>Socks in orc sizes.</summary>
    private static void Socks(Pen pen)
    {
        pen.Brush("380,-10 700,26 1040,18 1420,-14", 5, Palette.Ink, .9f, .9f);
        // The heights follow the sagging line, from 26 near its lowest point to -4 at the far
        // right. Socks beyond x = 1000 take more of the blue, .45 instead of .2, as they hang away
        // from the fire.
        foreach (
            (float x, float y, float turn) in ((float, float, float)[])
                [(480, 8, 3), (610, 20, -3), (736, 26, 2), (1090, 16, -2), (1216, 6, 4), (1336, -4, -3)]
        )
            pen.Sock(x, y, StoryProps.GreyWool.Mix(SKColor.Parse("#5A6AA8"), x > 1000 ? .45f : .2f), 1.34f, turn);
    }

    private static void Omma(Pen pen, FighterBook cast)
    {
        Tone wood = "#A06C42";
        pen.Inked(
            ink =>
            {
                ink.Surface("520,470! 690,470! 690,600! 520,600!", wood, 14, 5, 0, inside: () =>
                    ink.Strokes(5, wood.Fold, "510,512 600,510 700,512", "510,556 600,554 700,556")
                );
                // The lid's top is at 462, and the figure is placed at 466, so it stands on the
                // lid and not on its back edge.
                ink.Surface("512,462! 698,462! 698,482! 512,482!", wood.Towards(SKColors.White, .14f), 4, 3, 0);
            },
            4
        );
        // The figure faces right, with the main arm stretched out towards the light at x = 1120.
        // The ladle is shifted inside its own group first and then turned by 46, so changing the
        // turn swings it about the hand.
        pen.Actor(
            cast.Unarmed("omma", head: "cook kerchief"),
            604,
            466,
            1.1f,
            looksRight: true,
            pose: idle =>
                idle with
                {
                    Torso = -5,
                    Head = 4,
                    MainArm = new Limb(98, 104, 8),
                    OffArm = new Limb(-40, 30, 40),
                    MainLeg = new(20, 4),
                    OffLeg = new(-18, -8),
                },
            mainHand: () => pen.Placed(0, 0, () => pen.Inked(ink => ink.Placed(-40, 38, () => OrcCookHead.Ladle(ink)), 3), 1.05f, 46),
            mood: Mood.Talking
        );
    }

    /// <summary>
    /// The listeners are placed at y = 800 to 836, far below the ice's end at 626, so only their
    /// upper parts show. Later entries cover earlier ones where they overlap.
    /// </summary>
    private static void Heads(Pen pen, FighterBook cast)
    {
        (string Name, float X, float Y, float Size)[] row =
        [
            ("orc-grunt", 480, 800, .86f),
            ("orc-hornblower", 770, 812, .9f),
            ("orc-breaker", 1180, 806, .94f),
            ("aldous", 1046, 824, .86f),
            ("wren", 914, 826, .9f),
            ("grusha", 1320, 812, .9f),
            ("mossback", 640, 836, .8f),
        ];
        // Those left of 960 look right and the others left, which turns the row towards its
        // middle.
        foreach ((string name, float x, float y, float size) in row)
            pen.Actor(cast.Unarmed(name), x, y, size, FigureSide.Back, looksRight: x < 960);
        // The shade starts clear at 480 and reaches .72 at 620, so the backs sink into the dark
        // while the heads stay readable.
        pen.Gradient(
            Shapes.Box(0, 470, StoryPages.Width, 150),
            new(0, 480),
            new(0, 620),
            SKColor.Parse("#1A1440").Faded(0),
            SKColor.Parse("#1A1440").Faded(.72f)
        );
    }
}
