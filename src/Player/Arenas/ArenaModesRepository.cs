using Viruzurive.Core.Pictures;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Arenas;

/// <summary>What there is to say about an event of any mode.</summary>
public sealed class ArenaModesRepository(IConfigsRepository configs, IRewardBuilder rewardBuilder, IRewardInfoBuilder rewardInfoBuilder)
    : ObjectUnderProfiler
{
    /// <exception cref="ArgumentException">The event is gone.</exception>
    public IArenaModeEventConfig GetConfigOf(ArenaMode mode, string eventId) =>
        configs.GetConfig<IArenaModeConfig>(mode.ToString())?.GetEventConfigBy(eventId)
        ?? throw new ArgumentException($"The arena has no event {eventId} in the mode {mode}.");

    /// <returns>What each wave brings, from the first one on. What everybody gets isn't among it.</returns>
    public IRewardInfo[] GetRewardsInfoFor(ArenaMode mode, string eventId)
    {
        IArenaModeEventConfig config = GetConfigOf(mode, eventId);
        return
        [
            .. Enumerable
                .Range(1, config.totalWaves)
                .Select(wave =>
                    rewardInfoBuilder.BuildFor(rewardBuilder.BuildFrom([config.GetRewardForWave(wave)]), RewardInfoPurpose.TowerEnd)
                ),
        ];
    }
}
