namespace Viruzurive.Player.Duels.Ranks;

public enum PvpRankStatus
{
    NotAchieved = 0,
    Current = 1,
    Achieved = 2,
}

public interface IPvpRankStatusInfo
{
    int rankLevel { get; }
    string rankNameId { get; }
    int rankMinPoints { get; }
}

public interface IPvpRankStateInfo
{
    int rankNo { get; }
    PvpRankStatus status { get; }
    IPvpRankStatusInfo statusInfo { get; }
    IPvpRankRewardInfo rewardInfo { get; }

    /// <summary>
    /// Whether the ribbon over the reward shows: the rank lies between the player's present one and his best of this season, as both were
    /// when the list was made. The best one itself has no ribbon.
    /// </summary>
    bool rewardReceived { get; }
}

public interface IPvpRanksStateInfoRepository
{
    int ranksTotal { get; }
    IPvpRankStateInfo GetRankInfo(int rankNo);
}

/// <summary>All ranks, as a list shows them.</summary>
public sealed class PvpRanksStateInfoRepository(IPvpRanksConfig config, IPvpRankRewardInfoBuilder rewardInfoBuilder, IPvpRankInfo rankInfo)
    : ObjectUnderProfiler,
        IPvpRanksStateInfoRepository
{
    private readonly PvpRankStateInfo[] ranks =
    [
        .. Enumerable
            .Range(1, config.minRank)
            .Select(rankNo => new PvpRankStateInfo(
                rankNo,
                rankInfo,
                rewardInfoBuilder.GetRankReward(rankNo),
                new PvpRankStatusInfo(
                    config.GetRankLevel(rankNo),
                    config.GetRankNameLocalizationId(rankNo),
                    config.GetMinPointsForRank(rankNo)
                ),
                rankNo < rankInfo.rankNo && rankNo > rankInfo.seasonMaxRankNo
            )),
    ];

    public int ranksTotal => ranks.Length;

    public IPvpRankStateInfo GetRankInfo(int rankNo) => ranks[rankNo - 1];

    public sealed record PvpRankStatusInfo(int rankLevel, string rankNameId, int rankMinPoints) : IPvpRankStatusInfo;

    public sealed record PvpRankStateInfo(
        int rankNo,
        IPvpRankInfo rankInfo,
        IPvpRankRewardInfo rewardInfo,
        IPvpRankStatusInfo statusInfo,
        bool rewardReceived
    ) : IPvpRankStateInfo
    {
        public PvpRankStatus status =>
            rankNo == rankInfo.rankNo ? PvpRankStatus.Current
            : rankNo > rankInfo.rankNo ? PvpRankStatus.Achieved
            : PvpRankStatus.NotAchieved;
    }
}
