/*
 * Keeps each cast whose gain, as the subclass measures it, is above zero and reaches the threshold
 * as a percentage of the spell's cost.
 */
namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Compares elements won or taken with what the spell costs, in percent.</summary>
public abstract class ResourcesFilter : AiSpellFilter
{
    private const int FreeOfCharge = 999;

    public override List<AiContext> Filter(AiContext context, List<AiContext> source)
    {
        List<AiContext> kept = [];
        foreach (AiContext variant in source)
        {
            int cost = AiVariantsHelper.CalcAiCost(variant.spell!, variant.caster);
            int gain = GetGain(variant.GetOutcome(), cost);
            // Integer division drops the fraction: a gain of 1 at cost 3 is 33. A free spell skips
            // the division and the threshold, so its 999 only reaches the log.
            int delta = cost == 0 ? FreeOfCharge : gain * 100 / cost;
            if (gain <= 0 || cost != 0 && delta < value)
                continue;
            LogVariant(variant, delta);
            kept.Add(variant);
        }
        return kept;
    }

    protected abstract int GetGain(CastOutcome outcome, int cost);
}
