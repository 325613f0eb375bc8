using System.Collections;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>
/// Finds where a unit can walk in its turn and what it would gather and suffer on the way. A search lists walks; the other operations choose
/// one of them.
/// </summary>
/// <param name="modeDeep">Lists every walk. Otherwise each cell belongs to the first walk that looks at it, which is enough to find a way.</param>
public sealed partial class LogicPathFinder(bool modeDeep) : ObjectUnderProfiler
{
    private const int DefaultDeep = 8;
    private const int StepsBetweenBrakes = 300;

    private static readonly IntVector2[] neighbours = [.. IntVector2.Zero.GetNeighbours()];

    private readonly HashSet<IntVector2> processed = [];
    // Every beginning of every walk once, the unit's own cell first.
    private readonly List<LogicPathFinderNode> steps = [];
    private IReadOnlyCollection<IntVector2> ignoreList = [];
    private Unit owner = null!;
    private Ground ground = null!;

    /// <summary>The walks of the last search.</summary>
    public List<LogicPathFinderNode> nodes { get; } = [];

    /// <summary>What <see cref="GetPathToAttackPoint"/> has chosen.</summary>
    public List<IntVector2> resultPath { get; private set; } = [];

    /// <param name="cells">May be entered although somebody stands there.</param>
    public void SetIgnorList(IReadOnlyCollection<IntVector2> cells) => ignoreList = cells;

    public IEnumerator Start(AiContext context) => Start(context, context.caster.move);

    /// <param name="maxDeep">The most steps of a walk.</param>
    public IEnumerator Start(AiContext context, int movePoints, int maxDeep = DefaultDeep)
    {
        BrakeCounter brake = new(StepsBetweenBrakes);
        Begin(context, movePoints);
        List<int> layer = [0];
        List<int> next = [];
        List<GroundCell> destinations = [];
        for (int deep = 0; deep < maxDeep && layer.Count > 0; deep++)
        {
            foreach (int walk in layer)
            {
                if (nodes[walk].stat.move <= 0) continue;
                FindDestinations(nodes[walk], destinations);
                Expand(context, walk, destinations, next);
                if (brake.Brake()) yield return null;
            }
            layer.Clear();
            (layer, next) = (next, layer);
        }
    }

    private void Begin(AiContext context, int movePoints)
    {
        owner = context.caster;
        ground = owner.team.match.ground;
        processed.Clear();
        nodes.Clear();
        steps.Clear();
        resultPath = [];
        if (ground.GetCell(owner.pos) is not { } cell) throw new InvalidOperationException($"{owner} stands on no cell and can't walk.");
        LogicPathFinderNode start = new(context, cell, owner.move < 1 ? 0 : movePoints);
        nodes.Add(start);
        steps.Add(start);
    }

    /// <summary>All further ways are new walks, the last one is the walk itself.</summary>
    private void Expand(AiContext context, int walk, List<GroundCell> destinations, List<int> next)
    {
        LogicPathFinderNode from = nodes[walk];
        for (int i = 0; i < destinations.Count; i++)
        {
            if (from.StepTo(context, destinations[i]) is not { } step) continue;
            steps.Add(step);
            if (i == destinations.Count - 1)
            {
                next.Add(walk);
                nodes[walk] = step;
                continue;
            }
            next.Add(nodes.Count);
            nodes.Add(step);
        }
    }

    private void FindDestinations(LogicPathFinderNode walk, List<GroundCell> destinations)
    {
        destinations.Clear();
        foreach (IntVector2 way in neighbours)
        {
            IntVector2 pos = walk.pos + way;
            if (ground.GetCell(pos) is not { } cell) continue;
            if (!modeDeep && !processed.Add(pos)) continue;
            if (!CanEnter(cell)) continue;
            // Nothing is left to take where the walk has been. Things of the landscape give again.
            if (cell.CanContainToken && walk.Contains(pos)) continue;
            destinations.Add(cell);
        }
    }

    private bool CanEnter(GroundCell cell) => cell.IsUnitPassable() || cell.pos == owner.pos
        || (cell.unit is not null || cell.unitRef is not null) && ignoreList.Contains(cell.pos);
}
