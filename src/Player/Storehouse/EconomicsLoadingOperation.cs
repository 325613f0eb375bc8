/*
 * Creates the speed and capacity services from the economics config and the saved levels, and
 * registers both for the whole game. The configs, the economics storage, the clock and the
 * progress indicator must be available before it runs, and code that needs either service must run
 * after it.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Storehouse;

public sealed class EconomicsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IEconomicsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IEconomicsConfig>("")!;
        IEconomicsStorage storage = servicesProvider.Require<IEconomicsStorage>();
        servicesProvider.Register(new ResourcesAccelerator(storage, config, servicesProvider.Require<IClock>()), GameData.Common);
        servicesProvider.Register(new ResourcesStorageCapacityProvider(storage, config), GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
