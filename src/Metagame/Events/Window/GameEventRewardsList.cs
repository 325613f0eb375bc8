/*
 * Loads the rewards window on request and fills it with a card for each stage that
 * GameEventProgressStageInfoBuilder yields. While it is bound to an event, the view rebuilds its
 * cards whenever the achieved value changes or a reward is taken. Cards are kept and reused
 * between fills, and the binding ends when the window becomes inactive or is destroyed.
 */
namespace Viruzurive.Metagame.Events.Window;

/// <summary>All that an event gives, stage after stage.</summary>
public interface IGameEventRewardsList
{
    void Show(IGameEvent evt);
}

public sealed class GameEventRewardsList(ViewLoader<GameEventRewardsListView> viewLoader) : ObjectUnderProfiler, IGameEventRewardsList
{
    private readonly KeptView<GameEventRewardsListView> window = new(viewLoader.LoadView);

    public void Show(IGameEvent evt)
    {
        window.Use(Open);

        void Open(GameEventRewardsListView shown)
        {
            // Filling comes first because Open scrolls to an item, which it can find only among
            // filled cards.
            shown.FillWith(evt);
            shown.Open();
        }
    }
}

public sealed class GameEventRewardsListView : Widget
{
    /// <summary>
    /// Grows to the largest number of stages shown so far and never shrinks; items that aren't
    /// needed are hidden.
    /// </summary>
    private readonly List<GameEventProgressStageItem> items = [];
    private IGameEvent? gameEvent;

    public required CustomScrollRect strip { get; init; }
    public required Func<Transform, GameEventProgressStageItem> stageItemTemplate { get; init; }

    public void FillWith(IGameEvent evt)
    {
        Forget();
        gameEvent = evt;
        evt.OnAchievedValueChanged += AchievedValueChanged;
        evt.OnProgressStageRewardTaken += RewardTaken;
        SyncContent();
    }

    public override void Open()
    {
        base.Open();
        AlignItemsList();
    }

    /// <summary>Takes what is ready before it closes the list.</summary>
    public override void Answer()
    {
        // Takes at most one reward per call, by clicking the card's own button.
        if (items.Find(static item => item.isActive && item.card.claim.active) is { } ready)
            ready.card.button.Click();
        else
            base.Answer();
    }

    protected override void OnBecameInactive()
    {
        Forget();
        base.OnBecameInactive();
    }

    protected override void Destroyed()
    {
        Forget();
        base.Destroyed();
    }

    private void Forget()
    {
        if (gameEvent is null)
            return;
        gameEvent.OnAchievedValueChanged -= AchievedValueChanged;
        gameEvent.OnProgressStageRewardTaken -= RewardTaken;
        gameEvent = null;
    }

    private void SyncContent()
    {
        int used = 0;
        foreach (GameEventProgressStageInfo stage in GameEventProgressStageInfoBuilder.BuildFrom(gameEvent!))
        {
            // A new card is made only when the existing ones are used up.
            if (used == items.Count)
                items.Add(stageItemTemplate(strip.content));
            items[used++].FillWith(stage);
        }
        // After a change from 8 stages to 5 the last three cards are hidden. They keep their old
        // stage, which is why the searches in this class also check that an item is active.
        for (int i = 0; i < items.Count; i++)
            items[i].sceneObject.active = i < used;
    }

    // Called when the event has moved to its next bar, or has begun the last bar again.
    private void AchievedValueChanged()
    {
        SyncContent();
        AlignItemsList();
    }

    /// <summary>
    /// Refreshes the cards without scrolling, so the list stays where the player has it.
    /// </summary>
    private void RewardTaken(string eventId, int barId, int stageNo) => SyncContent();

    /// <summary>Scrolls the list so that the first item that needs the player's attention is at the left edge.</summary>
    private void AlignItemsList()
    {
        if (items.Find(static item => item.actionRequired) is { } first)
            strip.ShowAtStart(first.sceneObject.rectangle);
        else
            strip.horizontalNormalizedPosition = 0;
    }
}
