using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.List;

namespace Viruzurive.Game.Metagame.Equipment;

/// <summary>Puts things on heroes and takes them off.</summary>
public interface IInventoryConnector
{
    void SetHeroesList(IHeroesList list);
    void EnableHeroesListAttach(bool enable);

    /// <summary>The player chooses who is to wear it.</summary>
    void AttachInventory(string inventoryId, Action? attachedCallback);
    bool HasHeroesToAttach(string inventoryId);
    void AttachInventory(string inventoryId, IHero hero, int slotIndex);
    void DetachInventory(IHero hero, int slotIndex);
}

public interface IHeroInventoryAttachingHandler
{
    event Action<IHero, IInventory>? OnInventoryAttached;
    event Action<IHero, IInventory>? OnInventoryDetached;
}
