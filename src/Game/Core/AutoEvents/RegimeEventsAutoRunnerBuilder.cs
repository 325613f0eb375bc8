/*
 * Base for builders that put together the runner of a regime's events. The status provider is
 * fetched while the builder is constructed, so that service has to be available before then, not
 * just when Build is called.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Core.Windows;

namespace Viruzurive.Game.Core.AutoEvents;

/// <summary>Chooses the events of a regime and their order.</summary>
public abstract class RegimeEventsAutoRunnerBuilder(IGameServicesProvider servicesProvider) : ObjectUnderProfiler
{
    protected IGameServicesProvider servicesProvider { get; } = servicesProvider;
    protected IWidgetsStatusProvider widgetsStatusProvider { get; } = servicesProvider.Require<IWidgetsStatusProvider>();

    public abstract RegimeEventsAutoRunner Build();
}
