using Viruzurive.Core.Pictures;

namespace Viruzurive.Player.Rewards;

/// <summary>Where a reward is shown: each place has its own pictures.</summary>
public enum RewardInfoPurpose
{
    Default = 0,
    Quests = 1,
    TowerLadder = 2,
    TowerEnd = 3,
    Achievement = 4,
    Warmode = 5,
    PvpRank = 6,
}

public interface IRewardInfoBuilder
{
    IRewardInfo BuildFor(IReward reward, RewardInfoPurpose rewardInfoPurpose);
}
