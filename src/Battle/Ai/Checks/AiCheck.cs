/*
 * Compares the records of behaviours with the kinds, filters and values that the code knows, and
 * reports each mismatch as a ContentFault. Run goes through node settings, then schemes, then
 * heroes, and the FaultsOf overloads supply the reasons in words. It is lazy throughout: nothing
 * is checked until the caller enumerates the result, and the content isn't changed.
 */
using Viruzurive.Battle.Ai.Config;
using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Battle.Ai.SpellFilters;
using Viruzurive.Battle.Ai.TargetFilters;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;

namespace Viruzurive.Battle.Ai.Checks;

/// <summary>
/// Finds behaviours that would do less than their records say: misspelt names, nodes that nothing leads to, heroes without any.
/// </summary>
public sealed class AiCheck(BattleContent content)
{
    /// <summary>
    /// These paths are not opened here; they tell the reader of a fault which file to look in.
    /// </summary>
    private const string Nodes = "Configs/AiNodes.json";
    private const string Schemes = "Configs/AiSchemes.json";
    private const string Heroes = "Configs/Heroes.json";

    /// <summary>Nodes that choose among targets. Without filters they would choose nothing.</summary>
    private static readonly string[] choosing = ["2_MoveCloser", "2_MoveToAllies", "2_MoveToAttack", "2_UseSpell", "2_GatherResources"];

    public IEnumerable<ContentFault> Run()
    {
        foreach (AiNodeDesc node in content.aiNodes)
        foreach (string reason in FaultsOf(node))
            yield return new(Nodes, node.id, reason);
        foreach (AiScheme scheme in content.aiSchemes)
        {
            // All is true for an empty list, so a scheme without nodes is reported as well.
            if (scheme.nodes.All(node => node.name != AiNode.StartName))
                yield return new(Schemes, scheme.id, $"it has no node '{AiNode.StartName}'");
            foreach (AiSchemeNode node in scheme.nodes)
            foreach (string reason in FaultsOf(node, scheme))
                yield return new(Schemes, $"{scheme.id}.{node.name}", reason);
        }
        foreach (HeroPropertiesSrc hero in content.heroes)
        foreach (string reason in (string[])[.. FaultsOf(hero.aiScheme, hero.aiVar), .. FaultsOf(hero.pvpAiScheme, hero.pvpAiVar)])
            yield return new(Heroes, hero.id, reason);
    }

    /// <summary>
    /// The named ids stand first because their settings aren't target filters; the later arms would
    /// look them up as kinds of node. Keys of spell filters lose their prefix before the search, so
    /// 'a_b' is looked up as 'b', while target filters are looked up by the whole key.
    /// </summary>
    private static IEnumerable<string> FaultsOf(AiNodeDesc node) =>
        node.id switch
        {
            AiNodesManager.PathValue or AiNodesManager.EndValue => node.config.SelectMany(FaultsOfTerm),
            AiNodesManager.SpellSelect => node
                .config.Where(setting => !AiSpellFilterFactory.ids.Contains(AiKey.WithoutPrefix(setting.key)))
                .Select(setting => $"there is no spell filter '{setting.key}'"),
            _ when !AiNodeFactory.ids.Contains(node.id) => ["there is no such kind of node"],
            _ => FaultsOfFilters(node.config),
        };

    /// <summary>
    /// Creates the term just to learn whether it exists and how many numbers it reads. A term that
    /// reads 2 is reported if it has 1 number, but not if it has 3.
    /// </summary>
    private static IEnumerable<string> FaultsOfTerm(AiNodeKeyValue setting)
    {
        if (LogicPathValueCalculatorFactory.Create(setting.key, setting.values) is not { } term)
            yield return $"there is no value '{setting.key}'";
        else if (setting.values.Count < term.valuesRead)
            yield return $"'{setting.key}' needs {term.valuesRead} numbers";
    }

    private static IEnumerable<string> FaultsOfFilters(IReadOnlyList<AiNodeKeyValue> config)
    {
        foreach (AiNodeKeyValue setting in config)
            if (!AiTargetFilterFactory.ids.Contains(setting.key))
                yield return $"there is no target filter '{setting.key}'";
            else if (setting.values.Count == 0)
                yield return $"'{setting.key}' needs a weight";
    }

    private IEnumerable<string> FaultsOf(AiSchemeNode node, AiScheme scheme)
    {
        if (!AiNodeFactory.ids.Contains(node.id))
            yield return $"there is no kind of node '{node.id}'";
        // The count includes the node itself, so 2 means a clash, and both nodes that share the
        // name are reported.
        if (scheme.nodes.Count(other => other.name == node.name) > 1)
            yield return "another node has its name";
        bool asks = node.id.StartsWith('1');
        // Questions answer yes or no, deeds done or no. A link for an answer that the node never
        // gives is a fault, and it is still tested for a missing goal; an empty link is passed
        // over.
        foreach (
            (string answer, string name, bool isGiven) in ((string, string, bool)[])
                [("yes", node.yes, asks), ("no", node.no, true), ("done", node.done, !asks)]
        )
        {
            if (name.Length == 0)
                continue;
            if (!isGiven)
                yield return $"it never answers '{answer}'";
            if (scheme.nodes.All(other => other.name != name))
                yield return $"it leads to '{name}', which isn't there";
        }
        // The start needs no link, since it is where a scheme begins. A node's link to itself
        // doesn't count as leading to it.
        if (
            node.name != AiNode.StartName
            && !scheme.nodes.Any(other => other != node && (other.yes == node.name || other.no == node.name || other.done == node.name))
        )
            yield return "nothing leads to it";
        foreach (string reason in node.variants.SelectMany(variant => FaultsOfFilters(variant.config)))
            yield return reason;
        // Filters may come from the record of the kind or from a variant of this node; a fault is
        // reported when there are neither.
        if (choosing.Contains(node.id) && content.aiNodes.All(kind => kind.id != node.id) && node.variants.Count == 0)
            yield return "it has no target filters and will never act";
    }

    /// <summary>
    /// An empty scheme name yields nothing, whatever the variant. A variant counts as known if at
    /// least one node of the scheme has it, so nodes without it are no fault.
    /// </summary>
    private IEnumerable<string> FaultsOf(string scheme, string variant)
    {
        if (scheme.Length == 0)
            yield break;
        if (content.aiSchemes.FirstOrDefault(known => known.id == scheme) is not { } found)
            yield return $"there is no scheme '{scheme}'";
        else if (variant.Length > 0 && found.nodes.All(node => node.variants.All(own => own.variant != variant)))
            yield return $"the scheme '{scheme}' has no variant '{variant}'";
    }
}
