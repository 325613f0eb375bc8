using System.Globalization;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>How far an operation reaches from its caster. The eight neighbours of a cell are at distance 1.</summary>
public class Shape : ObjectUnderProfiler
{
    public const int MAX_RANGE = 30;

    public enum Type
    {
        None = 0,
        Line = 1,
        Rect = 2,
    }

    public Shape() { }

    public Shape(string shape, string rangeStr, string raneMaxStr)
    {
        id = shape;
        type = shape switch
        {
            "line" => Type.Line,
            "rect" => Type.Rect,
            _ => Type.None,
        };
        range = Math.Max(0, Parse(rangeStr) ?? 0);
        raneMax = Math.Min(Parse(raneMaxStr) ?? MAX_RANGE, MAX_RANGE);
    }

    public string id { get; } = "";
    public Type type { get; set; }
    public int range { get; set; }
    public int raneMax { get; set; } = MAX_RANGE;

    /// <summary>Whether the operation reaches only the cells beside the caster.</summary>
    public bool IsAdjacent() => raneMax == 1;

    /// <summary>
    /// The targets within range. A titan counts as reached when any of its cells is, and is listed once, as the cell that it stands on.
    /// </summary>
    public virtual List<GroundCell> GetInRange(Unit caster, IReadOnlyList<GroundCell> targets)
    {
        List<GroundCell> cells = TargetRule.Unpack(targets);
        int kept = 0;
        for (int i = 0; i < cells.Count; i++)
            if (IsPositionInRange(caster, cells[i].pos))
                cells[kept++] = cells[i];
        cells.RemoveRange(kept, cells.Count - kept);
        return TargetRule.Correct(cells);
    }

    /// <summary>
    /// Whether the position is in range. A titan reaches from each of its cells, but not to a position that is too near to any of them.
    /// </summary>
    public bool IsPositionInRange(Unit caster, IntVector2 targetPos)
    {
        Ground ground = caster.team.match.ground;
        if (!caster.hero.titan)
            return IsPositionInRange(caster.pos, targetPos, ground);
        if (!GetTitanDistance(caster, targetPos))
            return false;
        if (IsPositionInRange(caster.pos, targetPos, ground))
            return true;
        foreach (IntVector2 offset in caster.titanOffsetCells ?? [])
            if (IsPositionInRange(caster.pos, targetPos - offset, ground))
                return true;
        return false;
    }

    public bool IsPositionInRange(IntVector2 casterPos, IntVector2 targetPos, Ground ground)
    {
        IntVector2 way = targetPos - casterPos;
        int distance = way.IsoLength();
        return type switch
        {
            Type.Rect => range <= distance && distance <= raneMax,
            Type.Line => (way.x == 0 || way.y == 0) && range <= distance && distance <= raneMax && IsLineOpen(casterPos, targetPos, ground),
            _ => true,
        };
    }

    public bool GetTitanDistance(Unit caster, IntVector2 targetPos)
    {
        if (!GetTitanDistanceTest(caster.pos, targetPos, IntVector2.Zero))
            return false;
        foreach (IntVector2 offset in caster.titanOffsetCells ?? [])
            if (!GetTitanDistanceTest(caster.pos, targetPos, offset))
                return false;
        return true;
    }

    public bool GetTitanDistanceTest(IntVector2 caster, IntVector2 targetPos, IntVector2 offset) =>
        (targetPos - (caster + offset)).IsoLength() >= range;

    /// <summary>
    /// Whether nothing blocks the line of fire. Units let fire through, and so does the edge of the field; what stands on the target's own
    /// cell doesn't matter.
    /// </summary>
    private bool IsLineOpen(IntVector2 casterPos, IntVector2 targetPos, Ground ground)
    {
        IntVector2 step = (targetPos - casterPos).Truncated;
        IntVector2 pos = casterPos;
        for (int i = 0; i < raneMax; i++)
        {
            pos += step;
            if (pos == targetPos)
                return true;
            if (ground.GetCell(pos) is { } cell && !cell.IsPermeable(true))
                return false;
        }
        return false;
    }

    private static int? Parse(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : null;
}
