namespace Viruzurive.Player.Pass;

/// <summary>Members open a chest a day, whenever they like. Days change at midnight, UTC.</summary>
public interface IGuildPassDailyChestOpenTime
{
    event Action? OnChanged;

    int secondsTillNextOpen { get; }

    /// <summary>Notes that the chest is opened now: the next one comes tomorrow.</summary>
    void Reset();
}

public sealed class GuildPassDailyChestOpenTime(IGuildPassDailyChestOpenTimeStorage storage, IClock clock)
    : ObjectUnderProfiler,
        IGuildPassDailyChestOpenTime
{
    public event Action? OnChanged;

    public int secondsTillNextOpen => DayAfter(storage.guildPassDailyChestLastOpenedTime, clock.gameTime);

    public void Reset()
    {
        storage.guildPassDailyChestLastOpenedTime = clock.gameTime;
        OnChanged?.Invoke();
    }

    /// <returns>The seconds left until the day after the given moment begins; 0 once it has begun.</returns>
    internal static int DayAfter(int moment, int now)
    {
        const int Day = 24 * 60 * 60;
        return Math.Max(0, (moment / Day + 1) * Day - now);
    }
}

public interface IGuildPassDailyRewardReceivedTime
{
    /// <summary>Whether the last reward was given on an earlier day.</summary>
    bool isRewardDue { get; }
    void UpdateRewardAppliedTime();
}

public sealed class GuildPassDailyRewardReceivedTime(IGuildPassDailyRewardReceivedTimeStorage storage, IClock clock)
    : ObjectUnderProfiler,
        IGuildPassDailyRewardReceivedTime
{
    public bool isRewardDue => GuildPassDailyChestOpenTime.DayAfter(storage.guildPassDailyRewardLastTime, clock.gameTime) == 0;

    public void UpdateRewardAppliedTime() => storage.guildPassDailyRewardLastTime = clock.gameTime;
}
