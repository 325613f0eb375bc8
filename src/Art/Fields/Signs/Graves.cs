using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Things;

namespace Viruzurive.Art.Fields.Signs;

/// <summary>
/// Gravestones on a fresh mound, over fighters who may stand up again. Nobody has time to carve, so the land has a few ready.
/// </summary>
internal static class Graves
{
    private static readonly Tone stone = new("#B4A8B4", "#75677E", "#EDE2E4", "#544760");
    private static readonly Tone wood = "#9A6B48";
    private static readonly Tone moss = "#7E9A5C";

    /// <summary>The gravestones by their names, such as "grave/slab".</summary>
    public static readonly (string Name, Action<Pen> Draw)[] Stones =
    [
        ("slab", Slab),
        ("obelisk", Obelisk),
        ("broken", Broken),
        ("board", Board),
    ];

    public static void Draw(Pen pen, LandPalette land, Action<Pen> draw)
    {
        SKColor earth = land.Soil.Mix(Palette.Violet, .2f);
        pen.Inked(
            ink =>
                ink.Surface(
                    "-50,8 -38,-10 -8,-18 26,-14 48,0 46,18 12,28 -30,24",
                    new Tone(earth, earth.Shaded(), earth.Lit(.3f), earth.Shaded(2)),
                    9,
                    3,
                    1.6f
                ),
            2.2f
        );
        pen.Inked(draw);
        Plants.Seat(pen, land, 5, .9f, (-34, 20), (-4, 27), (30, 22));
        pen.Dot(-32, 10, 4, land.Flower, 3.2f);
        pen.Dot(-32, 10, 1.7f, Palette.Brass);
        pen.Dot(-22, 15, 3.6f, land.Flower, 3);
        pen.Dot(-22, 15, 1.5f, Palette.Brass);
    }

    public static void Floor(Pen pen) => pen.CastShadow(34, 18, 50);

    /// <summary>A round slab with a star.</summary>
    private static void Slab(Pen ink) => ink.Surface("-22,6! -24,-44 -12,-62 6,-64 22,-52 25,-40 26,4! 2,11", stone, 10, 4, 2, inside: () =>
        {
            ink.Brush("8,-62 2,-48 10,-38 6,-30", 2.6f, stone.Fold, .7f, .1f);
            ink.Fill(Shapes.Star(1, -28, 4, 19, 6), stone.Fold.Faded(.75f));
        });

    /// <summary>A small obelisk, for those who always wanted a large one.</summary>
    private static void Obelisk(Pen ink)
    {
        ink.Surface("-15,2! -10,-62! 1,-78! 12,-62! 17,2! 1,6", stone, 9, 4, 2, inside: () =>
        {
            ink.Line("-14,-60! 1,-56! 16,-60!", 2.2f, stone.Fold);
            ink.Dot(1, -36, 6.5f, stone.Fold);
            ink.Dot(1, -36, 3.4f, stone.Light);
            ink.Brush("-10,-16 0,-13 12,-16", 2.4f, stone.Fold);
        });
        ink.Surface("-25,8! -24,-6! 2,-2! 27,-6! 28,8! 2,13!", stone, 6, 3, 2);
    }

    /// <summary>A slab that has broken already; the upper half leans on the lower one.</summary>
    private static void Broken(Pen ink)
    {
        ink.Surface("-26,6! -27,-30! -14,-24! -4,-36! 8,-27! 22,-33! 25,4! 0,11", stone, 9, 4, 2, inside: () =>
        {
            ink.Brush("-18,-6 0,-3 17,-7", 2.6f, stone.Fold);
            ink.Brush("-16,2 -2,4 10,2", 2.4f, stone.Fold);
            ink.Fill("-30,-32! -13,-27! -16,-17 -24,-14 -30,-18", moss.Colour);
        });
        ink.Surface("14,12! 10,-11! 22,-17! 31,-10! 41,-16! 46,-2 42,11 30,17", stone, 7, 4, 2, inside: () =>
            ink.Fill(Shapes.Star(29, 2, 4, 10, 3.6f), stone.Fold.Faded(.75f))
        );
    }

    /// <summary>A board with a little roof, where stones are dear.</summary>
    private static void Board(Pen ink)
    {
        ink.Surface("-6,8! -5,-60! 6,-60! 8,8! 1,11!", wood, 4, 2, 2);
        ink.Surface("-23,-16! -22,-44! 25,-46! 25,-15!", wood, 7, 3, 2, inside: () =>
        {
            ink.Brush("-20,-30 2,-29 24,-31", 1.8f, wood.Fold);
            ink.Fill("1,-22! -7,-31 -5,-38 1,-34! 7,-38 9,-31", wood.Fold);
        });
        ink.Surface("-33,-44! 1,-70! 35,-46! 31,-38! 1,-59! -29,-36!", wood.Towards(Palette.Violet, .25f), 4, 3, 2);
    }
}
