/*
 * Holds an income as amounts by currency name, with upper and lower case kept apart; Multiply
 * builds a new income from another one and leaves that one as it was.
 */
namespace Viruzurive.Player.Money;

public sealed class UniversalIncome : ObjectUnderProfiler, IIncome
{
    private readonly OrderedDictionary<string, int> currencies = new(StringComparer.Ordinal);

    public IEnumerable<string> currenciesMix => currencies.Keys;

    public static UniversalIncome Of(string currency, int amount)
    {
        UniversalIncome income = new();
        income.AddCurrency(currency, amount);
        return income;
    }

    /// <summary>
    /// An income of 25 gold and 2 gems, taken 3 times, becomes 75 gold and 6 gems. With 0 times the
    /// names stay, each with the amount 0.
    /// </summary>
    public static UniversalIncome Multiply(IIncome income, int times)
    {
        UniversalIncome multiplied = new();
        foreach (string currency in income.currenciesMix)
            multiplied.AddCurrency(currency, income.GetCurrencyAmount(currency) * times);
        return multiplied;
    }

    /// <summary>Sets the amount: what was there under that key is forgotten.</summary>
    public void AddCurrency(string currency, int amount) => currencies[currency] = amount;

    public int GetCurrencyAmount(string key) => currencies.GetValueOrDefault(key);
}
