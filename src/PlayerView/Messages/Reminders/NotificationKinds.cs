/*
 * Works out when each kind of reminder falls due and asks for it again when the game state behind
 * it changes. A constructor keeps its source and gives Listen pairs of actions that subscribe and
 * unsubscribe. The events lead to CheckNotificationEvent or to a private helper, which hands
 * DoProcessNotificationRequest an id and a delay in seconds. Delays count from now, so absolute
 * moments have clock.gameTime taken off first. HoldsAfter tests whether what the reminder says is
 * true. NotificationScheduler calls CheckNotificationEvent when a reminder is added, so that
 * method must work before any event has come.
 */
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>Reminds a player who stays away for long.</summary>
public sealed class ReturnToGameNotification : EventNotification
{
    private const int CheckSeconds = 300;

    /// <summary>
    /// The interval is both the delay and a part of the id, so reminders with different intervals
    /// don't replace each other.
    /// </summary>
    private readonly int interval,
        lasts;
    private readonly bool repeatable;
    /// <summary>
    /// Game time of the latest request. It starts at 0, so the first time change above CheckSeconds
    /// already makes a request.
    /// </summary>
    private int lastUpdateTime;

    public ReturnToGameNotification(NotificationContent content, IClock clock, int interval, int lasts, bool repeatable)
        : base(content, clock)
    {
        (this.interval, this.lasts, this.repeatable) = (interval, lasts, repeatable);
        Listen(() => clock.OnGameTimeChanged += CheckAfterAWhile, () => clock.OnGameTimeChanged -= CheckAfterAWhile);
    }

    public override void CheckNotificationEvent()
    {
        // Noted here and not in CheckAfterAWhile, so that a direct call restarts the wait as well.
        lastUpdateTime = clock.gameTime;
        // The full interval is asked for anew each time, which moves the reminder ahead while the
        // game runs. With an interval of 86400, a request at 1000 is due at 87400, and the next
        // one at 1301 moves it to 87701.
        DoProcessNotificationRequest($"time_{interval}", interval, repeatable);
    }

    /// <summary>
    /// The limit itself is excluded: with lasts at 600, 599 still holds and 600 does not.
    /// </summary>
    protected override bool HoldsAfter(int seconds) => seconds < lasts;

    private void CheckAfterAWhile(int gameTime)
    {
        // Limits the work, as game time may change far more often than the reminder needs moving.
        // A difference of exactly 300 still waits; 301 makes a new request.
        if (gameTime - lastUpdateTime > CheckSeconds)
            CheckNotificationEvent();
    }
}

/// <summary>Reminds the player when the next daily gift is ready.</summary>
public sealed class DailyBonusReadyNotification : EventNotification
{
    public const string notificationId = "daily_new";

    private readonly IDailyBonusStatusProvider dailyBonusStatus;

    public DailyBonusReadyNotification(NotificationContent content, IClock clock, IDailyBonusStatusProvider dailyBonusStatus)
        : base(content, clock)
    {
        this.dailyBonusStatus = dailyBonusStatus;
        Listen(() => dailyBonusStatus.OnDailyBonusTaken += Schedule, () => dailyBonusStatus.OnDailyBonusTaken -= Schedule);
    }

    public override void CheckNotificationEvent()
    {
        // Without a scheduled bonus there is no coming moment to announce. The event handler goes
        // straight to Schedule and skips this test.
        if (dailyBonusStatus.IsBonusScheduled())
            Schedule();
    }

    protected override bool HoldsAfter(int seconds) => !dailyBonusStatus.IsBonusScheduled();

    /// <summary>
    /// The end of the last day is turned into Unix seconds to match clock.gameTime. An end at 5000
    /// and a game time of 1400 give a delay of 3600.
    /// </summary>
    private void Schedule() =>
        DoProcessNotificationRequest(notificationId, (int)(dailyBonusStatus.GetEndOfLastDay().ToUnixTimeSeconds() - clock.gameTime));
}

/// <summary>Reminds the player an hour before the daily gift expires.</summary>
public sealed class DailyBonusEndNotification : EventNotification
{
    public const string notificationId = "daily_end";

    /// <summary>
    /// The lead is subtracted in Schedule and bounds HoldsAfter, so changing HoursBefore moves the
    /// reminder and its validity together.
    /// </summary>
    private const int HoursBefore = 1,
        Hour = 3600;

    private readonly IDailyBonusStatusProvider dailyBonusStatus;

    public DailyBonusEndNotification(NotificationContent content, IClock clock, IDailyBonusStatusProvider dailyBonusStatus)
        : base(content, clock)
    {
        this.dailyBonusStatus = dailyBonusStatus;
        Listen(() => dailyBonusStatus.OnDailyBonusTaken += Schedule, () => dailyBonusStatus.OnDailyBonusTaken -= Schedule);
    }

    public override void CheckNotificationEvent()
    {
        if (dailyBonusStatus.IsBonusScheduled())
            Schedule();
    }

    /// <summary>
    /// Two things end the truth of the message: the last hour running out, or the bonus being
    /// scheduled again.
    /// </summary>
    protected override bool HoldsAfter(int seconds) => seconds < HoursBefore * Hour && !dailyBonusStatus.IsBonusScheduled();

    private void Schedule()
    {
        // The gift can be taken for HoursToTake hours after the end of the last day, and the
        // reminder comes HoursBefore earlier. Were HoursToTake 24, it would fall 23 hours after
        // that end.
        long interval =
            dailyBonusStatus.GetEndOfLastDay().AddHours(IDailyBonusStatusProvider.HoursToTake - HoursBefore).ToUnixTimeSeconds()
            - clock.gameTime;
        // A negative value means that the moment has passed, and then no request is made. The test
        // runs on the long, before the cast to int.
        if (interval >= 0)
            DoProcessNotificationRequest(notificationId, (int)interval);
    }
}

/// <summary>Reminds the player when all heroes are healed.</summary>
public sealed class HeroesHealedNotification : EventNotification
{
    public const string notificationId = "heroes_ready";

    private readonly IHeroesHealthProvider healthProvider;

    public HeroesHealedNotification(NotificationContent content, IClock clock, IHeroesHealthProvider healthProvider)
        : base(content, clock)
    {
        this.healthProvider = healthProvider;
        Listen(() => healthProvider.OnHeroHealStarted += HealStarted, () => healthProvider.OnHeroHealStarted -= HealStarted);
        // A hero reaching full health can change the common end time, so health is watched as well
        // as the start of healing.
        Listen(() => healthProvider.OnHeroHealthChanged += HealthChanged, () => healthProvider.OnHeroHealthChanged -= HealthChanged);
    }

    /// <summary>
    /// GetHealEndTime is passed on without subtracting the clock, because it is used as the time
    /// left. HoldsAfter relies on the same reading: below 1 means that healing is over.
    /// </summary>
    public override void CheckNotificationEvent() => DoProcessNotificationRequest(notificationId, healthProvider.GetHealEndTime());

    protected override bool HoldsAfter(int seconds) => healthProvider.GetHealEndTime() < 1;

    private void HealStarted(string heroId) => CheckNotificationEvent();

    private void HealthChanged(string heroId, int health)
    {
        // Healing may raise health in many small steps. Only the step that reaches the hero's
        // maximum makes a new request.
        if (health == healthProvider.GetHeroMaxHealth(heroId))
            CheckNotificationEvent();
    }
}

/// <summary>Reminds the player when the quest board is full again.</summary>
public sealed class QuestsReadyNotification : EventNotification
{
    public const string notificationId = "quests";

    private readonly IReadOnlyList<IQuestsManager> questsManagers;

    public QuestsReadyNotification(NotificationContent content, IClock clock, IReadOnlyList<IQuestsManager> questsManagers)
        : base(content, clock)
    {
        this.questsManagers = questsManagers;
        // The loop variable is new in each pass, so each pair of actions keeps its own manager and
        // unsubscribes from the one it subscribed to.
        foreach (IQuestsManager manager in questsManagers)
            Listen(() => manager.OnQuestChanged += Check, () => manager.OnQuestChanged -= Check);
    }

    /// <summary>
    /// The board is full when its slowest slot is, so the longest wait over all managers and slots
    /// counts. A slot without timeToUpdate counts as 0: waits of none, 120 and 300 give 300. Max
    /// throws on an empty sequence, so there must be a manager, and each manager needs at least one
    /// slot.
    /// </summary>
    public override void CheckNotificationEvent() =>
        DoProcessNotificationRequest(
            notificationId,
            questsManagers.Max(static manager =>
                Enumerable.Range(0, manager.activeQuestsTotal).Max(slot => manager.GetQuestInfo(slot).timeToUpdate?.intValue ?? 0)
            )
        );

    private void Check(IQuestsManager manager, int slot) => CheckNotificationEvent();
}

/// <summary>Reminds the player when a building is finished. Each one under construction has a reminder of its own.</summary>
public sealed class BuildingUpgradeFinishedNotification : EventNotification
{
    private readonly ICityBuildingStructure buildingStructure;

    public BuildingUpgradeFinishedNotification(NotificationContent content, IClock clock, ICityBuildingStructure buildingStructure)
        : base(content, clock)
    {
        this.buildingStructure = buildingStructure;
        Listen(() => buildingStructure.OnBuildingUpgradeStarted += Check, () => buildingStructure.OnBuildingUpgradeStarted -= Check);
        // The end of a construction goes through the same Check, which then finds inConstruction
        // false and passes a delay of 0.
        Listen(() => buildingStructure.OnBuildingUpgradeFinished += Check, () => buildingStructure.OnBuildingUpgradeFinished -= Check);
    }

    public override void CheckNotificationEvent()
    {
        // The pattern skips names without a building as well as buildings at rest, so only
        // constructions under way get a request here.
        foreach (string name in buildingStructure.buildingsNames)
            if (buildingStructure.GetBuildingBy(name) is { inConstruction: true } building)
                Check(building);
    }

    /// <summary>
    /// The building's name is the id, which lets several constructions have reminders side by side.
    /// An end at 900 with game time 300 gives 600; a building not under construction gives 0.
    /// </summary>
    private void Check(ICityBuilding building) =>
        DoProcessNotificationRequest(building.name, building.inConstruction ? building.lastConstructionEnd - clock.gameTime : 0);
}

/// <summary>Reminds the player when the market has another free chest.</summary>
public sealed class FreeChestReadyNotification : EventNotification
{
    public const string notificationId = "free_chest";

    private readonly IChestsShopModel chestsShop;

    public FreeChestReadyNotification(NotificationContent content, IClock clock, IChestsShopModel chestsShop)
        : base(content, clock)
    {
        this.chestsShop = chestsShop;
        // Opening the free chest starts the next wait, so the delay is read again then.
        Listen(() => chestsShop.OnFreeChestOpened += CheckNotificationEvent, () => chestsShop.OnFreeChestOpened -= CheckNotificationEvent);
    }

    public override void CheckNotificationEvent() => DoProcessNotificationRequest(notificationId, chestsShop.timeToFreeChestUnlock);

    /// <summary>
    /// Tests the live countdown and not the seconds passed in, so a chest opened meanwhile makes
    /// this false as soon as a new wait runs.
    /// </summary>
    protected override bool HoldsAfter(int seconds) => chestsShop.timeToFreeChestUnlock < 1;
}

/// <summary>Reminds the player when another chest can be had for a film.</summary>
public sealed class AdsChestReadyNotification : EventNotification
{
    public const string notificationId = "ads_chest";

    private readonly IChestsShopModel chestsShop;

    public AdsChestReadyNotification(NotificationContent content, IClock clock, IChestsShopModel chestsShop)
        : base(content, clock)
    {
        this.chestsShop = chestsShop;
        Listen(() => chestsShop.OnAdsChestOpened += CheckNotificationEvent, () => chestsShop.OnAdsChestOpened -= CheckNotificationEvent);
        // This event carries a chest id that the delay does not depend on. Check drops it, and any
        // unlocked chest leads to a new reading of the countdown.
        Listen(() => chestsShop.OnChestUnlocked += Check, () => chestsShop.OnChestUnlocked -= Check);
    }

    public override void CheckNotificationEvent() => DoProcessNotificationRequest(notificationId, chestsShop.timeToAdsChestUnlock);

    protected override bool HoldsAfter(int seconds) => chestsShop.timeToAdsChestUnlock < 1;

    private void Check(string chestId) => CheckNotificationEvent();
}

/// <summary>Reminds the player of the weekly free entry to the tower.</summary>
public sealed class FreeTowerEntranceUnlockedNotification : EventNotification
{
    public const string notificationId = "free_tower";

    private readonly ITowerFreeEntrance freeEntrance;

    public FreeTowerEntranceUnlockedNotification(NotificationContent content, IClock clock, ITowerFreeEntrance freeEntrance)
        : base(content, clock)
    {
        this.freeEntrance = freeEntrance;
        Listen(() => freeEntrance.OnUnlocked += CheckNotificationEvent, () => freeEntrance.OnUnlocked -= CheckNotificationEvent);
        // Closing is when a new wait begins. Both events share one handler, which looks at the
        // state itself and not at which event came.
        Listen(() => freeEntrance.OnClosed += CheckNotificationEvent, () => freeEntrance.OnClosed -= CheckNotificationEvent);
    }

    public override void CheckNotificationEvent()
    {
        // While the entrance is open there is nothing to wait for. Otherwise the absolute unlock
        // time becomes a delay: 8000 at game time 7000 gives 1000.
        if (!freeEntrance.unlocked)
            DoProcessNotificationRequest(notificationId, freeEntrance.nextUnlockTime - clock.gameTime);
    }

    protected override bool HoldsAfter(int seconds) => freeEntrance.unlocked;
}

/// <summary>Reminds the player when double experience becomes available.</summary>
public sealed class X2ExpAvailableNotification : EventNotification
{
    public const string notificationId = "x2exp_open";

    private readonly IX2ExpAnnouncementTimeProvider timeProvider;

    public X2ExpAvailableNotification(NotificationContent content, IClock clock, IX2ExpAnnouncementTimeProvider timeProvider)
        : base(content, clock)
    {
        this.timeProvider = timeProvider;
        Listen(() => timeProvider.OnModeChanged += CheckNotificationEvent, () => timeProvider.OnModeChanged -= CheckNotificationEvent);
    }

    /// <summary>
    /// The provider already returns an interval, so no clock time is taken off. Each change of mode
    /// has it calculated again.
    /// </summary>
    public override void CheckNotificationEvent() =>
        DoProcessNotificationRequest(notificationId, timeProvider.CalcAvailableNotificationTimeInterval());

    protected override bool HoldsAfter(int seconds) => timeProvider.isAvailable;
}
