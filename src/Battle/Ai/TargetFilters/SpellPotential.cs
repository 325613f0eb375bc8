using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>What the spells of a unit can do, all taken together.</summary>
internal static class SpellPotential
{
    /// <summary>
    /// The damage of all spells. It is always the least that they do, so units count as dangerous only for what is certain.
    /// </summary>
    public static int GetDamage(Unit unit, bool most) =>
        -Sum(unit, static operation => operation.stat == Stat.Hp && operation.value < 0, most: false);

    public static int GetHeal(Unit unit, bool most) =>
        Sum(unit, static operation => operation.stat == Stat.Hp && operation.value > 0, most);

    /// <summary>The elements that the spells give, as the data says: nothing about the unit changes them.</summary>
    public static int GetResources(Unit unit, bool most) =>
        unit
            .spellsForUse.SelectMany(spell => spell.operations)
            .Where(operation => operation is { operation: "random", value: > 0 })
            .Sum(operation => operation.value);

    private static int Sum(Unit unit, Predicate<Operation> counts, bool most)
    {
        int sum = 0;
        foreach (Spell spell in unit.spellsForUse)
        foreach (Operation operation in spell.operations)
        {
            if (!counts(operation))
                continue;
            operation.CalculateValue(unit, spell, out int min, out int max);
            sum += most ? max : min;
        }
        return sum;
    }
}
