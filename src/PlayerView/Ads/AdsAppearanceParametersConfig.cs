namespace Viruzurive.PlayerView.Ads;

/// <summary>The limits and chances for players with at least this many ad points. Values that aren't set are 0.</summary>
public sealed record AdsAppearanceParametersConfig : IAdsFrequencyConfig, IAdsChancesConfig
{
    public int minAdsPointsAmount { get; init; }
    public int maxRewardsAdsPerDay { get; init; }
    public int maxRewardsAdsPerPeriod { get; init; }
    public int maxDoubleRewardAdsPerDay { get; init; }
    public int doubleRewardAdsPause { get; init; }
    public int doubleRewardAdsChance { get; init; }
    public int doubleRewardAdsChanceImprovement { get; init; }
    public int doubleExperienceAdsChance { get; init; }
    public int doubleExperienceAdsChanceImprovement { get; init; }
    public int maxTelescopeAdsPerDay { get; init; }
    public int telescopeAdsPause { get; init; }
    public int telescopeAdsChance { get; init; }
    public int telescopeAdsChanceImprovement { get; init; }
    public int maxAchievementAdsPerDay { get; init; }
    public int achievementAdsPause { get; init; }
}
