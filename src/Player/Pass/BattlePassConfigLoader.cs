/*
 * Describes the pass's config, checks it on loading and answers questions about it. CreateConfig
 * refuses parameters that break the rules the lookups rest on, then wraps the rest in a
 * BattlePassConfig. That one object serves three interfaces, so the code for stages, prices and
 * daily rewards each sees only its own part. Lookups by season and stage go through Find and give
 * null or 0 for what doesn't exist, so callers must expect that.
 */
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Pass;

/// <summary>
/// A new value also needs a case in BattlePassRewardsRepository.GetReward, which otherwise gives
/// null, and an entry in the dictionary of BattlePassCheck.Run, whose indexer otherwise throws.
/// </summary>
public enum BattlePassRewardType
{
    Resource = 0,
    Inventory = 1,
    Lootbox = 2,
    Hero = 3,
}

/// <param name="silverRewardForGuildPass">What members get each day.</param>
public sealed record BattlePassParametersConfig(
    BattlePassSeasonParametersConfig[] seasons,
    int silverRewardForGuildPass = 0,
    int goldRewardForGuildPass = 0,
    int victimsToUnlockStage = 50,
    int unlockStagePrice = 200
);

/// <summary>A table of rewards. Both rows have one for each stage.</summary>
public sealed record BattlePassSeasonParametersConfig(
    int id,
    BattlePassRewardParametersConfig[] ordinaryRewards,
    BattlePassRewardParametersConfig[] guildRewards
);

/// <param name="rewardId">The id of the currency, item, chest or hero that the player gets.</param>
/// <param name="amount">The number of pieces; always 1 for a hero.</param>
public sealed record BattlePassRewardParametersConfig(BattlePassRewardType type, [IdOf<Kind.Gift>] string rewardId, int amount)
    : IBattlePassRewardConfig
{
    /// <summary>
    /// The record calls this value type, so the interface's name for it has to be mapped by hand.
    /// The other two members match by name.
    /// </summary>
    BattlePassRewardType IBattlePassRewardConfig.rewardType => type;
}

public interface IBattlePassRewardConfig
{
    BattlePassRewardType rewardType { get; }
    string rewardId { get; }
    int amount { get; }
}

/// <summary>Stages count from 1.</summary>
public interface IBattlePassSeasonsConfig : IConfig
{
    IReadOnlyList<int> availableSeasons { get; }

    /// <returns>0 when there is no such table.</returns>
    int GetStageTotal(int seasonId);
    IBattlePassRewardConfig? GetBattlePassOrdinaryReward(int seasonId, int stage);
    IBattlePassRewardConfig? GetBattlePassGuildReward(int seasonId, int stage);
}

public interface IBattlePassStagesUnlockConfig : IConfig
{
    int victimsToUnlockStage { get; }

    /// <summary>The price for opening a stage, in gold.</summary>
    int unlockStagePrice { get; }
}

public interface IGuildPassDailyRewardConfig : IConfig
{
    int silverRewardForGuildPass { get; }
    int goldRewardForGuildPass { get; }
}

public sealed class BattlePassConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<BattlePassParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(BattlePassParametersConfig parameters)
    {
        // Ids 1, 2, 2 leave 2 distinct ones out of 3 and are refused. Find returns the first
        // match, so the second table with an id could never be reached.
        if (parameters.seasons.DistinctBy(static season => season.id).Count() < parameters.seasons.Length)
            throw new ContentException("seasons: two of them have one id.");
        // GetStageTotal measures the ordinary row alone, so its answer holds for the guild's row
        // only while both are equally long.
        if (Array.Find(parameters.seasons, static season => season.ordinaryRewards.Length != season.guildRewards.Length) is { } uneven)
            throw new ContentException($"seasons: the rows of {uneven.id} aren't of one length.");
        if (parameters.victimsToUnlockStage < 1)
            throw new ContentException("victimsToUnlockStage: every stage would be open.");
        return new BattlePassConfig(parameters);
    }

    public sealed class BattlePassConfig(BattlePassParametersConfig parameters)
        : BaseConfig(remoteConfigLoader: null),
            IGuildPassDailyRewardConfig,
            IBattlePassStagesUnlockConfig,
            IBattlePassSeasonsConfig
    {
        public int silverRewardForGuildPass => parameters.silverRewardForGuildPass;
        public int goldRewardForGuildPass => parameters.goldRewardForGuildPass;
        public int victimsToUnlockStage => parameters.victimsToUnlockStage;
        public int unlockStagePrice => parameters.unlockStagePrice;
        /// <summary>
        /// Copied once, in the order of the config and not sorted. BattlePassIdProvider.ChooseFor
        /// works with positions in this list, so reordering the seasons can change which table it
        /// picks.
        /// </summary>
        public IReadOnlyList<int> availableSeasons { get; } = [.. parameters.seasons.Select(static season => season.id)];

        /// <summary>
        /// An unknown id gives 0, so callers that count up to the total find no stages.
        /// </summary>
        public int GetStageTotal(int seasonId) => Find(seasonId)?.ordinaryRewards.Length ?? 0;

        /// <summary>
        /// Stage 1 is index 0. Stage 0 becomes index -1, for which ElementAtOrDefault gives null
        /// just as it does past the end, so no range check is needed.
        /// </summary>
        public IBattlePassRewardConfig? GetBattlePassOrdinaryReward(int seasonId, int stage) =>
            Find(seasonId)?.ordinaryRewards.ElementAtOrDefault(stage - 1);

        public IBattlePassRewardConfig? GetBattlePassGuildReward(int seasonId, int stage) =>
            Find(seasonId)?.guildRewards.ElementAtOrDefault(stage - 1);

        /// <summary>
        /// Null when no season has the id. The callers pass that on with ?. instead of throwing.
        /// </summary>
        private BattlePassSeasonParametersConfig? Find(int seasonId) => Array.Find(parameters.seasons, season => season.id == seasonId);
    }
}
