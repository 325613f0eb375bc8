namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Friends are healed.</summary>
public sealed class AllyHpPlus : BestFilter
{
    protected override int GetChange(AiContext variant) =>
        AiVariantsHelper.CalcAiTeamHpValue(GetTeamAfter(variant)) - AiVariantsHelper.CalcAiTeamHpValue(variant.caster.team);
}
