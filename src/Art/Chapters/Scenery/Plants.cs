/*
 * Draws single trees, bushes and cacti with the pen at 0,0, growing upward into negative y, so a
 * caller first moves the pen to where the plant stands. Draw looks the name up in a table, and the
 * entry runs the painter with the caller's Random. The same name and an equally seeded Random
 * therefore give the same plant again. Painters work from back to front: wood first, then leaves,
 * then fruit, snow or glow on top.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters.Scenery;

/// <summary>What grows on the map. It has no ink, since nobody can tap it. The foot is 0,0.</summary>
internal static class Plants
{
    private const float Line = 3;

    /// <summary>
    /// The words in Ground.Plants and LandLook.WildPlants are looked up here, so a new word there
    /// needs an entry. Where an entry picks a colour, that takes the first number from chance,
    /// before the painter shapes the crown.
    /// </summary>
    private static readonly Dictionary<string, Action<Pen, Random>> all = new()
    {
        ["oak"] = (pen, chance) => Round(pen, chance, chance.Next(2) == 0 ? "#7FA356" : "#6C9652"),
        ["birch"] = (pen, chance) => Round(pen, chance, chance.Next(2) == 0 ? "#9AAE52" : "#86AA55"),
        ["autumn"] = (pen, chance) => Round(pen, chance, chance.Next(2) == 0 ? "#CDA04C" : "#C07F45"),
        ["apple"] = Apple,
        ["cypress"] = Cypress,
        ["fir"] = (pen, chance) => Fir(pen, chance, snow: false),
        ["snowfir"] = (pen, chance) => Fir(pen, chance, snow: true),
        ["dead"] = (pen, _) => Bare(pen, "#8B6E62"),
        ["frozen"] = (pen, _) => Bare(pen, "#9FB0BE"),
        ["burnt"] = Burnt,
        ["ember"] = Ember,
        ["redleaf"] = (pen, chance) => Round(pen, chance, chance.Next(2) == 0 ? "#B4553F" : "#C9743E"),
        ["palm"] = Palm,
        ["cactus"] = (pen, _) => Cactus(pen),
    };

    /// <summary>
    /// A name that isn't in the table throws KeyNotFoundException, and only when the plant is
    /// drawn, not when it is planned.
    /// </summary>
    public static void Draw(Pen pen, string name, Random chance) => all[name](pen, chance);

    private static void Leafy(Pen pen, Shape shape, SKColor colour, float shade)
    {
        SKColor edge = colour.Shaded(1.2f).Mix(Palette.Ink, .3f);
        pen.Line(shape, Line, edge, closed: true);
        pen.Surface(shape, new(colour, colour.Shaded(.85f), colour.Lit(.36f), edge), shade, 2.6f, 0);
    }

    /// <summary>
    /// Builds a crown of four overlapping patches above a brushed trunk.
    /// </summary>
    private static void Round(Pen pen, Random chance, string green)
    {
        SKColor colour = Parse(green),
            edge = colour.Shaded(1.2f).Mix(Palette.Ink, .3f);
        pen.Brush("0,3 -2,-14 1,-30", 9, Parse("#8A6248"), 1, .8f);
        // The patches are spread into an array because each one uses up random numbers. Left as a
        // lazy query, the two loops below would get different outlines. The "is var" test matches
        // here and just gives the list a name.
        Shape[] crowns =
        [
            .. ((float X, float Y, float Size)[])[(-13, -32, 15), (14, -33, 14), (1, -46, 18), (2, -27, 13)] is var balls
                ? balls.Select(ball => Shapes.Patch(chance, ball.X, ball.Y, ball.Size, ball.Size * .9f, 8, .09f))
                : [],
        ];
        // All outlines come before all fills. The fills then cover the lines inside the clump, and
        // only the rim around the whole crown stays visible.
        foreach (Shape crown in crowns)
            pen.Line(crown, Line + 1, edge, closed: true);
        foreach (Shape crown in crowns)
            pen.Surface(crown, new(colour, colour.Shaded(.8f), colour.Lit(.36f), edge), 6, 3, 0);
    }

    private static void Apple(Pen pen, Random chance)
    {
        pen.Brush("0,3 -1,-14 1,-26", 8, Parse("#8A6248"), 1, .8f);
        Leafy(pen, Shapes.Patch(chance, 0, -36, 20, 18, 9, .07f), Parse("#86AA55"), 7);
        foreach ((float x, float y) in ((float, float)[])[(-9, -32), (4, -43), (10, -29), (-2, -24)])
            pen.Dot(x, y, 3.6f, Parse("#D9553F"));
    }

    /// <summary>
    /// Only the height varies, so a tree 78 high comes out between about 72 and 86.
    /// </summary>
    private static void Cypress(Pen pen, Random chance) =>
        Leafy(pen, ((Shape)"0,-78! 9,-46 11,-16 4,0 -5,0 -11,-16 -8,-46").Scaled(1, chance.Between(.92f, 1.1f)), Parse("#66874E"), 7);

    private static void Fir(Pen pen, Random chance, bool snow)
    {
        SKColor green = Parse(
            chance.Next(3) switch
            {
                0 => "#5F8A63",
                1 => "#6C946A",
                _ => "#58805F",
            }
        );
        pen.Fill("-4,2! -3,-14! 3,-14! 4,2!", Parse("#7A5446"));
        // The tiers go from the lowest to the highest and overlap: the first runs from -8 up to
        // -42, and the second starts at -28, hiding the first one's tip.
        foreach ((float wide, float y, float high) in ((float, float, float)[])[(25, -8, 34), (20, -28, 32), (14, -48, 32)])
        {
            Shape skirt = new(
                new Knot(new(-wide, y), true),
                new(new(-wide * .4f, y - high * .5f)),
                new(new(0, y - high), true),
                new(new(wide * .4f, y - high * .5f)),
                new(new(wide, y), true),
                new(new(0, y + 5))
            );
            Leafy(pen, skirt, green, wide * .34f);
            if (snow)
                pen.Within(skirt, () => pen.Fill(Shapes.Oval(-wide * .2f, y - high * .72f, wide * .72f, high * .5f), Parse("#F6FAF6")));
        }
    }

    /// <summary>
    /// Uses no Random, so trees of one wood colour look alike whatever the seed. The side branches
    /// start on the trunk, at 22, 32 and 44 above the foot.
    /// </summary>
    private static void Bare(Pen pen, string wood)
    {
        foreach (
            (Shape branch, float width) in ((Shape, float)[])
                [("0,2 -2,-24 3,-54", 9), ("-1,-22 -14,-36 -18,-52", 6), ("1,-32 13,-42 20,-60", 6), ("2,-44 -4,-56 -4,-66", 5)]
        )
            pen.Brush(branch, width, Parse(wood), 1, .2f, .1f);
    }

    private static void Burnt(Pen pen, Random chance)
    {
        Bare(pen, "#453648");
        pen.Brush("0,-4 -1,-18 1,-32", 2.6f, Parse(chance.Next(2) == 0 ? "#F2672A" : "#FFB04E"), .2f, .1f);
    }

    // A low bush whose leaves glow.
    private static void Ember(Pen pen, Random chance)
    {
        Leafy(pen, Shapes.Patch(chance, 0, -14, 19, 14, 9, .12f), Parse("#7C3F4C"), 6);
        foreach ((float x, float y) in ((float, float)[])[(-9, -12), (3, -22), (10, -10), (-2, -9), (-6, -20)])
            pen.Dot(x, y, 3.4f, Parse(chance.Next(2) == 0 ? "#FF9A3C" : "#FFC85A"));
    }

    /// <summary>
    /// The lean moves the top of the trunk, and each frond starts from that same point, so the two
    /// must change together.
    /// </summary>
    private static void Palm(Pen pen, Random chance)
    {
        float lean = chance.Between(-6, 8);
        pen.Brush(Shapes.Through(new(0, 2), new(5, -28), new(lean, -62)), 9, Parse("#A07850"), 1, .7f);
        // Angles in degrees. They are negative because y grows downward, which makes the fronds
        // fan out upward. Those left of -90 get the lighter green.
        foreach (float turn in (float[])[-168, -140, -105, -70, -36, -8])
        {
            (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180);
            // A frond arches up and then hangs. At -168 it leaves y -62, passes -72 and ends near
            // -54, about 41 to the left.
            pen.Brush(
                Shapes.Through(new(lean, -62), new(lean + 24 * cos, -69 + 15 * sin), new(lean + 42 * cos, -51 + 15 * sin)),
                14,
                Parse(turn < -90 ? "#7E9A4E" : "#5F8349"),
                .3f,
                .05f
            );
        }
    }

    private static void Cactus(Pen pen)
    {
        foreach (
            (Shape arm, float width) in ((Shape, float)[])
                [("0,2 0,-26 0,-54", 15), ("0,-18 -16,-20 -17,-39", 10), ("0,-26 15,-28 16,-48", 10)]
        )
        {
            // The light stripe stays inside the arm: at width 15 it is 4.5 wide and centred 3 left
            // of the middle, within the half width of 7.5.
            pen.Line(arm, width, Parse("#6F8F54"));
            pen.Line(arm.Moved(-width * .2f, 0), width * .3f, Parse("#9DB56A"));
        }
    }
}
