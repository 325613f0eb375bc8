using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>The worth of cells that make the unit on them stronger or weaker in one way.</summary>
public abstract class TacticalCellTerm(TacticalCellEffect effect, TacticalCellAction action) : LogicPathValueCalculator
{
    public sealed override int? CalcCellValue(LogicPathFinderNode node, GroundCell cell, AiContext context, in UnitStats effectOfCell) =>
        cell.landscapeObject is { isTacticalCell: true } thing && thing.effect == effect && thing.action == action
            ? GetValue(context.caster)
            : null;

    protected virtual int GetValue(Unit unit) => values[0];
}
