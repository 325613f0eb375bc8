/*
 * Shows a season's stages as a strip of items and passes the player's clicks on. FillWith takes a
 * BattlePassInfo, listens to it and draws it; from then on a change of the rewards runs
 * UpdateView, which fills one BattlePassStageItem per stage, and that fills its two reward views.
 * A click travels the other way, from the item's Click through OnClicked to OnTakeReward. The info
 * is let go when the window becomes inactive, so FillWith has to be called again before later
 * changes show.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Pass;

namespace Viruzurive.Metagame.Pass.Window;

/// <summary>A rail with a tag for each stage.</summary>
public sealed class BattlePassView : Widget
{
    /// <summary>
    /// Grows to the largest number of stages shown so far. Item i stands for stage i + 1, and
    /// surplus items are switched off, not removed.
    /// </summary>
    private readonly List<BattlePassStageItem> items = [];
    private BattlePassInfo? currentInfo;

    public event Action<BattlePassRow, int>? OnTakeReward;
    public event Action? OnBuyGuildPass;
    public event Action? OnViewClosed;

    public required LocalizedText seasonNumber { get; init; }
    public required TextTimerView timeTillSeasonEnd { get; init; }
    public required BattlePassStageProgressView stageProgressView { get; init; }
    public required SceneObject buyGuildPassButton { get; init; }

    public required CustomScrollRect strip { get; init; }
    public required Func<Transform, BattlePassStageItem> itemTemplate { get; init; }

    public void FillWith(BattlePassInfo info)
    {
        // Filling twice with the same info would otherwise leave each handler subscribed twice.
        Forget();
        currentInfo = info;
        info.season.OnStarted += CloseForNextSeason;
        info.season.OnTimeTillEndChanged += ShowTime;
        info.rewards.OnChanged += UpdateView;
        seasonNumber.SetParameter("NO", info.season.no.ToString(CultureInfo.InvariantCulture));
        // The events tell only of later changes, so the present state is drawn once by hand.
        ShowTime(info.season.timeTillEnd);
        UpdateView();
    }

    public override void Open()
    {
        base.Open();
        ScrollToNext();
    }

    /// <summary>Takes a reward that is ready before it closes the window.</summary>
    public override void Answer()
    {
        // Goes stage by stage, the ordinary reward before the guild's, and only the first ready
        // card is clicked per call.
        IEnumerable<RewardCard> cards = items.SelectMany(static item =>
            (RewardCard[])[item.ordinaryRewardView.card, item.guildRewardView.card]
        );
        if (cards.FirstOrDefault(static card => card.claim.activeInHierarchy) is { } ready)
            ready.button.Click();
        else
            base.Answer();
    }

    public void BuyGuildPass() => OnBuyGuildPass?.Invoke();

    protected override void OnBecameInactive()
    {
        // Comes before OnViewClosed, so that a listener who fills the view again doesn't lose the
        // new info here.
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
        if (currentInfo is null)
            return;
        currentInfo.season.OnStarted -= CloseForNextSeason;
        currentInfo.season.OnTimeTillEndChanged -= ShowTime;
        currentInfo.rewards.OnChanged -= UpdateView;
        currentInfo = null;
    }

    /// <summary>Scrolls to the first reward that can be taken, or else to the stage that opens next.</summary>
    private void ScrollToNext()
    {
        // The sizes read below are those of the last layout, so items just added or switched must
        // be laid out first.
        world.canvases.LayOut();
        float hidden = strip.content.size.X - strip.viewport.size.X;
        // Hidden items keep wantsPlayer from their last filling, hence the check that they are
        // active.
        int first = items.FindIndex(static item => item.sceneObject.active && item.wantsPlayer);
        // The position is the share of the hidden width that is scrolled away, with items taken as
        // equally wide. With content 2000 wide, a viewport of 500 and items of 100, index 6 gives
        // 600 / 1500 = 0.4, and index 18 gives 1.2, cut to 1. No match (-1), or content that fits,
        // gives 0.
        strip.horizontalNormalizedPosition =
            first > 0 && hidden > 0 ? Math.Clamp(first * items[first].sceneObject.rectangle.size.X / hidden, 0, 1) : 0;
    }

    private void UpdateView()
    {
        // The button still shows the state of the last drawing, so an active button with an
        // activated pass means that the pass is new. This must be read before the next line
        // overwrites it.
        bool hasJoined = buyGuildPassButton.active && currentInfo!.guildPass.guildPassActivated;
        buyGuildPassButton.active = !currentInfo!.guildPass.guildPassActivated;
        stageProgressView.FillWith(currentInfo);
        int stages = currentInfo.rewards.stagesTotal;
        while (items.Count < stages)
        {
            BattlePassStageItem item = itemTemplate(strip.content);
            item.OnClicked += (row, stage) => OnTakeReward?.Invoke(row, stage);
            items.Add(item);
        }
        for (int i = 0; i < items.Count; i++)
        {
            items[i].sceneObject.active = i < stages;
            if (i < stages)
                items[i].FillWith(currentInfo.rewards, i + 1);
        }
        if (hasJoined)
            ScrollToNext(); // whoever joins gets something on every stage that he has passed
    }

    private void ShowTime(int secondsTillEnd) => timeTillSeasonEnd.time = secondsTillEnd;

    private void CloseForNextSeason(int seasonNo) => Close();
}

/// <summary>The number of enemies that still have to be defeated for the next stage.</summary>
public sealed class BattlePassStageProgressView : ComponentUnderProfiler
{
    public required Image filling { get; init; }
    public required Label progressLabel { get; init; }
    public required Label nextStageNo { get; init; }

    public void FillWith(BattlePassInfo info)
    {
        // Ends at the first stage that isn't ready: with stages 1 to 4 open it is 5. When all are
        // open it lies past the last stage, and the whole view is hidden.
        int next = 1;
        while (info.rewards.StageReady(next) && next <= info.rewards.stagesTotal)
            next++;
        sceneObject.active = next <= info.rewards.stagesTotal;
        nextStageNo.text = next.ToString(CultureInfo.InvariantCulture);
        // The cast comes before the division, as whole numbers would give 0 for 30 of 40 instead
        // of 0.75. The label shows both numbers, not the difference.
        filling.fillAmount = (float)info.victims.victimsTotal / info.victims.victimsGoal;
        progressLabel.text = string.Create(CultureInfo.InvariantCulture, $"{info.victims.victimsTotal}/{info.victims.victimsGoal}");
    }
}

/// <summary>A stage: its tag on the rail, what everybody gets above it, and what members get below.</summary>
public sealed class BattlePassStageItem : ComponentUnderProfiler
{
    private int stage;

    public event Action<BattlePassRow, int>? OnClicked;

    public required Label stageNo { get; init; }
    public required SceneObject openTag { get; init; }
    public required SceneObject closedTag { get; init; }
    public required BattlePassRewardStateView ordinaryRewardView { get; init; }
    public required BattlePassRewardStateView guildRewardView { get; init; }

    /// <summary>Whether the stage has a reward to take or is the next to open.</summary>
    public bool wantsPlayer { get; private set; }

    public void FillWith(IBattlePassRewardsInfo rewards, int stage)
    {
        this.stage = stage;
        bool isOpen = rewards.StageReady(stage);
        stageNo.text = stage.ToString(CultureInfo.InvariantCulture);
        (openTag.active, closedTag.active) = (isOpen, !isOpen);
        BattlePassRewardStateInfo ordinary = rewards.GetReward(BattlePassRow.Ordinary, stage),
            guild = rewards.GetReward(BattlePassRow.Guild, stage);
        ordinaryRewardView.FillWith(ordinary);
        guildRewardView.FillWith(guild);
        // True for each closed stage, not just the next one; ScrollToNext gets the right one by
        // taking the first match. An open stage counts only while one of its rewards is ready.
        wantsPlayer = !isOpen || ordinary.rewardReady || guild.rewardReady;
    }

    public void Click(BattlePassRow row) => OnClicked?.Invoke(row, stage);
}

/// <summary>A hook with a reward, which hangs there to be seen also when it was taken.</summary>
public sealed class BattlePassRewardStateView : ComponentUnderProfiler
{
    public required RewardCard card { get; init; }

    public void FillWith(BattlePassRewardStateInfo info)
    {
        card.icon.Show(info.reward?.sprite, info.reward?.picturePath);
        // Without a reward the card gets the amount 0 and no name. The last argument is turned
        // round, since the card is told whether the reward is locked.
        card.Show(
            info.reward?.amount ?? 0,
            info.reward is { } reward ? reward.Name : null,
            info.rewardReady,
            info.rewardAchieved,
            !info.rewardUnlocked
        );
    }
}
