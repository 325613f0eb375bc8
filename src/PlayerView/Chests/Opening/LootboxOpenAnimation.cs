using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>Shows what was in a chest. Every chest that the player opens goes through here.</summary>
public interface ILootboxOpenAnimation
{
    /// <summary>All things are on show, and the window waits for a tap.</summary>
    event Action OnFinished;
    event Action OnJumpAnimationStarted;

    /// <summary>The player has closed the window, and has received any money that came with the chest.</summary>
    event Action OnAnimationClosed;

    /// <summary>The player has skipped the animation.</summary>
    event Action OnCancelled;

    void ShowAnimation(IOpenedLootbox lootbox);
}

public interface ILootboxOpenAnimationViewLoader
{
    void LoadView(Action<LootboxOpenAnimationView?> loadedCallback);
}

public sealed class LootboxOpenAnimation(ILootboxOpenAnimationViewLoader viewLoader, IInventoriesSaleHandler sale)
    : ObjectUnderProfiler,
        ILootboxOpenAnimation
{
    private readonly KeptView<LootboxOpenAnimationView> window = new(viewLoader.LoadView);

    public event Action? OnFinished;
    public event Action? OnJumpAnimationStarted;
    public event Action? OnAnimationClosed;
    public event Action? OnCancelled;

    /// <summary>Only shows the things: the player already owns them.</summary>
    public void ShowAnimation(IOpenedLootbox lootbox)
    {
        // The town would tell of the sale while the window loads, and so of what is in the chest.
        sale.waitsForChest = true;
        window.Use(Show, Connect, missing: () =>
        {
            sale.waitsForChest = false;
            OnAnimationClosed?.Invoke();
        });

        void Show(LootboxOpenAnimationView shown)
        {
            sale.waitsForChest = false;
            shown.ShowAnimation(lootbox);
        }
    }

    private void Connect(LootboxOpenAnimationView loaded)
    {
        loaded.OnFinished += () => OnFinished?.Invoke();
        loaded.OnJumpAnimationStarted += () => OnJumpAnimationStarted?.Invoke();
        loaded.OnAnimationClosed += () => OnAnimationClosed?.Invoke();
        loaded.OnAnimationCancelled += () => OnCancelled?.Invoke();
    }
}

/// <param name="section">The part of the game with which the window goes.</param>
public sealed class LootboxOpenAnimationViewLoader(
    ComponentLocator location,
    IGameServicesProvider servicesProvider,
    GameData section = GameData.Metagame
) : ViewLoader<LootboxOpenAnimationView>(location, servicesProvider, section), ILootboxOpenAnimationViewLoader
{
    protected override void Prepare(LootboxOpenAnimationView view)
    {
        view.SetInventoryInfoProvider(servicesProvider.Get<IInventoryInfoProvider>());
        view.SetAnimatorsProvider(servicesProvider.Require<ILootboxAnimatorsProvider>());
        view.SetWaitDialog(servicesProvider.Require<IWaitDialog>());
        view.SetInventoryRepository(servicesProvider.Require<IInventoryRepository>());
        view.SetRateMeController(servicesProvider.Get<IRateMeController>());
        view.SetRewardsView(servicesProvider.Get<IRewardsModel>());
    }
}
