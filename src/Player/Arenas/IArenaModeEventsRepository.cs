namespace Viruzurive.Player.Arenas;

public interface IArenaModeEventsRepository
{
    IEnumerable<IArenaEventAccessProvider> AllEvents { get; }

    /// <summary>Each decides when something in the arena asks for attention.</summary>
    IEnumerable<IArenaModeNotificationRegulator> NotificationRegulators { get; }
    IEnumerable<IArenaModeAccessUnlocker> AccessUnlockers { get; }
}

public interface IArenaModeNotificationRegulator
{
    event Action OnNotificationStatusUpdated;

    void Activate();
    bool IsSwitchedOn { get; }
}

public interface IArenaModeAccessUnlocker
{
    event Action OnArenaUnlocked;

    bool isUnlocked { get; }
    void UnlockAccess();
}
