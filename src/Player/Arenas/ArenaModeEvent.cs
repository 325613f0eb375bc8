/*
 * Follows one opening of an arena event from before its start to its close. The clock drives it:
 * each new second may open or close the access and otherwise moves the timer, while the growth of
 * the city may unlock it. Opening and unlocking are independent of each other, and GetStatus joins
 * them with the question whether a run is saved. What concerns runs is read from the storage at
 * each call and not kept here. After closing, the object stops listening and doesn't open again.
 */
using Viruzurive.Player.City;

namespace Viruzurive.Player.Arenas;

/// <summary>One opening of an event. The next opening is another object.</summary>
public interface IArenaModeEvent
{
    event Action<IArenaModeEvent> OnUnlocked;
    event Action<IArenaModeEvent> OnAccessOpened;
    event Action<IArenaModeEvent> OnAccessClosed;

    /// <summary>Raised once a second, with the number of seconds that a clock beside the event shows.</summary>
    event Action<IArenaModeEvent, int> OnTimerChanged;

    int startTime { get; }
    int changeTimerTime { get; }
    int endTime { get; }
    string id { get; }
    ArenaMode mode { get; }

    /// <summary>Whether the next run is free, as the first run in each opening is.</summary>
    bool hasFreeEntrance { get; }

    /// <summary>Whether the player has left between two waves and has just come back.</summary>
    bool justSaved { get; set; }

    /// <summary>How many waves of the run under way are won.</summary>
    int currentWave { get; }
    bool isUnlocked { get; }
    bool isAccessOpened { get; }
    bool isStarted { get; }
    int unlockLevel { get; }

    ArenaEventStatus GetStatus();
    int GetTimerTime();

    /// <param name="OnEventLaunched">The player is on his way into battle.</param>
    void Start(Action? OnEventLaunched);
    bool IsAccessOpenningInInterval(int timeInterval);
}

public sealed class ArenaModeEvent : ListeningObject, IArenaModeEvent
{
    public const int SECONDS_IN_HOUR = 3600;

    private readonly IClock clock;
    private readonly ICityLevelProvider cityLevelProvider;
    private readonly IArenaModeStorage storage;
    private readonly IArenaModeEventStarter modeStarter;
    private SecondHand hand;

    public ArenaModeEvent(
        IClock clock,
        ICityLevelProvider cityLevelProvider,
        IArenaModeStorage storage,
        IArenaModeEventStarter modeStarter,
        string id,
        ArenaMode mode,
        int startTime,
        int endTime,
        int changeTimerTime,
        int unlockLevel
    )
    {
        (this.clock, this.cityLevelProvider, this.storage, this.modeStarter) = (clock, cityLevelProvider, storage, modeStarter);
        this.id = id;
        this.mode = mode;
        this.startTime = startTime;
        this.endTime = endTime;
        this.changeTimerTime = changeTimerTime;
        this.unlockLevel = unlockLevel;
        // An event that is open or unlocked already when it is built raises no OnAccessOpened or
        // OnUnlocked for that, so a new listener has to read the properties first.
        isAccessOpened = clock.gameTime >= startTime;
        isUnlocked = cityLevelProvider.currentCityLevel >= unlockLevel;
        if (!isUnlocked)
            Listen(
                () => cityLevelProvider.OnCityLevelChanged += TryUnlockEvent,
                () => cityLevelProvider.OnCityLevelChanged -= TryUnlockEvent
            );
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    public event Action<IArenaModeEvent>? OnUnlocked;
    public event Action<IArenaModeEvent>? OnAccessOpened;
    public event Action<IArenaModeEvent>? OnAccessClosed;
    public event Action<IArenaModeEvent, int>? OnTimerChanged;

    public int startTime { get; }
    public int changeTimerTime { get; }
    public int endTime { get; }
    public string id { get; }
    public ArenaMode mode { get; }
    public int unlockLevel { get; }
    public bool isAccessOpened { get; private set; }
    public bool isUnlocked { get; private set; }
    public bool isStarted => storage.GetHasSaves(id);
    /// <summary>
    /// With a startTime of 1000, a last game at 900 belongs to an earlier opening and the entrance
    /// is free; a last game at 1000 or later has used it up.
    /// </summary>
    public bool hasFreeEntrance => storage.GetLastGameTime(id) < startTime;
    public bool justSaved
    {
        get => storage.GetJustSaved(id);
        set => storage.SetJustSaved(id, value);
    }
    /// <summary>
    /// The storage gives -1 without a run; here that becomes 0, as it does while the event is
    /// closed.
    /// </summary>
    public int currentWave => isAccessOpened && isStarted ? storage.GetCurrentWave(id) : 0;

    // During the last hour nobody can begin a new run; runs under way may continue.
    private int lastEntranceTime => endTime - SECONDS_IN_HOUR;

    /// <summary>
    /// The order counts: a town that is too small hides everything else, and a saved run shows only
    /// while the access is open.
    /// </summary>
    public ArenaEventStatus GetStatus() =>
        !isUnlocked ? ArenaEventStatus.Locked
        : !isAccessOpened ? ArenaEventStatus.Closed
        : isStarted ? ArenaEventStatus.Started
        : ArenaEventStatus.Opened;

    public int GetTimerTime() => GetTimerTime(clock.gameTime);

    public void Start(Action? OnEventLaunched) => modeStarter.StartRegimeTry(this, OnEventLaunched);

    /// <summary>
    /// Stays true once startTime has passed, so it doesn't tell a coming opening from one that has
    /// begun.
    /// </summary>
    public bool IsAccessOpenningInInterval(int timeInterval) => clock.gameTime + timeInterval >= startTime;

    /// <summary>
    /// Counts to the start, then to the end, but between changeTimerTime and the last entrance to
    /// that entrance. With start 10000, change 20000 and end 30000 the last entrance is 26400: time
    /// 9000 gives 1000, 15000 gives 15000, 20000 gives 6400, and 26400 gives 3600.
    /// </summary>
    private int GetTimerTime(int time) =>
        !isAccessOpened ? startTime - time
        : changeTimerTime <= time && time < lastEntranceTime ? lastEntranceTime - time
        : endTime - time;

    private void GameTimeChanged(int gameTime)
    {
        if (!hand.MovesTo(gameTime))
            return;
        // Without a run the event closes an hour before endTime, with one at endTime. The run is
        // looked up at each second, so if it ends within the last hour, the event closes at the
        // next one.
        if (isAccessOpened && gameTime >= (isStarted ? endTime : lastEntranceTime))
        {
            isAccessOpened = false;
            // Ends the listening to the city as well, so an event that closes while locked is
            // never unlocked. The timer isn't raised any more in this second.
            StopListening();
            OnAccessClosed?.Invoke(this);
            return;
        }
        if (!isAccessOpened && gameTime >= startTime)
        {
            // Set before the event is raised, so that listeners who ask for the status or the
            // timer get the new state.
            isAccessOpened = true;
            OnAccessOpened?.Invoke(this);
        }
        OnTimerChanged?.Invoke(this, GetTimerTime(gameTime));
    }

    private void TryUnlockEvent(int cityLevel)
    {
        // The listener stays after the unlocking, so this guard keeps later levels from raising
        // OnUnlocked again.
        if (isUnlocked || cityLevel < unlockLevel)
            return;
        isUnlocked = true;
        OnUnlocked?.Invoke(this);
    }
}
