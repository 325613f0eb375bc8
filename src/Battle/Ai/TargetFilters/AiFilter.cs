using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>One preference for targets. It keeps nothing of a choice, so all units share it.</summary>
public abstract class AiFilter : ObjectUnderProfiler
{
    /// <summary>The key by which the data names the filter.</summary>
    public string id { get; internal set; } = "";

    /// <summary>The units to which the unit could go, each as a context with that unit's cell as its target.</summary>
    public virtual List<AiContext> Find(AiContext context) => [];

    /// <summary>Those of the given casts that the filter prefers.</summary>
    public virtual List<AiContext> Filter(AiContext context, List<AiContext> source) => source;
}
