/*
 * Resumes a saved ladder battle while the game loads. Perform looks up the event and its run, ends
 * the run if it is already beaten, and otherwise has SetUp build the battle that the regime
 * starter launches. In all cases without a battle it raises OnFailed, so exactly one of the two
 * outcomes follows.
 */
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.Arenas.Ladders;

/// <summary>Goes on with the wave in which the game was closed, unless the whole team had fallen by then: that ends the run.</summary>
/// <param name="team">The team from the save; null where the run keeps the team itself.</param>
public sealed class BattleLadderInProgressLoadingOperation(
    IGameServicesProvider servicesProvider,
    ArenaMode mode,
    ArenaModeBattleSave save,
    string[]? team
) : ILoadingOperation
{
    /// <summary>
    /// Raised for a beaten run too, not only when something is missing.
    /// </summary>
    public event Action? OnFailed;

    /// <summary>
    /// As an iterator it does nothing until its first step, which does all the work before the
    /// single yield.
    /// </summary>
    public IEnumerator Perform()
    {
        string name = mode.ToString();
        IArenaModeStorage storage = servicesProvider.Require<IArenaModeStorage>(name);
        IArenaEventAccessProvider? provider = servicesProvider.Require<IArenaModeEventsRepository>().GetEventForMode(mode, save.eventId);
        LadderRun run = LadderRun.Of(storage, save.eventId);
        bool canGoOn = ArenaInjection.CanGoOn(provider, storage);
        if (canGoOn && run.isBeaten)
        {
            // ArenaModeEndModel counts a run with this mark as over, which makes its prizes ready.
            storage.SetJustFinished(save.eventId, true);
            canGoOn = false;
        }
        // The null-forgiving marks rely on CanGoOn having accepted the provider, so canGoOn must
        // stay first in the condition.
        if (canGoOn && SetUp(provider!.closestEvent!, run) is { } battle)
            servicesProvider.Require<IBattleRegimeStarter>().StartBattleRegime(battle);
        else
            OnFailed?.Invoke();
        yield return null;
    }

    private BattleConfig? SetUp(IArenaModeEvent opening, LadderRun run)
    {
        IHeroesRepository heroes = servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        ILadderEventConfig config = servicesProvider
            .Require<IConfigsRepository>()
            .GetConfig<ILadderConfig>(mode.ToString())!
            .GetEventBy(opening.id)!;
        // Only null falls back to the run's team; an empty saved team is kept and refused below.
        string[] heroesIds = team ?? [.. run.team];
        // One unknown hero is enough to refuse the battle, rather than start it with a smaller
        // team.
        if (heroesIds.Length == 0 || heroesIds.Any(id => heroes.GetHeroBy(id) is null))
            return null;
        IReadOnlyList<string> enemies = config.GetDefendersFor(run.wave);
        LadderInjection injection = LadderViewLoadingOperation.CreateInjection(mode, servicesProvider);
        injection.SetEvent(opening);
        // The injection and the battle get the same two teams, so they agree on who fights.
        injection.SetTeams(heroesIds, enemies);
        return new()
        {
            mapName = config.map,
            playerHeroesIds = heroesIds,
            enemyHeroesIds = enemies,
            battleInjection = injection,
        };
    }
}
