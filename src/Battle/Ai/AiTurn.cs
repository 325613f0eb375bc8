using System.Collections;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai;

/// <summary>
/// One unit's turn, from node to node of its behaviour. The caller takes one step after the other for as long as the turn goes on.
/// </summary>
public sealed class AiTurn(Unit unit, AiService service) : ObjectUnderProfiler, IReleasable
{
    private const int MostRunsOfANode = 7;

    private readonly Dictionary<AiNode, int> executionCounts = [];

    public AiContext context { get; } = new() { caster = unit, used = [] };

    /// <summary>The node that comes next.</summary>
    public AiNode? current { get; private set; } = unit.aiNode;

    /// <summary>The record of the last step; none after a question.</summary>
    public AiDebugNode? debugNode { get; private set; }

    public bool goesOn => current is not null && unit.alive && service.Context.winner is null && TestExecutionCount(current);

    public IEnumerator Step()
    {
        if (current is not { } node)
            yield break;
        AiLogInfo.Instance.StartStringBuilder();
        executionCounts[node] = executionCounts.GetValueOrDefault(node) + 1;
        yield return node.Action(context, service, (next, record) => (current, debugNode) = (next, record));
        context.log = "";
    }

    public IEnumerator Play()
    {
        while (goesOn)
            yield return Step();
    }

    /// <summary>
    /// Whether the node may run once more in this turn. Behaviours lead back to their beginning, so without a limit a turn might never end.
    /// </summary>
    public bool TestExecutionCount(AiNode node) => executionCounts.GetValueOrDefault(node) < MostRunsOfANode;

    public void Release() => context.Release();
}
