namespace Viruzurive.Core.Loading;

/// <summary>A line in a starter's list: which operation, and how much of the loading bar is its own.</summary>
/// <param name="share">The operation's part of the starter's own share.</param>
public sealed class LoadingStep(float share, Func<IGameServicesProvider, float, ILoadingOperation> create)
{
    /// <summary>Whether the share is one of the whole bar, not of the starter's part.</summary>
    public bool isFixed { get; init; }

    public ILoadingOperation Create(IGameServicesProvider services, float progressFactor) =>
        create(services, isFixed ? share : progressFactor * share);
}
