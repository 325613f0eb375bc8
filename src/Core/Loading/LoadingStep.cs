namespace Viruzurive.Core.Loading;

/// <summary>A line in a starter's list: a loading operation and its share of the loading bar.</summary>
/// <param name="share">The operation's part of the starter's own share.</param>
public sealed class LoadingStep(float share, Func<IGameServicesProvider, float, ILoadingOperation> create)
{
    /// <summary>Whether the share counts for the whole bar instead of the starter's part.</summary>
    public bool isFixed { get; init; }

    public ILoadingOperation Create(IGameServicesProvider services, float progressFactor) =>
        create(services, isFixed ? share : progressFactor * share);
}
