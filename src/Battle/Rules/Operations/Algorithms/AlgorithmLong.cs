using Viruzurive.Battle.Rules.Spells;

namespace Viruzurive.Battle.Rules.Operations.Algorithms;

/// <summary>The spell is stronger the further away its target is.</summary>
public sealed class AlgorithmLong : Algorithm
{
    public override float Calc(SpellContext context) => FindDistance(context) ?? 1;
}
