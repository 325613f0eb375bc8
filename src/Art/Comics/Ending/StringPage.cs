/*
 * Paints a tied packet on an oak table, seen from above, at the moment its string is cut. The
 * table comes first, then the packet with its shadow, string and seals in one slightly turned
 * group. The two hands and the scissors are placed in page coordinates, outside that group, so
 * they must be moved by hand if the packet moves. A warm glow from above and a violet one from the
 * lower left corner tint the whole at the end.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: Martha opens the packet's string herself.</summary>
internal static class StringPage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        Tone oak = new("#A87044", "#6A424C", "#E8B47A", "#573644"),
            paper = new("#A9A6B0", "#706886", "#DED6D0", "#5C5470"),
            twine = "#EFE0C0";
        pen.Gradient(Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height), new(900, 0), new(0, 600), oak.Colour, oak.Shadow);
        // The grain lines drift because their three points move down by different steps: the first
        // goes through y = 50, 30 and 60, the last through 600, 590 and 600.
        for (int i = 0; i < 6; i++)
            pen.Strokes(5, oak.Fold.Faded(.6f), $"-20,{50 + i * 110} 600,{30 + i * 112} 1420,{60 + i * 108}");
        pen.Placed(
            700,
            300,
            () =>
            {
                // The shadow reaches further right and down than the paper, so it shows along
                // those two sides.
                pen.Soft("-400,-190! 420,-200! 440,230! -390,236!", Palette.Violet, .6f, 16);
                pen.Surface("-410,-210! 404,-214! 410,204! -406,210!", paper, 12, 7, 4, inside: () =>
                    pen.Strokes(
                        4,
                        paper.Fold,
                        "-390,-150 -200,-130 -20,-140",
                        "30,160 200,150 380,170",
                        "-330,-208 -300,-60 -330,200",
                        "330,-208 310,0 330,200"
                    )
                );
                // The string has been cut, and is already a little loose.
                pen.Inked(
                    ink =>
                    {
                        // Two pieces end near -60,4 and two near 70,26. The space of about 130
                        // between them is the cut, and the tubes narrow slightly towards it.
                        ink.Surface(Shapes.Tube("0,-216 6,-120 -4,-30 -60,4", 13, 13, 13, 11), twine, 3, 2, 0);
                        ink.Surface(Shapes.Tube("70,26 20,70 4,130 0,212", 11, 13, 13, 13), twine, 3, 2, 0);
                        ink.Surface(Shapes.Tube("-412,0 -250,8 -130,-4 -58,2", 13, 13, 13, 12), twine, 3, 2, 0);
                        ink.Surface(Shapes.Tube("68,24 160,6 280,12 410,0", 12, 13, 13, 13), twine, 3, 2, 0);
                    },
                    3
                );
                // The seals follow the string, so they lie over it wherever they meet. The wax
                // colour also serves as a Tone, whose fold colour draws the ring pressed into it.
                foreach ((float x, float y, string wax) in ((float, float, string)[])[(-190, -104, "#B0323C"), (190, -108, "#F4E6C4")])
                    pen.Placed(x, y, () =>
                        pen.Inked(
                            ink =>
                                ink.Surface("-46,-12 -34,-40 4,-46 40,-30 46,4 26,36 -16,40 -44,20", wax, 10, 5, 0, inside: () =>
                                    ink.Line(Shapes.Oval(0, -3, 22, 20), 4, ((Tone)wax).Fold, closed: true)
                                ),
                            3.6f
                        )
                    );
            },
            1,
            -3
        );
        // The point 640,306 is the packet's -60,6 before its turn, so this hand holds the loose
        // ends on the left.
        pen.Placed(640, 306, () => KitchenHands.Pinch(pen, KitchenHands.Hers, SKColor.Parse("#4A6088")));
        Scissors(pen);
        pen.Glow(900, -40, 900, 520, SKColor.Parse("#FFD698"), .34f);
        pen.Glow(0, 640, 620, 420, Palette.Violet, .5f);
    }

    /// <summary>
    /// Draws the scissors with the hand that holds them. The origin lies close to the string's
    /// right-hand ends, and the blades reach left from there into the cut.
    /// </summary>
    private static void Scissors(Pen pen) => pen.Placed(772, 326, () =>
        {
            Tone steel = new("#C6CAD8", "#7C80A0", "#FFFFFF", "#6A6E90");
            // Both halves turn about 110,0, one by 9 and the other by -9, which opens the blades.
            // The upper one comes second and lies on top.
            foreach ((float turn, bool upper) in ((float, bool)[])[(9, false), (-9, true)])
                pen.Placed(
                    110,
                    0,
                    () =>
                        pen.Inked(
                            ink =>
                            {
                                ink.Surface(
                                    upper ? "-140,2! -20,-20! 30,-16! 30,6! -20,8!" : "-140,-2! -20,20! 30,16! 30,-6! -20,-8!",
                                    steel,
                                    6,
                                    4,
                                    0
                                );
                                // The handle goes to the opposite side from its blade, so the
                                // halves cross at the pivot: the upper blade has its handle end at
                                // 34, below the middle.
                                float y = upper ? 34 : -34;
                                ink.Surface(Shapes.Tube($"10,0 60,{-y * .2f} 110,{y}", 20, 18, 18), "#C8403E", 5, 3, 0);
                            },
                            3.6f
                        ),
                    1,
                    turn
                );
            pen.Stud(112, 0, 8, Palette.Brass);
            pen.Placed(206, 24, () => KitchenHands.Pinch(pen, KitchenHands.Hers, SKColor.Parse("#4A6088")), 1, 0, mirrored: true);
            // The finger rings come after the hand and so close over it. Ink 20 wide under red 13
            // wide leaves an edge of 3.5 on each side.
            foreach (float y in (float[])[-38, 52])
            {
                pen.Line(Shapes.Oval(246, y, 36, 28), 20, Palette.Ink, closed: true);
                pen.Line(Shapes.Oval(246, y, 36, 28), 13, SKColor.Parse("#C8403E"), closed: true);
            }
        });
}
