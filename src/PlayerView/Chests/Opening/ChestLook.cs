namespace Viruzurive.PlayerView.Chests.Opening;

/// <param name="Light">The colour of the light that comes out of the chest.</param>
/// <param name="Latch">The lock's place, measured from the middle of the chest's foot.</param>
internal sealed record ChestLook(string Light, Vector2 Latch)
{
    private static readonly Dictionary<string, ChestLook> all = new(StringComparer.Ordinal)
    {
        ["wood"] = new("#FFD98A", new(0, 113)),
        ["iron"] = new("#FFB66A", new(0, 107)),
        ["silver"] = new("#A9DCFF", new(0, 113)),
        ["gold"] = new("#FFD84E", new(0, 115)),
        ["mystic"] = new("#9C7BFF", new(2, 99)),
        ["guild"] = new("#FFE1A0", new(0, 119)),
        ["crier"] = new("#FFD98A", new(0, 95)),
    };

    public static ChestLook Of(string name) => all[name];
}
