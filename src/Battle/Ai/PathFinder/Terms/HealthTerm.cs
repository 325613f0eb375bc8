using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>
/// The worth of cells that change the bot's health. The data gives three numbers: if the cell brought the bot's health between the first
/// two, in percent, it is worth the third.
/// </summary>
public abstract class HealthTerm : LogicPathValueCalculator
{
    public override int valuesRead => 3;

    public override int? CalcCellValue(LogicPathFinderNode node, GroundCell cell, AiContext context, in UnitStats effect)
    {
        int change = GetChange(cell, effect);
        if (change == 0)
            return null;
        int percent = context.caster.maxhp == 0 ? 0 : Math.Clamp((node.stat.hp + change) * 100 / context.caster.maxhp, 0, 100);
        return values[0] <= percent && percent <= values[1] ? values[2] : null;
    }

    /// <summary>The cell's change of health; 0 for a cell to which this reason doesn't apply.</summary>
    protected abstract int GetChange(GroundCell cell, in UnitStats effect);
}
