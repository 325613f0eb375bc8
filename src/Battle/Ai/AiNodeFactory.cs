/*
 * Turns the id of a kind into a new node. Create looks the id up in a static table, hands the node
 * this factory's two filter factories, which all its nodes share, and sets the id. Name, links and
 * weights are still empty then and are left to the caller. AiCheck reads the same table through
 * ids to find unknown kinds.
 */
using Viruzurive.Battle.Ai.Nodes;
using Viruzurive.Battle.Ai.SpellFilters;
using Viruzurive.Battle.Ai.TargetFilters;
using Viruzurive.Common.Logging;

namespace Viruzurive.Battle.Ai;

/// <summary>Creates nodes of all kinds. The ids of questions begin with 1, those of deeds with 2.</summary>
public sealed class AiNodeFactory
{
    /// <summary>
    /// Holds functions instead of nodes, so that each Create gives a node of its own. Two ids make
    /// a MoveCloser, and the id set in Create tells them apart.
    /// </summary>
    private static readonly OrderedDictionary<string, Func<AiNode>> factory = new()
    {
        ["1_CanUseAnySpell"] = static () => new CanUseAnySpell(),
        ["1_HasMovePoints"] = static () => new HasMovePoints(),
        ["1_HasResources"] = static () => new HasResources(),
        ["1_HasResourcesAll"] = static () => new HasResourcesAll(),
        ["1_HasTargets"] = static () => new HasTargets(),
        ["2_MoveCloser"] = static () => new MoveCloser(),
        ["2_MoveToAllies"] = static () => new MoveCloser(),
        ["2_MoveToAttack"] = static () => new MoveToAttack(),
        ["2_UseSpell"] = static () => new UseSpell(),
        ["2_GatherResources"] = static () => new GatherResources(),
        ["2_LongMoveTowardsEnemies"] = static () => new LongMoveTowardsEnemies(),
        ["2_HoldPosition"] = static () => new HoldPosition(),
        ["2_MoveFromEnemies"] = static () => new MoveFromEnemies(),
        ["2_MoveTowardsEnemies"] = static () => new MoveTowardsEnemies(),
    };

    private readonly AiTargetFilterFactory _aiTargetFilterFactory = new();
    private readonly AiSpellFilterFactory _aiSpellFilterFactory = new();

    public static IReadOnlyCollection<string> ids => factory.Keys;

    /// <summary>Creates a node of the given kind; none for an unknown kind.</summary>
    public AiNode? Create(string id)
    {
        if (!factory.TryGetValue(id, out Func<AiNode>? make))
        {
            Log.Error($"AiNodeFactory.Create ~ id not found [{id}]");
            return null;
        }
        // The type of the argument picks the overload. Both calls are needed before the node acts,
        // because its filter factories start as null.
        AiNode node = make().InitWith(_aiTargetFilterFactory).InitWith(_aiSpellFilterFactory);
        node.id = id;
        return node;
    }
}
