using Viruzurive.Core.Device.Alerts;
using Viruzurive.Core.Device.ExpansionFile;

namespace Viruzurive.Game.Start.Starters;

/// <summary>Gets the part of the game that some stores deliver as a file of its own. It runs before everything else.</summary>
public sealed class AndroidObbLoader(
    IGameServicesProvider servicesProvider,
    float progressFactor,
    IObbDownloader downloader,
    IRuntimePermissions permissions
) : DataLoader(servicesProvider, progressFactor)
{
    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
        IGameServicesProvider servicesProvider,
        float progressFactor
    ) => [new AndroidObbLoadingOperation(servicesProvider.Require<INativeUI>(), downloader, permissions)];
}
