using Viruzurive.Player.Duels.Ranks;

namespace Viruzurive.Player.Duels.Seasons;

public delegate void BattleResultAppliedDelegate();

public delegate void SeasonSyncedDelegate();

/// <param name="time">Seconds left.</param>
public delegate void TimeTillSeasonEndChangedDelegate(int time);

public delegate void SeasonEndedDelegate();

/// <summary>A finished battle, as the server tells it.</summary>
public interface IPvpBattleResult
{
    string battleId { get; }
    int battleFinishedTimeUtcSeconds { get; }

    /// <summary>The glory points won; below 0 for points lost.</summary>
    int gloryPointsAmount { get; }

    /// <summary>Whether the player attacked; otherwise he was attacked.</summary>
    bool isAttack { get; }
}

/// <summary>Applies results and begins seasons. Each call has to finish before the next one is made.</summary>
public interface IPvpSeason
{
    void ApplyBattleResult(IPvpBattleResult result, BattleResultAppliedDelegate appliedCallback);

    /// <summary>Begins all seasons that are due by the current date.</summary>
    void SyncWithCurrentDate(SeasonSyncedDelegate syncedCallback);
}

public interface IPvpSeasonInfo
{
    int seasonNo { get; }
}

public interface IPvpSeasonEndInfo
{
    event TimeTillSeasonEndChangedDelegate OnTimeTillSeasonEndChanged;

    /// <summary>Raised every second once the season is over, until the next season is begun.</summary>
    event SeasonEndedDelegate OnSeasonEnded;

    /// <summary>What the player would take along if the season ended now.</summary>
    int gloryPointsAtSeasonEnd { get; }
    int secondsTillSeasonEnd { get; }
}

public sealed class PvpSeason : ListeningObject, IPvpSeason, IPvpSeasonInfo, IPvpSeasonEndInfo
{
    private readonly IActivePvpSeason activeSeason;
    private readonly IPvpRankCalculator rankCalculator;
    private readonly IClock clock;
    private SecondHand secondHand;

    public PvpSeason(IActivePvpSeason activeSeason, IPvpRankCalculator rankCalculator, IClock clock)
    {
        (this.activeSeason, this.rankCalculator, this.clock) = (activeSeason, rankCalculator, clock);
        Listen(() => clock.OnGameTimeChanged += TellTimeLeft, () => clock.OnGameTimeChanged -= TellTimeLeft);
    }

    public event TimeTillSeasonEndChangedDelegate? OnTimeTillSeasonEndChanged;
    public event SeasonEndedDelegate? OnSeasonEnded;

    public int seasonNo => activeSeason.seasonNo;
    public int gloryPointsAtSeasonEnd => activeSeason.nextSeasonGloryPointsStartAmount;
    public int secondsTillSeasonEnd => (int)(PvpSeasonCalendar.GetSeasonEnd(seasonNo) - clock.date);

    public void ApplyBattleResult(IPvpBattleResult result, BattleResultAppliedDelegate appliedCallback)
    {
        GoBackWithDate();
        int season = PvpSeasonCalendar.GetSeasonAt(clock.DateOf(result.battleFinishedTimeUtcSeconds));
        if (season < seasonNo && clock.gameTime != clock.date)
            AddGlory(); // nobody can say in which season it was: a clock was wrong between then and now
        else if (season < seasonNo)
            appliedCallback();
        else if (season > seasonNo)
            activeSeason.SwitchTo(season, AddGlory);
        else
            AddGlory();

        void AddGlory() => rankCalculator.AddGloryPoints(result.gloryPointsAmount, () => appliedCallback());
    }

    public void SyncWithCurrentDate(SeasonSyncedDelegate syncedCallback)
    {
        GoBackWithDate();
        activeSeason.SwitchTo(PvpSeasonCalendar.GetSeasonAt(clock.date), () => syncedCallback());
    }

    private void GoBackWithDate()
    {
        int today = PvpSeasonCalendar.GetSeasonAt(clock.date);
        if (today < seasonNo)
            activeSeason.ResetTo(today);
    }

    private void TellTimeLeft(int gameTime)
    {
        if (!secondHand.MovesTo(gameTime))
            return;
        if (secondsTillSeasonEnd is > 0 and int left)
            OnTimeTillSeasonEndChanged?.Invoke(left);
        else
            OnSeasonEnded?.Invoke();
    }
}
