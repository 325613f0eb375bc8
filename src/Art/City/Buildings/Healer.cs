/*
 * Paints the healer's house in one pass: Draw builds it from the stone foot to the roof, then
 * hands over to helpers for the round window, the herbs and the sign. The order of painting
 * decides what covers what, so the chimney has to precede the roof and the front timbers follow
 * it. The straw strokes and then the blossoms take their places from pen.Chance, so changing the
 * number of strokes can change the flowers too.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>The healer's house: straw down to the windows, herbs along the wall, and a heart on the sign.</summary>
internal static class Healer
{
    private static readonly SKColor wall = SKColor.Parse("#FBEFD6"),
        straw = SKColor.Parse("#DDB65C"),
        stone = SKColor.Parse("#B9A58E"),
        brick = SKColor.Parse("#BF8E72");

    public static void Draw(BuildingPen pen)
    {
        Wall front = pen.Front(-32),
            side = pen.Side(50);
        pen.Box(-50, 54, -36, 40, -4, 10, stone, SKColor.Parse("#D8C6A4"));
        pen.Blocks(pen.Front(-36), -50, 54, -3, 10, stone, 8);
        pen.Box(-46, 50, -32, 36, 10, 62, wall);
        foreach (float y in (float[])[-32, 2, 36])
            pen.Beam(side, y, 10, y, 62);
        pen.Beam(side, -30, 12, 0, 60, 5);
        pen.Window(side, 19, 26, 15, 17, lit: true, square: true, frame: Openings.Timber);
        // The chimney starts at z 80, about where the roof slope passes x 42, so the roof painted
        // after it hides its foot.
        pen.Quad(brick, 1.3f, true, new(26, 10, 80), new(42, 10, 80), new(41, 10, 160), new(25, 10, 158));
        pen.Quad(brick.Shaded(), 1.3f, true, new(42, 10, 80), new(42, 26, 80), new(41, 26, 160), new(41, 10, 160));
        pen.Box(22, 44, 7, 29, 157, 163, SKColor.Parse("#CFA58A"), SKColor.Parse("#4A2A3A"));
        pen.GableToFront(-46, 50, -32, 36, 62, 82, straw, wall, SKColor.Parse("#BE9244"), 16, 20, 0, 13);
        for (int i = 0; i < 20; i++) // combed down the slope
        {
            // t climbs the right slope from the eave at 0 (x 66, z 42) to the ridge at 1 (x 2, z
            // 144). The sine lowers the middle by up to 4 to follow a sagging roof: t .5 gives x
            // 34 and z about 89. The limits keep the strokes off eave and ridge.
            float t = pen.Chance.Between(.12f, .9f),
                y = pen.Chance.Between(-42, 40),
                x = 66 - 64 * t,
                z = 42 + 102 * t - 4 * MathF.Sin(t * 3.1f);
            pen.Pen.Brush(
                Shapes.Through(pen.At(x, y, z), pen.At(x + 4, y, z - 8), pen.At(x + 7, y, z - 14)),
                2.1f,
                straw.Shaded(1.1f),
                .2f,
                .2f
            );
        }
        // Painted after the roof, this beam covers the seam between wall and gable at z 62.
        pen.Beam(front, -46, 62, 50, 62, 7);
        foreach (float x in (float[])[-43, -16, 20, 47])
            pen.Beam(front, x, 10, x, 62);
        pen.Beam(front, -43, 34, -16, 34, 5);
        pen.Door(front, 2, 10, 24, 38, SKColor.Parse("#3E7F74"), SKColor.Parse("#A97750"));
        pen.Window(front, -30, 38, 17, 16, lit: true, square: true, frame: Openings.Timber);
        pen.Window(front, 34, 26, 15, 20, lit: true, square: true, frame: Openings.Timber);
        DrawRoundWindow(pen, pen.At(2, -32, 88));
        DrawHerbs(pen);
        DrawSign(pen, pen.At(50, -36, 60));
    }

    private static void DrawRoundWindow(BuildingPen pen, Vector2 at)
    {
        Shape pane = Shapes.Oval(at.X, at.Y, 11, 11.6f);
        // Both strokes are centred on the edge and the fill then covers their inner halves, which
        // leaves 2.5 of timber and 1.5 of dark line outside the pane.
        pen.Pen.Line(pane, 8, pen.Line);
        pen.Pen.Line(pane, 5, Openings.Timber);
        pen.Pen.Fill(pane, Openings.Glow);
        pen.Pen.Crescent(pane, 3, 3, SKColor.Parse("#D98A3E"));
        foreach (Shape bar in (Shape[])["0,-11! 0,11!", "-11,-1! 11,1!"])
            pen.Pen.Line(bar.Moved(at.X, at.Y), 1.6f, pen.Line);
    }

    private static void DrawHerbs(BuildingPen pen)
    {
        SKColor[] blossoms = [SKColor.Parse("#F0889A"), SKColor.Parse("#FFF1D2"), SKColor.Parse("#C58BD0")];
        foreach (
            (float x, float y, float size, string green) in ((float, float, float, string)[])
                [
                    (-50, -38, 13, "#71934F"),
                    (-30, -42, 11, "#84A458"),
                    (-60, -22, 11, "#5F8349"),
                    (30, -42, 11, "#71934F"),
                    (48, -44, 12, "#84A458"),
                ]
        )
        {
            Vector2 at = pen.At(x, y, 3);
            // The bush is drawn about one unit to either side, so size is its half width. It is
            // scaled before it is moved, or its position would be scaled as well.
            Shape bush = ((Shape)"-1,.15 -.8,-.45 -.25,-.75 .35,-.68 .9,-.3 1,.2 .4,.42 -.5,.42").Scaled(size).Moved(at.X, at.Y);
            pen.Pen.Surface(bush, green, 4, 2, 0);
            pen.Pen.Line(bush, 1.4f, pen.Line, closed: true);
            for (int i = 0; i < 3; i++)
                pen.Face(
                    Shapes.Oval(at.X + pen.Chance.Between(-.6f, .6f) * size, at.Y + pen.Chance.Between(-.45f, .1f) * size, 2.6f),
                    blossoms[pen.Chance.Next(3)],
                    .9f,
                    outline: false
                );
        }
    }

    private static void DrawSign(BuildingPen pen, Vector2 bracket)
    {
        Shape arm = Shapes.Angular(bracket, bracket + new Vector2(29, -1));
        pen.Pen.Line(arm, 6, pen.Line);
        pen.Pen.Line(arm, 2.6f, SKColor.Parse("#A97750"));
        (float x, float y) = (bracket.X + 20, bracket.Y + 23);
        // The cord runs on 4 below the upper edge of the board, which is painted next and covers
        // its end.
        pen.Pen.Line(Shapes.Angular(new(x, y - 12), new(x, bracket.Y)), 2, pen.Line);
        pen.Face(Shapes.Oval(x, y, 16), Openings.Cream, 1.6f);
        Shape heart = ((Shape)"0,-4! 4.5,-9 10,-6 9,1 0,9! -9,1 -10,-6 -4.5,-9").Moved(x, y + 1);
        pen.Pen.Surface(heart, Palette.Health, 3, 1.4f, 0);
        pen.Pen.Line(heart, 1.3f, pen.Line, closed: true);
    }
}
