namespace Viruzurive.Game.Metagame.Equipment;

public delegate void InventoriesExtraSaleMessageClosedDelegate();

/// <summary>Tells the player what he got for copies that nobody could use.</summary>
public interface IInventoriesSaleHandler
{
    /// <param name="closedCallback">Called when he has read it, or at once when nothing was sold since the last time.</param>
    void ShowInventoriesExtraSale(InventoriesExtraSaleMessageClosedDelegate? closedCallback);
}
