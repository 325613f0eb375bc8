/*
 * Paints the back layer of the stamps in coordinates from 0,0 to 300,170. All pairs each name with
 * a drawing through Make; the hall, the kitchen and the night have a method of their own, while
 * the three lands share DrawLand and differ by a land's name and four colours. Within a method the
 * order of calls is the order of layers, from back to front, so moving a call changes what covers
 * or tints what.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Comics;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Events;

/// <summary>
/// The places of events, which are the back layer of a stamp. Their middle is free for the thing that stands before them.
/// </summary>
internal static class EventPlaces
{
    public const float Width = 300,
        Height = 170;

    private const float Comic = .3f; // ridges are drawn for pages

    private static readonly Tone panelling = SKColor.Parse("#8A5A3B"),
        tiles = SKColor.Parse("#E9D3AE"),
        roofs = SKColor.Parse("#262B52");

    public static readonly BoxDrawing[] All =
    [
        Make("hall", DrawHall),
        Make("kitchen", DrawKitchen),
        Make("night", DrawNight),
        Make("meadow", pen => DrawLand(pen, "plain", "#8FC7D6", "#F3E9BE", "#8DB06A", "#6E9658")),
        Make("desert", pen => DrawLand(pen, "desert", "#EDB878", "#FFF0C4", "#EBC486", "#CF9A5E")),
        Make("snow", pen => DrawLand(pen, "pass", "#8FB2D8", "#F6E3DC", "#F2F5FA", "#BFD0E6")),
    ];

    /// <summary>
    /// The drawing ignores the box it is given and works from 0,0 itself. The prefix turns "night"
    /// into "back_night".
    /// </summary>
    private static BoxDrawing Make(string name, Action<Pen> draw) => new("back_" + name, Width, Height, 0, (pen, _) => draw(pen));

    private static void DrawHall(Pen pen)
    {
        pen.Gradient(
            Shapes.Box(0, 0, Width, Height),
            new(0, 0),
            new(Width, Height),
            SKColor.Parse("#B07A4E"),
            panelling.Colour,
            SKColor.Parse("#6C4231")
        );
        for (int board = 0; board < 8; board++)
        {
            float x = board * 40 - 8;
            pen.Line(Shapes.Angular(new(x, 0), new(x, 116)), 2.4f, panelling.Fold.Faded(.5f));
            pen.Line(Shapes.Angular(new(x + 2.4f, 0), new(x + 2.4f, 116)), 1.2f, panelling.Light.Faded(.35f));
            pen.Surface(Shapes.Box(x + 6, 128, 30, 36, 2), panelling.Towards(Palette.Wood, .25f), 4, 1.4f, 1.4f);
        }
        pen.Surface(Shapes.Box(-4, 112, Width + 8, 9), panelling.Towards(SKColors.White, .12f), 3, 1.6f, 1.8f);
        pen.Surface(Shapes.Box(22, 14, 58, 80, 3), "#5B3A29", 3, 1.6f, 2);
        Shape pane = Shapes.Box(27, 19, 48, 70);
        pen.Gradient(pane, new(27, 19), new(27, 89), SKColor.Parse("#8C7FC0"), SKColor.Parse("#F2A07A"), SKColor.Parse("#FFDF9A"));
        // The hills run from 20 to 82, wider than the pane's 27 to 75, so Within has to clip them
        // or they would cover the frame.
        pen.Within(pane, () => pen.Fill("20,92! 20,76! 38,70 52,76 66,69 82,78! 82,92!", SKColor.Parse("#8A5A70").Faded(.7f)));
        pen.Line("51,18! 51,90!", 3.4f, Palette.Wood);
        pen.Line("26,50! 76,50!", 3.4f, Palette.Wood);
        pen.Fill("80,24! 212,100! 250,170! 120,170! 80,92!", SKColor.Parse("#FFD48A").Faded(.2f));
        pen.Glow(51, 54, 130, 100, SKColor.Parse("#FFCF88"), .35f);
        pen.Glow(Width + 10, Height + 10, 190, 130, Palette.Violet, .5f);
    }

    private static void DrawKitchen(Pen pen)
    {
        pen.Gradient(Shapes.Box(0, 0, Width, 100), new(0, 0), new(0, 100), SKColor.Parse("#F4E4C2"), tiles.Colour);
        for (int row = 0; row < 4; row++)
        {
            pen.Line(Shapes.Angular(new(0, 24 + row * 24), new(Width, 24 + row * 24)), 1.6f, tiles.Fold.Faded(.3f));
            // Odd rows shift by half a tile: row 0 has its first joint at -10 and row 1 at 9,
            // since row % 2 is taken before the 19 is multiplied.
            for (int column = 0; column < 9; column++)
                pen.Line(
                    Shapes.Angular(new(column * 38 + row % 2 * 19 - 10, row * 24), new(column * 38 + row % 2 * 19 - 10, row * 24 + 24)),
                    1.6f,
                    tiles.Fold.Faded(.3f)
                );
        }
        pen.Surface(Shapes.Box(-6, 20, 104, 6, 2), "#8A5A3B", 2, 1, 1.6f);
        foreach ((float x, string colour) in ((float, string)[])[(14, "#C8553F"), (40, "#5F8FA8"), (66, "#D9A441")])
        {
            pen.Line(Shapes.Angular(new(x, 26), new(x, 33)), 1.6f, Palette.Ink);
            // Keep x whole: a fraction would be written in the current culture, where a decimal
            // comma could be taken for the one between x and y.
            pen.Inked(ink => ink.Surface($"{x - 9},34! {x + 9},34! {x + 8},50 {x},53 {x - 8},50", colour, 3, 1.4f, 0), 1.8f);
        }
        Shape cloth = "-6,106! 306,106! 306,176! -6,176!";
        pen.Fill(cloth, SKColor.Parse("#FBF1E2"));
        pen.Within(cloth, () =>
        {
            // Offsets from x 150 are scaled by .8 at the top and 1.35 at the bottom, so the
            // stripes fan out towards the viewer. Stripe 0 covers 90 to 103.6 at y 104 and 48.75
            // to 71.7 at y 176.
            for (int stripe = -6; stripe < 14; stripe++)
                pen.Fill(
                    Shapes.Angular(
                        new(150 + (stripe * 34 - 75) * .8f, 104),
                        new(150 + (stripe * 34 - 58) * .8f, 104),
                        new(150 + (stripe * 34 - 58) * 1.35f, 176),
                        new(150 + (stripe * 34 - 75) * 1.35f, 176)
                    ),
                    SKColor.Parse("#D2483F").Faded(.72f)
                );
            foreach ((float y, float high) in ((float, float)[])[(112, 9), (132, 13), (158, 16)])
                pen.Fill(Shapes.Box(0, y, Width, high), SKColor.Parse("#D2483F").Faded(.5f));
        });
        pen.Line("-4,106! 304,106!", 2.4f, Palette.Ink.Faded(.7f));
        pen.Glow(-10, -10, 260, 180, SKColor.Parse("#FFE9B0"), .55f);
        pen.Glow(Width + 10, Height + 20, 180, 110, Palette.Violet, .4f);
    }

    private static void DrawNight(Pen pen)
    {
        pen.Gradient(
            Shapes.Box(0, 0, Width, Height),
            new(0, 0),
            new(0, Height),
            SKColor.Parse("#232A55"),
            SKColor.Parse("#2F3561"),
            SKColor.Parse("#5A5A94")
        );
        // A fixed seed gives the same stars at each drawing. Every star takes four numbers in
        // turn, x, y, size and opacity, so one call more or fewer moves the stars after it.
        Random chance = new(4);
        for (int star = 0; star < 34; star++)
            pen.Dot(
                chance.Between(0, Width),
                chance.Between(0, 96),
                chance.Between(.5f, 1.5f),
                SKColors.White.Faded(chance.Between(.4f, .95f))
            );
        pen.Glow(58, 40, 80, 80, SKColor.Parse("#FFF2C4"), .55f);
        pen.Dot(58, 40, 19, SKColor.Parse("#FFF3CE"));
        pen.Crescent(Shapes.Oval(58, 40, 19), -5, -4, SKColor.Parse("#E8D2A4"));
        pen.Fill(
            "-4,176! -4,124! 26,98! 56,124! 56,116! 66,116! 66,128! 96,128! 96,140! 204,140! 204,112! 214,90! 224,112! 224,132! 250,132! 276,104! 304,128! 304,176!",
            roofs.Colour
        );
        pen.Line("-4,124! 26,98! 56,124!", 1.6f, SKColor.Parse("#8C8CC8").Faded(.6f));
        pen.Line("224,132! 250,132! 276,104! 304,128!", 1.6f, SKColor.Parse("#8C8CC8").Faded(.6f));
        pen.Glow(276, 140, 36, 36, SKColor.Parse("#FFC65A"), .7f);
        pen.Surface(Shapes.Box(270, 132, 12, 16, 1), "#FFD574", 0, 0, 1.6f);
        pen.Line("276,132! 276,148!", 1.4f, Palette.Ink);
    }

    /// <summary>
    /// The sky runs from above at the top to below at y 110. On the ground, near is the colour at
    /// its upper edge and far the one at the bottom of the picture.
    /// </summary>
    private static void DrawLand(Pen pen, string land, string above, string below, string near, string far)
    {
        pen.Gradient(Shapes.Box(0, 0, Width, 120), new(0, 0), new(0, 110), SKColor.Parse(above), SKColor.Parse(below));
        pen.Glow(40, 18, 150, 110, SKColor.Parse("#FFF8DC"), .8f, .08f);
        // Everything in the callback shrinks to .3, so the picture's width of 300 spans 1000 of
        // the units that ridges are drawn in.
        pen.Placed(0, 0, () => pen.Distance(land, (0, 250), (1, 300), (2, 350)), Comic);
        pen.Gradient(
            "-4,128 70,118 160,124 240,116 304,124! 304,176! -4,176!",
            new(0, 116),
            new(0, Height),
            SKColor.Parse(near),
            SKColor.Parse(far)
        );
        pen.Glow(Width + 10, Height + 20, 180, 110, Palette.Violet, .35f);
    }
}
