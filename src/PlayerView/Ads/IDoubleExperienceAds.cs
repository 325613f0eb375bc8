namespace Viruzurive.PlayerView.Ads;

public delegate void DoubleExperienceAdWatchedDelegate(bool rewarded);

/// <summary>After a battle, a film that doubles what the heroes have learned.</summary>
public interface IDoubleExperienceAds
{
    /// <summary>Each answer may be drawn anew.</summary>
    bool ready { get; }

    /// <param name="heroesInfo">By the key of each hero's name, the experience that he would have.</param>
    void TryShow(IReadOnlyDictionary<string, int> heroesInfo, DoubleExperienceAdWatchedDelegate? rewardedCallback);
}
