namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps the casts that change a team most, provided that the change reaches the filter's threshold.</summary>
public abstract class BestFilter : AiSpellFilter
{
    public override List<AiContext> Filter(AiContext context, List<AiContext> source)
    {
        List<AiContext> kept = [];
        int best = int.MinValue;
        foreach (AiContext variant in source)
        {
            int delta = GetChange(variant.GetOutcome());
            if (delta == 0 || delta < value || delta < best)
                continue;
            if (delta > best)
                kept.Clear();
            best = delta;
            LogVariant(variant, delta);
            kept.Add(variant);
        }
        return kept;
    }

    protected abstract int GetChange(CastOutcome outcome);
}
