using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Duels.Ranks;

/// <param name="ranks">The best one first.</param>
public sealed record RanksParametersConfig(RankParameters[] ranks);

/// <param name="level">The level of the rank's picture, from 1. Several ranks may share one.</param>
/// <param name="achievePoints">The glory points at which the player reaches the rank.</param>
/// <param name="lostPoints">The player loses the rank when he has no more points than this.</param>
/// <param name="decreasePoints">The points that a player on this rank loses when a new season begins.</param>
/// <param name="achievedReward">The reward for reaching the rank for the first time in a season.</param>
public sealed record RankParameters(
    int level,
    int achievePoints,
    int lostPoints,
    int decreasePoints,
    [RewardText] string achievedReward,
    string nameId
);

/// <summary>Ranks are counted from 1, the best.</summary>
public interface IPvpRanksConfig : IConfig
{
    /// <summary>The number of the lowest rank, which is also how many ranks there are.</summary>
    int minRank { get; }
    int GetRankLostPoints(int rankNo);
    int GetMinPointsForRank(int rankNo);
    string GetRewardForRank(int rankNo);
    int GetRankSeasonDecreasePoints(int rankNo);
    string GetRankNameLocalizationId(int rankNo);
    int GetRankLevel(int rankNo);

    /// <summary>Whether whoever has so many points sits higher than in this place.</summary>
    bool IsAbove(int rankNo, int points) => rankNo > 1 && points >= GetMinPointsForRank(rankNo - 1);

    /// <summary>Whether whoever has lost points and has only so many left sits lower than in this place.</summary>
    bool IsBelow(int rankNo, int points) => rankNo < minRank && GetRankLostPoints(rankNo) >= points;
}

public sealed class PvpRanksConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<RanksParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>The number of ranks for which the window has room.</summary>
    public const int RanksShown = 40;

    protected override IConfig CreateConfig(RanksParametersConfig parameters)
    {
        RankParameters[] ranks = parameters.ranks;
        if (ranks.Length < RanksShown)
            throw new ContentException($"ranks: there are {ranks.Length}, and the window shows {RanksShown}.");
        for (int i = 0; i < ranks.Length; i++)
        {
            if (ranks[i].lostPoints >= ranks[i].achievePoints)
                throw new ContentException($"ranks[{i}].lostPoints: whoever comes there would fall at once.");
            if (i > 0 && ranks[i].achievePoints >= ranks[i - 1].achievePoints)
                throw new ContentException($"ranks[{i}].achievePoints: it needs no less than the better one before it.");
        }
        return new PvpRanksConfig(ranks);
    }

    protected override IEnumerable<string> ListTextKeys(RanksParametersConfig parameters) =>
        parameters.ranks.Select(static rank => rank.nameId);

    public sealed class PvpRanksConfig(RankParameters[] ranks) : BaseConfig(remoteConfigLoader: null), IPvpRanksConfig
    {
        public int minRank => ranks.Length;

        public int GetRankLostPoints(int rankNo) => ranks[rankNo - 1].lostPoints;

        public int GetMinPointsForRank(int rankNo) => ranks[rankNo - 1].achievePoints;

        public string GetRewardForRank(int rankNo) => ranks[rankNo - 1].achievedReward;

        public int GetRankSeasonDecreasePoints(int rankNo) => ranks[rankNo - 1].decreasePoints;

        public string GetRankNameLocalizationId(int rankNo) => ranks[rankNo - 1].nameId;

        public int GetRankLevel(int rankNo) => ranks[rankNo - 1].level;
    }
}
