namespace Viruzurive.Player.Ads;

/// <summary>Offers films of one kind, as often as the player may watch them.</summary>
public interface IAdsController
{
    /// <summary>Whether another film may be watched now: no pause is running and the limit isn't reached.</summary>
    bool rewardsAdsAvailable { get; }
    bool IsRewardAdLoaded(Placement placement);

    /// <param name="finishedCallback">
    /// Called once, with whether the advert was watched to its end. It gets false if no advert could be shown.
    /// </param>
    void ShowRewardedAd(Placement placement, Action<bool>? finishedCallback);
}
