using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Actions;

public sealed class SpellOperationActionRandom(Unit caster, Unit? target) : SpellOperationAction(caster, target)
{
    public List<Record> records { get; } = [];

    /// <summary>One element: the operation's whole value, what was asked of this element, and what it really took.</summary>
    public readonly record struct Record(int stat, int value, int change, int delta);
}
