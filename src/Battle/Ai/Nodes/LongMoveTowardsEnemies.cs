using System.Collections;
using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>
/// Marches towards the enemy to whom the way is open, as far as the unit can, and plans anew wherever somebody stands in it.
/// </summary>
public sealed class LongMoveTowardsEnemies : AiNode
{
    private const int MostTries = 10;
    private const int Endless = 99;

    public override IEnumerator Action(AiContext context, AiService service, Action<AiNode?, AiDebugNode?> onDone)
    {
        AiDebugNode debugNode = new();
        March march = new(context);
        for (int i = 0; i < MostTries && context.caster.canMove && !march.forceExit; i++)
            yield return march.DoTry(service, debugNode);
        AiNode? next = march.lastBestTarget is null ? no : done;
        debugNode.SelfNext(this, next);
        onDone(next, debugNode);
        yield return service.DummyYield();
    }

    /// <summary>One run of the node.</summary>
    private sealed class March(AiContext context)
    {
        private readonly Unit caster = context.caster;

        // Friends are passed through when planning: they may have moved on by then.
        private readonly List<IntVector2> ignoreList =
        [
            .. from ally in context.caster.team.aliveUnits where ally.id != context.caster.id select ally.pos,
        ];
        private int lastBestDistance = int.MaxValue;

        /// <summary>The enemy to whom the unit marches. The first try chooses it.</summary>
        public Unit? lastBestTarget { get; private set; }

        /// <summary>Whether the march ends, since there is no way to get closer.</summary>
        public bool forceExit { get; private set; }

        public IEnumerator DoTry(AiService service, AiDebugNode debugNode)
        {
            LogicPathFinder finder = new(modeDeep: false);
            finder.SetIgnorList(ignoreList);
            yield return finder.Start(context, Endless, Endless).InSlices();

            (int best, List<IntVector2> path, Unit? target) = FindClosest(finder);
            if (target is null || lastBestDistance < best)
            {
                forceExit = true;
                yield break;
            }
            (lastBestDistance, lastBestTarget) = (best, target);
            path = CutAtUnits(path);
            if (path.Count < 2 || context.ContainsPath(path))
                yield break;
            context.RegisterPaht(path);
            service.StoreDebugPath(debugNode, path);
            yield return service.ShowMove(path, caster);
        }

        private (int Distance, List<IntVector2> Path, Unit? Target) FindClosest(LogicPathFinder finder)
        {
            (int Distance, List<IntVector2> Path, Unit? Target) best = (int.MaxValue, [], null);
            foreach (LogicPathFinderNode walk in finder.nodes)
            {
                List<IntVector2> path = walk.path;
                for (int i = 1; i < path.Count; i++)
                    foreach (Unit enemy in caster.team.opposite.aliveUnits)
                    {
                        if (lastBestTarget is not null && enemy != lastBestTarget)
                            continue;
                        int distance = (enemy.pos - path[i]).SqrMagnitude;
                        if (distance < best.Distance)
                            best = (distance, path[..(i + 1)], enemy);
                    }
            }
            return best;
        }

        /// <summary>Ends the way before the first unit that stands in it.</summary>
        private List<IntVector2> CutAtUnits(List<IntVector2> path)
        {
            for (int i = 1; i < path.Count; i++)
            {
                if (caster.team.match.ground.GetCell(path[i])?.unit is null)
                    continue;
                ignoreList.Remove(path[i]);
                return path[..i];
            }
            return path;
        }
    }
}
