namespace Viruzurive.Game.Metagame.Equipment;

/// <summary>How the window of a thing lets it be put on.</summary>
public enum AttachInventoryPolicy
{
    None = 0,
    /// <summary>For the hero whom the caller dresses.</summary>
    ConcreteHero = 1,
    /// <summary>The player chooses who is to wear it, if anybody can.</summary>
    MultipleHero = 2,
}

/// <summary>Shows a thing in full.</summary>
public interface IInventoryInfoProvider
{
    event Action<string> OnInventoryEquipted;
    event Action<string> OnInventoryInfoWatched;

    void ShowInfoFor(IInventory inventory, bool allowUpgrade, bool forUserCharacter, AttachInventoryPolicy attachPolicy);
}
