using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Actions;

/// <summary>What one operation of a cast did to each of its targets.</summary>
public sealed class SpellOperationBlock(Operation operation) : ObjectUnderProfiler
{
    public Operation operation { get; } = operation;
    public List<SpellOperationAction> operations { get; } = [];
}
