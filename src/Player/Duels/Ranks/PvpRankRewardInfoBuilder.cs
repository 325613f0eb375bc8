/*
 * Works out what a rank's reward looks like in a list: its kind, amount, name and picture. The
 * rank's reward text comes from the config, is built into a reward, and is then described for
 * display. It only reads and grants nothing; PvpRanksStateInfoRepository calls it once per rank
 * while it fills its list.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Duels.Ranks;

public enum PvpRankRewardType
{
    None = 0,
    Chest = 1,
    Resources = 2,
}

public interface IPvpRankRewardInfo
{
    PvpRankRewardType rewardType { get; }
    int rewardAmount { get; }
    string rewardNameId { get; }
    Sprite? rewardIcon { get; }
}

public interface IPvpRankRewardInfoBuilder
{
    IPvpRankRewardInfo GetRankReward(int rankNo);
}

/// <summary>What a rank shows of its reward: the first thing in it.</summary>
public sealed class PvpRankRewardInfoBuilder(IPvpRanksConfig config, IRewardBuilder rewardBuilder, IRewardInfoBuilder rewardInfoBuilder)
    : ObjectUnderProfiler,
        IPvpRankRewardInfoBuilder
{
    public IPvpRankRewardInfo GetRankReward(int rankNo)
    {
        IReward reward = rewardBuilder.BuildFrom([config.GetRewardForRank(rankNo)]);
        // Income is tested first, so a reward that has both income and lootboxes counts as
        // Resources.
        PvpRankRewardType type =
            reward.income is not null ? PvpRankRewardType.Resources
            : reward.lootboxes is not null ? PvpRankRewardType.Chest
            : PvpRankRewardType.None;
        // Leaves before anything is read at index 0, which needs at least one item to describe.
        if (type == PvpRankRewardType.None)
            return new PvpRankRewardInfo(type, 0, "", null);
        IRewardInfo info = rewardInfoBuilder.BuildFor(reward, RewardInfoPurpose.PvpRank);
        return new PvpRankRewardInfo(type, info.GetRewardAmountAt(0), info.GetRewardNameIdAt(0), info.GetRewardSpriteAt(0));
    }

    public sealed record PvpRankRewardInfo(PvpRankRewardType rewardType, int rewardAmount, string rewardNameId, Sprite? rewardIcon)
        : IPvpRankRewardInfo;
}
