/*
 * Gives the offline metagame its repository of sales labels.
 */
using Viruzurive.Game.Metagame.Products.Sales;
using Viruzurive.Game.Metagame.Profile.ClientModes;

namespace Viruzurive.Game.Metagame.Profile.Offline;

public sealed class OfflineSalesLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        // Registered before success is reported, so that whatever the callback starts can already
        // find the repository.
        servicesProvider.Register(new SalesLabelsRepository(), GameData.Metagame);
        resultCallback?.Invoke(true);
    }
}
