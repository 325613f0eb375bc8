/*
 * Changes one stat of the target by a signed value, with subclasses deciding through isAdjusted
 * whether a cast is modified on its way. ExecuteMath draws the value and records each stage of it,
 * while ExecuteInstant works from the upper bound and records nothing. Both pass the value to
 * CreateBuff as it was before Adjust, and Buff later applies it without adjusting.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Targets;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Raises or lowers one stat, at once, with every tick of a buff, or both.</summary>
public abstract class StatOperation(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Operation(src, algorithmFactory, targetRuleFactory)
{
    /// <summary>Whether equipment, the ground and armour influence a change of health.</summary>
    protected abstract bool isAdjusted { get; }

    public override SpellOperationAction ExecuteMath(SpellContext context)
    {
        SpellOperationActionStat record = new(context.caster, context.target) { stat = stat };
        if (context.target is not { } target)
            return record;
        // This local hides the operation's own value, the lower bound of the range; from here on
        // the name means the drawn change.
        int value = DrawChange(context);
        if (!deferred)
        {
            // Keeps the value from before the adjustment and the target's bonus, so the record
            // shows both beside the final change.
            if (isAdjusted)
                (record.value, record.armor) = (value, target.inputDamageBonus);
            record.change = Adjust(value, context);
            // The record holds two numbers: the change that was asked for, and what
            // RegisterStatChange returned for it.
            record.delta = RegisterStatChange(target, stat, record.change, context);
            DetermineEffectType(target, stat, record.change, ref context.effect);
            record.effect = context.effect;
        }
        // The buff gets the unadjusted value. If -5 was drawn and Adjust made it -3, the cast
        // applies -3 and the buff carries -5.
        CreateBuff(context, value, isInstant: false);
        return record;
    }

    public override void ExecuteInstant(SpellContext context)
    {
        if (context.target is not { } target)
            return;
        int value = CalculateFinalChange(valueMax, context);
        if (!deferred)
            RegisterStatChangeInstant(target, stat, Adjust(value, context), context);
        CreateBuff(context, value, isInstant: true);
    }

    /// <summary>Applies the spell's own value with each tick: armour doesn't protect from poison.</summary>
    public override void Buff(Buff buff)
    {
        if (buff.target is not { } target)
            return;
        // An instant buff stays on the instant path and sets no effect. Both paths pass null for
        // the context, as a tick has no cast behind it.
        if (buff.isInstant)
        {
            RegisterStatChangeInstant(target, stat, buff.value, null);
            return;
        }
        RegisterStatChange(target, stat, buff.value, null);
        DetermineEffectType(target, stat, buff.value, ref buff.effect);
    }

    private int Adjust(int value, SpellContext context)
    {
        if (!isAdjusted)
            return value;
        // Each step works on the result of the one before, so armour comes last and meets the
        // value that equipment and both units' cells have already altered.
        value = ApplyInventoryParams(value, context.caster, context.target, context.spell);
        value = ApplyCasterTacticalCells(value, context.caster, context.spell);
        value = ApplyTargetTacticalCells(value, context.caster, context.target);
        return ApplyInventoryParamsArmor(value, context.target);
    }
}
