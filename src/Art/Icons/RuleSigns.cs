/*
 * Builds the artworks for battle rules by painting existing icons, and some drawn here, on a round
 * slice of wood. Three private tables of icons feed one public list, which is filled once when the
 * class is first used: passives and modifiers go through OnSlice, and the stats are then drawn
 * again, small and bare. The output name is a prefix joined to the icon's name, so names in the
 * tables are identifiers as well as labels. Because static fields initialise from top to bottom,
 * the three tables have to stay above the public list.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.Icons;

/// <summary>
/// Signs for the special rules of a battle and for whom they hold, each on a slice of wood. The sign of what a bonus brings stands beside
/// it, small and without wood.
/// </summary>
public static class RuleSigns
{
    /// <summary>
    /// A sign is shrunk to .66 to fit the wood: one that reaches 17 units from the centre then
    /// reaches 11.2, inside the slice's radius of 14.
    /// </summary>
    private const float Size = 76,
        SmallSize = 34,
        OnWood = .66f;

    /// <summary>
    /// These seven appear twice in the public list, once on wood and once small, so an entry added
    /// here yields two artworks.
    /// </summary>
    private static readonly Icon[] stats =
    [
        new("maxhp", pen => pen.Placed(0, .4f, () => ElementIcons.Health(pen), .84f)),
        new("might", StatIcons.DrawMight),
        new("luck", StatIcons.DrawLuck),
        new("regeneration", StatIcons.DrawRegeneration),
        new("intelligence", StatIcons.DrawIntelligence),
        new("dexterity", StatIcons.DrawDexterity),
        new("inputdamagebonus", StatIcons.DrawArmor),
    ];

    /// <summary>
    /// Races and kindreds are taken over from PeopleIcons by prefix, and the record copy changes
    /// the name but keeps the drawing.
    /// </summary>
    private static readonly Icon[] others =
    [
        .. from icon in PeopleIcons.All
        where icon.Name.StartsWith("race ", StringComparison.Ordinal) || icon.Name.StartsWith("kindred ", StringComparison.Ordinal)
        select icon with
        {
            // Spaces become underscores because the name ends up in the artwork's name: "race orc"
            // turns into "race_orc" and later "passive_race_orc".
            Name = icon.Name.Replace(' ', '_'),
        },
        new("kindredchance", PeopleIcons.DrawFamily),
        new("attack", StatIcons.DrawAttack),
        new("range", StatIcons.DrawRange),
        new("health", PeopleIcons.DrawHealer),
        new("elements", DrawDrops),
        new("rain", DrawLeak),
        new("clock", ThingIcons.DrawHourglass),
        new("price", DrawHalfCoin),
        new("horseshoe", ThingIcons.DrawHorseshoe),
    ];

    private static readonly Icon[] modifiers =
    [
        new("sale", DrawSale),
        new("soup", DrawSoup),
        new("bees", DrawBee),
        new("pantry", ElementIcons.DrawAll),
        new("family", PeopleIcons.DrawFamily),
        new("supper", ThingIcons.DrawHourglass),
    ];

    /// <summary>
    /// The counts are 25 passives, 6 modifiers and 7 small stats, 38 in sum. "horseshoe", for
    /// instance, comes out as "passive_horseshoe", and "luck" as both "passive_luck" and
    /// "passive_luck_small".
    /// </summary>
    public static readonly Artwork[] All =
    [
        .. stats.Concat(others).Select(sign => OnSlice(sign, "passive_")),
        .. modifiers.Select(sign => OnSlice(sign, "modifier_")),
        .. stats.Select(sign => IconBook.Draw(stats, sign.Name, $"passive_{sign.Name}_small", SmallSize)),
    ];

    /// <summary>
    /// The copy gets a new drawing that wraps the old one. The lambda captures the parameter, which
    /// still holds the unwrapped icon, so the call to its drawing does not loop back into itself.
    /// The copy is passed as a list of one, under its own name.
    /// </summary>
    private static Artwork OnSlice(Icon sign, string kind) =>
        IconBook.Draw([sign with { Draw = pen => DrawOnSlice(pen, sign.Draw) }], sign.Name, kind + sign.Name, Size);

    private static void DrawOnSlice(Pen pen, Action<Pen> sign)
    {
        pen.Pieces((Shapes.Oval(0, 0, 16.4f), "#8A5A3A"));
        pen.Piece(Shapes.Oval(0, 0, 14), new("#E3BC86", "#C4925C", "#F6DDB0", "#A8713F"));
        pen.Line(Shapes.Oval(.6f, -.4f, 11.6f, 11), .7f, SKColor.Parse("#C99A64"));
        pen.Placed(0, 0, () => sign(pen), OnWood);
    }

    private static void DrawDrops(Pen pen)
    {
        // The drops sit 9 units above and below the centre and 9.4 to the sides. The upper one
        // ends at y -1 and the lower one begins at 0, so they come close without touching.
        foreach (
            (float x, float y, SKColor colour) in ((float, float, SKColor)[])
                [(0, -9, Palette.Fire), (-9.4f, 0, Palette.Air), (9.4f, 0, Palette.Earth), (0, 9, Palette.Water)]
        )
            pen.Placed(x, y, () => pen.Pieces(("0,-9! 5.4,-1 5,5 0,8 -5,5 -5.4,-1", colour)));
    }

    private static void DrawLeak(Pen pen)
    {
        pen.Pieces(("-17,-2! 0,-16! 17,-2! 12,2! 0,-8! -12,2!", Red));
        // The underside of the roof peaks at y -8, while the moved drop has its tip at -1, so it
        // hangs free in the air below.
        pen.Placed(0, 8, () => pen.Pieces(("0,-9! 5.4,-1 5,5 0,8 -5,5 -5.4,-1", Palette.Water)));
    }

    private static void DrawHalfCoin(Pen pen)
    {
        // The zigzag from 4,-15 to -1,15 is the broken edge, and one curve closes the round side
        // at about x -16.
        pen.Pieces(("M4,-15 L-1,-8 L4,-3 L-2,3 L3,8 L-1,15 C-22,15 -22,-15 4,-15 Z", Gold));
        pen.Line("M-1,-10 C-13,-9 -13,9 -3,10", 1.7f, Gold.Fold);
        // This faint second zigzag keeps to x 7 and beyond, clear of the coin's edge at 4, and
        // hints at the missing half.
        pen.Line("10,-12! 7,-6! 11,-1! 7,5! 11,11!", 2, Palette.Ink.Faded(.35f));
    }

    private static void DrawSale(Pen pen)
    {
        pen.Placed(-3, -2, () => ThingIcons.DrawSpellbook(pen), .86f);
        pen.Placed(
            8,
            8,
            () =>
            {
                // The slanted stroke between two dots at opposite corners forms a percent sign.
                // The label comes after the book so that it hangs in front.
                pen.Pieces(("-11,0! -5,-7! 11,-7! 11,7! -5,7!", Red));
                pen.Dot(-5.6f, 0, 1.7f, Palette.Ink);
                pen.Line("0,3.6! 6,-3.6!", 1.9f, Palette.Cream);
                pen.Dot(.6f, -2.6f, 1.5f, Palette.Cream);
                pen.Dot(5.6f, 2.8f, 1.5f, Palette.Cream);
            },
            .92f,
            -18
        );
    }

    private static void DrawSoup(Pen pen)
    {
        // Steam comes before the bowl because its lower ends reach y -1, below the rim of the soup
        // at -4.6, and must disappear behind it.
        foreach (float x in (float[])[-5, 5])
        {
            Shape steam = ((Shape)"0,6 -4,2 2,-2 -2,-7 1,-10").Moved(x, -7);
            pen.Brush(steam, 5.4f, Palette.Ink);
            pen.Brush(steam, 2.8f, SKColors.White);
        }
        pen.Pieces(("-16,0! 16,0! 13,10 5,15! -5,15! -13,10", Wood), (Shapes.Oval(0, 0, 16, 4.6f), "#F2B84A"));
        pen.Dot(-5, 0, 1.7f, Green.Colour);
        pen.Dot(4, 1, 1.7f, Red.Colour);
    }

    /// <summary>A bee on duty, with a helmet.</summary>
    private static void DrawBee(Pen pen)
    {
        Shape body = Shapes.Oval(3, 5, 11, 8.4f);
        pen.Pieces(
            (Shapes.Oval(7, -7, 5, 8).Turned(24), "#E6F3FA"),
            (Shapes.Oval(1, -7, 5, 8).Turned(-12), "#F6FBFF"),
            ("12,3! 18,6! 12,9!", Steel),
            (body, "#FFD23E"),
            (Shapes.Oval(-8, 4, 6.4f), "#FFD23E")
        );
        // The stripes run from y -5 to 15, past the body on both ends, and clipping to the body
        // gives them its curve. The left one starts at x .5, clear of the head, which ends at
        // -1.6.
        pen.Within(body, () => pen.Strokes(3, Palette.Ink, "2,-5! 2,15!", "8,-5! 8,15!"));
        pen.Dot(-10.4f, 5, 1.5f, Palette.Ink, 2);
        // The helmet comes last to cover the top of the head. Its brim ends at y 2.8 and the eye
        // starts at 3, so the eye stays visible.
        pen.Pieces(
            ("M-16,1 C-16,-9 -1,-10 -1,0 Z", Steel),
            (Shapes.Box(-17.4f, -.6f, 18, 3.4f, 1.4f), Gold),
            ("-9,-7! -10,-14 -4,-14!", Red)
        );
    }
}
