using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>
/// The worth of cells that give elements. The data gives two numbers: the worth to a unit that lacks them for a spell, and the worth to any
/// other.
/// </summary>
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
    /// Whether the unit lacks the given element for a spell. Cells that take elements can leave it with less than 0: it still lacks nothing
    /// for a spell that doesn't cost that element.
    /// </summary>
    private static bool IsLacking(int given, int held, int cost) => given > 0 && cost > 0 && held < cost;
}
