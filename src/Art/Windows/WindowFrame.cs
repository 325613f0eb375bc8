/*
 * Passes Draw to BoxDrawing.Nine as the painter of a window's frame. Draw works from back to
 * front: shadow and ink, boards, brass rim, parchment, rule and, last, the four corner plates with
 * their gems and rivets. Later layers cover the spare parts of earlier ones, so the order of calls
 * matters. Nothing is kept between calls, and the grain comes from fixed seeds, so the same box
 * gets the same strokes each time.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>Four boards round a sheet of parchment, held by brass at the corners. The grain is never stretched.</summary>
internal static class WindowFrame
{
    /// <summary>
    /// Corner leaves room for the brass plates: their outline reaches about 68 units along each arm
    /// but begins 3 outside the box, so it ends about 65 from the box's edge. Strip serves both as
    /// the Grain of Frame and as the length that DrawGrain fills, so the two stay equal.
    /// </summary>
    private const float Corner = 68,
        Board = 20,
        Strip = 60,
        Bleed = 44;

    /// <summary>
    /// Top and left are lighter than right and bottom, as if light fell from the upper left; the
    /// highlight in DrawGem agrees with this.
    /// </summary>
    private static readonly (SKColor Top, SKColor Left, SKColor Right, SKColor Bottom) boards = (
        SKColor.Parse("#6E4833"),
        SKColor.Parse("#67432F"),
        SKColor.Parse("#4F3125"),
        SKColor.Parse("#553528")
    );

    public static readonly Artwork Frame = BoxDrawing.Nine("window/frame", Edges.All(Corner) with { Grain = Strip }, Bleed, Draw);

    private static void Draw(Pen pen, SKRect box)
    {
        Shape whole = Shapes.Box(box, 16);
        pen.Cast(whole, 11, 4, 11, .6f);
        pen.Fill(whole, Palette.Ink);
        SKRect wood = pen.Inner(box, 3),
            sheet = pen.Inner(wood, Board),
            brass = pen.Outer(sheet, 2.6f);
        // The clip is needed because DrawBoards fills square corners. Its radius is the 16 of the
        // whole less the inset of 3, which keeps the ink even round the bend.
        pen.Within(Shapes.Box(wood, 13), () => DrawBoards(pen, wood, pen.Thickness(Board)));
        pen.Fill(Shapes.Box(pen.Outer(brass, 1.6f), 7), Palette.Ink);
        pen.Metal(Shapes.Box(brass, 5), 1);
        // The paper comes next and is inset by 1, so this ink stays visible as a thin line between
        // brass and parchment.
        pen.Fill(Shapes.Box(sheet, 4), Palette.Ink);
        DrawSheet(pen, Shapes.Box(pen.Inner(sheet, 1), 3));
        DrawRule(pen, pen.Inner(sheet, 10));
        // The signs point from each corner into the box, so taking away 3 times the sign moves a
        // plate outwards: to Left - 3 on one side, to Right + 3 on the other.
        foreach (
            (float x, float y, int right, int down) in ((float, float, int, int)[])
                [(box.Left, box.Top, 1, 1), (box.Right, box.Top, -1, 1), (box.Left, box.Bottom, 1, -1), (box.Right, box.Bottom, -1, -1)]
        )
            DrawCorner(pen, x - 3 * right, y - 3 * down, right, down);
    }

    private static void DrawSheet(Pen pen, Shape paper)
    {
        pen.Fill(paper, Palette.Parchment);
        // Dark tones go with positive offsets and the light one with negative offsets, the reverse
        // of the edge in DrawBoards, so the parchment looks sunk where the wood looks raised.
        pen.Crescent(paper, 5, 7, SKColor.Parse("#D8BB91"));
        pen.Crescent(paper, 2, 3, SKColor.Parse("#C09C74"));
        pen.Crescent(paper, -4, -4, SKColor.Parse("#FBF0D6"));
    }

    /// <summary>A fine line round the sheet that bends inwards at the brass.</summary>
    private static void DrawRule(Pen pen, SKRect box)
    {
        const float Bend = 22;
        float width = pen.Thickness(1.2f),
            half = width / 2,
            left = box.Left + half,
            top = box.Top + half,
            right = box.Right - half,
            bottom = box.Bottom - half;
        // The text must be invariant, since a culture with decimal commas would break the path's
        // numbers. Each Q has its control point 22 in from both sides, which is what turns the
        // corners inwards.
        Shape rule = FormattableString.Invariant(
            $"""
            M{left + Bend},{top} L{right - Bend},{top} Q{right - Bend},{top + Bend} {right},{top + Bend} L{right},{bottom - Bend} Q{right
                - Bend},{bottom - Bend} {right - Bend},{bottom}
            L{left + Bend},{bottom} Q{left + Bend},{bottom - Bend} {left},{bottom - Bend} L{left},{top + Bend} Q{left + Bend},{top
                + Bend} {left + Bend},{top} Z
            """
        );
        pen.Line(rule, width, SKColor.Parse("#DDC090"));
    }

    private static void DrawBoards(Pen pen, SKRect box, float board)
    {
        (float left, float top, float right, float bottom) = (box.Left, box.Top, box.Right, box.Bottom);
        // The top colour fills everything first; the three boards laid over it have slanted ends,
        // which leave the top board with mitred joints.
        pen.Fill(Shapes.Box(box), boards.Top);
        pen.Fill(
            Shapes.Angular(new(left, top), new(left + board, top + board), new(left + board, bottom - board), new(left, bottom)),
            boards.Left
        );
        pen.Fill(
            Shapes.Angular(new(right, top), new(right - board, top + board), new(right - board, bottom - board), new(right, bottom)),
            boards.Right
        );
        pen.Fill(
            Shapes.Angular(new(left, bottom), new(left + board, bottom - board), new(right - board, bottom - board), new(right, bottom)),
            boards.Bottom
        );
        for (int strip = 0; strip < Edges.Strips; strip++)
        {
            // Strips follow each other without a gap, each starting 60 after the last.
            float from = Corner + Edges.Plain + strip * Strip;
            DrawGrain(pen, from, top, board, upright: false, strip);
            // The offsets of 10, 20 and 30 give the four boards different seeds for the same
            // strip, so their grain doesn't repeat.
            DrawGrain(pen, from, bottom - board, board, upright: false, strip + 10);
            DrawGrain(pen, from, left, board, upright: true, strip + 20);
            DrawGrain(pen, from, right - board, board, upright: true, strip + 30);
        }
        Shape edge = Shapes.Box(box, 13);
        pen.Crescent(edge, 2, 2, SKColor.Parse("#B98559"));
        pen.Crescent(edge, -2, -2, SKColor.Parse("#2E1A1C"));
    }

    /// <summary>Draws the grain of the wood. Every stroke ends within its strip, so strips can stand side by side or apart.</summary>
    private static void DrawGrain(Pen pen, float from, float edge, float board, bool upright, int seed)
    {
        Random chance = new(seed);
        SKColor[] colours = [Palette.WoodDark, Palette.WoodDark, Palette.WoodLight];
        for (int row = 0; row < 6; row++)
        {
            // A stroke starts at most 22 into the strip and is at least 24 long, so it has a
            // length even after the cut at 59, one unit before the next strip.
            float start = from + chance.Between(1, 22),
                end = MathF.Min(start + chance.Between(24, 54), from + Strip - 1);
            // Six rows spread evenly over the board: with a board of 20 they lie 2.48 apart, from
            // 3.4 to 15.8, plus a shift of less than 1.
            float across = edge + 3.4f + (board - 7.6f) * row / 5 + chance.NextSingle();
            Vector2 a = new(start, across),
                b = new((start + end) / 2, across + chance.Between(-.8f, .8f)),
                c = new(end, across);
            // Strokes are worked out as if the board lay flat; swapping x and y stands them up, so
            // one calculation serves all four boards.
            if (upright)
                (a, b, c) = (new(a.Y, a.X), new(b.Y, b.X), new(c.Y, c.X));
            pen.Brush(Shapes.Through(a, b, c), chance.Between(1.2f, 2.4f), colours[chance.Next(3)].Faded(.8f), .05f, .05f);
        }
    }

    private static void DrawCorner(Pen pen, float x, float y, int right, int down)
    {
        // The outline is that of the top left plate. It is mirrored about its own origin first and
        // moved afterwards; the other way round, the position would be mirrored too.
        Shape plate = (
            (Shape)(
                "M0,13 C0,5 5,0 13,0 L50,0 C56,0 58,3 62,1 C68,-1 70,7 65,11 C60,15 60,21 53,22 C47,23 45,19 40,22 C31,26 26,31 22,40 C19,45 23,47 22,53 "
                + "C21,60 15,60 11,65 C7,70 -1,68 1,62 C3,58 0,56 0,50 Z"
            )
        )
            .Scaled(right, down)
            .Moved(x, y);
        pen.Line(plate, 5, Palette.Ink);
        pen.Metal(plate, 2, () =>
        {
            pen.Line(((Shape)"M7,52 L7,16 C7,10 10,7 16,7 L52,7").Scaled(right, down).Moved(x, y), 1.6f, Palette.BrassDark.Faded(.8f));
            pen.Line(
                ((Shape)"M8.4,52 L8.4,17.4 C8.4,11.4 11.4,8.4 17.4,8.4 L52,8.4").Scaled(right, down).Moved(x, y),
                1,
                Palette.BrassLight.Faded(.8f)
            );
        });
        // The offsets take the signs, but the gem itself isn't mirrored, so its highlight stays at
        // the upper left in all four corners.
        DrawGem(pen, x + right * 19, y + down * 19);
        pen.Rivet(x + right * 56, y + down * 10.5f);
        pen.Rivet(x + right * 10.5f, y + down * 56);
    }

    private static void DrawGem(Pen pen, float x, float y)
    {
        pen.Dot(x + .8f, y + 1.4f, 10.6f, Palette.Ink);
        pen.Raised(Shapes.Oval(x, y, 9), Palette.Wine, 3.6f, 0);
        // The glow reaches about 9.8 from the gem's centre, beyond its radius of 9, so it has to
        // be clipped.
        pen.Within(Shapes.Oval(x, y, 9), () => pen.Dot(x + 2.6f, y + 4, 5, SKColor.Parse("#C9546C").Faded(.7f)));
        pen.Line(Shapes.Oval(x, y, 9), 1.6f, Palette.BrassLight);
        pen.Dot(x - 3, y - 3.4f, 2.1f, SKColor.Parse("#FFE3D8"));
    }
}
