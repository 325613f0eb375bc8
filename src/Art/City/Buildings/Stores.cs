/*
 * Paints storehouses and mills through a BuildingPen, one public method per building, each
 * independent of the others. Ground positions are x and y with the front at the lower y, and z is
 * height. Paint order decides what hides what, so bodies come before the doors and windows on
 * them, and goods standing in front come late. DoubleDoor, Hay, Sack and Wheel hold the details
 * that several buildings share or that need layering of their own.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>
/// The storehouses in six grades, from a cupboard that stands in the open to vaults under a hill of stone, and the three mills.
/// </summary>
internal static class Stores
{
    /// <summary>
    /// Kept as text because pen.House takes its colours as strings, as Depot and Warehouse do with
    /// Slate; other calls parse them first.
    /// </summary>
    private const string Plank = "#C98F5E",
        Red = "#B4553F",
        Slate = "#6F7F93";
    private static readonly SKColor stone = SKColor.Parse("#D3C1A2"),
        iron = SKColor.Parse("#6E6A84");

    public static void Cupboard(BuildingPen pen)
    {
        SKColor wood = SKColor.Parse(Plank);
        foreach (float x in (float[])[-20, 20])
            pen.Box(x - 4, x + 4, -14, -6, -3, 6, wood.Shaded());
        pen.Box(-26, 26, -14, 14, 6, 78, wood, wood.Lit(.3f));
        Wall front = pen.Front(-14);
        // The two leaves are 21 wide around -12.5 and 12.5, so they cover 2 to 23 on each side and
        // leave a gap of 4. The brass at 3.5, 3 wide, starts at that inner edge, at 2.
        foreach (float x in (float[])[-12.5f, 12.5f])
        {
            pen.Face(Openings.Square(x, 12, 21, 58).Mapped(front.Place), wood.Lit(.25f), 1.4f, outline: false);
            pen.Face(Openings.Square(x, 44, 14, 20).Mapped(front.Place), wood, 1.2f, outline: false);
        }
        foreach (float x in (float[])[-3.5f, 3.5f])
            pen.Face(Openings.Square(x, 36, 3, 7).Mapped(front.Place), Palette.Brass, 1, outline: false);
        pen.Box(-30, 30, -18, 18, 78, 86, wood.Lit(.2f), wood.Lit(.5f));
        pen.Crate(-6, 0, 9, 88);
        pen.Barrel(44, -16);
    }

    public static void Shed(BuildingPen pen)
    {
        SKColor wood = SKColor.Parse(Plank);
        pen.Box(-42, 42, -28, 28, -4, 52, wood);
        pen.Planks(pen.Front(-28), -42, 42, -2, 52, wood, 9);
        pen.Planks(pen.Side(42), -28, 28, -2, 52, wood.Shaded(), 6);
        DoubleDoor(pen, pen.Front(-28), 0, -3, 42, 42, wood.Shaded(.5f));
        pen.Gable(-42, 42, -28, 28, 52, 34, SKColor.Parse("#8D7A5E"), wood, rows: 4);
        pen.Crate(-56, -34, 10);
        pen.Barrel(54, -38);
    }

    public static void Barn(BuildingPen pen)
    {
        SKColor red = SKColor.Parse(Red);
        pen.Box(-54, 54, -40, 48, -4, 6, HouseParts.Stone, HouseParts.StoneTop);
        pen.Box(-50, 50, -36, 44, 6, 64, red);
        Wall front = pen.Front(-36);
        pen.Planks(pen.Side(50), -36, 44, 6, 64, red.Shaded(), 7);
        foreach (float y in (float[])[-14, 22])
            pen.Window(pen.Side(50), y, 28, 14, 16, square: true);
        // The planks on the gable start at 64, where the wall planks painted next stop, so the two
        // runs meet without a gap.
        pen.GableToFront(-50, 50, -36, 44, 64, 62, SKColor.Parse("#8B7264"), red, Openings.Cream, rows: 5, onGable: () =>
            pen.Planks(front, -50, 50, 64, 130, red, 10)
        );
        pen.Planks(front, -50, 50, 6, 64, red, 10);
        DoubleDoor(pen, front, 0, 6, 50, 46, red.Lit(.15f));
        // At 78 this window lies above the wall top of 64, on the gable, so it has to follow
        // GableToFront or the planks there would cover it.
        pen.Window(front, 0, 78, 20, 20, square: true);
        Hay(pen, -66, -46);
        Hay(pen, -48, -58);
    }

    public static void Depot(BuildingPen pen)
    {
        pen.House(-92, 74, -34, 36, 66, 54, "#E9D2A4", Slate, timber: true, door: null);
        Wall front = pen.Front(-34);
        // The house gets door: null because these three replace its own door. Centres 49 apart and
        // 38 wide leave 11 between doors, and the middle one, -9, is the middle of the house from
        // -92 to 74.
        foreach (float x in (float[])[-58, -9, 40])
            DoubleDoor(pen, front, x, 6, 38, 42, SKColor.Parse(Plank));
        // The platform's top is at 8, which is the base height handed to the crates below. Its y
        // range of -56 to -38 has to keep containing their y of -48.
        pen.Box(-96, 78, -56, -38, -3, 8, HouseParts.Oak, HouseParts.Oak.Lit(.4f));
        foreach ((float x, float size) in ((float, float)[])[(-82, 9), (-34, 10), (62, 9)])
            pen.Crate(x, -48, size, 8);
        pen.Barrel(16, -66);
    }

    public static void Warehouse(BuildingPen pen)
    {
        foreach ((float x, string wall, string roof) in ((float, string, string)[])[(-50, "#E5C898", "#A8553A"), (50, "#F0DDB6", Slate)])
        {
            pen.House(x - 48, x + 46, -38, 44, 92, 58, wall, roof, toFront: true, timber: false, floors: 2, door: null);
            Wall front = pen.Front(-38);
            DoubleDoor(pen, front, x, 4, 44, 42, SKColor.Parse(Plank));
            DoubleDoor(pen, front, x, 58, 26, 28, SKColor.Parse(Plank).Shaded(.4f));
            Vector2 beam = pen.At(x, -48, 128);
            // The beam runs from the wall at y -38 out to -72. The rope drops from near its end,
            // at y -70, down to height 84, and the crate hangs under it from 66.
            pen.Pole(pen.At(x, -38, 128), pen.At(x, -72, 128), 6);
            pen.Pen.Line(Shapes.Angular(pen.At(x, -70, 126), pen.At(x, -70, 84)), 2, pen.Line);
            pen.Crate(x, -70, 8, 66);
        }
        pen.Crate(-98, -58, 12);
        pen.Crate(-70, -66, 10);
        pen.Barrel(100, -62);
    }

    public static void Vaults(BuildingPen pen)
    {
        pen.Box(-112, 112, -52, 52, -4, 70, stone);
        pen.Blocks(pen.Front(-52), -112, 112, 0, 68, stone, 22);
        pen.Blocks(pen.Side(112), -52, 52, 0, 68, stone.Shaded(), 8);
        pen.Box(-118, 118, -58, 58, 70, 80, stone.Lit(.3f), stone.Lit(.55f));
        pen.Box(-64, 64, -34, 40, 80, 122, stone);
        foreach (float x in (float[])[-42, -14, 14, 42])
            pen.Window(pen.Front(-34), x, 90, 13, 20, x is -14 or 42);
        pen.Gable(-64, 64, -34, 40, 122, 44, SKColor.Parse(Slate), stone);
        Wall front = pen.Front(-52);
        foreach (float x in (float[])[-82, 82])
            DoubleDoor(pen, front, x, -3, 38, 48, SKColor.Parse(Plank));
        pen.Face(Openings.Arch(0, -4, 74, 70).Mapped(front.Place), stone.Lit(.5f), 1.6f, outline: false);
        // Taken 2 in front of the wall at -52. From here the round door is laid out in picture
        // units around this point, not in wall coordinates.
        Vector2 middle = pen.At(0, -54, 28);
        pen.Face(Shapes.Oval(middle.X, middle.Y, 26, 28), iron, 2, outline: false);
        pen.Pen.Crescent(Shapes.Oval(middle.X, middle.Y, 26, 28), 3, 4, iron.Lit(.5f));
        // Steps of .785 radians are about 45 degrees, so eight dots close the circle. Their oval
        // of 21 by 23 stays inside the door's 26 by 28.
        for (int i = 0; i < 8; i++)
            pen.Pen.Dot(middle.X + 21 * MathF.Cos(i * .785f), middle.Y + 23 * MathF.Sin(i * .785f), 2, pen.Line);
        // Each line passes through the middle, so three of them at 60 degree steps make six
        // spokes.
        foreach (float turn in (float[])[0, 60, 120])
            pen.Pen.Line(((Shape)"-13,0! 13,0!").Turned(turn).Moved(middle.X, middle.Y), 4, Palette.Brass);
        pen.Face(Shapes.Oval(middle.X, middle.Y, 5), Palette.BrassLight, 1.4f, outline: false);
        pen.Flag(pen.At(-100, -44, 80), SKColor.Parse("#F2CB6B"), 44, 30);
        pen.Flag(pen.At(100, -44, 80), SKColor.Parse("#F2CB6B"), 44, 30);
    }

    public static void Handmill(BuildingPen pen)
    {
        // The back posts at y 20 go first so that the millstones cover them; the front posts at
        // -20 come after the stones, and the roof last, over the post tops.
        foreach (float x in (float[])[-34, 34])
            pen.Pole(pen.At(x, 20), pen.At(x, 20, 58));
        pen.Drum(0, 0, 25, 25, -3, 16, stone, stone.Lit(.4f));
        pen.Drum(0, 0, 22, 22, 16, 28, stone.Lit(.2f), stone.Lit(.6f));
        pen.Pole(pen.At(14, -4, 28), pen.At(14, -4, 48), 4);
        foreach (float x in (float[])[-34, 34])
            pen.Pole(pen.At(x, -20), pen.At(x, -20, 54));
        pen.Gable(-36, 36, -22, 22, 56, 26, SKColor.Parse("#DDB65C"), SKColor.Parse(Plank), 6, 4, 3);
        Sack(pen, pen.At(-44, -34));
        Sack(pen, pen.At(-28, -42));
    }

    public static void Watermill(BuildingPen pen)
    {
        pen.House(-44, 52, -32, 34, 78, 54, "#F0DDB6", "#8A5D4A", timber: true, floors: 2, door: 30);
        Vector2 hub = pen.At(-34, -48, 26);
        Wheel(pen, hub, 42);
        Sack(pen, pen.At(54, -48));
        // The pool is painted after the wheel to hide its lowest paddles. It spans 27 to 49 below
        // the hub, while the paddles reach down to 45.
        Shape pool = Shapes.Oval(hub.X, hub.Y + 38, 54, 11);
        pen.Face(pool, SKColor.Parse("#7FB4B4"), 1.4f);
        foreach (float x in (float[])[-26, 0, 24])
            pen.Pen.Brush(((Shape)"-9,0 0,2 9,0").Moved(hub.X + x, hub.Y + 38 + x / 9), 2, SKColor.Parse("#E4F6F0"));
    }

    public static void Windmill(BuildingPen pen)
    {
        pen.Drum(0, 0, 52, 50, -4, 8, HouseParts.Stone, HouseParts.StoneTop);
        pen.Drum(0, 0, 44, 30, 8, 134, SKColor.Parse("#F4E6C6"), bow: 2);
        // The radius shrinks with height to follow the tapering tower: 42 - 4.6 = 37.4 at height
        // 46 and 33.2 at height 88.
        foreach ((float turn, float z, bool lit) in ((float, float, bool)[])[(120, 46, true), (70, 88, false)])
            WizardTower.Window(pen, 42 - z * .1f, turn, z, 12, 18, lit);
        pen.Door(pen.Front(-45), 12, 6, 20, 34, SKColor.Parse("#83492F"), HouseParts.Oak);
        pen.Cone(0, 0, 40, 130, 186, SKColor.Parse("#B4553F"));
        Vector2 hub = pen.At(0, -40, 134);
        // Each arm is written pointing straight up from 0,0, then turned, then moved to the hub.
        // Moving first would swing it around the picture's origin instead. The turns are 24, 114,
        // 204 and 294 degrees.
        for (int i = 0; i < 4; i++)
        {
            pen.Face(((Shape)"-2.5,0! 2.5,0! 2.5,-84! -2.5,-84!").Turned(i * 90 + 24).Moved(hub.X, hub.Y), HouseParts.Oak, 1.3f);
            Shape sail = ((Shape)"3,-20! 20,-22! 20,-82! 3,-82!").Turned(i * 90 + 24).Moved(hub.X, hub.Y);
            pen.Face(sail, SKColor.Parse("#FFF3D6"), 1.5f);
            for (int k = 0; k < 4; k++)
                pen.Pen.Line(
                    FormattableString.Invariant($"3,{-34 - k * 13}! 20,{-35 - k * 13}!").ToShape().Turned(i * 90 + 24).Moved(hub.X, hub.Y),
                    1.2f,
                    SKColor.Parse("#B58654")
                );
        }
        pen.Face(Shapes.Oval(hub.X, hub.Y, 6), Palette.Brass, 1.6f);
        Sack(pen, pen.At(-56, -34));
        Sack(pen, pen.At(-42, -46));
    }

    /// <summary>
    /// Rests on the conversion from string to Shape. C# does not apply such a conversion to the
    /// target of a method call, so this lets a built string go straight on to Turned and Moved.
    /// </summary>
    private static Shape ToShape(this string text) => text;

    /// <summary>
    /// Layers paddles, rim, spokes and hub, in that order, so the hub hides the crossing of the
    /// spokes. Rim and spokes are drawn wide in the line colour and then narrower in wood, which
    /// leaves a dark edge: (9 - 5.6) / 2 = 1.7 on the rim. The radius must be above 6.
    /// </summary>
    private static void Wheel(BuildingPen pen, Vector2 hub, float radius)
    {
        SKColor wood = SKColor.Parse("#9A6A45");
        // The paddle is moved out to the radius before it is turned, so it travels around the hub;
        // twelve steps of 30 degrees fill the circle.
        for (int i = 0; i < 12; i++)
            pen.Piece(hub, ((Shape)"-7,-3! 7,-3! 6,5! -6,5!").Moved(0, -radius).Turned(i * 30), wood, 1, 1);
        pen.Pen.Line(Shapes.Oval(hub.X, hub.Y, radius - 6), 9, pen.Line);
        pen.Pen.Line(Shapes.Oval(hub.X, hub.Y, radius - 6), 5.6f, wood.Lit(.2f));
        for (int i = 0; i < 4; i++)
        {
            // The invariant format matters because commas separate the numbers: 36.5 written as
            // 36,5 would be read as two. Each line is a full diameter, so four give eight spokes.
            Shape spoke = FormattableString.Invariant($"0,{-radius + 6}! 0,{radius - 6}!").ToShape().Turned(i * 45).Moved(hub.X, hub.Y);
            pen.Pen.Line(spoke, 6, pen.Line);
            pen.Pen.Line(spoke, 3.2f, wood);
        }
        pen.Face(Shapes.Oval(hub.X, hub.Y, 7), Palette.Brass, 1.6f);
    }

    /// <summary>
    /// Takes x as the door's middle and z as its foot, both on the given wall. Each leaf gets two
    /// crossed beams: at width 42 they run from 2 to 19 off the middle. The width must be above 8,
    /// or far would fall inside near.
    /// </summary>
    private static void DoubleDoor(BuildingPen pen, Wall wall, float x, float z, float width, float height, SKColor wood)
    {
        pen.Face(Openings.Square(x, z, width, height).Mapped(wall.Place), wood, 1.5f, outline: false);
        foreach (float side in (float[])[-1, 1])
        {
            float near = x + side * 2,
                far = x + side * (width / 2 - 2);
            pen.Beam(wall, near, z + 3, far, z + height - 3, 3.6f, Openings.Cream);
            pen.Beam(wall, near, z + height - 3, far, z + 3, 3.6f, Openings.Cream);
        }
        pen.Pen.Line(Shapes.Angular(new(x, z), new(x, z + height)).Mapped(wall.Place), 2, pen.Line);
    }

    /// <summary>
    /// The bands lie on the front of the box, so their wall at y - 8 must match its near edge.
    /// </summary>
    private static void Hay(BuildingPen pen, float x, float y)
    {
        pen.Box(x - 13, x + 13, y - 8, y + 8, -2, 17, SKColor.Parse("#DDB65C"), SKColor.Parse("#F2D88A"));
        foreach (float band in (float[])[-5, 5])
            pen.Beam(pen.Front(y - 8), x + band, -2, x + band, 17, 2, SKColor.Parse("#A9713C"));
    }

    /// <summary>
    /// Unlike Hay, this takes a point in the picture, so callers convert with pen.At first. Heights
    /// are negative because y grows downward; the tie joins the two neck corners at -5,-18 and
    /// 5,-18.
    /// </summary>
    private static void Sack(BuildingPen pen, Vector2 at)
    {
        pen.Piece(at, "-11,2 -13,-9 -5,-18! -8,-25! 8,-25! 5,-18! 13,-9 11,2 0,5", "#E3CFA4", 4, 2);
        pen.Pen.Line(Shapes.Angular(at + new Vector2(-5, -18), at + new Vector2(5, -18)), 2.4f, SKColor.Parse("#B3423A"));
    }
}
