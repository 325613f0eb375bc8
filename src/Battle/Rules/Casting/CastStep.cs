using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Casting;

/// <summary>One cast from its payment to the graves that it leaves. The record is empty when the spell can't be used.</summary>
public static class CastStep
{
    public static StepRecord Take(Context context, Unit caster, Spell spell, GroundCell? cell) => StepRecorder.Record(context.match, () =>
        {
            if (caster.CanUseSpell(spell))
                Finish(context, GameService.BattleProcessor.ApplySpell(caster, spell, cell));
        });

    /// <summary>Casts a spell from the first team's book. The book pays, and can't be used again until the next round.</summary>
    public static StepRecord TakeFromBook(Context context, Unit caster, Spell spell, GroundCell? cell) =>
        StepRecorder.Record(context.match, () =>
        {
            if (context.match.team1.spellBook is not { } book || !book.CanUseSpell(spell))
                return;
            SpellAction action = GameService.BattleProcessorSpellBook.ApplySpellBookSpell(caster, spell, cell, book);
            book.AllSpellsUsed();
            Finish(context, action);
        });

    private static void Finish(Context context, SpellAction action)
    {
        // The bonuses are worked out at once, so that armour from this cast protects from now on.
        context.match.RecalculateBonuses();
        for (SpellAction? part = action; part is not null; part = part.subaction)
            RegisterDeaths(context, part);
        GameService.GameControl.RegisterDeaths(context, action.caster);
        context.match.recorder?.Add(new StepEvent.CastEnded());
    }

    /// <summary>
    /// Registers the dead in the order in which their deaths are shown. A unit killed by the ground counts as its own killer.
    /// </summary>
    private static void RegisterDeaths(Context context, SpellAction action)
    {
        GameControl control = GameService.GameControl;
        foreach (SpellOperationBlock block in action.operationBlocks)
        foreach (SpellOperationAction operation in block.operations)
        {
            if (operation is SpellOperationActionSwap swap)
                foreach (SpellOperationActionSwap.SwapAction place in swap.actions)
                    control.RegisterDeath(context, place.unit, place.unit);
            if (operation is SpellOperationActionTeleport)
                control.RegisterDeath(context, operation.caster, operation.caster);
            if (operation.target is { } target)
                control.RegisterDeath(context, target, operation.caster);
        }
        if (action.kindredCHAMPIONS)
            control.RegisterDeath(context, action.caster, null);
    }
}
