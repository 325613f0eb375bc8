namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Enemies get what goes on hurting them.</summary>
public sealed class EnemyDamageBuff : ThresholdFilter
{
    protected override int GetChange(CastOutcome outcome) => outcome.enemyAfter.damageBuffs - outcome.enemyBefore.damageBuffs;
}
