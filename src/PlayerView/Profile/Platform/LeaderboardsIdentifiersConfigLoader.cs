/*
 * Fills in the step that the generic base leaves open: wrapping the settings in a
 * LeaderboardsIdentifiersConfig, which does the lookup.
 */
namespace Viruzurive.PlayerView.Profile.Platform;

public sealed class LeaderboardsIdentifiersConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<LeaderboardsIdentifiersSettings>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(LeaderboardsIdentifiersSettings parameters) => new LeaderboardsIdentifiersConfig(parameters);
}
