using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Player.Duels.Results;

public delegate void PvpChampionshipResultsSyncDelegate();

/// <summary>Brings glory, rank and season up to date, and calls back in any case.</summary>
public interface IPvpChampionship
{
    void SyncResults(PvpChampionshipResultsSyncDelegate syncedCallback);
}

public sealed class PvpChampionship(
    IPvpChampionshipResultsSynchronizer championshipResultsSynchronizer,
    IPvpSeason season,
    IPvpRankChangesDisplay rankChangesDisplay
) : ObjectUnderProfiler, IPvpChampionship
{
    public void SyncResults(PvpChampionshipResultsSyncDelegate syncedCallback) =>
        championshipResultsSynchronizer.SyncChampionshipResults(success =>
        {
            if (success)
                season.SyncWithCurrentDate(() => rankChangesDisplay.Show(() => syncedCallback()));
            else
                syncedCallback();
        });
}

public delegate void PvpRanksChangesDisplayShownDelegate();

public delegate void PvpRanksChangesDisplayClosedDelegate();

/// <summary>Tells the player that other players have pushed him down to a lower rank.</summary>
public interface IPvpRankChangesDisplay
{
    event PvpRanksChangesDisplayShownDelegate? OnShown;
    void Show(PvpRanksChangesDisplayClosedDelegate closedDelegate);
}
