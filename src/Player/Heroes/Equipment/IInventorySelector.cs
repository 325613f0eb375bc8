using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Player.Heroes.Equipment;

/// <summary>Lets the player choose something for a slot of a hero.</summary>
public interface IInventorySelector
{
    event Action<string>? OnInventorySelected;
    void ShowAvailableInventories(InventorySlotId slot, IHero? hero);
}

/// <summary>The window in which the player looks through all his equipment.</summary>
public interface IInventoriesList
{
    event Action? OnEventsAmountChanged;

    /// <summary>The number of things that are new or can be improved.</summary>
    int eventsTotal { get; }
    void ShowAvailableInventories();
}

/// <summary>On whom the window of an item offers to put it: on nobody, on one certain hero, or on a hero whom the player chooses.</summary>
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
