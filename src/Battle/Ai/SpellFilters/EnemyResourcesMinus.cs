namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps casts that take elements from enemies.</summary>
public sealed class EnemyResourcesMinus : ResourcesFilter
{
    protected override int GetGain(CastOutcome outcome, int cost) => outcome.enemyBefore.resources - outcome.enemyAfter.resources;
}
