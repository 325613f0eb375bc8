using System.Collections;
using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Goes to a cell from which a spell reaches the unit that the filters propose.</summary>
public sealed class MoveToAttack : MoveNode
{
    protected override bool repeatsWays => true;

    protected override IEnumerator Choose(AiContext context, AiDebugNode debugNode, Action<List<IntVector2>> choose)
    {
        if (FindDestination(context, debugNode) is not { pos: var destination })
            yield break;
        LogicPathFinder finder = new(modeDeep: true);
        yield return finder.Start(context).InSlices();
        yield return finder.GetPathToAttackPoint(destination, context.randomGenerator).InSlices();
        choose(finder.resultPath);
    }
}
