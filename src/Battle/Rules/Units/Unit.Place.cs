/*
 * Keeps a unit's position, cell and facing in step with the ground and tells the match's recorder,
 * if there is one, of changes. SetPos frees and claims cells, while SetCellInternal changes only
 * the unit. ApplyTitanData needs pos and dir to be set first, since it works from both.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>The part of a unit that knows where it stands and looks.</summary>
public partial class Unit
{
    public void SetDir(IntVector2 dir)
    {
        if (lockDirection || dir == this.dir)
            return;
        this.dir = dir;
        team.match.recorder?.UnitTurned(this);
    }

    /// <summary>Tells the unit its place without touching any cell.</summary>
    public void SetCellInternal(GroundCell cell)
    {
        IntVector2 from = pos;
        this.cell = cell;
        pos = cell.pos;
        team.match.recorder?.UnitMoved(this, from);
    }

    public void SetPos(IntVector2 pos)
    {
        // The old cell is freed only while it still names this unit, so another unit that has
        // taken it stays there.
        if (cell?.unit == this)
            cell.SetUnit(null);
        IntVector2 from = this.pos;
        this.pos = pos;
        cell = team.match.ground.GetCell(pos);
        // Where the ground has no cell, the unit still takes the position but has no cell.
        cell?.SetUnit(this);
        team.match.recorder?.UnitMoved(this, from);
        team.match.OnUnitMoved();
    }

    /// <summary>Marks the further cells that a titan covers.</summary>
    public void ApplyTitanData(HeroManager heroManager)
    {
        if (heroManager.GetTitanData(hero.titanPlacement)?.GetDirectionData(dir) is not { } data)
            return;
        // Once this is true, SetDir ignores further turns, so dir goes on matching the offsets
        // chosen here.
        lockDirection = data.directionLock;
        foreach (IntVector2 offset in data.blocks)
        {
            if (team.match.ground.GetCell(pos + offset) is not { } covered)
                continue;
            covered.SetUnitRef(this);
            (titanOffsetCells ??= []).Add(offset);
        }
    }
}
