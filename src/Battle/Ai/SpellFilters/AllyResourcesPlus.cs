namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Friends win elements, beside those that the cast has cost.</summary>
public sealed class AllyResourcesPlus : ResourcesFilter
{
    protected override int GetGain(CastOutcome outcome, int cost) => outcome.ownAfter.resources - outcome.ownBefore.resources + cost;
}
