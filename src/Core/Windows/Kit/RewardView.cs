using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Core.Windows.Kit;

/// <summary>A row of rewards with a fixed number of places.</summary>
public sealed class RewardView : ComponentUnderProfiler
{
    public required RewardItem[] rewardItems { get; init; }

    /// <summary>The reward to show; null hides the whole row.</summary>
    public IRewardInfo? reward
    {
        set
        {
            sceneObject.active = value is not null;
            if (value is null)
                return;
            for (int i = 0; i < rewardItems.Length; i++)
            {
                bool isTaken = i < value.rewardsTotal;
                rewardItems[i].sceneObject.active = isTaken;
                if (isTaken)
                    rewardItems[i].SetRewardElements(value, i);
            }
        }
    }
}
