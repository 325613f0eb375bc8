/*
 * Changes a unit's base armour through DoArmorChange, which casts and buff ticks share.
 * ExecuteMath draws a value and records the outcome, while ExecuteInstant takes valueMax and
 * records nothing. Both pass the change to CreateBuff, and Buff later applies that stored value
 * again.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Gives the target armour that it keeps. A lasting operation gives more with every tick.</summary>
public sealed class Armor(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Operation(src, algorithmFactory, targetRuleFactory)
{
    public override SpellOperationAction ExecuteMath(SpellContext context)
    {
        SpellOperationActionStat record = new(context.caster, context.target) { stat = stat };
        if (context.target is not { } target)
            return record;
        int change = DrawChange(context);
        if (!deferred)
        {
            record.change = change;
            record.delta = DoArmorChange(target, change);
            if (record.delta != 0)
                context.MarkTargetStatsChanged();
        }
        // The buff keeps the full change, not the clamped delta; with both durations 0 none is
        // registered.
        CreateBuff(context, change, isInstant: false);
        return record;
    }

    public override void ExecuteInstant(SpellContext context)
    {
        if (context.target is not { } target)
            return;
        int change = CalculateFinalChange(valueMax, context);
        if (!deferred)
            DoArmorChange(target, change);
        CreateBuff(context, change, isInstant: true);
    }

    public override void Buff(Buff buff)
    {
        if (buff.target is { } target)
            DoArmorChange(target, buff.value);
    }

    /// <summary>Changes the base armour. The armour that really protects the unit changes with the next recalculation of bonuses.</summary>
    public static int DoArmorChange(Unit target, int changeInt)
    {
        // The ref makes the write below reach the unit's upgrade; a plain int would only change a
        // copy.
        ref int armor = ref target.upgrade.initial.inputDamageBonus;
        int old = armor;
        // Armour stops at 0: from 3, a change of -5 leaves 0 and returns -3.
        armor = Math.Max(0, old + changeInt);
        return armor - old;
    }
}
