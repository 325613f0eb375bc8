namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps every cast that changes a team by at least the filter's threshold.</summary>
public abstract class ThresholdFilter : AiSpellFilter
{
    public override List<AiContext> Filter(AiContext context, List<AiContext> source)
    {
        List<AiContext> kept = [];
        foreach (AiContext variant in source)
        {
            int delta = GetChange(variant.GetOutcome());
            if (delta == 0 || delta < value)
                continue;
            LogVariant(variant, delta);
            kept.Add(variant);
        }
        return kept;
    }

    protected abstract int GetChange(CastOutcome outcome);
}
