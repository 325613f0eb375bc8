namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Enemies lose elements.</summary>
public sealed class EnemyResourcesMinus : ResourcesFilter
{
    protected override int GetGain(CastOutcome outcome, int cost) => outcome.enemyBefore.resources - outcome.enemyAfter.resources;
}
