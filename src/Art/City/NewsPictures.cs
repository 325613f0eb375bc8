/*
 * Makes the small square pictures for the news from simple shapes. Make wraps a drawing method in
 * a BoxDrawing that centres and scales it, so the drawing methods work around the origin and know
 * nothing of the final size.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.City;

/// <summary>The pictures of the news at the obelisk, each named by the id of its news in small letters.</summary>
public static class NewsPictures
{
    /// <summary>
    /// A drawing may reach 19 from the centre in each direction; the scale is 64 / 38, about 1.68.
    /// </summary>
    private const float Size = 64,
        Reach = 19;

    private static readonly Tone wool = "#A7A3B2",
        cuff = "#7F7A90";

    public static readonly IReadOnlyList<Artwork> All = [Make("table", DrawTable), Make("post", DrawPost), Make("socks", DrawSocks)];

    private static BoxDrawing Make(string name, Action<Pen> draw) =>
        new(name, Size, Size, 2, (pen, box) => pen.Placed(box.MidX, box.MidY, () => draw(pen), Size / (2 * Reach)));

    /// <summary>The table has one new leg and one bandaged leg.</summary>
    private static void DrawTable(Pen pen)
    {
        pen.Pieces(
            (Shapes.Box(-13, -3, 4.6f, 18), Wood),
            (Shapes.Box(8.4f, -3, 4.6f, 18), "#E0B67C"),
            (Shapes.Box(-17, -7, 34, 6, 2), Wood),
            ("-7,-14! 7,-14! 4,-7! -4,-7!", Bone)
        );
        // The bandage and its red cross come after the legs because they lie on the left one.
        pen.Pieces((Shapes.Box(-14.4f, 3, 7.4f, 5, 1.4f), Sheet));
        pen.Line("-12,4.4! -9,6.6!", 1.2f, Red.Colour);
        pen.Line("-9,4.4! -12,6.6!", 1.2f, Red.Colour);
    }

    private static void DrawPost(Pen pen)
    {
        // The tip is 20 from the centre, beyond the reach of 19; the scale of .92 brings it back
        // to 18.4.
        pen.Placed(
            0,
            0,
            () => pen.Pieces((Shapes.Box(-1.6f, -11, 3.2f, 30), Wood), ("-4.4,-9! 0,-20! 4.4,-9!", Steel)),
            .92f,
            degrees: -40
        );
        pen.Placed(-1, 3, () => ThingIcons.DrawLetter(pen), .78f, degrees: -6);
    }

    private static void DrawSocks(Pen pen)
    {
        // The rear sock is drawn first, smaller and turned, so that the front one overlaps it.
        pen.Placed(5, -2, () => DrawSock(pen), .86f, degrees: -10);
        pen.Placed(-3, 1, () => DrawSock(pen), .92f);
    }

    private static void DrawSock(Pen pen)
    {
        pen.Pieces(
            ("M-10,-11 L0,-11 L0,1 C1,4 5,4 9,5.4 C13,7.4 13,14 8,14 L-3,14 C-9,14 -10,9 -10,5 Z", wool),
            (Shapes.Box(-11, -16, 12, 6, 2), cuff)
        );
        pen.Fill("M8,5.2 C13,7 13.4,13.4 8,13.6 C6,11 6,8 8,5.2 Z", cuff.Colour);
    }
}
