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

/// <summary>The chances of films in percent, and how much each failed draw adds to them.</summary>
public interface IAdsChancesConfig
{
    int doubleRewardAdsChance { get; }
    int doubleRewardAdsChanceImprovement { get; }
    int doubleExperienceAdsChance { get; }
    int doubleExperienceAdsChanceImprovement { get; }
    int telescopeAdsChance { get; }
    int telescopeAdsChanceImprovement { get; }
}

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
