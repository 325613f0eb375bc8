namespace Viruzurive.Battle.Ai.Config;

/// <summary>Builds the behaviour of units from the game's data.</summary>
public sealed class AiSchemesManager(IReadOnlyList<AiScheme> schemes, AiNodesManager nodesManager)
{
    private readonly AiNodeFactory _aiNodeFactory = new();

    /// <returns>The first node of the behaviour; none for an unknown scheme.</returns>
    public AiNode? CreateScheme(string id, string variant)
    {
        if (schemes.FirstOrDefault(scheme => scheme.id == id) is not { } scheme)
            return null;
        List<AiNode> nodes = [];
        foreach (AiSchemeNode src in scheme.nodes)
        {
            if (_aiNodeFactory.Create(src.id) is not { } node)
                continue;
            (node.name, node.yesName, node.noName, node.doneName) = (src.name, src.yes, src.no, src.done);
            // A variant's settings stand for the default ones as a whole.
            if ((src.variants.FirstOrDefault(own => own.variant == variant)?.config ?? nodesManager.Find(src.id)?.config) is { } config)
                FillAiLevelConfig(node.config, config);
            nodes.Add(node);
        }
        foreach (AiNode node in nodes)
            (node.yes, node.no, node.done) = (Find(node.yesName), Find(node.noName), Find(node.doneName));
        return Find(AiNode.StartName);

        AiNode? Find(string name) => nodes.Find(node => node.name == name);
    }

    public static void FillAiLevelConfig(OrderedDictionary<string, int> dest, IReadOnlyList<AiNodeKeyValue> src)
    {
        foreach (AiNodeKeyValue setting in src)
            dest[setting.key] = setting.values[0];
    }
}
