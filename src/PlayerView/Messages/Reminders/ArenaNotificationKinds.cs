/*
 * Turns the time left until an arena event or a gladiator's cooldown ends into reminders. The
 * constructors tie CheckNotificationEvent to the models' events, so a change recalculates the
 * seconds and passes them to DoProcessNotificationRequest, which schedules from 1 upwards and
 * cancels below. The gladiator classes share this path and differ in their id and in the cooldown
 * they read.
 */
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Gladiators;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>Reminds the player when an event of the arena opens.</summary>
public sealed class ArenaModeAvailableNotification : EventNotification
{
    private readonly IArenaEventAccessProvider arenaEvent;

    public ArenaModeAvailableNotification(NotificationContent content, IClock clock, IArenaEventAccessProvider arenaEvent)
        : base(content, clock)
    {
        this.arenaEvent = arenaEvent;
        Listen(() => arenaEvent.OnArenaUnlocked += CheckNotificationEvent, () => arenaEvent.OnArenaUnlocked -= CheckNotificationEvent);
        Listen(
            () => arenaEvent.OnUnlockLevelReached += CheckNotificationEvent,
            () => arenaEvent.OnUnlockLevelReached -= CheckNotificationEvent
        );
        Listen(() => arenaEvent.OnAccessOpened += CheckNotificationEvent, () => arenaEvent.OnAccessOpened -= CheckNotificationEvent);
    }

    /// <summary>
    /// The id comes from the event, so reminders for events with different ids don't replace each
    /// other.
    /// </summary>
    public override void CheckNotificationEvent() => DoProcessNotificationRequest(arenaEvent.id, arenaEvent.timeToNextAccessOpenning);

    /// <summary>
    /// Looks at the present state and ignores the seconds. Without a closest event the pattern is
    /// false, and the reminder counts as outdated.
    /// </summary>
    protected override bool HoldsAfter(int seconds) => arenaEvent.closestEvent is { isAccessOpened: true };
}

/// <summary>Reminds the player of the gladiators: a free stake is available, or they have rested.</summary>
public abstract class GladiatorNotification : EventNotification
{
    private readonly string id;
    private readonly IArenaModeAccessUnlocker unlocker;

    protected GladiatorNotification(
        string id,
        NotificationContent content,
        IClock clock,
        IGladiatorModel model,
        IArenaModeAccessUnlocker unlocker
    )
        : base(content, clock)
    {
        (this.id, this.unlocker, this.model) = (id, unlocker, model);
        Listen(() => unlocker.OnArenaUnlocked += CheckNotificationEvent, () => unlocker.OnArenaUnlocked -= CheckNotificationEvent);
        Listen(
            () => model.OnGladiatorCooldownChanged += CheckNotificationEvent,
            () => model.OnGladiatorCooldownChanged -= CheckNotificationEvent
        );
    }

    protected IGladiatorModel model { get; }
    /// <summary>
    /// Read afresh for scheduling and again for HoldsAfter, so an implementation must return the
    /// current value, in seconds.
    /// </summary>
    protected abstract int timeLeft { get; }

    /// <summary>
    /// A locked arena gives 0, which cancels the reminder. Once unlocked, 90 seconds left schedule
    /// it 90 seconds ahead.
    /// </summary>
    public override void CheckNotificationEvent() => DoProcessNotificationRequest(id, unlocker.isUnlocked ? timeLeft : 0);

    /// <summary>
    /// If a new cooldown has begun before a late delivery, say with 300 seconds left, the reminder
    /// is outdated.
    /// </summary>
    protected override bool HoldsAfter(int seconds) => timeLeft < 1;
}

public sealed class GladiatorAvailableNotification(
    NotificationContent content,
    IClock clock,
    IGladiatorModel model,
    IArenaModeAccessUnlocker unlocker
) : GladiatorNotification(notificationId, content, clock, model, unlocker)
{
    /// <summary>
    /// Serves both as the key of the text in the config and as the source of the numeric id.
    /// </summary>
    public const string notificationId = "gladiator_open";

    protected override int timeLeft => model.GetFreeCooldownTimeLeft();
}

public sealed class GladiatorReadyNotification(
    NotificationContent content,
    IClock clock,
    IGladiatorModel model,
    IArenaModeAccessUnlocker unlocker
) : GladiatorNotification(notificationId, content, clock, model, unlocker)
{
    public const string notificationId = "gladiator_ready";

    protected override int timeLeft => model.GetCooldownTimeLeft();
}
