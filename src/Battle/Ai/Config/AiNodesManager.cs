using Viruzurive.Battle.Ai.PathFinder;

namespace Viruzurive.Battle.Ai.Config;

/// <summary>The default settings of nodes, the values of cells on a way, and the filters for spells.</summary>
public sealed class AiNodesManager(IReadOnlyList<AiNodeDesc> nodes)
{
    public const string PathValue = "3_PathValue";
    public const string EndValue = "3_EndValue";
    public const string SpellSelect = "3_SpellSelect";

    private readonly IReadOnlyList<AiNodeDesc> _defaultNodes = nodes;

    /// <summary>The values of cells that a walk passes over.</summary>
    public LogicPathValueCalculatorGroup LogicPathValuesGroup { get; } = new(nodes.FirstOrDefault(node => node.id == PathValue));

    /// <summary>The values of cells at which a walk stops.</summary>
    public LogicPathValueCalculatorGroup LogicEndValuesGroup { get; } = new(nodes.FirstOrDefault(node => node.id == EndValue));

    public AiNodeDesc? Find(string id) => _defaultNodes.FirstOrDefault(node => node.id == id);
}
