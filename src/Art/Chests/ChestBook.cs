using Viruzurive.Art.Baking;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Chests;

/// <summary>All chests: whole as they wait, and in pieces as they open.</summary>
public static class ChestBook
{
    private static readonly Chest[] chests =
    [
        new WoodenChest(),
        new IronChest(),
        new SilverChest(),
        new GoldChest(),
        new MoodyChest(),
        new GuildChest(),
        new CrierChest(),
    ];

    public static readonly IReadOnlyList<Artwork> Whole =
    [
        .. chests.SelectMany(chest => (Artwork[])[Draw(chest, $"chest {chest.name}", 76), Draw(chest, $"chest {chest.name}/large", 190)]),
    ];

    /// <summary>
    /// The pieces of each chest, "box", "lid", "open" and "latch", and the lights of the opening: rays, a ring, a glow and what flies
    /// about.
    /// </summary>
    public static readonly IReadOnlyList<Artwork> Pieces = [.. chests.SelectMany(PiecesOf), .. OpeningLights.All];

    /// <summary>Heaps of coins, for daily gifts that are money instead of a chest.</summary>
    public static readonly IReadOnlyList<Artwork> Gifts =
    [
        DrawHeap("silver_coins_stack", "silver stack"),
        DrawHeap("gold_coins_stack", "gold stack"),
    ];

    private static BoxDrawing Draw(Chest chest, string name, float size) =>
        new(name, size, size, 2, (pen, box) => pen.Placed(box.MidX, box.Height * .5f, () => chest.DrawClosed(pen), size / 284));

    private static BoxDrawing DrawHeap(string name, string icon) =>
        new(name, 116, 104, 2, (pen, box) =>
            pen.Placed(box.MidX, box.MidY, () => MoneyIcons.All.First(candidate => candidate.Name == icon).Draw(pen), 2.8f)
        );

    private static IEnumerable<Artwork> PiecesOf(Chest chest)
    {
        yield return new BoxDrawing($"{chest.name}/box", 2 * Chest.Reach, Chest.Depth, 2, (pen, box) =>
            pen.Placed(box.MidX, 8, () => chest.DrawBox(pen))
        );
        yield return new BoxDrawing($"{chest.name}/lid", 2 * Chest.Reach, Chest.Rise + 16, 2, (pen, box) =>
            pen.Placed(box.MidX, Chest.Rise, () => chest.DrawLid(pen))
        );
        yield return new BoxDrawing($"{chest.name}/open", 2 * Chest.Reach, Chest.Rise + 24, 2, (pen, box) =>
            pen.Placed(box.MidX, Chest.Rise, () => chest.DrawOpen(pen))
        );
        yield return new BoxDrawing($"{chest.name}/latch", 88, 88, 2, (pen, box) =>
            pen.Placed(box.MidX, box.MidY, () => chest.DrawLatch(pen))
        );
    }
}
