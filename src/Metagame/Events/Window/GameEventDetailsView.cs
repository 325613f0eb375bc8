/*
 * Shows one game event in a window: its picture, text, remaining time, bar with stage marks, and
 * buttons for spending and for rewards. FillWith binds the window to an event and subscribes to
 * it; after that the event's callbacks lead to SyncState, which works out from the event's present
 * state what is visible. The button handlers pass the player's wish on to the bound event or out
 * through OnShowRewards. Forget undoes the binding and runs before a refill, when the window
 * becomes inactive and on destruction. GameEventObjectsAmountItem keeps a subscription of its own
 * and follows the same pattern of fill and clear.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Metagame.Events.Progress;
using Viruzurive.Player.Events;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Events.Window;

public sealed class GameEventDetailsView : Widget
{
    /// <summary>
    /// Null while no event is bound. The event's callbacks may use it with "!" because Forget
    /// unsubscribes them before it sets null.
    /// </summary>
    private IGameEvent? eventInfo;

    public event Action<IGameEvent>? OnShowRewards;
    public event Action? OnViewClosed;

    public required LocalizedText nameLabel { get; init; }
    public required GameEventHeader header { get; init; }
    public required GameEventIconView icon { get; init; }

    public required LocalizedText descriptionLabel { get; init; }
    public required GameEventObjectsAmountItem objectsItem { get; init; }
    public required SceneObject timeTillEnd { get; init; }
    public required TextTimerView timer { get; init; }
    public required SceneObject finishedLabel { get; init; }

    /// <summary>The bar with the rewards above it, until it is full.</summary>
    public required SceneObject progressBar { get; init; }
    public required Image progressBarFill { get; init; }
    public required Label progressLabel { get; init; }
    public required GameEventStageMark[] stages { get; init; }
    public required SceneObject spendButton { get; init; }
    public required LocalizedText spendLabel { get; init; }
    public required SceneObject rewardsButton { get; init; }

    /// <summary>The button that replaces <c>rewardsButton</c> once the bar is full. It opens the same list.</summary>
    public required SceneObject takeRewardsButton { get; init; }
    /// <summary>
    /// This and infoWidget may stay unset; the button that needs the missing one then does nothing.
    /// </summary>
    public IMessageDialog? messageDialog { get; set; }
    public IInfoWidget? infoWidget { get; set; }

    public void FillWith(IGameEvent evt)
    {
        // Without this, the former event would go on updating the view, and filling it twice with
        // the same event would run each handler twice.
        Forget();
        eventInfo = evt;
        nameLabel.key = evt.nameId;
        header.Colorize(evt.headerColor);
        icon.Show(evt.icon);
        descriptionLabel.key = evt.descriptionId;
        descriptionLabel.sceneObject.active = evt.expensesObjectsAmount is null; // in its place stands what the event wants
        objectsItem.FillWith(evt.expensesObjectsAmount);
        // When the event wants no objects, the icon part is null and adds nothing to the text, so
        // an amount of 5 gives just "5".
        spendLabel.SetParameter(
            "AMOUNT",
            string.Create(CultureInfo.InvariantCulture, $"{evt.expensesObjectsAmount?.textIcon}{evt.expensesAmount}")
        );
        evt.OnTimeTillNextStateChanged += GameEventStateTimeChanged;
        evt.OnAchievedValueChanged += SyncState;
        evt.OnProgressStageRewardTaken += RewardTaken;
        // The event reports only changes, so the first state has to be read here. It needs
        // eventInfo, which is set above.
        SyncState();
    }

    public void ExpensesButtonClicked() => eventInfo?.DoExpenses();

    public void RewardsButtonClicked()
    {
        if (eventInfo is not null)
            OnShowRewards?.Invoke(eventInfo);
    }

    public void InfoButtonClicked() => infoWidget?.ShowWithTextId("game_events/ID_GENERAL_INFO_HEADER", "game_events/ID_GENERAL_INFO");

    public void CompetitionTabClicked() => messageDialog?.ShowMessageId("default/ID_NOT_SUPPORTED_FEATURE", closedCallback: null);

    protected override void OnBecameInactive()
    {
        // The event is let go before OnViewClosed is raised, so a listener that fills the view
        // again in response keeps its new binding.
        Forget();
        base.OnBecameInactive();
        OnViewClosed?.Invoke();
    }

    protected override void Destroyed()
    {
        Forget();
        base.Destroyed();
    }

    private void Forget()
    {
        if (eventInfo is null)
            return;
        eventInfo.OnTimeTillNextStateChanged -= GameEventStateTimeChanged;
        eventInfo.OnAchievedValueChanged -= SyncState;
        eventInfo.OnProgressStageRewardTaken -= RewardTaken;
        // The item listens to the amount of objects on its own, so it must be released together
        // with the event.
        objectsItem.Clear();
        eventInfo = null;
    }

    private void GameEventStateTimeChanged(int timeTillNextState)
    {
        // Reads as (state is Active) != timeTillEnd.active. SyncState last set timeTillEnd to
        // whether the event ran, so the full refresh happens only when that has flipped; on other
        // ticks just the timer moves.
        if (eventInfo!.currentState == GameEventState.Active != timeTillEnd.active)
            SyncState();
        timer.time = timeTillNextState;
    }

    /// <summary>
    /// The arguments aren't needed, since SyncState asks the event again about each stage that has
    /// a mark.
    /// </summary>
    private void RewardTaken(string eventId, int barId, int stageNo) => SyncState();

    private void SyncState()
    {
        IGameEvent evt = eventInfo!;
        bool runs = evt.currentState == GameEventState.Active;
        (timeTillEnd.active, finishedLabel.active) = (runs, !runs);
        timer.time = evt.timeTillNextState;
        // Spending is offered only while the event runs, takes some kind of expense and hasn't
        // reached its limit.
        spendButton.active = runs && evt.expensesType != GameEventExpensesType.None && !evt.counterLimitAchieved;
        IGameEventProgressBar bar = evt.currentProgressBar;
        // The goal of the last stage is the length of the whole bar: with goals 10, 30 and 60 it
        // is 60. Stages are counted from 0 here, and the bar must have at least one.
        int last = bar.GetStageAt(bar.stagesTotal - 1).goalValue;
        bool isFull = evt.progressValue >= last;
        (progressBar.active, takeRewardsButton.active) = (runs && !isFull, runs && isFull);
        // Exactly one of the two reward buttons is visible. After the event has ended the bar and
        // takeRewardsButton are both hidden, and rewardsButton still opens the list.
        rewardsButton.active = !takeRewardsButton.active;
        // The cast keeps this from being a division of integers: 30 of 60 gives 0.5 and not 0.
        progressBarFill.fillAmount = (float)evt.progressValue / last;
        progressLabel.text = string.Create(CultureInfo.InvariantCulture, $"{evt.progressValue}/{last}");
        // The loop runs over the marks, not the stages: with 5 marks and 3 stages the last two are
        // hidden. The event numbers stages from 1, hence i + 1, while GetStageAt counts from 0.
        for (int i = 0; i < stages.Length; i++)
        {
            stages[i].sceneObject.active = i < bar.stagesTotal;
            if (i < bar.stagesTotal)
                stages[i].Show(bar.GetStageAt(i), last, evt.CanTakeReward(bar.id, i + 1), evt.RewardReceived(bar.id, i + 1));
        }
    }
}

/// <summary>The mark above the progress bar where a stage ends, with the stage's reward.</summary>
public sealed class GameEventStageMark : ComponentUnderProfiler
{
    public required Image icon { get; init; }
    public required Label amount { get; init; }
    public required Label goal { get; init; }
    public required SceneObject ready { get; init; }
    public required SceneObject taken { get; init; }

    /// <param name="last">The value at which the bar ends.</param>
    public void Show(IGameEventProgressBarStage stage, int last, bool isReady, bool isTaken)
    {
        StageReward? reward = stage.reward;
        icon.Show(reward?.sprite, reward?.picturePath);
        // The number is left out for a single piece and when the stage has no reward.
        amount.text = reward is { amount: > 1 } ? reward.amount.ToString(CultureInfo.InvariantCulture) : "";
        goal.text = GameEventProgressStageItem.ToShorten(stage.goalValue);
        (ready.active, taken.active) = (isReady, isTaken);
        // A goal of 30 on a bar that ends at 60 gives 0.5. Both anchors get this X, so the mark
        // stays at that part of its parent's width, however wide the parent is; their Y is kept.
        float share = (float)stage.goalValue / last;
        RectTransform place = sceneObject.rectangle;
        (place.anchorMin, place.anchorMax) = (place.anchorMin with { X = share }, place.anchorMax with { X = share });
    }
}

/// <summary>What the player holds of the thing that an event wants.</summary>
public sealed class GameEventObjectsAmountItem : ElementWithTooltip
{
    private IGameEventObjectAmountInfo? currentInfo;

    public required Image icon { get; init; }
    public required Label amountLabel { get; init; }

    protected override string tooltipText => currentInfo?.tooltip ?? "";

    /// <param name="info">What the event wants, and how much of it the player has; null when the event wants nothing.</param>
    public void FillWith(IGameEventObjectAmountInfo? info)
    {
        Clear();
        sceneObject.active = info is not null;
        if (info is null)
            return;
        // Must be set before AmountChanged is called, which reads the amount from it.
        currentInfo = info;
        icon.sprite = info.objectIcon;
        AmountChanged();
        info.OnAmountChanged += AmountChanged;
    }

    public void Clear()
    {
        // Nothing is bound before the first fill or after an earlier Clear, so calling this
        // repeatedly has no further effect.
        if (currentInfo is null)
            return;
        currentInfo.OnAmountChanged -= AmountChanged;
        currentInfo = null;
    }

    private void AmountChanged() => amountLabel.text = currentInfo!.objectsAmount.ToString(CultureInfo.InvariantCulture);
}
