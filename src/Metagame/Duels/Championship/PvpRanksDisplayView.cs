/*
 * Fills and runs the ranks window: its cards, the countdown to the season's end and the message
 * shown for a clicked card. The loader supplies the message dialog, then FillWith hands the ranks
 * to the cards and the season's data to the panel, and Open shows the window. FillWith may be
 * called again while the window is open, which happens when a new season begins. When the window
 * becomes inactive, the panel lets go of the season's event and OnViewClosed tells the owner to do
 * likewise.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Metagame.Duels.Championship;

public interface IPvpRanksDisplayView
{
    event Action? OnViewClosed;

    /// <param name="ranks">The ranks, the best one first.</param>
    void FillWith(IReadOnlyList<IPvpRankStateInfo> ranks, IPvpSeasonEndInfo endSeasonInfo);
    void Open();
}

/// <summary>The window of all ranks. They are shown as places at a tavern, from the road to the counter.</summary>
public sealed class PvpRanksDisplayView : Widget, IPvpRanksDisplayView
{
    public event Action? OnViewClosed;

    /// <summary>The ranks' cards, the best one first, though it stands last.</summary>
    public required PvpRankItem[] items { get; init; }
    public required CustomScrollRect ranksScrollRect { get; init; }
    public required PvpSeasonEndPanel endSeasonPanel { get; init; }

    /// <summary>
    /// Set by the loader after construction. Until then a click on a card shows nothing.
    /// </summary>
    private IMessageDialog? messageDialog;

    public void SetMessageDialog(IMessageDialog dialog) => messageDialog = dialog;

    /// <summary>
    /// Needs at least as many ranks as there are cards, matched by index, as the loop runs over the
    /// cards: with fewer, ranks[i] throws, and extra ones are left out.
    /// </summary>
    public void FillWith(IReadOnlyList<IPvpRankStateInfo> ranks, IPvpSeasonEndInfo endSeasonInfo)
    {
        for (int i = 0; i < items.Length; i++)
            items[i].FillWith(ranks[i]);
        endSeasonPanel.FillWith(endSeasonInfo);
        // Run as a routine because scrolling has to wait for the end of the frame.
        StartRoutine(ShowCurrent());
    }

    /// <summary>
    /// Subscribes once per card here rather than in FillWith, which can run repeatedly and would
    /// then show several messages for one click.
    /// </summary>
    protected override void Created()
    {
        base.Created();
        foreach (PvpRankItem item in items)
            item.OnItemClicked += Tell;
    }

    /// <summary>
    /// Stops the countdown before telling listeners, so the panel is no longer tied to the season
    /// when they react.
    /// </summary>
    protected override void OnBecameInactive()
    {
        base.OnBecameInactive();
        endSeasonPanel.ReleaseCallbacks();
        OnViewClosed?.Invoke();
    }

    private IEnumerator ShowCurrent()
    {
        yield return Wait.EndOfFrame;
        // If no card is current, the last item is shown instead, which is the lowest rank, at the
        // left end of the strip.
        ranksScrollRect.ShowInMiddle(
            (Array.Find(items, static item => item.status == PvpRankStatus.Current) ?? items[^1]).sceneObject.rectangle
        );
    }

    /// <summary>
    /// Picks the message by the card's status. Whatever is neither current nor achieved gets the
    /// text about the reward.
    /// </summary>
    private void Tell(PvpRankStatus status) =>
        messageDialog?.ShowMessageId(
            status switch
            {
                PvpRankStatus.Current => "pvp/ID_PVP_CURRENT_RANK",
                PvpRankStatus.Achieved => "pvp/ID_PVP_PASSED_RANK",
                _ => "pvp/ID_PVP_RANK_REWARD",
            },
            null
        );
}

/// <summary>One rank: its picture, the glory it takes, and its reward.</summary>
public sealed class PvpRankItem : ComponentUnderProfiler
{
    /// <summary>
    /// How far a passed rank's reward icon is greyed. Its picture gets the full effect, 1.
    /// </summary>
    private const float PassedRewardGrey = .5f;

    public event Action<PvpRankStatus>? OnItemClicked;

    public required Image picture { get; init; }
    public required Label number { get; init; }
    public required LocalizedText rankName { get; init; }

    /// <summary>The glory that leads there. Whoever sits there may have less by now.</summary>
    public required LocalizedText leastGlory { get; init; }
    public required Image rewardIcon { get; init; }
    public required Label rewardAmount { get; init; }
    public required SceneObject notRewardLabel { get; init; }
    public required SceneObject rewardReceivedRibbon { get; init; }

    /// <summary>Marks the player's current rank.</summary>
    public required SceneObject currentRankPanel { get; init; }
    public required SceneObject candle { get; init; }
    /// <summary>
    /// Kept from the last FillWith, for Clicked and for the search for the current card.
    /// </summary>
    public PvpRankStatus status { get; private set; }

    /// <summary>
    /// Sets every changing part on each call, also switching off what doesn't apply, so a card can
    /// be refilled after its rank's status has changed.
    /// </summary>
    public void FillWith(IPvpRankStateInfo info)
    {
        status = info.status;
        bool isPassed = status == PvpRankStatus.Achieved;
        picture.Lend(DuelPictures.View(info.statusInfo.rankLevel));
        picture.effectAmount = isPassed ? 1 : 0;
        // The frame and the candle both mark the current rank and switch together.
        currentRankPanel.active = candle.active = status == PvpRankStatus.Current;
        number.text = info.rankNo.ToString(CultureInfo.InvariantCulture);
        rankName.key = info.statusInfo.rankNameId;
        leastGlory.SetParameter("POINTS", info.statusInfo.rankMinPoints.ToString(CultureInfo.InvariantCulture));
        IPvpRankRewardInfo reward = info.rewardInfo;
        bool hasReward = reward.rewardType != PvpRankRewardType.None;
        (rewardIcon.sceneObject.active, notRewardLabel.active) = (hasReward, !hasReward);
        (rewardIcon.sprite, rewardIcon.effectAmount) = (reward.rewardIcon, isPassed ? PassedRewardGrey : 0);
        rewardAmount.sceneObject.active = hasReward;
        // Chests are worded by their name and amount, other rewards show the bare number. The text
        // is also set without a reward, but then the label is hidden.
        rewardAmount.text =
            reward.rewardType == PvpRankRewardType.Chest
                ? ChestWords.Count(reward.rewardNameId, reward.rewardAmount)
                : reward.rewardAmount.ToString(CultureInfo.InvariantCulture);
        rewardReceivedRibbon.active = info.rewardReceived;
    }

    public void Clicked() => OnItemClicked?.Invoke(status);
}

/// <summary>Shows how long this month still lasts, and what the player takes into the next.</summary>
public sealed class PvpSeasonEndPanel : ComponentUnderProfiler
{
    /// <summary>
    /// The season whose event is subscribed to, or null if there is none. Needed to unsubscribe
    /// from the same object later.
    /// </summary>
    private IPvpSeasonEndInfo? currentInfo;

    public required Label gloryPointsLabel { get; init; }
    public required TextTimerView tillEndTimer { get; init; }

    public void FillWith(IPvpSeasonEndInfo info)
    {
        // Drops the former subscription first. Otherwise a refill with the same season would
        // subscribe ShowTime twice, and a single release would leave one behind.
        ReleaseCallbacks();
        currentInfo = info;
        info.OnTimeTillSeasonEndChanged += ShowTime;
        // Shows the time at once instead of waiting for the next change. A season that is already
        // over gives 0, so -5 becomes 0.
        ShowTime(Math.Max(0, info.secondsTillSeasonEnd));
        // Set on filling alone: the countdown's event doesn't refresh the glory.
        gloryPointsLabel.text = info.gloryPointsAtSeasonEnd.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// May be called repeatedly: after the first call currentInfo is null and nothing is left to
    /// unsubscribe.
    /// </summary>
    public void ReleaseCallbacks()
    {
        if (currentInfo is not null)
            currentInfo.OnTimeTillSeasonEndChanged -= ShowTime;
        currentInfo = null;
    }

    /// <summary>
    /// Covers a panel destroyed while still subscribed, which the season's event would otherwise
    /// keep alive and go on calling.
    /// </summary>
    protected override void Destroyed()
    {
        ReleaseCallbacks();
        base.Destroyed();
    }

    private void ShowTime(int seconds) => tillEndTimer.time = seconds;
}

public sealed class PvpRanksDisplayViewLoader(IGameServicesProvider services)
    : ViewLoader<IPvpRanksDisplayView>(new PvpModeComponentsLocator().ranksViewPrefabLocation, services, GameData.Metagame)
{
    /// <summary>
    /// SetMessageDialog isn't part of the interface, so the cast requires the loaded view to be a
    /// PvpRanksDisplayView.
    /// </summary>
    protected override void Prepare(IPvpRanksDisplayView view) =>
        ((PvpRanksDisplayView)view).SetMessageDialog(servicesProvider.Require<IMessageDialog>());
}
