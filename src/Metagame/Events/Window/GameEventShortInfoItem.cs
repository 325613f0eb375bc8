/*
 * Drives the card of one event in the events list. FillWith binds the event, and its callbacks
 * then lead to SyncState for time and visibility or to ShowProgress for the goal and the ready
 * surface. The card hides or shows itself as the event enters or leaves the listed period, and
 * tells its owner through its events when its visibility or width changes. GameEventGoalView holds
 * no event; it draws whatever it is given from the current bar.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.Events.Progress;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Events.Window;

/// <summary>A card: what an event wants, how far one is, what comes next, and how long it lasts.</summary>
public sealed class GameEventShortInfoItem : ComponentUnderProfiler
{
    private IGameEvent? shortInfo;
    /// <summary>
    /// Passed to IsListed each time the state is synced, to decide whether the card is visible.
    /// </summary>
    private int openTimeTillStart;

    public event Action<IGameEvent>? OnShowGameEventDetailedInfo;
    public event Action? OnItemVisibilityChanged;
    public event Action<GameEventShortInfoItem>? OnItemExpanded;

    public required GameEventHeader header { get; init; }
    public required GameEventIconView icon { get; init; }
    public required LocalizedText nameLabel { get; init; }

    /// <summary>The labels of the card's text: two say what to do, the third praises the player.</summary>
    public required LocalizedText[] detailsLabels { get; init; }
    public required SceneObject detailsContainer { get; init; }
    public required SceneObject openDetailsButton { get; init; }
    public required SceneObject closeDetailsButton { get; init; }
    public required float openWidth { get; init; }
    public required float foldedWidth { get; init; }

    /// <summary>The part of the card that is shown while the event runs.</summary>
    public required SceneObject started { get; init; }
    public required GameEventGoalView goal { get; init; }

    /// <summary>The time until the event begins.</summary>
    public required SceneObject timeTillStart { get; init; }

    /// <summary>The surface behind the card, while there is something to take.</summary>
    public required SceneObject ready { get; init; }
    public required TextTimerView timer { get; init; }

    public void FillWith(IGameEvent evt, int openTimeTillStart)
    {
        // Releases the former event and hides the card, so SyncState below starts from a hidden
        // card.
        Clear();
        (shortInfo, this.openTimeTillStart) = (evt, openTimeTillStart);
        header.Colorize(evt.headerColor);
        icon.Show(evt.icon);
        nameLabel.key = evt.nameId;
        // Labels and keys are paired by position, and Zip stops at the shorter side, so the order
        // of detailsLabels decides which text goes where.
        foreach ((LocalizedText label, string key) in detailsLabels.Zip((string[])[evt.details1Id, evt.details2Id, evt.details3Id]))
            label.key = key;
        evt.OnTimeTillNextStateChanged += GameEventStateTimeChanged;
        evt.OnAchievedValueChanged += ShowProgress;
        evt.OnProgressStageRewardTaken += RewardTaken;
        ShowDescription(true);
        SyncState();
        // SyncState shows progress only when the running state differs from what the card
        // displays. A card reused for another event in the same state would otherwise keep the old
        // goal.
        ShowProgress();
    }

    public void Clear()
    {
        sceneObject.active = false;
        if (shortInfo is null)
            return;
        shortInfo.OnTimeTillNextStateChanged -= GameEventStateTimeChanged;
        shortInfo.OnAchievedValueChanged -= ShowProgress;
        shortInfo.OnProgressStageRewardTaken -= RewardTaken;
        shortInfo = null;
    }

    /// <summary>
    /// Needs a filled card: after Clear there is no event to hand over.
    /// </summary>
    public void ShowEventDetailedInfo() => OnShowGameEventDetailedInfo?.Invoke(shortInfo!);

    public void ShowEventDescription()
    {
        ShowDescription(true);
        OnItemExpanded?.Invoke(this);
    }

    public void CloseEventDescription()
    {
        ShowDescription(false);
        // Folding is reported by the same event as showing and hiding, while unfolding goes
        // through OnItemExpanded, which also names the card.
        OnItemVisibilityChanged?.Invoke();
    }

    protected override void Destroyed() => Clear();

    private void ShowDescription(bool isOpen)
    {
        detailsContainer.active = closeDetailsButton.active = isOpen;
        openDetailsButton.active = !isOpen;
        // Only the width changes; the height is kept.
        sceneObject.rectangle.size = sceneObject.rectangle.size with { X = isOpen ? openWidth : foldedWidth };
    }

    private void GameEventStateTimeChanged(int timeTillNextState) => SyncState();

    private void RewardTaken(string eventId, int barId, int stageNo) => ShowProgress();

    private void SyncState()
    {
        bool runs = shortInfo!.currentState == GameEventState.Active,
            visible = shortInfo.IsListed(openTimeTillStart);
        // The two parts must be opposites. Checking both also catches the case where both are
        // active, as when the event runs but timeTillStart is still shown.
        if (started.active != runs || timeTillStart.active == runs)
        {
            (started.active, timeTillStart.active) = (runs, !runs);
            ShowProgress();
        }
        timer.time = shortInfo.timeTillNextState;
        // Listeners hear only of real changes. After a fill the card is hidden, so a listed event
        // raises OnItemVisibilityChanged once and an unlisted one doesn't.
        if (visible == sceneObject.active)
            return;
        sceneObject.active = visible;
        OnItemVisibilityChanged?.Invoke();
    }

    private void ShowProgress()
    {
        // Depends on the state as well as on the rewards, so SyncState calls this method when the
        // event starts or stops running.
        ready.active = shortInfo!.currentState == GameEventState.Active && shortInfo.hasReadyRewards;
        goal.Show(shortInfo);
    }
}

/// <summary>Shows how much is missing for the next stage, and that stage's reward.</summary>
public sealed class GameEventGoalView : ComponentUnderProfiler
{
    public required Image filling { get; init; }
    public required Label text { get; init; }
    public required Image reward { get; init; }
    public required Label amount { get; init; }

    public void Show(IGameEvent evt)
    {
        IGameEventProgressBar bar = evt.currentProgressBar;
        IGameEventProgressBarStage[] stages = [.. Enumerable.Range(0, bar.stagesTotal).Select(bar.GetStageAt)];
        // Picks the first stage whose goal lies above the progress. With goals 10, 30 and 60, a
        // progress of 30 gives the stage at 60, since 30 is already reached; from 60 on, none is
        // found and the last stage stays. The bar needs at least one stage.
        IGameEventProgressBarStage next = Array.Find(stages, stage => stage.goalValue > evt.progressValue) ?? stages[^1];
        // Measured from zero and not from the stage before: with goals 10 and 30, a progress of 20
        // fills two thirds.
        filling.fillAmount = (float)evt.progressValue / next.goalValue;
        text.text = string.Create(CultureInfo.InvariantCulture, $"{evt.progressValue}/{next.goalValue}");
        StageReward? waits = next.reward;
        reward.Show(waits?.sprite, waits?.picturePath);
        amount.text = waits is { amount: > 1 } ? waits.amount.ToString(CultureInfo.InvariantCulture) : "";
    }
}
