/*
 * Chains loaders so that each starts only when the one before has reported success, and gives the
 * caller a single result. ExecuteLoader starts the loader at an index and passes it a callback
 * that moves on to the next index or reports the failure.
 */
namespace Viruzurive.PlayerView.Profile.ClientModes;

/// <summary>Runs several loaders one after another, up to the first that fails.</summary>
public sealed class CompositeClientModeEntitiesLoader(IReadOnlyList<IClientModeEntitiesLoader> loaders)
    : ObjectUnderProfiler,
        IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback) =>
        ExecuteLoader(0, servicesProvider, resultCallback);

    private void ExecuteLoader(int index, IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        // An empty list succeeds at once. With two loaders, the second one's success leads to
        // index 2, which equals the count, and reports true.
        if (index == loaders.Count)
        {
            resultCallback?.Invoke(true);
            return;
        }
        loaders[index]
            .LoadModeEntities(servicesProvider, success =>
            {
                if (success)
                    ExecuteLoader(index + 1, servicesProvider, resultCallback);
                else
                    resultCallback?.Invoke(false);
            });
    }
}
