/*
 * Loads the two time settings for what moves on the houses; the loader wraps the parsed record in
 * a config object that offers them through IAnimationsHelpConfig.
 */
namespace Viruzurive.Player.City;

/// <summary>How often something moves on a house. Seconds of the game clock.</summary>
public sealed record CityAnimationsHelpParametersConfig(int timeBetweenAnimations, int resetAnimationTime);

public interface IAnimationsHelpConfig
{
    int timeBetweenAnimations { get; }
    int resetAnimationTime { get; }
}

public sealed class AnimationsHelpConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<CityAnimationsHelpParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(CityAnimationsHelpParametersConfig parameters) => new AnimationHelpConfig(parameters);

    public sealed class AnimationHelpConfig(CityAnimationsHelpParametersConfig source)
        : BaseConfig(remoteConfigLoader: null),
            IAnimationsHelpConfig
    {
        /// <summary>
        /// Both values come straight from the record, with no limit or default applied, so a 0 in
        /// the config reaches the reader as 0.
        /// </summary>
        public int timeBetweenAnimations => source.timeBetweenAnimations;
        public int resetAnimationTime => source.resetAnimationTime;
    }
}
