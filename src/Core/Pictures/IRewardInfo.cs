using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Pictures;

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
