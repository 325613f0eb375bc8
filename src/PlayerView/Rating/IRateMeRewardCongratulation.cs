/*
 * Shows the thanks for a rating, with separate callbacks for becoming visible and for being
 * closed; RateMeReward pays on the first and passes its caller's callback as the second.
 */
namespace Viruzurive.PlayerView.Rating;

public delegate void RateMeRewardCongratulationBecameVisibleDelegate();

public delegate void RateMeRewardCongratulationClosed();

public interface IRateMeRewardCongratulation
{
    void Show(
        int starsTotal,
        int rewardAmount,
        RateMeRewardCongratulationBecameVisibleDelegate? becameVisibleCallback,
        RateMeRewardCongratulationClosed? closedCallback);
    void EnableAnimations(bool enable);
}
