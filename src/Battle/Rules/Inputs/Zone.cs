using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>
/// The caster chooses a square of cells. The square is named by its left upper corner, from which it reaches towards larger x and smaller
/// y.
/// </summary>
public abstract class Zone : InputRule
{
    public override bool needTargetSelection => true;
    public override bool canCastSpellAutomatically => false;
    public override bool isZone => true;
    public abstract int size { get; }

    /// <summary>The corners of all places at which the zone could be cast.</summary>
    public override List<GroundCell> Get(Unit caster, Spell spell)
    {
        List<GroundCell> corners = [];
        foreach (GroundCell cell in caster.team.match.ground.cells)
            if (CanCastZoneSpellOn(caster, spell, cell))
                corners.Add(cell);
        return corners;
    }

    public override bool Offers(Unit caster, Spell spell, GroundCell cell) => CanCastZoneSpellOn(caster, spell, cell);

    public override bool HasCandidates(Unit caster, Spell spell) => FindFirst(caster, spell) is not null;

    /// <summary>The first place of the field at which the zone could be cast.</summary>
    public override List<GroundCell> GetDefaultZoneCells(Unit caster, Spell spell) =>
        FindFirst(caster, spell) is { } corner ? GetZoneCellsInPos(corner.ground, corner.pos) : [];

    public bool CanCastZoneSpellOn(Unit caster, Spell spell, GroundCell cell) =>
        IsPossibleZonePos(caster, spell, cell.pos) && HasTargets(caster, spell, cell) && AllCellsInZoneArePassable(cell.ground, cell.pos);

    /// <summary>
    /// Whether the zone could be cast here: inside the passable area and within the spell's range, measured at the two outer corners.
    /// </summary>
    public bool IsPossibleZonePos(Unit caster, Spell spell, IntVector2 leftUpCorner)
    {
        Ground ground = caster.team.match.ground;
        IntVector2 far = leftUpCorner + new IntVector2(size - 1, 1 - size);
        return ground.GetCell(leftUpCorner) is { } first
            && first.IsInsidePassableArea()
            && ground.GetCell(far) is { } last
            && last.IsInsidePassableArea()
            && spell.shape.IsPositionInRange(caster, leftUpCorner)
            && spell.shape.IsPositionInRange(caster, far);
    }

    /// <summary>
    /// Whether the spell would reach anybody in the zone. The main operation only places the zone, so one of the others must have a target.
    /// </summary>
    public bool HasTargets(Unit caster, Spell spell, GroundCell zonePos)
    {
        for (int i = 1; i < spell.operations.Length; i++)
        {
            Operation operation = spell.operations[i];
            if (operation.targetRule.HasCandidates(caster, zonePos, operation, spell))
                return true;
        }
        return false;
    }

    /// <summary>The cells of all whom the spell would reach in the zone.</summary>
    public List<GroundCell> GetTargets(Unit caster, Spell spell, GroundCell zonePos) =>
        [
            .. spell
                .operations.Skip(1)
                .SelectMany(operation => operation.targetRule.GetCandidates(caster, zonePos, operation, spell))
                .Distinct(),
        ];

    public bool AllCellsInZoneArePassable(Ground ground, IntVector2 leftUpCorner)
    {
        List<GroundCell> cells = GetZoneCellsInPos(ground, leftUpCorner);
        return cells.Count == size * size && cells.TrueForAll(static cell => cell.IsPassable(true));
    }

    /// <summary>The cells of the zone, column by column from its corner on. Cells outside the field are left out.</summary>
    public List<GroundCell> GetZoneCellsInPos(Ground ground, IntVector2 leftUpCorner)
    {
        List<GroundCell> cells = new(size * size);
        for (int i = 0; i < size; i++)
        for (int j = 0; j < size; j++)
            if (ground.GetCell(leftUpCorner.x + i, leftUpCorner.y - j) is { } cell)
                cells.Add(cell);
        return cells;
    }

    public bool IsInsideZone(IntVector2 zonePos, IntVector2 cellPos) =>
        zonePos.x <= cellPos.x && cellPos.x < zonePos.x + size && zonePos.y - size < cellPos.y && cellPos.y <= zonePos.y;

    private GroundCell? FindFirst(Unit caster, Spell spell)
    {
        foreach (GroundCell cell in caster.team.match.ground.cells)
            if (CanCastZoneSpellOn(caster, spell, cell))
                return cell;
        return null;
    }
}
