namespace Viruzurive.Player.Duels.Ranks;

public interface IPvpChampionshipProgressInfo
{
    string rankNameId { get; }
    int currentRank { get; }

    /// <summary>How grand the rank looks, from 1.</summary>
    int rankLevel { get; }
    int gloryPointsTotal { get; }

    /// <summary>The points that the next rank takes; 0 on the best one.</summary>
    int nextRankPoints { get; }

    /// <summary>
    /// The points at which the player loses his rank, while he has fewer than it takes to get there; otherwise null. Nobody falls from the
    /// lowest ranks, since nobody has fewer points than none.
    /// </summary>
    int? lostPoints { get; }

    /// <summary>From 0 to 1: the way to the next rank. Nothing lies above the best one.</summary>
    float rankProgress { get; }
}

public sealed class PvpChampionshipProgressInfo(IPvpRankInfo rank, IPvpRankCalculator rankCalculator)
    : ObjectUnderProfiler,
        IPvpChampionshipProgressInfo
{
    public string rankNameId => rank.nameId;
    public int currentRank => rank.rankNo;
    public int rankLevel => rank.level;
    public int gloryPointsTotal => rankCalculator.gloryPointsTotal;
    public int nextRankPoints => rank.nextRankPointsAmount;
    public int? lostPoints => gloryPointsTotal < rank.minRankPointsAmount && rank.lostPointsAmount >= 0 ? rank.lostPointsAmount : null;
    public float rankProgress =>
        rank.rankNo == 1
            ? 1
            : (gloryPointsTotal - rank.minRankPointsAmount) / (float)(rank.nextRankPointsAmount - rank.minRankPointsAmount);
}
