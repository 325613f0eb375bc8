namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Enemies are hurt.</summary>
public sealed class EnemyHpMinus : BestFilter
{
    protected override int GetChange(AiContext variant) =>
        AiVariantsHelper.CalcAiTeamHpValue(variant.caster.team.opposite) - AiVariantsHelper.CalcAiTeamHpValue(GetTeamAfter(variant).opposite);
}
