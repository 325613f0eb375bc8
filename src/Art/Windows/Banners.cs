/*
 * Draws the victory and defeat banners in boxes of 560 x 330. Each method first builds an emblem
 * about the point 280, 136 and then calls DrawRibbon, which works in the box's own coordinates and
 * covers the emblem's foot. Both share the sword, the ribbon and the gold; victory adds rays,
 * laurel and a whole shield, while defeat splits the shield and breaks the sword.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>
/// The banners that tell how a battle ended. The word is written on the ribbon, whose upper left corner lies at 110, 236 and which is 340 x
/// 62.
/// </summary>
public static class Banners
{
    private const float Width = 560,
        Height = 330,
        Middle = 280,
        Ink = 3.6f;

    private static readonly Tone gold = new("#F0B93E", "#B8742A", "#FFEDB0", "#8E5622");
    private static readonly Tone steel = new("#D2D8E2", "#8890AA", "#FFFFFF", "#5E6684");
    private static readonly Tone dullSteel = new("#9A98AC", "#66627E", "#C8C6D6", "#48445E");
    /// <summary>
    /// Centred on 0, 0 and reaching from -112 to 116. The two halves in DrawDefeat repeat its outer
    /// points, so a change here belongs there too.
    /// </summary>
    private static readonly Shape shield = "-84,-92! 0,-112 84,-92! 90,-10 62,66 0,116! -62,66 -90,-10";

    public static IReadOnlyList<Artwork> All { get; } =
    [
        new BoxDrawing("victory", Width, Height, 10, (pen, _) => DrawVictory(pen)),
        new BoxDrawing("defeat", Width, Height, 10, (pen, _) => DrawDefeat(pen)),
    ];

    private static void DrawVictory(Pen pen)
    {
        pen.Placed(Middle, 136, () =>
        {
            pen.SoftWithin(Shapes.Oval(0, 10, 230, 140), 18, () =>
            {
                // Eighteen rays, 20 degrees apart, close the circle. Each is 44 wide at a length
                // of 320, thus about 8 degrees, which leaves gaps of about 12. They are longer
                // than the oval's 230, so the oval's soft edge ends them and not their own.
                for (int i = 0; i < 18; i++)
                    pen.Fill(((Shape)"0,0! 320,-22! 320,22!").Turned(i * 20 + 4), SKColor.Parse("#FFE49A"), .75f);
                // Painted after the rays, to melt the point where they all meet.
                pen.Glow(0, 0, 210, 170, SKColor.Parse("#FFF3C8"), .9f);
            });
            foreach (int side in (int[])[-1, 1])
                pen.Placed(0, 0, () => DrawSword(pen, steel), 1.32f, side * 55);
            foreach (int side in (int[])[-1, 1])
                DrawLaurel(pen, side);
            pen.Inked(
                ink =>
                {
                    ink.Surface(shield, gold, 10, 4, 0);
                    ink.Surface(shield.Scaled(.84f), SKColor.Parse("#3A62C8"), 16, 4, 2.4f, inside: () =>
                        ink.Fill("-90,-120! 0,-120! 0,120! -90,120!", SKColors.White, .1f)
                    );
                    ink.Surface(Shapes.Star(0, -6, 5, 58, 27), gold, 7, 3, 2.4f);
                },
                Ink
            );
        });
        // Comes last and outside the moved origin. The shield's tip lies at 136 + 116 = 252, below
        // the ribbon's top at 236, so the ribbon covers it.
        DrawRibbon(pen, SKColor.Parse("#B0304A"));
    }

    private static void DrawDefeat(Pen pen)
    {
        pen.Placed(Middle, 136, () =>
        {
            pen.Glow(0, 20, 230, 130, SKColor.Parse("#4A3A60"), .5f);
            // The left half moves by -17, -5 and turns by -7, the right one does the opposite, so
            // the crack opens around the middle.
            foreach (int side in (int[])[-1, 1])
                pen.Placed(
                    side * 17,
                    side * 5,
                    () =>
                        pen.Inked(
                            ink =>
                            {
                                // Both outlines hold the same points for the crack, from -4,-111
                                // to -6,112. They must stay equal, or the halves no longer look
                                // like one broken shield.
                                Shape half =
                                    side < 0
                                        ? "-84,-92! -4,-111! 12,-72! -14,-40! 10,-6! -16,34! 6,64! -6,112! -62,66 -90,-10"
                                        : "84,-92! -4,-111! 12,-72! -14,-40! 10,-6! -16,34! 6,64! -6,112! 62,66 90,-10";
                                ink.Surface(half, dullSteel, 10, 3, 0);
                                // Scaling towards the origin hardly moves the crack, which lies
                                // near x = 0. At -4 the left face would end at -3.4, beyond its
                                // own half; the extra 3 outwards brings it to -6.4 and leaves a
                                // rim.
                                ink.Surface(half.Scaled(.84f).Moved(side * 3, 0), SKColor.Parse("#5A5078"), 12, 3, 2.4f);
                            },
                            Ink
                        ),
                    1,
                    side * 7
                );
            pen.Placed(18, 72, () => DrawSword(pen, dullSteel, broken: true), 1.1f, -76);
            foreach ((float x, float y, float turn) in ((float, float, float)[])[(4, -128, 20), (112, 66, 60), (-118, 74, -30)])
                pen.Placed(x, y, () => pen.Inked(ink => ink.Surface("-12,-8! 8,-12! 13,6! -5,11!", dullSteel, 4, 2, 0), 2.6f), 1, turn);
        });
        DrawRibbon(pen, SKColor.Parse("#5E5068"));
    }

    /// <summary>
    /// Draws an upright sword with its point at the top; callers scale and turn it. A broken one
    /// keeps the same hilt, but its blade ends in a jagged edge at -72 instead of a point at -176.
    /// </summary>
    private static void DrawSword(Pen pen, Tone blade, bool broken = false) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(
                    broken ? "-12,52! -12,-52! -2,-72! 4,-54! 12,-64! 12,52!" : "-12,52! -12,-150! 0,-176! 12,-150! 12,52!",
                    blade,
                    7,
                    0,
                    2,
                    inside: () => ink.Line("0,50! 0,-150!", 3, blade.Fold)
                );
                ink.Surface("-7,60! 7,60! 8,104! -8,104!", "#7E4A34", 4, 2, 2);
                // The guard spans 44 to 64 and covers both the blade's foot at 52 and the grip's
                // top at 60. The knob then covers the grip's end, so the order matters.
                ink.Surface("-38,50 0,44 38,50 34,64 0,60 -34,64", gold, 5, 3, 2);
                ink.Surface(Shapes.Oval(0, 110, 12), gold, 4, 3, 2);
            },
            Ink
        );

    private static void DrawLaurel(Pen pen, int side) =>
        pen.Inked(
            ink =>
            {
                Tone leaf = new("#7FB04E", "#4A7E48", "#D4EC96", "#3A6440");
                // Nine pairs of leaves climb from the bottom to the top: the angle falls from 68
                // to -84 degrees, and y grows downwards. For the right side the first pair stands
                // at about 49, 115 and the last at 14, -111.
                for (int i = 0; i < 9; i++)
                {
                    (float sin, float cos) = MathF.SinCos((68 - i * 19) * MathF.PI / 180);
                    float x = side * cos * 132,
                        y = sin * 118 + 6;
                    // Two leaves part from each point. They turn by the same 19 degrees a step as
                    // the angle above, so they keep their slant to the wreath; the side's sign
                    // mirrors them. Turning comes before moving, so that a leaf swings about its
                    // own foot.
                    foreach (int turn in (int[])[-34, 30])
                        ink.Surface(
                            ((Shape)"0,0! 11,-16 0,-42! -11,-16").Turned(side * (turn + 26 - i * 19)).Moved(x, y),
                            leaf,
                            5,
                            3,
                            1.8f
                        );
                }
            },
            Ink
        );

    private static void DrawRibbon(Pen pen, SKColor cloth)
    {
        SKColor thread = SKColor.Parse("#F0C468");
        foreach (int side in (int[])[-1, 1])
        {
            // Tails are written for the right side, measured from the middle. Scaling by -1
            // mirrors them, and only then are they moved: x = 248 lands at 528 on the right and 32
            // on the left.
            Shape Place(Shape shape) => shape.Scaled(side, 1).Moved(Middle, 0);
            pen.Inked(ink => ink.Surface(Place("150,256! 248,262! 224,290! 246,320! 150,314!"), cloth.Shaded(.8f), 7, 2, 0, inside: () =>
                    {
                        ink.Line(Place("150,264! 250,270!"), 2.6f, thread);
                        ink.Line(Place("150,306! 250,312!"), 2.6f, thread);
                    }), Ink);
            // The dark underside where the cloth bends back, just below the ribbon's lower corner.
            pen.Inked(ink => ink.Surface(Place("150,296! 172,298! 150,314!"), cloth.Shaded(2), 0, line: 0), Ink);
        }
        // Drawn between tails and front, so that the front casts its shadow on the tails. It
        // reaches 304, which is 6 below the front.
        pen.Soft(Shapes.Box(Middle - 170, 244, 340, 60, 3), Palette.Ink, .45f, 4);
        pen.Inked(ink => ink.Surface(Shapes.Box(Middle - 170, 236, 340, 62, 3), cloth, 0, line: 0, inside: () =>
                {
                    // Has to precede the threads, since the lower one at 289 lies within this
                    // shade.
                    ink.Fill(Shapes.Box(Middle - 170, 268, 340, 40), cloth.Shaded(.55f));
                    ink.Fill(Shapes.Box(Middle - 170, 236, 340, 3), cloth.Lit(.5f));
                    ink.Fill(Shapes.Box(Middle - 170, 243, 340, 2.6f), thread);
                    ink.Fill(Shapes.Box(Middle - 170, 289, 340, 2.6f), thread);
                }), Ink);
    }
}
