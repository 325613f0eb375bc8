using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>The worth of cells that give move points.</summary>
public sealed class TokenMovepoints : LogicPathValueCalculator
{
    public override int? CalcCellValue(LogicPathFinderNode node, GroundCell cell, AiContext context, in UnitStats effect) =>
        effect.move > 0 ? values[0] : null;
}
