using Viruzurive.Battle.Rules.Spells;

namespace Viruzurive.Battle.Rules.Operations.Algorithms;

/// <summary>The spell is four times as strong on targets beside the caster, and has no effect from five cells on.</summary>
public sealed class AlgorithmShort : Algorithm
{
    private const int Fades = 5;

    public override float Calc(SpellContext context) => FindDistance(context) is { } distance ? Math.Max(0, Fades - distance) : 1;
}
