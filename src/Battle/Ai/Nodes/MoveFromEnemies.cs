using System.Collections;
using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Goes where the nearest enemy is as far as it can be.</summary>
public sealed class MoveFromEnemies : MoveNode
{
    protected override IEnumerator Choose(AiContext context, AiDebugNode debugNode, Action<List<IntVector2>> choose)
    {
        LogicPathFinder finder = new(modeDeep: true);
        yield return finder.Start(context, FarMovePoints).InSlices();
        choose(finder.GetPathAwayFromUnits([.. context.caster.team.opposite.aliveUnits], context.randomGenerator));
    }
}
