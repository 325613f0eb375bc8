/*
 * Loads nothing and reports success before the call returns; a null callback is allowed.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.Core.Services;

namespace Viruzurive.Game.Core.ClientModes;

public sealed class DummyClientModeEntitiesLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback) => resultCallback?.Invoke(true);
}
