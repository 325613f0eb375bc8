/*
 * Exchanges the positions of caster and target through the ground, then lets the cells act on both
 * units. ExecuteMath records each landing, while ExecuteInstant applies only the cell penalties. A
 * missing target, the caster as its own target, or a swap that the ground refuses ends either
 * method before any cell acts.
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

/// <summary>Caster and target change places.</summary>
public class Swap(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Operation(src, algorithmFactory, targetRuleFactory)
{
    public override SpellOperationAction ExecuteMath(SpellContext context)
    {
        SpellOperationActionSwap record = new(context.caster, context.target);
        if (context.target is not { } target || target == context.caster)
            return record;
        // Must be read before the swap, so that the record holds the direction the target faced
        // beforehand.
        record.targetDir = target.dir;
        if (!context.caster.team.match.ground.SwapUnits(context.caster, target))
            return record;
        // Both units have changed places before either cell acts. The caster lands first, and its
        // action therefore comes first in the record.
        Land(context.caster);
        Land(target);
        return record;

        void Land(Unit unit)
        {
            LogicMoveDiff move = new();
            // After the swap this is the unit's new cell. The action is added even without a cell,
            // so a successful swap yields two actions.
            if (unit.cell is { } cell)
                GameService.BattleProcessor.ApplyCellEffects(move, cell, unit);
            record.actions.Add(new(unit, unit.pos) { actionEffects = move.effect, death = unit.dead });
        }
    }

    public override void ExecuteInstant(SpellContext context)
    {
        if (context.target is not { } target || target == context.caster)
            return;
        Ground ground = context.caster.team.match.ground;
        if (!ground.SwapUnits(context.caster, target))
            return;
        GameService.GameControl.ApplyCellPenaltyInstant(context.caster);
        GameService.GameControl.ApplyCellPenaltyInstant(target);
    }
}
