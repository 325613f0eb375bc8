using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Player.Pass;

/// <summary>The pass goes by the duels' months.</summary>
public interface IBattlePassSeason
{
    /// <summary>Gets its number. All that belongs to the last one is settled by then.</summary>
    event Action<int> OnStarted;

    /// <summary>Gets the seconds left, each second.</summary>
    event Action<int> OnTimeTillEndChanged;

    int no { get; }

    /// <returns>Seconds, or -1 while there is no pass for this player.</returns>
    int timeTillEnd { get; }
}

/// <summary>
/// One season ends and the next one begins in the same step, and so in one save: what the player has earned and not taken is put aside, and
/// the rest begins anew. Which season his progress belongs to is written down, so that it ends once, whenever he comes back. Seasons go by
/// the date; when that goes back, so does the season, to its own page.
/// </summary>
public sealed class BattlePassSeason : ListeningObject, IBattlePassSeason
{
    private const int DuelsSeasonsBefore = 23;

    private readonly IBattlePassStorage storage;
    private readonly IBattlePassPages pages;
    private readonly IBattlePassPendingRewardsStorage pendingRewards;
    private readonly IBattlePassUnlockCondition unlockCondition;
    private readonly IClock clock;
    private SecondHand secondHand;

    public BattlePassSeason(
        IBattlePassStorage storage,
        IBattlePassPages pages,
        IBattlePassPendingRewardsStorage pendingRewards,
        IBattlePassIdProvider idProvider,
        IBattlePassUnlockCondition unlockCondition,
        IClock clock
    )
    {
        (this.storage, this.pages, this.pendingRewards) = (storage, pages, pendingRewards);
        (this.unlockCondition, this.clock) = (unlockCondition, clock);
        Listen(() => clock.OnGameTimeChanged += FollowClock, () => clock.OnGameTimeChanged -= FollowClock);
        FollowClock(clock.gameTime);
        idProvider.TakeUpTableOf(no);
    }

    public event Action<int>? OnStarted;
    public event Action<int>? OnTimeTillEndChanged;

    public int no => storage.battlePassSeasonNo;
    public int timeTillEnd => unlockCondition.satisfied ? (int)(PvpSeasonCalendar.GetSeasonEnd(no + DuelsSeasonsBefore) - clock.date) : -1;

    private void FollowClock(int gameTime)
    {
        if (!secondHand.MovesTo(gameTime))
            return;
        int current = PvpSeasonCalendar.GetSeasonAt(clock.date) - DuelsSeasonsBefore;
        if (current != no)
            Begin(current);
        OnTimeTillEndChanged?.Invoke(timeTillEnd);
    }

    private void Begin(int seasonNo)
    {
        if (no > 0 && seasonNo > no && unlockCondition.satisfied)
            pendingRewards.SavePendingRewards();
        pages.Turn(no, seasonNo);
        storage.battlePassSeasonNo = seasonNo;
        // whoever has paid for this one is a member, whatever the clock said meanwhile
        storage.guildPassActivated = storage.guildPassActivationSeason == seasonNo;
        OnStarted?.Invoke(seasonNo);
    }
}
