/*
 * Counts what the player does in battles towards the tasks of game events. Each counter subscribes
 * to one event of IBattleEventsProvider through Listen, which gets the removal along with the
 * subscription, so that GameEventTaskCounter can end it when the run is over. A handler first
 * checks whether the hero or spell is wanted, then calls Count, which checks the kind of battle
 * and adds to the stored value. The abstract counters for killed and used heroes leave only the
 * choice of hero to their subclasses.
 */
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.Events.Counters;

/// <param name="battleRegimes">Kinds of battle that count. Empty for all.</param>
public abstract class GameEventBattleTaskCounter(string taskId, IReadOnlyList<string> battleRegimes, IGameEventTasksCountersStorage storage)
    : GameEventTaskCounter(taskId, storage)
{
    /// <summary>
    /// The last check before the stored value changes. With two regimes listed, a battle of a third
    /// kind adds nothing and raises no OnIncreased; the names have to match exactly, including
    /// case.
    /// </summary>
    protected void Count(int amount, string gameRegime)
    {
        if (battleRegimes.Count == 0 || battleRegimes.Contains(gameRegime))
            IncreaseCounter(amount);
    }
}

public abstract class GameEventKillHeroesTaskCounter(
    string taskId,
    IBattleEventsProvider eventsProvider,
    IReadOnlyList<string> battleRegimes,
    IGameEventTasksCountersStorage storage
) : GameEventBattleTaskCounter(taskId, battleRegimes, storage)
{
    protected override void SubscribeToEvents() =>
        Listen(() => eventsProvider.OnEnemyHeroKilled += EnemyHeroKilled, () => eventsProvider.OnEnemyHeroKilled -= EnemyHeroKilled);

    protected abstract bool IsWanted(IHero hero);

    /// <summary>
    /// Called for one hero at a time, so three wanted heroes killed in one battle add 3.
    /// </summary>
    private void EnemyHeroKilled(IHero hero, string gameRegime)
    {
        if (IsWanted(hero))
            Count(1, gameRegime);
    }
}

public sealed class GameEventKillHeroesOfKindredTaskCounter(
    string taskId,
    string desiredKindred,
    IBattleEventsProvider eventsProvider,
    IReadOnlyList<string> battleRegimes,
    IGameEventTasksCountersStorage storage
) : GameEventKillHeroesTaskCounter(taskId, eventsProvider, battleRegimes, storage)
{
    /// <summary>
    /// A hero without a kindred gives null here, which doesn't equal the id of a wanted kindred, so
    /// he isn't counted.
    /// </summary>
    protected override bool IsWanted(IHero hero) => hero.heroKindred?.id == desiredKindred;
}

public sealed class GameEventKillHeroesOfRaceTaskCounter(
    string taskId,
    string desiredRace,
    IBattleEventsProvider eventsProvider,
    IReadOnlyList<string> battleRegimes,
    IGameEventTasksCountersStorage storage
) : GameEventKillHeroesTaskCounter(taskId, eventsProvider, battleRegimes, storage)
{
    protected override bool IsWanted(IHero hero) => hero.heroRace?.id == desiredRace;
}

public sealed class GameEventCauseDamageTaskCounter(
    string taskId,
    IBattleEventsProvider eventsProvider,
    IReadOnlyList<string> battleRegimes,
    IGameEventTasksCountersStorage storage
) : GameEventBattleTaskCounter(taskId, battleRegimes, storage)
{
    /// <summary>
    /// Count itself is the handler, so its parameters have to keep matching the event: the damage
    /// comes first and is added in full. A blow of 250 adds 250, not 1.
    /// </summary>
    protected override void SubscribeToEvents() =>
        Listen(() => eventsProvider.OnDamageCaused += Count, () => eventsProvider.OnDamageCaused -= Count);
}

/// <summary>
/// Counts battles in which certain heroes took part. A battle counts once, however many of them were there, and whether it was won or lost.
/// </summary>
public abstract class GameEventUseHeroesTaskCounter(
    string taskId,
    IBattleEventsProvider eventsProvider,
    IReadOnlyList<string> battleRegimes,
    IGameEventTasksCountersStorage storage
) : GameEventBattleTaskCounter(taskId, battleRegimes, storage)
{
    protected override void SubscribeToEvents() =>
        Listen(() => eventsProvider.OnBattleCompleted += BattleCompleted, () => eventsProvider.OnBattleCompleted -= BattleCompleted);

    protected abstract bool IsWanted(IHero hero);

    private void BattleCompleted(IReadOnlyList<IHero> userTeam, string gameRegime)
    {
        // Any stops at the first wanted hero, so a team with three of them still adds 1, and an
        // empty team adds nothing.
        if (userTeam.Any(IsWanted))
            Count(1, gameRegime);
    }
}

public sealed class GameEventUseHeroesOfKindredTaskCounter(
    string taskId,
    string desiredKindred,
    IBattleEventsProvider eventsProvider,
    IReadOnlyList<string> battleRegimes,
    IGameEventTasksCountersStorage storage
) : GameEventUseHeroesTaskCounter(taskId, eventsProvider, battleRegimes, storage)
{
    protected override bool IsWanted(IHero hero) => hero.heroKindred?.id == desiredKindred;
}

public sealed class GameEventUseHeroesOfRaceTaskCounter(
    string taskId,
    string desiredRace,
    IBattleEventsProvider eventsProvider,
    IReadOnlyList<string> battleRegimes,
    IGameEventTasksCountersStorage storage
) : GameEventUseHeroesTaskCounter(taskId, eventsProvider, battleRegimes, storage)
{
    /// <summary>
    /// As with the kindred, a hero whose race is null doesn't match a wanted race.
    /// </summary>
    protected override bool IsWanted(IHero hero) => hero.heroRace?.id == desiredRace;
}

/// <param name="desiredElement">The element that counts. A spell with several elements counts for each of them.</param>
public sealed class GameEventUseSpellBookSpellTaskCounter(
    string taskId,
    string desiredElement,
    IBattleEventsProvider eventsProvider,
    IReadOnlyList<string> battleRegimes,
    IGameEventTasksCountersStorage storage
) : GameEventBattleTaskCounter(taskId, battleRegimes, storage)
{
    protected override void SubscribeToEvents() =>
        Listen(() => eventsProvider.OnSpellBookSpellApplied += SpellApplied, () => eventsProvider.OnSpellBookSpellApplied -= SpellApplied);

    /// <summary>
    /// Each call brings a single element id, which is compared as a whole, and a match adds 1
    /// whatever the spell did.
    /// </summary>
    private void SpellApplied(string spellElementId, string gameRegime)
    {
        if (spellElementId == desiredElement)
            Count(1, gameRegime);
    }
}
