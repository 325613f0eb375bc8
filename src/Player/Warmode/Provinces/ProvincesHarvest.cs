using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Player.Warmode.Provinces;

/// <summary>What lies ready in the player's provinces.</summary>
public sealed class ProvincesHarvest(IProvincesProvider provincesProvider, IResourcesCollector resourcesCollector) : ObjectUnderProfiler
{
    public IEnumerable<(IProvince Province, string CurrencyId, IIncome Income)> ready =>
        from province in provincesProvider.GetUserProvinces()
        from currencyId in province.GetCurrenciesLimits().currenciesMix
        let income = province.GetResourceIncome(currencyId)
        where income is not null
        select (province, currencyId, income);

    /// <summary>Collects the income. What the stores have no room for stays in the provinces.</summary>
    /// <param name="effectFrom">How the currencies of each province fly to their counters.</param>
    public void Collect(Func<IProvince, string, IResourceCollectionEffectConfig> effectFrom)
    {
        ResourceCollectionAnimationParams[] incomes =
        [
            .. from part in ready
            select new ResourceCollectionAnimationParams(part.Income, effectFrom(part.Province, part.CurrencyId), result =>
                part.Province.RemoveResources(result.acceptedResources)
            ),
        ];
        resourcesCollector.CollectResources(incomes, ignoreLimits: false, endVisualizingCallback: null);
    }
}
