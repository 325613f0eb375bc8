using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>One taste in targets. It keeps nothing of a choice, so all units share it.</summary>
public abstract class AiFilter : ObjectUnderProfiler
{
    /// <summary>The key by which the data names it.</summary>
    public string id { get; internal set; } = "";

    /// <summary>To whom the unit could go, each with the unit's cell as its target.</summary>
    public virtual List<AiContext> Find(AiContext context) => [];

    /// <summary>Which of some casts it prefers.</summary>
    public virtual List<AiContext> Filter(AiContext context, List<AiContext> source) => source;
}
