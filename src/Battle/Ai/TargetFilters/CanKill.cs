namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers casts by which somebody dies, on either side.</summary>
public sealed class CanKill : AiFilter
{
    public override List<AiContext> Filter(AiContext context, List<AiContext> source)
    {
        foreach (AiContext variant in source)
            variant.log = "";
        return source.FindAll(static variant => variant.GetOutcome().kills);
    }
}
