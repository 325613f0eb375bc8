namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Friends win elements, beside those that the cast has cost.</summary>
public sealed class AllyResourcesPlus : ResourcesFilter
{
    protected override int GetGain(AiContext variant, int cost) =>
        AiVariantsHelper.CalcAiTeamResourcesValue(GetTeamAfter(variant)) - AiVariantsHelper.CalcAiTeamResourcesValue(variant.caster.team) + cost;
}
