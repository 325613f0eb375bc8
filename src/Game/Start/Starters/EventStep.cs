using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Game.Start.Starters;

/// <summary>A line in the list of what the player sees on entering a regime. A feature that isn't built yet stands there by the name of its event.</summary>
internal sealed class EventStep(Action<RegimeEventsAutoRunner, IGameServicesProvider> add)
{
    public EventStep(string unbuilt) : this(static (_, _) => { }) => unbuiltName = unbuilt;

    public string? unbuiltName { get; }

    /// <summary>An event over one service. Without the service there is no event.</summary>
    public static EventStep Of<T>(Func<IWidgetsStatusProvider, T, IAutoEvent> create) where T : class => new((runner, services) =>
    {
        if (services.Get<T>() is { } owner) runner.AddAutoEvent(create(services.Require<IWidgetsStatusProvider>(), owner));
    });

    /// <summary>Here a client with a game server has events of its own.</summary>
    public static EventStep OfMode(Action<INetModeEntitiesFactory, RegimeEventsAutoRunner, IGameServicesProvider> add) =>
        new((runner, services) => add(services.Require<INetModeEntitiesFactory>(), runner, services));

    public void AddInto(RegimeEventsAutoRunner runner, IGameServicesProvider services) => add(runner, services);
}
