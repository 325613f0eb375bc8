using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Casting;

/// <summary>
/// The elements, move points and poison that units get from the cells onto which a cast has put them. They get them once the cast's
/// operations are over.
/// </summary>
internal static class CellGains
{
    public static void Give(SpellAction action)
    {
        StepRecorder? recorder = action.caster.team.match.recorder;
        foreach (SpellOperationBlock block in action.operationBlocks)
        foreach (SpellOperationAction operation in block.operations)
        {
            int before = recorder?.count ?? 0;
            Give(operation);
            if (recorder?.count > before)
                operation.changes = [.. operation.changes, .. recorder.Since(before)];
        }
    }

    private static void Give(SpellOperationAction operation)
    {
        switch (operation)
        {
            case SpellOperationActionPull { target: { } pulled } pull:
                foreach (SpellOperationActionPull.Step step in pull.steps)
                    Give(pulled, ref step.actionEffects);
                break;
            case SpellOperationActionSwap swap:
                foreach (SpellOperationActionSwap.SwapAction place in swap.actions)
                    Give(place.unit, ref place.actionEffects);
                break;
            case SpellOperationActionTeleport teleport:
                Give(teleport.caster, ref teleport.actionEffects);
                break;
        }
    }

    /// <summary>Gives the unit what the cell holds, and notes in the record what the unit really took.</summary>
    private static void Give(Unit unit, ref SpellOperationActionEffect effect)
    {
        if (effect.hpPenalty != 0)
            GameService.GameControl.CreateBuffEffect(unit, -effect.hpPenalty, effect.penalyEffectType, isInstant: false);
        effect.fire = Add(unit, Stat.Fire, effect.fire);
        effect.water = Add(unit, Stat.Water, effect.water);
        effect.air = Add(unit, Stat.Air, effect.air);
        effect.earth = Add(unit, Stat.Earth, effect.earth);
        effect.move = Add(unit, Stat.Move, effect.move);
    }

    private static int Add(Unit unit, int kind, int change)
    {
        if (change == 0)
            return 0;
        Stat stat = unit.stat[kind];
        int before = stat.value;
        stat.value += change;
        return stat.value - before;
    }
}
