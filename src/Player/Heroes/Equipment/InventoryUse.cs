namespace Viruzurive.Player.Heroes.Equipment;

public static class InventoryUse
{
    /// <summary>Whether another copy would still help to upgrade the thing.</summary>
    public static bool IsOfUse(this IInventory thing) => thing.currentLevel != thing.levelsTotal && thing.quantity < thing.maxAllowedAmount;
}
