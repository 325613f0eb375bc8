/*
 * Turns the player's ad points into the limits, pauses and chances that apply now. Each provider
 * asks the config for a tier when it is built, and takes another whenever the points provider
 * announces a new total. The properties only pass on values of the stored tier and don't look at
 * the clock, so the end of a points period shows here only after something has read
 * adsPointsTotal.
 */
namespace Viruzurive.PlayerView.Ads;

/// <summary>How many films there are for this player now, and the seconds between them.</summary>
public interface IAdsFrequencyProvider
{
    int maxRewardsAdsPerDay { get; }
    int maxRewardsAdsPerPeriod { get; }
    int maxDoubleRewardAdsPerDay { get; }
    int maxTelescopeAdsPerDay { get; }
    int maxAchievementAdsPerDay { get; }
    int doubleRewardAdsPause { get; }
    int telescopeAdsPause { get; }
    int achievementAdsPause { get; }
}

public sealed class AdsFrequencyProvider : ObjectUnderProfiler, IAdsFrequencyProvider
{
    /// <summary>
    /// Replaced as a whole, so the stored limits and pauses belong to the same tier.
    /// </summary>
    private IAdsFrequencyConfig tier;

    public AdsFrequencyProvider(IAdsConfig adsConfig, IAdsPointsProvider points)
    {
        // This read may itself clear expired points and raise the event. Nothing is missed by
        // subscribing afterwards, because the value returned is already the cleared one.
        tier = adsConfig.GetFrequencyConfigFor(points.adsPointsTotal);
        // Takes the total from the event: reading adsPointsTotal here could clear the points and
        // raise the event again from within its own handler.
        points.OnPointsAmountChanged += total => tier = adsConfig.GetFrequencyConfigFor(total);
    }

    public int maxRewardsAdsPerDay => tier.maxRewardsAdsPerDay;
    public int maxRewardsAdsPerPeriod => tier.maxRewardsAdsPerPeriod;
    public int maxDoubleRewardAdsPerDay => tier.maxDoubleRewardAdsPerDay;
    public int maxTelescopeAdsPerDay => tier.maxTelescopeAdsPerDay;
    public int maxAchievementAdsPerDay => tier.maxAchievementAdsPerDay;
    public int doubleRewardAdsPause => tier.doubleRewardAdsPause;
    public int telescopeAdsPause => tier.telescopeAdsPause;
    public int achievementAdsPause => tier.achievementAdsPause;
}

/// <summary>How probable each kind of film is, in percent.</summary>
public interface IAdsChancesDataProvider
{
    int doubleRewardAdsChance { get; }
    int doubleRewardAdsChanceImprovement { get; }
    int doubleExperienceAdsChance { get; }
    int doubleExperienceAdsChanceImprovement { get; }
    int telescopeAdsChance { get; }
    int telescopeAdsChanceImprovement { get; }
}

public sealed class AdsChancesDataProvider : ObjectUnderProfiler, IAdsChancesDataProvider
{
    private IAdsChancesConfig tier;

    public AdsChancesDataProvider(IAdsConfig adsConfig, IAdsPointsProvider points)
    {
        tier = adsConfig.GetChancesConfigFor(points.adsPointsTotal);
        points.OnPointsAmountChanged += total => tier = adsConfig.GetChancesConfigFor(total);
    }

    public int doubleRewardAdsChance => tier.doubleRewardAdsChance;
    public int doubleRewardAdsChanceImprovement => tier.doubleRewardAdsChanceImprovement;
    public int doubleExperienceAdsChance => tier.doubleExperienceAdsChance;
    public int doubleExperienceAdsChanceImprovement => tier.doubleExperienceAdsChanceImprovement;
    public int telescopeAdsChance => tier.telescopeAdsChance;
    public int telescopeAdsChanceImprovement => tier.telescopeAdsChanceImprovement;
}
