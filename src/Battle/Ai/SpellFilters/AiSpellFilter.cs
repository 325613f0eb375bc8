using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Keeps those of the casts that a unit could make that change a team in its way, as far as the match after them shows.</summary>
public abstract class AiSpellFilter : ObjectUnderProfiler
{
    /// <summary>The whole key in the data.</summary>
    public string id { get; private set; } = "";

    /// <summary>The least change that counts.</summary>
    public int value { get; private set; }

    public AiSpellFilter Init(string id, int value)
    {
        (this.id, this.value) = (id, value);
        return this;
    }

    /// <returns>A list of its own, in the order of the source.</returns>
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
