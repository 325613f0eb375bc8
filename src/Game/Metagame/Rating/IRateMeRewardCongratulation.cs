/*
 * Shows the reward for a rating, with optional callbacks for becoming visible and for being
 * closed; animations are switched by a separate call.
 */
namespace Viruzurive.Game.Metagame.Rating;

public interface IRateMeRewardCongratulation
{
    void Show(
        int starsTotal,
        int rewardAmount,
        RateMeRewardCongratulationBecameVisibleDelegate? becameVisibleCallback,
        RateMeRewardCongratulationClosed? closedCallback);
    void EnableAnimations(bool enable);
}
