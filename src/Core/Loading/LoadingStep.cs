namespace Viruzurive.Core.Loading;

/// <summary>
/// A line in a starter's list: which operation, and how much of the loading bar is its own. A feature that isn't built yet stands there by the name
/// of its operation, and only its share counts.
/// </summary>
/// <param name="share">Of the starter's own share.</param>
public sealed class LoadingStep(float share, Func<IGameServicesProvider, float, ILoadingOperation> create)
{
    /// <param name="meanwhile">Registers what other features can't do without.</param>
    public LoadingStep(string unbuilt, float share, Action<IGameServicesProvider>? meanwhile = null)
        : this(share, (services, progressFactor) => new UnbuiltLoadingOperation(services, progressFactor, meanwhile))
    {
        unbuiltName = unbuilt;
    }

    public string? unbuiltName { get; }

    /// <summary>The share is one of the whole bar.</summary>
    public bool isFixed { get; init; }

    public ILoadingOperation Create(IGameServicesProvider services, float progressFactor) => create(services, isFixed ? share : progressFactor * share);
}
