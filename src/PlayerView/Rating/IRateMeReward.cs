namespace Viruzurive.PlayerView.Rating;

public delegate void RateMeRewardTakenDelegate();

/// <summary>The thanks for rating the game.</summary>
public interface IRateMeReward
{
    void EnableResumeHandling();

    /// <summary>The player is back, perhaps from rating.</summary>
    void HandleResume();
    void TryGiveRateMePrize(RateMeRewardTakenDelegate? takenCallback);
}
