/*
 * Turns a player's request to upgrade a thing into a payment and, once that succeeds, into the
 * upgrade and an analytics event. InventoryLevelUp hears the request through the event provider,
 * checks it against the repository, and leaves the remaining steps to the payment callback.
 * InventoryLevelUpLoadingOperation builds it from the services provider, so the services it
 * requires have to be registered before the operation runs.
 */
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.PlayerView.Equipment.LevelUp;

public interface IInventoryLevelUpEventProvider
{
    /// <summary>The player asks to upgrade the thing with this id.</summary>
    event Action<string>? OnDoInventoryLevelUp;
}

/// <summary>Upgrades a thing when the player has the copies and the price for it.</summary>
public sealed class InventoryLevelUp : ListeningObject
{
    private readonly IInGamePaymentTransaction paymentTransaction;
    private readonly IInventoryRepository inventoryRepository;
    private readonly IAnalyticsTracker analyticsTracker;

    public InventoryLevelUp(
        IInventoryLevelUpEventProvider levelUpEventProvider,
        IInGamePaymentTransaction paymentTransaction,
        IInventoryRepository inventoryRepository,
        IAnalyticsTracker analyticsTracker
    )
    {
        this.paymentTransaction = paymentTransaction;
        this.inventoryRepository = inventoryRepository;
        this.analyticsTracker = analyticsTracker;
        Listen(
            () => levelUpEventProvider.OnDoInventoryLevelUp += UpgradeInventory,
            () => levelUpEventProvider.OnDoInventoryLevelUp -= UpgradeInventory
        );
    }

    private void UpgradeInventory(string inventoryId)
    {
        // The pattern fails both when the repository has no such thing and when the thing has no
        // price for a next level. Either way the request ends here, before a payment is started.
        if (
            !inventoryRepository.CanUpgradeInventory(inventoryId)
            || inventoryRepository.GetInventory(inventoryId) is not { nextLevelPrice: { } price } inventory
        )
            return;
        // The upgrade waits in the callback so that it follows a payment reported as successful.
        // After a failed payment the level stays as it was and no event is tracked.
        paymentTransaction.PerformPayment(new SimpleInGamePayment(price), result =>
        {
            if (!result.success)
                return;
            inventoryRepository.UpgradeInventory(inventoryId);
            analyticsTracker.TrackEvent(
                "ItemLevelUp",
                new Dictionary<string, object> { ["rarity"] = inventory.rarity.ToString(), ["level"] = inventory.currentLevel }
            );
        });
    }
}

public sealed class InventoryLevelUpLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(
            new InventoryLevelUp(
                servicesProvider.Require<IInventoryLevelUpEventProvider>(),
                servicesProvider.Require<IInGamePaymentTransaction>(),
                servicesProvider.Require<IInventoryRepository>(),
                servicesProvider.Require<IAnalyticsTracker>()
            ),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
