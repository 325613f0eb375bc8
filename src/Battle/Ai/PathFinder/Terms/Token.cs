using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>Cells that give elements: worth the first number if the unit lacks them for a spell, else the second.</summary>
public sealed class Token : LogicPathValueCalculator
{
    public override int valuesRead => 2;

    public override int? CalcCellValue(LogicPathFinderNode node, GroundCell cell, AiContext context, in UnitStats effect)
    {
        if (!effect.HasResourcesIncrease) return null;
        foreach (Spell spell in node.unit.spells)
            if ((context.spell is null || context.spell.id == spell.id) && HelpsToPay(spell, node, effect)) return values[0];
        return values[1];
    }

    private static bool HelpsToPay(Spell spell, LogicPathFinderNode node, in UnitStats effect) =>
        effect.air > 0 && node.stat.air < spell.air(node.unit) || effect.water > 0 && node.stat.water < spell.water(node.unit)
        || effect.earth > 0 && node.stat.earth < spell.earth(node.unit) || effect.fire > 0 && node.stat.fire < spell.fire(node.unit);
}
