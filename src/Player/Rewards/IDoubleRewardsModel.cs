using System.Globalization;
using Viruzurive.Player.Ads;

namespace Viruzurive.Player.Rewards;

/// <summary>Offers twice as much for a watched film.</summary>
public interface IDoubleRewardsModel
{
    /// <param name="doubledCallback">Gets the same reward, doubled or not.</param>
    void DoubleRewards(IReward reward, Placement placement, Action<IReward>? doubledCallback);
}
