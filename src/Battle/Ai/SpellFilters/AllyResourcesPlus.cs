namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps casts by which friends win elements, not counting those that the cast costs.</summary>
public sealed class AllyResourcesPlus : ResourcesFilter
{
    protected override int GetGain(CastOutcome outcome, int cost) => outcome.ownAfter.resources - outcome.ownBefore.resources + cost;
}
