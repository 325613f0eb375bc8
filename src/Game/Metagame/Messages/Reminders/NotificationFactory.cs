/*
 * Builds each kind of reminder from its content, the clock and the provider it watches. ContentOf
 * turns a notification id into translated words, a sound and icons by way of the config. Nothing
 * is scheduled here: callers get the reminder back and add it themselves.
 */
using Viruzurive.Core.Device;
using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.Economy.DailyBonus;
using Viruzurive.Game.Metagame.Heroes.Health;
using Viruzurive.Game.Metagame.Products.Chests;
using Viruzurive.Game.Metagame.Quests.Slots;

namespace Viruzurive.Game.Metagame.Messages.Reminders;

/// <summary>Makes reminders with their words. Who owns something timed adds it to the scheduler.</summary>
public interface INotificationFactory
{
    /// <summary>
    /// Each method takes the provider that knows the timing, so the reminder can ask it instead of
    /// being given a fixed time.
    /// </summary>
    INotification CreateHeroesHealedNotification(IHeroesHealthProvider healthProvider);
    INotification CreateQuestsReadyNotification(IReadOnlyList<IQuestsManager> questsManagers);
    INotification CreateFreeChestReadyNotification(IChestsShopModel chestsShop);
    INotification CreateAdsChestReadyNotification(IChestsShopModel chestsShop);
    INotification CreateBuildingUpgradeFinishedNotification(ICityBuildingStructure buildingStructure);
    INotification CreateDailyBonusReadyNotification(IDailyBonusStatusProvider dailyBonusStatus);
    INotification CreateDailyBonusEndNotification(IDailyBonusStatusProvider dailyBonusStatus);
}

/// <summary>
/// CreateReturnToGameNotification and ContentOf are not in the interface, so whoever needs them
/// must hold this class.
/// </summary>
public sealed class NotificationFactory(INotificationsConfig config, IClock clock, IInterpreter interpreter) : ObjectUnderProfiler, INotificationFactory
{
    /// <summary>
    /// The id comes from the notification's own class, so the config entry and the class are tied
    /// by one constant.
    /// </summary>
    public INotification CreateHeroesHealedNotification(IHeroesHealthProvider healthProvider) =>
        new HeroesHealedNotification(ContentOf(HeroesHealedNotification.notificationId), clock, healthProvider);

    /// <summary>
    /// Takes several managers, since one reminder speaks for all the quest kinds it is given.
    /// </summary>
    public INotification CreateQuestsReadyNotification(IReadOnlyList<IQuestsManager> questsManagers) =>
        new QuestsReadyNotification(ContentOf(QuestsReadyNotification.notificationId), clock, questsManagers);

    public INotification CreateFreeChestReadyNotification(IChestsShopModel chestsShop) =>
        new FreeChestReadyNotification(ContentOf(FreeChestReadyNotification.notificationId), clock, chestsShop);

    public INotification CreateAdsChestReadyNotification(IChestsShopModel chestsShop) =>
        new AdsChestReadyNotification(ContentOf(AdsChestReadyNotification.notificationId), clock, chestsShop);

    /// <summary>
    /// The id is written out here, so it must match the config's entry by hand.
    /// </summary>
    public INotification CreateBuildingUpgradeFinishedNotification(ICityBuildingStructure buildingStructure) =>
        new BuildingUpgradeFinishedNotification(ContentOf("build_complete"), clock, buildingStructure);

    public INotification CreateDailyBonusReadyNotification(IDailyBonusStatusProvider dailyBonusStatus) =>
        new DailyBonusReadyNotification(ContentOf(DailyBonusReadyNotification.notificationId), clock, dailyBonusStatus);

    public INotification CreateDailyBonusEndNotification(IDailyBonusStatusProvider dailyBonusStatus) =>
        new DailyBonusEndNotification(ContentOf(DailyBonusEndNotification.notificationId), clock, dailyBonusStatus);

    /// <summary>Only the last of them comes again and again.</summary>
    public INotification CreateReturnToGameNotification(int intervalIndex)
    {
        // The index must lie from 0 to Count - 1, since it is used on the list unchecked.
        IReadOnlyList<int> intervals = config.returnToGameNotificationIntervals;
        // Ids count from 1 while the index counts from 0. With three intervals, index 0 uses
        // time_1 and comes once; index 2 uses time_3 and is the one that repeats.
        return new ReturnToGameNotification(ContentOf($"time_{intervalIndex + 1}"), clock, intervals[intervalIndex], repeatable: intervalIndex == intervals.Count - 1);
    }

    /// <summary>For reminders that a feature makes itself.</summary>
    public NotificationContent ContentOf(string id)
    {
        // The result is used at once, so the config must have settings for each id passed in.
        NotificationParameters settings = config.GetNotificationSettings(id);
        // The words are translated now, so a reminder keeps the language in force when it was
        // made.
        return new(interpreter.Translate(settings.messageId), settings.soundName, settings.smallIconName, settings.largeIconName);
    }
}
