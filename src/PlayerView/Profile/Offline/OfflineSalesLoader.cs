/*
 * Registers a newly created repository of sales labels as metagame data, without asking a server,
 * then reports success within the call.
 */
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Offline;

public sealed class OfflineSalesLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        servicesProvider.Register(new SalesLabelsRepository(), GameData.Metagame);
        resultCallback?.Invoke(true);
    }
}
