namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps casts that take move points from enemies.</summary>
public sealed class EnemyMovepointsMinus : BestFilter
{
    protected override int GetChange(CastOutcome outcome) => outcome.enemyBefore.movepoints - outcome.enemyAfter.movepoints;
}
