using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Pictures;

/// <summary>A reward as a list of rows, ready to be shown.</summary>
public interface IRewardInfo
{
    int rewardsTotal { get; }

    /// <summary>The picture of a row; none for rows that have a <see cref="GetRewardPicturePathAt"/>.</summary>
    Sprite? GetRewardSpriteAt(int rewardIndex);

    /// <summary>The path of a row's picture, for pictures that are in memory only while they are seen.</summary>
    string? GetRewardPicturePathAt(int rewardIndex);
    int GetRewardAmountAt(int rewardIndex);
    string GetRewardTooltipAt(int rewardIndex);
    string GetRewardNameIdAt(int rewardIndex);
    string GetRewardId(int rewardIndex);

    /// <summary>All rows in one line of text, with their pictures.</summary>
    string GetRewardsTextList();
}
