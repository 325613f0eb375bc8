/*
 * Paints the obelisk in two heights and the four stones of the elements. Both obelisks go through
 * DrawObelisk, where the number of signs decides the height. Fire, Water, Air and Earth each begin
 * with Base, which paints the shared foot with a ring in the element's colour and returns the
 * picture point on which the rest stands. From there they mostly work in flat offsets, where
 * negative y is up, and paint what lies behind first.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.City.Buildings;

/// <summary>The obelisk, and the four stones of the elements round it.</summary>
internal static class Monuments
{
    private static readonly SKColor stone = SKColor.Parse("#C7B296"),
        stoneTop = SKColor.Parse("#E6D5B4");

    public static void Obelisk(BuildingPen pen) => DrawObelisk(pen, deeds: 5);

    public static void TallObelisk(BuildingPen pen) => DrawObelisk(pen, deeds: 7);

    /// <summary>
    /// The shaft grows by one Line of 24 for each sign: 5 deeds end it at z 168 with the tip at
    /// 190, 7 deeds at 216 and 238.
    /// </summary>
    private static void DrawObelisk(BuildingPen pen, int deeds)
    {
        // Foot and Head are half widths of the shaft at its lower and upper end; Low is the height
        // at which it starts.
        const float Foot = 17,
            Head = 10,
            Low = 24,
            Line = 24;
        float high = Low * 2 + deeds * Line,
            tip = high + 22;
        SKColor rock = SKColor.Parse("#5B6480");
        // Each step reaches 3 below its own level, into the one beneath, so no gap shows. The last
        // ends at z 24, which has to stay equal to Low.
        foreach ((float radius, float z) in ((float, float)[])[(54, 0), (42, 8), (31, 16)])
            pen.Box(-radius, radius, -radius, radius, z - 3, z + 8, SKColor.Parse("#CDB99A"), SKColor.Parse("#EBDABA"));
        pen.Quad(rock, 1.4f, true, new(-Foot, -Foot, Low), new(Foot, -Foot, Low), new(Head, -Head, high), new(-Head, -Head, high));
        // A light strip along the left edge, without outline; it narrows from 5 to 3 as the shaft
        // tapers.
        pen.Quad(
            rock.Lit(.5f),
            0,
            false,
            new(-Foot, -Foot, Low),
            new(5 - Foot, -Foot, Low),
            new(3 - Head, -Head, high),
            new(-Head, -Head, high)
        );
        pen.Quad(rock.Shaded(1.2f), 1.4f, true, new(Foot, -Foot, Low), new(Foot, Foot, Low), new(Head, Head, high), new(Head, -Head, high));
        pen.Quad(SKColor.Parse("#F2CB6B"), 1.4f, true, new(-Head, -Head, high), new(Head, -Head, high), new(0, 0, tip));
        pen.Quad(SKColor.Parse("#B47A2E"), 1.4f, true, new(Head, -Head, high), new(Head, Head, high), new(0, 0, tip));
        // Written with y upwards, since they are added to z. There are five, so the sixth and
        // seventh deed repeat the first two.
        Shape[] signs = ["-5,0! 0,7! 5,0!", "-5,6! 5,6! 0,6! 0,-1!", "-4,0 0,8 4,0", "-5,7! -5,1! 5,1! 5,7!", "0,8! -4,3! 0,-2! 4,3! 0,8!"];
        for (int i = 0; i < deeds; i++)
        {
            // Finds the half width of the shaft at the height of the sign, which is also how far
            // forward its face lies there. For 5 deeds the first sign, at z 42, gets 17 - 7 * 18 /
            // 144 = 16.125 and a scale of about 1.19; higher signs shrink with the shaft.
            float z = 42 + i * Line,
                front = Foot - (Foot - Head) * (z - Low) / (high - Low);
            Shape sign = signs[i % signs.Length].Scaled(front / Foot * 1.25f).Mapped(at => pen.At(at.X, -front, z + at.Y));
            pen.Pen.Line(sign, 4.5f, SKColor.Parse("#FFB347").Faded(.35f));
            pen.Pen.Line(sign, 2.1f, SKColor.Parse("#FFE3A0"));
        }
    }

    public static void Fire(BuildingPen pen)
    {
        Vector2 top = Base(pen, Palette.Fire);
        // The middle leg comes last because its foot is 4 lower in the picture, nearer to the
        // viewer than the outer two.
        foreach (float aside in (float[])[-15, 15, 0])
        {
            Shape leg = Shapes.Through(
                top + new Vector2(aside, aside == 0 ? 7 : 3),
                top + new Vector2(aside * .5f, -14),
                top + new Vector2(aside * .8f, -32)
            );
            pen.Pen.Line(leg, 8, pen.Line);
            pen.Pen.Line(leg, 4, SKColor.Parse("#9A5A34"));
        }
        // The flame goes before the bowl, so that the bowl covers its lower end.
        pen.Pen.Placed(top.X, top.Y - 62, () => ElementIcons.Fire(pen.Pen), 1.55f);
        Shape bowl = ((Shape)"-25,-42! -20,-28 0,-22 20,-28 25,-42! 0,-37").Moved(top.X, top.Y);
        pen.Pen.Surface(bowl, "#B06A3A", 6, 3, 0);
        pen.Pen.Line(bowl, 1.6f, pen.Line, closed: true);
    }

    public static void Water(BuildingPen pen)
    {
        Vector2 top = Base(pen, Palette.Water);
        // At radius 33 and from z 5 to 18, the basin swallows the upper step of the base, which
        // has radius 26 and ends at 14.
        pen.Drum(0, 0, 33, 35, 5, 18, SKColor.Parse("#D8C6A8"), SKColor.Parse("#F3E6CA"));
        Vector2 pool = pen.At(0, 0, 18);
        pen.Face(Shapes.Oval(pool.X, pool.Y, 29, 29 * BuildingPen.Slant), Palette.Water, 1.4f, outline: false);
        pen.Drum(0, 0, 7, 5, 18, 48, stoneTop);
        // The falls start at -46, inside the outline of the bowl that is painted after them, so
        // they seem to pour from behind its rim.
        foreach (float aside in (float[])[-18, -6, 8, 18])
        {
            Shape fall = Shapes.Through(
                top + new Vector2(aside, -46),
                top + new Vector2(aside * 1.35f, -34),
                top + new Vector2(aside * 1.25f, -2)
            );
            pen.Pen.Line(fall, 5.5f, Palette.Water);
            pen.Pen.Line(fall, 2, SKColor.Parse("#BFE0FA"));
        }
        pen.Face(((Shape)"-23,-50! -18,-37 0,-31 18,-37 23,-50!").Moved(top.X, top.Y), SKColor.Parse("#E9D9B8"), 1.4f);
        pen.Face(Shapes.Oval(top.X, top.Y - 50, 23, 8), Palette.Water, 1.6f);
        pen.Pen.Placed(top.X, top.Y - 74, () => ElementIcons.Water(pen.Pen), 1);
    }

    public static void Air(BuildingPen pen)
    {
        Vector2 top = Base(pen, Palette.Air);
        // The hole is painted in a pale blue, not cut out. Its centre lies 2 to the right, which
        // leaves the ring 14 thick on the left and 10 on the right.
        Shape ring = Shapes.Oval(0, 0, 31, 37).Turned(6).Moved(top.X, top.Y - 48),
            hole = Shapes.Oval(2, 0, 19, 25).Turned(6).Moved(top.X, top.Y - 48);
        pen.Pen.Surface(ring, "#F1EBDD", 6, 3, 0);
        pen.Pen.Line(ring, 1.6f, pen.Line);
        pen.Pen.Fill(hole, SKColor.Parse("#D9EEF2"));
        pen.Pen.Line(hole, 1.6f, pen.Line);
        foreach ((float y, float length) in ((float, float)[])[(-62, 40), (-48, 50), (-34, 38)])
        {
            Shape streamer = Shapes.Through(
                top + new Vector2(-4, y + 4),
                top + new Vector2(10, y - 3),
                top + new Vector2(24, y + 6),
                top + new Vector2(length, y - 2)
            );
            pen.Pen.Brush(streamer, 13, pen.Line, .6f, .1f);
            pen.Pen.Brush(streamer, 9, SKColor.Parse("#E4F6FC"), .6f, .05f);
        }
    }

    public static void Earth(BuildingPen pen)
    {
        Vector2 top = Base(pen, Palette.Earth);
        Tone rock = SKColor.Parse("#A99684"),
            leaves = new(Palette.Earth, SKColor.Parse("#5F8438"), SKColor.Parse("#C6DC7A"), SKColor.Parse("#3F5A30"));
        // Trunk and leaves come before the two halves of the rock, so the tree grows out from
        // behind them.
        Shape trunk = Shapes.Through(top + new Vector2(2, -28), top + new Vector2(-1, -52), top + new Vector2(5, -70));
        pen.Pen.Line(trunk, 9, pen.Line);
        pen.Pen.Line(trunk, 5, SKColor.Parse("#8B5E3F"));
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-12, -74, 15), (17, -76, 14), (3, -90, 18)])
        {
            Shape crown = ((Shape)"-1,.2 -.85,-.5 -.2,-.9 .55,-.75 1,-.1 .75,.6 0,.75 -.65,.65").Scaled(size).Moved(top.X + x, top.Y + y);
            pen.Pen.Surface(crown, leaves, 5, 3, 0);
            pen.Pen.Line(crown, 1.5f, pen.Line, closed: true);
        }
        foreach (
            Shape half in (Shape[])["-23,3! -20,-40! -9,-58! 0,-42! -2,-14! 4,6! -10,9", "0,7! 3,-16! 8,-38! 17,-46! 23,-28! 24,2! 12,9"]
        )
        {
            pen.Pen.Surface(half.Moved(top.X, top.Y), rock, 6, 3, 0);
            pen.Pen.Line(half.Moved(top.X, top.Y), 1.6f, pen.Line, closed: true);
        }
    }

    /// <summary>Draws the round base of a monument. Gives the middle of its top.</summary>
    private static Vector2 Base(BuildingPen pen, SKColor colour)
    {
        const float Radius = 40;
        pen.Drum(0, 0, Radius, Radius - 1, -3, 7, stone, stoneTop);
        Vector2 ring = pen.At(0, 0, 7);
        // The ring has radius 33, between the lower step at 40 and the upper at 26, so it stays in
        // view. Slant flattens the circle to lie on the ground.
        pen.Pen.Line(Shapes.Oval(ring.X, ring.Y, Radius - 7, (Radius - 7) * BuildingPen.Slant), 5, pen.Line);
        pen.Pen.Line(Shapes.Oval(ring.X, ring.Y, Radius - 7, (Radius - 7) * BuildingPen.Slant), 3, colour);
        pen.Drum(0, 0, Radius - 14, Radius - 15, 7, 14, stone, stoneTop);
        return pen.At(0, 0, 14);
    }
}
