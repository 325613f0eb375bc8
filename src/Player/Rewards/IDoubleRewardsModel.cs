using Viruzurive.Player.Ads;

namespace Viruzurive.Player.Rewards;

/// <summary>Offers to double a reward if the player watches an advert.</summary>
public interface IDoubleRewardsModel
{
    /// <param name="doubledCallback">Gets the same reward, doubled or not.</param>
    void DoubleRewards(IReward reward, Placement placement, Action<IReward>? doubledCallback);
}
