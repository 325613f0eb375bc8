namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps every cast that changes enough.</summary>
public abstract class ThresholdFilter : AiSpellFilter
{
    public override List<AiContext> Filter(AiContext context, List<AiContext> source)
    {
        List<AiContext> kept = [];
        foreach (AiContext variant in source)
        {
            if (GetChange(variant) is not { } delta) continue;
            LogVariant(variant, delta);
            kept.Add(variant);
        }
        return kept;
    }

    /// <summary>None when it isn't enough.</summary>
    protected abstract int? GetChange(AiContext variant);

    protected int? AtLeast(int delta) => delta != 0 && delta >= value ? delta : null;
}
