/*
 * Clears the caster's used spells and then enters the spell being cast as used. ExecuteMath does
 * this with a record for the caller, ExecuteInstant without one, and both leave the caster as it
 * is when there is no target.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Targets;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Lets the caster use its other spells again this turn. The spell needs a target, but does nothing to it.</summary>
public sealed class Refresh(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Operation(src, algorithmFactory, targetRuleFactory)
{
    public override SpellOperationAction ExecuteMath(SpellContext context)
    {
        SpellOperationActionStatRefresh record = new(context.caster, context.target);
        if (context.target is null)
            return record;
        ResetSpells(context);
        context.MarkTargetStatsChanged();
        record.effect = context.effect;
        return record;
    }

    public override void ExecuteInstant(SpellContext context)
    {
        if (context.target is not null)
            ResetSpells(context);
    }

    private static void ResetSpells(SpellContext context)
    {
        // The order matters: if the current spell were added first, the reset would drop it with
        // the others, and it could be cast again this turn.
        context.caster.ResetUsedSpells();
        context.caster.AddUsedSpell(context.spell);
    }
}
