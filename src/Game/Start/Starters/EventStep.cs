using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Game.Start.Starters;

/// <summary>A line in the list of what the player sees on entering a regime.</summary>
internal sealed class EventStep(Action<RegimeEventsAutoRunner, IGameServicesProvider> add)
{
    /// <summary>Makes an event that needs one service. Where nobody has registered the service, there is no event.</summary>
    public static EventStep Of<T>(Func<IWidgetsStatusProvider, T, IAutoEvent> create)
        where T : class =>
        new(
            (runner, services) =>
            {
                if (services.Get<T>() is { } owner)
                    runner.AddAutoEvent(create(services.Require<IWidgetsStatusProvider>(), owner));
            }
        );

    /// <summary>An event that depends on whether the client has a game server.</summary>
    public static EventStep OfMode(Action<INetModeEntitiesFactory, RegimeEventsAutoRunner, IGameServicesProvider> add) =>
        new((runner, services) => add(services.Require<INetModeEntitiesFactory>(), runner, services));

    public void AddInto(RegimeEventsAutoRunner runner, IGameServicesProvider services) => add(runner, services);
}
