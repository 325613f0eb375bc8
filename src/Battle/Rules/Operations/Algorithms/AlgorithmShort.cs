using Viruzurive.Battle.Rules.Spells;

namespace Viruzurive.Battle.Rules.Operations.Algorithms;

/// <summary>Four times as strong beside the caster, and nothing left five cells away.</summary>
public sealed class AlgorithmShort : Algorithm
{
    private const int Fades = 5;

    public override float Calc(SpellContext context) => FindDistance(context) is { } distance ? Math.Max(0, Fades - distance) : 1;
}
