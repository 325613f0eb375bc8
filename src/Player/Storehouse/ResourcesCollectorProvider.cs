using Viruzurive.Player.Money;

namespace Viruzurive.Player.Storehouse;

/// <summary>While no metagame is loaded, it hands out one that shows nothing.</summary>
public sealed class ResourcesCollectorProvider(IGameServicesProvider servicesProvider) : ObjectUnderProfiler, IResourcesCollectorProvider
{
    private readonly QuietResourcesCollector quiet = new(
        servicesProvider.Require<ICurrencyRepository>(),
        servicesProvider.Require<IResourcesStorageCapacityProvider>()
    );

    public IResourcesCollector currentResourcesCollector => servicesProvider.Get<IResourcesCollector>() ?? quiet;
}
