/*
 * Spreads a signed number of points over four element stats, drawing the element of each point at
 * random. ExecuteMath draws the size of the change and fills a record, while ExecuteInstant takes
 * the middle of the range and keeps none. Both apply the change at once unless the operation is
 * deferred, then hand the same number to CreateBuff. These two and the ticks in Buff share
 * ApplyEffect, which spreads the points over a local copy first and then registers one total per
 * element.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Gives or takes points of the elements; the element of each point is random.</summary>
public sealed class Random(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Operation(src, algorithmFactory, targetRuleFactory)
{
    /// <summary>
    /// The order links this array to the amounts in ApplyEffect: place i there belongs to element i
    /// here.
    /// </summary>
    private static readonly int[] elements = [Stat.Fire, Stat.Water, Stat.Air, Stat.Earth];

    public override SpellOperationAction ExecuteMath(SpellContext context)
    {
        SpellOperationActionRandom record = new(context.caster, context.target);
        if (context.target is null)
            return record;
        int change = DrawChange(context);
        if (!deferred)
        {
            record.effect = context.effect;
            ApplyEffect(change, context, record);
        }
        CreateBuff(context, change, isInstant: false);
        return record;
    }

    public override void ExecuteInstant(SpellContext context)
    {
        if (context.target is null)
            return;
        // The divisor is a float so that halves survive until the final calculation: 2 and 5 give
        // 3.5, not 3.
        int change = CalculateFinalChange((value + valueMax) / 2f, context);
        if (!deferred)
            ApplyEffect(change, context, null);
        CreateBuff(context, change, isInstant: true);
    }

    /// <summary>Draws the elements anew with each tick.</summary>
    public override void Buff(Buff buff)
    {
        if (buff.target is not { } target)
            return;
        // A buff without a caster counts its target as the caster, since the context needs one.
        SpellContext context = new(buff.caster ?? target, target, target.cell, buff.spell);
        // The record is dropped afterwards, but it must not be null: only with a record does
        // ApplyEffect update the context's effect, which the buff takes over next.
        ApplyEffect(buff.value, context, new(context.caster, target));
        buff.effect = context.effect;
    }

    /// <param name="context">The cast, which must have a target.</param>
    private static void ApplyEffect(int change, SpellContext context, SpellOperationActionRandom? record)
    {
        Unit target = context.target!;
        // A working copy lets each draw see the points already given or taken, while the real
        // stats stay untouched until the end.
        Span<int> amounts = stackalloc int[elements.Length];
        for (int i = 0; i < elements.Length; i++)
            amounts[i] = target.stat[elements[i]].value;
        for (int points = Math.Abs(change); points > 0; points--)
        {
            // Any element can gain, but only one with points left can lose. With amounts 0, 2, 1,
            // 0 and a negative change there are two candidates, and drawing 1 takes the point from
            // the third element.
            int candidates = change > 0 ? elements.Length : CountFilled(amounts);
            // The target has no points left that could be taken.
            if (candidates == 0)
                break;
            context.MarkTargetStatsChanged();
            int drawn = context.randomGenerator.Get(0, candidates);
            if (change > 0)
                amounts[drawn]++;
            else
                amounts[FindFilled(amounts, drawn)]--;
        }
        for (int i = 0; i < elements.Length; i++)
        {
            // The sum of the points drawn for this element, negative when points are taken. It
            // relies on the stat still having the value that was copied above.
            int wanted = amounts[i] - target.stat[elements[i]].value;
            int delta = RegisterStatChange(target, elements[i], wanted, null);
            if (record is null)
                continue;
            DetermineEffectType(target, elements[i], wanted, ref context.effect);
            record.records.Add(new(elements[i], change, wanted, delta));
        }
    }

    private static int CountFilled(ReadOnlySpan<int> amounts)
    {
        int count = 0;
        foreach (int amount in amounts)
            if (amount > 0)
                count++;
        return count;
    }

    /// <summary>Finds an element by its number, counted from 0 among only those elements that have points.</summary>
    private static int FindFilled(ReadOnlySpan<int> amounts, int number)
    {
        // The number must be below the result of CountFilled, or the search runs past the end. It
        // goes down only at filled places, because an empty one ends the condition early: for 0,
        // 2, 1, 0 and number 1, place 0 is skipped, place 1 uses up the number and place 2 is
        // returned.
        int place = 0;
        while (amounts[place] <= 0 || number-- > 0)
            place++;
        return place;
    }
}
