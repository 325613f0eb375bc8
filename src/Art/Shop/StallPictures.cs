/*
 * Draws the awning, the counter and the cart of the stall. Awning and counter take their measures
 * from the box they are given, while the cart is drawn at fixed coordinates that suit its own
 * size. Each is built from back to front, with a soft shadow first. The awning picks its colours
 * by sums on the number of the cloth, and Sew adds the stitches while that cloth is being painted.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Shop;

/// <summary>The stall of a travelling trader, who is somebody else every two days, and the cart with which he comes.</summary>
public static class StallPictures
{
    public const int AwningWidth = 620,
        AwningHeight = 92,
        CartWidth = 360,
        CartHeight = 220;

    /// <summary>
    /// The sums that pick a colour use % 4, the length of this array. A shorter array would fail on
    /// the index, and a fifth colour would go unused until they are changed.
    /// </summary>
    private static readonly SKColor[] patches =
    [
        SKColor.Parse("#D5693F"),
        SKColor.Parse("#4C8FD6"),
        SKColor.Parse("#E3B04B"),
        SKColor.Parse("#5E9E6B"),
    ];
    private static readonly Tone wood = "#A97750",
        sheet = "#E9DCC0",
        iron = "#7C8494";

    public static readonly IReadOnlyList<Artwork> All =
    [
        new BoxDrawing("awning", AwningWidth, AwningHeight, 4, DrawAwning),
        new BoxDrawing("counter", AwningWidth, 34, 4, DrawCounter),
        new BoxDrawing("cart", CartWidth, CartHeight, 4, (pen, _) => DrawCart(pen)),
    ];

    /// <summary>An awning sewn together from scraps.</summary>
    private static void DrawAwning(Pen pen, SKRect box)
    {
        const int Count = 10;
        // With a box of 620 by 92, each cloth is 62 wide at the lower edge and the roof ends at y
        // 62, which leaves 30 for the hem.
        float wide = box.Width / Count,
            roof = box.Height - 30;
        // The top edge is 14 shorter at both ends, so the cloths fan out towards the viewer. Cloth
        // 0 runs from x 14 to 73.2 at the top and from 0 to 62 below. Neighbours share their
        // corners, so no gap opens.
        Shape Cloth(int i) =>
            Shapes.Angular(
                new(14 + i * (box.Width - 28) / Count, 0),
                new(14 + (i + 1) * (box.Width - 28) / Count, 0),
                new((i + 1) * wide, roof),
                new(i * wide, roof)
            );
        // The hem starts 1 above the roof's edge to close the joint. The two upper knots are
        // corners and the three lower ones are not, which makes a rounded scallop that ends at 62
        // + 27 = 89 of 92.
        Shape Hem(int i) =>
            new(
                new Knot(new(i * wide, roof - 1), Corner: true),
                new Knot(new((i + 1) * wide, roof - 1), Corner: true),
                new Knot(new((i + 1) * wide - 3, roof + 17)),
                new Knot(new((i + .5f) * wide, roof + 27)),
                new Knot(new(i * wide + 3, roof + 17))
            );
        pen.Soft(Shapes.Box(0, roof, box.Width, 30, 12), Palette.Violet, .34f, 7);
        // All 20 shapes go into one silhouette, which has to come before the cloths, as it would
        // cover them otherwise.
        pen.Silhouette(3, [.. Enumerable.Range(0, Count).SelectMany(i => (Shape[])[Cloth(i), Hem(i)])]);
        for (int i = 0; i < Count; i++)
        {
            // Steps of 3 modulo 4 give 0, 3, 2, 1 and then repeat, so neighbouring cloths differ.
            // The hem below adds 1, which gives it the colour of the cloth to its left: hem 1
            // takes (3 + 1) % 4 = 0, the colour of cloth 0.
            SKColor colour = patches[i * 3 % 4];
            pen.Surface(Cloth(i), colour, 5, 2, 1.6f, inside: () => Sew(pen, i, wide, roof, colour));
            pen.Surface(Hem(i), patches[(i * 3 + 1) % 4], 5, 1.6f, 1.6f);
        }
    }

    private static void Sew(Pen pen, int i, float wide, float roof, SKColor colour)
    {
        // Cloths 1, 4 and 7 get a patch and the rest a seam down the left side. The seam has six
        // stitches of 4 with gaps of 5, from y 8 to 57, which stays above a roof edge at 62.
        if (i % 3 == 1)
        {
            Shape patch = Shapes.Box(i * wide + 16, roof * .34f, 26, 20, 2).Turned(0);
            // The lighter shade matters here: for cloths 1 and 7 the sum picks the cloth's own
            // colour, and only the shade sets the patch apart.
            pen.Fill(patch, patches[(i + 2) % 4].Lit(.25f));
            // Five stitches cross both the upper and the lower edge of the patch, reaching 2.4 to
            // either side of it.
            for (int stitch = 0; stitch < 5; stitch++)
                foreach (float y in (float[])[roof * .34f, roof * .34f + 20])
                    pen.Line(
                        Shapes.Angular(new(i * wide + 18 + stitch * 5.4f, y - 2.4f), new(i * wide + 18 + stitch * 5.4f, y + 2.4f)),
                        1.3f,
                        Palette.Ink.Faded(.7f)
                    );
        }
        else
            for (int stitch = 0; stitch < 6; stitch++)
                pen.Line(Shapes.Angular(new(i * wide + 8, 8 + stitch * 9), new(i * wide + 8, 12 + stitch * 9)), 1.4f, colour.Lit(.6f));
    }

    /// <summary>The counter on which the goods stand.</summary>
    private static void DrawCounter(Pen pen, SKRect box)
    {
        pen.Soft(Shapes.Box(6, 12, box.Width - 12, 24, 4), Palette.Violet, .4f, 6);
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(8, 8, box.Width - 16, 24), wood.Colour.Shaded(.3f), 4, 0, 1.6f, inside: () =>
                {
                    // At a width of 620 this draws eight joints, from x 62 to 559. They run on to
                    // y 34, below the board's end at 32.
                    for (float x = 62; x < box.Width; x += 71)
                        ink.Line(Shapes.Angular(new(x, 8), new(x, 34)), 1.5f, wood.Fold.Faded(.7f));
                });
                // The top board comes last, to cover the upper edge of the front and the start of
                // the joints.
                ink.Surface(Shapes.Box(0, 0, box.Width, 13, 3), wood, 4, 2.4f, 1.6f);
            },
            3
        );
    }

    /// <summary>The cart with its shafts down. Its goods peep out from under a sheet.</summary>
    internal static void DrawCart(Pen pen)
    {
        pen.Soft(Shapes.Oval(190, 200, 160, 14), Palette.Violet, .42f, 7);
        pen.Placed(0, 0, () => pen.Inked(
                ink =>
                {
                    ink.Surface("92,142! 18,196! 14,190! 86,128!", wood, 3, 1.6f, 1.6f);
                    // Some goods under the sheet: a handle, a hat, the corner of something square.
                    ink.Surface("276,92! 322,66! 330,78! 288,104!", "#C9CFD8", 4, 2, 1.6f);
                    // The goods are drawn before body and sheet, which hide their lower parts.
                    // They must reach above the sheet's edge to be seen at all.
                    ink.Surface("86,100! 72,62! 108,50! 124,92!", "#8C2B43", 5, 2, 1.6f);
                    ink.Surface("86,128! 316,128! 304,172! 98,172!", wood, 9, 3, 2, inside: () =>
                    {
                        foreach (float y in (float[])[143, 158])
                            ink.Line(Shapes.Angular(new(80, y), new(320, y)), 1.8f, wood.Fold);
                        foreach (float x in (float[])[130, 204, 270])
                            ink.Line(Shapes.Angular(new(x, 126), new(x, 174)), 4, wood.Fold.Faded(.7f));
                    });
                    ink.Surface(
                        "78,132! 84,108 108,84 140,76 168,52 206,58 236,46 270,70 300,92 322,134! 306,142 290,133 268,144 246,134 222,145 198,134 172,145 150,134 126,144 102,134 88,141",
                        sheet,
                        14,
                        4,
                        2,
                        inside: () =>
                        {
                            foreach (
                                string fold in (string[])
                                    ["112,96 124,118 120,140", "168,58 178,92 172,140", "236,50 232,90 246,138", "278,80 280,110 290,134"]
                            )
                                ink.Brush(fold, 3.4f, sheet.Fold.Faded(.7f));
                        }
                    );
                },
                3.4f
            ));
        // The wheel follows the inked body, so it stands in front of it. With a radius of 31 + 6.5
        // = 37.5 it reaches y 203.5, into the shadow on the ground. The rope comes after it, over
        // the sheet.
        foreach ((float x, float size) in ((float, float)[])[(236, 1)])
            pen.Placed(x, 166, () => DrawWheel(pen), size);
        pen.Line("84,120 150,96 226,98 318,122", 4.6f, Palette.Ink);
        pen.Line("84,120 150,96 226,98 318,122", 2.2f, SKColor.Parse("#C89A62"));
    }

    private static void DrawWheel(Pen pen)
    {
        pen.Line(Shapes.Oval(0, 0, 31), 13, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(0, 0, 31), 7.4f, wood.Colour, closed: true);
        pen.Line(Shapes.Oval(-.8f, -1.2f, 33), 1.8f, wood.Light, closed: true);
        // Eight turns of 45 fill the circle, and the added 10 keeps the spokes off the upright. A
        // spoke starts at 6, under the hub of radius 9 drawn last, and ends at 28, just past the
        // inner edge of the rim's wood at 27.3.
        for (int spoke = 0; spoke < 8; spoke++)
            pen.Placed(
                0,
                0,
                () =>
                {
                    pen.Line("0,-6! 0,-28!", 7, Palette.Ink);
                    pen.Line("0,-6! 0,-28!", 3.2f, wood.Colour);
                },
                1,
                spoke * 45 + 10
            );
        pen.Inked(ink => ink.Surface(Shapes.Oval(0, 0, 9), iron, 3, 2, 0), 2.6f);
    }
}
