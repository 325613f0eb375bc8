/*
 * Draws the signs for buttons and notices as vector shapes about 0,0, with y growing downwards.
 * All pairs each name with a drawing that runs when the icon is painted; IconBook turns the names
 * into picture names and sets the scale. Most drawings hand their shapes to IconPen.Pieces, which
 * lays one ink below them all, and then add details on top. Since nothing is sorted, the order of
 * the calls decides what covers what.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.Icons;

/// <summary>Icons for actions, and for what is or isn't allowed.</summary>
internal static class ActionIcons
{
    private const string Tick = "M-14,1 L-9,-5 L-3,1 L9,-12 L15,-6 L-3,13 Z";
    private const string Cross = "M-13,-8 L-8,-13 L0,-5 L8,-13 L13,-8 L5,0 L13,8 L8,13 L0,5 L-8,13 L-13,8 L-5,0 Z";
    private const string Plus = "M-4,-14 L4,-14 L4,-4 L14,-4 L14,4 L4,4 L4,14 L-4,14 L-4,4 L-14,4 L-14,-4 L-4,-4 Z";

    /// <summary>
    /// The triangle points right, the arrow left and the corner sits at the upper left. The other
    /// directions come from negative scales: "back" takes the arrow as it is, "forward" turns it
    /// round with Scaled(-1, 1).
    /// </summary>
    private static readonly Shape triangle = "-9,-14! 14,0! -9,14!",
        pointing = "-15,0! -1,-14! -1,-6! 15,-6! 15,6! -1,6! -1,14!",
        corner = "-16,-13! -4,-13! -4,-8! -11,-8! -11,-2! -16,-2!";
    private static readonly Tone mint = SKColor.Parse("#4FB48E"),
        light = SKColor.Parse("#F6E8C8");

    /// <summary>
    /// The names are keys: IconBook makes "icon/tick/small" and the like from them, and finds an
    /// icon by the first match. In "fast" each triangle is narrowed to .72, so the first spans
    /// about -13.9 to 2.7 and the second -.1 to 16.5; they touch and share one ink.
    /// </summary>
    public static readonly Icon[] All =
    [
        new("tick", pen => pen.Pieces((Tick, mint))),
        new("cross", pen => pen.Pieces((Cross, Red))),
        new("plus", pen => pen.Pieces((Plus, mint))),
        new("minus", pen => pen.Pieces((Shapes.Box(-14, -4, 28, 8), Red))),
        new("back", pen => pen.Pieces((pointing, light))),
        new("forward", pen => pen.Pieces((pointing.Scaled(-1, 1), light))),
        new("play", pen => pen.Pieces((triangle, light))),
        new("pause", pen => pen.Pieces((Shapes.Box(-11, -13, 8, 26, 2), light), (Shapes.Box(3, -13, 8, 26, 2), light))),
        new("fast", pen =>
            pen.Pieces((triangle.Scaled(.72f, .84f).Moved(-7.4f, 0), light), (triangle.Scaled(.72f, .84f).Moved(6.4f, 0), light))
        ),
        new("surrender", DrawSurrender),
        new("lock", DrawLock),
        new("info", pen => DrawSign(pen, Blue, DrawInfo)),
        new("question", pen => DrawSign(pen, Blue, DrawQuestion)),
        new("warning", DrawWarning),
        new("settings", DrawGear),
        new("sound", pen => DrawSpeaker(pen, loud: true)),
        new("silence", pen => DrawSpeaker(pen, loud: false)),
        new("music", DrawMusic),
        new("refresh", DrawRefresh),
        new("edit", DrawPencil),
        new("language", DrawGlobe),
        new("corners", static pen =>
            pen.Pieces((corner, light), (corner.Scaled(-1, 1), light), (corner.Scaled(1, -1), light), (corner.Scaled(-1, -1), light))
        ),
        new("advert", DrawFilm),
        new("swap", DrawSwap),
    ];

    private static void DrawSurrender(Pen pen) =>
        pen.Pieces((Shapes.Box(-13, -16, 4, 33, 1.5f), Wood), ("M-9,-15 C-2,-19 5,-10 15,-14 L14,3 C5,7 -2,-2 -9,2 Z", "#FBF6EA"));

    private static void DrawLock(Pen pen)
    {
        Shape bow = "M-7,0 L-7,-6 C-7,-15 7,-15 7,-6 L7,0";
        // The bow is an open line, so its ink is a wider line below: (9 - 4) / 2 leaves 2.5 on
        // each side, the same as Ink. The body's silhouette must come before the steel line, or it
        // would cover the foot of the bow; the body itself comes last and hides the ends, which
        // reach 2 units into it.
        pen.Line(bow, 9, Palette.Ink);
        pen.Silhouette(Ink, Shapes.Box(-12, -2, 24, 17, 4));
        pen.Line(bow, 4, Steel.Colour);
        pen.Piece(Shapes.Box(-12, -2, 24, 17, 4), Gold);
        pen.Fill("M0,2 C4,2 4,7 2,8 L3,12 L-3,12 L-2,8 C-4,7 -4,2 0,2 Z", Palette.Ink);
    }

    private static void DrawSign(Pen pen, Tone ground, Action<Pen> sign)
    {
        // The disc's radius of 15 and the ink of 2.5 make 17.5, just within the 18 that an icon
        // may reach.
        pen.Pieces((Shapes.Oval(0, 0, 15), ground));
        sign(pen);
    }

    private static void DrawInfo(Pen pen)
    {
        pen.Dot(0, -7, 2.8f, Palette.Cream);
        pen.Fill("-4,-2! 2.4,-2! 2.4,7! 5,7! 5,10! -5,10! -5,7! -2.4,7! -2.4,1! -4,1!", Palette.Cream);
    }

    private static void DrawQuestion(Pen pen)
    {
        pen.Line("M-4.6,-4 C-4.6,-10 5,-10 5,-4 C5,0 0,-.4 0,4", 4, Palette.Cream);
        pen.Dot(0, 9, 2.5f, Palette.Cream);
    }

    private static void DrawWarning(Pen pen)
    {
        pen.Pieces(("M-2,-13 Q0,-16 2,-13 L16,11 Q17,14 14,14 L-14,14 Q-17,14 -16,11 Z", Gold));
        pen.Fill("-2.6,-6! 2.6,-6! 1.6,5! -1.6,5!", Palette.Ink);
        pen.Dot(0, 9, 2.2f, Palette.Ink);
    }

    private static void DrawGear(Pen pen)
    {
        // Each tooth reaches from 16.4 to 8.4 from the middle, well inside the disc of 12 that is
        // painted later. The disc hides the inner ends, so no gap shows at the joins.
        Shape[] teeth = [.. Enumerable.Range(0, 8).Select(i => Shapes.Box(-3.4f, -16.4f, 6.8f, 8, 1.4f).Turned(i * 45))];
        pen.Silhouette(Ink, [.. teeth, Shapes.Oval(0, 0, 12)]);
        foreach (Shape tooth in teeth)
            pen.Piece(tooth, Steel);
        pen.Piece(Shapes.Oval(0, 0, 12), Steel);
        // The hole is painted, not cut: what lies behind the icon doesn't show through.
        pen.Dot(0, 0, 5.4f, Palette.Ink);
    }

    private static void DrawSpeaker(Pen pen, bool loud)
    {
        pen.Pieces((Shapes.Box(-15, -5, 9, 10, 1.4f), Steel), ("-9,-5! 1,-13! 1,13! -9,5!", light));
        if (!loud)
        {
            // At .44 the cross is about 11.4 wide and spans 3.7 to 15.1, the place where the waves
            // would be.
            pen.Placed(9.4f, 0, () => pen.Pieces((Cross, Red)), .44f);
            return;
        }
        foreach ((Shape wave, float width) in ((Shape, float)[])[("5,-5 7.6,0 5,5", 2.8f), ("9.6,-10 14,0 9.6,10", 3)])
        {
            // The waves are open lines without a silhouette. The extra 4 leaves 2 units of ink on
            // each side of the gold.
            pen.Line(wave, width + 4, Palette.Ink);
            pen.Line(wave, width, Gold.Colour);
        }
    }

    private static void DrawMusic(Pen pen)
    {
        pen.Pieces(("0,-16! 4,-16! 13,-10 12,-1! 8,-6 4,-7! 4,10! 0,10!", light), (Shapes.Oval(-3, 10, 7, 5.4f), light));
    }

    private static void DrawRefresh(Pen pen)
    {
        // Half of the ring with its arrowhead, between arcs of radius 14 and 8.6. The same shape
        // turned by 180 degrees closes the circle.
        Shape half = "M-14,-1 A14,14 0 0 1 8,-11.6 L11.6,-15 L13,-3 L1.4,-4.4 L4.6,-7.6 A8.6,8.6 0 0 0 -8.6,-1 Z";
        pen.Pieces((half, mint), (half.Turned(180), mint));
    }

    /// <summary>
    /// The pencil is laid out upright with its point down, which keeps the numbers plain, and is
    /// then turned as a whole.
    /// </summary>
    private static void DrawPencil(Pen pen) =>
        pen.Placed(
            0,
            0,
            () =>
                pen.Pieces(("-4,8! 4,8! 0,17!", "#F2D2A0"), (Shapes.Box(-4, -10, 8, 18), Gold), (Shapes.Box(-4, -16, 8, 6, 2), "#E27A86")),
            degrees: 40
        );

    private static void DrawGlobe(Pen pen)
    {
        Shape ball = Shapes.Oval(0, 0, 15);
        pen.Pieces((ball, "#5FA8DC"));
        // The land runs past the ball on purpose: -16,-5 is about 16.8 from the middle, beyond the
        // radius of 15. The clip gives it the ball's round edge.
        pen.Within(ball, () =>
        {
            pen.Fill("-13,-12 -3,-14 1,-8 -4,-4 -5,3 -11,2 -16,-5", Green.Colour);
            pen.Fill("4,-3 11,-6 17,0 13,9 6,13 3,6", Green.Colour);
        });
        pen.Brush("-10,-6 -7,-10 -2,-12.6", 2, SKColors.White.Faded(.7f), .5f, .5f);
    }

    private static void DrawFilm(Pen pen)
    {
        pen.Pieces((Shapes.Box(-16, -12, 32, 24, 4), "#5A4A78"));
        // A call of its own gives the triangle an ink that lies on the film. In one call with the
        // film, that ink would be hidden below it.
        pen.Pieces((triangle.Scaled(.52f).Moved(1, 0), light));
        // Two columns of three holes, at heights of -8.4, -1.8 and 4.8. The columns end 2.6 and
        // 2.4 from the edges of the film.
        foreach (float x in (float[])[-13.4f, 10.2f])
            for (int i = 0; i < 3; i++)
                pen.Fill(Shapes.Box(x, -8.4f + i * 6.6f, 3.4f, 3.4f, .8f), Palette.Cream);
    }

    /// <summary>An open hand that holds off.</summary>
    public static void DrawPalm(Pen pen)
    {
        Tone skin = SKColor.Parse("#E8A873");
        pen.Pieces(
            ("-9,17! -11,4 -15,-3 -13,-8 -8,-4! -9,-14 -5,-16 -3,-5! -2,-17 3,-17 3,-5! 5,-15 9,-14 8,-3! 12,-9 15,-6 12,6 9,17!", skin)
        );
        // The fingers belong to one outline, so these short lines are what parts them at their
        // roots.
        foreach (Shape line in (Shape[])["-8,-3! -7,2!", "-2,-5! -2,0!", "3.4,-5! 3.4,0!", "8.4,-3! 7.6,1!"])
            pen.Line(line, 1.5f, skin.Fold);
    }

    public static void DrawSwap(Pen pen)
    {
        // Flattened to .52, the arrow is 7.28 high on each side of its axis. Moved by 8 up or
        // down, the two leave 1.44 between them. Separate calls keep each a single piece, without
        // the inner line that Pieces draws when it gets several.
        Shape arrow = pointing.Scaled(.9f, .52f);
        pen.Pieces((arrow.Moved(0, 8), Blue));
        pen.Pieces((arrow.Scaled(-1, 1).Moved(0, -8), Red));
    }
}
