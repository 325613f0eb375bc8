using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.BattleSetup;

/// <param name="gameRegimeId">The kind of battle in which the hero was killed.</param>
public delegate void EnemyHeroKilledBattleEventDelegate(IHero hero, string gameRegimeId);
public delegate void DamagedCausedBattleEventDelegate(int amount, string gameRegimeId);

/// <param name="spellElementId">The spell's element: "Fire", "Air", "Earth" or "Water".</param>
public delegate void SpellBookSpellAppliedBattleEventDelegate(string spellElementId, string gameRegimeId);
public delegate void BattleCompletedBattleEventDelegate(IReadOnlyList<IHero> userTeam, string gameRegimeId);

/// <summary>Lets battles report what happens in them.</summary>
public interface IBattleEventsToMetagameReporter
{
    void ReportEnemyHeroKilled(IHero hero, string gameRegimeId);
    void ReportDamagedCaused(int amount, string gameRegimeId);
    void ReportSpellBookSpellApplied(string elementId, string gameRegimeId);
    void ReportBattleFinished(IReadOnlyList<IHero> heroes, string gameRegimeId);
}

/// <summary>Tells the rest of the game what happens in battles, without it having to know them.</summary>
public interface IBattleEventsProvider
{
    event EnemyHeroKilledBattleEventDelegate OnEnemyHeroKilled;
    event DamagedCausedBattleEventDelegate OnDamageCaused;
    event SpellBookSpellAppliedBattleEventDelegate OnSpellBookSpellApplied;
    event BattleCompletedBattleEventDelegate OnBattleCompleted;
}

/// <summary>Passes on what happens in battles. It outlives each of them, so that listeners needn't come back for the next one.</summary>
public sealed class BattleEventsToMetagameReporter : ObjectUnderProfiler, IBattleEventsToMetagameReporter, IBattleEventsProvider
{
    public event EnemyHeroKilledBattleEventDelegate? OnEnemyHeroKilled;
    public event DamagedCausedBattleEventDelegate? OnDamageCaused;
    public event SpellBookSpellAppliedBattleEventDelegate? OnSpellBookSpellApplied;
    public event BattleCompletedBattleEventDelegate? OnBattleCompleted;

    public void ReportEnemyHeroKilled(IHero hero, string gameRegimeId) => OnEnemyHeroKilled?.Invoke(hero, gameRegimeId);

    public void ReportDamagedCaused(int amount, string gameRegimeId) => OnDamageCaused?.Invoke(amount, gameRegimeId);

    public void ReportSpellBookSpellApplied(string elementId, string gameRegimeId) =>
        OnSpellBookSpellApplied?.Invoke(elementId, gameRegimeId);

    public void ReportBattleFinished(IReadOnlyList<IHero> heroes, string gameRegimeId) => OnBattleCompleted?.Invoke(heroes, gameRegimeId);
}
