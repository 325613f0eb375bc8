/*
 * Remembers which thing the player is looking at and turns his choices about it into events.
 * ShowInfoFor records the thing and the attach policy, loads the info builder and raises
 * OnActivated; GetInventoryInfo then describes that thing, and UpgradeInventory and
 * EquiptInventory act on the id recorded last. The model raises no level and dresses no hero
 * itself: listeners of its events do so, or the connector in the MultipleHero case. ShowInfoFor
 * has to come first, because the info builder has no inventory before it.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Equipment.LevelUp;

namespace Viruzurive.PlayerView.Equipment.About;

public interface IInventoryInfoModel : IInventoryInfoProvider
{
    event Action? OnActivated;
    event Action? OnDeactivated;

    /// <summary>There may be enough copies for the next level now.</summary>
    event Action? OnQuantityChanged;
    IInventoryDetailedInfo GetInventoryInfo();
    void EquiptInventory();
    void UpgradeInventory();
}

/// <summary>The thing that the player looks at, and what he may do with it.</summary>
public sealed class InventoryInfoModel : ObjectUnderProfiler, IInventoryInfoModel, IInventoryLevelUpEventProvider
{
    private readonly IInventoryRepository inventoryRepository;
    private readonly IInventoryConnector inventoryConnector;
    private readonly InventoryDetailedInfo.Builder infoBuilder;
    /// <summary>
    /// Not cleared when the window closes; it keeps the last thing until ShowInfoFor names another.
    /// </summary>
    private string activeInventoryId = "";
    private AttachInventoryPolicy attachInventoryPolicy;

    private InventoryInfoModel(
        IInventoryRepository inventoryRepository,
        IInventoryConnector inventoryConnector,
        InventoryDetailedInfo.Builder infoBuilder
    ) => (this.inventoryRepository, this.inventoryConnector, this.infoBuilder) = (inventoryRepository, inventoryConnector, infoBuilder);

    public event Action? OnActivated;
    public event Action? OnDeactivated;
    /// <summary>
    /// Handlers go straight to the repository's event, so the model keeps no list of its own and a
    /// handler must be taken off with an equal delegate.
    /// </summary>
    public event Action? OnQuantityChanged
    {
        add => inventoryRepository.OnInventoriesQuantityChanged += value;
        remove => inventoryRepository.OnInventoriesQuantityChanged -= value;
    }
    public event Action<string>? OnDoInventoryLevelUp;
    public event Action<string>? OnInventoryEquipted;
    public event Action<string>? OnInventoryInfoWatched;

    /// <summary>
    /// The id, the policy and the builder must be set before OnActivated, since its listener may
    /// ask for the info at once.
    /// </summary>
    public void ShowInfoFor(IInventory inventory, bool allowUpgrade, bool forUserCharacter, AttachInventoryPolicy attachPolicy)
    {
        activeInventoryId = inventory.id;
        inventoryRepository.SetInventoryInfoWatched(inventory.id, true);
        attachInventoryPolicy = attachPolicy;
        // ConcreteHero offers the button without asking. MultipleHero offers it only if the
        // connector finds a hero for the thing, and under another policy it is not offered.
        bool offersEquipt =
            attachPolicy == AttachInventoryPolicy.ConcreteHero
            || attachPolicy == AttachInventoryPolicy.MultipleHero && inventoryConnector.HasHeroesToAttach(inventory.id);
        infoBuilder.With(inventory).With(allowUpgrade, offersEquipt, forUserCharacter);
        OnActivated?.Invoke();
        OnInventoryInfoWatched?.Invoke(inventory.id);
    }

    /// <summary>
    /// Built anew on each call, so a refill after an upgrade shows the inventory's present level
    /// and copies.
    /// </summary>
    public IInventoryDetailedInfo GetInventoryInfo() => infoBuilder.Build();

    public void UpgradeInventory() => OnDoInventoryLevelUp?.Invoke(activeInventoryId);

    public void EquiptInventory()
    {
        // A local copy, because the connector may call back after ShowInfoFor has moved the field
        // on to another thing. The lambda must report the thing that was being attached.
        string id = activeInventoryId;
        switch (attachInventoryPolicy)
        {
            case AttachInventoryPolicy.MultipleHero:
                inventoryConnector.AttachInventory(id, () => OnInventoryEquipted?.Invoke(id));
                break;
            // The hero is already settled, so the event is raised at once, and the window is told
            // to close only after the listeners have heard of it.
            case AttachInventoryPolicy.ConcreteHero:
                OnInventoryEquipted?.Invoke(id);
                OnDeactivated?.Invoke();
                break;
        }
    }

    /// <summary>
    /// Collects what the model needs; the inventory itself comes later through ShowInfoFor. Build
    /// hands over the builder's own infoBuilder, so use one Builder for one model, or two models
    /// would share the thing shown.
    /// </summary>
    public sealed class Builder
    {
        private readonly InventoryDetailedInfo.Builder infoBuilder = new();
        private IInventoryRepository inventoryRepository = null!;
        private IInventoryConnector inventoryConnector = null!;

        public Builder With(IInventoryRepository repository) => Set(inventoryRepository = repository);

        public Builder With(ICurrencyRepository repository) => Set(infoBuilder.With(repository));

        public Builder With(IInterpreter interpreter) => Set(infoBuilder.With(interpreter));

        public Builder With(IInventoryConnector connector) => Set(inventoryConnector = connector);

        public Builder With(IHeroesRepository repository) => Set(infoBuilder.With(repository));

        public InventoryInfoModel Build() => new(inventoryRepository, inventoryConnector, infoBuilder);

        private Builder Set<T>(T _) => this;
    }
}
