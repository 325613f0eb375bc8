using Viruzurive.Battle.Rules.Spells;

namespace Viruzurive.Battle.Rules.Operations.Algorithms;

/// <summary>The spell is equally strong at any distance.</summary>
public sealed class AlgorithmBasic : Algorithm
{
    public override float Calc(SpellContext context) => 1;
}
