using System.Collections;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai;

/// <summary>The way of one unit through its behaviour in one turn. Whoever leads it takes one step after the other while it goes on.</summary>
public sealed class AiTurn(Unit unit, AiService service) : ObjectUnderProfiler, IReleasable
{
    private const int MostRunsOfANode = 7;

    private readonly Dictionary<AiNode, int> executionCounts = [];

    public AiContext context { get; } = new() { caster = unit, used = [] };

    /// <summary>What the unit does next.</summary>
    public AiNode? current { get; private set; } = unit.aiNode;

    /// <summary>How the last step went; questions leave none.</summary>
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

    /// <summary>Behaviours lead back to where they began: nobody goes round for ever.</summary>
    public bool TestExecutionCount(AiNode node) => executionCounts.GetValueOrDefault(node) < MostRunsOfANode;

    public void Release() => context.Release();
}
