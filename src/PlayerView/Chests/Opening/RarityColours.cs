using Viruzurive.Engine.Drawing;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>The colours of the rarities, the same as those of the frames.</summary>
public static class RarityColours
{
    private static readonly Vector4[] colours =
    [
        Tint.Parse("#B8AFA0").ToVector4(),
        Tint.Parse("#4C8FD6").ToVector4(),
        Tint.Parse("#A25AD1").ToVector4(),
        Tint.Parse("#F0A030").ToVector4(),
    ];

    public static Vector4 Of(InventoryRarity rarity) => colours[(int)rarity];
}
