using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Actions;

public sealed class SpellOperationActionRandom(Unit caster, Unit? target) : SpellOperationAction(caster, target)
{
    public List<Record> records { get; } = [];

    /// <summary>
    /// The result for one element: the operation's whole value, the change asked of this element, and the change that it really took.
    /// </summary>
    public readonly record struct Record(int stat, int value, int change, int delta);
}
