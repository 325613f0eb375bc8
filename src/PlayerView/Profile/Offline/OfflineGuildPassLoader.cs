/*
 * Registers the daily chest that is never visible as metagame data, so that a request for one
 * still finds an object, then reports success.
 */
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Offline;

public sealed class OfflineGuildPassLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        servicesProvider.Register(new OfflineModeGuildPassDailyChest(), GameData.Metagame);
        resultCallback?.Invoke(true);
    }
}
