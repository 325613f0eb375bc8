using Viruzurive.Common.Lifetime;
using Viruzurive.Game.Core.ClientModes;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Metagame.Products.Sales;

namespace Viruzurive.Game.Metagame.Profile.Offline;

public sealed class OfflineSalesLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        servicesProvider.Register(new SalesLabelsRepository(), GameData.Metagame);
        resultCallback?.Invoke(true);
    }
}
