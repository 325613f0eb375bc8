using Viruzurive.Game.Core.Device.Alerts;
using Viruzurive.Game.Core.Device.ExpansionFile;
using Viruzurive.Game.Core.Loading;
using Viruzurive.Game.Core.Services;

namespace Viruzurive.Game.Core.Starters;

/// <summary>Comes before all else where a store delivers part of the game as a file of its own.</summary>
public sealed class AndroidObbLoader(IGameServicesProvider servicesProvider, float progressFactor, IObbDownloader downloader, IRuntimePermissions permissions)
    : DataLoader(servicesProvider, progressFactor)
{
    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor) =>
        [new AndroidObbLoadingOperation(servicesProvider.Require<INativeUI>(), downloader, permissions)];
}
