using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>The worth of cells that give elements: the first number if the unit lacks them for a spell, else the second.</summary>
public sealed class Token : LogicPathValueCalculator
{
    public override int valuesRead => 2;

    public override int? CalcCellValue(LogicPathFinderNode node, GroundCell cell, AiContext context, in UnitStats effect)
    {
        if (!effect.HasResourcesIncrease)
            return null;
        foreach (Spell spell in context.caster.spells)
            if ((context.spell is null || context.spell.id == spell.id) && HelpsToPay(spell, context.caster, node.stat, effect))
                return values[0];
        return values[1];
    }

    private static bool HelpsToPay(Spell spell, Unit unit, in UnitStats has, in UnitStats effect) =>
        IsLacking(effect.air, has.air, spell.air(unit))
        || IsLacking(effect.water, has.water, spell.water(unit))
        || IsLacking(effect.earth, has.earth, spell.earth(unit))
        || IsLacking(effect.fire, has.fire, spell.fire(unit));

    /// <summary>
    /// Whether the unit lacks the given element for a spell. After cells that take elements it may hold less than none: that alone doesn't
    /// make a spell cost any.
    /// </summary>
    private static bool IsLacking(int given, int held, int cost) => given > 0 && cost > 0 && held < cost;
}
