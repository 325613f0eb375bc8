/*
 * Makes the four layers of a jar as separate artworks, so that the coins can lie between the back
 * and the front glass. The back and front share one outline and one size and fit when laid on the
 * same spot; the coins have a box of their own, which belongs at Left and Top. Row strews the
 * coins for both the filling and its surface.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Arenas;

/// <summary>
/// Jost's jar, in layers: the glass behind the coins, as many coins as there can be, the topmost of them, and the glass before them with a
/// slip for the number.
/// </summary>
public static class GlassJar
{
    /// <summary>The space inside the jar that coins can fill, in the jar's own units from its upper left corner.</summary>
    public const float Left = 19,
        Top = 52,
        Inside = 130,
        Depth = 136;

    /// <summary>
    /// RowHeight is the height of the surface layer, not the distance between rows of coins.
    /// </summary>
    public const float Width = 168,
        Height = 204,
        RowHeight = 18;

    private static readonly Tone gold = "#F2B632",
        brass = "#D08B2C",
        copper = "#E9CF72";
    private static readonly SKColor glass = SKColor.Parse("#BFE3E4");
    /// <summary>
    /// The outline is left open at the mouth, from 134,36 back to 34,36; the lid of the front layer
    /// covers both ends.
    /// </summary>
    private static readonly Shape body =
        "34,36! 34,44 12,54 12,76 12,182 12,194 24,196 144,196 156,194 156,182 156,76 156,54 134,44 134,36!";

    // csharpier-ignore
    public static IReadOnlyList<Artwork> All => [
        new BoxDrawing("jar_back", Width, Height, 3, static (pen, _) =>
        {
            pen.Soft(Shapes.Oval(84, 194, 74, 7), Palette.Violet, .4f, 3);
            pen.Fill(body, glass.Mix(SKColor.Parse("#4A5C74"), .35f), .6f);
        }),
        new BoxDrawing("jar_coins", Inside, Depth, 0, static (pen, box) => pen.Within(Shapes.Box(0, 0, box.Width, box.Height), () =>
        {
            pen.Fill(Shapes.Box(0, 0, box.Width, box.Height), brass.Fold);
            // Lower rows come later and overlap those above. They start above the box and end
            // below it, so that no edge stays bare. The seed is y without its fraction, such as 21
            // for 21.5, which fixes each row's pattern.
            for (float y = -4; y < box.Height + 8; y += 8.5f)
                Row(pen, y, (int)y);
        })),
        new BoxDrawing("jar_surface", Inside, RowHeight, 0, static (pen, box) => pen.Within(Shapes.Box(0, -10, box.Width, box.Height + 10), () =>
        {
            // A mound that is highest in the middle closes the gaps between the coins of the
            // single row.
            pen.Fill($"0,{RowHeight}! 2,10 30,7 65,5 100,7 128,10 {Inside},{RowHeight}!", brass.Fold);
            Row(pen, 11, 3);
        })),
        new BoxDrawing("jar_front", Width, Height, 3, static (pen, _) =>
        {
            pen.Line(body, 3.6f, Palette.Ink);
            pen.Fill("22,70 26,60 36,58 34,80 33,150 34,182 26,184 21,176!", SKColors.White, .42f);
            pen.Fill("142,84 147,82 148,150 146,170 142,168!", SKColors.White, .34f);
            // Lid and slip come after the streaks of light, which would otherwise run across them.
            pen.Inked(
                static ink =>
                {
                    ink.Surface(Shapes.Box(28, 24, 112, 16, 5), glass, 5, 2, 0);
                    ink.Surface(Shapes.Box(38, 112, 92, 40, 3), "#F7EBCB", 9, 3, 0);
                },
                3
            );
        }),
    ];

    private static void Row(Pen pen, float y, int seed)
    {
        Random chance = new(seed);
        // Coins are 24 wide and at most 21 apart, so neighbours overlap. The row starts and ends
        // near or past the box's sides, where the callers' clip cuts it.
        for (float x = chance.Between(-8, 4); x < Inside + 10; x += chance.Between(15, 21))
        {
            // Three of the five numbers give gold.
            Tone metal = chance.Next(5) switch
            {
                0 => copper,
                1 => brass,
                _ => gold,
            };
            float turn = chance.Between(-28, 28);
            pen.Placed(
                x,
                y + chance.Between(-2, 2),
                () =>
                {
                    // Slightly larger and lower than the coin, so it remains visible as a dark
                    // rim.
                    pen.Fill(Shapes.Oval(0, 1.6f, 13, 7.6f), Palette.Ink, .75f);
                    pen.Fill(Shapes.Oval(0, 0, 12, 6.6f), metal.Colour);
                    pen.Line(Shapes.Oval(0, -.3f, 8, 4), 1.1f, metal.Fold, closed: true);
                    pen.Fill(Shapes.Oval(-3, -2.4f, 4, 1.5f), metal.Light, .9f);
                },
                1,
                turn
            );
        }
    }
}
