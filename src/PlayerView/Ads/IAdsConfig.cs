namespace Viruzurive.PlayerView.Ads;

/// <summary>When and how often the player is offered a film for a reward.</summary>
public interface IAdsConfig : IConfig
{
    int adsUnlockCityLevel { get; }
    int bannerUnlockCityLevel { get; }

    /// <summary>Days after which the counting begins anew.</summary>
    int periodLength { get; }
    IAdsFrequencyConfig GetFrequencyConfigFor(int adsPointsAmount);
    IAdsChancesConfig GetChancesConfigFor(int adsPointsAmount);
}
