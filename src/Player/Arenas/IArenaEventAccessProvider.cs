using Viruzurive.Player.City;

namespace Viruzurive.Player.Arenas;

/// <summary>Opens a part of the arena when the arena is built.</summary>
public interface IArenaModeAccessUnlocker
{
    event Action OnArenaUnlocked;

    bool isUnlocked { get; }
    void UnlockAccess();
}

/// <summary>Knows when an event opens, again and again.</summary>
public interface IArenaEventAccessProvider : IArenaModeAccessUnlocker
{
    /// <summary>Raised when the town has grown large enough for the event.</summary>
    event Action OnUnlockLevelReached;
    event Action OnAccessOpened;
    event Action OnAccessClosed;

    /// <summary>Raised when a run is over and its reward has been given.</summary>
    event Action OnEventEnded;

    string id { get; }
    string notificationId { get; }
    ArenaMode mode { get; }

    /// <summary>The seconds until the event opens, or opens again; -1 while the player can't enter anyway.</summary>
    int timeToNextAccessOpenning { get; }

    /// <summary>The best wave reached; -1 when the event was never played to an end.</summary>
    int maxWave { get; }

    /// <summary>The event's current opening, or the next one; null while there is no arena.</summary>
    IArenaModeEvent? closestEvent { get; }

    /// <summary>Forgets the run. Its reward has been given already.</summary>
    void CloseEvent();
}

public sealed class ArenaModeAccessProvider(
    IClock clock,
    ICityLevelProvider cityLevelProvider,
    IArenaModeStorage storage,
    IArenaModeEventStarter modeStarter,
    ArenaMode mode,
    IArenaModeEventConfig config,
    int hoursBeforeEndToChangeTimer
) : ObjectUnderProfiler, IArenaEventAccessProvider, IReleasable
{
    private ArenaModeEvent? opening;

    public event Action? OnUnlockLevelReached;
    public event Action? OnArenaUnlocked;
    public event Action? OnEventEnded;
    public event Action? OnAccessOpened;
    public event Action? OnAccessClosed;

    public string id => config.id;
    public string notificationId => config.notificationId;
    public ArenaMode mode { get; } = mode;
    public IArenaModeEvent? closestEvent => opening;
    public bool isUnlocked => opening is not null;
    public int maxWave => storage.GetBestWave(id);
    public int timeToNextAccessOpenning =>
        opening is not { isUnlocked: true }
            ? -1
            : (opening.isAccessOpened ? opening.endTime + config.repeatTime : opening.startTime) - clock.gameTime;

    public void UnlockAccess()
    {
        if (opening is null)
            CountClosestEvent();
        OnArenaUnlocked?.Invoke();
    }

    public void CloseEvent()
    {
        storage.RemoveSaves(id);
        OnEventEnded?.Invoke();
    }

    public void Release() => opening?.Release();

    /// <summary>When the current or next opening begins. Before the first one has ended that is always the first.</summary>
    private int FindStart(int time)
    {
        int length = config.endAccess - config.startAccess,
            period = length + config.repeatTime;
        return time <= config.endAccess ? config.startAccess : config.startAccess + ((time - config.endAccess) / period + 1) * period;
    }

    /// <summary>Waits for the opening after the current one, or for the first.</summary>
    private void CountClosestEvent()
    {
        int now = clock.gameTime,
            length = config.endAccess - config.startAccess;
        // After a long absence several openings may have passed, so the current one is looked for.
        int start = opening?.endTime + config.repeatTime is { } next && now < next + length ? next : FindStart(now),
            end = start + length;
        opening = new(
            clock,
            cityLevelProvider,
            storage,
            modeStarter,
            id,
            mode,
            start,
            end,
            end - hoursBeforeEndToChangeTimer * ArenaModeEvent.SECONDS_IN_HOUR,
            config.unlockLevel
        );
        opening.OnAccessOpened += _ => OnAccessOpened?.Invoke();
        opening.OnUnlocked += _ => OnUnlockLevelReached?.Invoke();
        opening.OnAccessClosed += OnClosestEventChanged;
    }

    private void OnClosestEventChanged(IArenaModeEvent closed)
    {
        if (closed.isStarted)
            storage.SetJustFinished(id, true); // nobody goes on with that run
        CountClosestEvent();
        OnAccessClosed?.Invoke();
    }
}
