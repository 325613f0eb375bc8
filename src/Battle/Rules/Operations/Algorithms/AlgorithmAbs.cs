/*
 * Turns an operation's number into a whole change without the might, mod, luck and distance
 * factors that Algorithm multiplies in.
 */
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Operations.Algorithms;

/// <summary>The spell's number counts as it is written, whoever casts.</summary>
public sealed class AlgorithmAbs : Algorithm
{
    public override float Calc(SpellContext context) => 1;

    public override float CalculateLogicChange(float change, Operation operation, SpellContext context) => change;

    /// <summary>
    /// Overridden as well, because the base version would still apply luckBonus.
    /// </summary>
    public override int CalculateFinalChange(float change, Operation operation, SpellContext context) => (Calc(context) * change).ToFixed();
}
