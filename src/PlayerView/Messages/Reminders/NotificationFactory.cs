/*
 * Builds each reminder from the content for a text id, the shared clock and the models that the
 * caller passes in. ContentOf looks the id up in INotificationsConfig and translates the message,
 * and most methods give it the notificationId constant of the class they construct. The factory
 * keeps no reference to what it creates, so the caller has to hand the reminder on, as
 * MetagameNotificationsSchedulingOperation does with AddReminders. Texts are translated at
 * creation, and a reminder that exists already keeps its words if the language changes.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>Creates reminders with their texts. The feature that owns a timed thing adds its reminder to the scheduler.</summary>
public interface INotificationFactory
{
    INotification CreateHeroesHealedNotification(IHeroesHealthProvider healthProvider);
    /// <summary>
    /// Takes a list because one reminder covers several quest managers.
    /// </summary>
    INotification CreateQuestsReadyNotification(IReadOnlyList<IQuestsManager> questsManagers);
    INotification CreateFreeChestReadyNotification(IChestsShopModel chestsShop);
    INotification CreateAdsChestReadyNotification(IChestsShopModel chestsShop);
    INotification CreateBuildingUpgradeFinishedNotification(ICityBuildingStructure buildingStructure);
    INotification CreateDailyBonusReadyNotification(IDailyBonusStatusProvider dailyBonusStatus);
    INotification CreateDailyBonusEndNotification(IDailyBonusStatusProvider dailyBonusStatus);
    INotification CreateResourcesStorageFullNotification(
        IProvincesProvider provincesProvider,
        IProvincesIncomeChangeHandler incomeChangeHandler,
        IResourcesAccelerator resourcesAccelerator,
        IResourcesStorageCapacityProvider capacityProvider
    );
    INotification CreateOfferReadyNotification(IOffersProvider offersProvider);
    INotification CreateOfferEndNotification(IOffersProvider offersProvider);
    INotification CreateEnemyArmyNotification(IArmiesSpawner armiesSpawner, IWarmodeStorage warmodeStorage);
    INotification CreateEnemyArmyIgnoredNotification(IArmiesSpawner armiesSpawner, IWarmodeStorage warmodeStorage);
    INotification CreateTowerEntranceUnlockedNotification(ITowerFreeEntrance towerFreeEntrance);
    INotification CreateX2ExpAvailableNotification(IX2ExpAnnouncementTimeProvider x2TimeProvider);
    INotification CreateArenaModeAvailableNotification(IArenaEventAccessProvider arenaEvent);
    INotification CreateGladiatorAvailableNotification(IGladiatorModel model, IArenaModeAccessUnlocker unlocker);
    INotification CreateGladiatorReadyNotification(IGladiatorModel model, IArenaModeAccessUnlocker unlocker);

    /// <summary>The text and pictures for a reminder that a feature creates itself.</summary>
    NotificationContent ContentOf(string id);
}

/// <summary>
/// The same clock goes into each reminder, which measures its remaining seconds against
/// clock.gameTime.
/// </summary>
public sealed class NotificationFactory(INotificationsConfig config, IClock clock, IInterpreter interpreter)
    : ObjectUnderProfiler,
        INotificationFactory
{
    /// <summary>
    /// The text id comes from the class that is constructed, so the words and the reminder can't be
    /// paired wrongly. The config needs an entry under that constant.
    /// </summary>
    public INotification CreateHeroesHealedNotification(IHeroesHealthProvider healthProvider) =>
        new HeroesHealedNotification(ContentOf(HeroesHealedNotification.notificationId), clock, healthProvider);

    public INotification CreateQuestsReadyNotification(IReadOnlyList<IQuestsManager> questsManagers) =>
        new QuestsReadyNotification(ContentOf(QuestsReadyNotification.notificationId), clock, questsManagers);

    public INotification CreateFreeChestReadyNotification(IChestsShopModel chestsShop) =>
        new FreeChestReadyNotification(ContentOf(FreeChestReadyNotification.notificationId), clock, chestsShop);

    /// <summary>
    /// Works on the same shop model as the free chest's reminder, but takes its text from an entry
    /// of its own.
    /// </summary>
    public INotification CreateAdsChestReadyNotification(IChestsShopModel chestsShop) =>
        new AdsChestReadyNotification(ContentOf(AdsChestReadyNotification.notificationId), clock, chestsShop);

    /// <summary>
    /// The text id is written out here instead of coming from a constant, so renaming the entry in
    /// the config means changing this line too.
    /// </summary>
    public INotification CreateBuildingUpgradeFinishedNotification(ICityBuildingStructure buildingStructure) =>
        new BuildingUpgradeFinishedNotification(ContentOf("build_complete"), clock, buildingStructure);

    public INotification CreateDailyBonusReadyNotification(IDailyBonusStatusProvider dailyBonusStatus) =>
        new DailyBonusReadyNotification(ContentOf(DailyBonusReadyNotification.notificationId), clock, dailyBonusStatus);

    public INotification CreateDailyBonusEndNotification(IDailyBonusStatusProvider dailyBonusStatus) =>
        new DailyBonusEndNotification(ContentOf(DailyBonusEndNotification.notificationId), clock, dailyBonusStatus);

    /// <summary>
    /// The provinces provider supplies the times and the change handler tells when to recalculate
    /// them. The accelerator and the capacity provider are used just for their OnLevelChanged
    /// events.
    /// </summary>
    public INotification CreateResourcesStorageFullNotification(
        IProvincesProvider provincesProvider,
        IProvincesIncomeChangeHandler incomeChangeHandler,
        IResourcesAccelerator resourcesAccelerator,
        IResourcesStorageCapacityProvider capacityProvider
    ) =>
        new ResourcesStorageFullNotification(
            ContentOf(ResourcesStorageFullNotification.notificationId),
            clock,
            provincesProvider,
            incomeChangeHandler,
            resourcesAccelerator,
            capacityProvider
        );

    public INotification CreateOfferReadyNotification(IOffersProvider offersProvider) =>
        new OfferReadyNotification(ContentOf(OfferReadyNotification.notificationId), clock, offersProvider);

    public INotification CreateOfferEndNotification(IOffersProvider offersProvider) =>
        new OfferEndNotification(ContentOf(OfferEndNotification.notificationId), clock, offersProvider);

    public INotification CreateEnemyArmyNotification(IArmiesSpawner armiesSpawner, IWarmodeStorage warmodeStorage) =>
        new EnemyArmyNotification(ContentOf(EnemyArmyNotification.notificationId), clock, armiesSpawner, warmodeStorage);

    /// <summary>
    /// Takes the same sources as the reminder for a new army but has another id. Both can therefore
    /// be pending for one spawn, this one 36000 seconds after the other.
    /// </summary>
    public INotification CreateEnemyArmyIgnoredNotification(IArmiesSpawner armiesSpawner, IWarmodeStorage warmodeStorage) =>
        new EnemyArmyIgnoredNotification(ContentOf(EnemyArmyIgnoredNotification.notificationId), clock, armiesSpawner, warmodeStorage);

    public INotification CreateTowerEntranceUnlockedNotification(ITowerFreeEntrance towerFreeEntrance) =>
        new FreeTowerEntranceUnlockedNotification(
            ContentOf(FreeTowerEntranceUnlockedNotification.notificationId),
            clock,
            towerFreeEntrance
        );

    public INotification CreateX2ExpAvailableNotification(IX2ExpAnnouncementTimeProvider x2TimeProvider) =>
        new X2ExpAvailableNotification(ContentOf(X2ExpAvailableNotification.notificationId), clock, x2TimeProvider);

    /// <summary>
    /// Two properties of the event are in play: notificationId picks the words here, while id
    /// identifies the scheduled request. Events may thus share a text and still be scheduled and
    /// cancelled separately.
    /// </summary>
    public INotification CreateArenaModeAvailableNotification(IArenaEventAccessProvider arenaEvent) =>
        new ArenaModeAvailableNotification(ContentOf(arenaEvent.notificationId), clock, arenaEvent);

    /// <summary>
    /// Follows the model's free cooldown, whereas the ready reminder below follows
    /// GetCooldownTimeLeft. Their ids differ, so one doesn't replace the other.
    /// </summary>
    public INotification CreateGladiatorAvailableNotification(IGladiatorModel model, IArenaModeAccessUnlocker unlocker) =>
        new GladiatorAvailableNotification(ContentOf(GladiatorAvailableNotification.notificationId), clock, model, unlocker);

    public INotification CreateGladiatorReadyNotification(IGladiatorModel model, IArenaModeAccessUnlocker unlocker) =>
        new GladiatorReadyNotification(ContentOf(GladiatorReadyNotification.notificationId), clock, model, unlocker);

    /// <summary>Creates a reminder for an absent player. Only the one with the longest interval repeats.</summary>
    public INotification CreateReturnToGameNotification(int intervalIndex)
    {
        // Valid indexes run from 0 to the number of intervals minus 1; others throw when the list
        // is read. This method isn't part of INotificationFactory, so a caller needs the class
        // itself.
        IReadOnlyList<int> intervals = config.returnToGameNotificationIntervals;
        // Index 0 uses the text "time_1", so the config needs as many such entries as intervals.
        // With intervals of 3600, 86400 and 259200, the first lasts 82800 seconds and the second
        // 172800, while the third lasts without limit and repeats. The intervals have to ascend,
        // or the difference would be negative.
        return new ReturnToGameNotification(
            ContentOf($"time_{intervalIndex + 1}"),
            clock,
            intervals[intervalIndex],
            // After the next one's time has come, that one is enough.
            lasts: intervalIndex == intervals.Count - 1 ? int.MaxValue : intervals[intervalIndex + 1] - intervals[intervalIndex],
            repeatable: intervalIndex == intervals.Count - 1
        );
    }

    public NotificationContent ContentOf(string id)
    {
        // Expects the text id, such as "res_full", and not the number that EventNotification.GetId
        // makes of it.
        NotificationParameters settings = config.GetNotificationSettings(id);
        // Only the message is translated; the sound and icon names pass through as configured. The
        // large icon's name matters beyond a picture file: DesktopNotificationCenter reads the
        // fighter of that name to bake the portrait.
        return new(interpreter.Translate(settings.messageId), settings.soundName, settings.smallIconName, settings.largeIconName);
    }
}
