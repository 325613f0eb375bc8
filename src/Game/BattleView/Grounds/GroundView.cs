/*
 * Holds the views of the battlefield and finds them by position, cell or unit. Units are looked up
 * by their id, cells by a search through the list.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;
using Viruzurive.Game.BattleView.Tokens;
using Viruzurive.Game.BattleView.Units;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Grounds;

/// <summary>The battlefield: a view for every cell, and those of all that stands there.</summary>
public sealed class GroundView : ComponentUnderProfiler
{
    public Dictionary<int, UnitView> units { get; } = [];
    public Dictionary<int, TokenView> tokens { get; } = [];
    public IReadOnlyList<GroundCellView> cellViews { get; set; } = [];
    public IReadOnlyList<GroundCellView> passableCellViews => cellViews;

    /// <summary>
    /// Gives null for a position outside the field, so callers can probe neighbours without a check
    /// of the range.
    /// </summary>
    public GroundCellView? GetCellView(IntVector2 pos) => cellViews.FirstOrDefault(view => view.cell.pos == pos);
    public GroundCellView? GetCellView(GroundCell? cell) => cell is null ? null : GetCellView(cell.pos);
    public UnitView? GetUnitById(Unit? unit) => unit is null ? null : units.GetValueOrDefault(unit.id);

    /// <summary>
    /// Both axes run to the right; x also runs down and y up. Cell (0, 0) lies at (286, 0), (1, 0)
    /// at (429, -93) and (0, 1) at (429, 93).
    /// </summary>
    public static Vector3 CellToWorldCenter(IntVector2 cell, float height) => new(143 * (cell.x + cell.y + 2), 93 * (cell.y - cell.x) - height, 0);

    public void NeedSorting()
    {
    }
}
