using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Windows.Kit;

/// <summary>A row of rewards with a fixed number of places.</summary>
public sealed class RewardView : ComponentUnderProfiler
{
    public required RewardItem[] rewardItems { get; init; }

    /// <summary>None hides the whole row.</summary>
    public IRewardInfo? reward
    {
        set
        {
            sceneObject.active = value is not null;
            if (value is null) return;
            for (int i = 0; i < rewardItems.Length; i++)
            {
                bool isTaken = i < value.rewardsTotal;
                rewardItems[i].sceneObject.active = isTaken;
                if (isTaken) rewardItems[i].SetRewardElements(value.GetRewardId(i), value.GetRewardSpriteAt(i), value.GetRewardAmountAt(i), value.GetRewardTooltipAt(i));
            }
        }
    }
}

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
