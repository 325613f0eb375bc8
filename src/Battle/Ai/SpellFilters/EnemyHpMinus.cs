namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Enemies are hurt.</summary>
public sealed class EnemyHpMinus : BestFilter
{
    protected override int GetChange(CastOutcome outcome) => outcome.enemyBefore.hpValue - outcome.enemyAfter.hpValue;
}
