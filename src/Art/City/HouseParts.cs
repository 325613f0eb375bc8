/*
 * Builds plain houses and street things out of the pen's boxes, beams and faces. House does the
 * most: it paints plinth, walls, windows, beams, door and roof in that order, so a later part may
 * cover an earlier one. Chimney, Barrel, Crate and Bush take a place on the ground plan and let
 * the pen turn it into picture coordinates, while Sign, Pole, Piece and Crown take a point already
 * in the picture, where y grows downwards. House also draws from the pen's random source, so a
 * changed number of windows or blocks alters what is drawn after it.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City;

/// <summary>
/// Ready parts for houses that need nothing special, each drawn by a single call: a house, a chimney, a sign, things that stand about.
/// </summary>
internal static class HouseParts
{
    public static readonly SKColor Stone = SKColor.Parse("#C9B79C"),
        StoneTop = SKColor.Parse("#E6D5B4"),
        Oak = SKColor.Parse("#A97750");

    /// <param name="toFront">Whether the gable faces the viewer.</param>
    /// <param name="door">Where the door is along the front; none for a house that draws its own.</param>
    public static void House(
        this BuildingPen pen,
        float left,
        float right,
        float front,
        float back,
        float high,
        float roofHigh,
        string wall,
        string roof,
        bool toFront = false,
        bool timber = false,
        int floors = 1,
        float? door = 0,
        string wood = "#83492F",
        float low = 0
    )
    {
        (SKColor plaster, SKColor tiles, float storey) = (SKColor.Parse(wall), SKColor.Parse(roof), (high - 6) / floors);
        // The plinth sticks out 4 on all sides and ends at low + 6, where the walls begin. That is
        // why the storeys share high - 6: a height of 66 with two floors gives storeys of 30.
        pen.Box(left - 4, right + 4, front - 4, back + 4, low - 4, low + 6, Stone, StoneTop);
        pen.Box(left, right, front, back, low + 6, low + high, plaster);
        (Wall face, Wall side) = (pen.Front(front), pen.Side(right));
        // The number of blocks follows the area of the front: 100 wide and 66 high gives 6. Timber
        // houses get beams instead.
        if (!timber)
            pen.Blocks(face, left, right, low + 6, low + high, plaster, (int)((right - left) * high / 1100));
        for (int floor = 0; floor < floors; floor++)
        {
            // With a storey of 30 the window starts 9 above the floor and is 14.4 tall, which
            // leaves 6.6 for the beam above it.
            float z = low + 6 + storey * floor + storey * .3f,
                tall = storey * .48f;
            // One window for each full 30 of width, but at least one. A front of 100 gets three,
            // centred in equal thirds.
            int count = Math.Max(1, (int)((right - left) / 30));
            for (int i = 0; i < count; i++)
            {
                float x = left + (right - left) * (i + .5f) / count;
                // Only the ground floor makes room for the door: a window centred within 21 of it
                // is left out. Without a door none is dropped.
                if (floor > 0 || door is not { } way || MathF.Abs(x - way) > 21)
                    pen.Window(face, x, z, 12, tall, pen.Chance.Next(3) == 0, timber, timber ? Openings.Timber : null);
            }
            // Starts at a quarter of the depth and steps by half, so the side has two windows, at
            // one and three quarters.
            for (float y = front + (back - front) / 4; y < back; y += (back - front) / 2)
                pen.Window(side, y, z, 11, tall, pen.Chance.Next(3) == 0, timber, timber ? Openings.Timber : null);
            if (!timber)
                continue;
            float sill = low + 6 + storey * floor;
            // The shaded wall is the side, whose horizontal axis runs from front to back instead
            // of left to right.
            foreach (Wall beams in (Wall[])[face, side])
            {
                (float a, float b) = beams.IsShaded ? (front, back) : (left, right);
                // A post is 5 wide, so an inset of 3 keeps it half a unit inside the corner.
                foreach (float x in (float[])[a + 3, b - 3])
                    pen.Beam(beams, x, sill, x, sill + storey, 5);
                pen.Beam(beams, a, sill + storey - 2, b, sill + storey - 2, 5);
            }
        }
        // The door grows with the storey up to 34: a storey of 30 gives 25.2, and one above about
        // 40.5 reaches the limit.
        if (door is { } at)
            pen.Door(face, at, low + 4, 19, MathF.Min(34, storey * .84f), SKColor.Parse(wood), timber ? Oak : StoneTop);
        pen.Eave(left, right, front, low + high, 8);
        if (toFront)
            pen.GableToFront(
                left,
                right,
                front,
                back,
                low + high,
                roofHigh,
                tiles,
                plaster,
                timber ? Openings.Timber : tiles.Shaded(.6f),
                rows: 5
            );
        else
            pen.Gable(left, right, front, back, low + high, roofHigh, tiles, plaster);
    }

    /// <summary>
    /// Here low and high are both heights above the ground, not a foot and a length. The cap adds 6
    /// on top, with a dark upper face that reads as the flue, and the smoke starts there.
    /// </summary>
    public static void Chimney(this BuildingPen pen, float x, float y, float low, float high, string brick = "#BF8E72")
    {
        SKColor colour = SKColor.Parse(brick);
        pen.Box(x - 7, x + 7, y - 7, y + 7, low, high, colour);
        pen.Box(x - 9, x + 9, y - 9, y + 9, high, high + 6, colour.Lit(.3f), Openings.Dark);
        pen.Smoke(pen.At(x, y, high + 6));
    }

    /// <summary>A sign on a post of its own, or on a wall when its height is 0.</summary>
    public static void Sign(this BuildingPen pen, Vector2 foot, float high, Action<Pen> emblem, float size = 15, string board = "#F4E6C6")
    {
        if (high > 0)
            pen.Pole(foot, foot - new Vector2(0, high), 3.4f);
        // The board's centre lies .6 of its size above the post's end, so the board overlaps the
        // post. With height 0 it is measured from foot itself.
        Vector2 at = foot - new Vector2(0, high + size * .6f);
        pen.Face(Shapes.Oval(at.X, at.Y, size), SKColor.Parse(board), 2);
        pen.Pen.Line(Shapes.Oval(at.X, at.Y, size - 2.6f), 1.6f, Palette.Brass);
        // Emblems are drawn around the origin at a scale of size / 25, so the default 15 shrinks
        // them to .6.
        pen.Pen.Placed(at.X, at.Y, () => emblem(pen.Pen), size / 25);
    }

    public static void Pole(this BuildingPen pen, Vector2 foot, Vector2 top, float width = 4, string wood = "#9A6A45")
    {
        Shape pole = Shapes.Tube(Shapes.Angular(foot, top), width, width * .8f);
        pen.Face(pole, SKColor.Parse(wood), 1.3f);
    }

    /// <summary>A flat thing that stands upright and looks at us, cut out of one colour: a boot, a bird, a piece of a statue.</summary>
    public static void Piece(this BuildingPen pen, Vector2 at, Shape shape, Tone tone, float shade = 4, float rim = 2)
    {
        Shape placed = shape.Moved(at.X, at.Y);
        pen.Pen.Surface(placed, tone, shade, rim, 0);
        pen.Pen.Line(placed, 1.5f, pen.Line, closed: true);
    }

    /// <summary>
    /// Each ball is an offset from the given point and a size. Balls are painted in the given order
    /// with their leaf strokes, so a later ball covers part of an earlier one.
    /// </summary>
    public static void Crown(this BuildingPen pen, Vector2 at, Tone leaves, params ReadOnlySpan<(float X, float Y, float Size)> balls)
    {
        foreach ((float x, float y, float size) in balls)
        {
            pen.Piece(at, ((Shape)"-1,.2 -.85,-.5 -.2,-.9 .55,-.75 1,-.1 .75,.6 0,.75 -.65,.65").Scaled(size).Moved(x, y), leaves, 5, 3);
            // Small balls stay plain, without leaf strokes.
            if (size < 12)
                continue;
            // Offsets are shares of the ball's size. Negative ones lie above its centre and take
            // the light tone, the others the shadow tone.
            foreach ((float aside, float up) in ((float, float)[])[(-.42f, -.3f), (.12f, -.52f), (.3f, .02f), (-.2f, .22f)])
                pen.Pen.Brush(
                    ((Shape)"-4,2 0,-2 5,1").Scaled(size / 18).Moved(at.X + x + aside * size, at.Y + y + up * size),
                    2.2f,
                    up < 0 ? leaves.Light : leaves.Shadow,
                    .3f,
                    .1f
                );
        }
    }

    public static void Barrel(this BuildingPen pen, float x, float y)
    {
        Vector2 at = pen.At(x, y);
        pen.Face(((Shape)"-9,0! -11,-11 -9,-22! 9,-22! 11,-11 9,0! 0,3").Moved(at.X, at.Y), Oak, 1.4f);
        foreach (float up in (float[])[-17, -6])
            pen.Pen.Line(Shapes.Angular(at + new Vector2(-10, up), at + new Vector2(10, up)), 2, SKColor.Parse("#5A4566"));
        // The lid goes last, over the top edge of the body, which ends at the same height of 22.
        pen.Face(Shapes.Oval(at.X, at.Y - 22, 9, 3.6f), Oak.Lit(.45f), 1.2f);
    }

    /// <summary>
    /// The size is half the width, so 12 gives a crate 24 wide with its top 20.4 above z. Passing
    /// that height as z stands another crate on it.
    /// </summary>
    public static void Crate(this BuildingPen pen, float x, float y, float size = 12, float z = 0)
    {
        pen.Box(x - size, x + size, y - size, y + size, z - 2, z + size * 1.7f, Oak.Lit(.2f), Oak.Lit(.55f));
        pen.Beam(pen.Front(y - size), x - size + 2, z, x + size - 2, z + size * 1.5f, 3.4f, Oak);
    }

    public static void Bush(this BuildingPen pen, float x, float y, float size = 11, string green = "#71934F") =>
        pen.Piece(pen.At(x, y, 2), ((Shape)"-1,.15 -.8,-.45 -.25,-.75 .35,-.68 .9,-.3 1,.2 .4,.42 -.5,.42").Scaled(size), green);
}
