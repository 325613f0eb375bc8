/*
 * Draws silver in six containers of growing size, each by a painter of its own that All hands to
 * Coins.Both together with a name and a size. The painters take a factor for the coins, which
 * scales the coins alone and leaves the containers as they are. They work from back to front: what
 * lies behind the silver, then the heap, then the front wall that hides the foot of the heap.
 * Loose coins come late, so that they lie on top.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Shop;

/// <summary>The amounts of silver in the market, from a pocket to a boat.</summary>
internal static class SilverHeaps
{
    private const float Line = 2.6f;

    private static readonly Coins silver = Coins.Silver;
    private static readonly Tone cloth = "#3F6A8C",
        lining = "#F0E4CC",
        felt = "#6A4A5E",
        tin = "#9AA6AE",
        box = "#C23B36",
        wood = "#A9713F",
        hoop = "#5E6472",
        boat = "#3F7F78";

    /// <summary>
    /// Static fields are set in the order in which they are written, so the silver and the tones
    /// have to stay above this list. A painter that ran while the list was being built would
    /// otherwise find them unset.
    /// </summary>
    public static readonly IReadOnlyList<Artwork> All =
    [
        .. Coins.Both("silver_pocket", 124, 126, DrawPocket),
        .. Coins.Both("silver_hat", 142, 112, DrawHat),
        .. Coins.Both("silver_bucket", 142, 142, DrawBucket),
        .. Coins.Both("silver_letterbox", 166, 156, DrawLetterbox),
        .. Coins.Both("silver_barrel", 164, 164, DrawBarrel),
        .. Coins.Both("silver_boat", 200, 140, DrawBoat),
    ];

    /// <summary>A pocket turned inside out: four coins and a button.</summary>
    private static void DrawPocket(Pen pen, float coin)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface("10,4! 114,4! 120,44 106,66 62,70 18,66 4,44", cloth, 10, 3, 2.2f, inside: () =>
                {
                    ink.Line("30,2! 24,66!", 2.4f, cloth.Light);
                    ink.Line("8,16! 118,16!", 2.4f, cloth.Fold);
                });
                // The lining hangs out over the cloth. The dark strip drawn after it covers its
                // upper edge, so that it seems to come out of the opening.
                ink.Surface("26,34 62,28 98,34! 104,66 92,92 64,102 36,92 22,66", lining, 11, 3, 2.2f, inside: () =>
                    ink.Strokes(2.2f, lining.Fold, "44,44 40,66 46,84", "80,44 84,64 78,84", "62,40 63,60 60,74")
                );
                ink.Surface("22,32! 62,25 102,32! 98,41 62,34 26,41", cloth.Towards(Palette.Ink, .25f), 2, 0, 2);
                // The coins spill downwards: the first lies on the lining, and the other three
                // have their middles below its lowest point at y 102.
                foreach (
                    (float x, float y, float turn) in ((float, float, float)[])[(60, 89, 8), (30, 108, -14), (66, 113, 6), (100, 110, 16)]
                )
                    silver.Lay(ink, x, y, 14 * coin, turn);
                ink.Surface(Shapes.Oval(86, 92, 8, 7), "#E08A3C", 2, 1, 2);
                foreach (float x in (float[])[84, 88])
                    ink.Dot(x, 92, 1.3f, Palette.Ink);
            },
            Line
        );
    }

    /// <summary>A felt hat, crown down, half full.</summary>
    private static void DrawHat(Pen pen, float coin)
    {
        // The fixed seed gives the same numbers on each run, so the heap does not change from one
        // drawing to the next. The generator is made anew in each call, because a shared one would
        // make the heap depend on what was drawn before. Another seed, or another draw taken ahead
        // of the heap, rearranges the coins.
        Random chance = new(4);
        pen.Inked(
            ink =>
            {
                ink.Surface("2,40 30,22 72,16 112,22 140,40 112,52 72,56 30,52", felt, 5, 3, 2.2f);
                ink.Surface("30,39 46,30 72,27 98,30 112,39 98,48 72,51 46,48", felt.Towards(Palette.Ink, .45f), 0, 0, 2);
                silver.Heap(ink, chance, 71, 46, 36, 18, 13 * coin);
                // The crown comes after the heap and hides its lower coins, which makes the hat
                // look filled and not merely covered. Band and front brim follow in that order, as
                // the brim has to overlap both.
                ink.Surface("22,48! 46,57 72,60 98,57 120,48! 112,84 100,104 72,109 42,104 30,84", felt, 14, 4, 2.2f, inside: () =>
                    ink.Strokes(2.2f, felt.Fold, "46,74 44,88 52,98", "94,72 98,86 90,98")
                );
                ink.Surface("24,50! 46,60 72,63 98,60 118,50! 115,64 98,73 72,76 46,73 27,64", "#D9A441", 4, 2, 2.2f);
                ink.Surface(
                    "2,40! 28,53 72,57 114,53 140,40! 134,52 112,62 72,66 30,62 8,52",
                    felt.Towards(SKColors.White, .1f),
                    3,
                    2,
                    2.2f
                );
                ink.Surface(Shapes.Tube("108,68 124,46 132,22", 3, 9, 2), "#8FC05E", 2, 1, 2);
            },
            Line
        );
    }

    private static void DrawBucket(Pen pen, float coin)
    {
        Random chance = new(6);
        pen.Inked(
            ink =>
            {
                // The handle is drawn before heap and pail. Its ends at y 56 vanish behind the
                // rim, which covers y 54 to 64. The two widths, 7 and 3.4, leave 1.8 of ink on
                // each side.
                ink.Line("18,56 14,20 70,4 128,20 124,56", 7, Palette.Ink);
                ink.Line("18,56 14,20 70,4 128,20 124,56", 3.4f, hoop.Light);
                silver.Heap(ink, chance, 71, 62, 52, 46, 13.5f * coin);
                ink.Surface("14,58! 128,58! 116,130 100,138 42,138 26,130", tin, 17, 5, 2.2f, inside: () =>
                {
                    // Each ridge sags by 5 in the middle to make the pail look round: the upper
                    // one runs from y 78 through 83 and back to 78. The ends at 8 and 134 lie
                    // beyond the walls, so the strokes count on being cut to the surface they are
                    // inside.
                    foreach (float y in (float[])[78, 120])
                        ink.Line($"8,{y} 71,{y + 5} 134,{y}", 3, tin.Fold.Mix(tin.Colour, .3f));
                    ink.Fill("40,92 58,86 64,102 50,114 36,106", tin.Shadow);
                    ink.Brush("38,104 50,112 62,104", 3, tin.Light, .3f, .3f);
                });
                ink.Surface(Shapes.Box(8, 54, 126, 10, 5), tin.Towards(SKColors.White, .3f), 3, 2, 2.2f);
                silver.Lay(ink, 126, 132, 12.5f * coin, 10);
            },
            Line
        );
    }

    /// <summary>A letterbox, burst open by the coins in it.</summary>
    private static void DrawLetterbox(Pen pen, float coin)
    {
        Random chance = new(9);
        pen.Inked(
            ink =>
            {
                ink.Surface("34,146! 34,52 48,18 78,6 108,18 122,52 122,146!", box, 15, 5, 2.2f, inside: () =>
                {
                    ink.Fill("20,50! 140,50! 140,60! 20,60!", SKColor.Parse("#8A2438"));
                    ink.Fill("54,34! 102,34! 102,43! 54,43!", Palette.Ink);
                });
                // The dark opening goes over the red front, and letters and silver go over the
                // opening. Drawn any later, it would blot them out.
                ink.Surface("44,66! 112,66! 116,140! 40,140!", "#4A2438", 0, 0, 2.2f);
                foreach ((float x, float y, float turn) in ((float, float, float)[])[(62, 78, -24), (94, 74, 18), (78, 88, 4)])
                    Letter(ink, x, y, turn);
                silver.Heap(ink, chance, 78, 144, 66, 54, 13 * coin);
                // The origin is put on the right wall, at x 122, where the door is hinged. The
                // door's own left edge lies at x 0, so the turn of -12 swings it about the hinge
                // and does not pull it off the wall.
                ink.Placed(
                    122,
                    66,
                    () =>
                        ink.Surface("0,0! 26,10! 28,78! 0,74!", box.Towards(Palette.Ink, .12f), 6, 3, 2.2f, inside: () =>
                            ink.Dot(20, 44, 3, SKColor.Parse("#F0C860"))
                        ),
                    1,
                    -12
                );
                // These two letters follow the heap and the door, so they lie in front, while the
                // three above are partly buried.
                foreach ((float x, float y, float turn) in ((float, float, float)[])[(20, 128, 24), (130, 140, -16)])
                    Letter(ink, x, y, turn);
            },
            Line
        );

        // Draws a letter of 32 by 22 around its middle, so that the turn spins it on the spot. The
        // seal at 0,3 covers the point where the two lines of the flap meet.
        static void Letter(Pen ink, float x, float y, float turn) =>
            ink.Placed(
                x,
                y,
                () =>
                {
                    ink.Surface(Shapes.Box(-16, -11, 32, 22, 1.5f), lining, 3, 1, 1.8f, inside: () =>
                        ink.Line("-16,-11! 0,3! 16,-11!", 1.8f, lining.Fold)
                    );
                    ink.Dot(0, 3, 3.4f, SKColor.Parse("#C22F4A"));
                },
                1,
                turn
            );
    }

    /// <summary>A barrel with a tap, from which a coin drips.</summary>
    private static void DrawBarrel(Pen pen, float coin)
    {
        Random chance = new(12);
        pen.Inked(
            ink =>
            {
                // The numbers follow the barrel's mouth, which runs from x 26 to 126: its middle
                // is 76 and half its width is 50. If the mouth moves, these must move too. The
                // staves drawn next hide the foot of the heap.
                silver.Heap(ink, chance, 76, 42, 50, 34, 13.5f * coin);
                ink.Surface("26,36! 76,46 126,36! 140,70 140,112 126,150! 76,160 26,150! 12,112 12,70", wood, 19, 5, 2.2f, inside: () =>
                {
                    foreach (string seam in (string[])["46,34 36,94 46,160", "76,40 76,94 76,162", "106,34 116,94 106,160"])
                        ink.Line(seam, 2.4f, wood.Fold);
                    // The hoops come after the seams, because they run around the outside of the
                    // staves. Ink at 12 under metal at 8.6 leaves an edge of 1.7 above and below.
                    foreach (string band in (string[])["8,62 76,74 144,62", "8,126 76,138 144,126"])
                    {
                        ink.Line(band, 12, Palette.Ink);
                        ink.Line(band, 8.6f, hoop.Colour);
                    }
                });
                ink.Surface("22,34! 76,45 130,34! 131,42 76,54 21,42", wood.Towards(SKColors.White, .2f), 2, 1, 2.2f);
                ink.Surface(Shapes.Tube("96,104 122,106 138,106", 9, 9, 9), "#D9A441", 3, 2, 2.2f);
                ink.Surface(Shapes.Box(113, 90, 8, 15, 3), "#D9A441", 2, 1, 2);
                ink.Surface(Shapes.Box(107, 86, 20, 7, 3.5f), "#D9A441", 2, 1, 2);
                ink.Surface(Shapes.Box(131, 104, 10, 12, 3), "#D9A441", 2, 1, 2);
                // This coin hangs in the air below the spout, whose end spans x 131 to 141 and
                // stops at y 116. The next one has already landed.
                silver.Lay(ink, 137, 132, 10.5f * coin, 70, .5f);
                silver.Lay(ink, 142, 155, 13 * coin, 4);
            },
            Line
        );
    }

    /// <summary>A boat so full that the water reaches its last plank.</summary>
    private static void DrawBoat(Pen pen, float coin)
    {
        Random chance = new(14);
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Tube("150,70 176,24 186,4", 6, 6, 6), wood, 2, 1, 2);
                silver.Heap(ink, chance, 98, 92, 82, 80, 14 * coin);
                // The hull covers the lower part of the heap, and its own lower part is covered by
                // the water further down.
                ink.Surface("0,72! 22,88 60,96 100,98 140,96 178,88 200,72! 190,112 170,132 30,132 10,112", boat, 12, 4, 2.2f, inside: () =>
                {
                    ink.Line("4,98 60,110 140,110 196,98", 2.8f, boat.Fold);
                    ink.Fill("0,70 22,88 60,96 100,98 140,96 178,88 200,70 200,82 178,97 100,106 22,97 0,82", SKColor.Parse("#E9D2A4"));
                });
            },
            Line
        );
        // The water is painted after the inked part, so it gets no ink outline and hides the hull
        // from about y 104 down. The paler wave is first because the darker one lies in front of
        // it. Both run from x -2 to 202, past the width of 200, so that no side edge of the water
        // shows.
        foreach (
            (string wave, SKColor colour) in ((string, SKColor)[])
                [
                    ("-2,110! 24,104 50,111 78,104 106,111 134,104 162,111 186,104 202,110! 202,139! -2,139!", SKColor.Parse("#5FA3A8")),
                    ("-2,120! 30,114 62,122 94,115 126,122 160,115 202,121! 202,139! -2,139!", SKColor.Parse("#3F8494")),
                ]
        )
            pen.Fill(wave, colour);
        pen.Strokes(
            3,
            SKColor.Parse("#D8F0EE"),
            "14,112 28,108 42,113",
            "88,112 104,108 118,113",
            "150,111 166,107 180,112",
            "52,126 70,122 84,127"
        );
    }
}
