using System.Collections;
using Viruzurive.Battle.Ai.TargetFilters;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Walks somewhere. Derived nodes only choose the way.</summary>
public abstract class MoveNode : AiNode
{
    /// <summary>How far the unit looks for a way when its destination is out of reach.</summary>
    protected const int FarMovePoints = 8;

    /// <summary>Whether the unit may take a way that it has taken in this turn already, forwards or backwards.</summary>
    protected virtual bool repeatsWays => false;

    public override IEnumerator Action(AiContext context, AiService service, Action<AiNode?, AiDebugNode?> onDone)
    {
        AiDebugNode debugNode = new();
        List<IntVector2> path = [];
        if (context.caster.canMove)
            yield return Choose(context, debugNode, chosen => path = chosen);

        // A way of one cell means that the unit stands where it wants to be.
        AiNode? next = path.Count == 1 ? done : no;
        if (path.Count > 1 && (repeatsWays || !context.ContainsPath(path)))
        {
            context.RegisterPaht(path);
            service.StoreDebugPath(debugNode, path);
            yield return service.ShowMove(path, context.caster);
            next = done;
        }
        debugNode.SelfNext(this, next);
        onDone(next, debugNode);
        yield return service.DummyYield();
    }

    /// <param name="choose">Called with the way, which begins with the unit's own cell. It needn't be called where there is no way.</param>
    protected abstract IEnumerator Choose(AiContext context, AiDebugNode debugNode, Action<List<IntVector2>> choose);

    /// <summary>The cell of a unit that the filters of this node propose.</summary>
    protected GroundCell? FindDestination(AiContext context, AiDebugNode debugNode) =>
        new AiTargetFilterSelector(config, targetFilters).FindVariants(context, debugNode)?.target;
}
