namespace Viruzurive.Player.Heroes.Equipment;

public static class InventoryUse
{
    /// <summary>Whether another copy would still help to upgrade the thing.</summary>
    public static bool IsOfUse(this IInventory thing) => thing.currentLevel != thing.levelsTotal && thing.quantity < thing.maxAllowedAmount;

    /// <summary>How many of so many more copies are beyond what the player can use, and are sold at once.</summary>
    public static int SurplusOf(this IInventory thing, int copies) => Math.Max(0, thing.quantity + copies - thing.maxAllowedAmount);
}
