/*
 * Paints the supper at which the peace is signed, with the two kings shown by their arms and
 * crowns alone. Draw goes from the tent to the floor under the table, then the table, then the
 * things upon it, and ends with the arms over the treaty. Tent and Table are public because
 * NinetyLettersPage draws the same place with them. That makes their coordinates a shared rule: a
 * change here also moves the ground under the letters, crown and candle of that page.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.OldInvoices;

/// <summary>A page of a story: two kings sign a peace. There was pudding.</summary>
internal static class SupperPage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        Tent(pen, SKColor.Parse("#F6D590"), SKColor.Parse("#B8746A"), SKColor.Parse("#4A2E52"));
        // Has to come before Table, so that the cloth hangs in front of the floor and of the bag.
        UnderTheTable(pen);
        Table(pen);
        pen.Candle(300, 372, 66);
        pen.Candle(1096, 372, 54);
        foreach (float x in (float[])[430, 968])
            Plate(pen, x, 378);
        pen.Crown(572, 372, 46, 38);
        pen.Crown(826, 374, 30, 60);
        pen.Placed(700, 432, () => Treaty(pen));
        // The arms come after the treaty so that the hands lie over it. The sheet spans 560 to 840
        // on the page, and the arms end at 566 and 838, one at each side.
        pen.WritingArm("330,720 420,640 500,560 566,478", 128, 80, new(574, 468), StoryPen.Mustard, "#E8B08A", 1.12f, mirrored: false);
        pen.WritingArm("1010,720 950,640 890,560 838,480", 84, 48, new(832, 470), StoryPen.Plum, "#F0CDB0", .86f, mirrored: true);
        pen.Daylight();
    }

    /// <summary>The tent with the stripes of both armies, and the evening at its entrance.</summary>
    public static void Tent(Pen pen, SKColor left, SKColor middle, SKColor right)
    {
        const int Stripes = 14;
        pen.Gradient(Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height), new(0, 100), new(StoryPages.Width, 300), left, middle, right);
        // Fourteen stripes of 124 run from -160 to 1576 and so pass both sides of the page. They
        // end at y 420, where the caller has to lay its own floor.
        for (int i = 0; i < Stripes; i++)
        {
            (float from, float to) = (-160 + i * 124, -160 + (i + 1) * 124);
            // The upper corners keep .12 of their distance from x 700, which draws the stripes
            // together towards the tent's peak. The first one is 124 wide below, from -160 to -36,
            // and about 15 wide above, from 597 to 612.
            Shape stripe = Shapes.Angular(
                new(700 + (from - 700) * .12f, -120),
                new(700 + (to - 700) * .12f, -120),
                new(to, 420),
                new(from, 420)
            );
            pen.Fill(stripe, i % 2 == 0 ? StoryPen.Plum : StoryPen.Mustard, .5f);
            // The seam shares its ends with the stripe's right edge, but its middle is pulled
            // outwards, so the cloth seems to sag. For the edge at -36 the middle lies at 148,
            // where a straight line would pass near 228; at 700 the seam is straight.
            pen.Brush(
                Shapes.Through(new(700 + (to - 700) * .12f, -120), new((700 + to * 3) / 4, 200), new(to, 420)),
                5,
                Palette.Violet,
                .2f,
                .9f,
                .9f
            );
        }
        // Used for the shadow, for the evening sky and as the limit for the hills. The flap at the
        // end repeats its right side from 214,10 to 296,470, so both have to be changed together.
        Shape entrance = "40,470! 66,300 120,130 214,10! 262,130 286,300 296,470!";
        pen.Fill(entrance.Moved(7, 5), Palette.Violet, .6f);
        pen.Gradient(entrance, new(0, 0), new(0, 440), left.Mix(SKColors.White, .35f), left, middle);
        pen.Within(entrance, () =>
        {
            // The hills are drawn wider than the entrance and Within cuts them to it. Their
            // colours are mixed from the caller's middle colour, so the evening follows the tent.
            pen.Fill("0,360 90,300 180,340 320,290! 320,500! 0,500!", middle.Mix(Palette.Violet, .35f), .7f);
            pen.Fill("0,410 120,370 220,400 320,372! 320,500! 0,500!", middle.Mix(Palette.Violet, .6f), .8f);
        });
        pen.Surface("214,10! 262,130 286,300 296,470! 330,470! 318,270 276,90!", StoryPen.Mustard, 8, 3, 2);
    }

    private static void UnderTheTable(Pen pen)
    {
        pen.Gradient(
            Shapes.Box(0, 420, StoryPages.Width, 210),
            new(0, 420),
            new(0, 620),
            SKColor.Parse("#3A2440"),
            SKColor.Parse("#6A4650")
        );
        for (int i = 0; i < 9; i++)
            pen.Brush(Shapes.Through(new(i * 170 - 40, 628), new(i * 165, 590), new(i * 160 + 40, 560)), 3, Palette.Violet, .4f, .2f);
        // The bag's 1172 lies in the part from 1096 to 1260 where Table lifts the cloth to about
        // 485. Moved out of it, the bag would vanish behind the cloth.
        pen.Placed(1172, 604, () => pen.Bag(.95f), .92f);
    }

    public static void Table(Pen pen)
    {
        Tone linen = new("#F6E8CC", "#C9A9A4", "#FFFBEF", "#B08E92");
        pen.Inked(
            ink =>
            {
                // The cloth has been pulled aside where the bag stands.
                ink.Surface(
                    "64,462! 1336,462! 1332,520 1300,500 1260,486! 1096,484! 1060,520 1000,560 910,574 820,556 740,574 650,552 560,576 460,554 360,578 260,552 160,574 72,556!",
                    linen,
                    20,
                    0,
                    0,
                    inside: () =>
                        ink.Strokes(
                            5,
                            linen.Fold,
                            "160,466 152,510 166,566",
                            "300,466 312,520 300,566",
                            "470,466 462,510 474,554",
                            "640,466 650,510 642,548",
                            "800,466 806,510 790,556",
                            "960,466 952,510 964,560"
                        )
                );
                // The top comes after the cloth and overlaps it by 4, from 462 to 466, which hides
                // the upper ends of the folds' outline.
                ink.Surface("190,346! 1210,346! 1340,466! 60,466!", linen, 0, 5, 0);
            },
            3.4f
        );
        pen.Fill("700,346! 1210,346! 1340,466! 900,466!", linen.Shadow, .34f);
    }

    private static void Plate(Pen pen, float x, float y) => pen.Placed(x, y, () =>
        {
            pen.Soft(Shapes.Oval(14, 6, 72, 18), Palette.Violet, .34f, 4);
            pen.Inked(ink => ink.Surface(Shapes.Oval(0, 0, 66, 18), "#E9E4EA", 5, 3, 0), 2.6f);
            pen.Line(Shapes.Oval(0, -1, 44, 11), 2, SKColor.Parse("#A79CB4"), closed: true);
            foreach ((float u, float v, float r) in ((float, float, float)[])[(-14, -3, 4), (2, 2, 3), (12, -4, 2.4f), (20, 1, 2)])
                pen.Dot(u, v, r, SKColor.Parse("#A8683E"), r * .7f);
            // The cutlery is one path drawn twice, so that the wider ink leaves an edge of 1.2
            // around the metal.
            pen.Line("30,-2 54,-12 84,-16", 4.6f, Palette.Ink);
            pen.Line("30,-2 54,-12 84,-16", 2.2f, SKColor.Parse("#D8D4E0"));
        });

    private static void Treaty(Pen pen)
    {
        // The shadow is the sheet's outline moved down and to the right, and has to come first.
        pen.Fill("-118,-26! 128,-26! 150,30! -134,30!", Palette.Violet, .3f);
        pen.Surface("-120,-34! 118,-34! 138,22! -140,22!", StoryPen.Paper, 5, 0, 2.4f);
        pen.Strokes(2.4f, SKColor.Parse("#8A7262"), "-90,-22 -20,-23 84,-22", "-94,-13 0,-14 92,-13", "-100,-4 -30,-5 60,-4");
        // The two signatures keep to their own sides of the seal at 0, each below the arm of its
        // king, and differ in width as the arms do.
        pen.Brush("-104,10 -84,4 -70,14 -52,6 -34,12", 3, Palette.Ink);
        pen.Brush("40,12 56,4 62,14 80,6 104,10", 2.4f, Palette.Ink);
        pen.Stud(0, 14, 8, SKColor.Parse("#B0323C"));
    }
}
