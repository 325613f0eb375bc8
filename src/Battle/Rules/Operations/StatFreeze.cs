/*
 * Switches the freeze flag on one stat of the target. A cast sets the flag through Freeze and
 * creates a buff, whose Buff sets it again and whose Debuff clears it. In ExecuteMath a deferred
 * operation leaves the flag to the buff.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Locks a stat: neither damage nor healing, gain nor payment moves it. Without a duration it stays locked.</summary>
public sealed class StatFreeze(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Operation(src, algorithmFactory, targetRuleFactory)
{
    public override SpellOperationAction ExecuteMath(SpellContext context)
    {
        SpellOperationActionStatFreeze record = new(context.caster, context.target) { stat = stat };
        if (context.target is not { } target)
            return record;
        if (!deferred)
        {
            Freeze(target, true);
            context.MarkTargetStatsChanged();
            // The change is 0 because a freeze moves no points; the effect is determined from the
            // stat alone.
            DetermineEffectType(target, stat, 0, ref context.effect);
            record.effect = context.effect;
        }
        // The buff's value is 0 as well, since neither Buff nor Debuff reads it.
        CreateBuff(context, 0, isInstant: false);
        return record;
    }

    public override void ExecuteInstant(SpellContext context)
    {
        if (context.target is not { } target)
            return;
        Freeze(target, true);
        CreateBuff(context, 0, isInstant: true);
    }

    public override void Buff(Buff buff) => Freeze(buff.target, true);

    public override void Debuff(Buff buff) => Freeze(buff.target, false);

    /// <summary>
    /// The flag is plainly on or off, with no count of the freezes behind it, so setting it again
    /// with a later tick changes nothing. Without a target this does nothing.
    /// </summary>
    private void Freeze(Unit? target, bool freeze)
    {
        if (target is not null)
            target.stat[stat].freeze = freeze;
    }
}
