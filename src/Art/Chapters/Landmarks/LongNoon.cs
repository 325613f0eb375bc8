/*
 * Paints seventeen desert landmarks, which the table All pairs with a string key and one or more
 * tuples of five numbers. A drawing method takes its BuildingPen and mixes two kinds of
 * coordinates: solids take x, y and a height z, while calls on pen.Pen take flat picture points
 * whose y grows downwards. At, and Place on a wall, turn the first kind into the second. Later
 * paint covers earlier paint, so the statements mostly run from far to near and from the ground
 * up, and their order is part of the picture. House, Camel and Palm are figures shared between
 * scenes.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.City;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters.Landmarks;

/// <summary>The landmarks of the Long Noon, a desert in which it is always half past noon.</summary>
internal static class LongNoon
{
    /// <summary>
    /// Parse throws on a malformed colour string. A bad value here therefore fails when the class
    /// is initialised, and spoils it for every landmark, whereas a bad value inside a method shows
    /// up only when that scene is drawn.
    /// </summary>
    private static readonly SKColor white = Parse("#F6E6C8"),
        sandstone = Parse("#DDB27C"),
        wood = Parse("#A97750"),
        plank = Parse("#C99A68"),
        timber = Parse("#8A5D3C"),
        blue = Parse("#3E6FB0"),
        teal = Parse("#2E8B7D"),
        rust = Parse("#C8573C"),
        bone = Parse("#F3E9D2"),
        dark = Parse("#3A2030");

    /// <summary>
    /// The tuples read as lowest and highest x, lowest and highest y, then a height, in the units
    /// of the solids below: the fort's (-84, 84, -60, 60, 60) has the corners of its courtyard
    /// floor. A scene with separate masses has several, as the tomb has a broad low one and a
    /// narrow tall one. Move a tuple along with the shapes it surrounds.
    /// </summary>
    public static readonly Landmark[] All =
    [
        new("well", Well, (-50, 50, -40, 40, 110)),
        new("sundial", Sundial, (-20, 20, -6, 6, 100)),
        new("oasis", Oasis, (-60, -40, -10, 10, 110), (50, 70, -10, 10, 120)),
        new("shy_lake", ShyLake, (40, 110, -20, 30, 24)),
        new("bazaar", Bazaar, (-50, 20, -40, 40, 80), (40, 90, -30, 10, 60)),
        new("giant", Giant, (-110, 110, -30, 30, 50)),
        new("coin_press", CoinPress, (-50, 50, -30, 30, 130)),
        new("tomb", Tomb, (-84, 84, -66, 66, 40), (-40, 40, -30, 30, 140)),
        new("whale", Whale, (-100, 90, -20, 20, 50)),
        new("ship", Ship, (-90, 100, -24, 24, 60)),
        new("bottles", Bottles, (-80, -40, -10, 20, 120), (-20, 20, -20, 16, 150), (44, 84, -14, 20, 110)),
        new("shade", Shade, (-36, 44, -24, 24, 170)),
        new("stable", Stable, (-110, 110, -24, 24, 60)),
        new("exchange", Exchange, (-84, 84, -44, 44, 110)),
        new("fort", Fort, (-84, 84, -60, 60, 60)),
        new("clause", Clause, (-90, 90, -20, 30, 130)),
        new("sunflowers", Sunflowers, (-80, 80, -30, 30, 70)),
    ];

    /// <summary>
    /// Stacks by matching heights: the paving ends at z 8, where the shaft and posts begin, the
    /// posts end at 84 under the roof slab, and the slab ends at 94, where the dome begins. Raising
    /// one part means raising those above it.
    /// </summary>
    private static void Well(BuildingPen pen)
    {
        pen.Drum(0, 0, 66, 64, -4, 8, Parse("#D9C7A6"), Parse("#F0E0C0"));
        pen.Drum(0, 0, 34, 34, 8, 30, sandstone, Parse("#3A6E86"));
        // Larger y is farther away, so the posts at y 30 are painted before those at y -30.
        // Joining the two loops is harmless only if this order is kept.
        foreach ((float x, float y) in ((float, float)[])[(-36, 30), (36, 30)])
            pen.Box(x - 6, x + 6, y - 6, y + 6, 8, 84, white);
        foreach ((float x, float y) in ((float, float)[])[(-36, -30), (36, -30)])
            pen.Box(x - 6, x + 6, y - 6, y + 6, 8, 84, white);
        pen.Box(-50, 50, -42, 42, 84, 94, white.Lit(.3f), white.Lit(.6f));
        // Dome hands back a flat picture point, its top, which is why the star is placed with
        // plain x and y and lifted by subtracting 8.
        Vector2 top = pen.Dome(0, 0, 46, 94, 58, blue);
        pen.Face(Shapes.Star(top.X, top.Y - 8, 4, 13, 5), Palette.Brass, 1.8f);
        // The rope starts at z 84, the underside of the roof slab, and the bucket is painted after
        // it so that it lies over the rope.
        pen.Pen.Line(Shapes.Angular(pen.At(0, 0, 84), pen.At(0, 0, 38)), 3, pen.Line);
        Vector2 bucket = pen.At(0, 0, 32);
        pen.Face(((Shape)"-9,-10! 9,-10! 7,6! -7,6!").Moved(bucket.X, bucket.Y), wood, 1.5f);
        // The money-changer's table, in the shade.
        pen.Box(58, 108, -48, -18, 14, 20, rust, Parse("#E0795C"));
        foreach ((float x, float y) in ((float, float)[])[(62, -44), (104, -44)])
            pen.Box(x - 2, x + 2, y - 2, y + 2, -4, 14, timber);
        // The inner loop includes its limit, so a stack holds i % 3 + 2 coins: 2, 3, 4 and 2 from
        // left to right. The lowest coin lies at z 21, just above the table top at 20, and the
        // others follow 5 apart, bottom first so that upper coins overlap lower ones.
        for (int i = 0; i < 4; i++)
        for (int coin = 0; coin <= i % 3 + 1; coin++)
        {
            Vector2 at = pen.At(68 + i * 11, -34, 21 + coin * 5);
            pen.Face(Shapes.Oval(at.X, at.Y, 6, 3.6f), Palette.Moves, 1.3f);
        }
    }

    // The sundial is as large as a village square, and its shadow is painted on.
    private static void Sundial(BuildingPen pen)
    {
        // The top of this drum is at z 10, and the rest of the dial is measured from there: the
        // middle point, the foot of the blade and the two low blocks.
        pen.Drum(0, 0, 116, 112, -4, 10, sandstone, Parse("#F6E3B8"));
        Vector2 middle = pen.At(0, 0, 10);
        pen.Pen.Line(Shapes.Oval(middle.X, middle.Y, 96, 42), 3, sandstone.Shaded());
        // Twelve marks stand 30 degrees apart. Those with i 0, 3, 6 and 9 are drawn 8 wide instead
        // of 4, which makes the quarters stand out.
        for (int i = 0; i < 12; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 6);
            // A circle on the ground looks flattened, so the vertical part is multiplied by Slant.
            // The marks then run from .84 to .96 of this vector, about 87 to 100 units out along
            // the x axis.
            Vector2 way = new(cos * 104, sin * 104 * BuildingPen.Slant);
            pen.Pen.Line(Shapes.Angular(middle + way * .84f, middle + way * .96f), i % 3 == 0 ? 8 : 4, Parse("#8C4A42"));
        }
        // The shadow is a fixed triangle, not worked out from the blade. It goes down before the
        // blade so that the blade stands on top of it; if the blade is moved, these points have to
        // be moved by hand.
        pen.Pen.Fill(
            Shapes.Angular(middle + new Vector2(-12, -3), middle + new Vector2(12, 3), middle + new Vector2(72, -26)),
            Parse("#5E3A5E"),
            .75f
        );
        // The blade is a right-angled triangle with its upright edge at x -34, rising from z 10 to
        // 118. The next quad repeats the sloping edge and shifts it by 4 in x and 10 in y, which
        // gives the blade its thickness.
        pen.Quad(blue, 1.8f, true, new(-34, 0, 10), new(30, 0, 10), new(-34, 0, 118));
        pen.Quad(blue.Lit(.4f), 1.4f, true, new(-34, 0, 118), new(30, 0, 10), new(34, 10, 10), new(-30, 10, 118));
        // Sits 8 above the blade's tip at z 118, on the same x; change it together with the blade.
        Vector2 sun = pen.At(-34, 2, 126);
        pen.Face(Shapes.Star(sun.X, sun.Y, 9, 22, 14), Palette.Brass, 1.8f);
        pen.Face(Shapes.Oval(sun.X, sun.Y, 11), Parse("#FFE9A8"), 1.4f, outline: false);
        foreach ((float x, float y) in ((float, float)[])[(-58, -66), (64, -56)])
            pen.Box(x - 9, x + 9, y - 5, y + 5, 10, 20, wood, plank);
    }

    /// <summary>
    /// Works wholly in flat picture coordinates: x and y are the foot, high is the distance up to
    /// the crown, and lean is how far the crown is shifted sideways, negative for left. Half way
    /// up, the trunk has made only a fifth of that shift, so it bends mostly near the top.
    /// </summary>
    internal static void Palm(BuildingPen pen, float x, float y, float high, float lean)
    {
        Shape trunk = Shapes.Tube(Shapes.Through(new(x, y + 2), new(x + lean * .2f, y - high * .5f), new(x + lean, y - high)), 13, 10, 8);
        pen.Pen.Surface(trunk, Parse("#A07850"), 4, 0, 2.2f, inside: () =>
        {
            // The rings follow a straight line from foot to crown while the trunk curves. Half way
            // up they differ by .3 of the lean, 3.6 for a lean of 12, and the reach of 12 to both
            // sides makes up for it. With high at 12 or less the loop does not run, so the
            // division by high never meets zero.
            for (float at = 12; at < high; at += 13)
                pen.Pen.Line(
                    Shapes.Angular(new(x - 12 + lean * at / high, y - at), new(x + 12 + lean * at / high, y - at + 3)),
                    2.4f,
                    Parse("#7C5840")
                );
        });
        // Angles are in degrees, and negative ones point up because y grows downwards. The list is
        // in painting order, not sorted: the flat side leaves come first, and the two steep ones,
        // -116 and -66, are laid over them.
        foreach (float turn in (float[])[-178, -148, -32, -2, -116, -66])
        {
            (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180);
            // The middle point is always above the crown and the tip below it, so the leaves
            // droop. At -2 degrees the tip hangs about 19 under the crown, at -116 degrees about
            // 6.
            Shape leaf = Shapes.Tube(
                Shapes.Through(
                    new(x + lean, y - high),
                    new(x + lean + 32 * cos, y - high - 10 + 20 * sin),
                    new(x + lean + 58 * cos, y - high + 20 + 16 * sin)
                ),
                8,
                21,
                14,
                2
            );
            // Angles below -90 point left and get the lighter green, so the crown looks lit from
            // that side.
            pen.Pen.Surface(leaf, Parse(turn < -90 ? "#86A64E" : "#64914A"), 4, 2.4f, 2);
        }
        foreach (float nut in (float[])[-6, 6])
            pen.Face(Shapes.Oval(x + lean + nut, y - high + 7, 5.4f), Parse("#8A5230"), 1.4f);
    }

    // A hammock, and a map that hangs on a line to dry.
    private static void Oasis(BuildingPen pen)
    {
        // The outline is made with pen.Chance, so it is built once and kept: bank, water and
        // crescent have to share the same shape. The bank is that shape enlarged and painted
        // first, which leaves only a rim of it showing round the water.
        Shape pond = Shapes.Patch(pen.Chance, 0, 12, 106, 38, 12, .06f);
        pen.Pen.Fill(pond.Moved(0, 0).Scaled(1.16f, 1.22f), Parse("#9DB45A"));
        pen.Pen.Surface(pond, Parse("#6FB4B4"), 0, 0, 0, alone: false);
        pen.Pen.Crescent(pond, 9, 7, Parse("#4E94A0"));
        pen.Pen.Strokes(4, Parse("#E4F4EA"), "-70,16 -48,19 -28,16", "10,28 32,31 52,28", "40,4 58,6 72,4");
        // The two palms lean towards each other, 12 and -12, and the line with the map is strung
        // between them afterwards.
        Palm(pen, -70, 2, 124, 12);
        Palm(pen, 74, -4, 138, -12);
        pen.Pen.Line("-64,-62! -10,-44 64,-66!", 2.6f, pen.Line);
        pen.Pen.Surface("-46,-54! -4,-47 48,-58! 34,-34 2,-26 -32,-32", Palette.Parchment, 4, 2, 2.2f, inside: () =>
        {
            pen.Pen.Line("-26,-44 -6,-38 10,-46 30,-42", 3, rust);
            pen.Pen.Line("22,-50! 32,-42!", 4, rust);
            pen.Pen.Line("32,-50! 22,-42!", 4, rust);
        });
        // Pegs go on after the map, since they have to lie over both its upper edge and the line.
        foreach ((float x, float y) in ((float, float)[])[(-40, -55), (40, -59)])
            pen.Face(Shapes.Box(x - 2.5f, y - 6, 6, 13, 2), wood, 1.2f);
        // This palm stands nearest, with its foot at y 46, and its crown comes up to about y -38,
        // over the lower part of the map. It must therefore follow the map and the pegs.
        Palm(pen, 18, 46, 84, 18);
        pen.Pen.Surface("32,-14! 60,14 102,-4! 92,18 62,26 42,14", Parse("#D9744E"), 5, 2, 2.2f);
    }

    // The lake is of quicksilver, and has moved just outside the fence that was built round it.
    private static void ShyLake(BuildingPen pen)
    {
        // One random outline serves for the shadow, the lake and its crescent, so it is kept in a
        // variable. The shadow is the same shape moved by 2 and 6 and painted first.
        Shape lake = Shapes.Patch(pen.Chance, 34, 16, 100, 44, 12, .07f);
        pen.Pen.Fill(lake.Moved(2, 6), Parse("#8C8296"));
        pen.Pen.Surface(lake, Parse("#C9CEDC"), 0, 0, 2.6f, inside: () =>
        {
            pen.Pen.Crescent(lake, 12, 10, Parse("#949AB4"));
            pen.Pen.Strokes(9, Parse("#FFFFFF"), "-30,4 0,-6 34,-6", "30,34 60,36 92,28");
            pen.Pen.Strokes(5, Parse("#F4F8FF"), "46,10 70,12 96,6", "-36,26 -16,30 4,28");
        });
        // The lake has two eyes of light and looks at whoever comes.
        foreach (float x in (float[])[16, 42])
        {
            pen.Face(Shapes.Oval(x, 12, 8, 10), SKColors.White, 1.6f, outline: false);
            // Both pupils are set 3 to the left of the middle of the eye, which turns the gaze
            // left, towards the fence.
            pen.Pen.Dot(x - 3, 13, 4, pen.Line, 5);
        }
        // Draws a straight run of fence between two flat points, rails first so that the posts
        // stand in front of them. The rails are stroked 8 wide in the line colour and again 4.6
        // wide in plank, which leaves an edge of 1.7 on both sides.
        void Fence(float fromX, float fromY, float toX, float toY, int posts)
        {
            Vector2 from = new(fromX, fromY),
                to = new(toX, toY);
            foreach (float up in (float[])[14, 28])
                pen.Pen.Line(Shapes.Angular(from - new Vector2(0, up), to - new Vector2(0, up)), 8, pen.Line);
            foreach (float up in (float[])[14, 28])
                pen.Pen.Line(Shapes.Angular(from - new Vector2(0, up), to - new Vector2(0, up)), 4.6f, plank);
            for (int i = 0; i < posts; i++)
            {
                // The divisor is posts - 1, which puts a post on both ends: 4 posts fall at 0,
                // 1/3, 2/3 and 1. It needs at least 2 posts, since a single one would give 0 / 0,
                // and the f keeps the division from being a whole-number one.
                Vector2 at = Vector2.Lerp(from, to, i / (posts - 1f));
                pen.Face(((Shape)"-5,4! -5,-34! 0,-42! 5,-34! 5,4!").Moved(at.X, at.Y), wood, 1.6f);
            }
        }
        // The three runs share their corner points, (-128, -18) and (-108, 34), so they join up,
        // and the corner posts are simply painted twice. The far run comes first and the nearest
        // last.
        Fence(-128, -18, -40, -46, 4);
        Fence(-128, -18, -108, 34, 3);
        Fence(-108, 34, -52, 52, 3);
        pen.Face("-104,-52! -62,-64! -62,-88! -104,-76!", Palette.Cream, 1.8f);
        pen.Pen.Strokes(4, Parse("#8C4A42"), "-97,-70 -82,-74 -69,-78", "-97,-60 -84,-64 -72,-67");
        pen.Pen.Line("-83,-60! -83,-28!", 6, timber);
    }

    private static void Bazaar(BuildingPen pen)
    {
        // The tent is borrowed from the Larkshore landmarks, so a change to it there also shows
        // here.
        Larkshore.Tent(pen, -16, 16, 66, 50, 118, teal);
        pen.Box(-66, 30, -44, -24, -4, 24, wood, plank);
        // The balls have a radius of 8 and are centred at z 29, 5 above the stall's top at 24,
        // which makes them seem to rest on it.
        foreach ((float x, string colour) in ((float, string)[])[(-54, "#E8743B"), (-34, "#8FA84A"), (-14, "#F0C860"), (8, "#B3423A")])
        {
            Vector2 at = pen.At(x, -36, 29);
            pen.Face(Shapes.Oval(at.X, at.Y, 8), Parse(colour), 1.4f);
        }
        // Lost property, one of everything: a door in its frame, an anchor, a bed.
        pen.Box(52, 88, -4, 4, -4, 74, Parse("#F0DFC0"), Parse("#FFF3D6"));
        pen.Door(pen.Front(-4), 70, -4, 22, 60, rust, Parse("#F0DFC0"));
        Vector2 anchor = pen.At(-106, -20);
        // The anchor's three strokes are first all drawn wide in the line colour, then all again
        // narrower in grey. Finishing one stroke at a time would leave dark edges across the
        // joints.
        pen.Pen.Line(((Shape)"0,-62! 0,0!").Moved(anchor.X, anchor.Y), 13, pen.Line);
        pen.Pen.Line(((Shape)"-32,-20 -22,-3 0,3 22,-3 32,-20").Moved(anchor.X, anchor.Y), 13, pen.Line);
        pen.Pen.Line(((Shape)"-16,-46! 16,-46!").Moved(anchor.X, anchor.Y), 12, pen.Line);
        pen.Pen.Line(((Shape)"0,-62! 0,0!").Moved(anchor.X, anchor.Y), 7, Parse("#7C8AA0"));
        pen.Pen.Line(((Shape)"-32,-20 -22,-3 0,3 22,-3 32,-20").Moved(anchor.X, anchor.Y), 7, Parse("#7C8AA0"));
        pen.Pen.Line(((Shape)"-16,-46! 16,-46!").Moved(anchor.X, anchor.Y), 6, Parse("#93A0B4"));
        pen.Face(Shapes.Oval(anchor.X, anchor.Y - 68, 7), Parse("#B8C2D0"), 2);
        // The bed is painted last because it lies nearest, at y -82 to -52. Its pillow starts at z
        // 14, the height of the mattress top.
        pen.Box(34, 100, -82, -52, -2, 14, Parse("#5C8FC9"), Palette.Cream);
        pen.Box(94, 102, -84, -50, -4, 36, wood, plank);
        pen.Box(76, 92, -78, -56, 14, 21, SKColors.White, SKColors.White);
    }

    // A sleeper as long as a hill, with a village on his blanket.
    private static void Giant(BuildingPen pen)
    {
        SKColor skin = Parse("#D8A87C"),
            blanket = Parse("#B9694A");
        // Painted in layers: head, face and hair, then the blanket over the body, then the village
        // on the blanket, and last a piece of skin at the right that comes out over the blanket's
        // end.
        pen.Pen.Surface("-132,14! -136,-8 -124,-34 -106,-46 -92,-40! -84,-54 -74,-42! -62,-32 -48,-20! -40,14!", skin, 10, 4, 2.8f);
        pen.Pen.Strokes(4, pen.Line, "-118,-18 -108,-14 -98,-18", "-84,-22 -78,-18 -70,-20");
        pen.Pen.Surface("-134,-12! -146,-34 -126,-54 -104,-52! -112,-34", Parse("#7C5A42"), 6, 2, 2.4f);
        pen.Pen.Surface(
            "-62,16! -58,-34 -30,-60 6,-58 34,-42 62,-46 92,-62 116,-48 138,-6 140,18! 40,26",
            blanket,
            16,
            5,
            2.8f,
            inside: () =>
            {
                pen.Pen.Strokes(
                    9,
                    Parse("#E3A15C"),
                    "-50,-44 -40,-8 -46,22",
                    "-6,-62 0,-18 -6,26",
                    "42,-48 46,-10 42,26",
                    "92,-66 98,-20 94,26"
                );
                pen.Pen.Strokes(7, Parse("#7C8AA0"), "-64,-10 20,2 142,-10");
            }
        );
        // The house at (48, -4) is the lowest in the picture and comes last, so that it covers its
        // neighbours where they meet.
        foreach ((float x, float y, int kind) in ((float, float, int)[])[(-18, -40, 0), (22, -30, 2), (70, -42, 1), (48, -4, 2)])
            House(pen, new(x, y), .72f, kind);
        pen.Pen.Surface("122,6! 128,-38 140,-44 150,-34 146,8!", skin, 6, 2, 2.4f);
        // Three letters grow from 8 to 15 as they rise. The letter is written round the origin,
        // scaled there and only then moved, so that its size does not disturb its place. A cream
        // stroke over a wider dark one gives the outline.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-92, -72, 8), (-78, -92, 11), (-60, -116, 15)])
        {
            pen.Pen.Line(((Shape)"-1,-1! 1,-1! -1,1! 1,1!").Scaled(size).Moved(x, y), 7, pen.Line);
            pen.Pen.Line(((Shape)"-1,-1! 1,-1! -1,1! 1,1!").Scaled(size).Moved(x, y), 3.4f, Palette.Cream);
        }
    }

    /// <summary>
    /// Draws a small house in its own coordinates, which Placed sets down at a flat picture point
    /// and scales; a caller with ground coordinates converts them with At first, as the fort does.
    /// Kind 2 has a dome, and other kinds have a small upper room. Only kind 1 has a dark window,
    /// so an unknown number looks like kind 0. Both tops begin at z 40, the top of the walls.
    /// </summary>
    private static void House(BuildingPen pen, Vector2 at, float size, int kind) =>
        pen.Pen.Placed(
            at.X,
            at.Y,
            () =>
            {
                pen.Box(-26, 26, -20, 20, -4, 40, white, white.Lit(.5f));
                pen.Window(pen.Front(-20), 8, 14, 12, 16, lit: kind != 1, square: true);
                pen.Door(pen.Front(-20), -12, -4, 12, 24, teal, sandstone);
                if (kind == 2)
                    pen.Dome(0, 0, 18, 40, 22, blue);
                else
                    pen.Box(-20, 4, -8, 16, 40, 58, white, white.Lit(.5f));
            },
            size
        );

    /// <summary>
    /// Draws a camel whose feet stand at the flat point given, with the head to the right unless
    /// left mirrors it. The numbers inside are for size 1: the feet reach y 2 and the ears about y
    /// -80.
    /// </summary>
    internal static void Camel(BuildingPen pen, Vector2 at, float size, bool left = false) =>
        pen.Pen.Placed(
            at.X,
            at.Y,
            () =>
            {
                // The dark legs are drawn before the coloured ones and end 1 lower, which leaves a
                // dark edge under the feet. The body follows and hides the tops of the legs.
                foreach (float x in (float[])[-20, -11, 12, 20])
                    pen.Pen.Line(Shapes.Angular(new(x, -22), new(x - 1, 2)), 8, pen.Line);
                foreach (float x in (float[])[-20, -11, 12, 20])
                    pen.Pen.Line(Shapes.Angular(new(x, -22), new(x - 1, 1)), 4.4f, Parse("#C08E5C"));
                pen.Pen.Surface(
                    "-28,-22! -28,-40 -18,-46! -8,-62 2,-48! 12,-60 22,-44! 34,-46 38,-66! 36,-76 48,-80 60,-72 58,-64! 48,-62 46,-44 34,-22! 0,-16",
                    Parse("#D9A66C"),
                    6,
                    3,
                    2.6f
                );
                pen.Face("-10,-54! 4,-50! 8,-28! -12,-28!", rust, 1.4f);
                pen.Pen.Dot(48, -72, 2.6f, pen.Line);
            },
            size,
            mirrored: left
        );

    // The press is as tall as a house and worked by one patient camel.
    private static void CoinPress(BuildingPen pen)
    {
        // The parts meet by height along one axis: base up to z 12, block up to 40, a coin at 44,
        // then a gap up to the stamp at 62, from which the screw rises at 84 to 160.
        pen.Drum(0, 0, 62, 60, -4, 12, sandstone, Parse("#EFD8AC"));
        pen.Drum(0, 0, 36, 34, 12, 40, Parse("#8E7C8C"), Parse("#B4A6B4"));
        Vector2 coin = pen.At(0, 0, 44);
        pen.Face(Shapes.Oval(coin.X, coin.Y, 26, 12), Palette.Moves, 1.6f);
        foreach (float x in (float[])[-46, 46])
            pen.Box(x - 8, x + 8, -8, 8, 12, 134, timber);
        pen.Drum(0, 0, 24, 24, 62, 84, Parse("#7C8AA0"), Parse("#9AA6BA"));
        pen.Drum(0, 0, 9, 9, 84, 160, Parse("#B8C2D0"));
        // The thread is eight slanted strokes, from z 90 to 153 in steps of 9, each rising by 5
        // across the screw. They lie at y -6, on the near side. The crossbeam comes afterwards and
        // covers those between z 120 and 138, so the screw seems to pass behind it.
        for (float z = 90; z < 156; z += 9)
            pen.Pen.Line(Shapes.Angular(pen.At(-9, -6, z), pen.At(9, -6, z + 5)), 2.4f, Parse("#6A7690"));
        pen.Box(-60, 60, -11, 11, 120, 138, wood, plank);
        pen.Beam(pen.Front(-14), -10, 160, 118, 156, 10, timber);
        // The rope is tied at x 112, just short of the beam's end at 118. It bends through a point
        // 60 percent of the way down, pushed 8 to the right, and ends 40 above the camel's feet.
        // The camel is painted over that end.
        Vector2 end = pen.At(112, -14, 154),
            camel = pen.At(104, -64);
        pen.Pen.Line(Shapes.Through(end, Vector2.Lerp(end, camel, .6f) + new Vector2(8, 0), camel + new Vector2(0, -40)), 4, pen.Line);
        Camel(pen, camel, .9f);
        // Coins are laid from the bottom up, 7 apart, so the pile of 5 has its top coin at z 28.
        // The pile farthest back comes first.
        foreach ((float x, float y, int high) in ((float, float, int)[])[(-84, -40, 5), (-66, -62, 3), (-98, -62, 2)])
            for (int i = 0; i < high; i++)
            {
                Vector2 at = pen.At(x, y, i * 7);
                pen.Face(Shapes.Oval(at.X, at.Y, 13, 7), Palette.Moves, 1.5f);
            }
    }

    // The tomb has nine floors, one window and one curtain.
    private static void Tomb(BuildingPen pen)
    {
        // The floors are 17 high and shrink by 9.4 on either side, from a half width of 92 at the
        // bottom to 16.8 at the top. The lowest one also goes 4 below the ground. The ninth ends
        // at 9 * 17 = 153, where the teal box starts, so a change in count or height has to be
        // carried over to that box.
        for (int i = 0; i < 9; i++)
        {
            float half = 92 - 9.4f * i,
                low = 17 * i;
            pen.Box(
                -half,
                half,
                -half * .74f,
                half * .74f,
                low - (i == 0 ? 4 : 0),
                low + 17,
                sandstone.Mix(Parse("#F6E2B8"), i * .08f),
                sandstone.Lit(.55f)
            );
            // The two narrowest floors get no blocks. On the others the whole-number division
            // lowers the last argument slowly: 6, 6, 5, 5, 4, 4, 3.
            if (i < 7)
                pen.Blocks(pen.Front(-half * .74f), -half, half, low + 2, low + 15, sandstone, 6 - i / 2);
        }
        // The window is tall enough to cross two floors, from z 52 to 77, so it is set on a plane
        // at y -55, in front of both: their faces are at about -47 and -40. The two curtain halves
        // are a step nearer still, at -56, and written in wall coordinates that Place turns into
        // picture points.
        pen.Window(pen.Front(-55), 22, 52, 20, 25, lit: true, square: true, frame: white);
        pen.Face(((Shape)"11,79! 22,78! 20,66 12,54!").Mapped(pen.Front(-56).Place), rust, 1.3f, outline: false);
        pen.Face(((Shape)"33,79! 24,78! 26,66 32,54!").Mapped(pen.Front(-56).Place), rust, 1.3f, outline: false);
        // The lowest floor's face lies at 92 * .74, about y -68, so the doorway at -69 is just in
        // front of it. It has to move if the floor's size changes.
        pen.Hole(pen.Front(-69), -34, -4, 24, 17);
        pen.Box(-12, 12, -10, 10, 153, 170, teal, Parse("#66BFA6"));
    }

    // Washing hangs between the whale's ribs.
    private static void Whale(BuildingPen pen)
    {
        // Seven pairs of ribs run from x -22 to 104. The heights are looked up by i, so the list
        // must have at least as many entries as the loop has turns.
        for (int i = 0; i < 7; i++)
        {
            float x = -22 + i * 21,
                y = 2 - i * 1.6f,
                high = ((float[])[76, 96, 104, 98, 82, 62, 42])[i];
            // The first of each pair is the far rib: shaded darker, 14 to the right and 9 higher
            // in the picture. The near one follows and overlaps it.
            foreach ((float way, float aside) in ((float, float)[])[(-1, 14), (1, -4)])
                pen.Pen.Surface(
                    Shapes.Tube(
                        Shapes.Through(
                            new(x + aside, y + way * 9),
                            new(x + aside - 22, y - high * .5f + way * 5),
                            new(x + aside - 2, y - high),
                            new(x + aside + 20, y - high * .92f)
                        ),
                        12,
                        11,
                        8,
                        3
                    ),
                    way > 0 ? bone : bone.Shaded(.5f),
                    3,
                    0,
                    2.2f
                );
        }
        // The skull comes after the ribs so that it covers the feet of the foremost ones.
        pen.Pen.Surface("-128,12! -138,-16 -116,-46 -78,-56 -44,-44 -26,-18 -34,8! -60,14! -92,2 -122,2!", bone, 9, 4, 2.8f);
        pen.Face("-74,-34 -58,-40 -48,-30 -58,-20", dark, 1.4f, outline: false);
        pen.Pen.Strokes(4, bone.Shaded(1.2f), "-124,-4 -96,-10 -62,2", "-112,-36 -92,-44 -76,-44");
        pen.Pen.Line("-10,-92! 30,-78 76,-74 122,-46!", 2.8f, pen.Line);
        foreach (
            (float x, float y, string colour) in ((float, float, string)[])
                [(4, -88, "#C8573C"), (34, -79, "#FFF3D6"), (64, -75, "#3E6FB0"), (92, -66, "#E3B93E")]
        )
            pen.Face(((Shape)"-11,0! 11,2! 12,26! 4,23 -2,28! -11,24!").Moved(x, y), Parse(colour), 1.6f);
        pen.Pen.Surface("120,-6! 150,-34 162,-30! 152,-10 160,6! 146,8", bone, 4, 2, 2.4f);
    }

    // Half of the ship has already become planks.
    private static void Ship(BuildingPen pen)
    {
        SKColor hull = Parse("#9A5F42");
        // These slanting props are painted before the hull, so only their lower ends show beneath
        // it.
        foreach (float x in (float[])[-60, 0, 60])
            pen.Pen.Line(Shapes.Angular(new(x + 12, 18), new(x - 2, -30)), 9, timber);
        pen.Pen.Surface("-128,-62! -60,-40 40,-42 64,-48! 66,-10 60,8! -40,12 -92,-4 -118,-36", hull, 14, 4, 2.8f, inside: () =>
        {
            pen.Pen.Strokes(4.4f, hull.Shaded(1.1f), "-124,-46 -50,-26 66,-30", "-110,-30 -40,-12 66,-14", "-90,-12 -30,2 66,0");
            pen.Pen.Strokes(9, Parse("#E3B93E"), "-130,-56 -50,-34 66,-40");
        });
        // The hull's planking stops near x 66, and these bare ribs carry its line onwards. The
        // timber along the bottom is painted after them and covers their feet.
        foreach (float x in (float[])[78, 96, 114])
            pen.Pen.Surface(Shapes.Tube(Shapes.Through(new(x, 6), new(x + 10, -18), new(x + 4, -46)), 9, 8, 5), plank, 2, 0, 2.2f);
        pen.Pen.Surface("58,6! 130,2! 130,12! 58,15!", timber, 2, 0, 2.2f);
        // The masts start at y -40, about the height of the deck, and lean 4 to the right on their
        // way up. That puts the left one's top at (-40, -172), which is why the flag below is
        // fixed at x -40. The sails are painted later so that they hang in front.
        foreach (float x in (float[])[-44, 20])
        {
            pen.Pen.Line(Shapes.Angular(new(x, -40), new(x + 4, -172)), 11, pen.Line);
            pen.Pen.Line(Shapes.Angular(new(x, -40), new(x + 4, -172)), 6, plank);
        }
        pen.Pen.Surface("-86,-146! -40,-152 6,-148! 10,-112 2,-78! -40,-84 -84,-76! -72,-110", Palette.Cream, 10, 4, 2.6f, inside: () =>
            pen.Pen.Strokes(5, Parse("#D9C0A0"), "-70,-120 -40,-124 4,-120")
        );
        pen.Pen.Surface("4,-140! 24,-144 44,-138! 40,-120! 28,-126! 20,-112! 12,-124!", Palette.Cream, 5, 2, 2.4f);
        pen.Flag(new(-40, -168), teal, 24, 30);
        // Planks are piled from the bottom up, 6 high each. Odd ones are pushed back by 6 and take
        // the other colour, so the layers can be told apart: with i at 1 the plank lies at y -58
        // to -48 and z 2 to 8.
        for (int i = 0; i < 5; i++)
            pen.Box(96, 156, -64 + i % 2 * 6, -54 + i % 2 * 6, i * 6 - 4, i * 6 + 2, i % 2 == 0 ? plank : wood, plank.Lit(.3f));
    }

    // The bottles are as large as towers and turn their necks to the wind.
    private static void Bottles(BuildingPen pen)
    {
        // The list is the painting order. The third bottle overlaps the second and the fourth, the
        // largest, overlaps the first, so reordering the entries changes which glass is in front.
        foreach (
            (float x, float y, float size, string glass) in ((float, float, float, string)[])
                [(-84, 4, .92f, "#5FA796"), (76, -2, .86f, "#C8743C"), (34, -16, 1.1f, "#4F86A8"), (-34, 8, 1.24f, "#7FA84E")]
        )
        {
            SKColor colour = Parse(glass);
            // The bottle is written round its foot at size 1. Shine, sand, stopper, label and
            // writing go through the same Scaled and Moved, in that order, and so stay in place on
            // the glass; a new detail has to do likewise.
            Shape bottle = ((Shape)"-25,4! -27,-60 -22,-84 -9,-98! -9,-128! 9,-128! 9,-98! 22,-84 27,-60 25,4! 0,12")
                .Scaled(size)
                .Moved(x, y);
            pen.Pen.Surface(bottle, new(colour, colour.Shaded(.9f), colour.Lit(.6f), colour.Shaded(1.3f)), 12 * size, 5, 2.8f, inside: () =>
            {
                pen.Pen.Brush(((Shape)"-17,-14 -18,-50 -14,-78").Scaled(size).Moved(x, y), 7 * size, SKColors.White.Faded(.75f), .4f, .3f);
                // The sand is written 30 to either side while the glass is at most 27 wide there,
                // so it reaches both walls without leaving a gap.
                pen.Pen.Fill(((Shape)"-30,14! -30,-16! 30,-20! 30,14!").Scaled(size).Moved(x, y), Parse("#F0D8A4"), .7f);
            });
            pen.Face(((Shape)"-12,-122! 12,-122! 12,-133! -12,-133!").Scaled(size).Moved(x, y), colour.Lit(.35f), 1.8f);
            pen.Face(((Shape)"-18,-30! 18,-34! 18,-58! -18,-54!").Scaled(size).Moved(x, y), Palette.Cream, 1.5f, outline: false);
            pen.Pen.Strokes(
                3.4f,
                rust,
                ((Shape)"-11,-46 0,-48 11,-50").Scaled(size).Moved(x, y),
                ((Shape)"-11,-38 -2,-40 8,-41").Scaled(size).Moved(x, y)
            );
        }
        pen.Pen.Strokes(5, Palette.Cream, "-60,-150 -20,-162 10,-150 4,-142", "40,-140 74,-152 104,-140");
    }

    // A village on wheels, which always stands in the shade of a tall rock.
    private static void Shade(BuildingPen pen)
    {
        // The shadow is laid down first and half transparent, stretching to the right. The two
        // houses further down are placed within it, so their positions and these points belong
        // together.
        pen.Pen.Fill("-30,6! 30,16! 176,40! 190,20! 96,-18!", Parse("#6A4470"), .42f);
        pen.Pen.Surface(
            "-46,12! -40,-30 -52,-64 -36,-112! -40,-150 -14,-186! 22,-178! 38,-140 30,-104! 46,-60 40,-20 52,10! 0,20",
            Parse("#C98A62"),
            26,
            5,
            2.8f,
            inside: () => pen.Pen.Strokes(8, Parse("#E5B486"), "-50,-140 0,-132 44,-140", "-50,-92 0,-84 44,-92", "-50,-44 0,-36 50,-44")
        );
        foreach ((float x, float y, float size, int kind) in ((float, float, float, int)[])[(74, 10, .82f, 0), (118, 24, .78f, 2)])
        {
            House(pen, new(x, y), size, kind);
            // The wheels are painted after their house, so they stand in front of it. The term
            // wheel * .2f puts the right wheel 3.4 lower and the left one 3.4 higher, which makes
            // the pair follow the slope of the ground.
            foreach (float wheel in (float[])[-17, 17])
            {
                pen.Face(Shapes.Oval(x + wheel * size * 1.1f, y + 9 * size + wheel * .2f, 11 * size), plank, 2);
                pen.Pen.Dot(x + wheel * size * 1.1f, y + 9 * size + wheel * .2f, 3, pen.Line);
            }
        }
        pen.Flag(new(74, -36), Parse("#E3B93E"), 24, 24);
    }

    // Forty horses look out of a white stable, all in harness.
    private static void Stable(BuildingPen pen)
    {
        pen.Box(-122, 122, -26, 26, -4, 62, white);
        Wall front = pen.Front(-26);
        // Six openings are drawn, from x -102 to 102 in steps of 40.8, which spreads them evenly
        // over the wall. Coat colours repeat after three.
        for (int i = 0; i < 6; i++)
        {
            float x = -102 + i * 40.8f;
            pen.Hole(front, x, 14, 29, 40, Parse("#4A2F3A"), 1.5f);
            // Place turns a point on the wall into a picture point, and the horse's head is then
            // drawn round it in flat units.
            Vector2 neck = front.Place(new(x, 20));
            SKColor coat = Parse(((string[])["#A8653A", "#6B4A3E", "#D9B98C"])[i % 3]);
            pen.Pen.Surface(((Shape)"-9,4! -6,-18 2,-30! 10,-32! 18,-12 17,-4! 8,-8 10,4!").Moved(neck.X, neck.Y), coat, 4, 2, 2.2f);
            pen.Pen.Line(((Shape)"5,-24! 14,-13!").Moved(neck.X, neck.Y), 3.4f, rust);
            pen.Pen.Dot(neck.X + 8, neck.Y - 21, 2, pen.Line);
            // The half door stands 3 in front of the wall and reaches z 14, the lower edge of the
            // opening. It comes after the horse and hides whatever of the neck falls below that
            // edge.
            pen.Box(x - 16, x + 16, -29, -26, -4, 14, wood);
        }
        pen.Eave(-122, 122, -26, 62);
        pen.Gable(-122, 122, -26, 26, 62, 44, rust, white, rows: 4);
        // The roof starts at z 62 and rises 44, to 106. The turret starts lower, at 96, so that it
        // sits astride the ridge instead of hovering over it.
        pen.Box(-16, 16, -12, 12, 96, 112, white);
        // Spire hands back its tip as a flat point. Adding 4 to y moves the flag's foot down, so
        // that it overlaps the spire and no gap shows.
        Vector2 tip = pen.Spire(-16, 16, -12, 12, 112, 142, rust, 5);
        pen.Flag(tip + new Vector2(0, 4), Palette.Brass, 22, 24);
    }

    private static void Exchange(BuildingPen pen)
    {
        SKColor marble = Parse("#EFE8DC");
        // Four steps draw in by 5 at the sides and 7 at the front, while the back stays at y 52.
        // Each is 6 high, and the last ends at z 20, which is where the hall, door and columns
        // begin.
        for (int i = 0; i < 4; i++)
            pen.Box(-104 + i * 5, 104 - i * 5, -74 + i * 7, 52, i * 6 - 4, i * 6 + 2, marble.Shaded(.15f), marble.Lit(.4f));
        pen.Box(-78, 78, -18, 44, 20, 96, marble.Shaded(.3f));
        pen.Door(pen.Front(-18), 0, 20, 30, 52, Parse("#7C4B30"), marble);
        // Columns run from x -76 to 76 in steps of 30.4. The capitals start at z 92, slightly
        // below the shafts' end at 94, and run into the slab that starts at 98, so the joints are
        // covered.
        for (int i = 0; i < 6; i++)
        {
            float x = -76 + i * 30.4f;
            pen.Drum(x, -42, 9, 8, 20, 94, marble, line: 1.5f);
            pen.Box(x - 11, x + 11, -52, -32, 92, 99, marble.Lit(.3f), marble.Lit(.5f));
        }
        pen.Box(-90, 90, -54, 46, 98, 110, marble, marble.Lit(.4f));
        pen.Gable(-88, 88, -52, 44, 110, 40, Parse("#5C8FC9"), marble, 6, 2, 4);
        // The point lies at y -60, in front of the gable's face at -52, so the small camel appears
        // on the gable.
        Vector2 sign = pen.At(0, -60, 118);
        Camel(pen, sign + new Vector2(-12, 12), .52f);
        // These two stand in front of the lowest step, whose edge is at y -74, and are therefore
        // painted last.
        Camel(pen, pen.At(-74, -86), .8f, left: true);
        Camel(pen, pen.At(56, -92), .86f);
    }

    // The fort's battlements and arrow slits are on its inner side.
    private static void Fort(BuildingPen pen)
    {
        SKColor wall = Parse("#D9A878");
        // Draws a round tower and five battlements on its rim. The angles run from 20 to 160
        // degrees in steps of 35, where the sine is positive and points down in the picture, so
        // only the near half of the rim is set. Using 14 across and 7 down flattens the circle to
        // match the view.
        void Tower(float x, float y, float high)
        {
            pen.Drum(x, y, 25, 22, -4, high, wall, Parse("#8C5A4E"));
            Vector2 top = pen.At(x, y, high);
            for (int i = 0; i < 5; i++)
            {
                (float sin, float cos) = MathF.SinCos((20 + i * 35) * MathF.PI / 180);
                pen.Face(Shapes.Box(top.X + cos * 14 - 4, top.Y + sin * 7 - 11, 8, 12, 1), wall.Lit(.3f), 1.3f);
            }
        }
        // From here the fort is built from the back to the front: floor, far towers and wall, left
        // side, house, right side, then the front wall and the near towers. Each later part may
        // cover the earlier ones, so the sequence has to hold.
        pen.Quad(Parse("#F0D8A4"), 1.4f, true, new(-84, -60, 0), new(84, -60, 0), new(84, 60, 0), new(-84, 60, 0));
        Tower(-86, 60, 92);
        pen.Box(-84, 84, 56, 68, -4, 64, wall.Lit(.1f), wall.Lit(.5f));
        // The far wall's near face, at y 56, is the one that looks into the courtyard. The slits
        // and the battlements, which project from y 56 to 46, are both set out from it.
        Wall inside = pen.Front(56);
        for (int i = 0; i < 7; i++)
        {
            pen.Hole(inside, -66 + i * 22, 20, 9, 22);
            pen.Box(-74 + i * 22, -62 + i * 22, 46, 56, 56, 72, wall.Lit(.3f), wall.Lit(.6f));
        }
        Tower(86, 60, 92);
        pen.Box(-90, -80, -60, 60, -4, 64, wall, wall.Lit(.5f));
        House(pen, pen.At(-10, 10), .7f, 2);
        pen.Box(80, 90, -60, 60, -4, 60, wall, wall.Lit(.5f));
        // The front wall is only 44 high against 64 at the back, so it hides less of the courtyard
        // and the house.
        pen.Box(-84, 84, -66, -56, -4, 44, wall, wall.Lit(.6f));
        pen.Door(pen.Front(-66), 0, -4, 30, 36, Parse("#7C4B30"), white);
        Tower(-86, -62, 74);
        Tower(86, -62, 74);
        // The flag starts at z 96, 4 above the roof of the far left tower, and is painted last so
        // that nothing covers it.
        pen.Flag(pen.At(-86, 60, 96), Palette.Theirs, 44, 34);
    }

    // A contract as large as a cliff; its letters shrink towards the ground.
    private static void Clause(BuildingPen pen)
    {
        pen.Pen.Surface(
            "-116,16! -110,-40! -98,-60! -102,-130! -84,-148! -40,-156! 10,-150! 58,-158! 88,-140! 96,-70! 112,-46! 118,14! 0,24",
            Parse("#C98C66"),
            24,
            5,
            2.8f,
            inside: () => pen.Pen.Strokes(10, Parse("#E0AC80"), "-108,-134 0,-128 96,-136")
        );
        pen.Pen.Surface("-82,-130! 72,-134! 78,-10! -86,-6!", Parse("#EBC9A0"), 0, 0, 2.4f, alone: false);
        float y = -118;
        for (int row = 0; row < 9; row++)
        {
            // Letter size falls from 9.6 in the first row to 2 in the ninth. It has to stay above
            // zero, because x moves on by multiples of it: a twelfth row would have a negative
            // size and the inner loop would not end.
            float size = 9.6f - row * .95f,
                x = -72;
            // A word may start anywhere before x 62, and its end is cut off at 64 to keep it on
            // the page. The last row stops starting words at x 2, which leaves the corner free for
            // the star painted at (54, -20).
            while (x < 62 - (row == 8 ? 60 : 0))
            {
                // One random width is taken per word, and how many words fit depends on the
                // widths, so the number of draws from pen.Chance varies.
                float word = pen.Chance.Between(1.4f, 4.2f) * size;
                pen.Pen.Line(Shapes.Angular(new(x, y), new(MathF.Min(x + word, 64), y)), size * .62f, Parse("#6E3A3E"));
                x += word + size * 1.5f;
            }
            // The line spacing shrinks with the letters: 9.6 * 1.66 + 1 is about 17 after the
            // first row, and only about 4 after the ninth.
            y += size * 1.66f + 1;
        }
        pen.Face(Shapes.Star(54, -20, 12, 17, 13), Palette.Theirs, 1.6f, outline: false);
        pen.Pen.Line("-98,18! -98,-96!", 4.4f, timber);
        pen.Pen.Line("-84,20! -84,-96!", 4.4f, timber);
        // Ten rungs, 11 apart, climb from y 8 to -91 and so stay just below the rails' top at -96.
        // The small figure is painted afterwards, with its feet at y -100.
        for (int i = 0; i < 10; i++)
            pen.Pen.Line(Shapes.Angular(new(-98, 8 - i * 11), new(-84, 9 - i * 11)), 3.4f, timber);
        pen.Face(((Shape)"-8,0! -8,-18 0,-24 8,-18 8,0!").Moved(-90, -100), blue, 1.6f);
        pen.Face(Shapes.Oval(-90, -130, 7.4f), Parse("#E9BC8E"), 1.6f);
    }

    // A scaffold has disappeared among the sunflowers.
    private static void Sunflowers(BuildingPen pen)
    {
        // The scaffold stands at y 14 to 36 and is painted before the flowers, so that stems and
        // heads hide much of it.
        foreach (float x in (float[])[-34, 34])
            pen.Box(x - 5, x + 5, 20, 30, -4, 150, timber);
        pen.Box(-46, 46, 14, 36, 92, 100, plank, plank.Lit(.4f));
        pen.Beam(pen.Front(20), -34, 150, 34, 150, 9, timber);
        // Entries give foot, height and head size, and are listed in painting order. The first
        // five are the back row, 112 to 158 high; the last five stand lower in the picture and are
        // at most 96 high, so they leave the heads behind them visible.
        foreach (
            (float x, float y, float high, float size) in ((float, float, float, float)[])
                [
                    (-92, 6, 116, 25),
                    (-58, -4, 148, 28),
                    (8, -8, 120, 26),
                    (66, 0, 158, 29),
                    (98, 12, 112, 25),
                    (-74, 24, 72, 23),
                    (-26, 20, 96, 28),
                    (36, 22, 84, 27),
                    (78, 32, 60, 22),
                    (4, 34, 48, 21),
                ]
        )
        {
            pen.Pen.Line(Shapes.Through(new(x, y), new(x - 3, y - high * .5f), new(x, y - high)), 9, pen.Line);
            pen.Pen.Line(Shapes.Through(new(x, y), new(x - 3, y - high * .5f), new(x, y - high)), 5, Parse("#7E9A4E"));
            // A scale of -1 in x mirrors the leaf to the left. The left leaf sits half way up the
            // stem and the right one at .34 of its height, so the two do not grow from the same
            // point.
            foreach (float way in (float[])[-1, 1])
                pen.Pen.Surface(
                    ((Shape)$"0,0! 12,-14 28,-12! 16,2").Scaled(way, 1).Moved(x, y - high * (way > 0 ? .34f : .5f)),
                    Parse("#7E9F4C"),
                    3,
                    1,
                    2
                );
            // Petals and seed disc are both derived from size, so a head keeps its proportions:
            // for size 25 the star goes between 25 and 17, and the disc has a radius of 12.5. The
            // disc goes on last, over the middle of the star and the stem's end.
            pen.Pen.Surface(Shapes.Star(x, y - high, 13, size, size * .68f), Parse("#F6C23C"), 5, 3, 2.4f);
            pen.Pen.Surface(Shapes.Oval(x, y - high, size * .5f), Parse("#8A5230"), 4, 0, 1.8f);
        }
    }
}
