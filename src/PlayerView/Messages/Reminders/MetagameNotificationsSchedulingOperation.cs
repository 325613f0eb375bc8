using Viruzurive.Player.City;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>Reminders of what town and map share. They take the places of those from before the last battle.</summary>
public sealed class MetagameNotificationsSchedulingOperation(IGameServicesProvider servicesProvider) : LoadingOperationWithoutFailResult
{
    private static readonly string[] questKinds = [SubsystemIdentity.LINEAR_QUESTS, SubsystemIdentity.LIMITED_QUESTS, SubsystemIdentity.DAILY_QUESTS];

    public override IEnumerator Perform()
    {
        INotificationFactory factory = servicesProvider.Require<INotificationFactory>();
        IArmiesSpawner armies = servicesProvider.Require<IArmiesSpawner>();
        IWarmodeStorage storage = servicesProvider.Require<IWarmodeStorage>();
        Add(factory.CreateResourcesStorageFullNotification(servicesProvider.Require<IProvincesProvider>(), servicesProvider.Require<IProvincesIncomeChangeHandler>(),
            servicesProvider.Require<IResourcesAccelerator>(), servicesProvider.Require<IResourcesStorageCapacityProvider>()));
        Add(factory.CreateBuildingUpgradeFinishedNotification(servicesProvider.Require<ICityBuildingStructure>()));
        IOffersProvider offers = servicesProvider.Require<IOffersProvider>();
        Add(factory.CreateOfferEndNotification(offers));
        Add(factory.CreateOfferReadyNotification(offers));
        Add(factory.CreateEnemyArmyNotification(armies, storage));
        Add(factory.CreateEnemyArmyIgnoredNotification(armies, storage));
        Add(factory.CreateQuestsReadyNotification([.. questKinds.Select(kind => servicesProvider.Require<IQuestsManager>(kind))]));
        Add(factory.CreateTowerEntranceUnlockedNotification(servicesProvider.Require<ITowerFreeEntrance>()));
        yield break;
    }

    private void Add(INotification reminder)
    {
        servicesProvider.Register(reminder, GameData.Metagame);
        servicesProvider.Require<INotificationScheduler>().AddNotification(reminder);
    }
}
