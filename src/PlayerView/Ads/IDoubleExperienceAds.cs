namespace Viruzurive.PlayerView.Ads;

public delegate void DoubleExperienceAdWatchedDelegate(bool rewarded);

/// <summary>After a battle, a film that doubles what the heroes have learned.</summary>
public interface IDoubleExperienceAds
{
    /// <summary>Every read may draw anew, so read it once for each offer.</summary>
    bool ready { get; }

    /// <param name="heroesInfo">The experience that each hero would have, by the key of the hero's name.</param>
    void TryShow(IReadOnlyDictionary<string, int> heroesInfo, DoubleExperienceAdWatchedDelegate? rewardedCallback);
}
