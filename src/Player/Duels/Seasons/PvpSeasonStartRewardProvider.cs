using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Duels.Seasons;

/// <summary>The reward with which the player begins a season. It stays due until he gets it, also after a restart.</summary>
public interface IPvpSeasonStartRewardProvider
{
    bool isOwed { get; }
    void Owe();

    /// <returns>None when there is nothing to be had.</returns>
    IReward? GetReward();

    /// <summary>Notes that the reward is paid. To be called in the frame in which the player gets it.</summary>
    void Settle();
}

public interface IPvpSeasonStartRewardStorage
{
    /// <summary>The rank in which the player has begun a season whose reward he hasn't had yet, otherwise 0.</summary>
    int seasonStartRewardRank { get; set; }
}

/// <summary>
/// All that lies below the rank in which the player begins a season, and this rank's own reward: he needn't earn it again.
/// </summary>
public sealed class PvpSeasonStartRewardProvider(
    IRewardBuilder rewardBuilder,
    IPvpRanksConfig config,
    IPvpRankInfo rankInfo,
    IPvpSeasonStartRewardStorage storage
) : ObjectUnderProfiler, IPvpSeasonStartRewardProvider
{
    public bool isOwed => storage.seasonStartRewardRank > 0;

    public void Owe() => storage.seasonStartRewardRank = rankInfo.rankNo < config.minRank ? rankInfo.rankNo : 0;

    public void Settle() => storage.seasonStartRewardRank = 0;

    public IReward? GetReward()
    {
        if (!isOwed)
            return null;
        int ranks = Math.Max(0, config.minRank - storage.seasonStartRewardRank); // there may be fewer today
        return rewardBuilder.Sum(
            Enumerable.Range(1, ranks).Select(above => rewardBuilder.BuildFrom([config.GetRewardForRank(config.minRank - above)]))
        );
    }
}
