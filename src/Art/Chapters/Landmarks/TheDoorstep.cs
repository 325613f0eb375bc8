/*
 * Holds the table of the Doorstep's landmarks and the method that draws each one. An entry in All
 * pairs a name with its drawing method and one or more ranges of ground, and the method paints the
 * whole landmark on the BuildingPen it is given. Two kinds of coordinates meet here: pen.Box, Drum
 * and Gable take ground x, y and a height, while pen.Pen and Face take flat picture points with y
 * downwards; pen.At and Wall.Place turn the first kind into the second. Painting runs from back to
 * front, so moving a statement changes what hides what.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.City;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters.Landmarks;

/// <summary>The landmarks of the Doorstep, where all roads meet before the capital. The lamp over the kitchen door is still on.</summary>
internal static class TheDoorstep
{
    private static readonly SKColor stone = Parse("#E4DACB"),
        plaster = Parse("#F2DFBC"),
        wood = Parse("#A97750"),
        plank = Parse("#C99A68"),
        timber = Parse("#8A5D3C"),
        rust = Parse("#C8573C"),
        blue = Parse("#3E6FB0"),
        slate = Parse("#6B6F92"),
        dark = Parse("#3A2030"),
        wool = Parse("#A39CAE"),
        leaf = Parse("#7FA356"),
        bronze = Parse("#B98743");

    /// <summary>
    /// The inner array exists so that Select can copy each entry with the same Size; the drawing
    /// methods never refer to it. The ranges are written apart from the drawings, so a landmark
    /// that is moved or widened needs both changed. Where there are two ranges, as for former_gate
    /// with x -70 to -30 and 30 to 70, they lie around the two uprights and leave out the middle.
    /// </summary>
    public static readonly Landmark[] All =
    [
        .. new Landmark[]
        {
            new("royal_shed", RoyalShed, (-40, 40, -28, 28, 70)),
            new("signpost", Signpost, (-12, 12, -12, 12, 150)),
            new("numbered_trees", NumberedTrees, (-90, 90, -50, 50, 40)),
            new("ice_rink", IceRink, (-100, 100, -100, 100, 10)),
            new("beer_mug", BeerMug, (-50, 60, -40, 40, 110)),
            new("two_kings", TwoKings, (-50, 50, -20, 20, 120)) { Life = new("smoke", 92, -92) },
            new("former_gate", FormerGate, (-70, -30, -20, 20, 60), (30, 70, -20, 20, 50)),
            new("small_hole", SmallHole, (-60, 60, -20, 20, 30)),
            new("hourglass", Hourglass, (-50, 50, -30, 30, 140)),
            new("rockets", Rockets, (-60, 60, -20, 20, 130)),
            new("cabbage", Cabbage, (-80, 80, -50, 50, 80)),
            new("clothes_line", ClothesLine, (-110, -70, -20, 20, 110), (70, 110, -20, 20, 110)),
            new("bowing_tower", BowingTower, (-30, 40, -24, 24, 130)),
            new("golden_key", GoldenKey, (-90, 90, -30, 30, 70)),
            new("two_bridges", TwoBridges, (-100, 100, -40, 40, 30)),
            new("woollen_bells", WoollenBells, (-36, 36, -30, 30, 140)),
            new("long_table", LongTable, (-120, 120, -20, 20, 40)),
            new("storehouse", Storehouse, (-80, 80, -36, 36, 90)),
            new("two_thrones", TwoThrones, (-80, 80, -30, 40, 80)),
            new("kitchen_door", KitchenDoor, (-110, 110, -10, 50, 130)),
        }.Select(landmark => landmark with { Size = .88f }),
    ];

    /// <summary>
    /// Front(-28) is the wall at the low y side of the box, the side that faces the viewer; planks,
    /// door and window are placed on it by x and height. The pole and flag are picture points and
    /// would not follow if the box were moved.
    /// </summary>
    private static void RoyalShed(BuildingPen pen)
    {
        pen.Box(-42, 42, -28, 28, -4, 62, Parse("#8FA86C"));
        pen.Planks(pen.Front(-28), -42, 42, -4, 62, Parse("#8FA86C"), 9);
        pen.Door(pen.Front(-28), -14, -4, 26, 46, wood, plank);
        pen.Window(pen.Front(-28), 22, 24, 18, 20, lit: true, square: true);
        pen.Gable(-42, 42, -28, 28, 62, 42, rust, Parse("#8FA86C"), rows: 4);
        pen.Pen.Line("74,20! 70,-172!", 7, pen.Line);
        pen.Pen.Line("74,20! 70,-172!", 4, plank);
        pen.Pen.Surface("72,-168! 96,-178 122,-160 150,-172! 148,-112! 122,-104 98,-118 72,-108!", Palette.Ours, 9, 4, 2.6f);
        pen.Face("92,-146! 100,-136! 110,-152! 120,-136! 128,-146! 124,-122! 96,-122!", Palette.Moves, 1.8f, outline: false);
        // The remainder makes the leaves alternate along the pole: 0 and -52 divide by 4 and take
        // 120, while -26 and -78 leave -2 and take -70. A new height has to keep to that pattern.
        foreach (float y in (float[])[0, -26, -52, -78])
            pen.Pen.Leaf(20, 14, y % 4 == 0 ? 120 : -70, 73, y, leaf);
        foreach ((float x, float y) in ((float, float)[])[(-76, 20), (-58, 30), (-86, 36)])
            pen.Pen.Surface(Shapes.Patch(pen.Chance, x, y, 13, 10, 8, .1f), leaf, 4, 2, 2);
    }

    private static void Signpost(BuildingPen pen)
    {
        pen.Pen.Surface("-14,14! -11,-176! 11,-178! 14,14! 0,20", wood, 7, 3, 2.8f, inside: () =>
            pen.Pen.Strokes(3, timber, "-4,-160 -5,-90 -3,-10", "6,-130 5,-60 7,0")
        );
        // Board and pointing end are one outline: the left edge is plain, and the right edge steps
        // in and out between x 120 and 70.
        pen.Pen.Surface(
            "-46,-164! 52,-168! 56,-184 112,-188! 120,-180 112,-174! 70,-170 98,-166! 104,-156 92,-152! 96,-142 82,-138! 84,-128 70,-126! 50,-122! -46,-118! -58,-140",
            plank,
            9,
            5,
            3
        );
        // These strokes start near the heights where the outline turns inwards, about -168, -152
        // and -138, so reshaping the board means moving them too.
        pen.Pen.Strokes(3.4f, timber, "68,-168 80,-167 94,-166", "64,-152 78,-152 90,-153", "60,-138 70,-138 80,-139");
        // The stones come after the post so that they cover its foot, which reaches down to y 20.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-34, 14, 15), (30, 20, 18), (-10, 26, 13)])
            pen.Pen.Surface(Shapes.Patch(pen.Chance, x, y, size, size * .6f, 8, .1f), stone, 4, 2, 2);
        pen.Pen.Surface("-8,-180! -18,-192 -10,-204 4,-202! 14,-198! 6,-192 10,-180!", Parse("#5F6B86"), 3, 2, 1.9f);
    }

    private static void NumberedTrees(BuildingPen pen)
    {
        // Row 2 lies at ground y 56 and row 0 at -56. Counting down paints the farthest row first,
        // so that nearer trees overlap the ones behind.
        for (int row = 2; row >= 0; row--)
        for (int i = 0; i < 5; i++)
        {
            // Only the foot of the tree is projected; the trunk, crown and plate are offsets from
            // that point, which keeps each tree upright and the same size in every row.
            Vector2 at = pen.At(-92 + i * 46, -56 + row * 56);
            pen.Pen.Surface(Shapes.Box(at.X - 5, at.Y - 34, 10, 36, 2), Parse("#8A6248"), 3, 0, 2);
            pen.Pen.Surface(Shapes.Oval(at.X, at.Y - 58, 21, 29), Parse(i % 2 == 0 ? "#6C9652" : "#7FA356"), 8, 4, 2.4f);
            pen.Face(Shapes.Box(at.X - 10, at.Y - 29, 20, 14, 2), Palette.Cream, 1.7f, outline: false);
            // The plate shows one to three strokes by column: i from 0 to 4 gives 1, 2, 3, 1, 2.
            // They sit at -5, 0 and 5 on a plate 20 wide, so more than three would need a smaller
            // step.
            for (int mark = 0; mark <= i % 3; mark++)
                pen.Pen.Line(Shapes.Angular(new(at.X - 5 + mark * 5, at.Y - 26), new(at.X - 5 + mark * 5, at.Y - 18)), 2.4f, rust);
        }
    }

    private static void IceRink(BuildingPen pen)
    {
        pen.Drum(0, 0, 118, 116, -4, 8, wood, plank);
        // Height 8 is the top of the drum, so the ice lies on its upper face. The skating marks
        // below are fixed picture points, not offsets from `middle`, and stay where they are if
        // the rink moves.
        Vector2 middle = pen.At(0, 0, 8);
        pen.Face(Shapes.Oval(middle.X, middle.Y, 106, 46), Parse("#CFEAF2"), 2, outline: false, () =>
            pen.Pen.Strokes(3.4f, SKColors.White, "-86,-10 -50,10 -10,14", "-60,-30 -20,-34 20,-26", "30,20 64,10 86,-8")
        );
        pen.Box(-16, 18, -14, 20, 8, 50, stone);
        pen.Window(pen.Front(-14), 1, 22, 12, 20, lit: true);
        pen.GableToFront(-16, 18, -14, 20, 50, 32, slate, stone, slate.Shaded(.6f), 6, rows: 2);
        // Spire returns the picture point of its tip, so the star follows the roof without being
        // projected here.
        Vector2 tip = pen.Spire(-8, 10, -6, 12, 74, 124, slate, 3);
        pen.Face(Shapes.Star(tip.X, tip.Y - 6, 4, 11, 4), Palette.Brass, 1.7f);
        pen.Pen.Placed(62, -2, () =>
        {
            pen.Pen.Surface("-7,0! -8,-20 -3,-30 5,-30 9,-18 8,0!", rust, 3, 2, 2);
            pen.Face(Shapes.Oval(1, -36, 7.4f), Parse("#E9BC8E"), 1.7f);
            pen.Pen.Line("-8,-22! -24,-30!", 5, rust);
            pen.Pen.Line("8,-22! 22,-14!", 5, rust);
        });
    }

    private static void BeerMug(BuildingPen pen)
    {
        // The handle is painted before the mug, so the drum hides its two ends at x 56.
        pen.Pen.Line("56,-112 106,-108 108,-46 56,-32", 26, pen.Line);
        pen.Pen.Line("56,-112 106,-108 108,-46 56,-32", 17, Parse("#D9A050"));
        pen.Drum(0, 0, 64, 60, -4, 136, Parse("#E5A845"));
        // The hoops have radius 65 against the mug's 64 and therefore stand just proud of it. The
        // door below uses the wall at -66, one further out again, and is drawn over the lower
        // hoop.
        foreach (float z in (float[])[14, 112])
            pen.Drum(0, 0, 65, 65, z, z + 11, timber);
        pen.Door(pen.Front(-66), 0, -4, 28, 46, rust, plank);
        foreach ((float turn, bool lit) in ((float, bool)[])[(150, true), (126, false), (54, true)])
            pen.Window(pen.Round(0, 0, 62), turn, 62, 15, 30, lit: lit);
        // The foam follows the drum to cover its rim, and later blobs lie over earlier ones. The
        // small last one, at y -108, hangs below the rest like a drip.
        foreach (
            (float x, float y, float size) in ((float, float, float)[])
                [(-48, -130, 24), (-16, -146, 29), (20, -146, 30), (52, -130, 22), (2, -128, 26), (-58, -108, 13)]
        )
            pen.Pen.Surface(Shapes.Oval(x, y, size, size * .8f), Parse("#FFF8EA"), 6, 0, 2.4f);
        pen.Face("86,-64! 126,-66! 126,-48! 86,-46!", plank, 2);
        pen.Pen.Surface("100,-66! 98,-88 108,-92 114,-80 112,-66!", blue, 3, 2, 1.9f);
    }

    private static void TwoKings(BuildingPen pen)
    {
        pen.Box(-56, 56, -26, 26, -4, 34, stone, stone.Lit(.4f));
        pen.Box(-44, 44, -20, 20, 34, 42, stone, stone.Lit(.4f));
        pen.Pen.Placed(-4, -40, () =>
        {
            // Only the leg at 32 passes the test for x above 20: it runs from (32, -34) to (46,
            // -18) and so is raised, while the other three go straight down to y 0.
            foreach (float x in (float[])[-30, -16, 18, 32])
                pen.Pen.Line(Shapes.Angular(new(x, -34), new(x - (x > 20 ? -14 : 0), x > 20 ? -18 : 0)), 9, bronze.Shaded());
            pen.Pen.Surface("-40,-32! -42,-54 -24,-62! 18,-62! 32,-92 52,-100! 64,-84 52,-78! 46,-56 34,-32! 0,-24", bronze, 9, 5, 2.8f);
            pen.Pen.Surface("-14,-58! -18,-100 -2,-112! 8,-112! 18,-98 14,-58!", bronze.Lit(.15f), 5, 4, 2.6f);
            // Colours only the right half of the rider, x 0 to 18, so one body shows two kings.
            // The head and crown are painted afterwards and keep a single colour.
            pen.Pen.Fill("0,-58! 0,-112! 18,-112! 18,-58!", Parse("#7CA89A"), .6f);
            pen.Pen.Surface(Shapes.Oval(0, -126, 14, 15), bronze.Lit(.2f), 4, 3, 2.4f);
            pen.Face("-14,-136! -16,-154! -6,-146! 0,-158! 7,-146! 16,-154! 14,-136!", Palette.Moves, 2);
            pen.Pen.Line("14,-96! 52,-134!", 7, pen.Line);
            pen.Pen.Line("14,-96! 52,-134!", 4, bronze.Lit(.5f));
        });
        pen.Box(72, 112, -30, 6, -4, 44, Parse("#9C6A58"));
        pen.Hole(pen.Front(-30), 92, 0, 24, 28, Palette.Fire);
        // The chimney's x range, 84 to 100, has its middle at 92, the same x that All gives for
        // the smoke. Move one and the other must follow.
        pen.Box(84, 100, -18, -4, 44, 72, Parse("#9C6A58"), dark);
    }

    private static void FormerGate(BuildingPen pen)
    {
        foreach ((float x, float high) in ((float, float)[])[(-52, 84), (52, 62)])
        {
            pen.Box(x - 22, x + 22, -20, 20, -4, high, stone, stone.Lit(.4f));
            pen.Blocks(pen.Front(-20), x - 22, x + 22, 0, high - 8, stone, 8);
            // Gives the battlements broken, uneven tops. In C# a remainder keeps the sign of its
            // left side, so it lies between -8 and 8 here and a block is 1 to 17 high. For x -52
            // the three remainders are -7, 0 and -2, giving heights of 2, 9 and 7; for x 52 they
            // are 7, 5 and 3, giving 16, 14 and 12.
            for (int i = 0; i < 3; i++)
                pen.Box(x - 22 + i * 16, x - 12 + i * 16, -20, -8, high, high + 9 + (i * 7 + (int)x) % 9, stone.Lit(.2f));
        }
        pen.Pen.Line("-28,-8! 34,6!", 4, rust);
        // A queue to the gate, from i 5 at (-101, 47) to i 0 at (-6, 22), with a hat on every
        // second person. The callback reads i, which a for loop shares between its turns, so this
        // depends on Placed running the callback at once.
        for (int i = 5; i >= 0; i--)
            pen.Pen.Placed(-6 - i * 19, 22 + i * 5, () =>
            {
                pen.Pen.Surface(
                    "-8,0! -9,-22 -4,-32 4,-32 9,-22 8,0!",
                    Parse(((string[])["#C8573C", "#3E6FB0", "#8FA84A", "#D9A441"])[i % 4]),
                    3,
                    2,
                    1.9f
                );
                pen.Face(Shapes.Oval(0, -38, 7), Parse("#E9BC8E"), 1.6f);
                if (i % 2 == 0)
                    pen.Face("-10,-42! 0,-50 10,-42!", timber, 1.5f);
            });
    }

    private static void SmallHole(BuildingPen pen)
    {
        pen.Crag("-130,20! -100,-26 -46,-58 22,-62 84,-36 130,20! 0,32", Parse("#B5BE78"));
        pen.Face(Shapes.Oval(-6, -34, 26, 10), dark, 2.2f, outline: false);
        (float X, float Y)[] posts = [(-54, -40), (-22, -52), (26, -50), (50, -34), (18, -16), (-34, -16)];
        // The posts are listed in order around the hole, the rear ones first, so each rope joins
        // true neighbours and the front posts are painted last.
        for (int i = 0; i < posts.Length; i++)
        {
            (float x, float y) = posts[i];
            (float toX, float toY) = posts[(i + 1) % posts.Length];
            // The remainder in the line above closes the ring: the last post ropes back to the
            // first. The middle point lies 7 below the straight line between the ends; from (-54,
            // -40) to (-22, -52) the rope starts at -62, passes (-38, -61) and ends at -74.
            pen.Pen.Line(Shapes.Through(new(x, y - 22), new((x + toX) / 2, (y + toY) / 2 - 15), new(toX, toY - 22)), 4.6f, rust);
            pen.Face(Shapes.Box(x - 3.4f, y - 28, 7, 30, 2), plank, 1.8f);
        }
        foreach (
            (float x, float y, string bloom) in ((float, float, string)[])
                [(-14, -2, "#E2445C"), (2, 2, "#F2C53D"), (16, -2, "#FFF3D6"), (-4, -10, "#A25AD1"), (10, -10, "#E2445C")]
        )
        {
            // Stems lean inwards, since their lower end is at 0.6 of x: a bloom at 16 has its foot
            // at 9.6. The bloom is painted second to cover the top of the stem.
            pen.Pen.Line(Shapes.Angular(new(x, y), new(x * .6f, y + 18)), 3.4f, leaf);
            pen.Face(Shapes.Star(x, y, 6, 9, 5), Parse(bloom), 1.5f);
        }
    }

    private static void Hourglass(BuildingPen pen)
    {
        foreach (float x in (float[])[-56, 56])
            pen.Pen.Line(Shapes.Angular(new(x, 0), new(x, -174)), 13, pen.Line);
        foreach (float x in (float[])[-56, 56])
            pen.Pen.Line(Shapes.Angular(new(x, 0), new(x, -174)), 8, wood);
        Shape glass = "-46,-6! -48,-44 -14,-82 -7,-90! -14,-98 -48,-132 -46,-172! 46,-172! 48,-132 14,-98 7,-90! 14,-82 48,-44 46,-6!";
        // The sand shapes reach x -60 and 60, although the glass is at most 48 to each side, and
        // count on `inside` to keep them within its outline. The thin stream runs from -98, above
        // the neck at -90, down to -48, just inside the lower heap, so the two bodies of sand stay
        // joined.
        pen.Pen.Surface(glass, Parse("#D3EDEF"), 0, 0, 2.8f, inside: () =>
        {
            pen.Pen.Fill("-60,-142! -20,-150 20,-140 60,-148! 60,-96! -60,-96!", Parse("#EBC26A"));
            pen.Pen.Fill("-60,-20! -28,-34 0,-52 30,-32 60,-22! 60,0! -60,0!", Parse("#EBC26A"));
            pen.Pen.Line("0,-98! 0,-48!", 4.4f, Parse("#EBC26A"));
            pen.Pen.Brush("-36,-160 -38,-138 -26,-118", 7, SKColors.White.Faded(.8f), .4f, .3f);
            pen.Pen.Strokes(5, Parse("#C99A4A"), "-46,-132 -16,-138 14,-130", "-30,-12 0,-20 30,-12");
        });
        // The two boards come after the glass and the posts, because they have to cover the ends
        // of both.
        pen.Face("-72,4! 72,4! 68,-12! -68,-12!", timber, 2.4f);
        pen.Face("-68,-168! 68,-168! 72,-184! -72,-184!", timber, 2.4f);
        pen.Pen.Line("60,-92! 92,-92! 92,-62! 116,-62!", 11, pen.Line);
        pen.Pen.Line("60,-92! 92,-92! 92,-62! 116,-62!", 6.4f, Parse("#8A94AC"));
    }

    private static void Rockets(BuildingPen pen)
    {
        pen.Pen.Line("-72,12! -66,-104!", 9, timber);
        pen.Pen.Line("72,12! 66,-104!", 9, timber);
        pen.Pen.Line("-74,-52! 74,-52!", 9, wood);
        for (int i = 0; i < 5; i++)
        {
            // Every second rocket stands 18 higher: 108, 126, 108, 126, 108. Both values are
            // declared inside the loop, so the callback below keeps the pair that belongs to its
            // own rocket.
            float x = -52 + i * 26,
                high = 108 + i % 2 * 18;
            pen.Pen.Line(Shapes.Angular(new(x, 16), new(x, -40)), 5, plank);
            pen.Pen.Surface(
                Shapes.Box(x - 10, -high, 20, 76, 3),
                Parse(((string[])["#D0432F", "#3E6FB0", "#E3B93E", "#5E9E4B", "#A25AD1"])[i]),
                5,
                3,
                2.4f,
                inside: () =>
                    pen.Pen.Strokes(
                        6,
                        Palette.Cream,
                        Shapes.Through(new(x - 11, -high + 24), new(x, -high + 18), new(x + 11, -high + 10)),
                        Shapes.Through(new(x - 11, -high + 52), new(x, -high + 46), new(x + 11, -high + 38))
                    )
            );
            pen.Pen.Surface(Shapes.Angular(new(x - 14, -high), new(x, -high - 26), new(x + 14, -high)), rust, 4, 3, 2.2f);
        }
        pen.Pen.Line("0,-140! 0,-214!", 6, timber);
        // Six panels of 32 make a canopy from -96 to 96. The right edge of one is the left edge of
        // the next, and both use the same formula for the hem, so they meet exactly: the corner at
        // 0 lies at -170 and the outer ones at about -163. The last knot, halfway along each hem
        // at -174, is above both corners and gives the scalloped edge.
        for (int i = 0; i < 6; i++)
        {
            float from = -96 + i * 32,
                to = from + 32;
            pen.Face(
                new(
                    new Knot(new(from, -162 - (1 - MathF.Abs(from) / 110) * 8), true),
                    new Knot(new(from * .4f, -212), true),
                    new Knot(new(0, -218), true),
                    new Knot(new(to * .4f, -212), true),
                    new Knot(new(to, -162 - (1 - MathF.Abs(to) / 110) * 8), true),
                    new(new((from + to) / 2, -174))
                ),
                i % 2 == 0 ? Parse("#5C8FC9") : Palette.Cream,
                1.9f
            );
        }
    }

    private static void Cabbage(BuildingPen pen)
    {
        pen.Box(-104, 104, -56, 56, -4, 8, timber, Parse("#8E6A50"));
        // Sets the outer leaves around an ellipse 58 wide and 30 high to each side, centred on (0,
        // -34). The .4 radians turn the ring a little; the first leaf lands near (53, -22).
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6 + .4f);
            pen.Pen.Surface(Shapes.Patch(pen.Chance, cos * 58, -34 + sin * 30, 46, 38, 9, .12f), Parse("#7FB06A"), 10, 5, 2.6f);
        }
        // Kept in a variable because both the surface and the crescent need the same outline, and
        // a second Patch drawn from pen.Chance need not match the first.
        Shape heart = Shapes.Patch(pen.Chance, 0, -66, 66, 58, 12, .04f);
        pen.Pen.Surface(heart, Parse("#A9D08A"), 16, 7, 3, inside: () =>
        {
            pen.Pen.Strokes(
                6,
                Parse("#DFF2C4"),
                "0,-10 -4,-60 6,-120",
                "-2,-44 -30,-62 -54,-62",
                "0,-58 26,-78 54,-80",
                "2,-80 -22,-98 -38,-96"
            );
            pen.Pen.Crescent(heart, -12, 10, Parse("#7FB06A").Faded(.6f));
        });
        // Flips the arch upright, as heights on a wall grow upwards and picture y grows downwards.
        // The flip has to come before the move, or it would turn the 8 into -8.
        pen.Face(Openings.Arch(18, 20, 22, 34).Scaled(1, -1).Moved(0, 8), rust, 2, outline: false);
        pen.Face(Shapes.Oval(-24, -52, 11), Palette.Moves, 2, outline: false);
        pen.Pen.Line("-24,-62! -24,-42!", 2.6f, pen.Line);
    }

    private static void ClothesLine(BuildingPen pen)
    {
        foreach ((float x, SKColor roof) in ((float, SKColor)[])[(-94, blue), (94, rust)])
        {
            // Each tower is drawn around its own 0, 0, so one set of numbers serves both and only
            // the place and the roof colour differ.
            pen.Pen.Placed(x, 0, () =>
            {
                pen.Drum(0, 0, 25, 21, -4, 116, stone);
                pen.Window(pen.Round(0, 0, 24), 100, 70, 26, 20, lit: true);
                pen.Door(pen.Front(-24), 0, -4, 16, 28, wood, plank);
                pen.Cone(0, 0, 32, 114, 168, roof);
            });
        }
        pen.Pen.Line("-74,-92! 0,-70 74,-94!", 3.4f, pen.Line);
        for (int i = 0; i < 5; i++)
        {
            // Hangs the shirts in a curve that follows the sag of the line. The half step makes it
            // symmetrical: the first and last are at about -81.7 and the middle one, where the
            // sine is 1, is at -72.
            float x = -56 + i * 28,
                y = -86 + 14 * MathF.Sin((i + .5f) / 5 * MathF.PI);
            pen.Pen.Surface(
                ((Shape)"-6,0! 6,0! 14,8! 10,17! 7,14! 8,40! -8,40! -7,14! -10,17! -14,8!").Moved(x, y),
                i % 2 == 0 ? Palette.Ours : Palette.Theirs,
                4,
                3,
                2.2f
            );
        }
        pen.Pen.Surface("-26,18! -30,0! 30,0! 26,18! 0,24", plank, 5, 2, 2.4f);
        foreach ((float x, float size) in ((float, float)[])[(-16, 11), (2, 14), (18, 11)])
            pen.Pen.Surface(Shapes.Oval(x, -4, size, size * .8f), SKColors.White, 3, 0, 1.8f);
    }

    private static void BowingTower(BuildingPen pen)
    {
        // The tower is built upright and then turned as a whole by 17 degrees, so the bands,
        // windows and roof stay aligned without any slanted numbers.
        pen.Pen.Placed(
            -10,
            4,
            () =>
            {
                pen.Drum(0, 0, 34, 30, -4, 128, stone);
                foreach (float z in (float[])[34, 74, 112])
                    pen.Drum(0, 0, 36, 36, z, z + 7, Parse("#CDB99C"));
                // The windows fit between the bands: with a height of 22 they fill 8 to 30, 46 to
                // 68 and 84 to 106, while the bands begin at 34, 74 and 112. Only the upper two
                // are lit.
                foreach ((float turn, float z) in ((float, float)[])[(96, 8), (112, 46), (78, 84)])
                    pen.Window(pen.Round(0, 0, 33), turn, z, 24, 22, lit: z > 40);
                pen.Cone(0, 0, 42, 128, 180, Parse("#A8553A"));
            },
            degrees: 17
        );
        // The prop stands outside the turned block, so its points are plain picture coordinates,
        // and it comes later so that it rests in front of the tower.
        pen.Pen.Line("96,16! 44,-76!", 13, pen.Line);
        pen.Pen.Line("96,16! 44,-76!", 8, wood);
        pen.Face("66,20! 66,-16! 72,-18! 74,0! 118,-4! 118,10! 76,14! 76,22!", wood, 2.2f);
        pen.Face("64,-16! 76,-18! 78,-24! 64,-22!", plank, 1.8f);
    }

    private static void GoldenKey(BuildingPen pen)
    {
        // The sign of x decides two things: houses left of the middle lean by -3 degrees with dark
        // windows, those on the right by 3 with lit ones. A house at exactly 0 would count as
        // left.
        foreach (
            (float x, float y, float high, string wall, string roof) in ((float, float, float, string, string)[])
                [
                    (-88, 16, 62, "#F2DFBC", "#B3593A"),
                    (-36, 8, 80, "#E6C9A4", "#6B6F92"),
                    (20, 14, 66, "#F4E6C6", "#5E7F6B"),
                    (74, 4, 78, "#EAD0A6", "#8C4A62"),
                ]
        )
            pen.Pen.Placed(
                x,
                y,
                () =>
                {
                    pen.Box(-23, 23, -20, 18, -4, high, Parse(wall));
                    pen.Door(pen.Front(-20), -7, -4, 15, 28, timber, plank);
                    pen.Window(pen.Front(-20), 7, high * .56f, 14, 18, lit: x > 0);
                    pen.GableToFront(-23, 23, -20, 18, high, 38, Parse(roof), Parse(wall), Parse(roof).Shaded(.6f), 5, rows: 2);
                },
                degrees: x > 0 ? 3 : -3
            );
        SKColor gold = Parse("#F2B92E");
        pen.Pen.Line("-56,-136! 100,-150!", 20, pen.Line);
        pen.Pen.Line("-56,-136! 100,-150!", 13, gold);
        pen.Pen.Surface("70,-144! 72,-116! 84,-117! 84,-128! 92,-129! 93,-114! 106,-115! 104,-148!", gold, 4, 3, 2.6f);
        // The shaft starts at x -56, which is 28 from the centre of this bow and equal to its
        // smaller radius, so painting the bow afterwards hides the blunt end.
        pen.Pen.Surface(Shapes.Star(-84, -134, 7, 34, 28), gold, 7, 5, 3);
        // The hole is dark paint on the bow and not an opening; nothing behind the key shows
        // through it.
        pen.Face(Shapes.Oval(-84, -134, 13), dark, 2, outline: false);
    }

    private static void TwoBridges(BuildingPen pen)
    {
        Shape stream = Shapes.Tube("-20,-74 4,-30 -8,10 14,46", 40, 46, 50, 58);
        pen.Pen.Line(stream, 14, Parse("#E9D6A2"), closed: true);
        pen.Pen.Surface(stream, Parse("#7DB0BC"), 0, 0, 0, alone: false);
        pen.Pen.Strokes(4, Parse("#E4F2EE"), "-16,-50 0,-46 12,-50", "-20,34 0,38 22,34");
        // Gives eleven points from x -96 to 94 along half a sine wave: the ends lie at y and the
        // middle at y - rise. The 10f matters, as whole-number division would give 0 for each i
        // below 10 and flatten the arch.
        Vector2[] Arch(float y, float rise) =>
            [.. Enumerable.Range(0, 11).Select(i => new Vector2(-96 + i * 19, y - rise * MathF.Sin(i / 10f * MathF.PI)))];
        // The lower arch is reversed so that the outline runs out along the top and back along the
        // bottom; otherwise it would cross itself. The deck is 20 thick at the ends and 36 in the
        // middle.
        pen.Face(Shapes.Angular([.. Arch(-42, 46), .. Arch(-22, 30).Reverse()]), Palette.Theirs, 2.4f);
        // Posts stand on the nine inner points and rise by 20. The rail below is the same arch
        // with y 20 higher up, -62 for -42, so the posts end exactly on it.
        for (int i = 1; i < 10; i++)
        {
            Vector2 at = Arch(-42, 46)[i];
            pen.Pen.Line(Shapes.Angular(at, at - new Vector2(0, 20)), 4.6f, Palette.Moves);
        }
        pen.Pen.Line(Shapes.Through(Arch(-62, 46)), 5, Palette.Moves);
        // The upper edge runs from left to right, and the points after it lead back from right to
        // left, rising to (0, 8) in the middle to leave an opening for the stream.
        Shape walls = Shapes.Angular([
            .. Arch(0, 24),
            new(94, 34),
            new(48, 36),
            new(40, 18),
            new(0, 8),
            new(-38, 20),
            new(-46, 38),
            new(-96, 36),
        ]);
        pen.Pen.Surface(walls, stone, 9, 5, 3, inside: () =>
            pen.Pen.Strokes(4, stone.Shaded(.8f), "-80,14 -60,14", "-60,-4 -34,-8", "36,-8 62,-2", "60,16 82,16", "-10,-12 14,-12")
        );
        foreach (float x in (float[])[-92, 92])
        {
            pen.Face(Shapes.Box(x - 9, -30, 18, 40, 2), stone.Lit(.3f), 2.2f);
            pen.Face(Shapes.Oval(x, -36, 10), slate, 2);
        }
    }

    private static void WoollenBells(BuildingPen pen)
    {
        pen.Box(-36, 36, -30, 30, -4, 84, stone);
        pen.Blocks(pen.Front(-30), -36, 36, 0, 78, stone, 9);
        pen.Door(pen.Front(-30), 0, -4, 22, 38, wood, plank);
        foreach ((float x, float y) in ((float, float)[])[(-34, -28), (34, -28), (34, 28)])
            pen.Box(x - 5, x + 5, y - 5, y + 5, 84, 142, stone);
        // This slab shares its lower height, 84, with the pillars and is painted after them, so it
        // covers their feet.
        pen.Box(-42, 42, -36, 36, 84, 91, stone.Lit(.4f));
        foreach ((float x, float size) in ((float, float)[])[(-15, 1), (16, 1.16f)])
        {
            Vector2 at = pen.At(x, -24, 96);
            pen.Pen.Surface(
                ((Shape)"-19,2! -14,-10 -11,-32 0,-38 11,-32 14,-10 19,2! 0,7").Scaled(size).Moved(at.X, at.Y),
                wool,
                5,
                3,
                2.4f,
                inside: () =>
                {
                    // Lays the stitches in three rows of four: the remainder gives the column and
                    // the whole-number division the row. Stitch 5 is column 1, row 1, at 4.6 left
                    // of and 16 above the bell's point. The steps do not use `size`, so both bells
                    // have the same grid.
                    for (int i = 0; i < 12; i++)
                        pen.Pen.Line(
                            ((Shape)"-4,-3! 0,1! 4,-3!").Moved(at.X - 14 + i % 4 * 9.4f, at.Y - 26 + i / 4 * 10),
                            2,
                            wool.Shaded()
                        );
                }
            );
            pen.Face(Shapes.Oval(at.X, at.Y - 41 * size, 7), rust, 1.8f);
        }
        // The roof follows the bells because it has to close over the top of the open storey.
        Vector2 tip = pen.Spire(-36, 36, -30, 30, 142, 206, slate, 8);
        pen.Face(Shapes.Star(tip.X, tip.Y - 8, 4, 12, 5), Palette.Brass, 1.8f);
    }

    private static void LongTable(BuildingPen pen)
    {
        // The far chairs come first so that the table covers them, and the near ones come after
        // it. Chairs and plates step down by about 0.24 for each unit to the right, which matches
        // the slant of the table; a new slant has to be carried into all three loops.
        for (int i = 0; i < 6; i++)
            pen.Chair(-108 + i * 42, -34 + i * 10, .84f, Parse(i % 2 == 0 ? "#C8573C" : "#3E6FB0"));
        pen.Face("-128,-34! 128,26! 118,42! -138,-18!", Palette.Cream, 2.6f);
        // Shares the table's front edge, from (-138, -18) to (118, 42), and drops 14 below it as
        // the hanging cloth.
        pen.Face("-138,-18! 118,42! 118,56! -138,-4!", Palette.Cream.Shaded(.5f), 2.4f);
        // The remainder varies the settings: plates 0, 3 and 6 stand alone, 1 and 4 have a loaf
        // beside them, 2 and 5 a bottle.
        for (int i = 0; i < 7; i++)
        {
            (float x, float y) = (-106 + i * 36, -24 + i * 8.6f);
            pen.Face(Shapes.Oval(x, y, 11, 5.4f), SKColors.White, 1.7f, outline: false);
            if (i % 3 == 1)
                pen.Pen.Surface(Shapes.Oval(x + 17, y - 4, 11, 8), Parse("#C9783E"), 3, 2, 1.9f);
            if (i % 3 == 2)
                pen.Face(Shapes.Box(x + 14, y - 18, 7, 19, 2), Parse("#5E9E4B"), 1.7f);
        }
        for (int i = 0; i < 6; i++)
            pen.Chair(-118 + i * 42, 24 + i * 10, .84f, Parse(i % 2 == 0 ? "#3E6FB0" : "#C8573C"), left: true);
        pen.Pen.Line("-132,-30! -132,-132!", 7, timber);
        pen.Pen.Line("130,30! 130,-92!", 7, timber);
        pen.Pen.Line("-132,-128! -40,-86 40,-74 130,-88!", 3, pen.Line);
        // Each y is the point on the string; the lantern is centred 12 below with a half height of
        // 13, so its top just reaches the string.
        foreach (
            (float x, float y, string paper) in ((float, float, string)[])
                [(-92, -106, "#F2872E"), (-46, -88, "#F2C53D"), (2, -78, "#E2445C"), (50, -74, "#8FC070"), (96, -80, "#F2C53D")]
        )
        {
            pen.Pen.Glow(x, y + 12, 26, 26, Parse(paper), .6f);
            pen.Pen.Surface(Shapes.Oval(x, y + 12, 12, 13), Parse(paper), 3, 3, 2);
        }
    }

    private static void Storehouse(BuildingPen pen)
    {
        pen.Box(-84, 84, -36, 36, -4, 88, Parse("#C9A58A"));
        pen.Blocks(pen.Front(-36), -84, 84, 0, 84, Parse("#C9A58A"), 16);
        pen.Gable(-84, 84, -36, 36, 88, 52, Parse("#6E5A7A"), Parse("#C9A58A"), rows: 5);
        // One unit in front of the box's own wall at -36, so the door, locks and openings lie on
        // its face.
        Wall front = pen.Front(-37);
        pen.Door(front, 0, -4, 62, 78, wood, Parse("#8E7C8C"));
        // Twenty locks, from -21 to 21 across and 9 to 61 up, all within a door 62 wide that ends
        // at 74. The shackle is drawn before the body, which hides its open ends. Brass falls on
        // the diagonals where i + row is 0, 3 or 6, seven locks in all.
        for (int row = 0; row < 5; row++)
        for (int i = 0; i < 4; i++)
        {
            Vector2 at = front.Place(new(-21 + i * 14, 9 + row * 13));
            pen.Pen.Line(((Shape)"-3,-3! -3,-7 0,-10 3,-7 3,-3!").Moved(at.X, at.Y), 2.2f, pen.Line);
            pen.Face(Shapes.Box(at.X - 5, at.Y - 4, 10, 9, 2), (i + row) % 3 == 0 ? Palette.Brass : Parse("#B8C0D0"), 1.5f, outline: false);
        }
        foreach (float x in (float[])[-60, 60])
            pen.Hole(front, x, 40, 15, 24);
        // Barrel takes picture coordinates, not ground ones, so the barrels do not move with the
        // house.
        pen.Barrel(-94, 30);
        pen.Barrel(-114, 20);
    }

    private static void TwoThrones(BuildingPen pen)
    {
        // Each step begins at the height where the last one ended and is set in by 7 at the sides
        // and 14 at the front. The fifth ends at height 36.
        for (int i = 0; i < 5; i++)
            pen.Box(-112 + i * 7, 112 - i * 7, -76 + i * 14, 52, i * 8 - 4, i * 8 + 4, stone, stone.Lit(.45f));
        foreach ((float x, SKColor cloth) in ((float, SKColor)[])[(-40, Palette.Ours), (40, Palette.Theirs)])
        {
            // The 36 is the top of the highest step; changing the number of steps or their height
            // means changing it too.
            Vector2 at = pen.At(x, 4, 36);
            pen.Pen.Placed(at.X, at.Y, () =>
            {
                pen.Pen.Surface("-30,4! -34,-94! -20,-108 0,-116 20,-108 34,-94! 30,4!", Parse("#E3B04A"), 8, 5, 3);
                pen.Pen.Surface("-20,-18! -22,-84 0,-98 22,-84 20,-18!", cloth, 6, 4, 2.2f, alone: false);
                pen.Pen.Surface("-34,-16! 34,-16! 36,6! -36,6!", Parse("#E3B04A"), 5, 3, 2.6f);
                foreach (float arm in (float[])[-36, 28])
                    pen.Face(Shapes.Box(arm, -38, 9, 42, 3), Parse("#E3B04A"), 2.2f);
                pen.Face("-14,-112! -17,-132! -7,-123! 0,-137! 7,-123! 17,-132! 14,-112!", Palette.Moves, 2);
                // The two thrones differ in more than their cloth: only the one in Palette.Ours
                // gets a cushion, and it is told apart by comparing colours.
                if (cloth == Palette.Ours)
                    pen.Pen.Surface("-22,-20 -24,-30 0,-34 24,-30 22,-20 0,-14", Parse("#F4C8D0"), 4, 3, 2);
            });
        }
    }

    private static void KitchenDoor(BuildingPen pen)
    {
        pen.Box(-126, 126, 20, 60, -4, 132, plaster);
        Wall back = pen.Front(20);
        // Leaves out the lower window at i 3, whose x is 0, because the door stands there. The lit
        // ones are 1 and 5 in the lower row and 0 and 4 in the upper.
        for (int row = 0; row < 2; row++)
        for (int i = 0; i < 7; i++)
            if (row == 1 || i is not 3)
                pen.Window(back, -108 + i * 36, 26 + row * 52, 16, 28, lit: (i + row) % 4 == 1);
        pen.Box(-130, 130, 16, 62, 132, 140, stone.Lit(.3f));
        pen.Gable(-126, 126, 20, 60, 140, 40, blue, plaster, rows: 4);
        // The corner towers follow the roof so that they cover its ends.
        foreach (float x in (float[])[-126, 126])
        {
            pen.Drum(x, 22, 20, 19, -4, 150, plaster);
            pen.Cone(x, 22, 27, 150, 206, blue);
        }
        pen.Door(back, 0, -4, 26, 44, Parse("#3E9A8C"), stone);
        // Height 60 lies between the top of the door at 40 and the upper windows at 78. The glow
        // is centred 16 lower, towards the door, and comes before the lamp so that the lamp stays
        // crisp on top.
        Vector2 lamp = back.Place(new(0, 60));
        pen.Pen.Glow(lamp.X, lamp.Y + 16, 62, 62, Parse("#FFE08A"), .85f);
        pen.Face(((Shape)"-8,8! -10,-7! 10,-7! 8,8!").Moved(lamp.X, lamp.Y), Parse("#FFE9A8"), 2, outline: false);
        // Ground y 2 is in front of the wall at 20, and x 24 and 34 are clear of the door, which
        // ends at 13.
        foreach (float x in (float[])[24, 34])
        {
            Vector2 boot = pen.At(x, 2);
            pen.Pen.Surface(((Shape)"-5,-19! 5,-19! 5,-7! 13,-4 13,3! -6,3!").Moved(boot.X, boot.Y), timber, 3, 2, 2);
        }
    }
}
