/*
 * Paints a guard behind a bridge railing in the rain, reaching for a nest on a branch while an
 * army passes far off. Draw builds the scene by depth: sky and mist, Army, Tree, the guard, the
 * nest, Leaves, Railing, Sword, and then the rain over them. The guard, the nest and the tip of
 * the branch meet by matching coordinates, so they have to be moved together. Clouds and rain
 * share one random sequence, while Leaves has its own.
 */
using SkiaSharp;
using Viruzurive.Art.Comics.OldInvoices;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.RollCall;

/// <summary>
/// A page of a story: the village guard has stood on his bridge for nine years for the birds in his helmet. Now he needs the helmet.
/// </summary>
internal static class LastNestPage
{
    private static readonly Tone stone = new("#8E8A9A", "#565072", "#C6C6CE", "#4A4466");
    private static readonly Tone bark = new("#6E5450", "#40304A", "#A08A7C", "#36283E");

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(0, 0),
            new(0, 480),
            SKColor.Parse("#4E5878"),
            SKColor.Parse("#8692A6"),
            SKColor.Parse("#B8B8B4")
        );
        // The clouds draw from this sequence before the rain does, so another number of clouds
        // would also shift each streak of rain.
        Random chance = new(14);
        for (int i = 0; i < 8; i++)
            pen.Soft(Shapes.Patch(chance, i * 200, chance.Between(6, 80), 220, 56), SKColor.Parse("#3A4060"), .5f, 16);
        pen.Distance("plain", (1, 300), (2, 350), (3, 400));
        // The mist covers the plain but is laid before the army, whose small dark shapes would
        // otherwise fade into it.
        pen.Gradient(
            Shapes.Box(0, 200, StoryPages.Width, 440),
            new(0, 200),
            new(0, 420),
            SKColor.Parse("#44507A").Faded(0),
            SKColor.Parse("#44507A").Faded(.5f)
        );
        Army(pen);
        Tree(pen);
        pen.Actor(
            cast.Unarmed("village-guard"),
            566,
            652,
            1.28f,
            looksRight: true,
            pose: idle =>
                idle with
                {
                    Torso = 6,
                    Head = 14,
                    MainArm = new Limb(112, 126, 110),
                    OffArm = new Limb(100, 118, 110),
                    MainLeg = new(10, 0),
                    OffLeg = new(-12, -4),
                },
            mood: Mood.Sad
        );
        // The nest sits on the branch, whose tip in Tree is near 720,254. Its drawing belongs to
        // BridgePage, so a change there shows here too.
        pen.Placed(752, 236, () => BridgePage.Nest(pen), 1.5f, -4);
        Leaves(pen);
        // The railing comes after the guard and hides his legs, which end at y 652. That puts him
        // behind it, while the sword, drawn next, leans in front.
        Railing(pen);
        Sword(pen);
        for (int i = 0; i < 190; i++)
        {
            (float x, float y, float size) = (
                chance.Between(-40, StoryPages.Width),
                chance.Between(-20, StoryPages.Height),
                chance.Between(.6f, 1.9f)
            );
            // Length and thickness both grow with size, so large drops look nearer. At size 1 a
            // streak falls 32 and drifts 11 to the left.
            pen.Line(Shapes.Angular(new(x, y), new(x - 11 * size, y + 32 * size)), 1.4f * size, SKColor.Parse("#E2ECF2").Faded(.42f));
        }
        pen.Glow(760, 200, 360, 260, SKColor.Parse("#FFF0CC"), .3f);
        pen.Glow(-40, 660, 700, 320, SKColor.Parse("#241A40"), .6f);
    }

    /// <summary>An army on a road far off, which looks as if the road moved.</summary>
    private static void Army(Pen pen)
    {
        for (int i = 0; i < 46; i++)
        {
            // t runs from 0 to 1 because 45 is one less than the count of 46; change both
            // together. The road leads from 20,408 to about 420,370 while the size falls from 1.2
            // to .5, so the column shrinks into the distance.
            float t = i / 45f,
                x = 20 + 400 * t,
                y = 408 - 46 * t + 12 * MathF.Sin(t * 7),
                size = 1.2f - .7f * t;
            pen.Fill(Shapes.Angular(new(x - 3 * size, y), new(x, y - 17 * size), new(x + 3 * size, y)), SKColor.Parse("#2A2448"));
            pen.Line(Shapes.Angular(new(x + 4 * size, y), new(x + 4 * size, y - 30 * size)), 1.4f, SKColor.Parse("#2A2448"));
            // Every sixth soldier carries a light, which makes eight, from i = 0 to i = 42.
            if (i % 6 == 0)
                pen.Glow(x, y - 24 * size, 18, 18, SKColor.Parse("#FF9A4A"), .95f, .1f);
        }
    }

    private static void Tree(Pen pen) =>
        pen.Inked(
            ink =>
            {
                // The trunk and upper boughs run past the top to y -40, so that no cut end shows.
                // The long arm to the left, ending at 720,254, is the one that bears the nest.
                ink.Surface(
                    "1060,640! 1096,420 1070,250 1000,170 860,206 730,266! 720,254! 850,180 960,132 940,20 930,-40! 980,-40! 1000,110 1080,150 1110,-40! 1190,-40! 1180,160 1210,420 1270,640!",
                    bark,
                    26,
                    7,
                    0,
                    inside: () =>
                        ink.Strokes(
                            5,
                            bark.Fold,
                            "1120,620 1136,420 1116,240 1140,60",
                            "1170,600 1164,400 1150,230",
                            "1060,190 960,160 840,194"
                        )
                );
            },
            4.4f
        );

    private static void Leaves(Pen pen)
    {
        Random chance = new(9);
        Tone[] greens = ["#5E8A5A", "#47704E", "#7BA05E"];
        // A cluster's width also sets its number of leaves: 250 gives 36 and 50 gives 8. The small
        // cluster at 900,196 hangs on the branch itself.
        foreach (
            (float x, float y, float wide) in ((float, float, float)[])
                [(1000, 6, 250), (1290, 60, 200), (820, -10, 170), (1180, -10, 260), (900, 196, 50)]
        )
            for (int i = 0; i < wide / 7; i++)
                pen.Placed(
                    x + chance.Between(-wide, wide) * .8f,
                    y + chance.Between(-.34f, .42f) * wide,
                    () => pen.Leaf(36, 30, 0, 0, 0, greens[chance.Next(3)], 5, 2),
                    chance.Between(.7f, 1.5f),
                    chance.Between(-70, 70)
                );
    }

    private static void Railing(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("-40,540! 1440,520! 1440,660! -40,660!", stone, 0, 0, 0, inside: () =>
                {
                    // Panels 118 wide at steps of 126 leave gaps of 8 between the stones.
                    for (int i = 0; i < 12; i++)
                        ink.Line(Shapes.Box(-30 + i * 126, 562, 118, 70, 10), 3.4f, stone.Fold.Faded(.8f), closed: true);
                });
                // The handrail overlaps the upper edge of the wall by about 15 units, so it has to
                // be drawn after it.
                ink.Surface("-40,510! 1440,488! 1440,534! -40,556!", stone, 9, 7, 0);
            },
            4.4f
        );

    /// <summary>The guard's sword, drawn for the first time. It still has its price on it.</summary>
    private static void Sword(Pen pen) =>
        pen.Placed(
            318,
            540,
            () =>
            {
                // The sword is drawn with its point up, and the turn of 193 at the end sets it on
                // its point, leaning a little. Read the heights in here upside down.
                Tone steel = new("#C2C8D6", "#7C82A2", "#FFFFFF", "#6A6E90");
                pen.Inked(
                    ink =>
                    {
                        ink.Surface("-13,86! -15,-140! 0,-172! 15,-140! 13,86!", steel, 9, 4, 0, inside: () =>
                            ink.Line("0,80! 0,-130!", 4, steel.Shadow)
                        );
                        ink.Surface("-56,84! 56,84! 52,102! -52,102!", Palette.Brass, 5, 3, 0);
                    },
                    4
                );
                // The string starts on the crossguard, which spans 84 to 102, and ends where the
                // price tag is placed.
                pen.Line("12,96 34,112 40,132", 3, SKColor.Parse("#E6D8BC"));
                pen.Placed(42, 142, () => pen.Inked(ink => ink.Surface("-14,-12! 16,-14! 20,20! -12,24!", StoryPen.Paper, 3, 0, 0), 2.6f));
            },
            .92f,
            193
        );
}
