/*
 * Gives subclasses the services they choose a regime's auto events from; the runner that Build
 * returns plays them in the order they were added.
 */
namespace Viruzurive.PlayerView.MainScreen.AutoEvents;

/// <summary>Chooses the events of a regime and their order.</summary>
public abstract class RegimeEventsAutoRunnerBuilder(IGameServicesProvider servicesProvider) : ObjectUnderProfiler
{
    protected IGameServicesProvider servicesProvider { get; } = servicesProvider;
    protected IWidgetsStatusProvider widgetsStatusProvider { get; } = servicesProvider.Require<IWidgetsStatusProvider>();

    public abstract RegimeEventsAutoRunner Build();
}
