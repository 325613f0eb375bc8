using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>Cells that make whoever stands on them stronger or weaker in one way.</summary>
public abstract class TacticalCellTerm(TacticalCellEffect effect, TacticalCellAction action) : LogicPathValueCalculator
{
    public sealed override int? CalcCellValue(LogicPathFinderNode node, GroundCell cell, AiContext context, in UnitStats effectOfCell) =>
        cell.landscapeObject is { isTacticalCell: true } thing && thing.effect == effect && thing.action == action ? GetValue(node) : null;

    protected virtual int GetValue(LogicPathFinderNode node) => values[0];
}
