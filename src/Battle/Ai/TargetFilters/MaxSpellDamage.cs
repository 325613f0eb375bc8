using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The cast that hurts the enemies most; of equal ones the first.</summary>
public sealed class MaxSpellDamage : AiFilter
{
    public override List<AiContext> Filter(AiContext context, List<AiContext> source)
    {
        AiContext? best = null;
        int most = 0;
        foreach (AiContext variant in source)
        {
            if (variant.GetResultScene().GetUnitById(variant.caster) is not { } copy) continue;
            int damage = SumHealth(variant.caster.team.opposite) - SumHealth(copy.team.opposite);
            variant.log = damage.ToString();
            if (damage > most) (best, most) = (variant, damage);
        }
        return best is null ? [] : [best];
    }

    private static int SumHealth(Team team)
    {
        int sum = 0;
        foreach (Unit unit in team.units) sum += unit.hp;
        return sum;
    }
}
