using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>What one filter proposed in a choice.</summary>
public sealed class AiDebugFilter : ObjectUnderProfiler
{
    public required string name { get; init; }

    /// <summary>Its weight.</summary>
    public required int prob { get; init; }

    /// <summary>How much it proposed.</summary>
    public required int variants { get; init; }

    /// <summary>Its proposal was drawn.</summary>
    public bool selected { get; internal set; }

    /// <summary>The cells that it proposed, then the way that came of them.</summary>
    public IReadOnlyList<IntVector2> cells { get; internal set; } = [];
}
