/*
 * Registers, as common data, a range changer that ignores its conditions, and reports success
 * within the call, since there is nothing to wait for.
 */
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Offline;

public sealed class CommonPvpModeEntitiesForOfflineClientLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        servicesProvider.Register(new OfflineModePvpOpponentsRangeChanger(), GameData.Common);
        resultCallback?.Invoke(true);
    }
}
