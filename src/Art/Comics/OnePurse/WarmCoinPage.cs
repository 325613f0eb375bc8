/*
 * Paints Osbert behind a table with a coin in his hand, before an open and nearly empty treasury.
 * Draw starts from the room that TownHall paints, adds Treasury to the wall, then the man, and
 * lays Table over his lower half. Treasury clips its shelves and cobweb to the opening, then adds
 * Mouse and the iron door without that clip. Places are fixed page coordinates, so things that
 * rest on each other must be moved together.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.OnePurse;

/// <summary>A page of a story: Osbert tests the only coin that the treasury has seen this year.</summary>
internal static class WarmCoinPage
{
    private static readonly Tone iron = new("#6E7288", "#403A58", "#B8BAC8", "#332C48");
    private static readonly Tone oak = new("#A8733F", "#6A4248", "#E0AC6A", "#54344A");

    public static void Draw(Pen pen, FighterBook cast)
    {
        TownHall.Draw(pen);
        Treasury(pen);
        pen.Glow(640, 300, 420, 330, SKColor.Parse("#FFE6AA"), .5f);
        // His feet are at y 830, far below the table's front edge at 660, so Table has to be drawn
        // after him. The coin is placed relative to the hand, not to the page.
        pen.Actor(
            cast.Unarmed("osbert"),
            690,
            830,
            1.86f,
            pose: idle =>
                idle with
                {
                    Torso = 3,
                    Head = 7,
                    MainArm = new Limb(12, 172, 176),
                    OffArm = new Limb(-4, 74, 80),
                    MainLeg = new(10, 0),
                    OffLeg = new(-10, 0),
                },
            mainHand: () => pen.Coin(14, -28, 18, -12),
            mood: Mood.Startled
        );
        Table(pen);
        pen.Daylight(1, 1);
    }

    /// <summary>The treasury is open, since there is nothing to steal. The mouse has been told not to mind.</summary>
    private static void Treasury(Pen pen)
    {
        Shape opening = "930,446! 930,130 980,72 1066,52 1150,72 1200,130 1200,446!";
        // Both strokes are centred on the outline, and the dark filling then covers their inner
        // halves. What is left of the frame is 11 of iron with 4 of ink around it.
        pen.Line(opening, 30, Palette.Ink, closed: true);
        pen.Line(opening, 22, iron.Colour, closed: true);
        pen.Gradient(opening, new(940, 60), new(1200, 440), SKColor.Parse("#4A3350"), SKColor.Parse("#1E1430"));
        pen.Within(opening, () =>
        {
            // The shelves run from x 900 to 1230, wider than the opening from 930 to 1200, so the
            // clip gives them their ends. The thin second box is the lit upper edge.
            foreach (float y in (float[])[168, 278, 388])
            {
                pen.Fill(Shapes.Box(900, y, 330, 13), oak.Shadow);
                pen.Fill(Shapes.Box(900, y, 330, 4), oak.Colour);
            }
            // The treasury's contents: a cobweb, a moth, and a ledger that holds up nothing.
            foreach (float reach in (float[])[34, 62, 92])
                pen.Line(
                    $"930,{90 + reach} {930 + reach * .56f},{82 + reach * .62f} {946 + reach},{66 + reach * .1f}",
                    1.8f,
                    SKColor.Parse("#A79CB4").Faded(.7f)
                );
            // The threads fan out from one corner across the three strands above. As lean grows
            // the end moves right and up: 20 gives 956,170 and 92 gives 1028,98.
            foreach (float lean in (float[])[20, 56, 92])
                pen.Line(Shapes.Angular(new(936, 84), new(936 + lean, 190 - lean)), 1.6f, SKColor.Parse("#A79CB4").Faded(.7f));
            pen.Placed(1140, 276, () => pen.Inked(ink => ink.Surface("-40,0! -40,-13! 34,-18! 36,-4!", "#7A4A54", 4, 2, 0), 2.6f));
        });
        // The mouse lies at y 386 on the lowest shelf, whose top is at 388, so it must come after
        // the shelves and move with them.
        Mouse(pen);
        pen.Inked(
            ink =>
            {
                ink.Surface("1214,456! 1214,136! 1250,76! 1362,34! 1396,96! 1396,520!", iron, 14, 6, 0, inside: () =>
                {
                    foreach (float y in (float[])[170, 290, 410])
                        ink.Surface(
                            Shapes.Angular(new(1206, y), new(1400, y - 22), new(1400, y + 12), new(1206, y + 20)),
                            iron.Towards(SKColors.White, .1f),
                            5,
                            2,
                            2
                        );
                });
                ink.Surface(Shapes.Oval(1252, 300, 20, 26), Palette.Brass, 6, 3, 0);
            },
            4
        );
        // Three studs on each of three straps. The straps rise by 22 over 194, and the factor .1
        // lets the studs climb nearly as fast: in the first row they are at y 177, 169 and 163.
        foreach (float y in (float[])[180, 298, 416])
        foreach (float x in (float[])[1236, 1316, 1376])
            pen.Stud(x, y - (x - 1206) * .1f, 4.5f, SKColor.Parse("#9A9DB0"));
    }

    private static void Mouse(Pen pen) =>
        pen.Placed(
            1042,
            386,
            () =>
            {
                pen.Soft(Shapes.Oval(10, 2, 46, 7), SKColors.Black, .5f, 3);
                // The tail is drawn before the body, which hides its root. The thinner second
                // stroke leaves 1.3 of ink on each side.
                pen.Line("40,-5 62,-2 50,-18 30,-4", 5.4f, Palette.Ink);
                pen.Line("40,-5 62,-2 50,-18 30,-4", 2.8f, SKColor.Parse("#D8A6A0"));
                pen.Inked(
                    ink =>
                    {
                        ink.Surface("-36,0 -38,-12 -20,-20 -2,-34 26,-32 42,-12 38,0", "#B4A6B0", 8, 4, 0);
                        ink.Surface(Shapes.Oval(-14, -23, 10), "#DDB6B2", 3, 1, 0);
                    },
                    2.8f
                );
                pen.Brush("-32,-10 -27,-7 -22,-10", 2.8f, Palette.Ink, .5f, .5f);
                // Each path goes right, back down to the left and right again, which makes a Z;
                // the farther one is larger, so they seem to float away from the sleeper.
                foreach ((float x, float y, float size) in ((float, float, float)[])[(-30, -44, .8f), (-46, -66, 1.1f)])
                    pen.Line(
                        Shapes.Angular(new(x, y), new(x + 11 * size, y), new(x, y + 12 * size), new(x + 11 * size, y + 12 * size)),
                        2.6f,
                        SKColor.Parse("#E6DCEE").Faded(.8f)
                    );
            },
            1.1f
        );

    private static void Table(Pen pen)
    {
        pen.Inked(
            ink =>
                ink.Surface("-40,506! 1440,494! 1440,660! -40,660!", oak, 0, 8, 0, inside: () =>
                    ink.Strokes(4, oak.Fold, "0,544 420,536 900,540 1440,528", "0,592 500,584 1000,590 1440,576")
                ),
            4
        );
        // The shadow shares the bag's Placed, so both scale by 1.5 and its offset of 40 becomes 60
        // on the page.
        pen.Placed(
            250,
            596,
            () =>
            {
                pen.Soft(Shapes.Oval(40, 0, 190, 22), Palette.Violet, .5f, 8);
                pen.Bag(.86f);
            },
            1.5f
        );
        pen.Letter(470, 566, -10, 1.5f, isOpen: true);
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(850, 560, 4), (930, 574, -8), (894, 536, 0), (1010, 552, 10)])
        {
            // Each shadow lies 12 to the right of its coin and 8 below, and goes down first so
            // that the coin covers most of it.
            pen.Soft(Shapes.Oval(x + 12, y + 8, 34, 10), Palette.Violet, .5f, 4);
            pen.Coin(x, y, 29, turn, .42f);
        }
        // The steam comes last and starts at 896,520, just above the middle of the coins, so it
        // has to follow them if they move.
        pen.Steam(896, 520, .8f, .55f);
    }
}
