/*
 * Gives the first number when the cell's effect takes elements; otherwise null, so that the group
 * asks its next reason.
 */
using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>The worth of cells that take elements.</summary>
public sealed class DamageMana : LogicPathValueCalculator
{
    public override int? CalcCellValue(LogicPathFinderNode node, GroundCell cell, AiContext context, in UnitStats effect) =>
        effect.HasResourcesDecrease ? values[0] : null;
}
