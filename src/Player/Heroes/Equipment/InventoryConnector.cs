/*
 * Puts items into hero slots, takes them out and announces both through events. When the caller
 * names no hero, the shared heroes list is opened with a filter that keeps only heroes with room;
 * the choice comes back to PutOn, which finds the slot and passes on to the overload that fills
 * it. That route does nothing unless SetHeroesList has supplied a list and the list is enabled.
 * The list is forgotten as soon as it raises OnReleased.
 */
using Viruzurive.Core.Dialogs;

namespace Viruzurive.Player.Heroes.Equipment;

/// <summary>Puts things on heroes and takes them off.</summary>
public interface IInventoryConnector
{
    void SetHeroesList(IHeroesList list);
    void EnableHeroesListAttach(bool enable);

    /// <summary>Lets the player choose a hero, and puts the item on him.</summary>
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

public sealed class InventoryConnector(
    IHeroesRepository heroesRepository,
    IInventoryRepository inventoryRepository,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IInventoryConnector, IHeroInventoryAttachingHandler
{
    /// <summary>
    /// One filter serves both the question and the list, so its inventory must be set before each
    /// use.
    /// </summary>
    private readonly HeroesFilter heroesFilter = new();
    private IHeroesList? heroesList;
    private bool heroesListEnabled = true;

    public event Action<IHero, IInventory>? OnInventoryAttached;
    public event Action<IHero, IInventory>? OnInventoryDetached;

    public void SetHeroesList(IHeroesList list)
    {
        // The former list is unsubscribed first; otherwise its later release would make the
        // connector forget the new one.
        ForgetHeroesList();
        heroesList = list;
        list.OnReleased += ForgetHeroesList;
    }

    public void EnableHeroesListAttach(bool enable) => heroesListEnabled = enable;

    public bool HasHeroesToAttach(string inventoryId)
    {
        if (!heroesListEnabled || heroesList is null)
            return false;
        heroesFilter.inventory = inventoryRepository.GetInventory(inventoryId);
        return heroesFilter.Select(heroesRepository).Any();
    }

    public void AttachInventory(string inventoryId, Action? attachedCallback)
    {
        if (!heroesListEnabled || heroesList is null)
            return;
        heroesFilter.inventory = inventoryRepository.GetInventory(inventoryId);
        heroesList.Activate("default/ID_SELECT_HERO_FOR_INVENTORY", heroesFilter, null, heroId =>
            PutOn(heroId, inventoryId, attachedCallback)
        );
    }

    /// <summary>
    /// The caller answers for the slot: its type, its lock and its present content aren't checked
    /// here. PutOn gets a fitting one from FindRoomFor.
    /// </summary>
    public void AttachInventory(string inventoryId, IHero hero, int slotIndex)
    {
        if (inventoryRepository.GetInventory(inventoryId) is not { } inventory)
            return;
        hero.SetInventoryAt(slotIndex, inventory);
        OnInventoryAttached?.Invoke(hero, inventory);
    }

    public void DetachInventory(IHero hero, int slotIndex)
    {
        // The item is read before the slot is cleared because the event has to carry it. An empty
        // slot changes nothing and raises nothing.
        if (hero.GetInventoryAt(slotIndex) is not { } inventory)
            return;
        hero.SetInventoryAt(slotIndex, null);
        OnInventoryDetached?.Invoke(hero, inventory);
    }

    private void PutOn(string heroId, string inventoryId, Action? attachedCallback)
    {
        // Item, hero and room are looked up at the moment of the choice, as they may have changed
        // since the list was opened. If one is missing, neither the callback nor the message
        // follows.
        if (
            heroId.Length == 0
            || inventoryRepository.GetInventory(inventoryId) is not { } inventory
            || heroesRepository.GetHeroBy(heroId) is not { } hero
            || hero.FindRoomFor(inventory) is not { } slot
        )
            return;
        AttachInventory(inventoryId, hero, slot);
        attachedCallback?.Invoke();
        messageDialog.ShowMessageId("default/ID_INVENTORY_ATTACHED_MSG", null);
    }

    private void ForgetHeroesList()
    {
        // Runs from SetHeroesList as well as from the list's own event, so it must bear having no
        // list yet.
        if (heroesList is not null)
            heroesList.OnReleased -= ForgetHeroesList;
        heroesList = null;
    }

    /// <summary>Selects the heroes who could put the item on at once.</summary>
    private sealed class HeroesFilter : IHeroesFilter
    {
        public IInventory? inventory { get; set; }

        /// <summary>
        /// No item, or one whose userId isn't empty, selects nobody.
        /// </summary>
        public IEnumerable<string> Select(IHeroesRepository heroesRepository) =>
            inventory is not { userId.Length: 0 } free
                ? []
                : heroesRepository.unlockedUserHeroes.Where(hero => hero.FindRoomFor(free) is not null).Select(static hero => hero.id);
    }
}
