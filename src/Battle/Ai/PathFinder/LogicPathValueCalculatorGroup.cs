using Viruzurive.Battle.Ai.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>
/// Reasons in the order in which they are asked. The first that has something to say about a cell decides what it is worth.
/// </summary>
public sealed class LogicPathValueCalculatorGroup(AiNodeDesc? description) : ObjectUnderProfiler
{
    private const int Indifferent = 1;

    private readonly LogicPathValueCalculator[] calculators =
    [
        .. from entry in description?.config ?? []
        let calculator = LogicPathValueCalculatorFactory.Create(entry.key, entry.values)
        where calculator is not null
        select calculator,
    ];

    /// <returns>The cell's value; 0 forbids the cell.</returns>
    public int CalcCellValue(LogicPathFinderNode node, GroundCell cell, AiContext context, in UnitStats effect)
    {
        foreach (LogicPathValueCalculator calculator in calculators)
            if (calculator.CalcCellValue(node, cell, context, effect) is { } value)
                return value;
        return Indifferent;
    }
}
