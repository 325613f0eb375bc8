using System.Text.Json;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Pass;

/// <summary>What a season that has ended still owes the player.</summary>
/// <param name="guildReward">The rewards for members of the guild. They are listed whether or not the player was one.</param>
public sealed record BattlePassPendingRewardInfo(
    int battlePassId,
    bool guildActive,
    int unlockedStage,
    IReadOnlyList<int>? ordinaryReward,
    IReadOnlyList<int>? guildReward
);

/// <summary>Keeps the rewards of a season that has ended until the player has them.</summary>
public interface IBattlePassPendingRewardsStorage
{
    /// <summary>
    /// Saves the rewards that are still waiting, and marks them as taken in their season. Only one season can wait: if the player hasn't
    /// fetched the last one's rewards yet, this season's are lost.
    /// </summary>
    void SavePendingRewards();

    /// <summary>None when nothing waits.</summary>
    BattlePassPendingRewardInfo? pendingRewardsInfo { get; }

    /// <summary>Forgets what <see cref="pendingRewardsInfo"/> tells.</summary>
    void Clear();
}

public sealed class BattlePassPendingRewardsStorage(
    IBattlePassStorage battlePassStorage,
    IBattlePassRewardsStateProvider rewardsStateProvider,
    IBattlePassRewardsStateStorage rewardsStateStorage,
    IBattlePassStagesStateStorage stagesStateStorage,
    IBattlePassIdStorage idStorage,
    IBattlePassSeasonsConfig config
) : ObjectUnderProfiler, IBattlePassPendingRewardsStorage
{
    private const char Separator = '\n'; // older versions kept a line for each season that waits

    public void SavePendingRewards()
    {
        if (battlePassStorage.pendingRewards.Length > 0)
            return;
        int ready = Math.Clamp(stagesStateStorage.GetReadyStage(), 0, config.GetStageTotal(idStorage.currentBattlePassId));
        int[] stages = [.. Enumerable.Range(1, ready)];
        int[] ordinary = Array.FindAll(stages, stage => !rewardsStateProvider.OrdinaryRewardAchieved(stage)),
            guild = Array.FindAll(stages, stage => !rewardsStateProvider.GuildRewardAchieved(stage));
        bool isMember = battlePassStorage.guildPassActivated;
        battlePassStorage.pendingRewards = JsonSerializer.Serialize(
            new BattlePassPendingRewardInfo(idStorage.currentBattlePassId, isMember, ready, ordinary, guild)
        );
        Array.ForEach(ordinary, rewardsStateStorage.SetOrdinaryRewardAchieved);
        if (isMember)
            Array.ForEach(guild, rewardsStateStorage.SetGuildRewardAchieved);
    }

    public BattlePassPendingRewardInfo? pendingRewardsInfo =>
        battlePassStorage.pendingRewards is { Length: > 0 } records ? Read(records.Split(Separator, 2)[0]) : null;

    public void Clear() =>
        battlePassStorage.pendingRewards = battlePassStorage.pendingRewards.Split(Separator, 2) is [_, var others] ? others : "";

    private static BattlePassPendingRewardInfo? Read(string record)
    {
        try
        {
            return JsonSerializer.Deserialize<BattlePassPendingRewardInfo>(record);
        }
        catch (JsonException wrong)
        {
            Log.Warning($"BattlePassPendingRewardsStorage ~ what a season owes can't be read: {wrong.Message}");
            return null;
        }
    }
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
    public IReward? ToGeneralReward(BattlePassPendingRewardInfo rewardInfo) =>
        rewardBuilder.Sum(List(rewardInfo).Select(static reward => reward.content));

    private IEnumerable<StageReward> List(BattlePassPendingRewardInfo rewardInfo)
    {
        IEnumerable<StageReward?> ordinary = (rewardInfo.ordinaryReward ?? []).Select(stage =>
            repository.GetReward(BattlePassRow.Ordinary, rewardInfo.battlePassId, stage)
        );
        IEnumerable<StageReward?> guild = (rewardInfo.guildActive ? rewardInfo.guildReward ?? [] : []).Select(stage =>
            repository.GetReward(BattlePassRow.Guild, rewardInfo.battlePassId, stage)
        );
        return ordinary.Concat(guild).OfType<StageReward>();
    }
}
