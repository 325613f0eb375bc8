namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Enemies die.</summary>
public sealed class EnemyKill : ThresholdFilter
{
    protected override int? GetChange(AiContext variant) =>
        AtLeast(variant.caster.team.opposite.aliveUnits.Count() - GetTeamAfter(variant).opposite.aliveUnits.Count());
}
