namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps casts that kill enemies.</summary>
public sealed class EnemyKill : ThresholdFilter
{
    protected override int GetChange(CastOutcome outcome) => outcome.enemyBefore.alive - outcome.enemyAfter.alive;
}
