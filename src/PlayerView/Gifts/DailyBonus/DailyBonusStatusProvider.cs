using Viruzurive.Player.Gifts;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

/// <summary>
/// Tells which gift is due. A bonus day ends at eight in the evening, local time; a player who misses a whole day starts again from the first.
/// </summary>
public abstract class DailyBonusStatusProvider(IDailyBonusStorage storage, ITutorialStorage tutorialStorage, IDailyBonusConfig config)
    : IDailyBonusStatusProvider
{
    private const int ResetHour = 20;
    private const long Never = -1;

    private bool isAlreadyChecked;

    public event Action? OnDailyBonusTaken;
    public event Action? OnDailyBonusReseted;

    /// <summary>The current time, in seconds since 1970 UTC.</summary>
    protected abstract long now { get; }

    /// <summary>The player's offset from UTC, in seconds.</summary>
    protected abstract long zone { get; }

    public void ResetCheck()
    {
        isAlreadyChecked = false;
        OnDailyBonusReseted?.Invoke();
    }

    public bool IsBonusReady()
    {
        if (isAlreadyChecked)
            return false;
        isAlreadyChecked = true;
        return tutorialStorage.mainTutorialCompleted && (storage.lastTakeTime == Never || HasEnded(GetEndOfLastDay()));
    }

    public bool IsBonusScheduled() => storage.lastTakeTime != Never && !HasEnded(GetEndOfLastDay());

    public int GetCurrentDayIndex()
    {
        if (storage.lastTakeTime != Never && HasEnded(GetEndOfLastDay().AddHours(IDailyBonusStatusProvider.HoursToTake)))
            return 0;
        int last = storage.lastDayNumber;
        return last < config.totalDays - 1 ? last + 1 : last;
    }

    public DateTimeOffset GetEndOfLastDay()
    {
        DateTimeOffset taken = DateTimeOffset.FromUnixTimeSeconds(storage.lastTakeTime + zone);
        if (taken.Hour >= ResetHour)
            taken = taken.AddDays(1);
        return new DateTimeOffset(taken.Date, TimeSpan.Zero).AddHours(ResetHour).AddSeconds(-zone);
    }

    public void Save(int dayIndex)
    {
        storage.lastDayNumber = dayIndex;
        storage.lastTakeTime = now;
        OnDailyBonusTaken?.Invoke();
    }

    private bool HasEnded(DateTimeOffset day) => now >= day.ToUnixTimeSeconds();
}

/// <summary>Finds the gift that is due by the game's clock.</summary>
public sealed class ServerTimeDailyBonusStatusProvider(
    IDailyBonusStorage dailyBonusStorage,
    ISystemInfoStorage systemInfoStorage,
    ITutorialStorage tutorialStorage,
    IClock clock,
    IDailyBonusConfig config
) : DailyBonusStatusProvider(dailyBonusStorage, tutorialStorage, config)
{
    protected override long now => clock.gameTime;
    protected override long zone => systemInfoStorage.timezoneOffset;
}

/// <summary>Finds the gift that is due by the device's clock, for a game that has no clock of its own.</summary>
public sealed class LocalTimeDailyBonusStatusProvider(
    IDailyBonusStorage storage,
    ITutorialStorage tutorialStorage,
    TimeProvider deviceTime,
    IDailyBonusConfig config
) : DailyBonusStatusProvider(storage, tutorialStorage, config)
{
    protected override long now => deviceTime.GetUtcNow().ToUnixTimeSeconds();
    protected override long zone => (long)deviceTime.GetLocalNow().Offset.TotalSeconds;
}
