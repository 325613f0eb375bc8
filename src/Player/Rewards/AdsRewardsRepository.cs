/*
 * Draws a reward from those whose level range includes the city's current level. UpdateRewardsList
 * filters the configuration once in the constructor and again at each level change. SelectReward
 * then draws from the prepared array by probability and has the result built.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.City;

namespace Viruzurive.Player.Rewards;

public interface IRewardsRepository
{
    IReward SelectReward();
}

/// <summary>Draws a small reward from those that the configuration has for the city's level.</summary>
public sealed class AdsRewardsRepository : ListeningObject, IRewardsRepository
{
    private readonly IRewardsRepositoryConfig config;
    private readonly ICityLevelProvider cityLevelProvider;
    private readonly IRandom<int> random;
    private readonly IRewardBuilder rewardBuilder;

    private IRewardConfig[] currentCityLevelRewards = [];

    public AdsRewardsRepository(
        IRewardsRepositoryConfig config,
        ICityLevelProvider cityLevelProvider,
        IRandom<int> random,
        IRewardBuilder rewardBuilder
    )
    {
        (this.config, this.cityLevelProvider, this.random, this.rewardBuilder) = (config, cityLevelProvider, random, rewardBuilder);
        Listen(
            () => cityLevelProvider.OnCityLevelChanged += UpdateRewardsList,
            () => cityLevelProvider.OnCityLevelChanged -= UpdateRewardsList
        );
        // The event tells only of changes, so without this call the list would stay empty until
        // the next one.
        UpdateRewardsList(cityLevelProvider.currentCityLevel);
    }

    /// <summary>
    /// A draw that gives nothing passes the builder an empty list, not null.
    /// </summary>
    public IReward SelectReward() =>
        rewardBuilder.BuildFrom(
            random.Draw(currentCityLevelRewards, static reward => reward.probability) is { } drawn ? [drawn.staff] : []
        );

    /// <summary>
    /// Both bounds are inclusive: a reward for levels 3 to 5 is in at 5 and out at 6.
    /// </summary>
    private void UpdateRewardsList(int newCityLevel) =>
        currentCityLevelRewards = [
            .. Enumerable
                .Range(0, config.rewardsTotal)
                .Select(config.GetRewardConfig)
                .Where(reward => reward.minCityLevel <= newCityLevel && newCityLevel <= reward.maxCityLevel),
        ];
}
