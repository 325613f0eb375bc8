using Viruzurive.Battle.Ai.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>A walk, named by its last step. Walks that begin alike share their beginning, which is a shorter walk itself.</summary>
public sealed class LogicPathFinderNode : ObjectUnderProfiler
{
    /// <summary>The start of all walks: the cell on which the unit stands.</summary>
    public LogicPathFinderNode(AiContext context, GroundCell cell, int move)
    {
        (pos, stat) = (cell.pos, UnitStats.Of(context.caster, move));
        GroundCellType found = cell.GetCellType();
        // A token on the unit's own cell has been taken already, so that cell counts as empty.
        type = found == GroundCellType.Token ? GroundCellType.Empty : found;
        AiNodesManager values = GameService.AiNodesManager;
        selfCost = values.LogicPathValuesGroup.CalcCellValue(this, cell, context, default);
        endCost = values.LogicEndValuesGroup.CalcCellValue(this, cell, context, default);
    }

    private LogicPathFinderNode(LogicPathFinderNode previous, GroundCell cell, int selfCost, int endCost)
    {
        (pos, stat, this.previous, length) = (cell.pos, previous.stat, previous, previous.length + 1);
        (type, this.selfCost, this.endCost) = (cell.GetCellType(), selfCost, endCost);
        stat.move = (sbyte)Math.Max(sbyte.MinValue, stat.move - 1);
        stat.ApplyCellEffects(cell);
        stat.ApplyCellToken(cell);
    }

    /// <summary>The walk without its last step; none at its start.</summary>
    public LogicPathFinderNode? previous { get; }

    /// <summary>How many steps the walk has.</summary>
    public int length { get; }
    public IntVector2 pos { get; }

    /// <summary>The health, elements and move points that the unit would have left.</summary>
    public readonly UnitStats stat;

    /// <summary>The kind of the last cell when the walk comes to it.</summary>
    public GroundCellType type { get; }

    /// <summary>The value of passing over the last cell.</summary>
    public int selfCost { get; }

    /// <summary>The value of stopping on the last cell.</summary>
    public int endCost { get; }

    /// <summary>How many whole walks of the search begin like this one, once they have been counted.</summary>
    public int walksFromHere { get; internal set; }

    /// <summary>The next walk that the search found.</summary>
    internal LogicPathFinderNode? after { get; set; }

    /// <summary>All cells of the walk, beginning with the unit's own.</summary>
    public List<IntVector2> path
    {
        get
        {
            IntVector2[] cells = new IntVector2[length + 1];
            for (LogicPathFinderNode? step = this; step is not null; step = step.previous)
                cells[step.length] = step.pos;
            return [.. cells];
        }
    }

    /// <summary>The first steps of the walk.</summary>
    public LogicPathFinderNode GetBeginning(int length)
    {
        LogicPathFinderNode step = this;
        while (step.length > length)
            step = step.previous!;
        return step;
    }

    public bool Contains(IntVector2 pos)
    {
        for (LogicPathFinderNode? step = this; step is not null; step = step.previous)
            if (step.pos == pos)
                return true;
        return false;
    }

    /// <returns>The walk with one more step, to the next cell; none where a value of 0 forbids that cell.</returns>
    public LogicPathFinderNode? StepTo(AiContext context, GroundCell cell)
    {
        UnitStats effect = UnitStats.ChangeOf(cell);
        AiNodesManager values = GameService.AiNodesManager;
        int self = values.LogicPathValuesGroup.CalcCellValue(this, cell, context, effect);
        int end = values.LogicEndValuesGroup.CalcCellValue(this, cell, context, effect);
        return self == 0 || end == 0 ? null : new(this, cell, self, end);
    }
}
