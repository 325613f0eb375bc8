using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Player.Heroes.Equipment;

/// <summary>Lets the player choose something for a slot of a hero.</summary>
public interface IInventorySelector
{
    event Action<string>? OnInventorySelected;
    void ShowAvailableInventories(InventorySlotId slot, IHero? hero);
}

/// <summary>All that the player has, to look through.</summary>
public interface IInventoriesList
{
    event Action? OnEventsAmountChanged;

    /// <summary>Things that are new or can be improved.</summary>
    int eventsTotal { get; }
    void ShowAvailableInventories();
}

/// <summary>How a thing's window offers to put it on.</summary>
public enum AttachInventoryPolicy
{
    None = 0,
    ConcreteHero = 1,
    MultipleHero = 2,
}

/// <summary>Tells all about a thing.</summary>
public interface IInventoryInfoProvider
{
    event Action<string>? OnInventoryEquipted;
    event Action<string>? OnInventoryInfoWatched;
    void ShowInfoFor(IInventory inventory, bool allowUpgrade, bool forUserCharacter, AttachInventoryPolicy attachPolicy);
}
