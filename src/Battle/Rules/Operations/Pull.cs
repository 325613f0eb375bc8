using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>
/// Drags the target towards the caster, over cells whose tokens it crushes. The first step decides the direction of all further steps.
/// </summary>
public class Pull(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Operation(src, algorithmFactory, targetRuleFactory)
{
    /// <summary>The straight steps that can stand for a diagonal one.</summary>
    private static readonly Dictionary<IntVector2, IntVector2[]> MoveVariants = new()
    {
        [new(1, 1)] = [new(0, 1), new(1, 0)],
        [new(1, -1)] = [new(1, 0), new(0, -1)],
        [new(-1, -1)] = [new(0, -1), new(-1, 0)],
        [new(-1, 1)] = [new(-1, 0), new(0, 1)],
    };

    public override SpellOperationAction ExecuteMath(SpellContext context)
    {
        Unit caster = context.caster;
        SpellOperationActionPull record = new(caster, context.target);
        if (context.target is not { hero.titan: false } target || target == caster)
        {
            record.isHeld = context.target is { hero.titan: true, alive: true };
            return record;
        }
        record.targetDir = (caster.pos - target.pos).Truncated;
        target.SetDir(record.targetDir);
        int count = context.randomGenerator.Get(value, valueMax + 1);
        IntVector2? direction = null;
        for (int i = 0; i < count && target.alive && FindNextCell(caster, target, ref direction) is { } cell; i++)
        {
            SpellOperationActionPull.Step step = new(target.pos, cell.pos);
            LogicMoveDiff move = new();
            GameService.BattleProcessor.MovePlayerLogic(move, cell, target, pickupToken: false);
            context.MarkTargetStatsChanged();
            (step.actionEffects, step.token, step.death) = (move.effect, move.tokenProperties, target.dead);
            record.steps.Add(step);
        }
        record.isHeld = record.steps.Count == 0 && count > 0 && target.alive;
        return record;
    }

    public override void ExecuteInstant(SpellContext context)
    {
        if (context.target is not { hero.titan: false } target)
            return;
        IntVector2? direction = null;
        for (int i = 0; i < valueMax && target.alive && FindNextCell(context.caster, target, ref direction) is { } cell; i++)
        {
            context.MarkTargetStatsChanged();
            GameService.GameControl.MovePlayerLogicInstant(cell, target, pickupToken: false);
        }
    }

    /// <summary>Whether the target would move at all: nothing stands in its way, and it isn't too heavy. Uses no random numbers.</summary>
    public bool CanMove(Unit caster, Unit target) =>
        !target.hero.titan && FindFreeSteps(caster.pos, target.pos, caster.team.match).Length > 0;

    public virtual IntVector2 GetMoveVariantDirection(IntVector2 to, IntVector2 from) => to - from;

    /// <summary>The step of the unit at "from", with the caster at "to"; none when nothing is free.</summary>
    public IntVector2 GetMoveVariant(IntVector2 to, IntVector2 from, Match match, ref IntVector2? moveDirection)
    {
        if (moveDirection is { } chosen)
            return IsFree(from + chosen, match) ? chosen : IntVector2.Zero;
        IntVector2[] free = FindFreeSteps(to, from, match);
        if (free.Length == 0)
            return IntVector2.Zero;
        IntVector2 size = (to - from).Abs;
        IntVector2 step = size.x == size.y ? free.GetRandom(match.randomGenerator) : free[0];
        moveDirection = step;
        return step;
    }

    /// <summary>The first steps that lead the right way over a free cell: two are possible when the units stand diagonally.</summary>
    private IntVector2[] FindFreeSteps(IntVector2 to, IntVector2 from, Match match)
    {
        IntVector2 way = GetMoveVariantDirection(to, from);
        if (way == IntVector2.Zero)
            return [];
        IntVector2[] steps = way.Abs.x == way.Abs.y ? MoveVariants[new(Math.Sign(way.x), Math.Sign(way.y))] : [way.Truncated];
        return Array.FindAll(steps, step => IsFree(from + step, match));
    }

    private GroundCell? FindNextCell(Unit caster, Unit target, ref IntVector2? direction)
    {
        Match match = caster.team.match;
        IntVector2 step = GetMoveVariant(caster.pos, target.pos, match, ref direction);
        return step == IntVector2.Zero ? null : match.ground.GetCell(target.pos + step);
    }

    private static bool IsFree(IntVector2 pos, Match match) => match.ground.GetCell(pos) is { graveBlocker: false } cell && cell.IsEmpty();
}
