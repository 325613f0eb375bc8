/*
 * Schedules the reminders for full provinces and for enemy armies. Each class reacts to model
 * events, works out the seconds from now and gives them to DoProcessNotificationRequest, which
 * cancels below 1. The provinces supply a duration directly, while the army reminders subtract
 * clock.gameTime from the absolute spawn time in IWarmodeStorage. Both army reminders start from
 * OnNewArmySpawned, and OnArmyAppearedAtMap withdraws the later one.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>Reminds the player when all provinces are full of resources.</summary>
public sealed class ResourcesStorageFullNotification : EventNotification
{
    public const string notificationId = "res_full";

    private readonly IProvincesProvider provincesProvider;
    private readonly IProvincesIncomeChangeHandler incomeChangeHandler;

    public ResourcesStorageFullNotification(
        NotificationContent content,
        IClock clock,
        IProvincesProvider provincesProvider,
        IProvincesIncomeChangeHandler incomeChangeHandler,
        IResourcesAccelerator resourcesAccelerator,
        IResourcesStorageCapacityProvider capacityProvider
    )
        : base(content, clock)
    {
        (this.provincesProvider, this.incomeChangeHandler) = (provincesProvider, incomeChangeHandler);
        Listen(
            () => incomeChangeHandler.OnProvinceIncomeChanged += IncomeChanged,
            () => incomeChangeHandler.OnProvinceIncomeChanged -= IncomeChanged
        );
        // Level changes recalculate at once, without the filter that IncomeChanged applies.
        Listen(
            () => resourcesAccelerator.OnLevelChanged += CheckNotificationEvent,
            () => resourcesAccelerator.OnLevelChanged -= CheckNotificationEvent
        );
        Listen(
            () => capacityProvider.OnLevelChanged += CheckNotificationEvent,
            () => capacityProvider.OnLevelChanged -= CheckNotificationEvent
        );
    }

    /// <summary>
    /// The slowest province decides, since all must be full: 100 and 400 seconds give 400. An
    /// unknown province counts as 0, and the appended 0 keeps Max from throwing when no province is
    /// available.
    /// </summary>
    private int secondsTillFull =>
        provincesProvider
            .availableProvincesIds.Select(id => provincesProvider.GetProvinceBy(id)?.GetTimeToRestoreResources() ?? 0)
            .Append(0)
            .Max();

    public override void CheckNotificationEvent() => DoProcessNotificationRequest(notificationId, secondsTillFull);

    /// <summary>
    /// Once something has been collected, the time is above 0 again and a late reminder is dropped.
    /// </summary>
    protected override bool HoldsAfter(int seconds) => secondsTillFull < 1;

    /// <summary>Changes the reminder's time when a province becomes empty or full. In between, the time stays the same.</summary>
    private void IncomeChanged(int provinceId, IIncome income)
    {
        // One currency at 0 is enough to count as empty.
        if (
            incomeChangeHandler.MaxIncomeAchieved(provinceId)
            || income.currenciesMix.Any(currency => income.GetCurrencyAmount(currency) == 0)
        )
            CheckNotificationEvent();
    }
}

/// <summary>Reminds the player when an army comes into sight.</summary>
public sealed class EnemyArmyNotification : EventNotification
{
    public const string notificationId = "army_new";

    private readonly IWarmodeStorage warmodeStorage;

    public EnemyArmyNotification(NotificationContent content, IClock clock, IArmiesSpawner armiesSpawner, IWarmodeStorage warmodeStorage)
        : base(content, clock)
    {
        this.warmodeStorage = warmodeStorage;
        Listen(() => armiesSpawner.OnNewArmySpawned += Schedule, () => armiesSpawner.OnNewArmySpawned -= Schedule);
    }

    public override void CheckNotificationEvent()
    {
        // Without a pending time, 0 minus the game time would be negative and cancel. The check
        // keeps an existing reminder untouched instead.
        if (warmodeStorage.GetPendingSpawnedArmyTime() > 0)
            Schedule();
    }

    protected override bool HoldsAfter(int seconds) => warmodeStorage.GetPendingSpawnedArmy() is not null;

    /// <summary>
    /// A spawn time of 5000 at game time 4400 gives 600 seconds. A spawn time already reached gives
    /// 0 or less, and so cancels.
    /// </summary>
    private void Schedule() => DoProcessNotificationRequest(notificationId, warmodeStorage.GetPendingSpawnedArmyTime() - clock.gameTime);
}

/// <summary>Reminds the player when an army has been standing there for hours.</summary>
public sealed class EnemyArmyIgnoredNotification : EventNotification
{
    public const string notificationId = "army_action";

    /// <summary>
    /// Ten hours, 36000 seconds, counted from the spawn time and not from the moment of scheduling.
    /// </summary>
    private const int PatienceSeconds = 10 * 60 * 60;

    private readonly IArmiesSpawner armiesSpawner;
    private readonly IWarmodeStorage warmodeStorage;

    public EnemyArmyIgnoredNotification(
        NotificationContent content,
        IClock clock,
        IArmiesSpawner armiesSpawner,
        IWarmodeStorage warmodeStorage
    )
        : base(content, clock)
    {
        (this.armiesSpawner, this.warmodeStorage) = (armiesSpawner, warmodeStorage);
        Listen(() => armiesSpawner.OnNewArmySpawned += Schedule, () => armiesSpawner.OnNewArmySpawned -= Schedule);
        Listen(() => armiesSpawner.OnArmyAppearedAtMap += Cancel, () => armiesSpawner.OnArmyAppearedAtMap -= Cancel);
    }

    public override void CheckNotificationEvent()
    {
        // A spawned army takes precedence over a pending time. With neither, the reminder is left
        // as it is.
        if (armiesSpawner.hasSpawnedArmy)
            Cancel();
        else if (warmodeStorage.GetPendingSpawnedArmyTime() > 0)
            Schedule();
    }

    protected override bool HoldsAfter(int seconds) => warmodeStorage.GetPendingSpawnedArmy() is not null;

    /// <summary>
    /// With spawn time 5000 and game time 4400 this gives 36600. Two hours after the spawn time it
    /// still gives 28800, so a later check keeps the same due time.
    /// </summary>
    private void Schedule() =>
        DoProcessNotificationRequest(notificationId, warmodeStorage.GetPendingSpawnedArmyTime() - clock.gameTime + PatienceSeconds);

    /// <summary>
    /// An interval of 0 raises the cancel event for the same id that Schedule uses.
    /// </summary>
    private void Cancel() => DoProcessNotificationRequest(notificationId, 0);
}
