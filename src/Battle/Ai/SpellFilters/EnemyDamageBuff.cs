namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Enemies get what goes on hurting them.</summary>
public sealed class EnemyDamageBuff : ThresholdFilter
{
    protected override int? GetChange(AiContext variant) => AtLeast(
        AiVariantsHelper.CalcAiTeamDamageBuffCount(GetTeamAfter(variant).opposite) - AiVariantsHelper.CalcAiTeamDamageBuffCount(variant.caster.team.opposite));
}
