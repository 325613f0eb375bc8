/*
 * Draws one place of the quest board from an IQuestInfo and reports the player's clicks. SetInfo
 * lets go of the last info and then shows either the waiting part or the quest; only a quest is
 * listened to, and its events redraw the renew button, the finished state or the progress. The
 * handlers read currentInfo, so it has to be set before they run and they must be removed before
 * it is cleared. QuestProgressView spreads the progress over the cells of a bar.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Texts;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Quests;

/// <summary>One notice on the board: a quest, or the wait for the next.</summary>
public sealed class QuestItem : ComponentUnderProfiler, IApplyRewardEffectParametersProvider
{
    private IQuestInfo? currentInfo;
    /// <summary>
    /// Starts true, so that a click does nothing before the first SetInfo.
    /// </summary>
    private bool locked = true;

    public event Action<QuestItem>? OnRenew;
    public event Action<QuestItem>? OnTakeRewards;

    public required SceneObject activePart { get; init; }
    public required SceneObject waitingPart { get; init; }

    /// <summary>The part of the notice that is shown while the quest's reward can be taken.</summary>
    public required SceneObject donePart { get; init; }
    public required Label questTitle { get; init; }
    public required Label questDescription { get; init; }
    public required SceneObject renewButton { get; init; }
    public required RewardItem firstReward { get; init; }
    public required RewardItem secondReward { get; init; }
    public required SceneObject takeRewardsButton { get; init; }
    public required QuestProgressView progressView { get; init; }
    public required ChangeableStringView renewTimer { get; init; }
    public required SceneObject durationPanel { get; init; }
    public required ChangeableStringView duration { get; init; }
    public required LocalizedText lockReason { get; init; }

    public void SetInfo(IQuestInfo info)
    {
        // Must run while currentInfo is still the old quest, or its events would go on redrawing
        // this item.
        Forget();
        (currentInfo, locked) = (info, false);
        (activePart.active, waitingPart.active) = (!info.locked, info.locked);
        if (info.locked)
            ShowWaiting(info);
        else
            ShowQuest(info);
    }

    public void OnRenewButtonClicked() => OnRenew?.Invoke(this);

    /// <summary>The reward can be taken only once, until the item shows another quest.</summary>
    public void OnTakeRewardsButtonClicked()
    {
        if (locked)
            return;
        // Set before the event is raised, so a handler that calls SetInfo at once leaves the item
        // unlocked for its new quest.
        locked = true;
        OnTakeRewards?.Invoke(this);
    }

    public IRewardItemEffectsParametersConfig GetItemApplyEffectConfig(string itemId)
    {
        // Whatever isn't the name of the first reward's object counts as the second; an unknown id
        // isn't reported.
        RewardItem item = firstReward.sceneObject.name == itemId ? firstReward : secondReward;
        return new RewardItemEffectsParametersConfig(item.iconWorldPosition, item.iconSprite, 1);
    }

    protected override void Destroyed() => Forget();

    private void ShowWaiting(IQuestInfo info)
    {
        // A finished or timed quest shown here before may have left these on.
        durationPanel.active = donePart.active = false;
        // Without a time there is nothing to count down, so the timer is hidden and the reason
        // below gets another text.
        renewTimer.sceneObject.active = info.timeToUpdate is not null;
        if (info.timeToUpdate is { } left)
            renewTimer.text = left;
        lockReason.key = info.timeToUpdate is null ? "quests/ID_QUEST_WAIT_FOR_UPDATE_DESC" : "quests/ID_QUEST_WAIT_FOR_QUEST_RENEW";
    }

    private void ShowQuest(IQuestInfo info)
    {
        if (info.duration is { } left)
            duration.text = left;
        info.OnRenewStateChanged += ShowRenewState;
        info.OnCompleted += ShowCompletedState;
        info.OnProgressChanged += ShowProgress;
        // Rewards are drawn once per SetInfo, as no event redraws them. Rows start at 0, and there
        // is room for two.
        ShowReward(firstReward, 0);
        ShowReward(secondReward, 1);
        (questTitle.text, questDescription.text) = (info.title, info.description);
        ShowCompletedState();
        ShowRenewState();
    }

    private void ShowReward(RewardItem item, int row)
    {
        IRewardInfo? reward = currentInfo!.reward;
        // With one reward, row 0 is shown and row 1 hidden. Without any reward info the comparison
        // with null is false, so both are hidden.
        item.sceneObject.active = row < reward?.rewardsTotal;
        if (item.sceneObject.active)
            item.SetRewardElements(reward!, row);
    }

    private void ShowCompletedState()
    {
        // Runs at the first drawing as well as on completion, so it sets both cases in full: a
        // finished quest shows its button but neither time nor bar.
        bool isDone = currentInfo!.letTakeReward;
        takeRewardsButton.active = donePart.active = isDone;
        durationPanel.active = !isDone && currentInfo.duration is not null;
        progressView.progress = isDone ? null : currentInfo.progress;
    }

    private void ShowProgress()
    {
        // A change of progress that comes while the reward waits would otherwise bring the hidden
        // bar back.
        if (!currentInfo!.letTakeReward)
            progressView.progress = currentInfo.progress;
    }

    private void ShowRenewState() => renewButton.active = currentInfo!.letRenew;

    private void Forget()
    {
        if (currentInfo is null)
            return;
        // After a waiting notice nothing was subscribed, and removing a handler that isn't there
        // does nothing.
        currentInfo.OnRenewStateChanged -= ShowRenewState;
        currentInfo.OnCompleted -= ShowCompletedState;
        currentInfo.OnProgressChanged -= ShowProgress;
        currentInfo = null;
    }
}

/// <summary>A bar of one or more cells, which fill one after the other.</summary>
public sealed class QuestProgressView : ComponentUnderProfiler
{
    public required Label progressText { get; init; }
    public required Image[] progressBarCells { get; init; }

    /// <summary>The progress to show. None hides the bar.</summary>
    public ITaskProgress? progress
    {
        set
        {
            sceneObject.active = value is not null;
            if (value is null)
                return;
            progressText.text = string.Format(CultureInfo.InvariantCulture, "{0} / {1}", value.achievedValue, value.goalValue);
            // Counts in cells: 5 of 10 over three cells gives 1.5, so the cells get 1.5, 0.5 and
            // -0.5, meaning full, half and empty. The bar relies on fillAmount taking values
            // outside 0 to 1.
            float filledCells = (float)value.achievedValue * progressBarCells.Length / value.goalValue;
            for (int i = 0; i < progressBarCells.Length; i++)
                progressBarCells[i].fillAmount = filledCells - i;
        }
    }
}
