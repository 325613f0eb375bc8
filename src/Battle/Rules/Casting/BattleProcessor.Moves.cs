using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Casting;

/// <summary>The part of the processor that moves units whom a spell puts elsewhere.</summary>
public sealed partial class BattleProcessor
{
    /// <summary>Puts a unit on another cell. Does nothing if nobody can stand there.</summary>
    public void MovePlayerLogic(LogicMoveDiff step, GroundCell cell, Unit unit, bool pickupToken)
    {
        if (!cell.IsPassable(true) || cell.graveBlocker)
            return;
        if (pickupToken)
            PickupToken(step, cell, unit);
        else
            RemoveToken(step, cell);
        unit.SetPos(cell.pos);
        ApplyCellEffects(step, cell, unit);
    }

    public void PickupToken(LogicMoveDiff step, GroundCell cell, Unit unit)
    {
        step.tokenProperties = cell.token?.tokenProperties;
        GameService.GameControl.PickupToken(cell, unit);
    }

    public void RemoveToken(LogicMoveDiff step, GroundCell cell)
    {
        step.tokenProperties = cell.token?.tokenProperties;
        GameService.GameControl.RemoveToken(cell);
    }

    /// <summary>
    /// Applies the effects of the cell that a unit was moved onto. Health changes at once; elements and move points are only noted and
    /// given at the end of the cast, so that no later operation of it takes them again.
    /// </summary>
    public void ApplyCellEffects(LogicMoveDiff step, GroundCell cell, Unit unit)
    {
        if (cell.landscapeObject is not { } found)
            return;
        StepRecorder? recorder = unit.team.match.recorder;
        if (found.penalty > 0)
        {
            int before = unit.hp;
            using (recorder?.Because(StatCause.CellPenalty))
                unit.hp -= found.penalty;
            step.effect.hpPenalty = unit.hp - before;
            step.effect.penalyEffectType = found.penaltyEffect;
        }
        step.effect.fire += found.fireChange;
        step.effect.water += found.waterChange;
        step.effect.earth += found.earthChange;
        step.effect.air += found.airChange;
        step.effect.move += found.moveChange;
        if (found.hpChange != 0)
        {
            int before = unit.hp;
            using (recorder?.Because(StatCause.CellChange))
                unit.hp += found.hpChange;
            step.effect.hpChange = unit.hp - before;
        }
    }
}
