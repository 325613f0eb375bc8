using System.Collections;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>
/// Finds where a unit can walk in its turn and what it would gather and suffer on the way. A search lists walks; the other operations
/// choose one of them.
/// </summary>
/// <param name="modeDeep">
/// Whether every walk is listed. Otherwise each cell belongs to the first walk that looks at it, which is enough to find a way.
/// </param>
public sealed partial class LogicPathFinder(bool modeDeep) : ObjectUnderProfiler
{
    private const int DefaultDeep = 8;
    private const int StepsBetweenBrakes = 300;

    private static readonly IntVector2[] neighbours = [.. IntVector2.Zero.GetNeighbours()];

    private readonly List<int> layer = [];
    private readonly List<int> nextLayer = [];
    private readonly List<GroundCell> destinations = [];

    // Which cells belong to a walk already.
    private bool[] processed = [];

    // The chain of all walks and their beginnings, each once. The first is the unit's own cell.
    private LogicPathFinderNode first = null!;
    private LogicPathFinderNode last = null!;
    private IReadOnlyCollection<IntVector2> ignoreList = [];
    private Unit owner = null!;
    private Ground ground = null!;

    /// <summary>The walks of the last search.</summary>
    public List<LogicPathFinderNode> nodes { get; } = [];

    /// <summary>The way that <see cref="GetPathToAttackPoint"/> has chosen.</summary>
    public List<IntVector2> resultPath { get; private set; } = [];

    /// <param name="cells">Cells that may be entered although somebody stands there.</param>
    public void SetIgnorList(IReadOnlyCollection<IntVector2> cells) => ignoreList = cells;

    public IEnumerator Start(AiContext context) => Start(context, context.caster.move);

    /// <param name="maxDeep">The most steps of a walk.</param>
    public IEnumerator Start(AiContext context, int movePoints, int maxDeep = DefaultDeep)
    {
        BrakeCounter brake = new(StepsBetweenBrakes);
        Begin(context, movePoints);
        for (int deep = 0; deep < maxDeep && layer.Count > 0; deep++)
        {
            foreach (int walk in layer)
            {
                if (nodes[walk].stat.move <= 0)
                    continue;
                Expand(context, walk);
                if (brake.Brake())
                    yield return null;
            }
            layer.Clear();
            layer.AddRange(nextLayer);
            nextLayer.Clear();
        }
    }

    private void Begin(AiContext context, int movePoints)
    {
        owner = context.caster;
        ground = owner.team.match.ground;
        processed = modeDeep ? [] : new bool[ground.cells.Length];
        nodes.Clear();
        nextLayer.Clear();
        layer.Clear();
        layer.Add(0);
        resultPath = [];
        if (ground.GetCell(owner.pos) is not { } cell)
            throw new InvalidOperationException($"{owner} stands on no cell and can't walk.");
        nodes.Add(first = last = new(context, cell, owner.move < 1 ? 0 : movePoints));
    }

    /// <summary>
    /// Continues a walk to all cells that can follow. The last of these steps replaces the walk in the list, the others are added as new
    /// walks.
    /// </summary>
    private void Expand(AiContext context, int walk)
    {
        LogicPathFinderNode from = nodes[walk];
        FindDestinations(from);
        for (int i = 0; i < destinations.Count; i++)
        {
            if (from.StepTo(context, destinations[i]) is not { } step)
                continue;
            last = last.after = step;
            if (i == destinations.Count - 1)
            {
                nextLayer.Add(walk);
                nodes[walk] = step;
                continue;
            }
            nextLayer.Add(nodes.Count);
            nodes.Add(step);
        }
    }

    private void FindDestinations(LogicPathFinderNode walk)
    {
        destinations.Clear();
        foreach (IntVector2 way in neighbours)
        {
            IntVector2 pos = walk.pos + way;
            if (ground.GetCell(pos) is not { } cell || !Claim(pos) || !CanEnter(cell))
                continue;
            // A token can only be taken once, so a walk doesn't return to its cell. Things of the landscape give again.
            if (cell.CanContainToken && walk.Contains(pos))
                continue;
            destinations.Add(cell);
        }
    }

    private bool Claim(IntVector2 pos)
    {
        if (modeDeep)
            return true;
        ref bool isProcessed = ref processed[ground.GetCellIndex(pos.x, pos.y)];
        bool isFree = !isProcessed;
        isProcessed = true;
        return isFree;
    }

    private bool CanEnter(GroundCell cell) =>
        cell.IsUnitPassable()
        || cell.pos == owner.pos
        || (cell.unit is not null || cell.unitRef is not null) && ignoreList.Contains(cell.pos);
}
