/*
 * Paints overgrown remains with a BuildingPen, one public method for each kind of building. Heal,
 * Tavern, Mage and Store go through Walls, which draws a broken house and calls back for the
 * object left lying before it; the others compose their own shapes, and Colliseum builds its ring
 * from Arcade pieces. Later shapes cover earlier ones, so the order of calls is the depth order:
 * what stands further back, at the larger y, comes first, and Grass comes last to hide the foot of
 * the ruin. Irregular edges and grass take their numbers from pen.Chance in call order, so an
 * added draw shifts the ones after it.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.City.Buildings;

/// <summary>
/// The ruins on a building ground before the player builds there. Grass has moved in, and one thing still tells whose house it was.
/// </summary>
internal static class Ruins
{
    private static readonly SKColor beam = SKColor.Parse("#7D6257");

    /// <summary>
    /// Board draws around the origin, so Placed has to move the pen to the point given by Walls
    /// first, and tilts the board by 18 degrees on the way.
    /// </summary>
    public static void Heal(BuildingPen pen) =>
        Walls(pen, 44, 28, 44, "#DCCFB8", at => pen.Pen.Placed(at.X, at.Y, () => Board(pen, ElementIcons.Health), degrees: 18));

    public static void Tavern(BuildingPen pen) =>
        Walls(pen, 50, 30, 52, "#D2B990", at => pen.Piece(at, ((Shape)"-9,-26! 6,-27! 7,-8 20,-2 21,8! -10,8!").Turned(-64), "#8A6248"));

    public static void Mage(BuildingPen pen) =>
        Walls(pen, 46, 30, 58, "#CDC8C4", at =>
            pen.Piece(at, ((Shape)"-20,-8! 0,-2! 20,-8! 20,6! 0,12! -20,6!").Turned(9), "#7F97BD", 2, 1)
        );

    /// <summary>
    /// The crate has fixed ground coordinates and ignores the point from Walls, so it stays where
    /// it is when the wall sizes change.
    /// </summary>
    public static void Store(BuildingPen pen) => Walls(pen, 38, 26, 34, "#C4A585", at => pen.Crate(34, -44, 10));

    public static void Elf(BuildingPen pen)
    {
        Vector2 foot = pen.At(0, 0);
        pen.Piece(
            foot,
            "-46,10! -30,-6 -28,-26! -16,-20! -10,-40! 2,-24! 12,-34! 20,-18! 30,-24! 32,-4 48,12! 20,10 0,18 -20,10",
            "#8E7868",
            9,
            3
        );
        pen.Piece(foot, ((Shape)"-46,-7! 40,-9! 46,0! 40,9! -46,9!").Turned(-8).Moved(52, 22), "#9A8270", 5, 2);
        pen.Crown(foot, "#8FA25A", (-28, -30, 9), (56, 12, 8));
        Grass(pen, 54);
    }

    public static void Fire(BuildingPen pen)
    {
        pen.Drum(0, 0, 40, 39, -3, 6, HouseParts.Stone.Shaded(.4f), HouseParts.Stone);
        pen.Piece(pen.At(0, 0, 6), ((Shape)"-24,-10! -18,4 0,9 18,4 24,-10! 0,-6").Turned(-24), "#8B6A62", 4, 2);
        // The x values come to -24, -8, 8 and 24, a row centred on the drum and in front of its
        // middle.
        for (int i = 0; i < 4; i++)
            pen.Piece(pen.At(i * 16 - 24, -30, 2), Shapes.Oval(0, 0, 7, 5), "#6B5560", 2, 1);
        Grass(pen, 46);
    }

    public static void Obelisk(BuildingPen pen)
    {
        pen.Box(-46, 46, -46, 46, -4, 7, HouseParts.Stone.Shaded(.4f), HouseParts.Stone);
        pen.Quad(
            SKColor.Parse("#707890"),
            1.4f,
            true,
            new(-17, -17, 7),
            new(17, -17, 7),
            new(15, -17, 46),
            new(4, -17, 38),
            new(-6, -17, 54),
            new(-15, -17, 44)
        );
        // The side face starts and ends on the front face's right edge, from 17,-17,7 to
        // 15,-17,46. Both faces must keep these two corners equal or the stump splits open.
        pen.Quad(SKColor.Parse("#555A74"), 1.4f, true, new(17, -17, 7), new(17, 17, 7), new(15, 16, 36), new(15, -17, 46));
        pen.Piece(pen.At(52, -46, 4), ((Shape)"-42,-8! 34,-10! 48,0! 34,10! -42,10!").Turned(14), "#707890", 5, 2);
        // Repeats the last three corners of the fallen shaft with the same anchor and turn, so the
        // coloured tip lies exactly on its end.
        pen.Piece(pen.At(52, -46, 4), ((Shape)"34,-10! 48,0! 34,10!").Turned(14), "#D9B060", 2, 1);
        Grass(pen, 58);
    }

    public static void Market(BuildingPen pen)
    {
        pen.Drum(0, 0, 54, 54, -3, 3, SKColor.Parse("#B59A78"), SKColor.Parse("#CDB28C"), line: 1);
        foreach ((float x, float y, float high) in ((float, float, float)[])[(-40, 10, 56), (6, 40, 66), (44, -4, 34)])
            pen.Pole(pen.At(x, y), pen.At(x + 4, y, high), 6, "#8B6D5C");
        pen.Piece(pen.At(-12, 2, 22), "-34,-26! -6,-38 22,-50! 38,-8 30,10 6,2 -12,12 -30,4 -42,10!", "#C98E74", 6, 2);
        // Both stripes hang on the cloth's own anchor. The term x / 3 lets their tops follow the
        // cloth's rising upper edge: x = -16 starts at about -32.7, x = 10 at about -41.3.
        foreach (float x in (float[])[-16, 10])
            pen.Pen.Line(
                Shapes.Through(pen.At(-12, 2, 22) + new Vector2(x, -38 - x / 3), pen.At(-12, 2, 22) + new Vector2(x * 1.2f, 0)),
                6,
                SKColor.Parse("#E5D2B4")
            );
        pen.Crate(46, -40, 9);
        Grass(pen, 62);
    }

    public static void StatueChampions(BuildingPen pen)
    {
        pen.Box(-34, 34, -30, 30, -4, 6, HouseParts.Stone.Shaded(.4f), HouseParts.Stone);
        pen.Quad(
            SKColor.Parse("#C4B49A"),
            1.4f,
            true,
            new(-26, -21, 6),
            new(26, -21, 6),
            new(26, -21, 18),
            new(10, -21, 26),
            new(-4, -21, 20),
            new(-26, -21, 30)
        );
        // Shares the edge from 26,-21,6 to 26,-21,18 with the front face, so the two must change
        // together.
        pen.Quad(SKColor.Parse("#8F7F80"), 1.4f, true, new(26, -21, 6), new(26, 21, 6), new(26, 21, 14), new(26, -21, 18));
        pen.Piece(pen.At(36, -38, 3), ((Shape)"-10,8! -11,-8 0,-16 11,-8 10,8! 0,12").Turned(64), "#C9BEB0", 4, 2);
        Grass(pen, 42);
    }

    public static void Colliseum(BuildingPen pen)
    {
        SKColor wall = SKColor.Parse("#D9BE96");
        pen.Drum(0, 0, 112, 110, -4, 8, SKColor.Parse("#BFA07A"), SKColor.Parse("#D2B78C"));
        Wall inner = pen.Round(0, 0, 100);
        // The far arches come before the sand, which covers their feet. A step of 25 with a width
        // of 22 leaves gaps of 3, and the remainder gives uneven heights without chance: 40, 47,
        // 54, 61, 68, 45, 52.
        for (int i = 0; i < 7; i++)
            Arcade(pen, inner, 186 + i * 25, 22, 40 + i * 37 % 30, wall.Shaded(.35f));
        Vector2 sand = pen.At(0, 0, 8);
        pen.Face(Shapes.Oval(sand.X, sand.Y, 72, 72 * BuildingPen.Slant), SKColor.Parse("#DFC593"), 1.4f, outline: false);
        // Here turn is the middle of an arch, hence the minus 11. The near arches end at 61 and
        // begin again at 99, and that breach keeps the sand in view.
        foreach ((float turn, float high) in ((float, float)[])[(162, 48), (136, 62), (110, 36), (50, 30), (24, 54)])
            Arcade(pen, inner, turn - 11, 22, high, wall);
        foreach ((float x, float y, float size) in ((float, float, float)[])[(8, -112, 12), (30, -122, 8), (-12, -126, 9), (18, -40, 8)])
            pen.Piece(pen.At(x, y, 2), ((Shape)"-1,.4! -.8,-.5! .1,-.8! .9,-.3! 1,.5! 0,.7!").Scaled(size), wall, 3, 2);
        Grass(pen, 118);
    }

    /// <summary>
    /// Outlines one piece of the round wall. The bottom is sampled at four places so that it
    /// follows the curve; from 186 with a width of 22 these are 186, 193.3, 200.7 and 208. The top
    /// then runs back from the far end to the start, which closes the outline without crossing it.
    /// </summary>
    private static void Arcade(BuildingPen pen, Wall wall, float from, float wide, float high, SKColor colour)
    {
        pen.Face(
            Shapes.Angular([
                .. Enumerable.Range(0, 4).Select(i => wall.Place(new(from + wide * i / 3, 6))),
                wall.Place(new(from + wide, high * .8f)),
                wall.Place(new(from + wide * .6f, high)),
                wall.Place(new(from + wide * .3f, high * .86f)),
                wall.Place(new(from, high)),
            ]),
            colour
        );
        // The opening grows with the wall up to a limit of 26, reached at a height of about 43; a
        // wall of 36 gets 21.6.
        pen.Hole(wall, from + wide / 2, 10, 10, Math.Min(26, high * .6f), SKColor.Parse("#6B4A5A"));
    }

    /// <summary>
    /// Draws the house from back to front: far wall, floor, left wall, fallen beams, right wall,
    /// then two stumps of the near wall. The near wall is left open between -half * .1 and half *
    /// .45 so that the inside shows. The callback runs after the walls, so its object lies on top
    /// of them.
    /// </summary>
    private static void Walls(BuildingPen pen, float half, float deep, float high, string colour, Action<Vector2> left)
    {
        SKColor wall = SKColor.Parse(colour);
        pen.Box(-half - 5, half + 5, -deep - 5, deep + 5, -4, 5, HouseParts.Stone.Shaded(.35f), HouseParts.Stone);
        Broken(pen, pen.Front(deep), -half, half, high, wall.Shaded(.25f));
        pen.Quad(SKColor.Parse("#A99A7A"), 1, false, new(-half, -deep, 6), new(half, -deep, 6), new(half, deep, 6), new(-half, deep, 6));
        Broken(pen, pen.Side(-half), -deep, deep, high * .9f, wall.Shaded(.5f));
        pen.Pole(pen.At(-half + 6, deep - 4, high * .7f), pen.At(half - 14, -deep + 6, 6), 7, "#7D6257");
        pen.Pole(pen.At(half * .4f, deep, high * .55f), pen.At(-half * .2f, -deep + 10, 6), 6, "#8E7264");
        Broken(pen, pen.Side(half), -deep, deep, high * .55f, wall.Shaded());
        Broken(pen, pen.Front(-deep), -half, -half * .1f, high * .62f, wall);
        Broken(pen, pen.Front(-deep), half * .45f, half, high * .34f, wall);
        left(pen.At(half + 4, -deep - 16, 6));
        // Four stones in a zigzag before the near wall: odd ones lie 7 further forward, and the
        // scales are 5, 7, 9 and 5.
        for (int i = 0; i < 4; i++)
            pen.Piece(
                pen.At(-half * .3f + i * 11, -deep - 8 - i % 2 * 7, 1),
                ((Shape)"-1,.4! -.8,-.5! .1,-.8! .9,-.3! 1,.5! 0,.7!").Scaled(5 + i % 3 * 2),
                wall,
                2,
                1
            );
        Grass(pen, half + 8);
    }

    /// <summary>
    /// Draws a wall with a sagging, jagged top. The height factor is 1 at both ends and falls to
    /// .45 in the middle, then chance takes off up to 22 percent. A wall from -44 to 44 with height
    /// 44 has 8 teeth, so its middle point lies between about 15.4 and 19.8.
    /// </summary>
    private static void Broken(BuildingPen pen, Wall wall, float from, float to, float high, SKColor colour)
    {
        // At least three teeth, since a short stump such as 24.2 wide would get only two.
        int teeth = Math.Max(3, (int)((to - from) / 11));
        Vector2[] edge =
        [
            .. Enumerable
                .Range(0, teeth + 1)
                .Select(i => new Vector2(
                    from + (to - from) * i / teeth,
                    high * (.45f + .55f * MathF.Abs(1 - 2f * i / teeth)) * pen.Chance.Between(.78f, 1)
                )),
        ];
        pen.Face(Shapes.Angular([new Vector2(from, 3), .. edge, new Vector2(to, 3)]).Mapped(wall.Place), colour);
        pen.Blocks(wall, from, to, 4, high * .45f, colour, (int)((to - from) / 12));
    }

    /// <summary>
    /// Sets nine tufts across the whole reach, but only on the near side, from half to four fifths
    /// of the reach forward.
    /// </summary>
    private static void Grass(BuildingPen pen, float reach)
    {
        for (int i = 0; i < 9; i++)
        {
            Vector2 at = pen.At(pen.Chance.Between(-reach, reach), -reach * pen.Chance.Between(.5f, .8f), 0);
            // Three blades share one root and bend further out towards the tip: a lean of -6 is 3
            // to the left at height 8 and 8.4 at height 15.
            foreach (float lean in (float[])[-6, -1, 4])
                pen.Pen.Brush(
                    Shapes.Through(at, at + new Vector2(lean * .5f, -8), at + new Vector2(lean * 1.4f, -15)),
                    3.2f,
                    SKColor.Parse(i % 2 == 0 ? "#7E8F4A" : "#96A356"),
                    1,
                    .1f
                );
        }
    }

    private static void Board(BuildingPen pen, Action<Pen> emblem)
    {
        pen.Face(Shapes.Oval(0, 0, 13), SKColor.Parse("#D8C8A8"), 2);
        pen.Pen.Placed(0, 0, () => emblem(pen.Pen), .5f);
    }
}
