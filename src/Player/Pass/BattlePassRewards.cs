using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Pass;

/// <summary>The two rows of rewards. Each stage has one in both.</summary>
public enum BattlePassRow
{
    /// <summary>The rewards for everybody.</summary>
    Ordinary,

    /// <summary>The rewards for members of the guild.</summary>
    Guild,
}

public interface IBattlePassRewardsRepository
{
    /// <summary>Builds a stage's reward, as a new object at each call.</summary>
    /// <returns>None when there is no such stage, or no such thing.</returns>
    StageReward? GetReward(BattlePassRow row, int battlePassId, int stage);
}

public sealed class BattlePassRewardsRepository(IBattlePassSeasonsConfig config, IStageRewardBuilder rewardBuilder)
    : ObjectUnderProfiler,
        IBattlePassRewardsRepository
{
    public StageReward? GetReward(BattlePassRow row, int battlePassId, int stage)
    {
        IBattlePassRewardConfig? reward =
            row == BattlePassRow.Guild
                ? config.GetBattlePassGuildReward(battlePassId, stage)
                : config.GetBattlePassOrdinaryReward(battlePassId, stage);
        return reward?.rewardType switch
        {
            BattlePassRewardType.Resource => rewardBuilder.BuildCurrency(reward.rewardId, reward.amount),
            BattlePassRewardType.Inventory => rewardBuilder.BuildInventories(reward.rewardId, reward.amount),
            BattlePassRewardType.Lootbox => rewardBuilder.BuildLootboxes(reward.rewardId, reward.amount),
            BattlePassRewardType.Hero => rewardBuilder.BuildHero(reward.rewardId),
            _ => null,
        };
    }
}

/// <param name="reward">None when it can't be made: nobody can take it then.</param>
/// <param name="rewardUnlocked">Whether the player may have rewards of this row. He can't have the guild's while he is no member.</param>
public readonly record struct BattlePassRewardStateInfo(StageReward? reward, bool rewardReady, bool rewardAchieved, bool rewardUnlocked);

/// <summary>The rewards of this season, and how the player stands to them.</summary>
public interface IBattlePassRewardsInfo
{
    /// <summary>Raised when a reward was taken, a stage has opened, or the player has become a member.</summary>
    event Action OnChanged;

    int stagesTotal { get; }
    bool StageReady(int stage);
    BattlePassRewardStateInfo GetReward(BattlePassRow row, int stage);

    /// <summary>The number of rewards that can be taken now.</summary>
    int readyRewardsTotal { get; }
    void SetTaken(BattlePassRow row, int stage);
}

public sealed class BattlePassRewardsInfo : ListeningObject, IBattlePassRewardsInfo
{
    private readonly IBattlePassSeasonsConfig config;
    private readonly IBattlePassIdProvider idProvider;
    private readonly IBattlePassRewardsRepository repository;
    private readonly BattlePassRemoteStorage storage;

    public BattlePassRewardsInfo(
        IBattlePassSeasonsConfig config,
        IBattlePassIdProvider idProvider,
        IBattlePassRewardsRepository repository,
        BattlePassRemoteStorage storage
    )
    {
        (this.config, this.idProvider, this.repository, this.storage) = (config, idProvider, repository, storage);
        Listen(() => storage.OnOrdinaryRewardAchieved += TellStage, () => storage.OnOrdinaryRewardAchieved -= TellStage);
        Listen(() => storage.OnGuildRewardAchieved += TellStage, () => storage.OnGuildRewardAchieved -= TellStage);
        Listen(() => storage.OnBattlePassStageUnlocked += TellStage, () => storage.OnBattlePassStageUnlocked -= TellStage);
        Listen(() => storage.OnGuildPassActivated += Tell, () => storage.OnGuildPassActivated -= Tell);
        Listen(() => storage.OnGuildPassDeactivated += Tell, () => storage.OnGuildPassDeactivated -= Tell);
    }

    public event Action? OnChanged;

    public int stagesTotal => config.GetStageTotal(idProvider.currentBattlePassId);

    public int readyRewardsTotal =>
        Enumerable
            .Range(1, Math.Min(storage.GetReadyStage(), stagesTotal))
            .Sum(stage => (IsReady(BattlePassRow.Ordinary, stage) ? 1 : 0) + (IsReady(BattlePassRow.Guild, stage) ? 1 : 0));

    public bool StageReady(int stage) => storage.StageReady(stage);

    public BattlePassRewardStateInfo GetReward(BattlePassRow row, int stage)
    {
        StageReward? reward = repository.GetReward(row, idProvider.currentBattlePassId, stage);
        return new(reward, reward is not null && IsReady(row, stage), IsUnlocked(row) && IsTaken(row, stage), IsUnlocked(row));
    }

    public void SetTaken(BattlePassRow row, int stage)
    {
        if (row == BattlePassRow.Guild)
            storage.SetGuildRewardAchieved(stage);
        else
            storage.SetOrdinaryRewardAchieved(stage);
    }

    private bool IsUnlocked(BattlePassRow row) => row == BattlePassRow.Ordinary || storage.guildPassActivated;

    private bool IsTaken(BattlePassRow row, int stage) =>
        row == BattlePassRow.Guild ? storage.GuildRewardAchieved(stage) : storage.OrdinaryRewardAchieved(stage);

    private bool IsReady(BattlePassRow row, int stage) => IsUnlocked(row) && StageReady(stage) && !IsTaken(row, stage);

    private void TellStage(int stage) => Tell();

    private void Tell() => OnChanged?.Invoke();
}
