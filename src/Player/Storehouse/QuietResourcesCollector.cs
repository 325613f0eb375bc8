/*
 * Adds income to the wallet without sound, flights or messages, so both callbacks run before the
 * method returns. StorageLimits divides each income into what fits and what doesn't, and only the
 * first part reaches the wallet. The rest is lost unless a callback uses the result.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Storehouse;

/// <summary>Collects where there is nothing to fly to and nobody to read a message: during a battle.</summary>
public sealed class QuietResourcesCollector(ICurrencyRepository currencyRepository, IResourcesStorageCapacityProvider capacityProvider)
    : ObjectUnderProfiler,
        IResourcesCollector
{
    private readonly StorageLimits limits = new(currencyRepository, capacityProvider);

    public bool CanFullyCollect(IIncome income) => limits.HasRoomFor(income);

    public void CollectResources(
        IIncome income,
        bool ignoreLimits,
        IResourceCollectionEffectConfig collectionEffectConfig,
        Action<IResourcesCollectionResult>? appliedCallback,
        Action<IResourcesCollectionResult>? endVisualizingCallback
    )
    {
        IResourcesCollectionResult result = limits.Split(income, ignoreLimits);
        currencyRepository.AddIncome(result.acceptedResources, notify: true, playSound: false);
        appliedCallback?.Invoke(result);
        endVisualizingCallback?.Invoke(result);
    }

    public void CollectResources(
        IReadOnlyList<ResourceCollectionAnimationParams> animations,
        bool ignoreLimits,
        Action<IResourcesCollectionResult>? endVisualizingCallback
    )
    {
        // The array is filled before the first income is added, so each split sees the same
        // starting amounts. With a limit of 100 and 90 held, two incomes of 10 are both accepted
        // whole and the wallet ends at 110.
        IResourcesCollectionResult[] results = [.. animations.Select(animation => limits.Split(animation.income, ignoreLimits))];
        for (int i = 0; i < results.Length; i++)
        {
            currencyRepository.AddIncome(results[i].acceptedResources, notify: true, playSound: false);
            animations[i].appliedCallback?.Invoke(results[i]);
        }
        // Runs once per income, and only after all of them are in the wallet.
        foreach (IResourcesCollectionResult result in results)
            endVisualizingCallback?.Invoke(result);
    }
}
