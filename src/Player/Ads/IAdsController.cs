namespace Viruzurive.Player.Ads;

/// <summary>Offers films of one kind, as often as the player may watch them.</summary>
public interface IAdsController
{
    /// <summary>Neither a pause nor a limit stands against another one.</summary>
    bool rewardsAdsAvailable { get; }
    bool IsRewardAdLoaded(Placement placement);

    /// <param name="finishedCallback">Called once, with whether it was watched to its end; with false also when there is none after all.</param>
    void ShowRewardedAd(Placement placement, Action<bool>? finishedCallback);
}
