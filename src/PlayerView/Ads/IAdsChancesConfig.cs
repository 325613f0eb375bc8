namespace Viruzurive.PlayerView.Ads;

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
