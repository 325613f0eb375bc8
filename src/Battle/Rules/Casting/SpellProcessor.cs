using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Casting;

/// <summary>What the casts of units and of spell books have in common: the operations, step by step, on all whom they reach.</summary>
public abstract class SpellProcessor
{
    /// <summary>Starts the cast, and enters it in the step's record before anything that follows from it.</summary>
    protected static SpellAction Begin(Unit caster, Spell spell, GroundCell? cell)
    {
        SpellAction action = new(caster, spell, cell);
        caster.team.match.recorder?.Add(new StepEvent.SpellCast(action));
        return action;
    }

    protected static void Pay(Unit payer, Spell spell)
    {
        using (payer.team.match.recorder?.Because(StatCause.Cost))
            payer.SpendSpellCost(spell);
    }

    protected void SpellInternalCoroutine(SpellAction action, SpellContext context, SceneUnitHealthSnapshot snapshot)
    {
        action.bulletTargets = FindTargets(action, BulletOperation(action.spell), context);
        if (action.spell.inputRule.isUnitTarget)
            SpellCoroutineUnit(action, context, snapshot);
        else
            SpellCoroutineCell(action, context.Clone(), snapshot);
    }

    protected virtual void SpellCoroutineUnit(SpellAction action, SpellContext context, SceneUnitHealthSnapshot snapshot) =>
        RunOperations(action, context, snapshot);

    protected void SpellCoroutineCell(SpellAction action, SpellContext context, SceneUnitHealthSnapshot snapshot) =>
        RunOperations(action, context, snapshot);

    /// <summary>Tells the battle's set-up whom of the other side the player's unit has touched, also when it is nobody.</summary>
    protected static void GenerateMultidamageEvent(Unit caster, SceneUnitHealthSnapshot snapshot)
    {
        Match match = caster.team.match;
        if (caster.team != match.team1)
            return;
        List<Unit> damaged = [];
        foreach (int id in snapshot.touchedUnits)
            if (match.team2.GetUnitById(id) is { } unit)
                damaged.Add(unit);
        CurrentBattle.ListenerOf(match).MultiDamage(caster, damaged);
    }

    private static void RunOperations(SpellAction action, SpellContext context, SceneUnitHealthSnapshot snapshot)
    {
        if (context.targetLuck)
            return;
        using (context.caster.team.match.recorder?.Because(StatCause.Spell))
            foreach (Operation operation in action.spell.operationsInOrder)
                OperationCoroutine(action, operation, context, snapshot);
        using (context.caster.team.match.recorder?.Because(StatCause.CellChange))
            CellGains.Give(action);
    }

    private static void OperationCoroutine(SpellAction action, Operation operation, SpellContext context, SceneUnitHealthSnapshot snapshot)
    {
        SpellOperationBlock block = new(operation);
        action.operationBlocks.Add(block);
        foreach (GroundCell cell in FindTargets(action, operation, context))
        {
            // The rest of a spell must not raise a unit that the same spell has killed.
            if (cell.unit is { dead: true })
                continue;
            SpellContext target = new(context.caster, cell, action.spell)
            {
                casterLuck = context.casterLuck,
                targetLuck = context.targetLuck,
            };
            StepRecorder? recorder = context.caster.team.match.recorder;
            int before = recorder?.count ?? 0;
            SpellOperationAction done = OperationTargetCoroutine(operation, target, cell);
            if (recorder is not null)
                done.changes = recorder.Since(before);
            block.operations.Add(done);
            snapshot.registerTouchedUnit(cell.unit);
        }
    }

    private static SpellOperationAction OperationTargetCoroutine(Operation operation, SpellContext context, GroundCell cell)
    {
        bool isForCell = operation.targetRule.id == "target_cell" && context.spell.inputRule.isZone;
        if (isForCell || context.target is not { } target)
        {
            SpellOperationAction result = operation.ExecuteMath(context);
            result.cell = cell;
            return result;
        }
        // A spell book has no cell, so its targets can't turn towards it.
        if (target != context.caster && context.caster.cell is not null)
            target.SetDir(context.caster.pos - target.pos);
        context.ResetTargetStatsChanged();
        SpellOperationAction record = operation.ExecuteMath(context);
        record.cell = cell;
        record.targetStatsChanged = context.targetStatsChanged;
        record.targetDeath = target.dead;
        record.targetDir = target.dir;
        if (target.dead)
            CurrentBattle.ListenerOf(target.team.match).UnitDead(target, context.caster);
        return record;
    }

    /// <summary>
    /// The cells that an operation hits. Random targets are drawn only once for each cast, so that the bullets fly to the units that are
    /// then hit.
    /// </summary>
    private static IReadOnlyList<GroundCell> FindTargets(SpellAction action, Operation operation, SpellContext context)
    {
        if (operation.targetRule.isRandomTarget)
        {
            if (operation == action.spell.main)
                return action.mainTargets;
            if (operation == BulletOperation(action.spell) && action.bulletTargets.Count > 0)
                return action.bulletTargets;
        }
        return operation.targetRule.Get(context.caster, context.cell, operation, action.spell);
    }

    /// <summary>
    /// The operation whose targets the bullets fly to. The main operation of a zone spell only places the zone, so the next one is taken.
    /// </summary>
    private static Operation BulletOperation(Spell spell) =>
        spell.inputRule.isZone && spell.operations.Length > 1 ? spell.operations[1] : spell.main;
}
