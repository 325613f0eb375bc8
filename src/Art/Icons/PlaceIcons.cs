/*
 * Draws the buildings and things that stand for places, layering simple shapes from back to front
 * around the centre 0,0. The table maps names to drawing methods, which run when a caller invokes
 * the delegate with a pen. A few tones for walls and roofs are shared so that the buildings look
 * alike. The place of healing borrows the health drawing from ElementIcons and the duel borrows
 * the shield from StatIcons, so changes to those show up here as well.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.Icons;

/// <summary>Icons of the places to which the buttons of the city and of the map lead.</summary>
internal static class PlaceIcons
{
    /// <summary>
    /// The wall tone is used by the city, the tower, the arena, the shop and the house of healing,
    /// and the roof tone also colours the wide end of the telescope. Changing either one recolours
    /// several icons.
    /// </summary>
    private static readonly Tone wall = SKColor.Parse("#E9D6B4"),
        roof = SKColor.Parse("#3F86A8"),
        tiles = SKColor.Parse("#C0503F");

    public static readonly Icon[] All =
    [
        new("build", DrawHammer),
        new("city", DrawCity),
        new("tower", DrawTower),
        new("arena", DrawArena),
        new("shop", DrawShop),
        new("telescope", DrawTelescope),
        new("obelisk", DrawObelisk),
        new("healing", DrawHealing),
        new("statue", DrawStatue),
        new("duel", DrawDuel),
    ];

    public static void DrawHammer(Pen pen) =>
        pen.Placed(
            0,
            0,
            () => pen.Pieces((Shapes.Box(-2.6f, -8, 5.2f, 26, 2), Wood), ("-12,-16! 8,-16! 14,-11! 14,-7! -12,-6!", Steel)),
            degrees: 38
        );

    private static void DrawCity(Pen pen)
    {
        // The tall house spans x -7 to 7 and its neighbours start at -6 and 6, so they overlap it
        // by one unit and stand in front without a gap. Each roof follows its own walls and covers
        // their top edge.
        pen.Pieces(
            (Shapes.Box(-7, -6, 14, 20), wall),
            ("-9,-5! 0,-17! 9,-5!", roof),
            (Shapes.Box(-16, 2, 10, 12), wall),
            ("-17,3! -11,-5! -5,3!", tiles),
            (Shapes.Box(6, 2, 10, 12), wall),
            ("5,3! 11,-5! 17,3!", tiles)
        );
        pen.Fill("M-3,14 L-3,7 Q0,3 3,7 L3,14 Z", Palette.Ink);
    }

    private static void DrawTower(Pen pen)
    {
        // The battlements come second and reach down to y -5, one unit below the top of the shaft
        // at -6, which hides the seam.
        pen.Pieces(
            ("-7,-6! 7,-6! 9,16! -9,16!", wall),
            ("-11,-15! -6.6,-15! -6.6,-12! -2.4,-12! -2.4,-15! 2.4,-15! 2.4,-12! 6.6,-12! 6.6,-15! 11,-15! 10,-5! -10,-5!", Stone)
        );
        pen.Fill("M-3,16 L-3,9 Q0,5 3,9 L3,16 Z", Palette.Ink);
        pen.Fill(Shapes.Box(-1.6f, -2, 3.2f, 6, 1.6f), Palette.Ink);
    }

    private static void DrawArena(Pen pen)
    {
        pen.Pieces(("M-17,-4 L-16,8 Q0,20 16,8 L17,-4 Z", wall), (Shapes.Oval(0, -4, 17, 8), "#CDB48E"));
        pen.Piece(Shapes.Oval(0, -2.6f, 11.4f, 4.8f), "#F2D69A", 1.3f);
        // The outer gates sit at y 5 and the inner ones at 8, following the bulge of the wall.
        // Invariant formatting is required because a comma separates x from y in the path, and a
        // culture with decimal commas would break the numbers. For -12,5 the path starts at
        // -14.4,9.4, rises to y 4 and arches over to x -9.6.
        foreach ((float x, float y) in ((float, float)[])[(-12, 5), (-4.2f, 8), (4.2f, 8), (12, 5)])
            pen.Fill(
                FormattableString.Invariant(
                    $"M{x - 2.4f},{y + 4.4f} L{x - 2.4f},{y - 1} Q{x},{y - 4.6f} {x + 2.4f},{y - 1} L{x + 2.4f},{y + 4.4f} Z"
                ),
                Palette.Ink
            );
        // The cloth is moved to its pole rather than mirrored, so both flags fly to the right.
        foreach ((float x, Tone cloth) in ((float, Tone)[])[(-11, Red), (9, Blue)])
        {
            pen.Line(Shapes.Angular(new(x, -8), new(x, -17)), 1.8f, Palette.Ink);
            pen.Pieces((((Shape)"0,-17! 7,-14.4! 0,-11.6!").Moved(x, 0), cloth));
        }
    }

    private static void DrawShop(Pen pen)
    {
        pen.Pieces((Shapes.Box(-13, -2, 26, 17), wall), ("-14,-14! 14,-14! 17,0! -17,0!", Red));
        foreach (int i in (int[])[-1, 1])
            pen.Fill($"{i * 5 - 2},-13! {i * 5 + 2},-13! {i * 6 + 2.6f},0! {i * 6 - 3},0!", Palette.Cream);
        // Scallops sit 8.3 apart and are 8.2 wide, so four of them run from x -16.5 to 16.6 and
        // fill the lower edge of the awning, which spans -17 to 17. Even ones are red and odd ones
        // cream.
        for (int i = 0; i < 4; i++)
            pen.Piece(Shapes.Oval(-12.4f + i * 8.3f, 0, 4.1f, 3.4f), i % 2 == 0 ? Red : Palette.Cream, 1);
        pen.Fill(Shapes.Box(-8, 6, 7, 9), Palette.Ink);
        pen.Fill(Shapes.Box(2, 6, 7, 5), SKColor.Parse("#F6C860"));
    }

    private static void DrawTelescope(Pen pen)
    {
        // Each leg is stroked twice, 7 wide in ink and then 3 wide in wood, which leaves 2 units
        // of outline on either side. Both start at 0,3, and the tube drawn afterwards sits over
        // that joint.
        foreach (Shape leg in (Shape[])["0,3! -9,16!", "0,3! 8,16!"])
        {
            pen.Line(leg, 7, Palette.Ink);
            pen.Line(leg, 3, Wood.Colour);
        }
        pen.Placed(
            0,
            -2,
            () =>
                pen.Pieces(
                    (Shapes.Box(-16, -3.4f, 9, 6.8f, 1), Wood),
                    (Shapes.Box(-8, -4.6f, 14, 9.2f, 1), Gold),
                    (Shapes.Box(5, -6.4f, 12, 12.8f, 1.6f), roof)
                ),
            degrees: -32
        );
    }

    private static void DrawObelisk(Pen pen)
    {
        pen.Pieces((Shapes.Box(-11, 10, 22, 6, 1.4f), Stone), ("-6.4,10! -4.4,-11! 0,-17! 4.4,-11! 6.4,10!", "#7E78A8"));
        // The strokes at y -7 and -1 drop 2 units from left to right, while the one at 5 stays
        // level.
        foreach (float y in (float[])[-7, -1, 5])
            pen.Line(Shapes.Angular(new(-2, y), new(2, y + (y > 0 ? 0 : 2))), 2.2f, SKColor.Parse("#8FF0E4"));
    }

    private static void DrawHealing(Pen pen)
    {
        pen.Pieces((Shapes.Box(-12, -2, 24, 17), wall), ("-17,0! 0,-17! 17,0!", "#6E9A5A"));
        pen.Placed(0, 6, () => ElementIcons.Health(pen), .42f);
    }

    private static void DrawStatue(Pen pen)
    {
        pen.Pieces(
            (Shapes.Box(-12, 9, 24, 7, 1.4f), Stone),
            ("-8,9! -7,-1 -3,-4! 3,-4! 7,-1 8,9!", "#BFB8C6"),
            (Shapes.Oval(0, -9, 6, 6.6f), "#BFB8C6")
        );
        // The dark slit runs across the head between y -9.6 and -7, and must follow the head or it
        // would be covered.
        pen.Fill("-4.6,-9.6! 4.6,-9.6! 3.6,-7! -3.6,-7!", Palette.Ink);
    }

    /// <summary>A duel: two shields that meet.</summary>
    private static void DrawDuel(Pen pen)
    {
        // Opposite tilts of 12 degrees lean the shields apart at the top or bottom alike, and the
        // second one lies over the first where they overlap.
        pen.Placed(-6, 1, () => StatIcons.DrawShield(pen, Palette.Ours), .74f, -12);
        pen.Placed(7, -1, () => StatIcons.DrawShield(pen, Palette.Theirs), .74f, 12);
    }
}
