/*
 * Paints the houses of four peoples, one whole picture for each public method. The private helpers
 * serve one people each: Book the wise, Mushroom the tree houses, Yurt and Campfire the nomads,
 * and the rest the houses of the damned. Helpers that take a Vector2 work in the flat picture,
 * where y grows downwards, while x, y and z are building measures with smaller y nearer the
 * viewer. Nothing is sorted here, so the calls must go from back to front wherever parts overlap.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City.Buildings;

/// <summary>
/// The houses in which heroes live: the wise among books, the feat in trees, the nomads in tents, the damned below stones. The champions
/// live in the barracks, which are drawn elsewhere.
/// </summary>
internal static class Peoples
{
    private const string Blue = "#3B6FB5",
        Marble = "#EDE4D2",
        Sand = "#E8C384";
    private static readonly Tone leaves = new("#7FA84A", "#55803A", "#C3D877", "#3F5A30");
    private static readonly SKColor bark = SKColor.Parse("#9A7250"),
        grave = SKColor.Parse("#A093B0"),
        glow = SKColor.Parse("#B78CFF");

    public static void ReadingRoom(BuildingPen pen)
    {
        pen.House(-40, 44, -28, 30, 52, 46, Marble, Blue, door: 22);
        // The tower spans x -71 to -21 and so stands across the left end of the house, which
        // starts at -40; it has to come after it.
        pen.Drum(-46, -14, 25, 24, -4, 74, SKColor.Parse(Marble));
        foreach (float turn in (float[])[128, 70])
            WizardTower.Window(pen, 25, turn, 34, 10, 22, turn < 90);
        pen.Cone(-46, -14, 33, 72, 126, SKColor.Parse(Blue));
        Book(pen, pen.At(54, -40, 4), 1);
    }

    public static void Library(BuildingPen pen)
    {
        // Each step is 4 narrower at both ends and starts 6 further back, while the rear stays at
        // y 44. The tops lie at z 1, 6 and 11, and 11 is the floor for wall, door and columns.
        for (int i = 0; i < 3; i++)
            pen.Box(-86 + i * 4, 86 - i * 4, -62 + i * 6, 44, i * 5 - 4, i * 5 + 1, HouseParts.Stone, HouseParts.StoneTop, 1);
        pen.Box(-68, 68, -32, 38, 11, 84, SKColor.Parse(Marble));
        foreach (float y in (float[])[-14, 18])
            pen.Window(pen.Side(68), y, 34, 12, 30, y > 0);
        pen.Door(pen.Front(-32), 0, 11, 24, 44, SKColor.Parse("#7C4B30"), HouseParts.StoneTop);
        // Six columns, 24.8 apart, run evenly from x -62 to 62. They stand at y -44, before the
        // wall at -32, and so are painted after the door.
        for (int i = 0; i < 6; i++)
            pen.Drum(-62 + i * 24.8f, -44, 6, 5, 11, 82, SKColor.Parse("#F6EEDD"));
        pen.Box(-74, 74, -54, 44, 82, 92, SKColor.Parse("#F6EEDD"), SKColor.Parse("#D9CBB4"));
        pen.Quad(SKColor.Parse("#F6EEDD"), 1.4f, true, new(-74, -54, 92), new(74, -54, 92), new(0, -54, 122));
        Book(pen, pen.At(0, -56, 98), .8f);
        pen.Drum(0, 4, 37, 36, 92, 116, SKColor.Parse(Marble));
        Vector2 top = pen.Dome(0, 4, 38, 116, 46, SKColor.Parse("#4A7FC4"));
        pen.Pen.Fill(Shapes.Star(top.X, top.Y - 8, 4, 13, 4), Palette.BrassLight);
    }

    public static void Stump(BuildingPen pen)
    {
        Vector2 top = pen.At(0, 0, 58);
        // The roots go before the trunk, which covers their inner parts. Their shape is about one
        // unit to either side, so wide is the half width.
        foreach ((float x, float wide) in ((float, float)[])[(-44, 22), (40, 24), (-8, 26)])
            pen.Piece(pen.At(x, -14), ((Shape)"-1,.3 -.7,-.5 0,-1 .7,-.5 1,.3! 0,.5").Scaled(wide), bark);
        pen.Drum(0, 0, 46, 38, -3, 58, bark, SKColor.Parse("#E7C58E"), bow: 4);
        // Year rings as shares of the top radius of 38, flattened by Slant to lie on the cut face.
        foreach (float share in (float[])[.72f, .44f, .18f])
            pen.Pen.Line(Shapes.Oval(top.X, top.Y, 38 * share, 38 * share * BuildingPen.Slant), 1.5f, bark);
        foreach (float turn in (float[])[150, 118, 60, 34])
            pen.Pen.Brush(
                Shapes.Through(
                    pen.Round(0, 0, 44).Place(new(turn, 2)),
                    pen.Round(0, 0, 39).Place(new(turn + 3, 30)),
                    pen.Round(0, 0, 38).Place(new(turn, 50))
                ),
                2.4f,
                bark.Shaded(1.3f)
            );
        pen.Door(pen.Front(-40), 6, 0, 20, 32, SKColor.Parse("#6E8F45"), SKColor.Parse("#C79A66"));
        WizardTower.Window(pen, 41, 134, 26, 11, 14, true);
        pen.Crown(top, leaves, (34, -8, 13), (44, 0, 9));
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-54, -22, 1), (-44, -34, .7f), (50, -34, .9f)])
            Mushroom(pen, pen.At(x, y), size);
    }

    public static void HollowTree(BuildingPen pen)
    {
        Vector2 foot = pen.At(0, 0);
        // The leaves come in two lots: these lie behind the trunk, and a second lot painted after
        // it hides the ends of the branches.
        pen.Crown(foot, leaves, (-62, -122, 40), (62, -126, 40), (-6, -168, 48));
        pen.Piece(
            foot,
            "-52,14! -34,-4 -26,-50 -30,-92 -54,-122! -34,-122 -10,-100 -2,-132! 14,-132! 16,-100 40,-120! 54,-112! 30,-84 26,-44 36,-2 56,12! 20,8 0,16 -20,8",
            bark,
            12,
            4
        );
        foreach (float x in (float[])[-16, 14])
            pen.Pen.Brush(
                Shapes.Through(foot + new Vector2(x, 0), foot + new Vector2(x * .8f, -46), foot + new Vector2(x * 1.1f, -90)),
                3,
                bark.Shaded(1.2f)
            );
        // The trunk is a flat shape with no front plane, so this makes one for Door and Window: it
        // measures from the foot and turns y round, as height grows upwards and picture y
        // downwards.
        Wall face = new(at => foot + new Vector2(at.X, -at.Y), false);
        pen.Door(face, 0, -6, 22, 38, SKColor.Parse("#6E8F45"), SKColor.Parse("#C79A66"));
        pen.Window(face, -9, 54, 12, 16, lit: true, frame: SKColor.Parse("#C79A66"));
        pen.Window(face, 12, 78, 10, 13, lit: true, frame: SKColor.Parse("#C79A66"));
        pen.Crown(foot, leaves, (-30, -132, 30), (34, -140, 32), (-84, -108, 24), (84, -110, 22), (2, -146, 22));
        foreach ((float x, float drop) in ((float, float)[])[(-56, 22), (52, 30)])
        {
            // The lantern hangs drop below a branch at -104: a drop of 22 puts the end of its cord
            // at -82. The glow is painted before the lamp, so it doesn't wash over it.
            Vector2 at = foot + new Vector2(x, -104 + drop);
            pen.Pen.Line(Shapes.Angular(at - new Vector2(0, drop), at), 1.6f, pen.Line);
            pen.Pen.Glow(at.X, at.Y + 5, 20, 20, SKColor.Parse("#FFD878"), .6f);
            pen.Face(Shapes.Oval(at.X, at.Y + 5, 5, 6), Openings.Glow, 1.5f);
        }
        foreach ((float x, float size) in ((float, float)[])[(-56, 1.1f), (-44, .7f), (54, .9f)])
            Mushroom(pen, foot + new Vector2(x, 16), size);
    }

    public static void Tent(BuildingPen pen)
    {
        Yurt(pen, 0, 0, 46, 88, "#D9683F", Sand);
        pen.Crate(54, -34, 9);
        Campfire(pen, pen.At(-48, -46));
    }

    public static void LargeTent(BuildingPen pen)
    {
        // The small yurt stands further back, at y 24, and has to be painted before the large one
        // that overlaps it.
        Yurt(pen, 50, 24, 34, 70, "#4F8A80", Sand);
        Yurt(pen, -14, 0, 62, 122, "#D9683F", Sand);
        pen.Crate(62, -44, 10);
        Campfire(pen, pen.At(-64, -64));
    }

    public static void Camp(BuildingPen pen)
    {
        // The yurts follow their depth: the two at y 40, the great one at 0, and the one at -36 in
        // front.
        Yurt(pen, -66, 40, 38, 80, "#4F8A80", Sand);
        Yurt(pen, 66, 40, 40, 82, "#7C5A86", Sand);
        Yurt(pen, 0, 0, 68, 138, "#D9683F", "#F1D49A");
        Yurt(pen, 92, -36, 30, 60, "#C9973E", Sand);
        Campfire(pen, pen.At(-74, -56));
        foreach (float x in (float[])[-104, 34])
            pen.Flag(pen.At(x, -66), Palette.Nomads, 62, 34);
    }

    public static void Mound(BuildingPen pen)
    {
        Vector2 foot = pen.At(0, 0);
        // The hill is a flat shape, so gate and stones are set by picture offsets; adding to y
        // brings them down the slope and nearer to the viewer.
        pen.Piece(foot, "-74,14! -52,-20 -18,-44 18,-46 54,-20 76,16! 0,28", "#8E8F5C", 14, 5);
        Gateway(pen, foot + new Vector2(0, 18), 1);
        foreach ((float x, float y, float lean) in ((float, float, float)[])[(-56, 16, -7), (54, 20, 6), (28, -42, 4)])
            Gravestone(pen, foot + new Vector2(x, y), lean);
    }

    public static void Tomb(BuildingPen pen)
    {
        pen.Box(-62, 62, -50, 44, -4, 9, grave, grave.Lit(.35f));
        pen.Box(-48, 48, -34, 36, 9, 72, grave);
        pen.Blocks(pen.Front(-34), -48, 48, 10, 70, grave, 10);
        foreach (float x in (float[])[-42, -22, 22, 42])
            pen.Drum(x, -40, 6, 5, 9, 70, grave.Lit(.35f));
        Glowing(pen, pen.Front(-34), 0, 9, 26, 42);
        // The roof reaches forward to y -46, past the columns at -40, and is painted after them so
        // that it rests over their tops.
        pen.GableToFront(-54, 54, -46, 38, 72, 40, SKColor.Parse("#6E4A9E"), grave, grave.Lit(.3f), rows: 4);
        Eye(pen, pen.At(0, -56, 84), .8f);
        foreach (float x in (float[])[-74, 74])
            Gravestone(pen, pen.At(x, -44), x / 14);
    }

    public static void Pyramid(BuildingPen pen)
    {
        const int Steps = 6;
        for (int i = 0; i < Steps; i++)
        {
            // Six tiers of 21 shrink by 15 on all sides, from a half width of 98 down to 23. The
            // last ends at z 122, where the temple starts, so a change of Steps or of the height
            // moves that floor.
            float half = 98 - i * 15,
                low = i * 21 - 4;
            pen.Box(-half, half, -half, half, low, low + 21, grave.Shaded(i % 2 * .25f), grave.Lit(.4f));
            pen.Blocks(pen.Front(-half), -half, half, low, low + 21, grave, 9 - i);
        }
        // Each stair is 14 deep but begins only 11 behind the one before, so they overlap by 3 and
        // leave no gap in depth.
        for (int i = 0; i < 8; i++)
            pen.Box(-15, 15, -112 + i * 11, -98 + i * 11, i * 12 - 4, i * 12 + 6, grave.Lit(.25f), grave.Lit(.6f), 1);
        pen.Box(-18, 18, -18, 18, 122, 146, grave.Lit(.2f));
        Glowing(pen, pen.Front(-18), 0, 123, 14, 19);
        pen.Spire(-20, 20, -20, 20, 146, 182, SKColor.Parse("#6E4A9E"), 3);
        Eye(pen, pen.At(0, -44, 94), 1);
        foreach (float x in (float[])[-78, 78])
            Brazier(pen, pen.At(x, -104));
    }

    private static void Book(BuildingPen pen, Vector2 at, float size)
    {
        pen.Piece(at, ((Shape)"-22,-16! 0,-10! 22,-16! 22,8! 0,14! -22,8!").Scaled(size), Blue, 2, 1);
        pen.Piece(at, ((Shape)"-19,-19! -8,-19 0,-13! 0,10! -9,4 -19,5!").Scaled(size), "#FFF6DC", 2, 0);
        pen.Piece(at, ((Shape)"19,-19! 8,-19 0,-13! 0,10! 9,4 19,5!").Scaled(size), "#F3E2BC", 2, 0);
    }

    private static void Mushroom(BuildingPen pen, Vector2 at, float size)
    {
        pen.Piece(at, ((Shape)"-3,0! -2,-9 2,-9 3,0!").Scaled(size), "#F4E6C6", 1, 0);
        pen.Piece(at, ((Shape)"-10,-8! -7,-16 0,-19 7,-16 10,-8! 0,-6").Scaled(size), "#C8473C", 3, 1);
        // The dots don't pass through Scaled, so their offsets and their radius are multiplied by
        // size here.
        foreach ((float x, float y) in ((float, float)[])[(-4, -13), (3, -15), (5, -10)])
            pen.Pen.Dot(at.X + x * size, at.Y + y * size, 1.6f * size, Openings.Cream);
    }

    /// <summary>
    /// Everything is sized from radius and high. The wall ends at .36 of the height, while the
    /// wider roof starts at .34 and covers its upper edge: a height of 88 gives 31.7 and 29.9.
    /// </summary>
    private static void Yurt(BuildingPen pen, float x, float y, float radius, float high, string roof, string wall)
    {
        SKColor cloth = SKColor.Parse(wall);
        pen.Drum(x, y, radius, radius * .97f, -3, high * .36f, cloth);
        Wall round = pen.Round(x, y, radius);
        // Nineteen points, 10 degrees apart, take the belt from 0 to 180, the half that faces the
        // viewer.
        Shape belt = Shapes.Angular([.. Enumerable.Range(0, 19).Select(i => round.Place(new(i * 10, high * .24f)))]);
        pen.Pen.Line(belt, 5, SKColor.Parse(roof));
        Vector2 door = round.Place(new(86, -2));
        // The opening is drawn for a radius of 46, so that yurt gets it at scale 1 and one of 68
        // at about 1.48. The flap uses the same scale and has to, or it would part from the
        // opening.
        pen.Face(((Shape)"-11,0! -2,-30! 3,-30! 13,0!").Scaled(radius / 46).Moved(door.X, door.Y), Openings.Dark, 1.5f, outline: false);
        pen.Face(
            ((Shape)"-13,1! -2,-31! -5,-12 -9,1!").Scaled(radius / 46).Moved(door.X, door.Y),
            SKColor.Parse(roof).Lit(.3f),
            1.3f,
            outline: false
        );
        Vector2 tip = pen.Cone(x, y, radius * 1.12f, high * .34f, high, SKColor.Parse(roof), rows: 0);
        // i is 1, 3 and 5, giving three pale stripes that start at 150, 90 and 30 degrees and are
        // 14 wide. Their radius of 1.06 stays inside the roof's 1.12, so they end short of the
        // eave.
        for (int i = 1; i < 6; i += 2)
            pen.Pen.Fill(
                Shapes.Angular(
                    tip,
                    pen.Round(x, y, radius * 1.06f).Place(new(180 - i * 30, high * .34f)),
                    pen.Round(x, y, radius * 1.06f).Place(new(166 - i * 30, high * .34f))
                ),
                Openings.Cream,
                .8f
            );
        pen.Flag(tip + new Vector2(0, 4), SKColor.Parse("#F2CB6B"), 22, 20);
    }

    private static void Campfire(BuildingPen pen, Vector2 at)
    {
        foreach (int way in (int[])[-1, 1])
            pen.Piece(at, ((Shape)"-13,0! 11,-7! 13,-3! -11,4!").Scaled(way, 1), "#8A5B3C", 1, 1);
        pen.Pen.Placed(at.X, at.Y - 12, () => Icons.ElementIcons.Fire(pen.Pen), .6f);
        pen.Smoke(at - new Vector2(0, 24));
    }

    private static void Gateway(BuildingPen pen, Vector2 at, float size)
    {
        pen.Piece(at, ((Shape)"-24,4! -22,-38! 22,-38! 24,4!").Scaled(size), grave, 5, 2);
        pen.Piece(at, ((Shape)"-28,-36! -26,-46! 26,-46! 28,-36!").Scaled(size), grave.Lit(.3f), 2, 1);
        // The flat wall measures up from the picture point at. The opening is scaled by size here,
        // since Glowing knows nothing of it.
        Glowing(pen, new(place => at + new Vector2(place.X, -place.Y), false), 0, -3, 22 * size, 34 * size);
    }

    private static void Glowing(BuildingPen pen, Wall wall, float x, float z, float width, float height)
    {
        Shape hole = Openings.Arch(x, z, width, height).Mapped(wall.Place);
        // The light is as broad as the whole opening and centred 4 above its foot, so it would
        // spill over the sides; it is painted through the callback to stay within the arch.
        pen.Face(hole, SKColor.Parse("#2C1D48"), 1.5f, outline: false, () =>
        {
            Vector2 foot = wall.Place(new(x, z + 4));
            pen.Pen.Glow(foot.X, foot.Y, width, height * .8f, glow, .95f);
        });
    }

    private static void Eye(BuildingPen pen, Vector2 at, float size)
    {
        pen.Face(((Shape)"-18,0! 0,-11 18,0! 0,11").Scaled(size).Moved(at.X, at.Y), Openings.Cream, 1.6f, outline: false);
        pen.Face(Shapes.Oval(at.X, at.Y, 7 * size), SKColor.Parse("#7A4FC0"), 1.2f, outline: false);
        pen.Pen.Dot(at.X, at.Y, 3 * size, pen.Line);
    }

    private static void Gravestone(BuildingPen pen, Vector2 at, float lean) =>
        pen.Piece(at, ((Shape)"-8,2! -8,-16 0,-24 8,-16 8,2!").Turned(lean), grave.Lit(.25f), 3, 2);

    private static void Brazier(BuildingPen pen, Vector2 at)
    {
        pen.Piece(at, "-5,2! -3,-20! 3,-20! 5,2!", grave, 2, 1);
        pen.Pen.Placed(at.X, at.Y - 32, () => Icons.ElementIcons.Fire(pen.Pen), .6f);
        // The bowl comes last and covers the lower end of the flame.
        pen.Piece(at, "-12,-28! 12,-28! 7,-18 -7,-18", "#6E5A80", 2, 1);
    }
}
