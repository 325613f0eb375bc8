/*
 * Moves the caster to the cell of the context. ExecuteMath leaves the move, the token and the
 * cell's effects to MovePlayerLogic and copies the outcome into a record. ExecuteInstant goes
 * through the same stages itself, without a record. Without a cell the caster stays where it is.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Puts the caster on the chosen cell, where it takes the token.</summary>
public class Teleport(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Operation(src, algorithmFactory, targetRuleFactory)
{
    public override SpellOperationAction ExecuteMath(SpellContext context)
    {
        Unit caster = context.caster;
        GroundCell? cell = context.cell;
        // Start and end are both the current position at first, so a cast without a cell reads as
        // no movement. The start must be taken here, before the move changes it. In that case the
        // caster also stands in as the target.
        SpellOperationActionTeleport record = new(caster, cell is null ? caster : context.target)
        {
            targetDir = caster.dir,
            from = caster.pos,
            to = caster.pos,
        };
        if (cell is null)
            return record;
        LogicMoveDiff move = new();
        GameService.BattleProcessor.MovePlayerLogic(move, cell, caster, pickupToken: true);
        // The caster's real position: if the chosen cell turned out to be blocked, it hasn't moved.
        record.to = caster.pos;
        (record.actionEffects, record.token, record.death, record.collect) = (move.effect, move.tokenProperties, caster.dead, true);
        return record;
    }

    public override void ExecuteInstant(SpellContext context)
    {
        if (context.cell is not { } cell)
            return;
        // The position comes first, so that the unit already stands on the new cell when its token
        // and then its effect are applied.
        context.caster.SetPos(cell.pos);
        GameService.GameControl.PickupTokenInstant(cell, context.caster);
        GameService.GameControl.ApplyCellEffectInstant(cell, context.caster);
    }
}
