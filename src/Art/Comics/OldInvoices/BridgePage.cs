/*
 * Paints the bridge scene from back to front, so whatever Draw calls later covers what came
 * before. Sky, clouds and ridges come first, then the valley, the distant walker, the bridge and
 * the near bank, then the guard with the nest over him, and last the rain and the daylight. The
 * helpers keep no state between calls but work in shared page coordinates, so a road or an arch in
 * one has to match its neighbour in another. The random parts start from fixed seeds, so the
 * layout repeats from one drawing to the next.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.OldInvoices;

/// <summary>
/// A page of a story: nobody has told the bridge's guard that the war is over. He has stood there long enough for a family to move in.
/// </summary>
internal static class BridgePage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        (SKColor sky, SKColor rain) = (SKColor.Parse("#A9B6C2"), SKColor.Parse("#DCE8EE"));
        Landscape land = Landscapes.Get("plain");
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(0, 0),
            new(0, 480),
            SKColor.Parse("#7E8FA4"),
            sky,
            SKColor.Parse("#C9CDBE")
        );
        // This one generator feeds the clouds and, further down, the rain. Another draw from it
        // here would shift the raindrops as well.
        Random chance = new(4);
        for (int i = 0; i < 7; i++)
            pen.Soft(Shapes.Patch(chance, i * 230, chance.Between(10, 70), 210, 52), SKColor.Parse("#5E6C84"), .55f, 16);
        foreach ((int ridge, float y) in ((int, float)[])[(1, 170), (2, 230), (3, 300)])
        {
            // Taking off Ridges.Crest lets the table give the height of the crest instead of the
            // origin of the ridge drawing. The ridges go from far to near, 170 down to 300, so
            // that the nearer ones overlap the farther.
            pen.Placed(-260, y - Ridges.Crest, () => Ridges.Draw(pen, land, ridge));
        }
        Valley(pen);
        Carrier(pen);
        Bridge(pen);
        Bank(pen);
        pen.GroundShadow(520, 462, .9f);
        pen.Actor(cast, "village-guard", 520, 462, .92f);
        // Comes after the guard so that it lies over him. Its place is tied to his, 46 to the left
        // of and 332 above the spot 520,462 where he stands, and has to move with him.
        pen.Placed(474, 130, () => Nest(pen), 1.05f, -10);
        for (int i = 0; i < 150; i++)
        {
            (float x, float y, float size) = (
                chance.Between(-40, StoryPages.Width),
                chance.Between(-20, StoryPages.Height),
                chance.Between(.6f, 1.6f)
            );
            // One size scales slant, length and width together, so the drops stay parallel: size 1
            // runs 9 left and 30 down at width 1.4, size .6 runs 5.4 left and 18 down at .84.
            pen.Line(Shapes.Angular(new(x, y), new(x - 9 * size, y + 30 * size)), 1.4f * size, rain.Faded(.46f));
        }
        pen.Daylight(.5f, 1);
    }

    private static void Valley(Pen pen)
    {
        pen.Gradient(
            "-20,420 300,380 700,400 1060,352 1420,372! 1420,640! -20,640!",
            new(0, 370),
            new(0, 620),
            SKColor.Parse("#8FA478"),
            SKColor.Parse("#5E7A64")
        );
        // The walker of Carrier stands on this road at 1176,408, so it has to keep covering that
        // spot.
        pen.Fill("1420,392! 1260,384 1150,392 1090,414 1150,440 1300,470 1420,480!", SKColor.Parse("#C9B48A"), .8f);
        // The outline passes 560,470 on the way out and again on the way back, so the river thins
        // to a line that ends at 640,452. At the bottom it reaches from 200 to 860, past both
        // sides of the arch that Bridge leaves open from 300 to 820.
        pen.Gradient(
            "200,640! 330,520 560,470 640,452 560,470 700,530 860,640!",
            new(0, 460),
            new(0, 620),
            SKColor.Parse("#7FA3AE"),
            SKColor.Parse("#4E7486")
        );
    }

    /// <summary>Somebody in an apron carries the bag off, far away.</summary>
    private static void Carrier(Pen pen) =>
        pen.Placed(
            1176,
            408,
            () =>
            {
                pen.Soft(Shapes.Oval(14, 2, 34, 7), Palette.Violet, .4f, 3);
                pen.Inked(
                    ink =>
                    {
                        ink.Surface("-16,0! -20,-34 -10,-58 8,-58 20,-34 18,0!", "#6E5A70", 7, 2, 0);
                        ink.Surface("-14,-4! -15,-30 -4,-40 2,-28 0,-4!", "#E9DFD0", 3, 0, 0);
                        ink.Surface("-11,-60 -12,-76 0,-84 12,-76 10,-58", "#8A6C7E", 4, 2, 0);
                    },
                    2.6f
                );
                pen.Dot(-6, -68, 5.4f, SKColor.Parse("#E6B794"));
                pen.Placed(22, -16, () => pen.Bag(1), .3f, 14);
            },
            1.1f
        );

    private static void Bridge(Pen pen)
    {
        Tone stone = new("#A79E9C", "#6E6478", "#D6CEC2", "#5A5068");
        pen.Inked(
            ink =>
            {
                // The lower edge climbs from 820,640 to 560,500 and falls again to 300,640. The
                // arch is thus a bay in the outline and not a painted patch, and the river drawn
                // by Valley stays visible through it.
                ink.Surface(
                    "-30,500! 180,452 420,424 640,424 860,452 1060,500! 1060,640! 820,640! 790,560 700,510 560,500 420,520 330,570 300,640! -30,640!",
                    stone,
                    6,
                    6,
                    0,
                    inside: () =>
                    {
                        // Made inside the callback, so the pattern starts again from its seed
                        // whenever the callback runs and does not depend on other drawing.
                        Random chance = new(6);
                        // Stones of 72 by 29 on a pitch of 78 by 34 leave joints of 6 and 5. Odd
                        // rows move 38 to the right, about half a stone, so row 0 starts at -40
                        // and row 1 at -2. Next(4) gives 0 to 3 and 0 is skipped, so about a
                        // quarter of the stones stay blank.
                        for (int row = 0; row < 5; row++)
                        for (int i = 0; i < 15; i++)
                            if (chance.Next(4) > 0)
                                ink.Line(
                                    Shapes.Box(-40 + i * 78 + row % 2 * 38, 474 + row * 34, 72, 29, 8),
                                    2.4f,
                                    stone.Fold.Faded(.75f),
                                    closed: true
                                );
                    }
                );
                // Goes over the wall to hide its upper edge: at x 180 the wall starts at 452 and
                // this band reaches down to 460.
                ink.Surface(
                    "-30,470! 180,424 420,398 640,398 860,424 1060,470! 1060,506! 860,460 640,434 420,434 180,460 -30,506!",
                    stone,
                    8,
                    4,
                    0
                );
            },
            3.6f
        );
        // The pale strip repeats the band's upper edge 16 lower, as 424 becomes 440 and 398
        // becomes 414, so the two have to change together.
        pen.Fill(
            "-30,486! 180,440 420,414 640,414 860,440 1060,486! 1060,492! 860,447 640,420 420,420 180,447 -30,492!",
            SKColors.White,
            .22f
        );
    }

    /// <summary>The bank on which the bridge ends, and the road that goes on from there to the valley.</summary>
    private static void Bank(Pen pen)
    {
        // The slope starts left of 1060, where the bridge stops, and together with the post it
        // hides the cut end of the masonry.
        pen.Gradient(
            "960,640! 990,580 1026,536 1070,510 1150,488 1270,474 1440,470! 1440,640!",
            new(1000, 470),
            new(1100, 640),
            SKColor.Parse("#86A070"),
            SKColor.Parse("#4E6C58")
        );
        pen.Fill("1030,512! 1090,478 1180,452 1290,440 1420,420! 1420,482! 1300,492 1200,508 1120,528 1062,548!", SKColor.Parse("#C9B48A"));
        pen.Strokes(3, SKColor.Parse("#97825E"), "1100,512 1190,486 1300,472 1420,458", "1090,494 1180,468 1290,454 1420,438");
        Tone stone = new("#B4AAA6", "#6E6478", "#DCD4C8", "#5A5068");
        pen.Inked(
            ink =>
            {
                // The joints run from 1010 to 1080, a little past both sides of the post, so they
                // reach its edges without a gap.
                ink.Surface("1012,560! 1014,414! 1074,414! 1078,552! 1044,566", stone, 14, 5, 0, inside: () =>
                    ink.Strokes(2.4f, stone.Fold, "1010,452 1044,456 1080,450", "1010,494 1044,498 1080,492", "1010,532 1044,536 1080,530")
                );
                ink.Surface("1004,416! 1012,392! 1044,380 1078,392! 1086,416! 1044,424", stone, 8, 5, 0);
            },
            3.6f
        );
        Random chance = new(12);
        for (int i = 0; i < 34; i++)
        {
            (float x, float y) = (chance.Between(1000, 1400), chance.Between(556, 620));
            pen.Brush(Shapes.Through(new(x, y), new(x + 3, y - 11), new(x + 9, y - 20)), 4, SKColor.Parse("#3E5A4C").Faded(.7f), .9f, .1f);
        }
    }

    /// <summary>
    /// Uses no page coordinates: the origin lies in the middle of the nest, and the caller sets
    /// place, size and tilt through Placed.
    /// </summary>
    public static void Nest(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface("-46,-8 -34,14 0,20 36,13 46,-10 0,-2", "#9A7444", 7, 3, 0, inside: () =>
                    ink.Strokes(2.6f, SKColor.Parse("#5E4230"), "-40,-2 0,8 40,-4", "-34,6 -6,14 30,8", "-20,-4 10,4 34,2")
                );
                ink.Surface("-20,-6 -24,-24 -8,-36 10,-30 30,-16 52,-22! 40,-8 20,0", "#7E9CB8", 6, 3, 0);
            },
            2.8f
        );
        pen.Fill("-18,-10 -20,-20 -10,-24 0,-12", SKColor.Parse("#F0D9B0"));
        pen.Fill("-23,-26! -36,-21! -22,-19!", Palette.Moves);
        pen.Dot(-14, -27, 2.4f, Palette.Ink);
        // The heads have radius 6 and stand 14 apart, which leaves 2 between them.
        foreach (float x in (float[])[6, 20])
            pen.Placed(x, -8, () =>
            {
                pen.Dot(0, -4, 6, SKColor.Parse("#E8D6A6"));
                pen.Fill("-3,-8! 0,-17! 4,-8!", Palette.Fire);
            });
    }
}
