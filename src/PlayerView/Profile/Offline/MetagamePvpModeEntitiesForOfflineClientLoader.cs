/*
 * Registers the offline mode, rank and rank display of battles between players as metagame data.
 * The callback gets true within the call, but only after all three registrations, so whoever
 * continues from it can find them.
 */
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Offline;

public sealed class MetagamePvpModeEntitiesForOfflineClientLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        servicesProvider.Register(new OfflineModePvpMode(), GameData.Metagame);
        servicesProvider.Register(new OfflineModePvpRank(), GameData.Metagame);
        servicesProvider.Register(new OfflineModePvpRankDisplay(), GameData.Metagame);
        resultCallback?.Invoke(true);
    }
}
