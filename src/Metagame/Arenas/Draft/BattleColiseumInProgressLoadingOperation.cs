/*
 * Resumes a saved draft run. The event is looked up by the id in the save, ArenaInjection.CanGoOn
 * decides, and then either the regime starts with the event's present opening or OnFailed is
 * raised.
 */
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>Goes on with the run in which the game was closed.</summary>
public sealed class BattleColiseumInProgressLoadingOperation(IGameServicesProvider servicesProvider, ArenaModeBattleSave save)
    : ILoadingOperation
{
    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        IArenaEventAccessProvider? provider = servicesProvider
            .Require<IArenaModeEventsRepository>()
            .GetEventForMode(ArenaMode.Colliseum, save.eventId);
        IArenaModeStorage storage = servicesProvider.Require<IArenaModeStorage>(nameof(ArenaMode.Colliseum));
        // A true answer implies a provider with an open event, which is why both may be used below
        // without a check. A run last played at 10 o'clock is refused if the present opening began
        // at 12.
        if (ArenaInjection.CanGoOn(provider, storage))
            servicesProvider
                .Require<IColliseumRegimeStarter>()
                .StartColiseumRegime(new ColliseumBattleConfig(provider!.closestEvent!, servicesProvider));
        else
            OnFailed?.Invoke();
        yield return null;
    }
}
