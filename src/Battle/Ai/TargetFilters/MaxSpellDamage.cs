namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the cast that hurts the enemies most; of equal ones the first.</summary>
public sealed class MaxSpellDamage : AiFilter
{
    public override List<AiContext> Filter(AiContext context, List<AiContext> source)
    {
        AiContext? best = null;
        int most = 0;
        foreach (AiContext variant in source)
        {
            CastOutcome outcome = variant.GetOutcome();
            int damage = outcome.enemyBefore.health - outcome.enemyAfter.health;
            variant.log = damage.ToString();
            if (damage > most)
                (best, most) = (variant, damage);
        }
        return best is null ? [] : [best];
    }
}
