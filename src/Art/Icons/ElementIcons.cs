/*
 * Draws the elements, health and moves larger than an icon, reaching up to 24 from the middle, and
 * leaves the fitting to the caller. All shrinks them into the icon's box, DrawAll sets four of
 * them side by side, and BuffIcons puts some on its tiles. A changed outline therefore shows in
 * all these places. Apart from the curl of Air, each is made through Inked, whose callback must
 * draw with the pen it is handed.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Icons;

/// <summary>
/// The elements, health and moves: six outlines, not only six colours. The tokens on a battlefield are the same drawings.
/// </summary>
internal static class ElementIcons
{
    private const float Size = .78f;

    /// <summary>
    /// The shifts centre outlines that aren't even about 0,0. The fire reaches from -22 to 18;
    /// times .78 and moved by 1.6 that is about -15.6 to 15.6.
    /// </summary>
    public static readonly Icon[] All =
    [
        new("fire", pen => pen.Placed(0, 1.6f, () => Fire(pen), Size)),
        new("air", pen => pen.Placed(1, 0, () => Air(pen), Size)),
        new("earth", pen => pen.Placed(0, .4f, () => Earth(pen), Size)),
        new("water", pen => pen.Placed(0, .8f, () => Water(pen), Size)),
        new("health", pen => pen.Placed(0, 0, () => Health(pen), Size * 1.08f)),
        new("moves", pen => pen.Placed(1, 1.6f, () => Moves(pen), Size * .96f)),
        new("elements", DrawAll),
    ];

    /// <summary>
    /// Three flames lie in each other, from red to nearly white, each painted over the last.
    /// </summary>
    public static void Fire(Pen pen) =>
        pen.Inked(ink =>
            ink.Surface(
                "1,-22! 7,-12 10,-14! 15,-2 14,9 7,17 -2,18 -11,14 -15,4 -12,-7! -7,-4 -4,-12",
                Dye(Palette.Fire, "#C23A24"),
                2.6f,
                line: 0,
                inside: () =>
                {
                    ink.Fill("1,-8! 7,3 6,12 0,17 -7,13 -7,4 -3,3", SKColor.Parse("#FFC93F"));
                    ink.Fill("0,3! 3,9 1,14 -3,13 -3,8", SKColor.Parse("#FFF3BC"));
                }
            )
        );

    public static void Water(Pen pen) =>
        pen.Inked(ink =>
            ink.Surface("2,-21! 9,-7 14,4 11,14 0,19 -11,14 -14,4 -7,-8", Dye(Palette.Water, "#2259A8"), 3.6f, line: 0, inside: () =>
            {
                ink.Brush("-8,1 -9,8 -3,14", 5, SKColor.Parse("#BFE6FF"));
                ink.Dot(-4, -6, 1.8f, SKColor.Parse("#BFE6FF"), 3);
            })
        );

    public static void Health(Pen pen) =>
        pen.Inked(ink =>
            ink.Surface(
                "0,-9! 8,-17 17,-13 18,-2 10,9 0,18! -10,9 -18,-2 -17,-13 -8,-17",
                Dye(Palette.Health, "#A8284C"),
                4,
                line: 0,
                inside: () => ink.Dot(-9, -8, 4.2f, SKColor.Parse("#FFC2C0"), 3.2f)
            )
        );

    public static void Earth(Pen pen) =>
        pen.Inked(ink =>
        {
            Tone leaf = Dye(Palette.Earth, "#5F8A34", "#CBE978");
            // The stem comes first, since the leaves start on it at heights 3 and 10 and cover it
            // there. The left leaf is last and lies in front.
            ink.Surface("-4,19 -2,8 -1,-2 3,-2 3,8 2,19", "#6C8F36", 1, line: 0);
            ink.Surface("0,3! -2,-10 4,-19 19,-20! 18,-6 10,3", leaf, 3, 3, 0, inside: () =>
                ink.Brush("2,1 8,-8 15,-16", 2.4f, SKColor.Parse("#F3FBC4"))
            );
            ink.Surface("0,10! -3,-2 -10,-9 -20,-8! -18,2 -10,10", leaf, 3, 3, 0, inside: () =>
                ink.Brush("-2,8 -8,0 -16,-5", 2.4f, SKColor.Parse("#F3FBC4"))
            );
        });

    // A curl is a line with a body: its ink is a wider line below.
    public static void Air(Pen pen)
    {
        Shape curl = "-18,15 -2,17 13,10 15,-6 3,-16 -10,-10 -10,2 0,4 3,-3";
        // The order is ink, shade, light. The ink is moved down to the right and the light up to
        // the left, so that both the ink and the shade show most at the lower right.
        pen.Brush(curl.Moved(1, 1.3f), 15, Palette.Ink, .5f, .62f, .5f);
        pen.Brush(curl, 9.4f, SKColor.Parse("#84B6D2"), .3f, .4f, .5f);
        pen.Brush(curl.Moved(-.8f, -1), 7.4f, Palette.Air, .3f, .4f, .5f);
    }

    public static void Moves(Pen pen) =>
        pen.Inked(ink =>
        {
            Tone feathers = new(SKColor.Parse("#FFF6DC"), SKColor.Parse("#E0C093"), SKColors.White, Palette.Ink);
            // The wing is painted before the boot, which hides its root: the wing ends at x = -4,
            // while the boot begins at -8 or further left.
            ink.Surface("-4,4! -13,5 -19,1! -15,-2! -22,-7! -17,-9! -23,-17! -12,-15 -4,-7!", feathers, 2, line: 1.4f);
            ink.Surface(
                "-8,-20! 6,-20! 6,-7 12,-2 20,4 20,15! 3,15! 1,12! -3,12! -4,16! -10,16! -10,2",
                Dye(Palette.Moves, "#C98A24"),
                3.6f,
                line: 0,
                inside: () =>
                {
                    // The cuff runs past the boot, to -24 where the boot ends at -20, and counts
                    // on being held inside the surface. So does the sole below.
                    ink.Fill("-14,-24! 10,-24! 10,-13! -14,-12!", SKColor.Parse("#FFF3CF"));
                    ink.Line("-14,-12! 10,-13!", 1.6f, Palette.Ink);
                    ink.Line("-12,13! 22,12!", 4, SKColor.Parse("#8A5A2A"));
                }
            );
        });

    public static void DrawAll(Pen pen)
    {
        // Health and moves are left out. At .42 the fire is about 12.6 wide, so that each drawing
        // keeps to its own quarter.
        pen.Placed(-8.4f, -7.4f, () => Fire(pen), .42f);
        pen.Placed(8.6f, -8.4f, () => Air(pen), .42f);
        pen.Placed(-8.4f, 9, () => Earth(pen), .42f);
        pen.Placed(8.8f, 8.4f, () => Water(pen), .42f);
    }

    /// <summary>
    /// Without a light of its own a tone repeats its main colour, as for fire and water; Earth
    /// passes a third colour for its leaves. The last colour is the ink in each case.
    /// </summary>
    private static Tone Dye(SKColor colour, string shadow, string? light = null) =>
        new(colour, SKColor.Parse(shadow), light is null ? colour : SKColor.Parse(light), Palette.Ink);
}
