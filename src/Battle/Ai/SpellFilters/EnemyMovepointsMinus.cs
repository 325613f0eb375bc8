namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Enemies lose move points.</summary>
public sealed class EnemyMovepointsMinus : BestFilter
{
    protected override int GetChange(AiContext variant) =>
        AiVariantsHelper.CalcAiTeamMovepointsValue(variant.caster.team.opposite) - AiVariantsHelper.CalcAiTeamMovepointsValue(GetTeamAfter(variant).opposite);
}
