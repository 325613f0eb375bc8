/*
 * Action clones the context, lets Plan move the cloned unit from token to token while it collects
 * the cells in route, and releases the clone. Only then does the real unit walk, in one go. After
 * each step Plan asks ActionCheck, on a further clone, whether a payable spell could reach
 * somebody, and stops once it could.
 */
using System.Collections;
using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Battle.Ai.TargetFilters;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>
/// Plans on a copy of the match how to gather tokens, one after the other, until a spell can be paid and reaches somebody. Then the unit
/// walks the whole way at once.
/// </summary>
public sealed class GatherResources : AiNode
{
    private const int NearMovePoints = 1;
    private const int FarMovePoints = 8;

    public override IEnumerator Action(AiContext context, AiService service, Action<AiNode?, AiDebugNode?> onDone)
    {
        AiDebugNode debugNode = new();
        List<IntVector2> route = [];
        AiContext plan = context.Clone();
        yield return Plan(plan, route);
        // Reached also when Plan gives up early, since its yield break ends only Plan. The route
        // holds bare positions, so it outlives the clone.
        plan.Release();

        AiNode? next = no;
        // A route needs a second cell to lead anywhere. One already registered is refused, so the
        // node answers no instead of walking it again.
        if (route.Count > 1 && !context.ContainsPath(route))
        {
            context.RegisterPaht(route);
            service.StoreDebugPath(debugNode, route);
            yield return service.ShowMove(route, context.caster);
            next = done;
        }
        yield return service.DummyYield();
        debugNode.SelfNext(this, next);
        onDone(next, debugNode);
    }

    private IEnumerator Plan(AiContext plan, List<IntVector2> route)
    {
        Unit copy = plan.caster;
        // Some cells give move points as often as somebody comes: going round among them would never end.
        Dictionary<IntVector2, int> movesAt = [];
        // Coming back to a cell is allowed only with fewer points than last time: left with 3, it
        // may be entered again with 2, but 3 or more ends the plan. Points at a cell thus fall
        // with each visit, which bounds the loop.
        while (copy.canMove && !(movesAt.TryGetValue(copy.pos, out int before) && copy.move >= before))
        {
            movesAt[copy.pos] = copy.move;
            LogicPathFinder finder = new(modeDeep: true);
            yield return finder.Start(plan, NearMovePoints);
            List<IntVector2> step = finder.GetClosestTokenVariant(plan.randomGenerator);
            if (step.Count < 2)
            {
                // Nothing close by, so the same finder searches again with the wider range.
                yield return finder.Start(plan, FarMovePoints).InSlices();
                step = finder.GetClosestTokenVariant(plan.randomGenerator);
                if (step.Count < 2)
                    yield break;
            }
            // Each step begins with the cell where the last one ended, so that cell is dropped: A,
            // B and then B, C give A, B, C.
            route.AddRange(route.Count == 0 ? step : step[1..]);
            Walk(copy, step);

            if (AiVariantsHelper.GetSpellsAvailableToCast(copy).Count == 0)
                continue;
            bool hasAction = false;
            AiContext check = plan.Clone();
            yield return ActionCheck(check, answer => hasAction = answer);
            check.Release();
            if (hasAction)
                yield break;
        }
    }

    private static void Walk(Unit copy, List<IntVector2> step)
    {
        Match match = copy.team.match;
        for (int i = 1; i < step.Count; i++)
        {
            if (match.ground.GetCell(step[i]) is not { } cell)
                continue;
            GameService.GameControl.MovePlayerLogicInstant(cell, copy, pickupToken: true);
            // The points are taken here, one for each cell entered; the loop in Plan relies on it
            // to come to an end.
            copy.move--;
        }
    }

    /// <summary>Whether the unit could still come to a cell from which it reaches somebody.</summary>
    private IEnumerator ActionCheck(AiContext check, Action<bool> hasAction)
    {
        if (!check.caster.canMove)
            yield break;
        // Leaving without calling hasAction counts as a no, because Plan sets its flag to false
        // before each check.
        if (new AiTargetFilterSelector(config, targetFilters).FindVariants(check, new())?.target is not { pos: var destination })
            yield break;
        LogicPathFinder finder = new(modeDeep: true);
        yield return finder.Start(check).InSlices();
        yield return finder.GetPathToAttackPoint(destination, check.randomGenerator).InSlices();
        hasAction(finder.resultPath.Count > 0);
    }
}
