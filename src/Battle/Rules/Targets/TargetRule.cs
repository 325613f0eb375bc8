using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>
/// The rule that says whom an operation of a spell reaches. The plain rule reaches nobody: it stands in for an unknown name.
/// </summary>
public class TargetRule
{
    /// <summary>The rule's name in the spells' data; none for an unknown one.</summary>
    public string? id { get; internal set; }
    public virtual bool isRandomTarget => false;

    /// <param name="target">The chosen cell; for a zone its corner. Some rules don't need it.</param>
    /// <returns>A random rule draws one of its cells with the match's generator.</returns>
    public List<GroundCell> Get(Unit caster, GroundCell? target, Operation operation, Spell spell)
    {
        List<GroundCell> cells = GetCandidates(caster, target, operation, spell);
        return isRandomTarget ? RandomCell(cells, caster.team.match.randomGenerator) : cells;
    }

    /// <summary>Whether <see cref="Get"/> would find anybody. Draws nothing.</summary>
    public bool HasCandidates(Unit caster, GroundCell? target, Operation operation, Spell spell) =>
        GetCandidates(caster, target, operation, spell).Count > 0;

    /// <summary>The cells with which the rule starts, before range, zone and chance narrow them. The caller may change the list.</summary>
    public virtual List<GroundCell> GetCells(Unit caster, GroundCell? target) => [];

    public static List<GroundCell> ValidateTargets(List<GroundCell> src, Spell spell)
    {
        if (!spell.targetCanBeTitan)
            src.RemoveAll(static cell => cell.unit is { hero.titan: true });
        return src;
    }

    public static List<GroundCell> RandomCell(List<GroundCell> src, RandomGenerator randomGenerator) =>
        src.Count == 0 ? src : [src.GetRandom(randomGenerator)];

    /// <summary>Each cell, followed by the further cells of the titan that stands on it.</summary>
    public static List<GroundCell> Unpack(IReadOnlyList<GroundCell> src)
    {
        List<GroundCell> cells = new(src.Count);
        for (int i = 0; i < src.Count; i++)
        {
            cells.Add(src[i]);
            if (src[i].unit is not { titanOffsetCells: { } offsets } titan)
                continue;
            foreach (IntVector2 offset in offsets)
                if (titan.team.match.ground.GetCell(src[i].pos + offset) is { } further)
                    cells.Add(further);
        }
        return cells;
    }

    /// <summary>For a cell that a titan covers, the cell on which the titan stands; else the cell itself.</summary>
    public static GroundCell CorrectCell(GroundCell cell) =>
        cell.unitRef is { } titan && cell.ground.GetCell(titan.pos) is { } anchor ? anchor : cell;

    /// <summary>
    /// Replaces cells that a titan covers by the cell on which it stands. The titan is then listed once, at the place of the first of its
    /// cells.
    /// </summary>
    public static List<GroundCell> Correct(List<GroundCell> cells)
    {
        bool titans = false;
        for (int i = 0; i < cells.Count; i++)
        {
            GroundCell anchor = CorrectCell(cells[i]);
            titans |= anchor != cells[i];
            cells[i] = anchor;
        }
        return titans ? [.. cells.Distinct()] : cells;
    }

    /// <summary>All whom the rule reaches, or among whom it would draw. Draws nothing itself.</summary>
    public List<GroundCell> GetCandidates(Unit caster, GroundCell? target, Operation operation, Spell spell)
    {
        List<GroundCell> cells = ValidateTargets(GetCells(caster, target), spell);
        if (caster.cell is not null)
            cells = operation.shape.GetInRange(caster, cells);
        return spell.inputRule is Zone zone ? InZone(cells, zone, target) : cells;
    }

    private static List<GroundCell> InZone(List<GroundCell> cells, Zone zone, GroundCell? corner)
    {
        List<GroundCell> inside = [];
        if (corner is null)
            return inside;
        foreach (GroundCell cell in Unpack(cells))
            if (zone.IsInsideZone(corner.pos, cell.pos))
                inside.Add(cell);
        return Correct(inside);
    }
}
