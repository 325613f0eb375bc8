/*
 * Paints small parcels around a common zero point. An entry of All pairs a name with a colour of
 * paper and a method that paints one forgotten thing. Draw paints the parcel and its string, then
 * calls that method for the lower right corner. The painters of the things therefore work around
 * their own zero and know nothing of the parcel.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.Shop;

/// <summary>
/// Parcels as small as a button: each is wrapped in its own colour, and beside it lies what its sender forgot to pack, so that several in a
/// row are told apart.
/// </summary>
internal static class ParcelIcons
{
    private static readonly Tone twine = "#F0DDB4";

    /// <summary>The icons by their names; a parcel of an unknown sender is "parcel".</summary>
    public static readonly IReadOnlyList<(string Name, Action<Pen> Draw)> All =
    [
        ("parcel", static pen => Draw(pen, "#C89A62", Wax)),
        ("parcel_universal", static pen => Draw(pen, "#7FA3C8", Receipts)),
        ("parcel_spring", static pen => Draw(pen, "#8CBF5A", Bee)),
        ("parcel_summer", static pen => Draw(pen, "#F0C24A", Ring)),
        ("parcel_water", static pen => Draw(pen, "#4FA9B4", Fish)),
        ("parcel_winter", static pen => Draw(pen, "#8C8FD0", Wool)),
        ("parcel_earth", static pen => Draw(pen, "#A5784E", Weight)),
        ("parcel_air", static pen => Draw(pen, "#C3DDEC", Cloud)),
        ("parcel_fall", static pen => Draw(pen, "#B9673A", Ladle)),
        ("parcel_fire", static pen => Draw(pen, "#D2504A", Boot)),
    ];

    /// <summary>
    /// The forgotten thing comes last and at nine tenths of its size, with its zero at 6.6 and 6.
    /// It covers part of the parcel, which ends at 11, and sticks out beyond it; a thing drawn far
    /// from its own zero would slip off the corner.
    /// </summary>
    private static void Draw(Pen pen, Tone paper, Action<Pen> forgotten)
    {
        // The lid is the same paper with about a third of white in it, so a single colour is
        // enough to give a parcel two shades.
        pen.Pieces((Shapes.Box(-16, -10, 27, 22, 2), paper), ("-13,-15! 8,-15! 11,-8! -16,-8!", paper.Colour.Mix(SKColors.White, .35f)));
        // The upright string bends at -8, where the lid meets the front, and so follows the box
        // round its edge.
        foreach (string knot in (string[])["-4,-15! -5,-8! -5,12!", "-16,2! 11,2!"])
        {
            pen.Line(knot, 3.6f, paper.Fold);
            pen.Line(knot, 2, twine.Colour);
        }
        pen.Placed(6.6f, 6, () => forgotten(pen), .9f);
    }

    private static void Wax(Pen pen)
    {
        pen.Piece("-4,-5 2,-7 6,-3 7,3 2,7 -4,6 -7,1", Red, 1.7f);
        pen.Fill(Shapes.Star(0, 0, 5, 4, 1.8f), Red.Shadow);
    }

    private static void Receipts(Pen pen)
    {
        pen.Pieces(("0,-10! 10,-8! 7,8! -2,6!", Sheet), ("-8,-7! 3,-9! 6,8! 2,6! -1,9! -6,8!", SKColors.White));
        foreach (string line in (string[])["-4,-4! 1,-5!", "-3,0! 2,-1!", "-2,4! 1,3.4!"])
            pen.Line(line, 1.5f, Palette.Ink);
    }

    /// <summary>
    /// The wings come before the body, which begins at about -4.6 and so covers their roots at -3.
    /// </summary>
    private static void Bee(Pen pen)
    {
        pen.Pieces(
            ("-2,-3 -6,-13 2,-13 2,-3", "#E4F2F6"),
            ("1,-3 4,-13 10,-10 5,-2", "#E4F2F6"),
            (Shapes.Oval(0, 2, 9.6f, 6.6f), "#F2BE3A")
        );
        foreach (string stripe in (string[])["1,-4! 0,8!", "5.4,-2.6! 5,7!"])
            pen.Line(stripe, 2.4f, Palette.Ink);
        pen.Dot(-5.6f, 1, 1.3f, Palette.Ink);
    }

    /// <summary>
    /// A closed line of ink, 7 wide, under a light one of 3.6 makes the band with a rim of 1.7
    /// inside and outside. The stone is painted last and hides the band's top.
    /// </summary>
    private static void Ring(Pen pen)
    {
        pen.Line(Shapes.Oval(0, 3, 7), 7, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(0, 3, 7), 3.6f, SKColor.Parse("#FFF0B0"), closed: true);
        pen.Pieces(("-4,-9! 4,-9! 6,-5! 0,1! -6,-5!", "#E2445C"));
    }

    private static void Fish(Pen pen)
    {
        pen.Pieces(("4,0 12,-7! 10,0 12,8!", "#F2A65A"), ("-11,1 -4,-6 4,-4 8,1 4,6 -4,7", "#F7B968"));
        pen.Dot(-5.4f, -.6f, 1.4f, Palette.Ink);
        pen.Line("-1.6,-3 0,1 -1.6,4.6", 1.3f, Palette.Ink);
    }

    /// <summary>
    /// The needles are crossed first, and the ball then covers the crossing, so that they seem to
    /// be stuck through it.
    /// </summary>
    private static void Wool(Pen pen)
    {
        foreach (string needle in (string[])["-8,-11! 7,8!", "9,-11! -6,8!"])
        {
            pen.Line(needle, 4, Palette.Ink);
            pen.Line(needle, 1.7f, SKColor.Parse("#F0DDB4"));
        }
        pen.Pieces((Shapes.Oval(0, 3, 8), Red));
        foreach (string strand in (string[])["-6,0 0,-2 6,2", "-7,4 0,2 6,6", "-4,8 0,6 4,9"])
            pen.Line(strand, 1.3f, Red.Fold);
    }

    /// <summary>
    /// The handle reaches down to about -3.6 and the body begins at -4. Painted second, the body
    /// closes the ring's lower end.
    /// </summary>
    private static void Weight(Pen pen)
    {
        pen.Line(Shapes.Oval(0, -7, 3.4f), 5, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(0, -7, 3.4f), 2, SKColor.Parse("#B9B6C6"), closed: true);
        pen.Pieces(("-5,-4! 5,-4! 9,9! -9,9!", "#77748C"));
        pen.Line("-3,2! 3,2!", 1.8f, SKColor.Parse("#E4E1EE"));
    }

    private static void Cloud(Pen pen) => pen.Pieces(("-10,6 -11,0 -6,-2 -4,-8 3,-8 5,-3 10,-2 10,5 6,7", SKColors.White));

    /// <summary>
    /// The handle ends at 2, inside the bowl, which begins at 0 and is painted over it.
    /// </summary>
    private static void Ladle(Pen pen)
    {
        pen.Line("5,2! 2,-14 -3,-15", 4.6f, Palette.Ink);
        pen.Line("5,2! 2,-14 -3,-15", 2, Steel.Colour);
        pen.Pieces(("-6,0! 9,0! 8,6 4,9 -2,9 -6,6", Steel));
    }

    /// <summary>
    /// The sole overlaps the boot by 1 in height and is 1 longer at heel and toe, so that no gap
    /// shows and it stands out as an edge.
    /// </summary>
    private static void Boot(Pen pen) =>
        pen.Pieces(("-6,-10! 2,-10! 2,1 9,3 10,7! -6,7!", "#7A4A3E"), ("-7,6! 11,6! 11,9.4! -7,9.4!", "#F0DDB4"));
}
