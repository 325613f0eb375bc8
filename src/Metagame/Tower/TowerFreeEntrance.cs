using Viruzurive.Player.Storage;
using Viruzurive.Player.Tower;

namespace Viruzurive.Metagame.Tower;

/// <summary>
/// Makes a climb free in the evening of a certain weekday, in the player's own time. The very first climb is free in any case.
/// </summary>
public sealed class TowerFreeEntrance : ListeningObject, ITowerFreeEntrance
{
    private const int OpeningHour = 20,
        DaysOfWeek = 7;

    private readonly int weekdayNumber;
    private readonly ITowerStorage towerStorage;
    private readonly IClock clock;
    private readonly ISystemInfoStorage systemInfoStorage;

    public event Action? OnUnlocked;
    public event Action? OnClosed;

    public TowerFreeEntrance(int weekdayNumber, ITowerStorage towerStorage, IClock clock, ISystemInfoStorage systemInfoStorage)
    {
        this.weekdayNumber = weekdayNumber;
        this.towerStorage = towerStorage;
        this.clock = clock;
        this.systemInfoStorage = systemInfoStorage;
        LookForFreeMoment();
    }

    public bool unlocked => towerStorage.freeEntranceUnlocked;

    /// <summary>
    /// When the next free climb begins: on the next such weekday after the last visit, never on the day of the visit itself.
    /// </summary>
    public int nextUnlockTime
    {
        get
        {
            int zone = systemInfoStorage.timezoneOffset == int.MaxValue ? 0 : systemInfoStorage.timezoneOffset; // not measured yet
            DateTime used = DateTime.UnixEpoch.AddSeconds((long)towerStorage.freeEntranceUsedTime + zone);
            int days = weekdayNumber - (int)used.DayOfWeek;
            DateTime opening = used.Date.AddDays(days > 0 ? days : days + DaysOfWeek).AddHours(OpeningHour);
            return (int)((opening - DateTime.UnixEpoch).TotalSeconds - zone);
        }
    }

    public void Close()
    {
        towerStorage.freeEntranceUnlocked = false;
        towerStorage.freeEntranceUsedTime = clock.gameTime;
        LookForFreeMoment();
        OnClosed?.Invoke();
    }

    private void LookForFreeMoment()
    {
        StopListening();
        if (!towerStorage.firstTower && !unlocked)
            Listen(() => clock.OnGameTimeChanged += Check, () => clock.OnGameTimeChanged -= Check);
    }

    private void Check(int gameTime)
    {
        if (gameTime < nextUnlockTime)
            return;
        towerStorage.freeEntranceUnlocked = true;
        towerStorage.freeEntranceNotificationShown = false;
        StopListening();
        OnUnlocked?.Invoke();
    }
}
