/*
 * Holds a price as amounts by currency name, in the order in which the names were first added; Of
 * and Parse make a bill of one currency, and AddCurrency can extend it.
 */
using System.Globalization;

namespace Viruzurive.Player.Money;

public sealed class UniversalBill : ObjectUnderProfiler, IBill
{
    private readonly OrderedDictionary<string, int> currencies = new(StringComparer.Ordinal);

    public IEnumerable<string> currenciesNames => currencies.Keys;

    public static UniversalBill Of(string currencyName, int amount)
    {
        UniversalBill bill = new();
        bill.AddCurrency(currencyName, amount);
        return bill;
    }

    /// <summary>Reads a price as configurations write it: "gold:25".</summary>
    /// <param name="field">Names the place of a price that can't be read.</param>
    /// <exception cref="ContentException"/>
    public static UniversalBill Parse(string price, string field)
    {
        string[] parts = price.Split(':');
        // "gold:25" gives the parts "gold" and "25". NumberStyles.None takes digits alone, so
        // "gold:-5", "gold: 5" and "gold:" are refused, as is an amount too large for an int;
        // "gold:0" is accepted.
        if (
            parts.Length < 2
            || parts[0].Length == 0
            || !int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out int amount)
        )
            throw new ContentException($"{field} is \"{price}\", which is no price such as \"gold:25\".");
        return Of(parts[0], amount);
    }

    /// <summary>
    /// Nothing is summed: a name that is already there keeps its place and gets the new amount.
    /// </summary>
    public void AddCurrency(string currencyName, int amount) => currencies[currencyName] = amount;

    /// <summary>
    /// Gives 0 for a currency that the bill doesn't name.
    /// </summary>
    public int GetCurrencyAmount(string name) => currencies.GetValueOrDefault(name);
}
