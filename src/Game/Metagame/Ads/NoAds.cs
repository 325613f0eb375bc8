/*
 * Fills the ad services with one object that offers nothing, so that callers find a provider and
 * need no case of their own for missing ads. Register puts it into the common data.
 */
namespace Viruzurive.Game.Metagame.Ads;

/// <summary>Answers as long as there are no films: none is ever ready.</summary>
public sealed class NoAds : IAdsProvider, IAdsController
{
    /// <summary>
    /// Empty accessors: handlers are dropped, as nothing in this class raises the event.
    /// </summary>
    public event Action OnAdRewarded { add { } remove { } }
    public event Action OnAdClosed { add { } remove { } }

    public bool rewardsAdsAvailable => false;

    public static void Register(IGameServicesProvider services)
    {
        NoAds none = new();
        // One instance can serve all four names because it holds no state.
        foreach (string name in (string[])["", SubsystemIdentity.DOUBLE_ADS_CONTROLLER, SubsystemIdentity.TELESCOPE_ADS_CONTROLLER, SubsystemIdentity.ACHIEVEMENT_ADS_CONTROLLER])
            services.Register(none, name, GameData.Common);
    }

    public bool IsReady(Placement placement) => false;
    public bool IsRewardAdLoaded(Placement placement) => false;
    /// <summary>
    /// Calls back at once with false, so whoever waits for the end of a film isn't left waiting.
    /// </summary>
    public void ShowRewardedAd(Placement placement, Action<bool>? finishedCallback) => finishedCallback?.Invoke(false);

    public void ShowReadyAds(Placement placement)
    {
    }

    public void RequestNewAds()
    {
    }
}
