/*
 * Draws eight small views of the tavern, each by one method that Make wraps into a box drawing
 * with a shadow, an ink border and a clip. The methods paint from back to front, so their calls
 * can't change places without hiding something. Fill, DrawWall, DrawBoards, DrawTable and DrawMug
 * hold the parts that several views share. All coordinates count from the middle, and many shapes
 * run on past the edges on purpose, because the clip cuts them off there.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Duels;

/// <summary>What one sees from each part of the tavern, from the fence outside up to the counter. Each has 0,0 in its middle.</summary>
internal static class TavernViews
{
    public const float Width = 150,
        Height = 104;

    /// <summary>
    /// The visible part goes from -75 to 75 across and from -52 to 52 down. Shapes that end at 80,
    /// at 60 or at Left - 4 therefore have those edges outside the picture.
    /// </summary>
    private const float Corner = 9,
        Ink = 2.2f,
        Left = -Width / 2,
        Top = -Height / 2,
        Floor = 30;

    private static readonly Tone plank = "#A8703F",
        oak = "#8A5432",
        iron = "#5E5A70",
        linen = "#F2E6CE",
        clay = "#C8604A";
    /// <summary>
    /// Made from the ready brass colours instead of one hex colour; shadow and fold are the same.
    /// </summary>
    private static readonly Tone gold = new(Palette.Brass, Palette.BrassDark, Palette.BrassLight, Palette.BrassDark);

    /// <summary>
    /// The number becomes part of the picture's name, view1 to view8, so a new number also means a
    /// new name.
    /// </summary>
    public static readonly Artwork[] All =
    [
        Make(1, DrawFence),
        Make(2, DrawCoats),
        Make(3, DrawPlanks),
        Make(4, DrawWindowSeat),
        Make(5, DrawSoup),
        Make(6, DrawStove),
        Make(7, DrawLongTable),
        Make(8, DrawCounter),
    ];

    /// <summary>
    /// The drawing method runs only when the callback is called, not while the list is built.
    /// </summary>
    private static BoxDrawing Make(int number, Action<Pen> draw) => new($"view{number}", Width, Height, 3, (pen, box) =>
        {
            Shape frame = Shapes.Box(box, Corner);
            // The shadow has to come before the frame, which then leaves only a rim of it at the
            // right and below.
            pen.Fill(frame.Moved(1, 2), Palette.Ink, .3f);
            pen.Fill(frame, Palette.Ink);
            // The box is smaller by the border on each side, and its corner radius by the same
            // 2.2, so that the border keeps its width all round.
            pen.Within(Shapes.Box(SKRect.Inflate(box, -Ink, -Ink), Corner - Ink), () => pen.Placed(box.MidX, box.MidY, () => draw(pen)));
        });

    /// <summary>
    /// From far to near: sky, light, hills, house, meadow, path and fence.
    /// </summary>
    private static void DrawFence(Pen pen)
    {
        Fill(pen, "#4A3F86", "#C86A72", "#F5B56B");
        // Lies behind the house, so that the light seems to come from beyond it.
        pen.Glow(30, 4, 90, 54, SKColor.Parse("#FFD98A"), .6f);
        pen.Fill($"{Left},24 -40,12 0,20 44,8 90,18 90,60! {Left},60!", SKColor.Parse("#5C4A7E"));
        pen.Placed(34, 15, () => pen.Inked(
                ink =>
                {
                    ink.Surface("-20,-14! 20,-14! 20,10! -20,10!", "#7A5470", 6, 0, 0);
                    // The eaves reach 2 below the top of the wall and cover its upper line. The
                    // chimney comes after the roof to stand on it.
                    ink.Surface("-26,-12! -12,-32! 14,-32! 27,-12!", "#8C3F52", 7, 2, 0);
                    ink.Surface(Shapes.Box(10, -42, 7, 14), "#6A4A60", 2, 0, 0);
                },
                1.8f
            ));
        // These stand outside the house's own placing and count from the middle of the view. The
        // wall runs from 14 to 54 across and from 1 to 25 down; whoever moves the house must move
        // the windows too.
        foreach (float x in (float[])[22, 36])
            pen.Fill(Shapes.Box(x, 5, 9, 11, 1), SKColor.Parse("#FFDB8C"));
        pen.Fill($"{Left},34 0,30 90,36 90,60! {Left},60!", SKColor.Parse("#4C6A56"));
        // At .8 a little of the meadow shows through the path.
        pen.Fill("16,32 44,26 30,40 -6,54 -40,54!", SKColor.Parse("#B08A72"), .8f);
        pen.Inked(
            ink =>
            {
                // The rails rise by 4 towards the right and stop at 14, which leaves the way to
                // the house open.
                foreach (float y in (float[])[12, 29])
                    ink.Surface($"{Left - 4},{y + 2}! 14,{y - 2}! 14,{y + 4}! {Left - 4},{y + 8}!", plank, 3, 1, 0);
                // Posts stand 19 apart from -66 to 10, every second one 1 lower. They come after
                // the rails, and the last one, from 5 to 15, hides the rails' ends.
                for (int i = 0; i < 5; i++)
                    ink.Surface(((Shape)"-5,-24! 0,-31! 5,-24! 5,24! -5,24!").Moved(-66 + i * 19, 24 + i % 2), plank, 3, 1.4f, 0);
            },
            2
        );
    }

    private static void DrawCoats(Pen pen)
    {
        DrawWall(pen, "#7A4F3A");
        // The rail lies from -38 to -29. The hooks of the coats begin at -34, so they seem to be
        // fixed in its wood.
        pen.Inked(ink => ink.Surface(Shapes.Box(-70, -38, 140, 9, 2), oak, 3, 1.4f, 0), 2);
        Coat(-48, "#4C6FA8", 0);
        // The small turns to either side keep the three coats from hanging alike.
        Coat(-14, "#A8443E", 3);
        Coat(20, "#5E8A52", -2);
        pen.Placed(52, -26, () => pen.Inked(
                ink =>
                {
                    ink.Line("0,-8! 0,4!", 3.4f, iron.Colour);
                    // The brim comes first, then the crown over it, and the band last, along the
                    // crown's lower edge.
                    ink.Surface(Shapes.Oval(0, 8, 21, 6), "#D8B25E", 3, 1.4f, 0);
                    ink.Surface("-11,7! -10,-5 0,-9 10,-5 11,7!", "#D8B25E", 4, 1.4f, 0);
                    ink.Surface("-11,3! 11,3! 11,7! -11,7!", "#8C2B43", 1, 0, 0);
                },
                2
            ));
        // The coats end at about 36, so they hang just clear of the floor at 42.
        DrawBoards(pen, 42, "#5E3B2E");

        // Here x is the middle of the coat and the origin is the top of its collar; turn is passed
        // on to Placed.
        void Coat(float x, string cloth, float turn) =>
            pen.Placed(
                x,
                -28,
                () =>
                    pen.Inked(
                        ink =>
                        {
                            ink.Line("0,-6! 0,2!", 3.4f, iron.Colour);
                            // The middle line is the opening and the two side lines part the
                            // sleeves from the body, so that one outline is enough for the whole
                            // coat.
                            ink.Surface(
                                "-5,0! 5,0! 15,10 17,44! 11,45! 13,64! -13,64! -11,45! -17,44! -15,10",
                                cloth,
                                8,
                                1.8f,
                                0,
                                inside: () =>
                                    ink.Strokes(1.8f, Palette.Ink.Faded(.5f), "0,4! 0,64!", "-11,18 -10,32 -11,46", "11,18 10,32 11,46")
                            );
                            // The buttons sit 3.4 to the right of the opening, on one side of the
                            // coat only.
                            foreach (float y in (float[])[18, 30, 42])
                                ink.Dot(3.4f, y, 1.5f, Palette.BrassLight);
                        },
                        2
                    ),
                1,
                turn
            );
    }

    private static void DrawPlanks(Pen pen)
    {
        DrawWall(pen, "#8A6040");
        // The floor begins high up, at 22, because the logs, the broom and the bucket need room to
        // stand on it.
        DrawBoards(pen, 22, "#6E4733");
        pen.Placed(-34, 32, () => pen.Inked(
                ink =>
                {
                    // Three, two and one log, 20 apart and 16 high, each row shifted by half a
                    // log. With a radius of 10.4 the neighbours overlap slightly, so that no wall
                    // shows between them.
                    foreach ((float x, float y) in ((float, float)[])[(-16, 0), (4, 0), (24, 0), (-6, -16), (14, -16), (4, -32)])
                    {
                        ink.Surface(Shapes.Oval(x, y, 10.4f), "#9A6A44", 4, 1.4f, 0);
                        ink.Surface(Shapes.Oval(x, y, 7, 7), "#E2BE8A", 2, 0, 0, alone: false);
                        ink.Line(Shapes.Oval(x, y, 3.6f), 1, SKColor.Parse("#B98A58"), closed: true);
                    }
                },
                2
            ));
        pen.Placed(
            50,
            0,
            () =>
                pen.Inked(
                    ink =>
                    {
                        // The handle runs down to 16, and the straw that begins at 14 covers its
                        // end. The red binding, from 11 to 18, then hides the place where they
                        // meet.
                        ink.Surface(Shapes.Tube("2,-56 -1,-8 -2,16", 5, 5, 5), plank, 2, 1, 0);
                        ink.Surface("-8,14! 5,14! 13,42 -16,42", "#E0B860", 6, 1.4f, 0, inside: () =>
                            ink.Strokes(1.4f, SKColor.Parse("#A87A3C"), "-4,18 -8,40", "-1,18 -1,41", "2,18 7,40")
                        );
                        ink.Surface("-9,11! 6,11! 6,18! -9,18!", "#A8443E", 2, 1, 0);
                    },
                    2
                ),
            1,
            7
        );
        pen.Placed(18, 36, () => pen.Inked(
                ink =>
                {
                    // The handle goes first, so that the bucket and its opening cover the ends.
                    ink.Line("-15,-16 0,-31 15,-16", 2.4f, iron.Colour);
                    ink.Surface("-16,-15! 16,-15! 12,12! -12,12!", "#8FA2B4", 6, 1.6f, 0, inside: () =>
                        ink.Line("-15,-6! 15,-6!", 1.8f, iron.Shadow)
                    );
                    // As wide as the bucket's upper edge and at the same height, so that it closes
                    // the body like a rim seen from above.
                    ink.Surface(Shapes.Oval(0, -15, 16, 4), "#5A6A80", 1, 0, 1.4f);
                },
                2
            ));
    }

    private static void DrawWindowSeat(Pen pen)
    {
        DrawWall(pen, "#C08A5C");
        // One outline serves the ink, the sky, the clip and the wood, so the window can be resized
        // here. The bars and curtains have their own numbers and must follow.
        Shape opening = Shapes.Box(-36, -44, 72, 58, 4);
        // The wood drawn later is 7 wide, so 2 of this ink remain outside it. The half that lies
        // inside the opening is covered by the sky.
        pen.Line(opening, 11, Palette.Ink, closed: true);
        pen.Gradient(opening, new(0, -44), new(0, 14), SKColor.Parse("#8FB8D8"), SKColor.Parse("#F8D69A"));
        pen.Within(opening, () =>
        {
            pen.Fill("-40,4 -14,-4 10,3 40,-5 40,20! -40,20!", SKColor.Parse("#6E9A66"));
            pen.Glow(20, -24, 30, 30, SKColor.Parse("#FFF3C8"), .9f, .2f);
        });
        // The frame and bars come after the view, to stand before the hills and the sun.
        pen.Line(opening, 7, plank.Colour, closed: true);
        pen.Line("0,-44! 0,14!", 5, plank.Colour);
        pen.Line("-36,-16! 36,-16!", 5, plank.Colour);
        // One curtain is drawn for both sides: side sets its place at -47 or 47, and the right one
        // is mirrored, so that the folds match.
        foreach (int side in (int[])[-1, 1])
            pen.Placed(
                side * 47,
                -18,
                () =>
                    pen.Inked(
                        ink =>
                            ink.Surface("-14,-32! 13,-32! 9,-4 13,30 -9,32! -11,0", "#D8574C", 6, 1.6f, 0, inside: () =>
                                ink.Strokes(1.6f, SKColor.Parse("#8C2B3C"), "-6,-30 -5,0 -5,30", "3,-30 2,0 5,30")
                            ),
                        2
                    ),
                1,
                0,
                side > 0
            );
        Shape cloth = $"{Left - 4},24! 80,24! 80,60! {Left - 4},60!";
        // The same cloth in ink, 2 higher, leaves a line along the upper edge only; the other
        // edges lie outside the picture.
        pen.Fill(cloth.Moved(0, -2), Palette.Ink);
        pen.Fill(cloth, linen.Colour);
        pen.Within(cloth, () =>
        {
            SKColor red = SKColor.Parse("#D04848");
            // Stripes both ways at .55 make the checks: where two cross, the red covers about .8
            // of the linen, since 1 - .45 * .45 is .7975.
            for (int i = 0; i < 9; i++)
                pen.Fill(Shapes.Box(-77 + i * 18, 20, 9, 40), red, .55f);
            for (int i = 0; i < 3; i++)
                pen.Fill(Shapes.Box(-80, 24 + i * 14, 160, 7), red, .55f);
            // Comes after the stripes, so that it darkens linen and red alike towards the lower
            // edge.
            pen.Gradient(cloth, new(0, 24), new(0, 60), SKColors.Transparent, Palette.Violet.Faded(.35f));
        });
        DrawMug(pen, -24, 28, .9f);
    }

    private static void DrawSoup(Pen pen)
    {
        Fill(pen, "#6E4234", "#B0714A");
        pen.Glow(0, -8, 86, 62, SKColor.Parse("#FFCE86"), .7f);
        DrawTable(pen, 18);
        // The bowl's foot is at 20 here, which is 36 in the view and so well inside the table that
        // begins at 18.
        pen.Placed(0, 16, () =>
        {
            pen.Soft(Shapes.Oval(5, 20, 50, 9), Palette.Violet, .6f, 4);
            // The steam starts inside the rim and is drawn before the bowl, which hides its lower
            // ends. The three heights differ so that the wisps don't look copied.
            foreach ((float x, float high) in ((float, float)[])[(-16, 1), (1, 1.25f), (18, .95f)])
                pen.Placed(x, -20, () => pen.Brush("0,2 -7,-8 3,-18 -5,-30 2,-40", 6.4f, SKColors.White.Faded(.72f), .1f, .1f), high);
            pen.Inked(
                ink =>
                {
                    ink.Surface("-44,-15! 44,-15! 36,9 14,20! -14,20! -36,9", "#4C7FB2", 10, 2.4f, 0, inside: () =>
                        ink.Line("-42,-4 0,4 42,-4", 3, linen.Colour)
                    );
                    // The rim has its middle on the bowl's upper edge and the same half width of
                    // 44. The soup is smaller and 1 lower, which leaves a ring of the rim.
                    ink.Surface(Shapes.Oval(0, -15, 44, 11), linen, 2, 0, 0);
                    ink.Surface(Shapes.Oval(0, -14, 38, 8.4f), "#F0A83E", 2, 0, 1.4f, alone: false);
                },
                2.4f
            );
            // The pieces are flatter than they are wide, as the surface of the soup is seen at a
            // slant. All four lie inside its oval.
            foreach (
                (float x, float y, string colour) in ((float, float, string)[])
                    [(-18, -16, "#6E9A42"), (-4, -11, "#D8574C"), (11, -16, "#6E9A42"), (22, -12, "#F6DE9C")]
            )
                pen.Dot(x, y, 4, SKColor.Parse(colour), 2.4f);
            // The spoon's lower end is at 22,-12, in the soup; it comes last to stand before the
            // rim.
            pen.Placed(28, -22, () => pen.Inked(ink => ink.Surface(Shapes.Tube("-6,10 8,-12 22,-32", 5, 4, 6), plank, 2, 1, 0), 1.8f));
        });
    }

    private static void DrawStove(Pen pen)
    {
        DrawWall(pen, "#8C5A48");
        pen.Glow(-8, 20, 80, 50, SKColor.Parse("#FFB060"), .5f);
        pen.Inked(
            ink =>
            {
                // The pipe begins above the picture, and its lower end disappears behind the stove
                // and the top plate.
                ink.Surface(Shapes.Box(24, -60, 15, 44), iron, 5, 1.6f, 0);
                ink.Surface(Shapes.Box(-44, -14, 90, 70, 3), "#4F9A86", 12, 2, 0, inside: () =>
                {
                    SKColor joint = SKColor.Parse("#2E6A64");
                    // The stove is 90 wide, which makes five tiles of 18 with four joints between
                    // them. The dots start at -35, half a tile in, and so sit in the middle of
                    // each tile of the first row.
                    for (int i = 1; i < 5; i++)
                        ink.Line($"{-44 + i * 18},-14! {-44 + i * 18},60!", 1.8f, joint);
                    for (int i = 1; i < 4; i++)
                        ink.Line($"-44,{-14 + i * 17}! 46,{-14 + i * 17}!", 1.8f, joint);
                    for (int i = 0; i < 5; i++)
                        ink.Dot(-35 + i * 18, -5.6f, 2.6f, SKColor.Parse("#F2D68A"));
                });
                // Reaches 6 past the stove on both sides and covers its upper line.
                ink.Surface(Shapes.Box(-50, -19, 102, 9, 3), "#3F8576", 3, 1.6f, 0);
            },
            2.4f
        );
        pen.Inked(ink => ink.Surface(Shapes.Box(-16, 14, 34, 25, 5), iron, 4, 1.4f, 0), 2);
        // The fire and its flames are filled without an ink outline, so that they look like light
        // and not like things.
        pen.Fill(Shapes.Box(-11, 19, 24, 15, 3), SKColor.Parse("#FFA33F"));
        pen.Fill("-8,34! -6,26 -2,31 2,22! 5,30 9,26! 10,34!", SKColor.Parse("#FFE08A"));
        // The cat's origin is the line it lies on, here the upper edge of the plate at -19.
        DrawCat(pen, -18, -19);
    }

    private static void DrawCat(Pen pen, float x, float y) => pen.Placed(x, y, () =>
        {
            Tone fur = "#E08A3C";
            pen.Inked(
                ink =>
                {
                    ink.Surface("-26,0! -28,-14 -12,-24 10,-23 26,-12 26,0!", fur, 7, 1.8f, 0, inside: () =>
                        ink.Strokes(2.2f, SKColor.Parse("#A8562A"), "0,-24 2,-17", "8,-23 9,-15", "16,-19 16,-12")
                    );
                    // The tail grows thinner only towards its end. It hangs below 0, over the
                    // front of the stove, so the cat must be drawn after it.
                    ink.Surface(Shapes.Tube("22,-3 32,-1 36,6 30,14", 7, 7, 6, 4), fur, 3, 1.4f, 0);
                    // The head comes after the body to lie before it; the face follows outside the
                    // ink with a thinner line.
                    ink.Surface("-34,-4 -33,-16 -35,-25! -27,-20 -18,-20 -11,-26! -10,-14 -12,-3 -22,1", fur, 4, 1.6f, 0);
                },
                2.2f
            );
            pen.Strokes(1.7f, Palette.Ink, "-30,-12 -27,-10 -24,-12", "-20,-12 -17,-10 -14,-12");
            pen.Fill("-24,-8! -20,-8! -22,-5.6!", SKColor.Parse("#8C2B3C"));
        });

    private static void DrawLongTable(Pen pen)
    {
        Fill(pen, "#4A2A33", "#8A4F3E");
        // The beam fades out at 44. It has to come before the lamp, which hides its upper edge,
        // and before the table, which would otherwise be washed out by it.
        pen.Gradient(
            "-9,-30! 11,-30! 76,60! -74,60!",
            new(0, -30),
            new(0, 44),
            SKColor.Parse("#FFDF94").Faded(.75f),
            SKColor.Parse("#FFDF94").Faded(0)
        );
        pen.Placed(1, -36, () => pen.Inked(
                ink =>
                {
                    // The cord starts at -60 in the view, above the upper edge, so that no end of
                    // it shows.
                    ink.Line("0,-24! 0,-6!", 2.4f, gold.Shadow);
                    ink.Surface("-22,9! -17,-3 -6,-8! 6,-8! 17,-3 22,9!", gold, 5, 2, 0);
                    ink.Surface(Shapes.Oval(0, 9, 22, 3.6f), "#FFF3C0", 0, 0, 0);
                },
                2.2f
            ));
        // The table widens from 34 to 92 to each side to look long. Its joints go from 12 to 32,
        // nearly the same share of the width at both ends, so they seem to run to the same far
        // point.
        pen.Inked(
            ink =>
                ink.Surface("-34,6! 34,6! 92,60! -92,60!", oak, 0, 2, 0, inside: () =>
                    ink.Strokes(2.2f, oak.Fold, "-12,6! -32,60!", "12,6! 32,60!")
                ),
            2.4f
        );
        // The table has covered the beam, so the light on its top needs a glow of its own.
        pen.Glow(0, 22, 46, 22, SKColor.Parse("#FFDF94"), .5f);
        // From the far pair to the near one, with sizes .5, .72 and 1, so that nearer mugs cover
        // farther ones. Those on the right are mirrored, which turns all handles to the middle.
        foreach (
            (float x, float y, float size) in ((float, float, float)[])
                [(-21, 10, .5f), (19, 11, .5f), (-33, 21, .72f), (32, 23, .72f), (-49, 38, 1), (48, 40, 1)]
        )
            DrawMug(pen, x, y, size, mirrored: x > 0);
        pen.Placed(0, 27, () => pen.Inked(
                ink =>
                {
                    ink.Surface(Shapes.Oval(0, 4, 19, 6), linen, 2, 1, 0);
                    ink.Surface("-13,3 -11,-8 0,-12 12,-8 13,3 0,6", "#C8843E", 5, 1.6f, 0, inside: () =>
                        ink.Strokes(1.8f, SKColor.Parse("#F2CE8A"), "-6,-9 -3,-2", "1,-10 4,-3")
                    );
                },
                2
            ));
    }

    private static void DrawCounter(Pen pen)
    {
        DrawWall(pen, "#6A3A3C");
        pen.Glow(0, -16, 70, 50, SKColor.Parse("#FFCF7A"), .55f);
        pen.Inked(
            ink =>
            {
                // Two shelves, from -74 to -32 and from 32 to 74, leave the middle free for the
                // portrait.
                foreach (float x in (float[])[-74, 32])
                    ink.Surface(Shapes.Box(x, -10, 42, 5), oak, 2, 1, 0);
            },
            2
        );
        // The bottles' feet are at -10, the upper edge of the shelves, so both numbers must change
        // together.
        foreach (
            (float x, string glass) in ((float, string)[])
                [(-64, "#5E9A6A"), (-51, "#B0503E"), (-39, "#4C7FB2"), (41, "#C89A3C"), (53, "#5E9A6A"), (65, "#8A5AA8")]
        )
            pen.Placed(x, -10, () => pen.Inked(
                    ink =>
                    {
                        ink.Surface("-5,0! -5,-14 -2,-19! -2,-27! 2,-27! 2,-19! 5,-14 5,0!", glass, 3, 1.2f, 0);
                        ink.Surface(Shapes.Box(-4, -11, 8, 6), linen, 0, 0, 0);
                    },
                    1.6f
                ));
        pen.Inked(
            ink =>
            {
                // The frame is 48 by 52 and the opening 34 by 38, which leaves 7 of brass on all
                // four sides.
                ink.Surface(Shapes.Box(-24, -48, 48, 52, 3), gold, 5, 2.4f, 0);
                ink.Surface(Shapes.Box(-17, -41, 34, 38), "#7FA8B8", 0, 0, 2, alone: false);
            },
            2.4f
        );
        // The same box as the opening above. The shoulders reach down to 0, and the clip cuts them
        // at -3, the frame's inner edge.
        pen.Within(Shapes.Box(-17, -41, 34, 38), () =>
        {
            pen.Surface("-18,0 -12,-12 0,-14 12,-12 18,0!", "#A8443E", 5, 1, 1.4f);
            pen.Surface(Shapes.Oval(0, -22, 9.4f, 11), "#F0C094", 4, 0, 1.4f);
            // The hair follows the head to cover its upper part; the eyes and the mouth come last.
            pen.Surface("-10,-25 -6,-36 4,-37 11,-30 10,-24 2,-30 -6,-29", "#6E4733", 2, 0, 1.2f);
            pen.Strokes(1.4f, Palette.Ink, "-4,-22! -4,-20!", "4,-22! 4,-20!", "-3,-16 0,-14.6 3,-16");
        });
        pen.Inked(
            ink =>
            {
                ink.Surface($"{Left - 4},16! 80,16! 80,60! {Left - 4},60!", "#8A4F36", 0, 0, 0, inside: () =>
                {
                    // The panels are 24 wide with gaps of 6 and reach below the picture, so only
                    // their upper part is seen.
                    for (int i = 0; i < 5; i++)
                        ink.Line(Shapes.Box(-72 + i * 30, 28, 24, 40, 2), 2, SKColor.Parse("#5E3226"), closed: true);
                });
                // The counter's top comes after the front and hides its upper line at 16. The mug
                // and the brass piece that follow stand on it.
                ink.Surface($"{Left - 4},12! 80,12! 80,21! {Left - 4},21!", "#C0804E", 2, 1.6f, 0);
            },
            2.2f
        );
        DrawMug(pen, 44, 12, .8f);
        pen.Placed(-46, 12, () => pen.Inked(
                ink =>
                {
                    ink.Surface("-10,0! -8,-4 -3,-5! -3,-19! -9,-24 3,-26! 4,-5! 9,-3 10,0!", gold, 3, 1.4f, 0);
                },
                1.8f
            ));
    }

    /// <summary>
    /// Here x and y mark the foot and not the middle, so a caller can give the height of the table
    /// and change the size without lifting the mug off it.
    /// </summary>
    private static void DrawMug(Pen pen, float x, float y, float size, bool mirrored = false) =>
        pen.Placed(
            x,
            y,
            () =>
                pen.Inked(
                    ink =>
                    {
                        // The handle is drawn before the body, which hides both its ends.
                        ink.Line("9,-17 18,-16 17,-5 9,-4", 3.4f, plank.Shadow);
                        // The hoops go from -11 to 11, a little wider than the mug, so that they
                        // reach its edge on both sides although it grows narrower downwards.
                        ink.Surface("-10,-20! 10,-20! 9,2! -9,2!", plank, 5, 1.4f, 0, inside: () =>
                            ink.Strokes(2.2f, iron.Colour, "-11,-14! 11,-14!", "-11,-3! 11,-3!")
                        );
                        // The foam comes last and is wider than the mug, so it hangs over the rim.
                        ink.Surface("-12,-19 -9,-26 -2,-25 4,-28 11,-24 12,-18 4,-16 -4,-17", SKColors.White, 3, 0, 0);
                    },
                    2
                ),
            size,
            0,
            mirrored
        );

    /// <summary>
    /// The y is the table's far edge. The grain lines are counted from it and move along, while the
    /// lower edge stays at 60, outside the picture.
    /// </summary>
    private static void DrawTable(Pen pen, float y) =>
        pen.Inked(
            ink =>
                ink.Surface($"{Left - 4},{y}! 80,{y}! 80,60! {Left - 4},60!", oak, 0, 2, 0, inside: () =>
                    ink.Strokes(2, oak.Fold, $"-80,{y + 12} 0,{y + 10} 80,{y + 13}", $"-80,{y + 26} 0,{y + 28} 80,{y + 25}")
                ),
            2.4f
        );

    /// <summary>
    /// Covers the whole view and has to be called before anything else is drawn.
    /// </summary>
    private static void DrawWall(Pen pen, string colour)
    {
        Tone wood = colour;
        pen.Fill(Shapes.Box(Left, Top, Width, Height), wood.Colour);
        // Boards of 23 start at -69, and every second one is darkened. The strip of 6 at the left
        // stays plain, so the change goes on up to the edge.
        for (int i = 0; i < 7; i++)
        {
            float x = Left + 6 + i * 23;
            if (i % 2 == 0)
                pen.Fill(Shapes.Box(x, Top, 23, Height), wood.Fold, .22f);
            pen.Line($"{x},{Top}! {x},{-Top}!", 1.8f, wood.Fold);
        }
        // Warm light at the upper left and violet at the lower right. It tints only the wall, as
        // the furniture is drawn later.
        pen.Gradient(
            Shapes.Box(Left, Top, Width, Height),
            new(Left, Top),
            new(-Left, -Top),
            SKColor.Parse("#FFE2A8").Faded(.22f),
            Palette.Violet.Faded(.4f)
        );
    }

    private static void DrawBoards(Pen pen, float y, string colour)
    {
        // Begins 2 above the floor, which leaves an ink line where it meets the wall.
        pen.Fill(Shapes.Box(Left, y - 2, Width, 70), Palette.Ink);
        pen.Fill(Shapes.Box(Left, y, Width, 70), SKColor.Parse(colour));
        // Each joint spreads towards the viewer: the one for 60 goes from 42 at the wall to 84 at
        // the height of 60.
        foreach (float x in (float[])[-60, -20, 20, 60])
            pen.Line($"{x * .7f},{y}! {x * 1.4f},60!", 1.8f, Palette.Ink.Faded(.55f));
    }

    /// <summary>
    /// The colours stand at equal steps from the top down to Floor, so the second of three is at
    /// -11. Below Floor the last colour goes on unchanged.
    /// </summary>
    private static void Fill(Pen pen, params string[] colours) =>
        pen.Gradient(Shapes.Box(Left, Top, Width, Height), new(0, Top), new(0, Floor), [.. colours.Select(SKColor.Parse)]);
}
