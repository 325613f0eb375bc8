namespace Viruzurive.PlayerView.Ads;

/// <summary>How many films of which kind, and the seconds between them.</summary>
public interface IAdsFrequencyConfig
{
    int maxRewardsAdsPerDay { get; }
    int maxRewardsAdsPerPeriod { get; }
    int maxDoubleRewardAdsPerDay { get; }
    int doubleRewardAdsPause { get; }
    int maxTelescopeAdsPerDay { get; }
    int telescopeAdsPause { get; }
    int maxAchievementAdsPerDay { get; }
    int achievementAdsPause { get; }
}
