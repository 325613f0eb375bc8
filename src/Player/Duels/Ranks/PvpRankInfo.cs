namespace Viruzurive.Player.Duels.Ranks;

/// <summary>Where the player stands now.</summary>
public interface IPvpRankInfo
{
    int rankNo { get; }

    /// <summary>The best rank of this season; larger than any rank's number while there is none.</summary>
    int seasonMaxRankNo { get; }
    string nameId { get; }

    /// <summary>How grand it looks, from 1.</summary>
    int level { get; }
    int minRankPointsAmount { get; }

    /// <summary>0 on the best rank.</summary>
    int nextRankPointsAmount { get; }
}

public sealed class PvpRankInfo(IPvpRankStorage rankStorage, IPvpRanksConfig config) : ObjectUnderProfiler, IPvpRankInfo
{
    // Whoever has no rank yet stands on the lowest, as does one whose rank is no longer there.
    public int rankNo => rankStorage.currentRank >= 1 ? Math.Min(rankStorage.currentRank, config.minRank) : config.minRank;
    public int seasonMaxRankNo => rankStorage.maxSeasonAchievedRank >= 1 ? rankStorage.maxSeasonAchievedRank : config.minRank;
    public string nameId => config.GetRankNameLocalizationId(rankNo);
    public int level => config.GetRankLevel(rankNo);
    public int minRankPointsAmount => config.GetMinPointsForRank(rankNo);
    public int nextRankPointsAmount => rankNo == 1 ? 0 : config.GetMinPointsForRank(rankNo - 1);
}
