using System.Collections;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>The methods that choose one of the walks of a search, or a beginning of one. Chance decides only among equals.</summary>
public sealed partial class LogicPathFinder
{
    private const int StepsBetweenLooks = 50;

    /// <summary>The way to the best cell to stop at, near a place.</summary>
    public List<IntVector2> GetBestCostVariant(IntVector2 destination, int isoDistanceMax, RandomGenerator rg)
    {
        List<Candidate> candidates = KeepHighest(
            walk => walk.type != GroundCellType.DamageCell && (walk.pos - destination).IsoLength() <= isoDistanceMax,
            static walk => walk.endCost
        );
        return GetVariant(FilterByTokenPresence(candidates), rg);
    }

    /// <summary>The way to the nearest token.</summary>
    public List<IntVector2> GetClosestTokenVariant(RandomGenerator rg) =>
        GetVariant(KeepHighest(static walk => walk.type == GroundCellType.Token, walk => -(walk.pos - owner.pos).IsoLength()), rg);

    public List<IntVector2> GetPathClosestTo(IntVector2 destination, RandomGenerator rg) =>
        GetVariant(KeepHighest(static _ => true, walk => -(walk.pos - destination).IsoLength()), rg);

    /// <summary>The way to the cell from which the nearest of the units is farthest.</summary>
    public List<IntVector2> GetPathAwayFromUnits(Unit[] units, RandomGenerator rg) =>
        GetVariant(
            KeepHighest(static _ => true, walk => units.Length == 0 ? int.MaxValue : units.Min(unit => (walk.pos - unit.pos).IsoLength())),
            rg
        );

    /// <summary>
    /// Finds a way to a cell, other than the unit's own, from which a spell that can be paid reaches the target. A cell is the likelier the
    /// more walks lead over it and the more spells reach from there. The result is in <see cref="resultPath"/>.
    /// </summary>
    public IEnumerator GetPathToAttackPoint(IntVector2 targetPos, RandomGenerator rg)
    {
        CountWalks();
        BrakeCounter brake = new(StepsBetweenLooks);
        List<Candidate> candidates = [];
        int?[] reaching = new int?[ground.cells.Length];
        Match scene = owner.team.match.Clone(deep: false);
        if (
            scene.GetUnitById(owner) is { } copy
            && scene.ground.GetCell(targetPos) is { } target
            && AiVariantsHelper.GetSpellsAvailableToCast(copy) is { Count: > 0 } spells
        )
            for (LogicPathFinderNode? walk = first.after; walk is not null; walk = walk.after)
            {
                ref int? known = ref reaching[ground.GetCellIndex(walk.pos.x, walk.pos.y)];
                int count = known ??= CountReaching(spells, copy, walk.pos, target);
                if (count > 0)
                    candidates.Add(new(walk, count * walk.walksFromHere));
                if (brake.Brake())
                    yield return null;
            }
        scene.Release();
        resultPath = GetVariant(candidates, rg);
    }

    private static int CountReaching(List<Spell> spells, Unit copy, IntVector2 pos, GroundCell target)
    {
        copy.SetPos(pos);
        int count = 0;
        foreach (Spell spell in spells)
            if (spell.CanTarget(copy, target))
                count++;
        return count;
    }

    private void CountWalks()
    {
        for (LogicPathFinderNode? step = first; step is not null; step = step.after)
            step.walksFromHere = 0;
        foreach (LogicPathFinderNode walk in nodes)
            for (LogicPathFinderNode? step = walk; step is not null; step = step.previous)
                step.walksFromHere++;
    }

    private List<Candidate> KeepHighest(Func<LogicPathFinderNode, bool> isCandidate, Func<LogicPathFinderNode, int> value)
    {
        List<Candidate> highest = [];
        int best = int.MinValue;
        for (LogicPathFinderNode? walk = first; walk is not null; walk = walk.after)
        {
            if (!isCandidate(walk))
                continue;
            int found = value(walk);
            if (found < best)
                continue;
            if (found > best)
                highest.Clear();
            best = found;
            highest.Add(new(walk, 1));
        }
        return highest;
    }

    private static List<IntVector2> GetVariant(List<Candidate> candidates, RandomGenerator rg)
    {
        candidates = FilterByVariantCost(FilterBestEndPointCost(FilterLessMovePointsUsed(FilterRemoveInvalidPaths(candidates))));
        if (candidates.Count == 0)
            return [];
        int drawn = rg.Get(0, candidates.Sum(candidate => candidate.weight));
        int index = 0;
        while (drawn >= candidates[index].weight)
            drawn -= candidates[index++].weight;
        return candidates[index].walk.path;
    }

    /// <summary>
    /// Removes walks that go in a circle for nothing or end where the unit mustn't stop, unless there is only one candidate.
    /// </summary>
    private static List<Candidate> FilterRemoveInvalidPaths(List<Candidate> candidates) =>
        candidates is [{ weight: 1 }]
            ? candidates
            : candidates.FindAll(static candidate => candidate.walk.endCost != 0 && !IsIdleCircle(candidate.walk));

    private static bool IsIdleCircle(LogicPathFinderNode walk)
    {
        if (walk.length == 0 || walk.GetBeginning(0).pos != walk.pos)
            return false;
        for (LogicPathFinderNode? step = walk.previous; step is not null; step = step.previous)
            if (step.type == GroundCellType.Token)
                return false;
        return true;
    }

    private static List<Candidate> FilterLessMovePointsUsed(List<Candidate> candidates) => Keep(candidates, static walk => -walk.length);

    private static List<Candidate> FilterBestEndPointCost(List<Candidate> candidates) => Keep(candidates, static walk => walk.endCost);

    /// <summary>Compares walks of equal length cell by cell: the first cell that is worth more decides.</summary>
    private static List<Candidate> FilterByVariantCost(List<Candidate> candidates)
    {
        for (int index = 0; candidates.Count > 1 && index <= candidates[0].walk.length; index++)
            candidates = Keep(candidates, walk => walk.GetBeginning(index).selfCost);
        return candidates;
    }

    /// <summary>Keeps the walks that gather most on their way. Tokens on the last cell don't count.</summary>
    private static List<Candidate> FilterByTokenPresence(List<Candidate> candidates)
    {
        if (candidates.Count < 2)
            return candidates;
        List<Candidate> kept = Keep(candidates, CalcTokenValue);
        return CalcTokenValue(kept[0].walk) == 0 ? candidates : kept;
    }

    private static int CalcTokenValue(LogicPathFinderNode walk)
    {
        int sum = 0;
        for (LogicPathFinderNode? step = walk.previous; step is not null; step = step.previous)
            if (step.type == GroundCellType.Token)
                sum += step.selfCost;
        return sum;
    }

    private static List<Candidate> Keep(List<Candidate> candidates, Func<LogicPathFinderNode, int> value)
    {
        if (candidates.Count < 2)
            return candidates;
        int best = candidates.Max(candidate => value(candidate.walk));
        return candidates.FindAll(candidate => value(candidate.walk) == best);
    }

    private readonly record struct Candidate(LogicPathFinderNode walk, int weight);
}
