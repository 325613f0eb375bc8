/*
 * Decides whether a daily bonus may be taken and which day of the row it is. It compares the game
 * clock with the end of the bonus day in which the last one was taken, and Save moves that day on.
 */
using Viruzurive.Game.Metagame.Profile.Sections;

namespace Viruzurive.Game.Metagame.Economy.DailyBonus;

/// <summary>A bonus day ends at eight in the evening, wherever the player lives. Who misses a whole one begins anew.</summary>
public sealed class ServerTimeDailyBonusStatusProvider(
    IDailyBonusStorage dailyBonusStorage, ISystemInfoStorage systemInfoStorage, ITutorialStorage tutorialStorage, IClock clock, IDailyBonusConfig config)
    : IDailyBonusStatusProvider
{
    private const int ResetHour = 20;
    /// <summary>
    /// Equals the storage's default for lastTakeTime, so the two must change together.
    /// </summary>
    private const long Never = -1;

    private bool isAlreadyChecked;

    public event Action? OnDailyBonusTaken;
    public event Action? OnDailyBonusReseted;

    public void ResetCheck()
    {
        isAlreadyChecked = false;
        OnDailyBonusReseted?.Invoke();
    }

    public bool IsBonusReady()
    {
        // Answers yes at most once per check: the first call uses the check up, even if its answer
        // is no, and later calls return false until ResetCheck.
        if (isAlreadyChecked) return false;
        isAlreadyChecked = true;
        return tutorialStorage.mainTutorialCompleted && (dailyBonusStorage.lastTakeTime == Never || HasEnded(GetEndOfLastDay()));
    }

    public bool IsBonusScheduled() => dailyBonusStorage.lastTakeTime != Never && !HasEnded(GetEndOfLastDay());

    public int GetCurrentDayIndex()
    {
        // One more day after the end means a whole bonus day was missed, so the row starts again
        // at 0.
        if (dailyBonusStorage.lastTakeTime != Never && HasEnded(GetEndOfLastDay().AddDays(1))) return 0;
        int last = dailyBonusStorage.lastDayNumber;
        // With totalDays 7, a last day of 5 gives 6, and 6 stays 6. Before the first bonus, -1
        // gives 0.
        return last < config.totalDays - 1 ? last + 1 : last;
    }

    public DateTimeOffset GetEndOfLastDay()
    {
        long offset = systemInfoStorage.timezoneOffset;
        // Adding the offset makes the UTC fields read as the player's local time; it is taken off
        // again at the end. With an offset of 10800, a bonus taken at 21:00 local ends at 20:00
        // the next day, which is 17:00 UTC.
        DateTimeOffset taken = DateTimeOffset.FromUnixTimeSeconds(dailyBonusStorage.lastTakeTime + offset);
        if (taken.Hour >= ResetHour) taken = taken.AddDays(1);
        return new DateTimeOffset(taken.Date, TimeSpan.Zero).AddHours(ResetHour).AddSeconds(-offset);
    }

    public void Save(int dayIndex)
    {
        // Both values are written before the event, so handlers already see the new state.
        dailyBonusStorage.lastDayNumber = dayIndex;
        dailyBonusStorage.lastTakeTime = clock.gameTime;
        OnDailyBonusTaken?.Invoke();
    }

    private bool HasEnded(DateTimeOffset day) => clock.gameTime >= day.ToUnixTimeSeconds();
}
