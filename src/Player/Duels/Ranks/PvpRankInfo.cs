namespace Viruzurive.Player.Duels.Ranks;

/// <summary>The player's present rank, and the points that he needs for the next.</summary>
public interface IPvpRankInfo
{
    int rankNo { get; }

    /// <summary>The best rank of this season; larger than any rank's number while there is none.</summary>
    int seasonMaxRankNo { get; }
    string nameId { get; }

    /// <summary>The level of the rank's picture, from 1. Several ranks may share one.</summary>
    int level { get; }
    int minRankPointsAmount { get; }

    /// <summary>The points needed for the next rank; 0 on the best rank.</summary>
    int nextRankPointsAmount { get; }

    /// <summary>The points at which the rank is lost. They are fewer than those that lead to it, so that a single defeat costs nothing yet.</summary>
    int lostPointsAmount { get; }
}

public sealed class PvpRankInfo(IPvpRankStorage rankStorage, IPvpRanksConfig config) : ObjectUnderProfiler, IPvpRankInfo
{
    // A player without a rank counts as being on the lowest one, and so does a player whose rank no longer exists.
    public int rankNo => rankStorage.currentRank >= 1 ? Math.Min(rankStorage.currentRank, config.minRank) : config.minRank;
    public int seasonMaxRankNo => rankStorage.maxSeasonAchievedRank >= 1 ? rankStorage.maxSeasonAchievedRank : config.minRank;
    public string nameId => config.GetRankNameLocalizationId(rankNo);
    public int level => config.GetRankLevel(rankNo);
    public int minRankPointsAmount => config.GetMinPointsForRank(rankNo);
    public int nextRankPointsAmount => rankNo == 1 ? 0 : config.GetMinPointsForRank(rankNo - 1);
    public int lostPointsAmount => config.GetRankLostPoints(rankNo);
}
