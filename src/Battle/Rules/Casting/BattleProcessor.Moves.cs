using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Casting;

/// <summary>Units that a spell puts elsewhere.</summary>
public sealed partial class BattleProcessor
{
    /// <summary>Does nothing on a cell that nobody can stand on.</summary>
    public void MovePlayerLogic(LogicMoveDiff step, GroundCell cell, Unit unit, bool pickupToken)
    {
        if (!cell.IsPassable(true) || cell.graveBlocker) return;
        if (pickupToken) PickupToken(step, cell, unit);
        else RemoveToken(step, cell);
        unit.SetPos(cell.pos);
        ApplyCellEffects(step, cell, unit);
    }

    public void PickupToken(LogicMoveDiff step, GroundCell cell, Unit unit)
    {
        if (cell.token is not { } token) return;
        step.tokenProperties = token.tokenProperties;
        ApplyTokenProperties(unit, token.tokenProperties);
        unit.team.match.RemoveToken(token);
    }

    public void RemoveToken(LogicMoveDiff step, GroundCell cell)
    {
        if (cell.token is not { } token) return;
        step.tokenProperties = token.tokenProperties;
        token.match.RemoveToken(token);
    }

    /// <summary>What a unit gathers, its team's spell book gathers too.</summary>
    public static void ApplyTokenProperties(Unit unit, TokenProperties tp)
    {
        foreach (TokenEntry entry in tp.resources)
        {
            CurrentBattle.injection.ElementCollected(entry.type, entry.power);
            if (entry.type == TokenTypeEnum.healthPoints) unit.hp += entry.power;
            else if (entry.type == TokenTypeEnum.movePoints) unit.move += entry.power;
            else if (entry.GetStat() is not Stat.None and int element)
            {
                unit.stat[element].value += entry.power;
                if (unit.team.spellBook is { } book) book.stat[element].value += entry.power;
            }
        }
    }

    /// <summary>
    /// What the cell does to health, it does at once. Elements and move points are only noted: they come at the end of the cast, so that
    /// no later operation of it takes them again.
    /// </summary>
    public void ApplyCellEffects(LogicMoveDiff step, GroundCell cell, Unit unit)
    {
        if (cell.landscapeObject is not { } found) return;
        if (found.penalty > 0)
        {
            int before = unit.hp;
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
            unit.hp += found.hpChange;
            step.effect.hpChange = unit.hp - before;
        }
    }
}
