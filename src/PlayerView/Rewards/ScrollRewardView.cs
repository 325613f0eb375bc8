using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Rewards;

/// <summary>A list of rewards that creates items as it needs them.</summary>
public sealed class ScrollRewardView : ComponentUnderProfiler
{
    private const float EffectScale = .4f;
    private const int MostInLine = 6; // as many as a narrow screen holds

    private readonly List<RewardItem> activeRewardItems = [];

    public required LocalizedText titleLocalize { get; init; }
    public required Transform rewardsParent { get; init; }
    public required Func<Transform, RewardItem> itemTemplate { get; init; }

    /// <summary>Makes room for the rewards. The argument is the number of items in a row.</summary>
    public required Action<int> makeRoom { get; init; }

    /// <summary>The reward to show. Setting none changes nothing.</summary>
    public IRewardInfo? reward
    {
        set
        {
            if (value is null)
                return;
            int lines = Math.Max(1, (value.rewardsTotal + MostInLine - 1) / MostInLine);
            makeRoom((value.rewardsTotal + lines - 1) / lines);
            while (activeRewardItems.Count < value.rewardsTotal)
                activeRewardItems.Add(itemTemplate(rewardsParent));
            for (int i = 0; i < activeRewardItems.Count; i++)
            {
                bool isTaken = i < value.rewardsTotal;
                activeRewardItems[i].sceneObject.active = isTaken;
                if (isTaken)
                    activeRewardItems[i].SetRewardElements(value, i);
            }
        }
    }

    public void SetTitleId(string? titleid) => titleLocalize.key = string.IsNullOrEmpty(titleid) ? "default/ID_REWARDS" : titleid;

    /// <returns>The item's effect settings; none when the list doesn't show it.</returns>
    public IRewardItemEffectsParametersConfig? GetItemConfig(string itemId) =>
        activeRewardItems.Find(item => item.sceneObject.active && item.sceneObject.name == itemId) is { } item
            ? new RewardItemEffectsParametersConfig(item.iconWorldPosition, item.iconSprite, EffectScale)
            : null;
}
