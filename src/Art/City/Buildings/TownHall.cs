/*
 * Paints a hall with steps and a clock tower, all in one fixed paint order. Draw lays the base and
 * steps, then DrawHall and DrawTower build on them. The tower comes last because it stands further
 * forward, at y -60 against -45, and overlaps the hall from x 56 to 66.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>The town hall: a hall under blue tiles, and the clock that the whole town goes by.</summary>
internal static class TownHall
{
    private static readonly SKColor wall = SKColor.Parse("#F2DDB0"),
        roof = SKColor.Parse("#3F7285"),
        step = SKColor.Parse("#DCC7A0"),
        stepTop = SKColor.Parse("#F3E4C2");

    public static void Draw(BuildingPen pen)
    {
        pen.Box(-112, 74, -52, 50, -4, 9, SKColor.Parse("#CDB592"), SKColor.Parse("#E6D2AA"));
        // Each step is 3 narrower at both ends, so all stay centred on -21, where the door is.
        // Each starts slightly under the top of the one before, such as -.5 against 0, so no gap
        // shows.
        for (int i = 0; i < 4; i++)
            pen.Box(-56 + i * 3, 14 - i * 3, -82 + i * 8, -52, i * 3.5f - 4, i * 3.4f, step, stepTop, 1);
        DrawHall(pen);
        DrawTower(pen);
    }

    private static void DrawHall(BuildingPen pen)
    {
        Wall front = pen.Front(-45);
        pen.Box(-104, 66, -45, 45, 9, 104, wall);
        pen.Blocks(front, -104, 66, 10, 50, wall, 13);
        pen.Face(
            Shapes.Angular(new(-104, 53), new(66, 53), new(66, 59), new(-104, 59)).Mapped(front.Place),
            wall.Lit(.6f),
            1.1f,
            outline: false
        );
        pen.Door(front, -21, 9, 30, 42, SKColor.Parse("#8A4F33"), step);
        foreach (float x in (float[])[-84, -60, 18, 44])
            pen.Window(front, x, 18, 13, 25);
        foreach (float x in (float[])[-84, -53, -21, 11, 43])
            pen.Window(front, x, 65, 16, 27, lit: x is -53 or -21);
        pen.Eave(-104, 66, -45, 104);
        pen.Gable(-104, 66, -45, 45, 104, 74, roof, wall, rows: 6);
        // The dormers follow the main roof they stand on. Their own roofs start at 134, 2 below
        // the box's top, to close the joint.
        foreach (float x in (float[])[-70, -22])
        {
            pen.Box(x - 13, x + 13, -41, -8, 112, 136, wall);
            pen.Window(pen.Front(-41), x, 116, 12, 16, lit: x == -22);
            pen.Gable(x - 13, x + 13, -41, -8, 134, 17, roof, wall, 5, 4, 0);
        }
    }

    private static void DrawTower(BuildingPen pen)
    {
        Wall front = pen.Front(-60),
            side = pen.Side(110);
        pen.Box(56, 110, -60, -6, -4, 196, wall);
        pen.Blocks(front, 56, 110, 0, 110, wall, 9);
        pen.Blocks(side, -60, -6, 0, 110, wall.Shaded(), 5);
        // The ledges stand out 4 around the tower, and the lower one, from 108 to 115, hides where
        // the stonework stops at 110.
        foreach (float z in (float[])[108, 152])
            pen.Box(52, 114, -64, -2, z, z + 7, wall.Lit(.5f));
        pen.Window(front, 83, 26, 14, 30);
        pen.Window(front, 83, 70, 14, 24, lit: true);
        DrawClock(pen, pen.At(83, -62, 134));
        foreach (float aside in (float[])[-13, 13])
        {
            pen.Hole(front, 83 + aside, 163, 16, 28);
            pen.Hole(side, -33 + aside, 163, 16, 28, SKColor.Parse("#2C1D38"));
        }
        // The bell is centred on 70, the left opening at 83 - 13, and must follow the holes or be
        // covered.
        pen.Face(
            Shapes.Through(new(65, 168), new(67, 180), new(70, 182), new(73, 180), new(75, 168)).Mapped(front.Place),
            Palette.Brass,
            1,
            outline: false
        );
        pen.Eave(56, 110, -60, 196, 7);
        pen.Box(50, 116, -66, 0, 194, 201, wall.Lit(.5f));
        pen.Flag(pen.Spire(56, 110, -60, -6, 201, 300, roof, 9) + new Vector2(0, 4), SKColor.Parse("#C8573C"), 34, 30);
    }

    /// <summary>
    /// Lays everything around a picture point. The marks sit 30 degrees apart, from 9 to 11 out.
    /// The long hand points straight up and the short one to about 239 degrees, close to the eighth
    /// mark at 240, so the clock shows eight.
    /// </summary>
    private static void DrawClock(BuildingPen pen, Vector2 middle)
    {
        pen.Face(Shapes.Oval(middle.X, middle.Y, 15.4f, 16.4f), Palette.Brass, 1.5f, outline: false);
        pen.Face(Shapes.Oval(middle.X, middle.Y, 12, 13), SKColor.Parse("#FFF6DC"), 1.1f, outline: false);
        for (int i = 0; i < 12; i++)
            pen.Pen.Line(((Shape)"0,-11! 0,-9!").Turned(i * 30).Moved(middle.X, middle.Y), 1.2f, pen.Line);
        pen.Pen.Line(((Shape)"0,0! 0,-8.4!").Moved(middle.X, middle.Y), 2, pen.Line);
        pen.Pen.Line(((Shape)"0,0! -5.6,3.4!").Moved(middle.X, middle.Y), 2, pen.Line);
    }
}
