/*
 * Paints the barracks in three sizes onto a BuildingPen: Bunks, Draw and Hall each give one whole
 * picture, and the last two share DrawHall and DrawTower. Building points are x across, y in depth
 * with smaller values nearer the viewer, and z upwards. The shield and the straw man are flat
 * shapes round 0,0, moved to a picture point where y grows downwards. Later paint covers earlier,
 * so the order of the calls is the depth order.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>The barracks: a gate of thick doors under a red gable, a squat tower, and a straw man who has seen better days.</summary>
internal static class Barracks
{
    private static readonly SKColor wall = SKColor.Parse("#E3C79A"),
        roof = SKColor.Parse("#A8553A"),
        stone = SKColor.Parse("#C4AD90"),
        stake = SKColor.Parse("#A97750");

    /// <summary>The smallest barracks: a roof on posts, and two beds one over the other.</summary>
    public static void Bunks(BuildingPen pen)
    {
        // The back posts at y 24 come before the beds and the front posts at y -18 after them, so
        // that the beds stand between the two rows.
        foreach (float x in (float[])[-50, 0, 50])
            pen.Pole(pen.At(x, 24), pen.At(x, 24, 66), 6);
        foreach (float x in (float[])[-26, 26])
        foreach (float z in (float[])[6, 32])
        {
            pen.Box(x - 21, x + 21, -12, 18, z, z + 6, stake, stake.Lit(.4f));
            // Only the upper bed, at z 32, passes the test and gets the red blanket; the lower
            // one, at z 6, gets the cream.
            pen.Box(
                x - 20,
                x + 20,
                -11,
                17,
                z + 6,
                z + 12,
                SKColor.Parse(z > 10 ? "#B3423A" : "#E9D6B4"),
                SKColor.Parse(z > 10 ? "#CB5A4C" : "#F8EBD0")
            );
            pen.Box(x - 19, x - 8, -9, 15, z + 12, z + 16, Openings.Cream, SKColors.White);
        }
        foreach (float x in (float[])[-50, 0, 50])
            pen.Pole(pen.At(x, -18), pen.At(x, -18, 62), 6);
        pen.Gable(-54, 54, -22, 28, 64, 30, roof, wall, 7, 4, 4);
        DrawShield(pen.Pen, pen.At(0, -34, 74), pen.Line);
        DrawStrawMan(pen, pen.At(74, -26));
    }

    /// <summary>The barracks with a great hall behind them and a second tower.</summary>
    public static void Hall(BuildingPen pen)
    {
        pen.House(-58, 84, 34, 84, 112, 56, "#E3C79A", "#8F3F35", floors: 2, door: null);
        pen.Flag(pen.At(12, 60, 166), SKColor.Parse("#F2CB6B"), 40, 36);
        DrawHall(pen);
        DrawShield(pen.Pen, pen.At(0, -44, 92), pen.Line);
        DrawTower(pen, -106);
        DrawTower(pen, 66);
        // The second tower covers x 66 to 108 and y -34 to 8, which takes in the spot Draw uses
        // for the straw man, so here he stands out in front.
        DrawStrawMan(pen, pen.At(-34, -84));
    }

    public static void Draw(BuildingPen pen)
    {
        // Seven stakes, 9 wide at a step of 10, leave gaps of 1. They stand at the back, y 22 to
        // 30, and so are painted first.
        for (float x = 70; x < 132; x += 10)
        {
            float high = 40 + x * 7 % 5;
            pen.Box(x - 4.5f, x + 4.5f, 22, 30, -4, high, stake);
            pen.Quad(stake.Lit(.3f), 1.2f, true, new(x - 4.5f, 22, high), new(x, 26, high + 11), new(x + 4.5f, 22, high));
        }
        DrawHall(pen);
        DrawShield(pen.Pen, pen.At(0, -44, 92), pen.Line);
        DrawTower(pen, -106);
        DrawStrawMan(pen, pen.At(102, -20));
    }

    /// <summary>
    /// Stone foot, plank wall and roof meet at z 34 and 66. The wall is set back 4 from the foot,
    /// so the two need separate planes; the door lies on the foot's.
    /// </summary>
    private static void DrawHall(BuildingPen pen)
    {
        Wall foot = pen.Front(-40),
            front = pen.Front(-36),
            side = pen.Side(54);
        pen.Box(-58, 58, -40, 44, -4, 34, stone, SKColor.Parse("#D8C6A4"));
        pen.Blocks(foot, -58, 58, -2, 34, stone, 12);
        pen.Blocks(pen.Side(58), -40, 44, -2, 34, stone.Shaded(), 6);
        pen.Box(-54, 54, -36, 40, 34, 66, wall);
        pen.Planks(front, -54, 54, 34, 66, wall, 10);
        foreach (float y in (float[])[-34, 2, 38])
            pen.Beam(side, y, 34, y, 66, 7);
        pen.Window(side, -16, 42, 14, 15, square: true, frame: Openings.Timber);
        pen.Window(side, 20, 42, 14, 15, lit: true, square: true, frame: Openings.Timber);
        // The planks are given as a full rectangle up to z 140, the wall top of 66 plus the rise
        // of 74, so their triangle has to come from the gable that calls back.
        pen.GableToFront(-54, 54, -36, 40, 66, 74, roof, wall, Openings.Timber, 10, 10, 6, 10, () =>
            pen.Planks(front, -54, 54, 66, 140, wall, 10)
        );
        pen.Beam(front, -54, 66, 54, 66, 8);
        foreach (float x in (float[])[-50, -27, 27, 50])
            pen.Beam(front, x, 34, x, 66, 7);
        pen.Door(foot, 0, -4, 50, 54, SKColor.Parse("#83492F"), SKColor.Parse("#E6D2AA"));
        pen.Pen.Fill(Shapes.Angular(new(-2, -4), new(2, -4), new(2, 48), new(-2, 48)).Mapped(foot.Place), pen.Line);
    }

    private static void DrawTower(BuildingPen pen, float left)
    {
        const float Front = -34,
            Side = 42;
        SKColor rim = stone.Lit(.2f);
        pen.Box(left, left + Side, Front, Front + Side, -4, 98, stone);
        pen.Blocks(pen.Front(Front), left, left + Side, 0, 92, stone, 11);
        pen.Blocks(pen.Side(left + Side), Front, Front + Side, 0, 92, stone.Shaded(), 5);
        pen.Hole(pen.Front(Front), left + 21, 44, 8, 22);
        pen.Box(left - 4, left + Side + 4, Front - 4, Front + Side + 4, 96, 110, rim, SKColor.Parse("#8B7368"));
        void Tooth(float x, float y) => pen.Box(left + x - 5, left + x + 5, Front + y - 5, Front + y + 5, 110, 121, rim, stone.Lit(.6f));
        // The back teeth go before the flag, the middle and front ones after it, so the pole rises
        // between them. The middle row has no tooth at x 21, where the pole stands.
        foreach (float x in (float[])[1, 21, 41])
            Tooth(x, 41);
        pen.Flag(pen.At(left + 21, Front + 21, 110), SKColor.Parse("#B3423A"), 62, 34);
        foreach ((float x, float y) in ((float, float)[])[(41, 20), (1, 20), (1, 1), (21, 1), (41, 1)])
            Tooth(x, y);
    }

    private static void DrawShield(Pen pen, Vector2 at, SKColor line)
    {
        foreach (int side in (int[])[-1, 1])
        {
            // Turning comes before moving, so that a sword turns about its own 0,0 and not about
            // the corner of the picture.
            Shape Place(Shape shape) => shape.Turned(side * 52).Moved(at.X, at.Y);
            pen.Line(Place("-4,26! -4,-30! 0,-40! 4,-30! 4,26!"), 4.6f, line, closed: true);
            pen.Fill(Place("-4,26! -4,-30! 0,-40! 4,-30! 4,26!"), SKColor.Parse("#F1ECE0"));
            pen.Line(Place("-10,20! 10,20!"), 8, line);
            pen.Line(Place("-10,20! 10,20!"), 4.4f, Palette.Brass);
        }
        Shape shield = ((Shape)"-14,-14! 0,-17 14,-14! 14,4 0,19! -14,4").Moved(at.X, at.Y);
        pen.Line(shield, 5, line, closed: true);
        pen.Surface(shield, "#B3423A", 5, 2, 0);
        pen.Fill(Shapes.Star(at.X, at.Y - 1, 4, 10, 3.6f), SKColor.Parse("#F6D27A"));
    }

    private static void DrawStrawMan(BuildingPen pen, Vector2 foot)
    {
        SKColor straw = SKColor.Parse("#E0B862");
        // The poles go first, so that the straw body hides their crossing. A line of 4.5 over one
        // of 8 leaves a dark rim of 1.75 on both sides.
        foreach (Shape pole in (Shape[])["0,0! 0,-46!", "-19,-33! 19,-37!"])
        {
            pen.Pen.Line(pole.Moved(foot.X, foot.Y), 8, pen.Line);
            pen.Pen.Line(pole.Moved(foot.X, foot.Y), 4.5f, SKColor.Parse("#8B5E3F"));
        }
        foreach (Shape part in (Shape[])[((Shape)"-9,-41 -11,-27 -8,-15 0,-11 8,-15 11,-27 9,-41 0,-44"), Shapes.Oval(0, -53, 8.5f, 9)])
        {
            pen.Pen.Surface(part.Moved(foot.X, foot.Y), straw, 5, 2, 0);
            pen.Pen.Line(part.Moved(foot.X, foot.Y), 1.6f, pen.Line, closed: true);
        }
    }
}
