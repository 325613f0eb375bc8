/*
 * Paints the small decorations of a cell around its origin, in colours taken partly from the
 * land's palette. The painters are private and are reached through the list of names. Later
 * strokes cover earlier ones, so shadows come first and highlights or details last. Where
 * positions are scattered, a Random with a fixed seed is made anew at each call, so a decal looks
 * the same whenever it is drawn; adding or reordering draws from it changes the picture that
 * follows.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Things;

/// <summary>
/// Small things that lie on a cell and hinder nobody. They have no ink, for they can't be touched. Those of the water float in the middle
/// of a stream.
/// </summary>
internal static class Decals
{
    /// <summary>
    /// A new painter has to be entered here to be reachable from outside. The names are plain
    /// strings, so a changed name has to be changed wherever it is looked up as well.
    /// </summary>
    public static readonly (string Name, DrawThing Draw)[] All =
    [
        ("grass", Grass),
        ("flowers", Flowers),
        ("mushrooms", Mushrooms),
        ("pebbles", Pebbles),
        ("leaves", Leaves),
        ("bones", Bones),
        ("cracks", Cracks),
        ("tracks", Tracks),
        ("puddle", Puddle),
        ("sword", Sword),
        ("barley", Barley),
        ("water lilies", Lilies),
        ("water reeds", Reeds),
        ("water stones", Stepping),
    ];

    private static void Grass(Pen pen, LandPalette land)
    {
        foreach (
            (float x, float y, float size) in ((float, float, float)[])[(-24, -6, 1.3f), (8, -12, 1.1f), (26, 4, 1.4f), (-6, 12, 1.5f)]
        )
            pen.Placed(x, y, () => Plants.Tuft(pen, land), size);
    }

    private static void Flowers(Pen pen, LandPalette land)
    {
        // Three shades of the land's own flower colour, taken in turn by i % 3, so the nine
        // flowers come out as three of each.
        SKColor[] colours = [land.Flower, land.Flower.Mix(Palette.Health, .45f), land.Flower.Mix(Palette.Moves, .6f)];
        Random chance = new(4);
        for (int i = 0; i < 9; i++)
        {
            (float x, float y, float high) = (chance.Between(-34, 34), chance.Between(-16, 18), chance.Between(9, 16));
            pen.Brush(Shapes.Through(new(x, y), new(x + 1, y - high * .5f), new(x, y - high)), 2, land.Blades[0], 1, .5f);
            // Five petals stand 72 degrees apart around the top of the stem, on a ring 3.2 wide
            // and 2.4 high, which makes the blossom look tilted. The brass dot follows them to
            // cover the middle.
            for (int petal = 0; petal < 5; petal++)
            {
                (float sin, float cos) = MathF.SinCos(petal * MathF.Tau / 5);
                pen.Dot(x + cos * 3.2f, y - high + sin * 2.4f, 2.4f, colours[i % 3]);
            }
            pen.Dot(x, y - high, 1.7f, Palette.Brass);
        }
    }

    private static void Mushrooms(Pen pen, LandPalette land)
    {
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-14, -6, 1), (12, 0, 1.3f), (-2, 10, .8f)])
            pen.Placed(
                x,
                y,
                () =>
                {
                    pen.Dot(4, 2, 10, land.GroundShady.Shaded(), 3.4f);
                    pen.Surface("-3,0 -2.4,-9 2.4,-9 3,0 0,1.6", Palette.Cream, 2, 0, 0);
                    // The cap comes after the stem because its lower edge hangs to -5 in the
                    // middle and so hides the stem's top at -9.
                    pen.Surface(
                        "-10,-8! -7,-15 0,-18 7,-15 10,-8! 0,-5",
                        new Tone(SKColor.Parse("#C25A4A"), SKColor.Parse("#84384A"), SKColor.Parse("#F0987A"), Palette.Ink),
                        4,
                        2,
                        0
                    );
                    foreach ((float u, float v) in ((float, float)[])[(-4, -12), (2, -14), (5, -9)])
                        pen.Dot(u, v, 1.4f, Palette.Cream);
                },
                size
            );
    }

    private static void Pebbles(Pen pen, LandPalette land)
    {
        Random chance = new(9);
        for (int i = 0; i < 11; i++)
        {
            (float x, float y, float size) = (chance.Between(-34, 34), chance.Between(-17, 17), chance.Between(3, 7));
            // The shadow is a patch of its own from the same chance, not a copy of the pebble, so
            // their outlines differ a little. It must come first, as the pebble covers all but its
            // lower right edge.
            pen.Fill(Shapes.Patch(chance, x + 1.4f, y + 1.8f, size, size * .62f, 7, .14f), land.GroundShady.Shaded());
            pen.Surface(
                Shapes.Patch(chance, x, y, size, size * .62f, 7, .14f),
                new Tone(land.Stone, land.StoneDark, land.StoneLit, Palette.Ink),
                2.4f,
                1.4f,
                0
            );
        }
    }

    private static void Leaves(Pen pen, LandPalette land)
    {
        Random chance = new(2);
        string[] colours = ["#E0A848", "#C8703A", "#D98E3E", "#A85A3A"];
        for (int i = 0; i < 13; i++)
            pen.Placed(
                chance.Between(-36, 36),
                chance.Between(-18, 18),
                () =>
                {
                    // The lambda reads i, which a for loop shares between its rounds, so it has to
                    // run within Placed and not later. The position and the turn are arguments and
                    // are drawn from chance before that.
                    SKColor colour = SKColor.Parse(colours[i % 4]).Mix(land.Ground, .15f);
                    pen.Fill("-8,1! -2,-4 8,0! 0,5", colour);
                    pen.Brush("-7,1 0,0 7,0", 1.2f, colour.Shaded());
                },
                1,
                chance.Between(-90, 90)
            );
    }

    private static void Bones(Pen pen, LandPalette land)
    {
        SKColor bone = SKColor.Parse("#F0E4CE"),
            shade = land.GroundShady.Shaded();
        foreach ((float x, float y, float turn, float size) in ((float, float, float, float)[])[(-14, -4, 24, 1), (14, 6, -30, .86f)])
            pen.Placed(
                x,
                y,
                () =>
                {
                    // Each bone is drawn twice, first as a shadow 2 lower and then in its own
                    // colour. The offset lies inside Placed, so it turns with the bone.
                    foreach ((float down, SKColor colour) in ((float, SKColor)[])[(2, shade), (0, bone)])
                    {
                        pen.Line(Shapes.Angular(new(-14, down), new(14, down)), 4.6f, colour);
                        foreach ((float u, float v) in ((float, float)[])[(-15, -2.6f), (-15, 2.6f), (15, -2.6f), (15, 2.6f)])
                            pen.Dot(u, v + down, 3.2f, colour);
                    }
                },
                size,
                turn
            );
    }

    private static void Cracks(Pen pen, LandPalette land)
    {
        foreach (Shape crack in (Shape[])["-40,4 -18,-5 0,3 20,-4 42,4", "-4,2 -12,12 -28,18", "16,-4 24,-14 38,-18", "2,3 10,14 22,18"])
        {
            // The light stroke lies 1.6 lower and is a little broader than the dark one that
            // follows. What remains of it is a lit lower lip, which makes the crack look sunk into
            // the ground.
            pen.Brush(crack.Moved(0, 1.6f), 4, land.GroundLit, .1f, .1f);
            pen.Brush(crack, 3.4f, land.GroundShady.Shaded(1.4f), .1f, .1f);
        }
    }

    private static void Tracks(Pen pen, LandPalette land)
    {
        for (int i = 0; i < 5; i++)
        {
            // The steps run from -.34 to .34 along the cell, .17 apart, and change sides: prints
            // 0, 2 and 4 at .07, prints 1 and 3 at -.07.
            Vector2 at = Grid.Paper(-.34f + i * .17f, i % 2 == 0 ? .07f : -.07f);
            pen.Placed(
                at.X,
                at.Y,
                () =>
                {
                    pen.Fill("-7,-2 0,-4 8,-1 6,3 -4,3", land.GroundShady.Shaded(.9f), .75f);
                    pen.Dot(-10, 0, 2.6f, land.GroundShady.Shaded(.9f).Faded(.75f), 2);
                },
                1,
                30
            );
        }
    }

    private static void Puddle(Pen pen, LandPalette land)
    {
        Shape pool = "-40,2 -28,-14 -2,-18 24,-15 40,-2 30,14 4,18 -26,14";
        // The outline is laid down 12% larger as a wet shore, and the water then covers all but
        // its rim. A point at x 40 moves out to 44.8, so the rim is nearly 5 broad at the sides.
        pen.Fill(pool.Scaled(1.12f), land.Shore.Mix(land.GroundShady, .5f));
        pen.Fill(pool, land.Water);
        pen.Crescent(pool, 4, 6, land.WaterDeep);
        pen.Brush("-18,4 0,7 18,3", 2.8f, land.WaterLit.Mix(SKColors.White, .5f), .05f, .05f);
    }

    /// <summary>A sword that somebody has left behind.</summary>
    private static void Sword(Pen pen, LandPalette land) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                pen.Fill("-5,3! -5,-36! 6,-34! 8,3!", land.GroundShady.Shaded(), .5f);
                pen.Surface(
                    "-4,2! -4,-34! 4,-34! 4,2!",
                    new Tone(SKColor.Parse("#B4A89C"), SKColor.Parse("#7C6C74"), SKColor.Parse("#E2D8CC"), Palette.Ink),
                    3,
                    1,
                    0
                );
                pen.Surface("-12,-38! 12,-38! 12,-33! -12,-33!", "#8E6A40", 1.4f, 0, 0);
                pen.Surface("-2.4,-50! 2.4,-50! 2.4,-38! -2.4,-38!", "#6E4A3A", 1, 0, 0);
                // The heap of earth comes last, over the lower end of the blade, so that the sword
                // seems to stick in the ground.
                pen.Fill("-12,5 -5,-2 6,-2 13,5 0,8", land.Ground);
            },
            1,
            14
        );

    /// <summary>A patch of ripe barley.</summary>
    private static void Barley(Pen pen, LandPalette land)
    {
        SKColor straw = SKColor.Parse("#D9A94E").Mix(land.Ground, .12f),
            ripe = SKColor.Parse("#F2CE76"),
            shade = straw.Shaded(.8f);
        Random chance = new(15);
        pen.Fill(Shapes.Patch(chance, 0, 6, 46, 20), shade.Mix(land.GroundShady, .5f), .55f);
        // Sorting by Y lets nearer stalks cover those behind them. OrderBy reads its whole source
        // first, so the 26 positions are drawn from chance before the height and lean of the first
        // stalk.
        foreach (
            (float x, float y) in Enumerable
                .Range(0, 26)
                .Select(_ => (X: chance.Between(-42, 42), Y: chance.Between(-16, 18)))
                .OrderBy(stalk => stalk.Y)
        )
        {
            (float high, float lean) = (chance.Between(26, 36), chance.Between(2, 7));
            // A stalk rooted at (10, 0) with height 30 and lean 5 bends through (11.5, -18) to its
            // top at (15, -30). The ear is then turned by four times the lean, here 20 degrees, to
            // follow the bend.
            Vector2 top = new(x + lean, y - high);
            pen.Brush(Shapes.Through(new(x, y), new(x + lean * .3f, y - high * .6f), top), 2.2f, straw, 1, .7f);
            pen.Placed(
                top.X,
                top.Y,
                () =>
                {
                    pen.Fill("0,4 -3.2,-1 -2.4,-8 0,-13! 2.4,-8 3.2,-1", shade);
                    // The ripe colour is narrower and lies to the left, so the darker ear beneath
                    // stays visible as its shaded right side.
                    pen.Fill("-.4,3 -3,-1 -2.2,-7 -.4,-12! 1.4,-7 1.6,-1", ripe);
                    pen.Strokes(1, ripe, "0,-10 2,-16 4,-20", "-1,-9 -1,-15 -2,-20");
                },
                1,
                lean * 4
            );
        }
    }

    private static void Lilies(Pen pen, LandPalette land)
    {
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-16, -5, 1), (8, 3, 1.25f), (22, -8, .7f)])
            pen.Placed(
                x,
                y,
                () =>
                {
                    pen.Dot(1.4f, 2, 12, land.WaterDeep, 7);
                    // The outline starts and ends beside the centre, going out to (8, -6) and
                    // coming back from (12, 0). The wedge between them is the notch of the leaf.
                    pen.Surface(
                        "0,0! 8,-6 -2,-8 -12,-1 -6,6 6,6 12,0!",
                        new Tone(land.Leaf.Lit(.15f), land.Leaf.Shaded(), land.Leaf.Lit(.5f), Palette.Ink),
                        2,
                        1.4f,
                        0
                    );
                },
                size
            );
        // Six petals fan out in steps of 30 degrees from -75 to 75, evenly to both sides of
        // upright. They and the brass dot come after the leaves, since the blossom sits on the
        // middle one.
        for (int i = 0; i < 6; i++)
            pen.Placed(8, -1, () => pen.Fill("0,0! 3,-4 0,-10! -3,-4", SKColor.Parse("#FBE4EA")), 1, i * 30 - 75);
        pen.Dot(8, -2, 2, Palette.Brass);
    }

    private static void Reeds(Pen pen, LandPalette land)
    {
        Random chance = new(12);
        for (int i = 0; i < 9; i++)
        {
            (float x, float y, float high) = (chance.Between(-18, 18), chance.Between(-5, 6), chance.Between(28, 46));
            // Blades is read at 0 and 1, so a palette needs at least two of them. The sideways
            // bend of the tip is drawn from chance after the position and height of the reed.
            pen.Brush(
                Shapes.Through(new(x, y), new(x + 1, y - high * .6f), new(x + chance.Between(-5, 6), y - high)),
                3.4f,
                land.Blades[i % 2],
                1,
                .15f,
                .1f
            );
            // Reeds 0, 3 and 6 carry a head, from 60% to 95% of their height: on a reed of 40 it
            // spans 24 to 38 above the root.
            if (i % 3 == 0)
                pen.Line(Shapes.Angular(new(x + 1, y - high * .6f), new(x + 1, y - high * .95f)), 4.6f, SKColor.Parse("#9A6440"));
        }
    }

    private static void Stepping(Pen pen, LandPalette land)
    {
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-18, -3, 9), (4, 4, 11), (22, -5, 7)])
        {
            // Bright water around the stone, 3 lower and flatter than it. For size 9 it reaches
            // from 3.4 above y to 9.4 below, the stone about 5.6 either way, so the ring shows at
            // the sides and below but not above.
            pen.Dot(x, y + 3, size + 2.6f, land.WaterLit, (size + 2.6f) * .55f);
            pen.Surface(Shapes.Oval(x, y, size, size * .62f), new Tone(land.Stone, land.StoneDark, land.StoneLit, Palette.Ink), 4, 2, 0);
        }
    }
}
