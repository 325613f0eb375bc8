/*
 * Creates the reminders for provinces, buildings, offers, armies, quests and the tower in one step
 * of loading. Perform requires the models from the services provider, lets INotificationFactory
 * build a reminder around them, and passes the whole set to AddReminders under GameData.Metagame.
 * The models and the factory therefore have to be registered before this operation runs.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>Schedules the reminders that town and map share. They replace those from before the last battle.</summary>
public sealed class MetagameNotificationsSchedulingOperation(IGameServicesProvider servicesProvider) : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// Managers of these kinds share the interface IQuestsManager, so the identity tells them
    /// apart. Together they feed a single quests reminder; a new kind of quest has to be added here
    /// to be covered.
    /// </summary>
    private static readonly string[] questKinds =
    [
        SubsystemIdentity.LINEAR_QUESTS,
        SubsystemIdentity.LIMITED_QUESTS,
        SubsystemIdentity.DAILY_QUESTS,
    ];

    public override IEnumerator Perform()
    {
        INotificationFactory factory = servicesProvider.Require<INotificationFactory>();
        IArmiesSpawner armies = servicesProvider.Require<IArmiesSpawner>();
        IWarmodeStorage storage = servicesProvider.Require<IWarmodeStorage>();
        IOffersProvider offers = servicesProvider.Require<IOffersProvider>();
        servicesProvider.AddReminders(
            GameData.Metagame,
            factory.CreateResourcesStorageFullNotification(
                servicesProvider.Require<IProvincesProvider>(),
                servicesProvider.Require<IProvincesIncomeChangeHandler>(),
                servicesProvider.Require<IResourcesAccelerator>(),
                servicesProvider.Require<IResourcesStorageCapacityProvider>()
            ),
            factory.CreateBuildingUpgradeFinishedNotification(servicesProvider.Require<ICityBuildingStructure>()),
            factory.CreateOfferEndNotification(offers),
            factory.CreateOfferReadyNotification(offers),
            factory.CreateEnemyArmyNotification(armies, storage),
            factory.CreateEnemyArmyIgnoredNotification(armies, storage),
            factory.CreateQuestsReadyNotification([.. questKinds.Select(kind => servicesProvider.Require<IQuestsManager>(kind))]),
            factory.CreateTowerEntranceUnlockedNotification(servicesProvider.Require<ITowerFreeEntrance>())
        );
        // Makes the method an iterator: the work above runs when the enumerator is first advanced,
        // not when Perform is called, and waits for no further frame.
        yield break;
    }
}
