using Viruzurive.Battle.Ai.PathFinder;

namespace Viruzurive.Battle.Ai.Config;

/// <summary>How nodes are set by default, what cells are worth on a way, and by what spells are judged.</summary>
public sealed class AiNodesManager(IReadOnlyList<AiNodeDesc> nodes)
{
    public const string PathValue = "3_PathValue";
    public const string EndValue = "3_EndValue";
    public const string SpellSelect = "3_SpellSelect";

    private readonly IReadOnlyList<AiNodeDesc> _defaultNodes = nodes;

    /// <summary>What it is worth to pass over a cell.</summary>
    public LogicPathValueCalculatorGroup LogicPathValuesGroup { get; } = new(nodes.FirstOrDefault(node => node.id == PathValue));

    /// <summary>What it is worth to stop there.</summary>
    public LogicPathValueCalculatorGroup LogicEndValuesGroup { get; } = new(nodes.FirstOrDefault(node => node.id == EndValue));

    public AiNodeDesc? Find(string id) => _defaultNodes.FirstOrDefault(node => node.id == id);
}
