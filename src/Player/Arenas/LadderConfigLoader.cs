/*
 * Turns the parameters of a wave-by-wave arena mode into a configuration that tells which
 * defenders and which reward belong to a wave. The two sealed loaders only fix the wave type and
 * the mode; their base wraps each event in a LadderEventConfig, which checks the waves and splits
 * them into two arrays of equal length. Entry 0 of both belongs to the reward that everybody gets,
 * so the first wave sits at index 1.
 */
using Viruzurive.Common.Content;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Arenas;

public sealed record LadderParametersConfig<TWave>(int hoursBeforeEndToChangeTimer, LadderEventParameters<TWave>[] events)
    : ArenaModeParametersConfig(hoursBeforeEndToChangeTimer)
    where TWave : ILadderWave;

/// <summary>An event in which defenders wait wave after wave.</summary>
public sealed record LadderEventParameters<TWave> : ArenaEventParameters
    where TWave : ILadderWave
{
    /// <summary>The settings of the waves. The first entry is no wave: it holds the reward that everybody gets.</summary>
    public required TWave[] waves { get; init; }
}

public interface ILadderWave
{
    IEnumerable<string> defenders { get; }
    string reward { get; }
}

/// <summary>One wave with up to three defenders. An empty id stands for no defender.</summary>
public sealed record SurvivalWave(
    [IdOf<Kind.Hero>] string defender1,
    [IdOf<Kind.Hero>] string defender2,
    [IdOf<Kind.Hero>] string defender3,
    [RewardText] string reward
) : ILadderWave
{
    /// <summary>
    /// Empty ids are still among these; LadderEventConfig drops them.
    /// </summary>
    IEnumerable<string> ILadderWave.defenders => [defender1, defender2, defender3];
}

public sealed record OneVsOneWave([IdOf<Kind.Hero>] string defender, [RewardText] string reward) : ILadderWave
{
    IEnumerable<string> ILadderWave.defenders => [defender];
}

public interface ILadderConfig : IArenaModeConfig
{
    /// <returns>None for an event that is gone.</returns>
    ILadderEventConfig? GetEventBy(string id);
}

public interface ILadderEventConfig : IArenaModeEventConfig
{
    /// <param name="wave">The wave's index, from 0. The last wave comes again and again.</param>
    IReadOnlyList<string> GetDefendersFor(int wave);
}

public abstract class LadderConfigLoader<TWave>(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader,
    ArenaMode mode
) : GameConfigLoaderBase<LadderParametersConfig<TWave>>(configPath, assetsProvider, remoteConfigLoader)
    where TWave : ILadderWave
{
    /// <summary>
    /// TWave isn't bound to be a class, so its array can't be passed as an ILadderWave[]; the inner
    /// spread builds a new one.
    /// </summary>
    protected override IConfig CreateConfig(LadderParametersConfig<TWave> parameters) =>
        new LadderConfig(mode, parameters, [.. parameters.events.Select(static one => new LadderEventConfig(one, [.. one.waves]))]);

    protected override IEnumerable<string> ListTextKeys(LadderParametersConfig<TWave> parameters) =>
        parameters.events.SelectMany(static one => one.textKeys);
}

public sealed class SurvivalConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : LadderConfigLoader<SurvivalWave>(configPath, assetsProvider, remoteConfigLoader, ArenaMode.Survival);

public sealed class OneVsOneConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : LadderConfigLoader<OneVsOneWave>(configPath, assetsProvider, remoteConfigLoader, ArenaMode.OneVsOne);

internal sealed class LadderConfig(ArenaMode mode, ArenaModeParametersConfig source, LadderEventConfig[] events)
    : ArenaModeConfig<LadderEventConfig>(mode, source, events),
        ILadderConfig
{
    /// <summary>
    /// The inherited method returns the concrete type, which doesn't satisfy the interface by
    /// itself, so this one forwards to it.
    /// </summary>
    ILadderEventConfig? ILadderConfig.GetEventBy(string id) => GetEventBy(id);
}

internal sealed class LadderEventConfig : ArenaEventConfig, ILadderEventConfig
{
    private readonly string[][] defenders;
    private readonly string[] rewards;

    /// <exception cref="ContentException"/>
    public LadderEventConfig(ArenaEventParameters source, ILadderWave[] waves)
        : base(source)
    {
        // A wave with the ids "a", "" and "c" keeps two defenders, in their order.
        defenders = [.. waves.Select(static wave => (string[])[.. wave.defenders.Where(static id => id.Length > 0)])];
        rewards = [.. waves.Select(static wave => wave.reward)];
        // Has to come before the search below, which starts at index 1 and would throw on an empty
        // array. It also keeps totalWaves at 1 or more.
        if (waves.Length < 2)
            throw Wrong("waves: needs what everybody gets, and a wave.");
        // Entry 0 is left out, as it needs no defenders. When each wave has some, FindIndex gives
        // -1, which the pattern rejects.
        if (Array.FindIndex(defenders, 1, static one => one.Length == 0) is > 0 and int empty)
            throw Wrong($"waves[{empty}]: nobody defends it.");
    }

    public override int totalWaves => rewards.Length - 1;

    /// <summary>
    /// With 5 waves there are 6 entries: wave 0 reads entry 1, wave 4 reads entry 5, and wave 9 is
    /// held at entry 5 too.
    /// </summary>
    public IReadOnlyList<string> GetDefendersFor(int wave) => defenders[Math.Min(wave + 1, totalWaves)];

    /// <summary>
    /// No 1 is added here, unlike for defenders, because this index already counts entry 0. Past
    /// the end, the last reward repeats.
    /// </summary>
    public override string GetRewardForWave(int wavesIndex) => rewards[Math.Min(wavesIndex, totalWaves)];
}
