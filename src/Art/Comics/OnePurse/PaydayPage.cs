/*
 * Paints two long queues of soldiers that meet at a pay table under a parasol. Draw goes from back
 * to front: desert, both queues, parasol, paymaster, table. Queue computes one curve and mirrors
 * it for the second army, drawing its soldiers from the horizon forwards. The plum and mustard
 * that tell the armies apart return on the parasol and the tablecloth. Fixed seeds keep the crowd
 * the same from one drawing to the next.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.OnePurse;

/// <summary>A page of a story: two armies queue for their pay at one purse, which is a sock.</summary>
internal static class PaydayPage
{
    /// <summary>
    /// Queue picks by the array's length, so a name can be added here alone, but that changes who
    /// wears what.
    /// </summary>
    private static readonly string[] helmets = ["kettle hat", "nasal helm", "loose helm", "busby", "kerchief"];
    private static readonly Mood[] opinions = [Mood.Calm, Mood.Sad, Mood.Cross, Mood.Laughing, Mood.Talking];

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(Shapes.Box(0, 0, StoryPages.Width, 300), new(0, 0), new(0, 220), SKColor.Parse("#E5A867"), SKColor.Parse("#FFE9B0"));
        pen.Glow(700, -10, 560, 240, SKColor.Parse("#FFFBE8"), 1, .08f);
        pen.Distance("desert", (0, 92), (1, 132), (2, 170));
        pen.Gradient(
            Shapes.Box(0, 186, StoryPages.Width, 450),
            new(0, 186),
            new(0, 620),
            SKColor.Parse("#F8DF9F"),
            SKColor.Parse("#E6B46C"),
            SKColor.Parse("#C98A50")
        );
        Random chance = new(8);
        for (int i = 0; i < 40; i++)
        {
            // Multiplying two random numbers crowds the strokes towards y 200, the far end of the
            // sand. near reaches 1 at y 600 and widens the strokes on the way.
            float y = 200 + 400 * chance.NextSingle() * chance.NextSingle(),
                near = (y - 180) / 420,
                x = chance.Between(0, 1400);
            pen.Brush(
                $"{x},{y} {x + 90 * near + 20},{y - 8 * near} {x + 220 * near + 40},{y + 2}",
                2 + 4 * near,
                SKColor.Parse("#B5743F").Faded(.34f)
            );
        }
        Queue(pen, cast, StoryPen.Plum, fromLeft: true);
        Queue(pen, cast, StoryPen.Mustard, fromLeft: false);
        Parasol(pen);
        // He is drawn after the parasol, so the pole at the same x 700 passes behind him, and
        // before the table, which then hides his legs.
        pen.Actor(cast.Unarmed("standard-bearer", "#6E7A5A", "domino"), 700, 588, .84f, pose: idle =>
            idle with
            {
                Torso = -3,
                Head = -10,
                MainArm = new Limb(34, 70, 30),
                OffArm = new Limb(20, 84, 60),
            }
        );
        Table(pen);
        pen.Placed(204, 612, () => pen.Bag(.8f), 1.2f, -3);
        pen.Glow(700, -60, 1100, 560, SKColor.Parse("#FFF4C4"), .42f);
    }

    // The soldiers come over the horizon, each a little larger than the one behind him.
    private static void Queue(Pen pen, FighterBook cast, SKColor coat, bool fromLeft)
    {
        // Seeding with the coat's red gives each army its own crowd; two coats with the same red
        // would get the same random numbers.
        Random chance = new(coat.Red);
        for (int i = 13; i >= 0; i--)
        {
            // far is 1 at the horizon and 0 at the table. The sine bows the queue outwards on its
            // way: for i = 13, 6 and 0, x is about 193, 77 and 452, y is 196, 308 and 558, and
            // size is .1, .34 and .8.
            float far = i / 13f,
                size = .1f + .7f * MathF.Pow(1 - far, 1.7f),
                x = 452 - 400 * MathF.Sin(far * 2.5f) - 20 * far,
                y = 196 + 362 * MathF.Pow(1 - far, 1.9f);
            float at = fromLeft ? x : StoryPages.Width - x;
            // Each shadow goes down just before its soldier, so it falls over those behind him but
            // never over himself.
            pen.Soft(Shapes.Oval(at + 3 * size, y + 2, 62 * size, 11 * size), Palette.Violet, .5f, 2.4f);
            int which = chance.Next(helmets.Length);
            // The mood is picked before Actor is entered, and the pose draws its numbers only when
            // it is run, so the crowd depends on that order. The pose also reads i, which the
            // whole loop shares, so it has to run before the next turn. X2 keeps two digits per
            // channel, 10 becoming 0A, as a six-digit colour needs.
            pen.Actor(
                cast.Unarmed("village-guard", $"#{coat.Red:X2}{coat.Green:X2}{coat.Blue:X2}", helmets[which]),
                at,
                y,
                size,
                looksRight: fromLeft,
                pose: idle =>
                    idle with
                    {
                        Torso = chance.Between(-5, 7),
                        Head = chance.Between(-10, 12),
                        MainArm = i == 0 ? new Limb(60, 96, 0) : new Limb(chance.Between(0, 30), chance.Between(10, 90), 20),
                        OffArm = new Limb(-16, 20, 20),
                        MainLeg = new(18, 2),
                        OffLeg = new(-16, -8),
                    },
                mood: i == 0 ? Mood.Talking : opinions[chance.Next(opinions.Length)]
            );
        }
    }

    private static void Parasol(Pen pen)
    {
        pen.Line("700,570! 700,90!", 15, Palette.Ink);
        // The thinner stroke on the same path leaves (15 - 8) / 2 = 3.5 of ink showing on either
        // side.
        pen.Line("700,570! 700,90!", 8, SKColor.Parse("#B98A58"));
        pen.Inked(
            ink =>
            {
                Shape roof =
                    "494,196! 530,120 606,70 700,54 794,70 870,120 906,196! 872,186 838,200! 804,188 770,204! 735,190 700,206! 665,190 630,204! 596,188 562,200! 528,186";
                ink.Surface(roof, "#F2E2C0", 0, 5, 0, inside: () =>
                {
                    // The coloured wedges fan out from the tip at 700,50 and reach below the
                    // scalloped hem, so inside has to trim them. Plum is on the left and mustard
                    // on the right, as in the queues.
                    ink.Fill("480,210! 700,50! 562,210!", StoryPen.Plum);
                    ink.Fill("630,214! 700,50! 700,214!", StoryPen.Plum);
                    ink.Fill("920,210! 700,50! 838,210!", StoryPen.Mustard);
                    ink.Fill("770,214! 700,50! 700,214!", StoryPen.Mustard);
                    ink.Fill("800,40! 920,220! 780,220! 740,60!", Palette.Violet, .2f);
                });
            },
            4
        );
        pen.Stud(700, 50, 8, Palette.Brass);
        pen.Soft("520,214 700,206 890,214 860,560 540,560", Palette.Violet, .16f, 16);
    }

    private static void Table(Pen pen)
    {
        Tone wood = new("#B17A48", "#754650", "#ECC084", "#5A3646");
        pen.Inked(
            ink =>
            {
                ink.Surface("432,520! 968,520! 1010,660! 390,660!", "#8E5A4A", 0, 0, 0, inside: () =>
                {
                    // Seven pennants of 76 fill the cloth from x 436 to 968. The table top is
                    // drawn later and covers their upper edge, since it reaches down to y 528.
                    for (int i = 0; i < 7; i++)
                        ink.Surface(
                            Shapes.Angular(new(436 + i * 76, 520), new(512 + i * 76, 520), new(474 + i * 76, 590)),
                            i % 2 == 0 ? StoryPen.Plum : StoryPen.Mustard,
                            6,
                            0,
                            2.4f,
                            alone: false
                        );
                });
                ink.Surface("446,462! 954,462! 1000,528! 400,528!", wood, 0, 6, 0, inside: () =>
                    ink.Strokes(3, wood.Fold, "440,482 700,478 960,484", "420,506 700,502 980,508")
                );
            },
            4
        );
        // Stacks grow upwards by 9 a coin, so each coin covers part of the one below: five coins
        // lie at y 506, 497, 488, 479 and 470. Every second one is shifted by 2.
        foreach ((float x, int high) in ((float, int)[])[(476, 5), (522, 3), (900, 4), (862, 6)])
            for (int i = 0; i < high; i++)
                pen.Coin(x + i % 2 * 2, 506 - i * 9, 20, 0, .42f);
        pen.Soft(Shapes.Oval(716, 512, 150, 18), Palette.Violet, .5f, 6);
        // The sock lies on its side, and the paymaster's hand is in it up to the wrist.
        pen.Placed(628, 462, () => pen.Sock(0, 0, StoryProps.GreyWool, 1.36f, -58), 1);
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(600, 512, 6), (568, 500, -10), (640, 518, 0)])
            pen.Coin(x, y, 17, turn, .44f);
    }
}
