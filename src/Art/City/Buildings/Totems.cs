/*
 * Paints elemental totems, most of them on a round plate from Ring, which returns the plate's
 * middle as a picture point. Later pieces are offsets from that point, with negative y going up.
 * Pieces are painted from back to front, since later ones cover earlier ones, and many totems set
 * an element's icon among them. Breath adds wind to the harp, and the two shared tones colour
 * stone and foliage.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.City.Buildings;

/// <summary>
/// The totems of the four elements, each in three grades. The second grade of fire, water and earth is drawn with the monuments.
/// </summary>
internal static class Totems
{
    /// <summary>
    /// Shared by several totems, so a change to rock shows in Bonfire, Waterfall, Stone,
    /// StoneCircle and Grove alike, and leaves in both Waterfall and Grove.
    /// </summary>
    private static readonly Tone rock = new(SKColor.Parse("#B3A18E"), SKColor.Parse("#86717C"), SKColor.Parse("#DCCDB4"), Palette.Ink),
        leaves = new(Palette.Earth, SKColor.Parse("#5F8438"), SKColor.Parse("#C6DC7A"), SKColor.Parse("#3F5A30"));

    public static void Bonfire(BuildingPen pen)
    {
        Vector2 top = Ring(pen, 44, Palette.Fire);
        // One log, mirrored by a scale of -1, gives the crossing pair.
        foreach (int way in (int[])[-1, 1])
            pen.Piece(top, ((Shape)"-30,2! 24,-20! 28,-12! -26,12!").Scaled(way, 1), "#8A5B3C", 3, 2);
        pen.Pen.Glow(top.X, top.Y - 36, 70, 70, Palette.Fire, .4f);
        pen.Pen.Placed(top.X, top.Y - 46, () => ElementIcons.Fire(pen.Pen), 2.3f);
        // The stones come after the flame so that they hide its foot.
        foreach ((float x, float y) in ((float, float)[])[(-26, 10), (0, 16), (26, 10)])
            pen.Piece(top, Shapes.Oval(x, y, 10, 7), rock, 3, 2);
    }

    public static void Beacon(BuildingPen pen)
    {
        pen.Drum(0, 0, 46, 44, -4, 8, HouseParts.Stone, HouseParts.StoneTop);
        pen.Drum(0, 0, 33, 24, 8, 112, SKColor.Parse("#C98F74"), bow: 2);
        // The radius falls with height to keep the windows on the narrowing tower: 31 - 2.72 =
        // 28.28 at 34, and 25.4 at 70.
        foreach ((float turn, float z) in ((float, float)[])[(120, 34), (64, 70)])
            WizardTower.Window(pen, 31 - z * .08f, turn, z, 10, 18, true);
        pen.Drum(0, 0, 28, 42, 110, 124, Palette.Fire.Shaded(.6f), SKColor.Parse("#5A3A44"));
        Vector2 top = pen.At(0, 0, 124);
        pen.Pen.Glow(top.X, top.Y - 30, 100, 100, Palette.Fire, .5f);
        pen.Pen.Placed(top.X, top.Y - 40, () => ElementIcons.Fire(pen.Pen), 2.7f);
        // The turns are 18, 54, 90, 126 and 162, spread evenly about 90 on the near half of the
        // rim. Painted after the flame, the prongs stand in front of it.
        for (int i = 0; i < 5; i++)
            pen.Piece(pen.Round(0, 0, 41).Place(new(18 + i * 36, 122)), "-4,3! -5,-16! 0,-22! 5,-16! 4,3!", "#B4583C", 2, 1);
    }

    public static void Trough(BuildingPen pen)
    {
        // The water is only the colour of the box's top, so its surface is at height 20. The
        // stream below ends at that same height.
        pen.Box(-32, 32, -14, 14, -3, 20, HouseParts.Oak, Palette.Water);
        pen.Pen.Line(Shapes.Angular(pen.At(-24, -4, 20), pen.At(12, -4, 20)), 2.4f, SKColor.Parse("#BFE0FA"));
        foreach (float x in (float[])[-24, 24])
            pen.Box(x - 4, x + 4, -17, 17, -3, 24, HouseParts.Oak.Shaded(.4f), HouseParts.Oak.Lit(.3f));
        pen.Pole(pen.At(8, 22), pen.At(8, 22, 56), 7);
        Vector2 spout = pen.At(8, 14, 50);
        pen.Pole(spout + new Vector2(2, -4), spout + new Vector2(-13, 5), 5);
        // Starts one unit under the spout's outer end at -13,5, so the two must be moved together.
        pen.Pen.Line(Shapes.Through(spout + new Vector2(-13, 6), spout + new Vector2(-17, 16), pen.At(-2, 0, 20)), 4, Palette.Water);
        pen.Pen.Placed(spout.X + 2, spout.Y - 20, () => ElementIcons.Water(pen.Pen), .62f);
    }

    public static void Waterfall(BuildingPen pen)
    {
        Vector2 foot = Ring(pen, 62, Palette.Water);
        pen.Face(Shapes.Oval(foot.X, foot.Y + 4, 52, 21), Palette.Water, 1.6f, outline: false);
        pen.Piece(foot, "-50,2! -46,-50 -34,-92! -10,-118 18,-112! 40,-78 50,-36 48,4! 0,-6", rock, 12, 4);
        Shape fall = "-16,-106! 12,-108! 16,-60 20,6! -22,6! -18,-60";
        pen.Piece(foot, fall, new(Palette.Water, SKColor.Parse("#2259A8"), SKColor.Parse("#BFE0FA"), Palette.Ink), 4, 2);
        // The strokes fan out as the fall widens: the one at -10 passes -11 and ends at -13.
        foreach (float x in (float[])[-10, 1, 11])
            pen.Pen.Brush(
                Shapes.Through(foot + new Vector2(x, -102), foot + new Vector2(x * 1.1f, -50), foot + new Vector2(x * 1.3f, 2)),
                3.4f,
                SKColor.Parse("#D8EEFC")
            );
        // The foam sits 8 below the foot to hide the lower edge of the fall, which ends at 6.
        foreach ((float x, float size) in ((float, float)[])[(-20, 8), (-6, 10), (9, 9), (21, 7)])
            pen.Pen.Dot(foot.X + x, foot.Y + 8, size, SKColor.Parse("#F2FBFF"), size * .7f);
        pen.Crown(foot, leaves, (-40, -84, 14), (36, -86, 15), (-52, -8, 13), (54, -6, 12));
    }

    public static void Stone(BuildingPen pen)
    {
        Vector2 foot = pen.At(0, 0);
        pen.Piece(foot, "-24,6! -22,-34 -10,-58! 8,-60 22,-38 26,6! 0,12", rock, 8, 3);
        pen.Pen.Placed(foot.X, foot.Y - 24, () => ElementIcons.Earth(pen.Pen), .74f);
        pen.Bush(-24, -22, 10);
        pen.Bush(30, -14, 9, "#84A458");
    }

    public static void StoneCircle(BuildingPen pen)
    {
        Vector2 foot = Ring(pen, 56, Palette.Earth);
        // Builds the stone with its foot at the origin and leans it before Piece puts it in place,
        // so it tilts about its foot. The x and y are offsets in the picture, where a greater y is
        // nearer.
        void Menhir(float x, float y, float high, float lean) =>
            pen.Piece(
                foot + new Vector2(x, y),
                new Shape(
                    new Knot(new(-9, 3), true),
                    new(new(-8, -high * .7f)),
                    new(new(-2, -high), true),
                    new(new(7, -high * .8f)),
                    new(new(9, 3), true)
                ).Turned(lean),
                rock,
                4,
                2
            );
        Menhir(-22, -14, 62, -3);
        Menhir(22, -14, 62, 3);
        // The back pair stands at -14 and is 62 high, so its tops reach -76. The lintel covers
        // about -82 to -68 and therefore has to follow them.
        pen.Piece(foot + new Vector2(0, -72), "-36,4! -34,-9! 35,-10! 36,3!", rock, 3, 2);
        Menhir(-46, 0, 46, -5);
        Menhir(46, 0, 44, 6);
        pen.Pen.Glow(foot.X, foot.Y - 18, 30, 30, Palette.Earth, .7f);
        pen.Pen.Placed(foot.X, foot.Y - 16, () => ElementIcons.Earth(pen.Pen), .9f);
        // The front pair comes after the icon, so that the circle closes around it.
        Menhir(-26, 16, 30, -8);
        Menhir(28, 16, 28, 7);
    }

    public static void Grove(BuildingPen pen)
    {
        Vector2 foot = Ring(pen, 66, Palette.Earth);
        // The trunk is resized by Scaled, but the crown takes loose numbers, so each is multiplied
        // by size. At 1.3 the top cluster sits at -109.2.
        void Tree(float x, float y, float size)
        {
            Vector2 root = foot + new Vector2(x, y);
            pen.Piece(root, ((Shape)"-9,4! -5,-22 -7,-50! 7,-50! 5,-22 10,4!").Scaled(size), "#8B5E3F", 4, 2);
            pen.Crown(root, leaves, (-20 * size, -60 * size, 22 * size), (22 * size, -62 * size, 21 * size), (0, -84 * size, 26 * size));
        }
        Tree(-34, -12, .95f);
        Tree(36, -12, .95f);
        Tree(0, -4, 1.3f);
        foreach ((float x, float y, float high) in ((float, float, float)[])[(-46, 14, 30), (46, 14, 28), (-20, 20, 22), (22, 20, 24)])
            pen.Piece(
                foot + new Vector2(x, y),
                new Shape(
                    new Knot(new(-8, 3), true),
                    new(new(-7, -high * .7f)),
                    new(new(0, -high)),
                    new(new(7, -high * .6f)),
                    new(new(8, 3), true)
                ),
                rock,
                3,
                2
            );
        pen.Pen.Placed(foot.X, foot.Y - 28, () => ElementIcons.Earth(pen.Pen), .8f);
    }

    public static void Weathercock(BuildingPen pen)
    {
        pen.Drum(0, 0, 20, 19, -3, 9, HouseParts.Stone, HouseParts.StoneTop);
        Vector2 top = pen.At(0, 0, 92);
        pen.Pole(pen.At(0, 0, 8), top, 6);
        // The arm lies 20 below the top, and the arrowhead runs from 14 to 26 below it, so its
        // middle meets the arm's left end.
        pen.Pole(top + new Vector2(-26, 20), top + new Vector2(26, 20), 4, "#D9A441");
        pen.Piece(top, "-26,14! -38,20! -26,26!", Palette.Air, 1, 1);
        pen.Piece(
            top + new Vector2(0, 4),
            "-24,-8 -22,-24 -14,-16 -4,-10 6,-14 10,-26 16,-30! 20,-24! 26,-20! 19,-16 14,0 2,6 -12,2",
            Palette.BrassLight,
            4,
            2
        );
        pen.Piece(top + new Vector2(0, 4), "10,-27! 12,-36 16,-31 20,-35 19,-27!", "#D8513E", 1, 0);
    }

    public static void WindHarp(BuildingPen pen)
    {
        Vector2 foot = Ring(pen, 44, Palette.Air);
        Tone wood = SKColor.Parse("#F1EBDD");
        // Feet step by 8 and tops drop by 7, following the sloping neck: the first string ends at
        // -96 and the last at -54. The frame is painted afterwards, over them.
        for (int i = 0; i < 7; i++)
            pen.Pen.Line(
                Shapes.Angular(foot + new Vector2(-24 + i * 8, -4), foot + new Vector2(-20 + i * 8, -96 + i * 7)),
                1.8f,
                SKColor.Parse("#5E9AB8")
            );
        pen.Piece(foot, "-34,6! -34,-104 -22,-114 -8,-100 12,-84 30,-66! 38,-70 36,-56 14,-70 -10,-86 -24,-96 -24,6!", wood, 5, 3);
        pen.Piece(foot, "28,-62! 36,-62! 38,4! 26,4!", wood, 3, 2);
        pen.Piece(foot, "-38,2! 42,2! 42,12! -38,12!", wood, 3, 2);
        Breath(pen, foot + new Vector2(-4, -46), 44);
    }

    public static void EyeOfTheStorm(BuildingPen pen)
    {
        Vector2 foot = Ring(pen, 58, Palette.Air);
        foreach ((float x, float lean) in ((float, float)[])[(-44, 10), (44, -10)])
            pen.Piece(foot + new Vector2(x, 0), ((Shape)"-8,4! -7,-60 0,-76! 7,-60 8,4!").Turned(lean), "#F1EBDD", 4, 2);
        Vector2 eye = foot - new Vector2(0, 84);
        pen.Pen.Glow(eye.X, eye.Y, 90, 90, Palette.Air, .7f);
        (float Size, string Colour)[] rings = [(50, "#84B6D2"), (38, "#BFE3F2"), (25, "#6FA4C6")];
        // The rings run from largest to smallest, since each is filled and would hide a smaller
        // one painted before it. The size also serves as the tilt in degrees, so changing it turns
        // the ring too.
        foreach ((float size, string colour) in rings)
            pen.Face(Shapes.Oval(0, 0, size, size * .84f).Turned(size).Moved(eye.X, eye.Y), SKColor.Parse(colour), 2);
        // Seven steps of 51 degrees reach 306, which leaves 54 before the first again. The swirls
        // begin 12 from the middle, where the eye painted afterwards covers their ends.
        for (int i = 0; i < 7; i++)
        {
            Shape swirl = ((Shape)"12,0 26,10 44,8 58,-6").Turned(i * 51).Moved(eye.X, eye.Y);
            pen.Pen.Brush(swirl, 10, pen.Line, .5f, .1f);
            pen.Pen.Brush(swirl, 7, SKColor.Parse("#F2FBFF"), .5f, .05f);
        }
        pen.Face(Shapes.Oval(eye.X, eye.Y, 12), SKColor.Parse("#3D6E9C"), 2, outline: false);
        pen.Pen.Dot(eye.X - 4, eye.Y - 4, 4, SKColors.White);
    }

    /// <summary>
    /// Only the last point of a stream uses long_: at length 44 the middle one ends at 52.8 and the
    /// lowest at 36.96. A long_ below about .58 would put the end before the third point, at .7 of
    /// the length.
    /// </summary>
    private static void Breath(BuildingPen pen, Vector2 at, float length)
    {
        foreach ((float y, float long_) in ((float, float)[])[(-16, .8f), (0, 1), (16, .7f)])
        {
            Shape stream = Shapes.Through(
                at + new Vector2(0, y + 4),
                at + new Vector2(length * .35f, y - 5),
                at + new Vector2(length * .7f, y + 4),
                at + new Vector2(length * 1.2f * long_, y - 4)
            );
            pen.Pen.Brush(stream, 11, pen.Line, .4f, .1f);
            pen.Pen.Brush(stream, 7.4f, SKColor.Parse("#E4F6FC"), .4f, .05f);
        }
    }

    /// <summary>A round plate with the element's colour. Gives its middle.</summary>
    private static Vector2 Ring(BuildingPen pen, float radius, SKColor colour)
    {
        pen.Drum(0, 0, radius, radius - 1, -4, 7, HouseParts.Stone, HouseParts.StoneTop);
        Vector2 middle = pen.At(0, 0, 7);
        // The height is flattened by Slant so that the circle lies on the plate, whose top is at
        // 7. The radius must be above 7 for the line to have any size.
        Shape line = Shapes.Oval(middle.X, middle.Y, radius - 7, (radius - 7) * BuildingPen.Slant);
        pen.Pen.Line(line, 5, pen.Line);
        pen.Pen.Line(line, 3, colour);
        return middle;
    }
}
