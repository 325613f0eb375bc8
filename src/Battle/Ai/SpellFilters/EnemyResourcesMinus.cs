namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Enemies lose elements.</summary>
public sealed class EnemyResourcesMinus : ResourcesFilter
{
    protected override int GetGain(AiContext variant, int cost) =>
        AiVariantsHelper.CalcAiTeamResourcesValue(variant.caster.team.opposite) - AiVariantsHelper.CalcAiTeamResourcesValue(GetTeamAfter(variant).opposite);
}
