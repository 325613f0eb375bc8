/*
 * Loads the tables of rewards for watched adverts and checks them before use. CreateConfig goes
 * through the city levels at which rewards start and throws if there is a gap or if the chances
 * don't add up to 100; otherwise it wraps the parameters in a config that is read by index. The
 * two sealed loaders differ only in the config name, which must match the one that
 * RewardsRepositoriesLoadingOperation asks for.
 */
namespace Viruzurive.Player.Rewards;

/// <summary>Small gifts for a watched film.</summary>
public sealed record RewardsRepositoryParametersConfig(RewardParametersConfig[] rewards);

/// <param name="staff">The reward.</param>
/// <param name="probability">The chance in percent that this reward is drawn. The rewards for one city level add up to 100.</param>
public sealed record RewardParametersConfig([RewardText] string staff, int minCityLevel, int maxCityLevel, int probability) : IRewardConfig;

public interface IRewardsRepositoryConfig
{
    int rewardsTotal { get; }
    IRewardConfig GetRewardConfig(int rewardIndex);
}

/// <summary>
/// Both city levels are inclusive, and staff is a text that RewardText can parse.
/// </summary>
public interface IRewardConfig
{
    string staff { get; }
    int minCityLevel { get; }
    int maxCityLevel { get; }
    int probability { get; }
}

public abstract class RewardsRepositoryConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader,
    string configName
) : GameConfigLoaderBase<RewardsRepositoryParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(RewardsRepositoryParametersConfig parameters)
    {
        // The first level that the starts seen so far don't account for. It begins at 0, so some
        // reward must start at level 0 or below.
        int reached = 0;
        foreach (int level in parameters.rewards.Select(reward => reward.minCityLevel).Distinct().Order())
        {
            RewardParametersConfig[] possible =
            [
                .. parameters.rewards.Where(reward => reward.minCityLevel <= level && level <= reward.maxCityLevel),
            ];
            if (level > reached)
                throw new ContentException($"rewards: nothing for the city level {reached}.");
            // This check also guards Min below, which would throw on an empty array: with no
            // possible reward the sum is 0 and the loop ends here.
            if (possible.Sum(reward => reward.probability) != 100)
                throw new ContentException(
                    $"rewards: the weights for the city level {level} are {possible.Sum(reward => reward.probability)}, not 100."
                );
            // The set changes when its first reward ends, so another must start by then. With A
            // for 0 to 9 and B for 0 to 4, both at 50, reached becomes 5. If C with 50 starts at
            // 5, the sum is 100 again; if it starts at 6, the gap at 5 is reported.
            reached = Math.Max(reached, possible.Min(reward => reward.maxCityLevel) + 1);
        }
        return new RewardsRepositoryConfig(configName, parameters);
    }

    public sealed class RewardsRepositoryConfig(string name, RewardsRepositoryParametersConfig source)
        : BaseConfig(remoteConfigLoader: null),
            IRewardsRepositoryConfig
    {
        public override string name { get; } = name;
        public int rewardsTotal => source.rewards.Length;

        public IRewardConfig GetRewardConfig(int rewardIndex) => source.rewards[rewardIndex];
    }
}

public sealed class TelescopeRewardsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : RewardsRepositoryConfigLoader(configPath, assetsProvider, remoteConfigLoader, SubsystemIdentity.TELESCOPE_REWARDS);

public sealed class AdAchievementRewardConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : RewardsRepositoryConfigLoader(configPath, assetsProvider, remoteConfigLoader, SubsystemIdentity.AD_ACHIEVEMENT_REWARDS);
