namespace Viruzurive.PlayerView.Ads;

/// <summary>Percents, and what each vain try adds to them.</summary>
public interface IAdsChancesConfig
{
    int doubleRewardAdsChance { get; }
    int doubleRewardAdsChanceImprovement { get; }
    int doubleExperienceAdsChance { get; }
    int doubleExperienceAdsChanceImprovement { get; }
    int telescopeAdsChance { get; }
    int telescopeAdsChanceImprovement { get; }
}
