namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps casts that hurt enemies.</summary>
public sealed class EnemyHpMinus : BestFilter
{
    protected override int GetChange(CastOutcome outcome) => outcome.enemyBefore.hpValue - outcome.enemyAfter.hpValue;
}
