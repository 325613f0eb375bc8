using System.Collections;
using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Goes to a unit, friend or enemy as the filters say.</summary>
public sealed class MoveCloser : MoveNode
{
    /// <summary>How far the unit looks when it stands beside its destination already: it only looks for a better cell there.</summary>
    private const int NearMovePoints = 2;

    protected override IEnumerator Choose(AiContext context, AiDebugNode debugNode, Action<List<IntVector2>> choose)
    {
        if (FindDestination(context, debugNode) is not { pos: var destination })
            yield break;
        LogicPathFinder finder = new(modeDeep: true);
        List<IntVector2> path = [];
        if ((destination - context.caster.pos).IsoLength() == 1)
        {
            yield return finder.Start(context, NearMovePoints).InSlices();
            path = finder.GetPathClosestTo(destination, context.randomGenerator);
        }
        if (path.Count == 0)
        {
            yield return finder.Start(context, FarMovePoints).InSlices();
            path = finder.GetPathClosestTo(destination, context.randomGenerator);
        }
        choose(path);
    }
}
