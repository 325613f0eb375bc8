/*
 * Tells whether an arena event should draw the player's attention, and signals when that answer
 * may have changed. The regulator stores no answer: the events of the provider and the starter
 * lead to one handler that passes the signal on, and IsSwitchedOn is worked out anew at each read.
 */
namespace Viruzurive.Player.Arenas;

/// <summary>Decides when something in the arena asks for attention.</summary>
public interface IArenaModeNotificationRegulator
{
    event Action OnNotificationStatusUpdated;

    /// <summary>Starts watching. To be called once the arena is built.</summary>
    void Activate();
    bool IsSwitchedOn { get; }
}

/// <summary>An event that can be entered for free, or waits for the player to go on.</summary>
public sealed class ArenaFreeEntranceOrStartedNotificationRegulator : ListeningObject, IArenaModeNotificationRegulator
{
    private readonly IArenaEventAccessProvider provider;
    private bool isColliseumActivated;

    public ArenaFreeEntranceOrStartedNotificationRegulator(
        IArenaEventAccessProvider arenaEventAccessProvider,
        IArenaModeEventStarter arenaModeEventStarter,
        bool isColliseumActivated
    )
    {
        (provider, this.isColliseumActivated) = (arenaEventAccessProvider, isColliseumActivated);
        // Both delegates name the same method, so that the second removes exactly what the first
        // has added.
        Listen(() => provider.OnAccessOpened += NotificationStatusUpdated, () => provider.OnAccessOpened -= NotificationStatusUpdated);
        Listen(() => provider.OnAccessClosed += NotificationStatusUpdated, () => provider.OnAccessClosed -= NotificationStatusUpdated);
        Listen(() => provider.OnEventEnded += NotificationStatusUpdated, () => provider.OnEventEnded -= NotificationStatusUpdated);
        Listen(
            () => provider.OnUnlockLevelReached += NotificationStatusUpdated,
            () => provider.OnUnlockLevelReached -= NotificationStatusUpdated
        );
        Listen(
            () => arenaModeEventStarter.OnArenaModeEventStarted += NotificationStatusUpdated,
            () => arenaModeEventStarter.OnArenaModeEventStarted -= NotificationStatusUpdated
        );
    }

    public event Action? OnNotificationStatusUpdated;

    /// <summary>
    /// With no closest event the pattern fails and the answer is false. Once the free entrance is
    /// used up, an open and unlocked event still counts while its run is under way.
    /// </summary>
    public bool IsSwitchedOn =>
        isColliseumActivated
        && provider.closestEvent is { isAccessOpened: true, isUnlocked: true } opening
        && (opening.hasFreeEntrance || opening.isStarted);

    public void Activate()
    {
        // Set before the signal: a listener that reads IsSwitchedOn in response would otherwise
        // still get false.
        isColliseumActivated = true;
        NotificationStatusUpdated();
    }

    private void NotificationStatusUpdated() => OnNotificationStatusUpdated?.Invoke();
}
