/*
 * Draws a pair of scales as three separate artworks, so that stand, beam and pan can be moved
 * apart from each other. Each painter works around its own 0,0, the point on which its piece
 * stands, turns or hangs, and the entries in All move that point to its place in the box. The
 * painters are internal too, so other drawing code can call them with a pen that is already
 * placed.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Shop;

/// <summary>Nadim's scales, in the pieces that move.</summary>
public static class ScalesPictures
{
    private const int BeamWidth = 264,
        StandHeight = 216,
        PanWidth = 104,
        PanHeight = 132;

    private static readonly Tone brass = new("#E0A93E", "#B07A2C", "#FFE9A8", "#8E5E22");
    private static readonly Tone wood = "#8A5636";

    /// <summary>
    /// The foot goes to the bottom middle, the pivot to the centre and the pan's hook to the top
    /// middle. Shapes that grow must still fit: the beam reaches 120 + 7 = 127 of the 132 on each
    /// side, and the pan 51 of 52.
    /// </summary>
    public static readonly IReadOnlyList<Artwork> All =
    [
        new BoxDrawing("scales_stand", 150, StandHeight, 5, (pen, box) => pen.Placed(box.MidX, box.Bottom, () => DrawStand(pen))),
        new BoxDrawing("scales_beam", BeamWidth, 46, 5, (pen, box) => pen.Placed(box.MidX, box.MidY, () => DrawBeam(pen))),
        new BoxDrawing("scales_pan", PanWidth, PanHeight, 5, (pen, box) => pen.Placed(box.MidX, 0, () => DrawPan(pen))),
    ];

    /// <summary>The stand, whose foot is at 0,0.</summary>
    internal static void DrawStand(Pen pen)
    {
        pen.Soft(Shapes.Oval(0, -4, 70, 9), Palette.Violet, .4f, 5);
        pen.Inked(
            ink =>
            {
                ink.Surface("-7,-24! -5,-204! 5,-204! 7,-24!", brass, 4, 2, 0);
                ink.Surface(Shapes.Oval(0, -118, 11, 9), brass, 4, 2, 1.8f);
                ink.Surface(Shapes.Oval(0, -40, 14, 8), brass, 4, 2, 1.8f);
                ink.Surface("-64,-4! -58,-18 -26,-26 0,-32 26,-26 58,-18 64,-4!", wood, 7, 3, 0);
                ink.Surface(Shapes.Box(-70, -9, 140, 9, 4), wood.Towards(SKColors.White, .12f), 3, 2, 1.6f);
            },
            3
        );
    }

    /// <summary>The beam, which turns about 0,0.</summary>
    internal static void DrawBeam(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(
                    "-120,-3 -92,-9 -46,-5 -16,-10 16,-10 46,-5 92,-9 120,-3! 120,4! 92,1 46,7 16,9 -16,9 -46,7 -92,1 -120,4!",
                    brass,
                    4,
                    2.4f,
                    0
                );
                foreach (int side in (int[])[-1, 1])
                    ink.Surface(Shapes.Oval(side * 120, 0, 7), brass, 3, 2, 1.8f);
                ink.Surface(Shapes.Oval(0, 0, 14), brass, 5, 3, 1.8f);
                ink.Surface(Shapes.Oval(0, 0, 5), "#B0304A", 2, 1, 1.4f);
            },
            3
        );

    /// <summary>A pan, which hangs from 0,0.</summary>
    internal static void DrawPan(Pen pen)
    {
        // The cords come first, so that the pan covers their lower ends. Each is stroked twice,
        // ink at 4.2 and brass at 1.8, which leaves an edge of 1.2 on both sides.
        foreach (int side in (int[])[-1, 1])
        {
            pen.Line($"0,3! {side * 44},104!", 4.2f, Palette.Ink);
            pen.Line($"0,3! {side * 44},104!", 1.8f, brass.Light);
        }
        pen.Inked(
            ink =>
            {
                ink.Surface("-50,104! 50,104! 38,122 18,129 -18,129 -38,122", brass, 7, 3, 0);
                ink.Surface(Shapes.Box(-51, 101, 102, 7, 3.5f), brass.Towards(SKColors.White, .25f), 2, 1, 1.6f);
            },
            3
        );
    }
}
