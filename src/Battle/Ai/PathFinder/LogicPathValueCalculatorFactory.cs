/*
 * Turns a key and its numbers from the game's data into a calculator that judges cells.
 * LogicPathValueCalculatorGroup calls Create for each entry of its description and drops the
 * nulls, so an unknown key leaves that reason out and doesn't stop the loading. The table holds
 * functions rather than finished calculators, because each one carries the key and numbers of its
 * own entry.
 */
using Viruzurive.Battle.Ai.PathFinder.Terms;

namespace Viruzurive.Battle.Ai.PathFinder;

public static class LogicPathValueCalculatorFactory
{
    /// <summary>
    /// Token and MultiToken make the same class, so only the id tells such calculators apart.
    /// </summary>
    private static readonly OrderedDictionary<string, Func<LogicPathValueCalculator>> factory = new()
    {
        ["AdjacentDamageIncrease"] = static () => new AdjacentDamageIncrease(),
        ["NonAdjacentDamageIncrease"] = static () => new NonAdjacentDamageIncrease(),
        ["HealIncrease"] = static () => new HealIncrease(),
        ["HealDecrease"] = static () => new HealDecrease(),
        ["IncomeDamageIncrease"] = static () => new IncomeDamageIncrease(),
        ["IncomeDamageDecrease"] = static () => new IncomeDamageDecrease(),
        ["AdjacentDamageDecrease"] = static () => new AdjacentDamageDecrease(),
        ["NonAdjacentDamageDecrease"] = static () => new NonAdjacentDamageDecrease(),
        ["Penalty"] = static () => new Penalty(),
        ["Token"] = static () => new Token(),
        ["MultiToken"] = static () => new Token(),
        ["TokenHeal"] = static () => new TokenHeal(),
        ["TokenMovepoints"] = static () => new TokenMovepoints(),
        ["DamageMana"] = static () => new DamageMana(),
        ["DamageMovepoints"] = static () => new DamageMovepoints(),
        ["EmptyCell"] = static () => new EmptyCell(),
    };

    /// <param name="id">The key in the data, which may begin with a number and an underscore.</param>
    /// <returns>The calculator; none for an unknown key.</returns>
    public static LogicPathValueCalculator? Create(string id, IReadOnlyList<int> values)
    {
        // The id and values are set after construction, so a calculator's constructor can't read
        // them yet.
        if (factory.GetValueOrDefault(AiKey.WithoutPrefix(id))?.Invoke() is not { } calculator)
            return null;
        (calculator.id, calculator.values) = (id, values);
        return calculator;
    }
}
