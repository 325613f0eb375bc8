using Viruzurive.Player.Money;

namespace Viruzurive.Player.Storehouse;

/// <summary>Gives out the collector of the loaded screen, or one without effects while there is none.</summary>
public sealed class ResourcesCollectorProvider(IGameServicesProvider servicesProvider) : ObjectUnderProfiler, IResourcesCollectorProvider
{
    private readonly QuietResourcesCollector quiet = new(
        servicesProvider.Require<ICurrencyRepository>(),
        servicesProvider.Require<IResourcesStorageCapacityProvider>()
    );

    public IResourcesCollector currentResourcesCollector => servicesProvider.Get<IResourcesCollector>() ?? quiet;
}
