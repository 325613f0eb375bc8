using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>One reason for which a cell is worth something to a walker. Its numbers come from the game's data.</summary>
public abstract class LogicPathValueCalculator : ObjectUnderProfiler
{
    /// <summary>The calculator's whole key in the data.</summary>
    public string id { get; internal set; } = "";
    public IReadOnlyList<int> values { get; internal set; } = [];

    /// <summary>How many of the numbers in the data are read.</summary>
    public virtual int valuesRead => 1;

    /// <param name="node">The walk before the cell.</param>
    /// <param name="effect">The stats that the cell gives and takes.</param>
    /// <returns>What the cell is worth; none when this reason says nothing about it.</returns>
    public abstract int? CalcCellValue(LogicPathFinderNode node, GroundCell cell, AiContext context, in UnitStats effect);
}
