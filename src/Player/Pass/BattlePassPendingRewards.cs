using System.Text.Json;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Pass;

/// <summary>What a season that has ended still owes the player.</summary>
/// <param name="guildReward">Those that he would have got as a member, whether he was one or not.</param>
public sealed record BattlePassPendingRewardInfo(
    int battlePassId,
    bool guildActive,
    int unlockedStage,
    IReadOnlyList<int>? ordinaryReward,
    IReadOnlyList<int>? guildReward
);

/// <summary>Keeps the rewards of one season that has ended: while they wait, those of a later one have no room.</summary>
public interface IBattlePassPendingRewardsStorage
{
    void SavePendingRewards();
    BattlePassPendingRewardInfo? pendingRewardsInfo { get; }
    void Clear();
}

public sealed class BattlePassPendingRewardsStorage(
    IBattlePassStorage battlePassStorage,
    IBattlePassRewardsStateProvider rewardsStateProvider,
    IBattlePassStagesStateStorage stagesStateStorage,
    IBattlePassIdStorage idStorage,
    IBattlePassSeasonsConfig config
) : ObjectUnderProfiler, IBattlePassPendingRewardsStorage
{
    public void SavePendingRewards()
    {
        if (battlePassStorage.pendingRewards.Length > 0)
            return;
        int ready = Math.Clamp(stagesStateStorage.GetReadyStage(), 0, config.GetStageTotal(idStorage.currentBattlePassId));
        int[] stages = [.. Enumerable.Range(1, ready)];
        battlePassStorage.pendingRewards = JsonSerializer.Serialize(
            new BattlePassPendingRewardInfo(
                idStorage.currentBattlePassId,
                battlePassStorage.guildPassActivated,
                ready,
                Array.FindAll(stages, stage => !rewardsStateProvider.OrdinaryRewardAchieved(stage)),
                Array.FindAll(stages, stage => !rewardsStateProvider.GuildRewardAchieved(stage))
            )
        );
    }

    /// <summary>None also when what was written can't be read.</summary>
    public BattlePassPendingRewardInfo? pendingRewardsInfo
    {
        get
        {
            if (battlePassStorage.pendingRewards.Length == 0)
                return null;
            try
            {
                return JsonSerializer.Deserialize<BattlePassPendingRewardInfo>(battlePassStorage.pendingRewards);
            }
            catch (JsonException wrong)
            {
                Log.Warning($"BattlePassPendingRewardsStorage ~ what a season owes can't be read: {wrong.Message}");
                return null;
            }
        }
    }

    public void Clear() => battlePassStorage.pendingRewards = "";
}

public interface IBattlePassPendingRewardsConverter
{
    /// <returns>All rewards as one; none when the game no longer has any of them.</returns>
    IReward? ToGeneralReward(BattlePassPendingRewardInfo rewardInfo);
}

public sealed class BattlePassPendingRewardsConverter(IBattlePassRewardsRepository repository, IRewardBuilder rewardBuilder)
    : ObjectUnderProfiler,
        IBattlePassPendingRewardsConverter
{
    public IReward? ToGeneralReward(BattlePassPendingRewardInfo rewardInfo)
    {
        IEnumerable<StageReward?> ordinary = (rewardInfo.ordinaryReward ?? []).Select(stage =>
            repository.GetReward(BattlePassRow.Ordinary, rewardInfo.battlePassId, stage)
        );
        IEnumerable<StageReward?> guild = (rewardInfo.guildActive ? rewardInfo.guildReward ?? [] : []).Select(stage =>
            repository.GetReward(BattlePassRow.Guild, rewardInfo.battlePassId, stage)
        );
        return rewardBuilder.Sum(ordinary.Concat(guild).OfType<StageReward>().Select(static reward => reward.content));
    }
}
