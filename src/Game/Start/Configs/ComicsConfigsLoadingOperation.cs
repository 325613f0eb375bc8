/*
 * Loads the comics configuration alone under GameData.Comics; the common list holds the same
 * loader, for when everything is loaded.
 */
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Game.Start.Configs;

public sealed class ComicsConfigsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : ConfigsLoadingOperation(servicesProvider, GameData.Comics, progressFactor)
{
    protected override IEnumerable<ConfigSource> GetLoadersParameters(
        GameConfigsLocator configsLocator,
        IGameServicesProvider servicesProvider
    ) => [new(typeof(ComicsConfigLoader), configsLocator.comicsConfigLocation)];
}
