/*
 * Draws the front layer of the stamps as small still lifes around 0,0, which Make moves to the
 * middle of a 130 by 130 box. The usual path is to gather surfaces with a line of 0 in Inked,
 * which is given the width of their contour, and then to put details on top. Kings, jars and
 * plasters have helpers with an origin of their own, which Placed moves, scales or turns. Later
 * calls cover earlier ones, so order is depth. The tones are shared between the drawings and only
 * read.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Equipment;

namespace Viruzurive.Art.Events;

/// <summary>The things that events are about. Each is drawn about 0,0 and reaches 60 to each side.</summary>
internal static class EventThings
{
    public const float Size = 130;

    /// <summary>
    /// Reach is half the side of the square that Make fits into the box, a little more than 60, so
    /// there is room for outlines. Ink is the width of a contour, whereas Palette.Ink is a colour
    /// and the ink in the lambdas is a pen.
    /// </summary>
    private const float Reach = 63,
        Ink = 3.2f;

    /// <summary>
    /// Static fields are set from top to bottom, so the tones must stay above All, whose list is
    /// built right after them. The metals name four colours each, the others start from a single
    /// one.
    /// </summary>
    private static readonly Tone wood = "#9A6440",
        darkWood = "#6E4632",
        paper = "#FBEBC6",
        iron = new("#5E6076", "#3A3A54", "#A0A4BC", "#2C2A40"),
        steel = new("#C9CFD8", "#8088A0", "#FFFFFF", "#5A607A"),
        gold = new(Palette.Brass, Palette.BrassDark, Palette.BrassLight, Palette.BrassDark),
        glass = "#CFE6E4",
        red = "#C8413C",
        straw = "#E3B65A",
        linen = "#F6F0E4";

    public static readonly BoxDrawing[] All =
    [
        Make("chessboard", DrawChessboard),
        Make("stove", DrawStove),
        Make("tickets", DrawTickets),
        Make("form", DrawForm),
        Make("jars", DrawJars),
        Make("nail", DrawNail),
        Make("bench", DrawBench),
        Make("dummy", DrawDummy),
        Make("blot", DrawBlot),
        Make("boots", DrawBoots),
        Make("tap", DrawTap),
        Make("stain", DrawStain),
        Make("turnip", DrawTurnip),
        EquipmentBook.Draw("tavern_belt", "belt", Size),
        EquipmentBook.Draw("gate_knocker", "knocker", Size),
    ];

    /// <summary>
    /// Moves 0,0 to the middle of the box and scales by 130 / 126, about 1.03, so that 63 in a
    /// drawing lands on the edge, 65 from the middle, and 60 at about 61.9.
    /// </summary>
    private static BoxDrawing Make(string name, Action<Pen> draw) =>
        new(name, Size, Size, 4, (pen, box) => pen.Placed(box.MidX, box.MidY, () => draw(pen), Size / (2 * Reach)));

    /// <summary>A chessboard with two crowns for kings, and one pawn.</summary>
    private static void DrawChessboard(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface("-46,-4! 46,-4! 60,44! -60,44!", "#E9D2A2", 0, 0, 0, inside: () =>
                {
                    // The light squares are the board's own colour, so just the dark ones are
                    // painted. Even rows start at column 0 and odd ones at 1, which gives four in
                    // each row.
                    for (int row = 0; row < 4; row++)
                    for (int column = row % 2; column < 8; column += 2)
                    {
                        (float top, float bottom) = (row / 4f, (row + 1) / 4f);
                        ink.Fill(
                            Shapes.Angular(
                                Corner(column, top),
                                Corner(column + 1, top),
                                Corner(column + 1, bottom),
                                Corner(column, bottom)
                            ),
                            SKColor.Parse("#7E5138")
                        );
                    }
                });
                ink.Surface("-60,44! 60,44! 60,54! -60,54!", darkWood, 4, 1.6f, 0);
            },
            Ink
        );
        // The pieces stand with their origin at the foot. The dark king is farther up the board,
        // at y 12, so he is drawn at .9; the pawn at y 34 is nearest and comes last.
        pen.Placed(-26, 22, () => DrawKing(pen, "#F3E6C8"));
        pen.Placed(28, 12, () => DrawKing(pen, "#7A4B3A"), .9f);
        pen.Placed(2, 34, () => pen.Inked(
                ink =>
                {
                    ink.Surface("-8,0! -3,-12 -3,-18! 3,-18! 3,-12 8,0!", "#F3E6C8", 3, 1.2f, 0);
                    ink.Surface(Shapes.Oval(0, -22, 5.6f), "#F3E6C8", 2, 1.2f, 0);
                },
                2.4f
            ));

        // Turns a column from 0 to 8 and a depth from 0 to 1 into a point on the board, whose half
        // width grows from 46 at the back to 60 at the front. Column 2 at depth .5 gives -.5 * 53
        // = -26.5 and -4 + 24 = 20.
        static System.Numerics.Vector2 Corner(int column, float down) => new((column / 8f * 2 - 1) * (46 + 14 * down), -4 + 48 * down);
    }

    /// <summary>
    /// The origin is near the foot: the base ends at 2 and the crown's middle point is at -62. Base
    /// and body take the tone, while the crown is gold for both kings.
    /// </summary>
    private static void DrawKing(Pen pen, Tone tone) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(-13, -6, 26, 8, 3), tone, 3, 1.4f, 0);
                ink.Surface("-10,-6! -6,-26 -8,-40! 8,-40! 6,-26 10,-6!", tone, 4, 1.6f, 0);
                ink.Surface("-11,-40! -14,-58! -6,-49! 0,-62! 6,-49! 14,-58! 11,-40!", gold, 3, 1.6f, 0);
            },
            2.8f
        );

    /// <summary>A cold stove with a scarf round its pipe.</summary>
    private static void DrawStove(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface("-9,-60! 9,-60! 9,-16! -9,-16!", iron, 5, 2, 0);
                ink.Surface("-34,-16! 34,-16! 38,42! -38,42!", iron, 9, 3, 0);
                ink.Surface("-42,-20! 42,-20! 42,-11! -42,-11!", iron.Towards(SKColors.White, .1f), 3, 2, 0);
                foreach (float x in (float[])[-32, 24])
                    ink.Surface(Shapes.Box(x, 40, 8, 16, 2), iron, 3, 1, 0);
            },
            Ink
        );
        pen.Surface(Shapes.Box(-21, 0, 42, 28, 4), "#34324A", 0, 0, 2.6f);
        // A small fire burns in the hatch: a glow, an orange flame, then a smaller pale one. The
        // bars must come after them, as they cross from -20 to 20 and put the fire behind a grate.
        pen.Glow(0, 20, 26, 18, SKColor.Parse("#FF9440"), .85f);
        pen.Fill("-12,26! -14,18 -6,8! -2,14 2,4! 8,14 12,12! 13,26!", SKColor.Parse("#FF8A35"));
        pen.Fill("-6,26! -7,20 -1,13! 4,19 6,26!", SKColor.Parse("#FFE08A"));
        foreach (float y in (float[])[7, 15, 23])
            pen.Line(Shapes.Angular(new(-20, y), new(20, y)), 2, iron.Fold);
        pen.Inked(
            ink =>
            {
                // The scarf reaches 16 to each side and the pipe 9, so it seems to wrap round it.
                // The hanging end is a second surface, and the fringe starts at its hem.
                ink.Surface("-15,-42 0,-36 15,-42 16,-31 0,-25 -16,-31", red, 4, 2, 0);
                ink.Surface("8,-32! 18,-34! 26,-8 24,-2! 12,0! 13,-12", red, 4, 2, 0);
            },
            2.8f
        );
        foreach (float x in (float[])[-9, 0, 9])
            pen.Line(Shapes.Angular(new(x - 1, -38), new(x + 1, -28)), 2.4f, SKColor.Parse("#F6D9A8"));
        pen.Strokes(2, Palette.Ink, "13,-1! 12,6!", "18,-1! 18,6!", "23,-2! 24,5!");
    }

    private static void DrawTickets(Pen pen)
    {
        Tone yellow = "#F6C945";
        pen.Inked(
            ink =>
            {
                // The strip comes first so that the roll hides its beginning. The roll is a
                // rectangle with an oval at each end, all three from -46 to 16. The upper oval has
                // a line of its own, because its front rim lies inside the contour and would
                // otherwise go unmarked.
                ink.Surface("-4,14 22,26 40,20! 58,30! 54,46! 34,38 14,46 -18,36!", yellow, 6, 2, 0);
                ink.Surface("-46,-30! 16,-30! 16,34! -46,34!", yellow, 8, 3, 0);
                ink.Surface(Shapes.Oval(-15, 34, 31, 12), yellow, 4, 2, 0);
                ink.Surface(Shapes.Oval(-15, -30, 31, 14), yellow.Towards(SKColors.White, .25f), 0, 0, 2);
            },
            Ink
        );
        // Rings of wound paper, flattened by .44 to match the top, whose radii are 31 and 14: a
        // ring of 24 gets a height of 10.56.
        foreach (float size in (float[])[24, 17.5f, 11])
            pen.Line(Shapes.Oval(-15, -30, size, size * .44f), 1.7f, yellow.Fold.Faded(.75f), closed: true);
        pen.Dot(-15, -30, 6, Palette.Ink, 2.8f);
        foreach ((float x, float y) in ((float, float)[])[(-30, 4), (2, 6)])
            pen.Fill(Shapes.Star(x, y, 5, 10, 4.6f), red.Colour);
        pen.Line("-14,-16! -14,44!", 1.8f, yellow.Fold.Faded(.8f));
        foreach ((float x, float y) in ((float, float)[])[(20, 30), (38, 25)])
            pen.Line(Shapes.Angular(new(x, y), new(x - 4, y + 15)), 1.8f, yellow.Fold);
        pen.Fill(Shapes.Star(46, 33, 5, 6, 2.8f), red.Colour);
    }

    /// <summary>A form whose widest column is for those who aren't at home.</summary>
    private static void DrawForm(Pen pen)
    {
        pen.Placed(
            -4,
            4,
            () =>
            {
                pen.Inked(ink => ink.Surface("-44,-50! 38,-50! 40,50! -42,50!", paper, 6, 2, 0), Ink);
                pen.Fill("-37,-42! 32,-42! 32,-32! -37,-32!", red.Colour.Faded(.75f));
                foreach (float x in (float[])[-22, -10, 2])
                    pen.Line(Shapes.Angular(new(x, -30), new(x + 1, 44)), 1.8f, SKColor.Parse("#9A7F62"));
                // Rows are 12 apart, with lines from -18 to 42. Each has a scribble in the first
                // column, but only the first four have a tick in the second. The last column is
                // left empty and is the widest, 32 against 15, 12 and 12.
                for (int row = 0; row < 6; row++)
                {
                    pen.Line(Shapes.Angular(new(-37, -18 + row * 12), new(34, -18 + row * 12)), 1.4f, SKColor.Parse("#C4A986"));
                    pen.Brush($"-34,{-22 + row * 12} -30,{-26 + row * 12} -25,{-22 + row * 12}", 2, Palette.Ink);
                    if (row < 4)
                        pen.Line($"-19,{-25 + row * 12}! -16,{-21 + row * 12}! -12.6,{-28 + row * 12}!", 1.8f, Palette.Accept);
                }
            },
            1,
            -5
        );
        pen.Placed(
            30,
            10,
            () =>
                pen.Inked(
                    ink =>
                    {
                        ink.Surface("0,42! -13,10 -12,-30 6,-56! 18,-24 12,12", linen, 6, 2, 0);
                        ink.Surface("-1.6,20! 3,20! 1.6,50! -.4,50!", steel, 1, .6f, 0);
                    },
                    2.8f
                ),
            .92f,
            24
        );
        // The shaft of the quill is painted outside the Inked group, so it gets no contour. It has
        // to repeat the place, scale and turn of the feather above, or it would slide off it.
        pen.Placed(30, 10, () => pen.Brush("1,40 1,0 5,-46", 2.2f, SKColor.Parse("#B8A68C")), .92f, 24);
    }

    private static void DrawJars(Pen pen)
    {
        // The jars at the sides come first, so that the larger one in the middle stands before
        // them. Its foot is at 12 + 44 * 1.08, about 59.5, and theirs at about 35.
        DrawJar(pen, -29, -2, .84f, "#5F8FA8");
        DrawJar(pen, 29, -2, .84f, "#7EA866");
        DrawJar(pen, 0, 12, 1.08f, red);
    }

    private static void DrawJar(Pen pen, float x, float y, float size, Tone cloth) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                pen.Inked(
                    ink =>
                    {
                        ink.Surface("-22,-16 -28,-6 -28,6! -28,36 -24,42 0,44 24,42 28,36 28,6! 28,-6 22,-16", glass, 7, 3, 0);
                        ink.Surface("-24,-22 -14,-36 14,-36 24,-22! 31,-8! 20,-12! 11,-5! 0,-11! -11,-5! -20,-12! -31,-8!", cloth, 5, 2, 0);
                    },
                    3
                );
                pen.Line("-24,-20 0,-15 24,-20", 3, paper.Colour);
                pen.Brush("-20,4 -21,18 -19,32", 4, SKColors.White, .3f, .3f);
                pen.Surface(Shapes.Box(-13, 6, 26, 22, 2), paper, 2, 1, 1.8f);
                pen.Line("-7,24! -7,12! 0,19! 7,12! 7,24!", 2.6f, Palette.Ink);
            },
            size
        );

    /// <summary>A nail, the museum's only piece.</summary>
    private static void DrawNail(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface("-46,28! 46,28! 52,50! -52,50!", darkWood, 5, 2, 0);
                ink.Surface("-42,28! -42,-18 -26,-52 0,-58 26,-52 42,-18 42,28!", SKColor.Parse("#DDF0F2"), 0, 0, 0);
                ink.Surface(Shapes.Oval(0, -58, 5), gold, 2, 1, 0);
            },
            Ink
        );
        pen.Inked(ink => ink.Surface("-32,20 -34,8 -18,2 0,5 18,2 34,8 32,20 18,27 -18,27", red, 6, 2.4f, 0), 2.6f);
        // The nail is turned by 12 degrees about its origin, and its tip ends near y 11.5, inside
        // the cushion, which must therefore be painted before it.
        pen.Placed(
            0,
            -10,
            () =>
                pen.Inked(
                    ink =>
                    {
                        ink.Surface("-3,-18! 3,-18! 2,14! 0,22! -2,14!", steel, 2, 1.2f, 0);
                        ink.Surface(Shapes.Box(-8, -23, 16, 6, 2), steel, 2, 1.2f, 0);
                    },
                    2.4f
                ),
            1,
            12
        );
        // The same outline as the pane at the back, now over cushion and nail, so that they stand
        // inside the dome. Both strings have to change together.
        pen.Fill("-42,28! -42,-18 -26,-52 0,-58 26,-52 42,-18 42,28!", SKColor.Parse("#CFEFF6"), .22f);
        pen.Brush("-33,14 -33,-14 -20,-42", 5, SKColors.White.Faded(.9f), .2f, .1f);
        pen.Surface(Shapes.Box(-15, 34, 30, 11, 1), gold, 2, 1, 1.6f);
        pen.Line("-9,40! 9,40!", 2, Palette.Ink);
    }

    /// <summary>An empty bench from behind.</summary>
    private static void DrawBench(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                foreach (float x in (float[])[-46, 38])
                    ink.Surface(Shapes.Box(x, -30, 8, 76, 2), darkWood, 3, 1.6f, 0);
                foreach (float y in (float[])[-28, -10])
                    ink.Surface(Shapes.Box(-58, y, 116, 13, 3), wood, 4, 2, 0);
                ink.Surface("-56,10! 56,10! 60,22! -60,22!", wood.Towards(SKColors.White, .1f), 4, 2, 0);
            },
            Ink
        );
        pen.Strokes(1.8f, wood.Fold, "-50,-21 -20,-23 10,-21", "0,-3 24,-5 50,-3", "-48,16 -10,14 30,16");
        // One bolt for each crossing of a post and a slat: the posts have their middle at -42 and
        // 42, the slats near -21 and -3.
        foreach ((float x, float y) in ((float, float)[])[(-42, -21), (42, -21), (-42, -3), (42, -3)])
            pen.Dot(x, y, 2.2f, Palette.Ink);
        pen.Placed(20, -30, () =>
            pen.Inked(ink => ink.Surface("-4,0! -8,-5 -4,-13 3,-17 9,-13! 14,-12! 9,-9 8,-3 3,0!", "#8C6A52", 3, 1.4f, 0), 2.2f)
        );
        // The bird's eye is set in the bench's coordinates, outside Placed: 20 + 5 and -30 - 13
        // give 25,-43. It has to be moved whenever the bird is.
        pen.Dot(25, -43, 1.3f, Palette.Ink);
    }

    private static void DrawDummy(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(-4, 20, 8, 36, 2), darkWood, 3, 1.4f, 0);
                ink.Surface(Shapes.Box(-20, 52, 40, 7, 3), darkWood, 3, 1.4f, 0);
                // The arms are one piece, painted before the body so that it covers their middle.
                // The head ends at -23 and the body begins at -24, so they meet without a gap.
                ink.Surface("-58,-18 -40,-23 0,-18 40,-23 58,-18 57,-6 40,-7 0,-4 -40,-7 -57,-6", straw, 4, 2, 0);
                ink.Surface("-20,-20 0,-24 20,-20 25,8 18,30 0,34 -18,30 -25,8", straw, 8, 3, 0);
                ink.Surface(Shapes.Oval(0, -40, 18, 17), straw, 6, 2.6f, 0);
            },
            Ink
        );
        pen.Strokes(
            1.8f,
            straw.Fold,
            "-14,-8 -12,8 -15,24",
            "-2,-10 0,10 -2,28",
            "11,-8 12,8 10,24",
            "-50,-13 -36,-16 -26,-14",
            "28,-14 38,-16 50,-13"
        );
        pen.Line("-19,-19 0,-15 19,-19", 3.4f, red.Colour);
        pen.Line("-9,-44! -3,-38!", 2.6f, Palette.Ink);
        pen.Line("-3,-44! -9,-38!", 2.6f, Palette.Ink);
        pen.Dot(7, -41, 2.6f, Palette.Ink);
        pen.Line("-5,-30 1,-32 7,-30", 2.2f, Palette.Ink);
        DrawPlaster(pen, 13, -50, 30);
        DrawPlaster(pen, -2, 8, -28);
    }

    /// <summary>
    /// Centred on 0,0, so that degrees turns the plaster on the spot. The pad reaches 5 to each
    /// side and the strip 13, which puts the holes at 9, halfway between.
    /// </summary>
    private static void DrawPlaster(Pen pen, float x, float y, float degrees) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                pen.Surface(Shapes.Box(-13, -5, 26, 10, 5), "#F4C6A0", 2, 1, 1.8f);
                pen.Fill(Shapes.Box(-5, -4, 10, 8), SKColor.Parse("#FBE3CC"));
                foreach (float dot in (float[])[-9, 9])
                    pen.Dot(dot, 0, 1.1f, SKColor.Parse("#B98560"));
            },
            1,
            degrees
        );

    /// <summary>A paper tag with a blot, which is somebody's signature.</summary>
    private static void DrawBlot(Pen pen) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                // The same path twice makes a bordered thread: 5 wide in ink, then 2.4 in straw,
                // which leaves 1.3 at each side. Both ends lie behind the tag, so the tag has to
                // be painted after them.
                pen.Line("-34,-24 -54,-40 -50,-56 -36,-54 -33,-30", 5, Palette.Ink);
                pen.Line("-34,-24 -54,-40 -50,-56 -36,-54 -33,-30", 2.4f, straw.Colour);
                pen.Inked(ink => ink.Surface("-48,0! -34,-32! 54,-32! 54,32! -34,32!", paper, 7, 2.4f, 0), Ink);
                pen.Dot(-34, 0, 6, Palette.Ink);
                pen.Dot(-34, 0, 3.4f, SKColor.Parse("#6A5A70"));
                pen.Line("-18,22! 46,22!", 1.8f, SKColor.Parse("#B79C74"));
                pen.Fill("-2,-14 8,-20 16,-13 28,-16 32,-4 42,2 32,10 28,18 16,13 6,18 2,9 -10,8 -8,-4", SKColor.Parse("#2F3561"));
                pen.Dot(-12, -14, 3, SKColor.Parse("#2F3561"));
                pen.Dot(42, -14, 2.2f, SKColor.Parse("#2F3561"));
                pen.Dot(12, -6, 3, SKColor.Parse("#7C86C0"));
            },
            1,
            -8
        );

    /// <summary>Two huge boots on one lead.</summary>
    private static void DrawBoots(Pen pen)
    {
        // The lead goes first, so that its ends at y -44 vanish behind the cuffs, which reach from
        // -46 to -34 once the boots are moved down by 6.
        pen.Line("-40,-44 -20,-62 20,-62 40,-44", 6, Palette.Ink);
        pen.Line("-40,-44 -20,-62 20,-62 40,-44", 3, red.Colour);
        // One shape serves for both boots. The left one is mirrored, so the toes point outwards
        // and the toe at 31 lands on 60 and -60; apart from that only the leather differs.
        foreach (int side in (int[])[-1, 1])
            pen.Placed(
                side * 29,
                6,
                () =>
                {
                    Tone leather = side < 0 ? "#7E5A3C" : "#8E6644";
                    pen.Inked(
                        ink =>
                        {
                            ink.Surface("-18,-46! 16,-46! 15,-4 26,8 31,24 28,38! -20,38! -21,10", leather, 8, 3, 0);
                            ink.Surface(Shapes.Box(-22, 36, 53, 9, 3), "#4A3430", 3, 1.4f, 0);
                            ink.Surface("-21,-52! 19,-52! 19,-40! -21,-40!", "#D8C8B0", 4, 2, 0);
                        },
                        3
                    );
                    foreach (float y in (float[])[-28, -16, -4])
                    {
                        pen.Line(Shapes.Angular(new(-4, y), new(11, y + 5)), 2.6f, paper.Colour);
                        pen.Line(Shapes.Angular(new(11, y), new(-4, y + 5)), 2.6f, paper.Colour);
                    }
                },
                1,
                0,
                mirrored: side < 0
            );
    }

    private static void DrawTap(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface("-58,-42! 0,-42! 14,-38 20,-26 20,-8! 4,-8! 4,-22! 0,-26! -58,-26!", gold, 6, 2.6f, 0);
                ink.Surface(Shapes.Box(-22, -56, 8, 16, 2), gold, 2, 1.4f, 0);
                ink.Surface(Shapes.Box(-36, -62, 36, 8, 4), gold, 3, 1.6f, 0);
                ink.Surface(Shapes.Box(0, -11, 24, 6, 2), gold, 2, 1.4f, 0);
            },
            Ink
        );
        // Mouthpiece, drop, water and ring share the middle x 12: the mouthpiece runs from 0 to 24
        // and the bucket's rim from -18 to 42. Move one and the others have to follow.
        pen.Placed(12, 4, () => pen.Inked(ink => ink.Surface("0,-10! 6,0 4,7 0,9 -4,7 -6,0", Palette.Water, 2, 1.4f, 0), 2.2f));
        pen.Inked(
            ink =>
            {
                ink.Surface("-18,24! 42,24! 35,58! -11,58!", steel, 7, 2.6f, 0);
                // The water has a line of its own, since its near edge crosses the bucket inside
                // the contour. The white ring painted on it later is just as flat, 12 by 2.4
                // against 30 by 6.
                ink.Surface(Shapes.Oval(12, 24, 30, 6), Palette.Water, 0, 0, 2);
            },
            Ink
        );
        pen.Line("-17,26 -14,8 12,4 38,8 41,26", 2.6f, Palette.Ink.Faded(.7f));
        pen.Line(Shapes.Oval(12, 24, 12, 2.4f), 1.6f, SKColors.White, closed: true);
    }

    /// <summary>The stain on which peace was signed.</summary>
    private static void DrawStain(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface("-54,-8! 46,-20! 58,30! -42,46!", linen.Towards(Palette.Violet, .08f), 6, 2, 0);
                ink.Surface("-50,-28! 48,-38! 54,14! -44,28!", linen, 6, 2, 0);
            },
            Ink
        );
        pen.Line("-46,8! 52,-3!", 2, SKColor.Parse("#C9BBA6"));
        pen.Line("-2,-33! 4,21!", 2, SKColor.Parse("#C9BBA6"));
        pen.Fill("-30,-14 -18,-24 -4,-20 8,-24 14,-10 6,0 8,10 -8,8 -20,12 -26,2 -36,-2", SKColor.Parse("#9A5F34"));
        pen.Fill("-22,-12 -10,-17 2,-13 2,-2 -12,3 -22,-2", SKColor.Parse("#7C4626"));
        pen.Dot(20, -16, 3, SKColor.Parse("#9A5F34"));
        pen.Inked(
            ink =>
            {
                // The ribbon goes under the seal, which covers its upper end. The crown follows
                // outside the group, so it gets no contour, and its 8 to each side fit the seal's
                // radius of 13.
                ink.Surface("22,8! 18,36! 27,30! 33,38! 34,10!", red, 3, 1.4f, 0);
                ink.Surface(Shapes.Oval(29, 4, 13), red, 4, 2, 0);
            },
            2.6f
        );
        pen.Placed(29, 5, () => pen.Fill("-7,5! -8,-5! -3,0! 0,-7! 3,0! 8,-5! 7,5!", SKColor.Parse("#F0A090")));
    }

    private static void DrawTurnip(Pen pen)
    {
        // The leaf at 180 degrees points straight up and the other two lean 25 to either side. It
        // is the longest and comes last, so it stands in front, with its tip near -14 - 48 = -62.
        // An Inked call for each leaf keeps a contour between them, and the root painted next
        // hides their lower ends.
        foreach ((float degrees, float length) in ((float, float)[])[(205, 40), (155, 40), (180, 48)])
            pen.Inked(ink => ink.Leaf(length, 20, degrees, 0, -14, "#6FA04C", 5, 2), 2.6f);
        // The purple cap reaches 50 to each side where the root ends at 42. It is passed as inside
        // so that the root's outline trims it.
        pen.Inked(
            ink =>
                ink.Surface("0,-18 30,-16 42,6 30,28 10,40 2,58! -6,42 -30,30 -42,6 -30,-16", linen, 11, 3, 0, inside: () =>
                    ink.Fill("-50,-24! 50,-24! 50,4 24,10 0,6 -24,11 -50,4", SKColor.Parse("#A35BA8"))
                ),
            Ink
        );
        pen.Brush("-28,-4 -31,6 -26,16", 4, SKColors.White.Faded(.7f));
        pen.Strokes(2, SKColor.Parse("#B9A58C"), "-14,30 -4,32 6,30", "2,38 8,37 14,34");
    }
}
