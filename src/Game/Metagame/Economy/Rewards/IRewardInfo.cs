using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.Metagame.Economy.Rewards;

/// <summary>A reward as a list of rows, ready to be shown.</summary>
public interface IRewardInfo
{
    int rewardsTotal { get; }
    Sprite? GetRewardSpriteAt(int rewardIndex);
    int GetRewardAmountAt(int rewardIndex);
    string GetRewardTooltipAt(int rewardIndex);
    string GetRewardNameIdAt(int rewardIndex);
    string GetRewardId(int rewardIndex);

    /// <summary>All rows in one line of text, with their pictures.</summary>
    string GetRewardsTextList();
}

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
