using Viruzurive.Core.Device.Alerts;
using Viruzurive.Core.Device.ExpansionFile;

namespace Viruzurive.Game.Start.Starters;

/// <summary>Comes before all else where a store delivers part of the game as a file of its own.</summary>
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
