namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Enemies lose move points.</summary>
public sealed class EnemyMovepointsMinus : BestFilter
{
    protected override int GetChange(CastOutcome outcome) => outcome.enemyBefore.movepoints - outcome.enemyAfter.movepoints;
}
