/*
 * Loads the list of house names that sets the order of the build menu and hands it out through
 * IBuildingsBuildOrderConfig.
 */
using Viruzurive.Common.Content;

namespace Viruzurive.Player.City;

/// <summary>In which order the build menu names the houses.</summary>
public sealed record BuildingsBuildOrderParametersConfig([IdOf<Kind.Building>] string[] buildingsOrder);

public interface IBuildingsBuildOrderConfig
{
    string[] buildingNames { get; }
}

public sealed class BuildingsBuildOrderConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<BuildingsBuildOrderParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(BuildingsBuildOrderParametersConfig parameters) =>
        new BuildingsBuildOrderConfig(parameters.buildingsOrder);

    public sealed class BuildingsBuildOrderConfig(string[] buildingNames) : BaseConfig(remoteConfigLoader: null), IBuildingsBuildOrderConfig
    {
        /// <summary>
        /// The loaded array itself, not a copy: readers must not sort or change it, or the order
        /// changes for the others too.
        /// </summary>
        public string[] buildingNames { get; } = buildingNames;
    }
}
