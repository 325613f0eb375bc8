/*
 * Declares the counters, times, chances and switches that are remembered of adverts, as plain
 * values without any rule of their own. Whoever changes a counter also has to keep the matching
 * start time up to date.
 */
namespace Viruzurive.Player.Ads;

public interface IAdsStorage
{
    int rewardsAdsWatchedToday { get; set; }
    int rewardsAdsWatchedPerPeriod { get; set; }
    int doubleRewardAdsWatchedToday { get; set; }
    int doubleRewardAdChance { get; set; }
    int doubleExperienceAdChance { get; set; }
    int telescopeAdsWatchedToday { get; set; }
    bool telescopeAdsAvailable { get; set; }
    int achievementAdsWatchedToday { get; set; }
    /// <summary>
    /// AdsStorage keeps this and telescopeAdsAvailable in memory only.
    /// </summary>
    int telescopeAdChance { get; set; }
    int dayStartTime { get; set; }
    int periodStartTime { get; set; }
    bool allAdsBlocked { get; set; }
    int adsPointsTotal { get; set; }
    int adsPointsClearTime { get; set; }
    bool battleAdsBannersAvailable { get; set; }
    bool heroesHealingAdsAvailable { get; set; }
}
