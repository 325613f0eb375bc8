using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Player.Pass;

/// <summary>The season of the pass. It begins and ends together with the duels' season, each month.</summary>
public interface IBattlePassSeason
{
    /// <summary>Raised with the number of the new season, when the last one is completely settled.</summary>
    event Action<int> OnStarted;

    /// <summary>Raised each second, with the seconds until the season ends.</summary>
    event Action<int> OnTimeTillEndChanged;

    int no { get; }

    /// <returns>Seconds, or -1 while there is no pass for this player.</returns>
    int timeTillEnd { get; }
}

/// <summary>
/// Ends one season and begins the next in the same step, so that one save holds both: rewards not yet taken are put aside and the progress
/// starts anew. The season's number is saved, so each season ends only once; if the device's date goes back, the earlier season continues
/// from its own record.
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
        // A player who has paid for this season is a member, even if the clock was wrong meanwhile.
        storage.guildPassActivated = seasonNo > 0 && storage.guildPassActivationSeason == seasonNo;
        OnStarted?.Invoke(seasonNo);
    }
}
