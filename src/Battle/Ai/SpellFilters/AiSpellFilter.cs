using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>
/// Keeps those casts that change a team in the way that the filter looks for. The match after each cast is compared with the match before
/// it.
/// </summary>
public abstract class AiSpellFilter : ObjectUnderProfiler
{
    /// <summary>The filter's whole key in the data.</summary>
    public string id { get; private set; } = "";

    /// <summary>The least change that counts.</summary>
    public int value { get; private set; }

    public AiSpellFilter Init(string id, int value)
    {
        (this.id, this.value) = (id, value);
        return this;
    }

    /// <returns>A new list, in the order of the source.</returns>
    public abstract List<AiContext> Filter(AiContext context, List<AiContext> source);

    protected void LogVariant(AiContext variant, int delta)
    {
        if (!AiLogInfo.Instance.enabled)
            return;
        string target = variant.target is not { } cell ? "" : cell.unit?.ToString() ?? cell.pos.ToShortString();
        AiLogInfo.Instance.AppendLine(
            $"Spell condition - [{id} ({value})] delta = [{delta}] spell [{variant.spell?.id}] target [{target}]"
        );
    }
}
