using Viruzurive.Player.Arenas;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>An event of the arena opens.</summary>
public sealed class ArenaModeAvailableNotification : EventNotification
{
    private readonly IArenaEventAccessProvider arenaEvent;

    public ArenaModeAvailableNotification(NotificationContent content, IClock clock, IArenaEventAccessProvider arenaEvent) : base(content, clock)
    {
        this.arenaEvent = arenaEvent;
        Listen(() => arenaEvent.OnArenaUnlocked += CheckNotificationEvent, () => arenaEvent.OnArenaUnlocked -= CheckNotificationEvent);
        Listen(() => arenaEvent.OnUnlockLevelReached += CheckNotificationEvent, () => arenaEvent.OnUnlockLevelReached -= CheckNotificationEvent);
        Listen(() => arenaEvent.OnAccessOpened += CheckNotificationEvent, () => arenaEvent.OnAccessOpened -= CheckNotificationEvent);
    }

    public override void CheckNotificationEvent() => Remind(arenaEvent.id, arenaEvent.timeToNextAccessOpenning);
}
