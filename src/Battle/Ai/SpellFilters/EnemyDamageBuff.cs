namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps casts that put a lasting harm on enemies, which hurts them again later.</summary>
public sealed class EnemyDamageBuff : ThresholdFilter
{
    protected override int GetChange(CastOutcome outcome) => outcome.enemyAfter.damageBuffs - outcome.enemyBefore.damageBuffs;
}
