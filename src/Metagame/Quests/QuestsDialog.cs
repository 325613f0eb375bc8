/*
 * Holds the row of quest items and turns their clicks into events with an index. An item's
 * position in the array is its quest's index, so the order of the array must match the model's.
 */
using Viruzurive.Player.Quests;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Quests;

/// <summary>Jost's board: all quests side by side, the long road, the rare one and today's.</summary>
public sealed class QuestsDialog : Widget
{
    public event Action<int>? OnQuestRenewed;
    public event Action<int>? OnTakeReward;
    public event Action? OnDialogDestroyed;

    public required QuestItem[] items { get; init; }
    public required CustomScrollRect strip { get; init; }

    public override void Open()
    {
        strip.horizontalNormalizedPosition = 0;
        base.Open();
    }

    public void SetQuestInfo(int questIndex, IQuestInfo info) => items[questIndex].SetInfo(info);

    public IApplyRewardEffectParametersProvider GetApplyRewardEffectConfig(int questIndex) => items[questIndex];

    protected override void Created()
    {
        base.Created();
        for (int i = 0; i < items.Length; i++)
        {
            // A for loop has one variable for all its rounds; without this copy each handler would
            // report items.Length, which is no item.
            int index = i;
            items[i].OnRenew += _ => OnQuestRenewed?.Invoke(index);
            items[i].OnTakeRewards += _ => OnTakeReward?.Invoke(index);
        }
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        OnDialogDestroyed?.Invoke();
    }
}
