/*
 * Counts watched films in the storage, for a day of 86400 seconds and for a period of
 * config.periodLength days. Reads of the counters don't change the storage: once the day or period
 * is over they give 0, while the old numbers stay stored. The Add methods go through Count, which
 * moves the start times on and resets what has run out before it counts the film.
 */
using Viruzurive.Player.Ads;

namespace Viruzurive.PlayerView.Ads;

/// <summary>Counts watched films. Days and periods begin with the player's first start, not at midnight.</summary>
public interface IAdsWatchedController
{
    int rewardsAdsWatchedToday { get; }
    int doubleRewardsAdsWatchedToday { get; }
    int telescopeAdsWatchedToday { get; }
    int achievementAdsWatchedToday { get; }
    int rewardsAdsWatchedPerPeriod { get; }
    void AddDoubleRewardsAdWatch();
    void AddTelescopeAdWatch();
    void AddAchievementAdWatch();
}

public sealed class AdsWatchedController : IAdsWatchedController
{
    public const int DAY = 86400;

    private readonly IClock clock;
    private readonly IAdsStorage storage;
    private readonly IAdsConfig config;

    public AdsWatchedController(IClock clock, IAdsStorage storage, IAdsConfig config)
    {
        (this.clock, this.storage, this.config) = (clock, storage, config);
        // Zero means that no start was stored yet.
        if (storage.dayStartTime == 0)
            storage.dayStartTime = clock.gameTime;
        if (storage.periodStartTime == 0)
            storage.periodStartTime = clock.gameTime;
    }

    public int rewardsAdsWatchedToday => Today(storage.rewardsAdsWatchedToday);
    public int doubleRewardsAdsWatchedToday => Today(storage.doubleRewardAdsWatchedToday);
    public int telescopeAdsWatchedToday => Today(storage.telescopeAdsWatchedToday);
    public int achievementAdsWatchedToday => Today(storage.achievementAdsWatchedToday);
    public int rewardsAdsWatchedPerPeriod =>
        clock.gameTime - storage.periodStartTime < PeriodSeconds ? storage.rewardsAdsWatchedPerPeriod : 0;

    /// <summary>
    /// Worked out at each use, so a changed periodLength also applies to the period already
    /// running.
    /// </summary>
    private int PeriodSeconds => config.periodLength * DAY;

    public void AddDoubleRewardsAdWatch()
    {
        // Count must come first: on a new day it sets this counter to 0, and a film added earlier
        // would be lost.
        Count();
        storage.doubleRewardAdsWatchedToday++;
    }

    public void AddTelescopeAdWatch()
    {
        Count();
        storage.telescopeAdsWatchedToday++;
    }

    public void AddAchievementAdWatch()
    {
        Count();
        storage.achievementAdsWatchedToday++;
    }

    private int Today(int stored) => clock.gameTime - storage.dayStartTime < DAY ? stored : 0;

    private void Count()
    {
        if (clock.gameTime - storage.dayStartTime is >= DAY and int gone)
        {
            // Moves by whole days, so the hour at which days begin stays the same: after 200000 s
            // the quotient is 2, and the start moves by 172800.
            storage.dayStartTime += gone / DAY * DAY;
            storage.rewardsAdsWatchedToday =
                storage.doubleRewardAdsWatchedToday =
                storage.telescopeAdsWatchedToday =
                storage.achievementAdsWatchedToday =
                    0;
        }
        storage.rewardsAdsWatchedToday++;

        int elapsed = clock.gameTime - storage.periodStartTime;
        if (elapsed < PeriodSeconds)
        {
            storage.rewardsAdsWatchedPerPeriod++;
            return;
        }
        // Whole periods again, but a period of zero length can't be divided by, so it restarts
        // now.
        storage.periodStartTime = PeriodSeconds > 0 ? storage.periodStartTime + elapsed / PeriodSeconds * PeriodSeconds : clock.gameTime;
        // Starts at 1 because the film being counted is the first of the new period.
        storage.rewardsAdsWatchedPerPeriod = 1;
    }
}
