using Viruzurive.Battle.Rules.Spells;

namespace Viruzurive.Battle.Rules.Operations.Algorithms;

/// <summary>The further, the stronger.</summary>
public sealed class AlgorithmLong : Algorithm
{
    public override float Calc(SpellContext context) => FindDistance(context) ?? 1;
}
