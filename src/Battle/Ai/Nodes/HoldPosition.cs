/*
 * Searches the ways open to the unit, takes the one of best cost within one cell around, and walks
 * it if it has a second cell. A unit that can't move skips the search and gets the no node.
 */
using System.Collections;
using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Steps to the best cell around, if the unit doesn't stand on it.</summary>
public sealed class HoldPosition : AiNode
{
    private const int OneCellAround = 1;

    public override IEnumerator Action(AiContext context, AiService service, Action<AiNode?, AiDebugNode?> onDone)
    {
        AiDebugNode debugNode = new();
        List<IntVector2> path = [];
        if (context.caster.canMove)
        {
            LogicPathFinder finder = new(modeDeep: true);
            yield return finder.Start(context).InSlices();
            path = finder.GetBestCostVariant(context.caster.pos, OneCellAround, context.randomGenerator);
        }
        if (path.Count > 1)
        {
            service.StoreDebugPath(debugNode, path);
            yield return service.ShowMove(path, context.caster);
        }
        // A path of one cell means that the unit stays put, which counts as done. Only an empty
        // path gives no.
        AiNode? next = path.Count > 0 ? done : no;
        debugNode.SelfNext(this, next);
        onDone(next, debugNode);
        yield return service.DummyYield();
    }
}
