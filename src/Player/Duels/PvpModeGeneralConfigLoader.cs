using System.Globalization;
using Viruzurive.Common.Content;
using Viruzurive.Core.Device;

namespace Viruzurive.Player.Duels;

/// <param name="maps">Where duels are fought.</param>
/// <param name="aggressorVictoryGloryPointsReward">The glory for an attacker who wins.</param>
/// <param name="pvpModeUnlockCityLevel">The city level from which on the player can take part in duels.</param>
public sealed record PvpModeGeneralParametersConfig(
    Id<Kind.Map>[] maps,
    int aggressorVictoryGloryPointsReward,
    int victimVictoryGloryPointsReward,
    int aggressorLoseGloryPointsReward,
    int victimLoseGloryPointsReward,
    int maxBattleRounds,
    int pvpModeUnlockCityLevel,
    GloryPointsRewardMods[] rewardModifiers
);

/// <summary>Factors for the glory points, which depend on the difference between the two players' ranks.</summary>
/// <param name="minRanksDiff">
/// The attacker's rank less that of the attacked one, both ends included: below 0 the attacker is the better one.
/// </param>
public sealed record GloryPointsRewardMods(
    int minRanksDiff,
    int maxRanksDiff,
    float aggressorVictoryMod,
    float victimVictoryMod,
    float aggressorLoseMod,
    float victimLoseMod
);

public interface IPvpModeGeneralConfig : IConfig
{
    /// <summary>The rules of glory, as the server reads them.</summary>
    string rewardJson { get; }
    int mapsTotal { get; }
    string GetMapNameAt(int mapIndex);
    int maxBattleRoundsToWin { get; }
    int pvpModeUnlockCityLevel { get; }
}

public sealed class PvpModeGeneralConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<PvpModeGeneralParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(PvpModeGeneralParametersConfig parameters)
    {
        if (parameters.maps.Length == 0)
            throw new ContentException("maps: there is none.");
        if (parameters.maxBattleRounds < 1)
            throw new ContentException("maxBattleRounds: every battle would be lost at once.");
        return new PvpModeGeneralConfig(parameters);
    }

    public sealed class PvpModeGeneralConfig(PvpModeGeneralParametersConfig parameters)
        : BaseConfig(remoteConfigLoader: null),
            IPvpModeGeneralConfig
    {
        public string rewardJson { get; } =
            string.Create(
                CultureInfo.InvariantCulture,
                $$"""{"avd":{{parameters.aggressorVictoryGloryPointsReward}},"ald":{{parameters.aggressorLoseGloryPointsReward}},"vvd":{{parameters.victimVictoryGloryPointsReward}},"vld":{{parameters.victimLoseGloryPointsReward}},"mods":[{{string.Join(',', parameters.rewardModifiers.Select(Write))}}]}"""
            );

        public int mapsTotal => parameters.maps.Length;
        public int maxBattleRoundsToWin => parameters.maxBattleRounds;
        public int pvpModeUnlockCityLevel => parameters.pvpModeUnlockCityLevel;

        public string GetMapNameAt(int mapIndex) => parameters.maps[mapIndex];

        private static string Write(GloryPointsRewardMods mods) =>
            string.Create(
                CultureInfo.InvariantCulture,
                $$"""{"min":{{mods.minRanksDiff}},"max":{{mods.maxRanksDiff}},"avm":{{mods.aggressorVictoryMod}},"alm":{{mods.aggressorLoseMod}},"vvm":{{mods.victimVictoryMod}},"vlm":{{mods.victimLoseMod}}}"""
            );
    }
}

public interface IPvpMapSelector
{
    string SelectMap();
}

public sealed class PvpMapSelector(IRandom<int> random, IPvpModeGeneralConfig config) : ObjectUnderProfiler, IPvpMapSelector
{
    public string SelectMap() => config.GetMapNameAt(random.Range(0, config.mapsTotal));
}
