using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The proposal of one filter in a choice, for developers who look into it.</summary>
public sealed class AiDebugFilter : ObjectUnderProfiler
{
    public required string name { get; init; }

    /// <summary>The filter's weight in the choice.</summary>
    public required int prob { get; init; }

    /// <summary>How many targets the filter proposed.</summary>
    public required int variants { get; init; }

    /// <summary>Whether the filter's proposal was drawn.</summary>
    public bool selected { get; internal set; }

    /// <summary>The cells that the filter proposed, later the way that followed from them.</summary>
    public IReadOnlyList<IntVector2> cells { get; internal set; } = [];
}
