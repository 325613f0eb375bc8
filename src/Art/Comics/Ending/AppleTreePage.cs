/*
 * Paints a night scene on a hill: an apple tree, empty boots, a leaning spear and fallen apples.
 * Draw lays down sky, moon and far hills, darkens them, and only then adds the ground and what
 * stands on it, so the near things keep their full colours. Tree and Draw share Apple for the
 * fruit on the branches and in the grass. The sheet of paper comes last and lies over the picture.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: the tree that has grown from the apple in a sentry's pocket. There is nobody in it any more.</summary>
internal static class AppleTreePage
{
    private const float Night = .9f;

    public static void Draw(Pen pen, FighterBook cast)
    {
        ListSheet.Sky(pen, Night);
        pen.Glow(1120, 110, 210, 210, SKColor.Parse("#DCE6F8"), .5f);
        pen.Dot(1120, 110, 44, SKColor.Parse("#F2F4FA"));
        pen.Distance("embers", (2, 350), (3, 400));
        // Darkens what is painted so far, with a strength of .9 * .9 = .81. Anything moved above
        // this call gets darker as well.
        ListSheet.Dim(pen, Night * .9f);
        pen.Gradient(
            "-20,520! 420,500 700,440 900,440 1160,492 1420,510! 1420,660! -20,660!",
            new(0, 440),
            new(0, 620),
            SKColor.Parse("#4E6A6A"),
            SKColor.Parse("#22284E")
        );
        Tree(pen);
        pen.Boots(690, 540, 1);
        Spear(pen);
        // The bitten apple is picked by its x of 780. Whoever moves it must change the number in
        // both the list and the comparison, or no apple is bitten.
        foreach ((float x, float y) in ((float, float)[])[(900, 520), (1000, 540), (780, 572), (620, 566), (940, 590)])
            Apple(pen, x, y, 1, bitten: x == 780);
        pen.Gone(700, 440);
        ListSheet.Paper(pen, 3);
    }

    private static void Tree(Pen pen)
    {
        Tone bark = new("#7E6260", "#443454", "#C4B4C4", "#382C48"),
            leaf = new("#4E8466", "#2C4E5A", "#A4CCA8", "#284650");
        pen.Soft("700,486 840,470 1200,500 1160,530 780,508", SKColor.Parse("#0A0C28"), .6f, 9);
        pen.Inked(
            ink =>
            {
                ink.Surface(
                    "770,500! 800,420 796,330 740,250 776,256 812,300 816,210 846,210 850,300 896,244 926,246 872,330 866,420 900,500! 830,486",
                    bark,
                    16,
                    5,
                    0,
                    inside: () => ink.Strokes(5, bark.Fold, "820,480 826,400 818,320", "850,470 846,390 850,330")
                );
                // The crown comes after the trunk because it must hide the upper ends of the
                // branches: they reach up to y 210, and the leaves hang down to about 280.
                ink.Surface(
                    "600,236 566,180 592,110 650,90 670,34 750,6 830,-12 920,4 990,40 1012,96 1070,124 1086,190 1050,244 980,262 930,240 880,276 800,282 740,254 680,270",
                    leaf,
                    34,
                    9,
                    0,
                    inside: () =>
                        ink.Strokes(
                            6,
                            leaf.Fold,
                            "640,160 690,150 720,186",
                            "760,90 810,80 850,116",
                            "900,170 950,150 1000,180",
                            "740,220 800,206 850,236"
                        )
                );
            },
            4.4f
        );
        Random chance = new(9);
        for (int i = 0; i < 18; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f); // as seeds in a flower: never two in one place
            // The square root spreads the apples evenly over the area instead of crowding them in
            // the middle: the first lies at .17 of the way out, the last at .99. With 208 and 96
            // as the half axes they stay within the crown, even after the sideways shift of up to
            // 9.
            float reach = MathF.Sqrt((i + .5f) / 18);
            Apple(pen, 826 + cos * reach * 208 + chance.Between(-9, 9), 146 + sin * reach * 96, .9f, bitten: false);
        }
    }

    /// <summary>
    /// Here x and y are the middle of the apple, not the spot it lies on: at size 1 it reaches
    /// about 15 below y. The stem is drawn first, so that the fruit covers its lower end.
    /// </summary>
    private static void Apple(Pen pen, float x, float y, float size, bool bitten) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                pen.Line("0,-12 3,-22", 4, Palette.Ink);
                pen.Inked(
                    ink =>
                        ink.Surface(
                            bitten
                                ? "-2,-12 -16,-12 -18,6 -6,16 8,15 6,6! 10,0! 4,-4! 8,-12"
                                : "0,-11 -14,-14 -19,0 -10,15 0,14 10,15 19,0 14,-14",
                            "#D2483E",
                            7,
                            3,
                            0
                        ),
                    2.6f
                );
            },
            size
        );

    private static void Spear(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("930,500! 858,262! 866,260! 942,498!", "#A0744E", 3, 2, 0);
                // The head overlaps the top of the shaft, from y 256 to 266, and so hides the
                // joint.
                ink.Surface("850,266! 844,214! 874,256!", "#C2C8D8", 4, 2, 0);
            },
            3.2f
        );
}
