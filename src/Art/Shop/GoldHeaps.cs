/*
 * Draws six amounts of gold, each in a container of its own, and lists every one in a normal and a
 * small size through Coins.Both. Each method works in the coordinates of the full-size picture and
 * multiplies coin radii by the number it receives, while the container stays the same. The parts
 * are stacked from back to front: what stands behind the gold, then the coins, then the front of
 * the container, which hides the heap's foot. Loose coins come last.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Comics;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Shop;

/// <summary>The amounts of gold in the market, from a handful to a cart. All stand on the lower edge of their picture.</summary>
internal static class GoldHeaps
{
    private const float Line = 2.6f;

    private static readonly Coins gold = Coins.Gold;
    private static readonly Tone leather = "#B0703E",
        darkLeather = "#7C4A36",
        iron = "#6E7484",
        wood = "#A9713F",
        paleWood = "#C99358";

    /// <summary>
    /// Both yields two pictures for each line, twelve in all. The sizes belong to the coordinates
    /// in the methods, so changing one means checking the other.
    /// </summary>
    public static readonly IReadOnlyList<Artwork> All =
    [
        .. Coins.Both("gold_handful", 126, 118, DrawHandful),
        .. Coins.Both("gold_purse", 136, 136, DrawPurse),
        .. Coins.Both("gold_sock", 126, 156, DrawSock),
        .. Coins.Both("gold_pot", 168, 146, DrawPot),
        .. Coins.Both("gold_barrow", 184, 142, DrawBarrow),
        .. Coins.Both("gold_cart", 200, 160, DrawCart),
    ];

    /// <summary>An open glove that holds five coins, one of them between two fingers.</summary>
    private static void DrawHandful(Pen pen, float coin)
    {
        // The fingers lie behind the coins, and palm, thumb and cuff in front, so that the gold
        // seems to rest inside the glove.
        pen.Inked(
            ink =>
            {
                foreach (
                    (string finger, float wide) in ((string, float)[])
                        [("86,70 100,44 98,20", 19), ("74,66 84,30 78,6", 20), ("58,64 62,28 54,6", 19)]
                )
                    ink.Surface(Shapes.Tube(finger, wide, wide, wide * .86f, 3), leather.Towards(Palette.Ink, .12f), 5, 2, 2.2f);
                // Turned by 62 degrees and less flattened than the others, so that it stands
                // upright over the fingertips instead of lying in the palm.
                gold.Lay(ink, 91, 22, 13 * coin, 62, .8f);
                foreach (
                    (float x, float y, float turn) in ((float, float, float)[])[(46, 52, -10), (70, 54, 14), (56, 66, 4), (76, 68, -8)]
                )
                    gold.Lay(ink, x, y, 14.5f * coin, turn);
                // Comes after the four coins so that it covers their lower parts. The cuff further
                // down hides the palm's own lower edge in turn.
                ink.Surface("18,52 24,84 44,104 74,104 100,88 106,62! 92,76 62,82 36,74", leather, 8, 3, 2.2f, inside: () =>
                    ink.Strokes(2, leather.Fold, "38,88 60,95 84,88", "50,100 62,103 78,99")
                );
                ink.Surface(Shapes.Tube("30,84 14,62 10,40", 22, 20, 17, 4), leather, 6, 3, 2.2f);
                ink.Surface("40,100! 82,98! 88,114! 36,116!", darkLeather, 5, 2, 2.2f, inside: () =>
                    ink.Line("40,106! 86,104!", 2, leather.Light)
                );
            },
            Line
        );
    }

    /// <summary>A purse so full that it won't close.</summary>
    private static void DrawPurse(Pen pen, float coin)
    {
        // A fixed seed makes the heap come out the same on every run. It is created anew for each
        // call, so the normal and the small picture don't depend on which is drawn first.
        Random chance = new(3);
        pen.Inked(
            ink =>
            {
                // The far side of the mouth, which has to lie behind the heap.
                ink.Surface("36,48 28,34 44,26 70,22 98,26 110,36 100,50", darkLeather, 4, 0, 2.2f);
                // The foot is at 48, while the leather's front edge starts between 46 and 57 and
                // is drawn afterwards, so the coins seem to come out of the purse.
                gold.Heap(ink, chance, 69, 48, 34, 32, 12.5f * coin);
                ink.Surface(
                    "32,46! 50,55 70,57 90,55 106,46! 112,66 128,92 124,120 100,132 68,134 34,132 12,120 10,92 26,66",
                    leather,
                    15,
                    4,
                    2.2f,
                    inside: () =>
                    {
                        ink.Strokes(2.4f, leather.Fold, "46,58 38,78 36,96", "70,60 70,78 66,92", "94,58 102,78 104,92");
                        ink.Fill(Shapes.Patch(new(2), 48, 106, 26, 20), leather.Light, .3f);
                    }
                );
                // Runs along the leather's upper edge and covers the line where it meets the
                // coins.
                ink.Surface("30,50! 50,59 70,61 90,59 108,50! 110,58 90,68 70,70 50,68 28,58", darkLeather, 3, 0, 2.2f);
                ink.Brush("106,58 124,62 128,78 120,84", 4, SKColor.Parse("#EED9A8"), .7f, .4f);
                ink.Brush("108,56 116,74 112,88", 4, SKColor.Parse("#EED9A8"), .7f, .4f);
                gold.Lay(ink, 21, 122, 13 * coin, -12);
                gold.Lay(ink, 110, 124, 13 * coin, 10);
            },
            Line
        );
    }

    /// <summary>A grey sock, stuffed and knotted, that stands by itself.</summary>
    private static void DrawSock(Pen pen, float coin)
    {
        // This picture has no heap and so needs no random numbers: its two coins are placed by
        // hand.
        Tone wool = StoryProps.GreyWool;
        pen.Inked(
            ink =>
            {
                // The loose top ends at 28 and the body begins at 34. The band drawn later spans
                // 24 to 37 and hides the gap.
                ink.Surface("48,26 36,8 44,2 58,12 66,2 78,6 74,20 68,28", wool, 4, 2, 2.2f);
                ink.Surface(
                    "42,34! 74,34! 86,56 84,84 92,104 116,114 122,134 108,150 70,152 30,152 18,138 24,110 26,80 32,54",
                    wool,
                    14,
                    4,
                    2.2f,
                    inside: () =>
                    {
                        foreach (string rib in (string[])["30,72 56,77 86,72", "26,94 54,99 86,94", "25,116 52,121 84,114"])
                            ink.Line(rib, 3, wool.Fold.Mix(wool.Colour, .35f));
                        // Each stitch is a small arch around its point, from 10 left of it to 11
                        // right, with its peak 5 above.
                        foreach ((float x, float y) in ((float, float)[])[(44, 60), (66, 88), (40, 106), (62, 134)])
                            ink.Brush($"{x - 10},{y + 4} {x},{y - 5} {x + 11},{y + 3}", 2.6f, wool.Fold.Mix(wool.Colour, .3f));
                        ink.Fill("92,104 116,114 124,134 108,152 92,154 88,128", StoryProps.GreyWool.Mix(Palette.Ink, .22f), .5f);
                    }
                );
                ink.Surface(Shapes.Box(36, 24, 44, 13, 6), "#D9B878", 4, 2, 2.2f);
                ink.Brush("76,32 92,38 96,52", 4.4f, SKColor.Parse("#D9B878"), .8f, .4f);
                // A dark hole for the coin to peep out of. At normal size the coin's radius of 8.6
                // leaves a dark rim inside the 10 of the hole. In the small picture it grows to
                // 12.9 and covers the sides.
                ink.Fill(Shapes.Oval(104, 128, 10, 8), Palette.Ink);
                gold.Lay(ink, 104, 128, 8.6f * coin, 24);
                gold.Lay(ink, 16, 147, 12 * coin, -8);
            },
            Line
        );
    }

    /// <summary>A pot of gold with a ladle in it, whose lid doesn't fit.</summary>
    private static void DrawPot(Pen pen, float coin)
    {
        Random chance = new(8);
        pen.Inked(
            ink =>
            {
                // Goes before the heap, so that the coins bury the ladle's lower end.
                ink.Surface(Shapes.Tube("104,52 122,22 132,4", 7, 6, 6), iron, 2, 1, 2);
                ink.Surface(Shapes.Oval(134, 6, 7, 5), iron, 2, 1, 2);
                gold.Heap(ink, chance, 80, 60, 56, 40, 13.5f * coin);
                // The lid is tilted by 34 degrees and drawn between heap and pot: it lies on the
                // coins, while the pot's rim covers its lowest corner.
                ink.Placed(
                    42,
                    38,
                    () =>
                    {
                        ink.Surface("-40,8 -30,-8 0,-15 30,-8 40,8 0,15", iron, 7, 3, 2.2f);
                        ink.Surface(Shapes.Oval(0, -16, 7, 6), iron, 2, 1, 2);
                    },
                    1,
                    -34
                );
                // Both handles are mirrored around the pot's middle at 80. They begin and end at
                // or inside its walls at 18 and 142, and the body drawn next covers the joints.
                foreach (int side in (int[])[-1, 1])
                    ink.Line($"{80 + side * 66},70 {80 + side * 80},74 {80 + side * 76},92 {80 + side * 62},92", 6.5f, iron.Fold);
                ink.Surface("18,58! 142,58! 142,96 126,130 110,140 50,140 34,130 18,96", iron, 18, 5, 2.2f, inside: () =>
                {
                    // Wider than the pot, from 10 to 150 against 18 to 142, and left to inside to
                    // be cut to its shape.
                    ink.Fill("10,58! 150,58! 150,68! 10,68!", iron.Light, .4f);
                    ink.Strokes(2.4f, iron.Fold, "30,96 34,116 46,130");
                    ink.Fill("40,132 80,138 122,130 112,146 50,146", SKColor.Parse("#3A2E3C"), .55f);
                });
                // Spans 54 to 65 and so covers the pot's straight upper edge at 58 together with
                // the coins behind it.
                ink.Surface(Shapes.Box(12, 54, 136, 11, 5.5f), iron.Towards(SKColors.White, .18f), 4, 2, 2.2f);
                gold.Lay(ink, 18, 135, 12.5f * coin, -6);
            },
            Line
        );
    }

    /// <summary>A wheelbarrow whose tyre has gone flat.</summary>
    private static void DrawBarrow(Pen pen, float coin)
    {
        Random chance = new(5);
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Tube("6,62 60,92 120,108 152,116", 8, 9, 8), wood, 3, 2, 2);
                // The foot at 66 lies 8 below the tub's upper edge at 58, so the tub has to be
                // drawn afterwards to hide it.
                gold.Heap(ink, chance, 96, 66, 62, 58, 14 * coin);
                ink.Surface("26,58! 172,58! 146,108! 58,108!", "#4A7CA0", 13, 4, 2.2f, inside: () =>
                {
                    ink.Line("40,82! 162,82!", 3, SKColor.Parse("#31587A"));
                    foreach (float x in (float[])[60, 100, 140])
                        ink.Dot(x, 70, 2.6f, SKColor.Parse("#DDE8EE"));
                });
                ink.Surface(Shapes.Box(20, 53, 158, 9, 4), "#6E9CBC", 3, 2, 2.2f);
                ink.Surface(Shapes.Tube("68,106 58,136", 9, 8), wood, 3, 1, 2);
                // An outline instead of an oval, because the tyre sags: it is widest near the
                // ground, from 123 to 181, and rests on a straight edge at 137.
                ink.Surface("129,116 134,100 152,93 170,100 175,116 181,130 174,137 130,137 123,130", "#4A4052", 6, 3, 2.2f);
                ink.Surface(Shapes.Oval(152, 117, 13, 12), paleWood, 3, 2, 2);
                ink.Dot(152, 118, 3.4f, Palette.Ink);
                // The grip is wider than the shaft and covers its upper end.
                ink.Surface(Shapes.Tube("2,56 24,67", 9, 9), darkLeather, 3, 1, 2);
                gold.Lay(ink, 92, 131, 12.5f * coin, 8);
            },
            Line
        );
    }

    /// <summary>A cart with a mule in front of it that looks back.</summary>
    private static void DrawCart(Pen pen, float coin)
    {
        Random chance = new(11);
        // The mule comes first and outside the cart's ink, so that the shaft drawn next passes in
        // front of it.
        pen.Placed(
            160,
            154,
            () => Steed.Draw(pen, SKColor.Parse("#9A8478"), SKColor.Parse("#5A4650"), ears: 1.7f, looksBack: true),
            .37f,
            mirrored: true
        );
        pen.Inked(
            ink =>
            {
                // Starts under the cart's body, which covers that end, and runs on past its side
                // at 120 to reach the mule.
                ink.Surface(Shapes.Tube("86,112 128,116 176,108", 6, 5, 4), wood, 2, 1, 2);
                gold.Heap(ink, chance, 60, 76, 56, 66, 13.5f * coin);
                // The posts stand in front of the coins and hold them in. Their feet at 84 vanish
                // behind the body, which begins at 76.
                foreach (float x in (float[])[8, 38, 82, 112])
                    ink.Surface(Shapes.Box(x - 3, 54, 6, 30, 2), paleWood, 2, 1, 1.8f);
                ink.Surface(Shapes.Box(0, 60, 120, 8, 3), paleWood, 3, 2, 2);
                ink.Surface("0,76! 120,76! 114,112! 8,112!", wood, 9, 3, 2.2f, inside: () =>
                {
                    ink.Line("0,94! 120,94!", 2.6f, wood.Fold);
                    ink.Strokes(2, wood.Fold, "14,86 34,84 48,87", "70,103 88,100 104,104");
                });
                // The wheel is built from the outside in: a dark disc of 28, a pale one of 21 that
                // leaves a tyre of 7, then spokes and hub. Its lowest point is 126 + 28 = 154.
                ink.Surface(Shapes.Oval(44, 126, 28), darkLeather, 4, 2, 2.2f);
                ink.Surface(Shapes.Oval(44, 126, 21), SKColor.Parse("#E9D2A4"), 0, 0, 1.6f);
                // Each bar crosses the whole wheel and makes two spokes, so four bars at 12, 57,
                // 102 and 147 degrees give eight. At 22 from the middle they end just under the
                // tyre's inner edge line.
                for (int i = 0; i < 4; i++)
                    ink.Placed(44, 126, () => ink.Surface(Shapes.Box(-2.6f, -22, 5.2f, 44, 1), wood, 1, 1, 1.4f), 1, i * 45 + 12);
                // Covers the crossing of the bars, so it has to follow the loop.
                ink.Surface(Shapes.Oval(44, 126, 7), paleWood, 2, 1, 2);
                gold.Lay(ink, 94, 148, 12 * coin, 6);
            },
            Line
        );
    }
}
