using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>The worth of cells on which no token lies.</summary>
public sealed class EmptyCell : LogicPathValueCalculator
{
    public override int? CalcCellValue(LogicPathFinderNode node, GroundCell cell, AiContext context, in UnitStats effect) =>
        cell.token is null ? values[0] : null;
}
