/*
 * Builds the provinces of the campaign and registers them with the services that depend on them.
 * The configurations, storage, clock, capacity provider and accelerator must be available before
 * Perform runs. All the work happens before the single yield, so it takes one step of the
 * enumerator.
 */
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Player.Warmode.Provinces;

public sealed class ProvincesLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        ProvincesProvider provinces = new();
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IWarmodeStorage storage = servicesProvider.Require<IWarmodeStorage>();
        IClock clock = servicesProvider.Require<IClock>();
        IEnemyArmiesConfig armies = configs.GetConfig<IEnemyArmiesConfig>("")!;
        ProvinceIncomeCounter counter = new(
            clock,
            servicesProvider.Require<IResourcesStorageCapacityProvider>(),
            servicesProvider.Require<IResourcesAccelerator>()
        );
        IProvincesConfig config = configs.GetConfig<IProvincesConfig>("")!;
        // Creating a native province may already write its accumulation start to storage.
        for (int i = 0; i < config.provincesTotal; i++)
            provinces.AddProvince(new Province(config, i, storage, armies, clock, counter));
        servicesProvider.Register(provinces, GameData.Metagame);
        servicesProvider.Register(new ProvinceRelations(config), GameData.Metagame);
        // Has to follow the loop, because its constructor reads the ids and incomes of the
        // provinces added so far.
        servicesProvider.Register(new ProvincesIncomeChangeHandler(provinces, clock), GameData.Metagame);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
