/*
 * Draws the signs that a lesson lays over the screen: holes, a ring, a hand and two arrows. All
 * pairs a name and a size with a method, which gets a pen and the box to draw in. Later paint
 * covers earlier paint, so the order of the steps within a method matters.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Windows;

/// <summary>The signs that point at things in a lesson.</summary>
internal static class Lessons
{
    private const float Soft = 7;

    public static readonly Artwork[] All =
    [
        BoxDrawing.Nine("lesson/hole", Edges.All(22), 16, DrawHole),
        new BoxDrawing("lesson/hole/round", 240, 160, 24, DrawRoundHole),
        BoxDrawing.Nine("lesson/ring", Edges.All(22), 10, DrawRing),
        new BoxDrawing("lesson/hand", 66, 84, 8, DrawHand),
        new BoxDrawing("lesson/arrow", 44, 56, 8, DrawArrow),
        new BoxDrawing("lesson/next", 20, 14, 4, DrawNext),
    ];

    /// <summary>The hole in the dark layer, through which a thing is seen brightly. Only its opacity counts.</summary>
    private static void DrawHole(Pen pen, SKRect box)
    {
        // The blurred edge reaches one unit further out than the solid middle, 4 against 3, so
        // that the brightness falls off softly and does not end at a hard line.
        pen.Soft(Shapes.Box(pen.Outer(box, 4), 16), SKColors.White, .7f, Soft);
        pen.Fill(Shapes.Box(pen.Outer(box, 3), 14), SKColors.White);
    }

    private static void DrawRoundHole(Pen pen, SKRect box)
    {
        (float x, float y) = (box.MidX, box.MidY);
        pen.Soft(Shapes.Oval(x, y, box.Width / 2, box.Height / 2), SKColors.White, 1, 10);
        pen.Fill(Shapes.Oval(x, y, box.Width / 2 - 10, box.Height / 2 - 10), SKColors.White);
    }

    private static void DrawRing(Pen pen, SKRect box)
    {
        Shape ring = Shapes.Box(pen.Outer(box, 3), 14);
        // Ink 8 wide under brass 4 wide on one path leaves 2 of ink on either side. The ink
        // reaches 3 + 4 = 7 beyond the box, within the bleed of 10.
        pen.Line(ring, 8, Palette.Ink, closed: true);
        pen.Line(ring, 4, Palette.Brass, closed: true);
        pen.Line(Shapes.Box(pen.Outer(box, 4), 15), 1.2f, Palette.BrassLight, closed: true);
    }

    /// <summary>The professor's hand: the tip of its finger is the point that is meant.</summary>
    private static void DrawHand(Pen pen, SKRect box) =>
        pen.Placed(
            12,
            6,
            () =>
                pen.Inked(
                    ink =>
                    {
                        Tone skin = "#9A6242",
                            sleeve = Palette.Wise;
                        // From back to front: the sleeve, a pale strip over its top edge, the palm
                        // over the strip, then the finger over the palm.
                        ink.Surface("0,58! 30,58! 36,84! -6,84!", sleeve, 6, 2, 0);
                        ink.Surface("-4,52 32,52 33,62 -5,62", "#F6E8C8", 3, 0, 0);
                        ink.Surface("-1,54 -7,40 -5,30 10,26 32,28 36,38 32,54", skin, 7, 2, 0);
                        ink.Surface("-6,36 -7,4 0,-3 7,4 8,34", skin, 4, 2, 0);
                        SKColor fold = skin.Fold;
                        ink.Strokes(2.4f, fold, "8,28 9,38 7,43", "17,28 18,37 16,42", "26,29 27,37 25,41");
                        ink.Surface("-6,38 6,37 17,41 15,48 4,48", skin.Towards(SKColors.White, .08f), 3, 1.4f, 1.6f, alone: false);
                        ink.Brush("-3,3 0,0 3,3", 2, skin.Light);
                    },
                    3
                ),
            1,
            -18
        );

    /// <summary>
    /// The outline is symmetric about x 0, so placing it at the box's middle centres it. It is 38
    /// wide in a box of 44, which leaves 3 on either side, as much as Inked is given.
    /// </summary>
    private static void DrawArrow(Pen pen, SKRect box) =>
        pen.Placed(box.MidX, 0, () =>
            pen.Inked(
                ink =>
                    ink.Surface(
                        "-8,4! 8,4! 8,26! 19,26! 0,52! -19,26! -8,26!",
                        new Tone(Palette.Brass, Palette.BrassDark, Palette.BrassLight, Palette.BrassDark),
                        5,
                        2.4f,
                        0
                    ),
                3
            )
        );

    private static void DrawNext(Pen pen, SKRect box) =>
        pen.Placed(box.MidX, 1, () => pen.Inked(ink => ink.Surface("-8,0! 8,0! 0,11!", Palette.Brass, 3, 1, 0), 2));
}
