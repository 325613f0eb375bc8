/*
 * Registers the objects that answer for the game server and its connection as common data. Success
 * is reported only afterwards, so whatever runs next can already call them.
 */
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Offline;

public sealed class ServerOfflineEmulatorLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        servicesProvider.Register(new OfflineModeServer(), GameData.Common);
        servicesProvider.Register(new OfflineConnectionStateHandler(), GameData.Common);
        resultCallback?.Invoke(true);
    }
}
