/*
 * Lists the artworks for the duels and draws those that are not views of the tavern. All begins
 * with the entries of TavernViews and adds five box drawings, each with a name, a size and a
 * callback that does the drawing. The road and the gate go through DrawPlace, which gives them an
 * ink border and puts 0,0 in the middle. The slate and the bowl are placed about the middle as
 * well, but the candle stands on its foot near the lower edge. Within a picture the order of calls
 * is the order of layers, from back to front.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Duels;

/// <summary>Pictures that only the windows of the duels use.</summary>
public static class DuelPictures
{
    private const float TeamWidth = 330,
        TeamHeight = 190,
        Corner = 9,
        Ink = 2.2f;

    /// <summary>
    /// Shadow and fold share one colour here, while the tones below get theirs worked out from a
    /// single hex colour.
    /// </summary>
    private static readonly Tone slate = new("#3F4A52", "#2C343C", "#5C6A72", "#2C343C");
    private static readonly Tone frame = "#A8703F";
    private static readonly Tone stone = "#9C98A8";

    public static readonly Artwork[] All =
    [
        .. TavernViews.All,
        new BoxDrawing("road", TeamWidth, TeamHeight, 2, (pen, box) => DrawPlace(pen, box, DrawRoad)),
        new BoxDrawing("gate", TeamWidth, TeamHeight, 2, (pen, box) => DrawPlace(pen, box, DrawGate)),
        new BoxDrawing("slate", 84, 84, 3, (pen, box) => pen.Placed(box.MidX, box.MidY, () => DrawSlate(pen))),
        new BoxDrawing("bowl", 84, 84, 3, (pen, box) => pen.Placed(box.MidX, box.MidY, () => DrawBowl(pen))),
        new BoxDrawing("candle", 26, 44, 14, (pen, box) => pen.Placed(box.MidX, box.Bottom - 4, () => DrawCandle(pen))),
    ];

    /// <summary>
    /// Fills the whole box with ink and then draws within a smaller box, so that a border of 2.2 is
    /// left. What draw paints past the edge is cut off, and both places count on that.
    /// </summary>
    private static void DrawPlace(Pen pen, SKRect box, Action<Pen> draw)
    {
        pen.Fill(Shapes.Box(box, Corner), Palette.Ink);
        // The inner radius is smaller by the border, 9 - 2.2 = 6.8, which keeps the border equally
        // wide round the corners.
        pen.Within(Shapes.Box(SKRect.Inflate(box, -Ink, -Ink), Corner - Ink), () => pen.Placed(box.MidX, box.MidY, () => draw(pen)));
    }

    /// <summary>The way out of town, in the evening.</summary>
    private static void DrawRoad(Pen pen)
    {
        const float Wide = TeamWidth / 2,
            High = TeamHeight / 2;
        // The sky ends at the middle of the picture; the hills cover what lies below.
        pen.Gradient(
            Shapes.Box(-Wide, -High, TeamWidth, TeamHeight),
            new(0, -High),
            new(0, 0),
            SKColor.Parse("#9CC0DC"),
            SKColor.Parse("#F6DDB0")
        );
        pen.Fill($"{-Wide},-30 -90,-48 -20,-34 60,-52 {Wide},-36 {Wide},{High}! {-Wide},{High}!", SKColor.Parse("#8FB088"));
        pen.Fill($"{-Wide},-12 -60,-26 40,-14 {Wide},-24 {Wide},{High}! {-Wide},{High}!", SKColor.Parse("#9CBC7E"));
        pen.Fill(
            $"112,-33 124,-22 30,-4 -40,12 {-Wide},30! {-Wide},{High}! {Wide},{High}! {Wide},24 80,6 140,-18",
            SKColor.Parse("#DDBE8E")
        );
        pen.Strokes(3, SKColor.Parse("#BE9866"), "-150,46 -60,26 40,8 116,-18", "-120,84 10,46 90,22 130,-8");
        // The two smaller trees stand higher up than the two full-sized ones, which makes them
        // look farther away. Each x and y is the foot of a trunk.
        foreach (
            (float x, float y, float size) in ((float, float, float)[])[(-132, -22, 1), (-104, -28, .7f), (74, -24, .66f), (148, -12, 1)]
        )
            pen.Placed(
                x,
                y,
                () =>
                {
                    pen.Fill("-3,0! 3,0! 2,-12! -2,-12!", SKColor.Parse("#8A6248"));
                    pen.Fill("0,-48 14,-30 15,-14 0,-8 -15,-14 -14,-30", SKColor.Parse("#5E8A62"));
                    pen.Fill("0,-48 -14,-30 -15,-14 -6,-9 -9,-30", SKColor.Parse("#7EA672"));
                },
                size
            );
        // Drawn last, so that the haze lies over the road. It is clear down to 10 and reaches .55
        // at the lower edge.
        pen.Gradient(
            Shapes.Box(-Wide, -High, TeamWidth, TeamHeight),
            new(0, 10),
            new(0, High),
            Palette.Parchment.Faded(0),
            Palette.Parchment.Faded(.55f)
        );
    }

    /// <summary>The town's own gate, from inside.</summary>
    private static void DrawGate(Pen pen)
    {
        const float Wide = TeamWidth / 2,
            High = TeamHeight / 2;
        pen.Fill(Shapes.Box(-Wide, -High, TeamWidth, TeamHeight), stone.Colour);
        // Rows of 22 and stones of 42 cover more than the picture. Odd rows start half a stone
        // later, at -164, which is still outside the border's inner edge at -162.8.
        for (int row = 0; row < 9; row++)
        for (int i = 0; i < 9; i++)
        {
            float x = -Wide - 20 + i * 42 + row % 2 * 21,
                y = -High + row * 22;
            // A fixed pattern instead of chance: one stone in four is darker, and the dark ones
            // move one place to the right with each row.
            pen.Fill(Shapes.Box(x + 1, y + 1, 40, 20, 4), stone.Colour.Mix((row * 5 + i * 3) % 4 == 0 ? stone.Shadow : stone.Light, .16f));
            pen.Line(Shapes.Box(x, y, 42, 22, 4), 1.5f, stone.Fold.Faded(.5f), closed: true);
        }
        // The foot lies 8 below the picture, so that the closing line along the ground is cut off.
        Shape arch = $"M-146,{High + 8} L-146,-10 C-146,-66 -86,-76 0,-76 C86,-76 146,-66 146,-10 L146,{High + 8} Z";
        pen.Line(arch, 17, Palette.Ink, closed: true);
        // The stone band is 4 narrower than the ink beneath it, which leaves an ink line of 2
        // outside. The sky that follows covers the inner half of both.
        pen.Line(arch, 13, SKColor.Parse("#BDB8C4"), closed: true);
        pen.Gradient(arch, new(0, -70), new(0, High), SKColor.Parse("#C9B6A2"), SKColor.Parse("#EAD7B4"));
        pen.Within(arch, () =>
        {
            SKColor bar = SKColor.Parse("#7A6258");
            for (int i = 0; i < 9; i++)
            {
                float x = -120 + i * 30;
                pen.Line($"{x},-90! {x},-46!", 5, bar);
                pen.Fill(((Shape)"-4,0! 4,0! 0,10!").Moved(x, -47), bar);
            }
            pen.Line("-150,-58! 150,-58!", 5, bar);
        });
    }

    /// <summary>The slate, with 0,0 in its middle, where there is room for a sign.</summary>
    private static void DrawSlate(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Box(-39, -39, 78, 78, 6), frame, 5, 2, 0);
                ink.Surface(Shapes.Box(-31, -31, 62, 62, 2), slate, 0, 0, 2, alone: false);
            },
            2.4f
        );
        pen.Within(Shapes.Box(-31, -31, 62, 62, 2), () =>
        {
            pen.Soft("-30,8 -6,18 26,2 24,22 -10,30", SKColors.White, .1f, 5);
            pen.Soft("-20,-26 10,-30 28,-18 4,-14", SKColors.White, .08f, 4);
        });
        pen.Inked(ink => ink.Surface(Shapes.Box(14, 27, 15, 5, 2), SKColors.White, 2, 0, 0), 1.4f);
        // The frame runs from 31 to 39, so 35 puts the studs in the middle of the wood.
        foreach ((int x, int y) in ((int, int)[])[(-1, -1), (1, -1), (-1, 1), (1, 1)])
            pen.Dot(x * 35, y * 35, 1.8f, Palette.BrassLight);
    }

    /// <summary>A bowl that nobody has filled yet.</summary>
    private static void DrawBowl(Pen pen)
    {
        pen.Soft(Shapes.Oval(3, 24, 36, 7), Palette.Violet, .4f, 3);
        pen.Inked(
            ink =>
            {
                ink.Surface("-37,-8! 37,-8! 31,13 12,24! -12,24! -31,13", "#A8703F", 9, 2, 0, inside: () =>
                    ink.Line("-35,2 0,9 35,2", 2.4f, SKColor.Parse("#7A4A2C"))
                );
                ink.Surface(Shapes.Oval(0, -8, 37, 10), "#C08A55", 2, 0, 0);
                // Smaller than the rim and 1 lower, so that a ring of wood stays visible round the
                // hollow.
                ink.Surface(Shapes.Oval(0, -7, 31, 7), "#7A4A2C", 1, 0, 1.4f, alone: false);
                ink.Surface(Shapes.Tube("12,-8 26,-24 34,-36", 4, 4, 7), "#D9B483", 2, 1, 0);
            },
            2.4f
        );
    }

    /// <summary>
    /// Here 0,0 is the foot: the dish reaches 3.6 below it and the flame 38 above, which fits the 4
    /// and 40 that the box leaves.
    /// </summary>
    private static void DrawCandle(Pen pen)
    {
        pen.Glow(0, -30, 22, 24, SKColor.Parse("#FFD98A"), .85f);
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Oval(0, 0, 11, 3.6f), Palette.Brass, 2, 1, 0);
                ink.Surface("-4.4,-1! -4.4,-22! 4.4,-22! 4.4,-1!", "#F6EAD0", 3, 1, 0);
                ink.Surface("0,-22! -4,-28 0,-38! 4,-28", "#FFB347", 0, 0, 0);
            },
            1.8f
        );
        pen.Dot(0, -27, 1.7f, SKColor.Parse("#FFF6CF"), 3.4f);
    }
}
