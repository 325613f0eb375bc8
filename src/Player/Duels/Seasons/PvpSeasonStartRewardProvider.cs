using System.Globalization;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Duels.Seasons;

/// <summary>
/// The rewards with which the player begins seasons. Each stays due until he gets it, also after a restart, and when the next season has
/// begun meanwhile.
/// </summary>
public interface IPvpSeasonStartRewardProvider
{
    bool isOwed { get; }

    /// <param name="bestRewardedRank">Only better ranks than this one have rewards left; the largest number when all have.</param>
    void Owe(int bestRewardedRank);

    /// <returns>The reward that is due; none when there is none.</returns>
    IReward? GetReward();

    /// <summary>Notes that the reward is paid. To be called in the frame in which the player gets it.</summary>
    void Settle();
}

public interface IPvpSeasonStartRewardStorage
{
    /// <summary>
    /// The rewards that are still due, one entry for each season: the rank in which the player began it. After a dash follows the rank
    /// before which the rewards end, unless that is the lowest: "12,15-20".
    /// </summary>
    string seasonStartRewardRanks { get; set; }
}

/// <summary>
/// Gives the player the rewards of his starting rank and of all ranks below it, since he doesn't have to earn those ranks again. Only money
/// and chests are given, because unique items can't be repeated each month.
/// </summary>
public sealed class PvpSeasonStartRewardProvider(
    IRewardBuilder rewardBuilder,
    IPvpRanksConfig config,
    IPvpRankInfo rankInfo,
    IPvpSeasonStartRewardStorage storage
) : ObjectUnderProfiler, IPvpSeasonStartRewardProvider
{
    private const string Nothing = "0";

    public bool isOwed => storage.seasonStartRewardRanks is not ("" or Nothing);

    public void Owe(int bestRewardedRank)
    {
        int end = Math.Min(bestRewardedRank, config.minRank);
        if (rankInfo.rankNo >= end)
            return;
        string ranks = string.Create(CultureInfo.InvariantCulture, $"{rankInfo.rankNo}-{end}");
        storage.seasonStartRewardRanks = isOwed ? $"{storage.seasonStartRewardRanks},{ranks}" : ranks;
    }

    public void Settle() => storage.seasonStartRewardRanks = "";

    public IReward? GetReward()
    {
        if (!isOwed)
            return null;
        IReward? all = rewardBuilder.Sum(
            storage
                .seasonStartRewardRanks.Split(',')
                .SelectMany(ListRanks)
                .Select(rank => rewardBuilder.BuildFrom([config.GetRewardForRank(rank)]))
        );
        return all is null or { income: null, lootboxes: null }
            ? null
            : rewardBuilder.BuildFrom(all.income, all.lootboxes, null, null, null);
    }

    /// <summary>Lists the ranks whose rewards are due, the lowest first.</summary>
    private IEnumerable<int> ListRanks(string ranks)
    {
        string[] ends = ranks.Split('-');
        int best = ToRank(ends[0]),
            end = ends.Length > 1 ? ToRank(ends[1]) : config.minRank;
        return Enumerable.Range(best, Math.Max(0, end - best)).Reverse();

        // The saved text may name a rank that no longer exists. The lowest rank then takes its place.
        int ToRank(string text) =>
            int.TryParse(text, CultureInfo.InvariantCulture, out int rank) && rank >= 1 ? Math.Min(rank, config.minRank) : config.minRank;
    }
}
