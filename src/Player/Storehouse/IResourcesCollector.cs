using Viruzurive.Player.Money;

namespace Viruzurive.Player.Storehouse;

/// <summary>Puts what the player gains into the wallet, as far as there is room for it.</summary>
public interface IResourcesCollector
{
    /// <param name="appliedCallback">Called before the method returns, as soon as the income is in the wallet.</param>
    /// <param name="endVisualizingCallback">Called when all that is shown about it has ended.</param>
    void CollectResources(
        IIncome income,
        bool ignoreLimits,
        IResourceCollectionEffectConfig collectionEffectConfig,
        Action<IResourcesCollectionResult>? appliedCallback,
        Action<IResourcesCollectionResult>? endVisualizingCallback
    );

    /// <summary>
    /// Collects several incomes at once, such as those of all provinces. The room for each is calculated from the amounts before the first.
    /// </summary>
    void CollectResources(
        IReadOnlyList<ResourceCollectionAnimationParams> animations,
        bool ignoreLimits,
        Action<IResourcesCollectionResult>? endVisualizingCallback
    );
    bool CanFullyCollect(IIncome income);
}

public interface IResourcesCollectionResult
{
    IIncome acceptedResources { get; }
    IIncome rejectedResources { get; }
}

public sealed record ResourceCollectionAnimationParams(
    IIncome income,
    IResourceCollectionEffectConfig effectConfig,
    Action<IResourcesCollectionResult>? appliedCallback
);

/// <summary>Gives access to the current collector, for objects that exist longer than it does.</summary>
public interface IResourcesCollectorProvider
{
    IResourcesCollector currentResourcesCollector { get; }
}
