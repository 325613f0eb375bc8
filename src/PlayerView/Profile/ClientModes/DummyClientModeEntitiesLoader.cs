/*
 * Loads nothing and reports success at once, for where a loader is expected but there is nothing
 * to load.
 */
namespace Viruzurive.PlayerView.Profile.ClientModes;

public sealed class DummyClientModeEntitiesLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback) => resultCallback?.Invoke(true);
}
